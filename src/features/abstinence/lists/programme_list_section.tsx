import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Chevron } from "../../../ui/controls/chevron";
import { Collapse } from "../../../ui/controls/collapse";
import { Icon } from "../../../ui/controls/icon";
import { Pressable } from "../../../ui/controls/pressable";
import { Spinner } from "../../../ui/controls/spinner";
import { TapCard } from "../../../ui/controls/tap_card";
import { runIfLoggedIn } from "../../../ui/feedback/run_if_logged_in";
import { useHolderState } from "../../../ui/screen/use_holder";
import pageStyles from "../abstinence.module.css";
import { ProgrammeSummary } from "../programme_summary";
import type { Programme } from "../records/programme";
import styles from "./abstinences_screen.module.css";
import type { ProgrammeListHolder } from "./programme_list_holder";

interface ProgrammeListSectionProps {
  holder: ProgrammeListHolder;
  title: string;
}

/** A list of programmes under its title, which opens and closes it. */
export function ProgrammeListSection({ holder, title }: ProgrammeListSectionProps) {
  const { loading, programmes, isOpen } = useHolderState(holder);
  const hasFailed = loading.status === "error";
  return (
    <section className={`${pageStyles.card} ${styles.section}`}>
      <Pressable
        className={styles.head}
        radius={20}
        aria-expanded={isOpen}
        aria-label={hasFailed ? `${title}، ${text("try_again")}` : undefined}
        onPress={() => (hasFailed ? runIfLoggedIn(() => holder.press()) : holder.press())}
      >
        <Icon name="folder" size={24} color="var(--accent-teal)" />
        <span className={styles.title}>{title}</span>
        {hasFailed && <Icon name="refresh" size={20} color="var(--accent-teal)" />}
        {loading.status === "loading" && <Spinner size={20} />}
        {!hasFailed && loading.status !== "loading" && <Chevron open={isOpen} />}
      </Pressable>
      {hasFailed && <p className={styles.failure}>{loading.message}</p>}
      <Collapse open={isOpen} duration={500} inCard>
        <div className={styles.programmes}>
          {programmes.map((programme) => (
            <ProgrammeCard key={programme.id} programme={programme} />
          ))}
          {programmes.length === 0 && (
            <p className={styles.empty}>
              {text(holder.kind === "private" ? "no_abstinance" : "no_current_public_programs")}
            </p>
          )}
        </div>
      </Collapse>
    </section>
  );
}

function ProgrammeCard({ programme }: { programme: Programme }) {
  const { id, category, start, end, participate, isPrivate } = programme;
  const isJoined = participate || isPrivate;
  const open = () =>
    runIfLoggedIn(() =>
      isJoined
        ? pushScreenRoute("AbstinenceProgrammeScreen", { id })
        : pushScreenRoute("JoinPublicProgrammeScreen", programme),
    );
  return (
    <TapCard
      label={category?.name ?? text("no_translate")}
      radius={15}
      padding="16px"
      background="var(--field-fill)"
      onPress={open}
    >
      <div className={styles.programme}>
        <ProgrammeSummary
          category={category && { ...category, description: undefined }}
          start={start}
          end={end}
        />
        <span className={styles.action}>
          {!isJoined && <Icon name="small_plus" size={16} />}
          {text(isJoined ? "detail" : "memberShip")}
          {isJoined && <Icon name="arrow_left" size={12} />}
        </span>
      </div>
    </TapCard>
  );
}
