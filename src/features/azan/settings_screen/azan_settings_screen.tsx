import { useEffect, useState } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { text } from "../../../l10n/texts";
import { Badge } from "../../../ui/controls/badge";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { IconButton } from "../../../ui/controls/icon_button";
import { showFailure } from "../../../ui/feedback/show_request_failure";
import { showToastMessage } from "../../../ui/feedback/toast";
import { Tabs } from "../../../ui/inputs/tabs";
import { useUnsavedNotice } from "../../../ui/inputs/use_unsaved_notice";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { areAzanPermissionsGranted } from "../../../ui/settings/granted_permissions";
import { useGranted } from "../../../ui/settings/use_granted";
import { offerHorizonByPosition } from "../../places";
import { promptAzanPermissionsIfNeeded } from "../permissions/azan_permission_dialogs";
import styles from "./azan_settings.module.css";
import { AzanSettingsHolder } from "./azan_settings_holder";
import { AzanTab } from "./azan_tab";
import { SaveButton } from "./save_button";
import { SoundPreview } from "./sound_preview";
import { TimeLocationTab } from "./time_location_tab";

export interface AzanSettingsArguments {
  /** Which tab it opens on: the azan's when left out. */
  readonly page?: "timeLocation";
}

/** Everything about the azan. The settings hold once they are saved, the city at once. */
export function AzanSettingsScreen({ args }: { args: AzanSettingsArguments | undefined }) {
  const route = useRoute();
  const [tab, setTab] = useState(args?.page === "timeLocation" ? 1 : 0);
  const holder = useHolder(() => new AzanSettingsHolder());
  const preview = useHolder(() => new SoundPreview());
  useUnsavedNotice(() => holder.isUnsaved, "تغییرهای تنظیمات اذان ذخیره نشد.");
  useUnsavedNotice(() => holder.state.lacksCity, "شهر تازه‌ای انتخاب نشد و اوقات شرعی شهر قبلی می‌ماند.");
  const mayRing = useGranted(areAzanPermissionsGranted);
  useEffect(() => {
    void holder.loadSounds();
    promptAzanPermissionsIfNeeded();
  }, [holder]);

  const save = async () => {
    if (holder.state.lacksCity) {
      setTab(1);
      showToastMessage("شهر را هم انتخاب کنید؛ تا آن وقت، اوقات شرعی شهر قبلی می‌ماند.");
      return;
    }
    try {
      await holder.save();
    } catch (error) {
      return showFailure(error);
    }
    route.close();
    showToastMessage([text("successfully_save"), ...describeSilence(holder.state)].join("\n"));
    if (holder.state.isEnabled) await offerHorizonByPosition();
  };
  return (
    <Screen
      title={text("adhan_settings")}
      actions={
        <>
          <Badge hidden={mayRing} warning>
            <IconButton
              icon="settings"
              size={26}
              label={text("access_settings")}
              onPress={() => pushScreenRoute("AppAccessSettingsScreen")}
            />
          </Badge>
          <HomeMenu
            entries={[
              {
                label: text("adhan_broadcast_report"),
                icon: "document_2",
                onSelect: () => void pushScreenRoute("AzanReportsScreen"),
              },
            ]}
          />
        </>
      }
      footer={<SaveButton holder={holder} onSave={save} />}
    >
      <div className={styles.page}>
        <Tabs
          selected={tab}
          onSelect={setTab}
          tabs={[
            { title: text("play_adhan"), content: <AzanTab holder={holder} preview={preview} /> },
            { title: text("location_and_time"), content: <TimeLocationTab holder={holder} /> },
          ]}
        />
      </div>
    </Screen>
  );
}

/** What is saved may keep the azan from being heard. */
function describeSilence({ isEnabled, settings }: AzanSettingsHolder["state"]): string[] {
  if (!isEnabled) return ["پخش اذان غیرفعال است و هیچ اذانی پخش نمی‌شود."];
  return settings.volume < 1 ? ["بلندی صدا صفر است و اذان بی‌صدا می‌آید."] : [];
}
