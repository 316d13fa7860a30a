import { useEffect, useRef } from "react";
import type { AppUser } from "../../../core/session/app_user";
import { text } from "../../../l10n/texts";
import { GradientButton } from "../../../ui/controls/gradient_button";
import { HomeMenu } from "../../../ui/controls/home_menu";
import { Text } from "../../../ui/controls/text";
import { ErrorView } from "../../../ui/feedback/error_view";
import { showToastMessage } from "../../../ui/feedback/toast";
import { useRequestDialogs } from "../../../ui/feedback/use_request_dialogs";
import { scrollToFirstError } from "../../../ui/inputs/scroll_to_first_error";
import { TextField } from "../../../ui/inputs/text_field";
import { Repeat } from "../../../ui/lists/repeat";
import { Skeleton } from "../../../ui/lists/skeleton";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { useHolder, useHolderState } from "../../../ui/screen/use_holder";
import { BirthdayField } from "../parts/birthday_field";
import { CityField } from "../parts/city_field";
import { ContactField } from "../parts/contact_field";
import styles from "../parts/form.module.css";
import type { MyProfile } from "../records/my_profile";
import { IdentityFormHolder } from "./identity_form_holder";
import { MyProfileHolder } from "./my_profile_holder";
import { OfficialPhotoField } from "./official_photo_field";

/** Takes the identity data that courses ask for. Closes with the changed user. */
export function IdentityFormScreen() {
  const holder = useHolder(() => new MyProfileHolder());
  const profile = useHolderState(holder);
  useEffect(() => void holder.load(), [holder]);

  return (
    <Screen title={text("user_authentication")} actions={<HomeMenu />}>
      {profile.status === "error" ? (
        <ErrorView {...profile} onRetry={() => holder.load()} />
      ) : profile.status === "success" ? (
        <IdentityForm profile={profile.data} />
      ) : (
        <div className={styles.form}>
          <Repeat count={7} gap={18}>
            <Skeleton height={64} radius={20} />
          </Repeat>
        </div>
      )}
    </Screen>
  );
}

function IdentityForm({ profile }: { profile: MyProfile }) {
  const route = useRoute<AppUser>();
  const holder = useHolder(() => new IdentityFormHolder(profile));
  const { form, errors, submission } = useHolderState(holder);
  useRequestDialogs(submission, text("sending"));
  const element = useRef<HTMLDivElement>(null);

  const save = async () => {
    const changed = await holder.submit();
    if (!changed) return scrollToFirstError(element.current);
    route.close(changed);
    showToastMessage(text("verification_form_success"), 3000);
  };

  return (
    <div ref={element} className={styles.form}>
      <Text align="justify">{text("authentication_form_description")}</Text>
      <TextField
        label={text("full_name")}
        value={form.name}
        onChange={(name) => holder.change({ name })}
        error={errors.name}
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
      <BirthdayField
        entry={form.birthday}
        onChange={(birthday) => holder.change({ birthday })}
        error={errors.birthday}
      />
      <TextField
        label={text("landline_number")}
        value={form.landlinePhone}
        onChange={(landlinePhone) => holder.change({ landlinePhone })}
        error={errors.landlinePhone}
        digits
        maxLength={11}
        leftToRight
      />
      <CityField
        city={form.city}
        onChange={(city) => holder.change({ city })}
        confirmLabel={text("confirm_btn")}
      />
      <TextField
        label={text("exact_address")}
        value={form.address}
        onChange={(address) => holder.change({ address })}
        error={errors.address}
        lines={5}
      />
      <OfficialPhotoField
        url={profile.officialPhotoUrl}
        photo={form.officialPhoto}
        onChange={(officialPhoto) => holder.change({ officialPhoto })}
      />
      <GradientButton label={text("save_changes")} onPress={save} />
    </div>
  );
}
