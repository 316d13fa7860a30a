import { useRef } from "react";
import type { AppUser } from "../../../core/session/app_user";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { Text } from "../../../ui/controls/text";
import { NoticeDialog } from "../../../ui/feedback/notice_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { useRequestDialogs } from "../../../ui/feedback/use_request_dialogs";
import { ChoiceTiles } from "../../../ui/inputs/choice_tiles";
import { scrollToFirstError } from "../../../ui/inputs/scroll_to_first_error";
import { TextField } from "../../../ui/inputs/text_field";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { BirthdayField } from "../parts/birthday_field";
import { CityField } from "../parts/city_field";
import { ContactField } from "../parts/contact_field";
import styles from "../parts/form.module.css";
import { useSavedUser } from "../parts/use_saved_user";
import { AvatarField } from "./avatar_field";
import { ProfileEditorHolder } from "./profile_editor_holder";

/** Edits the profile that the app has stored. Closes with the changed user. */
export function ProfileEditorScreen() {
  const user = useSavedUser();
  return <Screen title={text("edit_profile")}>{user && <ProfileEditor user={user} />}</Screen>;
}

function ProfileEditor({ user }: { user: AppUser }) {
  const route = useRoute<AppUser>();
  const holder = useHolder(() => new ProfileEditorHolder(user));
  const { form, errors, submission } = useHolderState(holder);
  useRequestDialogs(submission, text("sending"));
  const element = useRef<HTMLDivElement>(null);

  const save = async () => {
    const changed = await holder.submit();
    if (!changed) return scrollToFirstError(element.current);
    if (!route.isOpen) return;
    await showAppDialog(() => <NoticeDialog message={text("edit_profile_successfully")} />).closed;
    route.close(changed);
  };

  return (
    <div ref={element} className={styles.form}>
      <AvatarField
        url={user.avatarUrl}
        photo={form.avatar}
        onChange={(avatar) => holder.change({ avatar })}
      />
      <Text align="justify">{text("profile_edit_info")}</Text>
      <TextField
        label={text("full_name")}
        value={form.name}
        onChange={(name) => holder.change({ name })}
        autoComplete="name"
      />
      <TextField
        label={text("national_id")}
        value={form.nationalCode}
        onChange={(nationalCode) => holder.change({ nationalCode })}
        error={errors.nationalCode}
        digits
        maxLength={10}
        leftToRight
      />
      <ContactField
        entry={form.mobile}
        onChange={(mobile) => holder.change({ mobile })}
        error={errors.mobile}
      />
      <TextField
        label={text("lan_phone")}
        value={form.landlinePhone}
        onChange={(landlinePhone) => holder.change({ landlinePhone })}
        error={errors.landlinePhone}
        digits
        maxLength={11}
        leftToRight
      />
      <ChoiceTiles
        label={text("gender")}
        choices={[
          { value: 1, label: text("male") },
          { value: 0, label: text("female") },
        ]}
        value={form.gender}
        onChange={(gender) => holder.change({ gender })}
      />
      <BirthdayField
        entry={form.birthday}
        onChange={(birthday) => holder.change({ birthday })}
        error={errors.birthday}
      />
      <CityField
        city={form.city}
        onChange={(city) => holder.change({ city })}
        confirmLabel={text("select")}
      />
      <ContactField entry={form.email} onChange={(email) => holder.change({ email })} error={errors.email} />
      <GradientButton label={text("save_changes")} onPress={save} />
    </div>
  );
}
