import { formatCalendarDatePattern } from "../../../dates/format_calendar_date";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Heading } from "../../../ui/controls/heading";
import { HelpTip } from "../../../ui/controls/help_tip";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Icon } from "../../../ui/controls/icon";
import { Spinner } from "../../../ui/controls/spinner";
import { NoticeDialog } from "../../../ui/feedback/notice_dialog";
import { sendCovered } from "../../../ui/feedback/send_covered";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { toastRequestFailure } from "../../../ui/feedback/show_request_failure";
import { showToastMessage } from "../../../ui/feedback/toast";
import { Row } from "../../../ui/lists/row";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import pageStyles from "../abstinence.module.css";
import { AbstinenceBanner } from "../abstinence_banner";
import type { Programme } from "../records/programme";
import { CreateProgrammeHolder } from "./create_programme_holder";
import styles from "./create_programme_screen.module.css";
import { showSinDialog } from "./show_sin_dialog";
import { showStartDayDialog } from "./show_start_day_dialog";

const explanation = `یک گناه و روز شروع را انتخاب کنید؛ چله از فردا یا هر روز پس از آن شروع می‌شود.
چله چهل روز است. هر روز از ۰ تا ۱۰۰ به خود امتیاز می‌دهید.
در پایان، کارنامه‌ای از ۲۰۰ امتیاز می‌بینید.`;

/** Makes a programme of the user's own and closes with it. */
export function CreateProgrammeScreen() {
  const route = useRoute<Programme>();
  const holder = useHolder(() => new CreateProgrammeHolder());
  const { sins, sin, start } = useHolderState(holder);

  const chooseSin = async () => {
    const found = await holder.loadSins();
    if (holder.closed) return;
    if (found.status === "success") showSinDialog({ holder, sins: found.data });
    if (found.status === "error") toastRequestFailure(found);
  };
  const chooseStart = async () => {
    const confirmed = await showStartDayDialog();
    if (confirmed) holder.chooseStart(confirmed.day);
  };
  const create = async () => {
    if (!sin) return showToastMessage(text("abstinence_kind"));
    if (!start) return showToastMessage(text("enter_start_day"));
    const created = await sendCovered(() => holder.create(sin, start));
    if (!created) return;
    const notice = showAppDialog<true>(
      (dialog) => (
        <NoticeDialog
          message={text("success_abstinence")}
          allowBack={false}
          onUnderstood={() => dialog.close(true)}
        />
      ),
      { dismissible: false },
    );
    await notice.closed;
    route.close(created.answer);
  };
  return (
    <Screen
      actions={
        <>
          <HelpTip>{text("abstinence_create_question")}</HelpTip>
          <HomeMenu />
        </>
      }
      footer={
        <div className={styles.footer}>
          <GradientButton label={text("create_program")} onPress={create} />
        </div>
      }
    >
      <div className={pageStyles.page}>
        <AbstinenceBanner title={text("create_a_forty_day_sin_abandonment_program")} icon="calendar" />
        <section className={pageStyles.card}>
          <Heading icon="folder">{text("special_point")}</Heading>
          <p className={pageStyles.description}>{explanation}</p>
          <Row
            icon="emoji"
            iconColor="var(--accent-teal)"
            title={sin ? (sin.name ?? text("no_translate")) : text("sin_title")}
            trailing={
              sins.status === "loading" ? (
                <Spinner size={20} />
              ) : sins.status === "error" ? (
                <Icon name="refresh" size={20} color="var(--accent-teal)" />
              ) : (
                text("view_list")
              )
            }
            padding="18px 15px"
            radius={15}
            background="var(--field-fill)"
            onPress={chooseSin}
          />
          <Row
            icon="calendar"
            iconColor="var(--accent-teal)"
            title={
              start
                ? `${text("start_date")}:  ${formatCalendarDatePattern(start, "yyyy/MM/dd")}`
                : text("start_date")
            }
            trailing={start ? "" : text("view_calendar")}
            padding="18px 15px"
            radius={15}
            background="var(--field-fill)"
            onPress={chooseStart}
          />
        </section>
      </div>
    </Screen>
  );
}
