import type { AppUser } from "../../../core/session/app_user";
import { text } from "../../../l10n/texts";
import { Text } from "../../../ui/controls/text";
import { DateField } from "../../../ui/dates/date_field";
import { NoticeDialog } from "../../../ui/feedback/notice_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { ChoiceTiles } from "../../../ui/inputs/choice_tiles";
import { TextField } from "../../../ui/inputs/text_field";
import { useFields } from "../../../ui/inputs/use_fields";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { CityField } from "../profile_form/city_field";
import { ContactField } from "../profile_form/contact_field";
import { LandlineField } from "../profile_form/landline_field";
import { ProfileForm } from "../profile_form/profile_form";
import { useSavedUser } from "../profile_form/use_saved_user";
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
  const field = useFields(holder);

  const finish = async (changed: AppUser) => {
    if (!route.isOpen) return;
    await showAppDialog(() => <NoticeDialog message={text("edit_profile_successfully")} />).closed;
    route.close(changed);
  };

  return (
    <>
      <AvatarField url={user.avatarUrl} {...field("avatar")} />
      <ProfileForm holder={holder} onSaved={finish}>
        <Text align="justify">{text("profile_edit_info")}</Text>
        <TextField label={text("full_name")} {...field("name")} autoComplete="name" />
        <TextField label={text("national_id")} {...field("nationalCode")} digits maxLength={10} leftToRight />
        <ContactField {...field("mobile")} />
        <LandlineField label={text("lan_phone")} {...field("landlinePhone")} />
        <Text color="title">{text("gender")}</Text>
        <ChoiceTiles
          label={text("gender")}
          choices={[
            { value: 1, label: text("male") },
            { value: 0, label: text("female") },
          ]}
          {...field("gender")}
        />
        <DateField title={text("date_of_birth")} {...field("birthday")} />
        <CityField {...field("city")} confirmLabel={text("select")} />
        <ContactField {...field("email")} />
      </ProfileForm>
    </>
  );
}
