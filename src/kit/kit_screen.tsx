import { appNavigator, replaceScreen, returnToFirstScreen } from "../core/navigation/navigation";
import { serviceRegistry } from "../core/registry/service_registry";
import { FullScreenVideoScreen } from "../features/media/video/full_screen_video_screen";
import { currentLanguage, loadLanguage } from "../l10n/language";
import { IconButton } from "../ui/controls/icon_button";
import { LabelButton } from "../ui/controls/label_button";
import { showLoadingDialog } from "../ui/feedback/loading_dialog";
import type { ResolveScreen } from "../ui/screen/navigator_view";
import { useRoute } from "../ui/screen/route_context";
import { Screen } from "../ui/screen/screen";
import { ThemeController } from "../ui/theme/theme_controller";
import styles from "./kit_screen.module.css";
import type { SampleGroup } from "./sample_group";
import { wait } from "./wait";

const groups = Object.entries(
  import.meta.glob<SampleGroup>("./samples/*.tsx", { eager: true, import: "samples" }),
).map(([file, samples]) => ({ name: file.replace(/^.*\/|\.tsx$/g, ""), samples }));

const query = new URLSearchParams(location.search);

function KitScreen() {
  const sample = query.get("sample");
  if (sample) {
    const Sample = groups.map(({ samples }) => samples[sample]).find(Boolean);
    return Sample ? <Sample /> : <p>{sample}</p>;
  }
  const group = query.get("group");
  const english = currentLanguage().code === "en";
  return (
    <Screen
      title={group ?? "UI kit"}
      leading={null}
      actions={
        <>
          <IconButton
            icon="dark_mode"
            label="look"
            onPress={() => serviceRegistry.get(ThemeController).toggleThemeKind()}
          />
          <IconButton icon="edit_2" label="language" onPress={() => loadLanguage(english ? "fa" : "en")} />
        </>
      }
    >
      {groups
        .filter(({ name }) => !group || name === group)
        .map(({ name, samples }) => (
          <section key={name} className={styles.group}>
            <h2 className={styles.name}>{name}</h2>
            {Object.entries(samples).map(([title, Sample]) => (
              <div key={title} className={styles.sample}>
                <a className={styles.title} href={`?sample=${title}`} dir="ltr">
                  {title}
                </a>
                <div data-sample={title}>
                  <Sample />
                </div>
              </div>
            ))}
          </section>
        ))}
    </Screen>
  );
}

function loadShortly(): void {
  const loading = showLoadingDialog();
  setTimeout(() => loading.close(), 800);
}

function SmallScreen({ args }: { args: unknown }) {
  const { name } = useRoute();
  return (
    <Screen title={name}>
      <p className={styles.group} dir="ltr">
        {JSON.stringify(args)}
      </p>
      <LabelButton label="Open" onPress={() => void appNavigator().open("screen", "third", "on top")} />
      <LabelButton label="Load" onPress={loadShortly} />
      <LabelButton label="Replace" onPress={() => void replaceScreen("slow" as never, undefined as never)} />
      <LabelButton label="First" onPress={returnToFirstScreen} />
    </Screen>
  );
}

/** The page itself, and a small screen under any other name. */
export const resolveKitScreen: ResolveScreen = (name) => {
  if (name === "kit") return KitScreen;
  if (name === "FullScreenVideoScreen") return FullScreenVideoScreen;
  if (name === "broken") return Promise.reject(new Error("This screen never loads"));
  return name === "slow" ? wait(700).then(() => SmallScreen) : SmallScreen;
};
