import type { CSSProperties } from "react";
import { appNavigator } from "../../core/navigation/navigation";
import { Notifier } from "../../core/state/notifier";
import { RequestHolder } from "../../core/state/request_holder";
import { GradientButton } from "../../ui/controls/gradient_button";
import { LabelButton } from "../../ui/controls/label_button";
import { Text } from "../../ui/controls/text";
import { showBottomSheet } from "../../ui/feedback/bottom_sheet";
import { ConfirmDialog } from "../../ui/feedback/confirm_dialog";
import { EmptyView } from "../../ui/feedback/empty_view";
import { showErrorDialog } from "../../ui/feedback/error_dialog";
import { ErrorView } from "../../ui/feedback/error_view";
import { LoadedView } from "../../ui/feedback/loaded_view";
import { showLoadingDialog } from "../../ui/feedback/loading_dialog";
import { LoadingView } from "../../ui/feedback/loading_view";
import { NothingFound } from "../../ui/feedback/nothing_found";
import { NoticeDialog } from "../../ui/feedback/notice_dialog";
import { showDeleteDialog } from "../../ui/feedback/show_delete_dialog";
import { showAppDialog } from "../../ui/feedback/show_dialog";
import { showIdentityDialog } from "../../ui/feedback/show_identity_dialog";
import { showSignInDialog } from "../../ui/feedback/show_sign_in_dialog";
import { TitledDialog } from "../../ui/feedback/titled_dialog";
import { showToastMessage } from "../../ui/feedback/toast";
import { Row } from "../../ui/lists/row";
import { useHolder, useHolderState } from "../../ui/screen/use_holder";
import type { SampleGroup } from "../sample_group";
import { wait } from "../wait";

/** How many times the dialog "Delete" has deleted. */
const deletions = new Notifier(0);

function Deletions() {
  return <output data-deletions>{useHolderState(deletions)}</output>;
}

/** The first try fails. */
function LoadedViewSample() {
  const holder = useHolder(() => {
    let tries = 0;
    return new RequestHolder(async () => {
      await wait(700);
      tries += 1;
      if (tries === 1) throw new Error("The first try fails");
      return "دعای عهد";
    });
  });
  return (
    <div style={{ height: 160 }}>
      <LoadedView holder={holder}>{(title) => <Row title={title} icon="book" />}</LoadedView>
    </div>
  );
}

const deleteNote = () =>
  showDeleteDialog({
    title: "حذف یادداشت",
    message: "آیا نسبت به حذف یادداشت اطمینان کامل دارید؟",
    onConfirm: async (dialog) => {
      await wait(300);
      deletions.value += 1;
      dialog.close();
      showToastMessage("یادداشت حذف شد");
    },
  });

const openers: Record<string, () => void> = {
  Delete: deleteNote,
  Confirm: () =>
    showAppDialog((dialog) => (
      <ConfirmDialog inline icon="folder" title="ذخیرهٔ تغییرات" onConfirm={() => dialog.close(true)}>
        آیا تغییرات ذخیره شوند؟
      </ConfirmDialog>
    )),
  "Single button": () =>
    showAppDialog(
      (dialog) => (
        <ConfirmDialog
          icon="rosary"
          iconSize={90}
          title="هدف به پایان رسید"
          singleButton
          confirmLabel="متوجه شدم"
          onConfirm={() => dialog.close()}
        >
          ذکر شما به تعداد تعیین‌شده رسید.
        </ConfirmDialog>
      ),
      { dismissible: false, barrier: "dark" },
    ),
  "Sign in": showSignInDialog,
  Identity: () => showIdentityDialog((dialog) => dialog.close()),
  Titled: () =>
    showAppDialog((dialog) => (
      <TitledDialog title="تنظیمات فونت" actionLabel="ذخیره تغییرات" onAction={() => dialog.close()}>
        <Text>هر چه این کادر در خود دارد.</Text>
      </TitledDialog>
    )),
  "Titled, cancellable": () =>
    showAppDialog((dialog) => (
      <TitledDialog title="تغییر شمارشگر" cancellable actionLabel="تایید" onAction={() => dialog.close()}>
        <Text>هر چه این کادر در خود دارد.</Text>
        <div style={{ height: 900 }} />
      </TitledDialog>
    )),
  Notice: () =>
    showAppDialog(() => <NoticeDialog message="ایدهٔ شما ثبت شد و پس از بررسی نمایش داده می‌شود." />),
  Loading: () => {
    const loading = showLoadingDialog();
    setTimeout(() => loading.close(), 4000);
  },
  Error: () => void showErrorDialog("خطا در اتصال به سرور", 500),
  Toast: () => showToastMessage("تغییرات با موفقیت اعمال شد"),
  Sheet: () =>
    showBottomSheet(
      (sheet) => (
        <div style={{ display: "grid", gap: 10, padding: "0 22px" }}>
          {Array.from({ length: 14 }, (_, place) => (
            <Row
              key={place}
              title={`قاری ${place + 1}`}
              background="var(--page-background)"
              onPress={() => sheet.close(place)}
            />
          ))}
        </div>
      ),
      { label: "انتخاب قاری" },
    ),
  "Short sheet": () =>
    showBottomSheet(
      (sheet) => (
        <div style={{ padding: "0 22px" }}>
          <Text>به بلندی آنچه در خود دارد</Text>
          <GradientButton label="بستن" onPress={() => sheet.close()} />
        </div>
      ),
      { label: "کوتاه", opensAt: "content" },
    ),
  Screen: () => void appNavigator().open("screen", "another", { id: 7 }),
  "Broken screen": () => void appNavigator().open("screen", "broken", undefined),
};

export const samples: SampleGroup = {
  Openers: () => (
    <div style={{ display: "flex", flexWrap: "wrap", gap: 8 }}>
      {Object.entries(openers).map(([name, open]) => (
        <LabelButton
          key={name}
          label={name}
          padding="10px 14px"
          background="var(--card-surface)"
          onPress={open}
        />
      ))}
      <Deletions />
    </div>
  ),
  LoadingView: () => (
    <div style={{ height: 160 }}>
      <LoadingView />
    </div>
  ),
  LoadedView: LoadedViewSample,
  ErrorView: () => (
    <div style={{ height: 200 }}>
      <ErrorView onRetry={() => wait(1000)} />
    </div>
  ),
  "ErrorView, not signed in": () => (
    <div style={{ height: 300 }}>
      <ErrorView statusCode={401} />
    </div>
  ),
  "ErrorView, on colour": () => (
    <div
      style={
        {
          "--page-ink": "white",
          height: 560,
          background: "var(--blue-purple-gradient)",
          borderRadius: 20,
        } as CSSProperties
      }
    >
      <div style={{ height: 220 }}>
        <ErrorView />
      </div>
      <div style={{ height: 320 }}>
        <ErrorView statusCode={401} />
      </div>
    </div>
  ),
  NothingFound: () => <NothingFound />,
  EmptyView: () => (
    <div style={{ height: 200 }}>
      <EmptyView message="فایلی در فهرست علاقه‌مندی‌های شما وجود ندارد" icon="file" />
    </div>
  ),
};
