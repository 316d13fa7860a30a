import { text } from "../../../l10n/texts";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { PagedList } from "../../../ui/lists/paged_list";
import type { Selection } from "../../../ui/lists/selection";
import { useHolderState } from "../../../ui/screen/use_holder";
import { showInviteDialog } from "../counter/show_invite_dialog";
import { isCampaignEnded, type OwnCampaign } from "../records/campaign";
import { CampaignCard, CampaignCardPlaceholder, Fact, Line, Strong } from "./campaign_card";
import styles from "./my_campaigns_screen.module.css";
import type { UserCampaigns } from "./user_campaigns";

export interface CampaignListProps<Item extends { readonly id: number }> {
  campaigns: UserCampaigns<Item>;
  selection: Selection<number>;
  /** Opens the counter of a campaign. */
  onCount: (id: number) => unknown;
}

export const OwnCampaignList = ({ campaigns, ...card }: CampaignListProps<OwnCampaign>) => (
  <PagedList
    pages={campaigns}
    label={text("my_campaign")}
    renderItem={(item) => <OwnCampaignCard item={item} {...card} />}
    placeholder={<CampaignCardPlaceholder />}
    empty={<EmptyView message={text("no_campaign_found")} />}
    rowHeight={220}
    gap={10}
    inset={22}
  />
);

interface OwnCampaignCardProps extends Omit<CampaignListProps<OwnCampaign>, "campaigns"> {
  item: OwnCampaign;
}

function OwnCampaignCard({ item, selection, onCount }: OwnCampaignCardProps) {
  const picked = useHolderState(selection);
  const { id, campaign } = item;
  const hasEnded = isCampaignEnded(campaign);
  const press = picked ? () => selection.toggle(id) : hasEnded ? undefined : () => onCount(campaign.id);
  return (
    <CampaignCard
      campaign={campaign}
      onPress={press}
      isPicked={picked?.includes(id)}
      corner={
        !hasEnded && (
          <Pressable className={styles.share} radius={10} onPress={() => showInviteDialog(campaign.id)}>
            {text("share_1")}
            <Icon name="share_4" size={14} />
          </Pressable>
        )
      }
      below={<WayToPublic item={item} />}
    >
      <Line>
        <Fact icon="add_user">{`${text("participates")} ${campaign.attendedUsers} ${text("nafar")}`}</Fact>
        <Fact icon="calculator">{`${text("dhikr_count")} ${campaign.totalCount}`}</Fact>
      </Line>
      <Line>
        <Strong>{`${text("all_1")}: ${campaign.targetCount}`}</Strong>
        <Strong>{hasEnded ? text("campagin_end") : text("scan_is_at_level", campaign.level)}</Strong>
      </Line>
    </CampaignCard>
  );
}

/** What a private campaign lacks to become public. */
function WayToPublic({ item: { isPassedThreshold, userLeft, countLeft } }: { item: OwnCampaign }) {
  if (isPassedThreshold) return <Fact icon="circle_tick">{text("to_convert_public")}</Fact>;
  return (
    <>
      <Line>
        <Fact icon="add_user">
          {userLeft < 1
            ? text("campaign_participate_full")
            : `${text("participates")} ${userLeft} ${text("nafar")}`}
        </Fact>
        <Fact icon="tap">
          {countLeft < 1 ? text("campaign_recitation_full") : `${text("dhikr_count")} ${countLeft}`}
        </Fact>
      </Line>
      <p className={styles.caption}>{text("remain_to_public")}</p>
    </>
  );
}
