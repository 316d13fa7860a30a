import { type ComponentType, lazy, type ReactNode, Suspense, useState } from "react";
import { LoadingView } from "../../../ui/feedback/loading_view";
import { RouteBoundary } from "../../../ui/screen/route_boundary";
import { useRoute } from "../../../ui/screen/route_context";

interface LazyTabProps<Props> {
  load: () => Promise<ComponentType<Props>>;
  children: (Page: ComponentType<Props>) => ReactNode;
}

/** A tab whose code loads when it is first opened. One that fails leaves the others in use. */
export function LazyTab<Props>({ load, children }: LazyTabProps<Props>) {
  const route = useRoute();
  const makePage = () => lazy(async () => ({ default: await load() })) as unknown as ComponentType<Props>;
  const [Page, setPage] = useState(makePage);
  return (
    <RouteBoundary route={route} onRetry={() => setPage(makePage)}>
      <Suspense fallback={<LoadingView />}>{children(Page)}</Suspense>
    </RouteBoundary>
  );
}
