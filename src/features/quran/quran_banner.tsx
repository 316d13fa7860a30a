import type { ComponentProps } from "react";
import type { LoadState } from "../../core/state/load_state";
import { text } from "../../l10n/texts";
import { Banner } from "../../ui/controls/banner";
import { Skeleton } from "../../ui/lists/skeleton";

/** The green head of the Quran's pages. */
export const QuranBanner = (props: Omit<ComponentProps<typeof Banner>, "colors" | "tint">) => (
  <Banner colors={["#0a985e", "#00ba67"]} tint="#12e598" {...props} />
);

interface QuranHeadingProps<Data> {
  state: LoadState<Data>;
  titleOf: (data: Data) => string;
}

/** The name of what is read, or a placeholder until it has loaded. */
export function QuranHeading<Data>({ state, titleOf }: QuranHeadingProps<Data>) {
  if (state.status === "initial" || state.status === "loading") return <Skeleton height={70} radius={20} />;
  const title = state.status === "success" ? titleOf(state.data) : text("holy_quran");
  return <QuranBanner title={title} centerTitle />;
}
