import type { ReactNode } from "react";
import { RequestHolder } from "../../../core/state/request_holder";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { ListPage } from "../../../ui/lists/list_page";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Repeat } from "../../../ui/lists/repeat";
import { useHolder } from "../../../ui/screen/use_holder";
import { quranMarks } from "../marks/quran_marks";

interface QuranListPageProps<Data> {
  /** Stays while the list scrolls under it. */
  head: ReactNode;
  load: () => Promise<Data>;
  /** What stands in the rows' place until they have come. */
  placeholder?: "favorite" | "folder";
  children: (data: Data) => ReactNode;
}

/** The content of a screen with a list of places or verses of the Quran and their stars. */
export function QuranListPage<Data>({
  head,
  load,
  placeholder = "favorite",
  children,
}: QuranListPageProps<Data>) {
  const holder = useHolder(
    () =>
      new RequestHolder(async () => {
        const [data] = await Promise.all([load(), quranMarks().load()]);
        return data;
      }),
  );
  return (
    <ListPage head={head}>
      <LoadedView
        holder={holder}
        placeholder={
          <Repeat count={15} gap={5} inset={22}>
            <Placeholder shape={placeholder} />
          </Repeat>
        }
      >
        {children}
      </LoadedView>
    </ListPage>
  );
}
