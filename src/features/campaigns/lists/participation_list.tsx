import { text } from "../../../l10n/texts";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { PagedList } from "../../../ui/lists/paged_list";
import { useHolderState } from "../../../ui/screen/use_holder";
import { type CampaignSummary, isCampaignEnded } from "../records/campaign";
import { CampaignCard, CampaignCardPlaceholder, Fact, Line, Outcome, Strong } from "./campaign_card";
import type { CampaignListProps } from "./own_campaign_list";

export const ParticipationList = ({ campaigns, ...card }: CampaignListProps<CampaignSummary>) => (
  <PagedList
    pages={campaigns}
    label={text("my_participation")}
    renderItem={(campaign) => <ParticipationCard campaign={campaign} {...card} />}
    placeholder={<CampaignCardPlaceholder />}
    empty={<EmptyView message={text("have_not_campaign")} />}
    rowHeight={150}
    gap={10}
    inset={22}
  />
);

interface ParticipationCardProps extends Omit<CampaignListProps<CampaignSummary>, "campaigns"> {
  campaign: CampaignSummary;
}

function ParticipationCard({ campaign, selection, onCount }: ParticipationCardProps) {
  const picked = useHolderState(selection);
  const { id, attendedUsers, targetCount, totalCount, level, isDeleted } = campaign;
  const hasEnded = isCampaignEnded(campaign);
  const isOpen = !hasEnded && !isDeleted;
  const press = picked ? () => selection.toggle(id) : isOpen ? () => onCount(id) : undefined;
  return (
    <CampaignCard campaign={campaign} onPress={press} isPicked={picked?.includes(id)}>
      <Line>
        <Fact icon="add_user">{text("campaign_participants", attendedUsers)}</Fact>
        <Fact icon="calculator">{text("number_of_recitation", targetCount)}</Fact>
      </Line>
      <Line>
        <Strong>{text("number_of_send_recitation", totalCount)}</Strong>
        {isDeleted && <Outcome icon="close">{text("campaign_deleted")}</Outcome>}
        {hasEnded && !isDeleted && <Outcome icon="tick_circle">{text("campagin_done")}</Outcome>}
        {isOpen && <Strong>{text("scan_is_at_level", level)}</Strong>}
      </Line>
    </CampaignCard>
  );
}
