import type { AppUser } from "../../../core/session/app_user";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Text } from "../../../ui/controls/text";
import { DateField } from "../../../ui/dates/date_field";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { showToastMessage } from "../../../ui/feedback/toast";
import { TextField } from "../../../ui/inputs/text_field";
import { useFields } from "../../../ui/inputs/use_fields";
import { Repeat } from "../../../ui/lists/repeat";
import { Skeleton } from "../../../ui/lists/skeleton";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder } from "../../../ui/screen/use_holder";
import { AccountRepository } from "../account_repository";
import { CityField } from "../profile_form/city_field";
import { ContactField } from "../profile_form/contact_field";
import { LandlineField } from "../profile_form/landline_field";
import { ProfileForm } from "../profile_form/profile_form";
import type { MyProfile } from "../records/my_profile";
import { IdentityFormHolder } from "./identity_form_holder";
import { OfficialPhotoField } from "./official_photo_field";

/** Takes the identity data that courses ask for. Closes with the changed user. */
export function IdentityFormScreen() {
  const profile = useHolder(() => new RequestHolder(() => new AccountRepository().readMyProfile()));
  const placeholder = (
    <Repeat count={7} gap={18} inset={22}>
      <Skeleton height={64} radius={20} />
    </Repeat>
  );
  return (
    <Screen title={text("user_authentication")} actions={<HomeMenu />}>
      <LoadedView holder={profile} placeholder={placeholder}>
        {(loaded) => <IdentityForm profile={loaded} />}
      </LoadedView>
    </Screen>
  );
}

function IdentityForm({ profile }: { profile: MyProfile }) {
  const route = useRoute<AppUser>();
  const holder = useHolder(() => new IdentityFormHolder(profile));
  const field = useFields(holder);

  const finish = (changed: AppUser) => {
    route.close(changed);
    showToastMessage(text("verification_form_success"), 3000);
  };

  return (
    <ProfileForm holder={holder} onSaved={finish}>
      <Text align="justify">{text("authentication_form_description")}</Text>
      <TextField label={text("full_name")} {...field("name")} autoComplete="name" />
      <TextField label={text("national_id")} {...field("nationalCode")} digits maxLength={10} leftToRight />
      <ContactField {...field("mobile")} />
      <DateField title={text("date_of_birth")} {...field("birthday")} />
      <LandlineField label={text("landline_number")} {...field("landlinePhone")} />
      <CityField {...field("city")} confirmLabel={text("confirm_btn")} />
      <TextField label={text("exact_address")} {...field("address")} lines={5} />
      <OfficialPhotoField url={profile.officialPhotoUrl} {...field("officialPhoto")} />
    </ProfileForm>
  );
}
