/*
 * Opens the two settings screens as dialogs, with an API client whose fetch is replaced by
 * `answer`. That function serves the notification settings from `kept` and passes other requests
 * to the real fetch. The client is registered while the module loads, before a button here can
 * open a screen.
 */
import { type ComponentType, useState } from "react";
import { ApiClient } from "../../core/api/api_client";
import { appNavigator } from "../../core/navigation/navigation";
import { serviceRegistry } from "../../core/registry/service_registry";
import { signedInNotifier } from "../../core/session/signed_in_notifier";
import { AppSettingsScreen } from "../../features/settings/app_settings_screen";
import { RequiredPermissionsScreen } from "../../features/settings/required_permissions_screen";
import { GradientButton } from "../../ui/controls/gradient_button";
import type { SampleGroup } from "../sample_group";

/** In the service's place for these settings: it keeps what is sent and gives it back. */
const kept: Record<string, unknown> = {
  getWeekNotify: [{ weekDay: 6, time: "05:30" }],
  getUserNotif: { data: { doubt: true, competition: true } },
};
/**
 * Needs an absolute address, since `new URL` throws on a bare path.
 */
const answer: typeof fetch = async (input, init) => {
  const path = new URL(String(input)).pathname;
  // Matches by part of the path. The value found is wrapped in `data` once more, so `getUserNotif`
  // answers with `data` inside `data`.
  const asked = Object.keys(kept).find((name) => path.includes(name));
  if (asked) return Response.json({ data: kept[asked] });
  if (!/addWeekNotify|setUserNotif/.test(path)) return fetch(input, init);
  // The sent body replaces the earlier settings whole, in the same shape as the first value, so
  // the next `getUserNotif` reads it back.
  if (path.includes("setUserNotif")) kept.getUserNotif = { data: JSON.parse(String(init?.body)) };
  return Response.json({});
};
/**
 * A session without token or user, whose renewal does nothing.
 */
const session = { readBearerToken: () => undefined, renewTokens: async () => {}, findUser: () => undefined };
serviceRegistry.registerLazyIfAbsent(ApiClient, () => new ApiClient(session, answer));

/** Opens the screen over this page and shows the result that it closes with. */
const opens = (Screen: ComponentType) => () => {
  const [result, setResult] = useState("");
  return (
    <>
      <GradientButton
        label="باز کردن"
        onPress={async () => {
          signedInNotifier.value = true;
          // Waits until the dialog closes; `String` makes even `undefined` or `false` visible in
          // the output.
          setResult(String(await appNavigator().open("dialog", Screen.name, () => <Screen />).closed));
        }}
      />
      <output>{result}</output>
    </>
  );
};

/**
 * `opens` runs once per screen here. Called during a render it would make a new component type
 * each time and lose the shown result.
 */
export const samples: SampleGroup = {
  AppSettingsScreen: opens(AppSettingsScreen),
  RequiredPermissionsScreen: opens(RequiredPermissionsScreen),
};
