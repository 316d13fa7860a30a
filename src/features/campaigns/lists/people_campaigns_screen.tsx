import { pushScreenRoute } from "../../../core/navigation/navigation";
import { Notifier } from "../../../core/state/notifier";
import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { Select } from "../../../ui/inputs/select";
import { ListPage } from "../../../ui/lists/list_page";
import { PagedItems } from "../../../ui/lists/paged_items";
import { PagedList } from "../../../ui/lists/paged_list";
import { Row } from "../../../ui/lists/row";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { CampaignKindTabs } from "../campaign_kind_tabs";
import { type CampaignOrder, CampaignRepository } from "../campaign_repository";
import { sendCounts } from "../counting/send_counts";
import { type CampaignSummary, isCampaignEnded } from "../records/campaign";
import { CampaignCard, CampaignCardPlaceholder, Fact, Line, Outcome, Strong } from "./campaign_card";
import styles from "./people_campaigns_screen.module.css";

/** The public campaigns of all users. */
export function PeopleCampaignsScreen() {
  const order = useHolder(() => new Notifier<CampaignOrder>("newer"));
  const pages = useHolder(() => publicCampaigns(() => order.value));
  const sort = (chosen: CampaignOrder) => {
    order.value = chosen;
    void pages.load();
  };
  const start = async (id: number) => {
    await pushScreenRoute("PrivateCampaignScreen", { id });
    await sendCounts(id);
    await pages.refresh();
  };
  return (
    <Screen name={text("people_campaign")} actions={<HomeMenu />}>
      <ListPage
        head={
          <>
            <CampaignKindTabs selected="people" />
            <div className={styles.order}>
              <Icon name="folder" size={18} color="var(--accent-teal)" />
              <span className={styles.label}>{text("organization")}</span>
              <div className={styles.choice}>
                <Select
                  label={text("organization")}
                  options={[
                    { value: "newer", label: text("newest") },
                    { value: "mostFavorite", label: text("friendly") },
                  ]}
                  value={useHolderState(order)}
                  onChange={sort}
                  height={40}
                  fill="var(--card-surface)"
                />
              </div>
            </div>
            <Row
              icon="folder"
              iconColor="var(--accent-teal)"
              title={text("my_campaign")}
              trailing={text("see")}
              radius={15}
              onPress={() => runIfLoggedIn(() => pushScreenRoute("MyCampaignsScreen"))}
            />
          </>
        }
      >
        <PagedList
          pages={pages}
          label={text("people_campaign")}
          renderItem={(campaign) => <PublicCampaignCard campaign={campaign} onStart={start} />}
          placeholder={<CampaignCardPlaceholder />}
          empty={<EmptyView message={text("no_campaign_found")} />}
          rowHeight={150}
          gap={8}
          inset={22}
        />
      </ListPage>
    </Screen>
  );
}

/** The first page has no number, and the next one is 1. */
const publicCampaigns = (order: () => CampaignOrder) =>
  new PagedItems<CampaignSummary, number | undefined>(
    async (page, signal) => {
      const items = await new CampaignRepository().readPublicCampaigns(page, order(), signal);
      return { items, next: (page ?? 0) + 1 };
    },
    undefined,
    ({ id }) => id,
  );

interface PublicCampaignCardProps {
  campaign: CampaignSummary;
  onStart: (id: number) => unknown;
}

function PublicCampaignCard({ campaign, onStart }: PublicCampaignCardProps) {
  const { id, attendedUsers, targetCount, totalCount, isParticipated } = campaign;
  return (
    <CampaignCard campaign={campaign}>
      <Line>
        <Fact icon="add_user">{`${text("participates")} ${attendedUsers} ${text("nafar")}`}</Fact>
        <Fact icon="calculator">{`${text("dhikr_count")} ${targetCount}`}</Fact>
      </Line>
      <Line>
        <Strong>{`${text("sent")} ${totalCount}`}</Strong>
        {isCampaignEnded(campaign) ? (
          <Outcome icon="check_outline">{text("done")}</Outcome>
        ) : (
          <Pressable
            className={styles.start}
            background="#20afd9"
            radius={12}
            onPress={() => runIfLoggedIn(() => onStart(id))}
          >
            {text(isParticipated ? "continue_1" : "do_start")}
            <Icon name="arrow_left" size={13} />
          </Pressable>
        )}
      </Line>
    </CampaignCard>
  );
}
