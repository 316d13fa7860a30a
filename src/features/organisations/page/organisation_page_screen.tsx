import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { IconButton } from "../../../ui/controls/icon_button";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { openSubscriptions } from "../notifications/open_subscriptions";
import { OrganisationRepository } from "../organisation_repository";
import { OrganisationTabs } from "./organisation_tabs";

export interface OrganisationPageArguments {
  readonly id: number;
}

/** The page of an organisation. */
export function OrganisationPageScreen({ args: { id } }: { args: OrganisationPageArguments }) {
  const holder = useHolder(
    () => new RequestHolder((signal) => new OrganisationRepository().readOrganisation(id, signal)),
  );
  const state = useHolderState(holder);
  const organisation = state.status === "success" ? state.data : undefined;
  return (
    <Screen
      actions={
        <>
          {organisation && organisation.categories.length > 0 && (
            <IconButton
              icon="notification_counter"
              size={24}
              label={text("notification_settings")}
              onPress={() => openSubscriptions(organisation)}
            />
          )}
          <HomeMenu />
        </>
      }
    >
      <LoadedView holder={holder}>
        {(organisation) => <OrganisationTabs organisation={organisation} />}
      </LoadedView>
    </Screen>
  );
}
