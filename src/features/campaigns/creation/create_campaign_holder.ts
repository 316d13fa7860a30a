import { DraftedFormHolder } from "../../../core/state/drafted_form_holder";
import type { FormErrors } from "../../../core/state/form_holder";
import { type CalendarDate, convertDateToCalendarSystem } from "../../../dates/calendar_date";
import { convertCalendarDateToDateTime } from "../../../dates/calendar_date_time";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { text } from "../../../l10n/texts";
import { CampaignRepository } from "../campaign_repository";
import { type CampaignSummary, endTypes } from "../records/campaign";

interface CampaignForm {
  readonly dhikr: string;
  /** Digits alone. */
  readonly target: string;
  readonly endDate?: CalendarDate;
  readonly endsBy?: CampaignSummary["endsBy"];
  /** Others may see its numbers. */
  readonly isOpenToOthers: boolean;
}

/** A private campaign that the user makes. */
export class CreateCampaignHolder extends DraftedFormHolder<CampaignForm, CampaignSummary> {
  constructor() {
    super("campaign", {
      dhikr: "",
      target: "",
      endDate: undefined,
      endsBy: undefined,
      isOpenToOthers: false,
    });
  }

  protected findErrors({ dhikr, target, endDate, endsBy }: CampaignForm): FormErrors<CampaignForm> {
    const isPast = endDate && convertCalendarDateToDateTime(endDate).getTime() < Date.now();
    return {
      dhikr: dhikr.trim() ? undefined : text("dhikr_not_entered"),
      target: Number(target) > 0 ? undefined : text("target_count_not_entered"),
      endDate: isPast ? text("end_date_cannot_be_past") : endDate ? undefined : text("end_date_not_selected"),
      endsBy: endsBy ? undefined : "نوع پایان پویش را انتخاب کنید",
    };
  }

  protected send({ dhikr, target, endDate, endsBy, isOpenToOthers }: CampaignForm): Promise<CampaignSummary> {
    return new CampaignRepository().addCampaign({
      text: dhikr,
      endDate: formatCalendarDatePattern(convertDateToCalendarSystem(endDate!, "Gregorian"), "yyyy-MM-dd"),
      endType: endTypes.indexOf(endsBy!),
      targetCount: Number(target),
      notShare: !isOpenToOthers,
    });
  }
}
