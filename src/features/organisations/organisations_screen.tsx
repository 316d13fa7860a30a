import { useState } from "react";
import { pushScreenRoute } from "../../core/navigation/navigation";
import { text } from "../../l10n/texts";
import { EmptyView } from "../../ui/feedback/empty_view";
import { SearchField } from "../../ui/inputs/search_field";
import { ListPage } from "../../ui/lists/list_page";
import { PagedItems } from "../../ui/lists/paged_items";
import { PagedList } from "../../ui/lists/paged_list";
import { Placeholder } from "../../ui/lists/placeholder";
import { Row } from "../../ui/lists/row";
import { Avatar } from "../../ui/media/avatar";
import { Screen } from "../../ui/screen/screen";
import { useHolder } from "../../ui/screen/use_holder";
import { OrganisationRepository } from "./organisation_repository";
import type { OrganisationSummary } from "./records/organisation";

/** All organisations, by their names. */
export function OrganisationsScreen() {
  const [words, setWords] = useState("");
  return (
    <Screen title={text("organizations")}>
      <ListPage
        head={
          <SearchField
            flush
            delay={500}
            onChange={setWords}
            onSubmit={(typed) => setWords(typed.trim())}
            onClear={() => setWords("")}
          />
        }
      >
        <Organisations key={words} words={words} />
      </ListPage>
    </Screen>
  );
}

function Organisations({ words }: { words: string }) {
  const pages = useHolder(
    () =>
      new PagedItems<OrganisationSummary>(
        async (page, signal) => {
          const items = await new OrganisationRepository().findOrganisations({ words, page }, signal);
          return { items, next: items.length > 0 ? page + 1 : undefined };
        },
        1,
        ({ id }) => id,
      ),
  );
  return (
    <PagedList
      pages={pages}
      label={text("organizations")}
      gap={10}
      inset={22}
      rowHeight={72}
      renderItem={({ id, name, bio, image, isVerified }) => (
        <Row
          leading={<Avatar src={image} verified={isVerified} />}
          title={name}
          note={bio}
          padding="14px 16px"
          onPress={() => pushScreenRoute("PortalPageScreen", { id })}
        />
      )}
      placeholder={<Placeholder shape="row" />}
      empty={<EmptyView message={text(words ? "no_search_results" : "no_organization")} />}
    />
  );
}
