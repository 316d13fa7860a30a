import { RequestHolder } from "../../../core/state/request_holder";
import { convertDateToCalendarSystem } from "../../../dates/calendar_date";
import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Heading } from "../../../ui/controls/heading";
import { showDatePicker } from "../../../ui/dates/show_date_picker";
import { NoticeDialog } from "../../../ui/feedback/notice_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { submitForm } from "../../../ui/feedback/submit_form";
import { useRequestDialogs } from "../../../ui/feedback/use_request_dialogs";
import { CheckBox } from "../../../ui/inputs/check_box";
import { ChoiceTiles } from "../../../ui/inputs/choice_tiles";
import { TextField } from "../../../ui/inputs/text_field";
import { useFields } from "../../../ui/inputs/use_fields";
import { RetryRow } from "../../../ui/lists/retry_row";
import { Row } from "../../../ui/lists/row";
import { Skeleton } from "../../../ui/lists/skeleton";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { CampaignRepository } from "../campaign_repository";
import { CampaignsBanner } from "../campaigns_banner";
import type { CampaignSummary } from "../records/campaign";
import { CreateCampaignHolder } from "./create_campaign_holder";
import styles from "./create_campaign_screen.module.css";

/** Makes a private campaign and closes with it. */
export function CreateCampaignScreen() {
  const route = useRoute<CampaignSummary>();
  const holder = useHolder(() => new CreateCampaignHolder());
  const field = useFields(holder);
  const { submission } = useHolderState(holder);
  useRequestDialogs(submission);
  const endDate = field("endDate");
  const endsBy = field("endsBy");
  const openToOthers = field("isOpenToOthers");
  const chooseDate = async () => {
    const date = await showDatePicker({ title: text("end_date") });
    if (date) endDate.onChange(date);
  };
  const create = async () => {
    const created = await submitForm(
      holder,
      route,
      "ساخت کمپین به نتیجه نرسید. پیش از تلاش دوباره، کمپین‌های خود را ببینید.",
    );
    if (!created) return;
    const notice = showAppDialog<true>(
      (dialog) => (
        <NoticeDialog
          message={text("private_campaign_created_success")}
          allowBack={false}
          onUnderstood={() => dialog.close(true)}
        />
      ),
      { dismissible: false },
    );
    await notice.closed;
    route.close(created);
  };
  const solar = endDate.value && convertDateToCalendarSystem(endDate.value, "Shamsi");
  return (
    <Screen
      footer={
        <div className={styles.footer}>
          <GradientButton
            label={text("create_campaign")}
            busy={submission.status === "loading"}
            onPress={create}
          />
        </div>
      }
    >
      <div className={styles.page}>
        <CampaignsBanner title={text("create_private_campaign")} />
        <section className={styles.card}>
          <Heading icon="folder">{text("how_public_campaign")}</Heading>
          <Thresholds />
          <TextField label={text("type_dhikr")} {...field("dhikr")} />
          <TextField label={text("target_number")} {...field("target")} digits maxLength={9} />
          <div data-invalid={endDate.error ? true : undefined}>
            <Row
              icon="calendar"
              iconColor="var(--accent-teal)"
              title={text("end_date")}
              trailing={
                solar
                  ? `${formatCalendarDatePattern(solar, "d MMMM")} ${text("months")} ${solar.year}`
                  : text("select_date")
              }
              padding="18px 15px"
              radius={15}
              background="var(--field-fill)"
              onPress={chooseDate}
            />
            {endDate.error && <p className={styles.error}>{endDate.error}</p>}
          </div>
          <div className={styles.group} data-invalid={endsBy.error ? true : undefined}>
            <span className={styles.label}>{text("campaign_end_type")}</span>
            <ChoiceTiles
              label={text("campaign_end_type")}
              choices={[
                { value: "date", label: text("based_on_time") },
                { value: "count", label: text("based_on_count") },
              ]}
              value={endsBy.value}
              onChange={endsBy.onChange}
              height={48}
            />
            {endsBy.error && <p className={styles.error}>{endsBy.error}</p>}
            {endsBy.value === "date" && (
              <p className={styles.explanation}>{text("campaign_end_date_excluded")}</p>
            )}
          </div>
          <CheckBox checked={openToOthers.value} onChange={openToOthers.onChange}>
            {text("campaign_stats_viewable")}
          </CheckBox>
        </section>
      </div>
    </Screen>
  );
}

/** What it takes to become public. */
function Thresholds() {
  const thresholds = useHolder(() => {
    const holder = new RequestHolder((signal) => new CampaignRepository().readPublicThresholds(signal));
    void holder.load();
    return holder;
  });
  const state = useHolderState(thresholds);
  if (state.status === "error") return <RetryRow {...state} onRetry={() => thresholds.load()} />;
  if (state.status !== "success") return <Skeleton lines={3} fontSize={12} />;
  const { usersCount, count } = state.data;
  return <p className={styles.explanation}>{text("add_campaign_description", usersCount, count)}</p>;
}
