import { useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { CreateButton } from "../../../ui/controls/create_button";
import { HomeMenu } from "../../../ui/controls/home_menu";
import type { IconName } from "../../../ui/controls/icon";
import type { MenuEntry } from "../../../ui/controls/menu";
import { ConfirmDialog } from "../../../ui/feedback/confirm_dialog";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { sendCovered } from "../../../ui/feedback/send_covered";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { Tabs } from "../../../ui/inputs/tabs";
import { ListPage } from "../../../ui/lists/list_page";
import { SelectionBar } from "../../../ui/lists/selection_bar";
import { useSelection } from "../../../ui/lists/use_selection";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { CampaignRepository } from "../campaign_repository";
import { CampaignsBanner } from "../campaigns_banner";
import { sendCounts } from "../counting/send_counts";
import type { CampaignSummary, OwnCampaign } from "../records/campaign";
import { OwnCampaignList } from "./own_campaign_list";
import { ParticipationList } from "./participation_list";
import { UserCampaigns } from "./user_campaigns";

interface Removal {
  readonly icon: IconName;
  readonly label: string;
  readonly title: string;
  readonly question: string;
  readonly send: (ids: readonly number[]) => Promise<void>;
}

/** The campaigns that the user has made, and those that he takes part in. */
export function MyCampaignsScreen() {
  const repository = new CampaignRepository();
  const own = useHolder(
    () => new UserCampaigns<OwnCampaign>((lastId, signal) => repository.readOwnCampaigns(lastId, signal)),
  );
  const joined = useHolder(
    () =>
      new UserCampaigns<CampaignSummary>((lastId, signal) => repository.readParticipations(lastId, signal)),
  );
  // One for both: changing the tab ends it.
  const selection = useSelection<number>();
  const isSelecting = useHolderState(selection) !== undefined;
  const [tab, setTab] = useState(0);
  const isOwn = tab === 0;
  useHolderState(own);
  useHolderState(joined);

  const count = async (id: number) => {
    await pushScreenRoute("PrivateCampaignScreen", { id });
    await sendCounts(id);
    await Promise.all([own.refresh(), joined.refresh()]);
  };
  const create = () =>
    runIfLoggedIn(async () => {
      const created = await pushScreenRoute("CreatePrivateCampaignScreen");
      // One may have been made without an answer.
      await (created ? own.load() : own.refresh());
    });
  const removal: Removal = isOwn
    ? {
        icon: "delete",
        label: text("delete"),
        title: text("delete_campaign"),
        question: text("delete_campagin_desciption"),
        send: (ids) => repository.deleteOwnCampaigns(ids),
      }
    : {
        icon: "exit",
        label: text("to_cancel"),
        title: text("leave_campaign"),
        question: text("leave_campaign_description"),
        send: (ids) => repository.leaveCampaigns(ids),
      };
  const list = isOwn ? own : joined;
  const remove = async (ids: readonly number[]) => {
    selection.end();
    if (!(await sendCovered(() => removal.send(ids)))) return;
    list.remove(ids);
    // He may take part in his own, too.
    if (isOwn) await joined.refresh();
  };
  const entry: MenuEntry = {
    ...(isOwn ? { label: text("delete_2"), icon: "delete_2" } : { label: text("to_cancel"), icon: "exit" }),
    onSelect: () => selection.select(),
  };
  return (
    <Screen
      actions={<HomeMenu more={isSelecting ? [] : [entry]} />}
      footer={
        <>
          {isOwn && !isSelecting && <CreateButton label={text("create_private_campaign")} onPress={create} />}
          <SelectionBar
            selection={selection}
            all={list.firstIds}
            icon={removal.icon}
            label={removal.label}
            cancelLabel={text(isOwn ? "cancel" : "close")}
            onAction={(ids) => askToRemove(removal, () => remove(ids))}
          />
        </>
      }
    >
      <ListPage head={<CampaignsBanner title={text("my_campaigns")} />}>
        <Tabs
          inset={22}
          selected={tab}
          onSelect={(index) => {
            selection.end();
            setTab(index);
          }}
          tabs={[
            {
              title: text("my_campaign"),
              content: <OwnCampaignList campaigns={own} selection={selection} onCount={count} />,
            },
            {
              title: text("my_participation"),
              content: <ParticipationList campaigns={joined} selection={selection} onCount={count} />,
            },
          ]}
        />
      </ListPage>
    </Screen>
  );
}

function askToRemove({ icon, title, question }: Removal, onConfirm: () => unknown): void {
  const dialog = showAppDialog(() => (
    <ConfirmDialog
      scheme="red"
      icon={icon}
      title={title}
      cancelLabel={text("no")}
      onConfirm={() => {
        dialog.close();
        return onConfirm();
      }}
    >
      {question}
    </ConfirmDialog>
  ));
}
