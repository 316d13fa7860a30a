import { type ComponentType, useState } from "react";
import { ApiClient } from "../../core/api/api_client";
import { appNavigator } from "../../core/navigation/navigation";
import { NotificationManager } from "../../core/notifications/notification_manager";
import { serviceRegistry } from "../../core/registry/service_registry";
import { signedInNotifier } from "../../core/session/signed_in_notifier";
import { SettingsStore } from "../../core/settings/settings_store";
import { GradientButton } from "../../ui/controls/gradient_button";
import { AppSettingsScreen } from "../../ui/settings/app_settings_screen";
import { RequiredPermissionsScreen } from "../../ui/settings/required_permissions_screen";
import type { SampleGroup } from "../sample_group";

/** In the service's place: it keeps what is sent and gives it back. */
const kept: Record<string, unknown> = {
  getWeekNotify: [{ weekDay: 6, time: "05:30" }],
  getUserNotif: { data: { doubt: true, competition: true } },
};
const answer: typeof fetch = async (input, init) => {
  const path = new URL(String(input)).pathname;
  const asked = Object.keys(kept).find((name) => path.includes(name));
  if (init?.method === "GET") return Response.json({ data: asked && kept[asked] });
  const sent = JSON.parse(String(init?.body));
  if (path.includes("setUserNotif")) kept.getUserNotif = { data: sent };
  return Response.json({});
};

function prepare(settings: SettingsStore): void {
  const session = { readBearerToken: () => undefined, renewTokens: async () => {} };
  serviceRegistry.registerInstanceIfAbsent(SettingsStore, settings);
  serviceRegistry.registerLazyIfAbsent(ApiClient, () => new ApiClient(session, answer));
  serviceRegistry.registerLazyIfAbsent(
    NotificationManager,
    () => new NotificationManager(settings, () => {}),
  );
  signedInNotifier.value = true;
}

/** Opens the screen over this page and shows the result that it closes with. */
const opens = (Screen: ComponentType) => () => {
  const [result, setResult] = useState("");
  return (
    <>
      <GradientButton
        label="باز کردن"
        onPress={async () => {
          prepare(await SettingsStore.open());
          setResult(String(await appNavigator().open("dialog", Screen.name, () => <Screen />).closed));
        }}
      />
      <output>{result}</output>
    </>
  );
};

export const samples: SampleGroup = {
  AppSettingsScreen: opens(AppSettingsScreen),
  RequiredPermissionsScreen: opens(RequiredPermissionsScreen),
};
