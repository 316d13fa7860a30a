import { useState } from "react";
import { handleGlobalException } from "../core/logging/handle_global_exception";
import { text } from "../l10n/texts";
import { fetchNewerBuild } from "../platform/newer_build/fetch_newer_build";
import { ConfirmDialog } from "../ui/feedback/confirm_dialog";
import { openSecureLink } from "../ui/feedback/open_secure_link";
import { showAppDialog } from "../ui/feedback/show_dialog";
import { showToastMessage } from "../ui/feedback/toast";
import { useBackGuard, useRoute } from "../ui/screen/route_context";
import type { AppUpdate } from "./update_check";

/** Offers a newer build. One that is required leaves no way past it but out of the app. */
export function showUpdateDialog(update: AppUpdate): void {
  const dialog = showAppDialog(() => <UpdateDialog update={update} onLater={() => dialog.close()} />, {
    barrier: "dark",
    dismissible: false,
    name: "update",
    outlivesScreen: true,
  });
  // A sign-out or a link closes everything that lies over the main page.
  if (update.forced) void dialog.closed.then(() => showUpdateDialog(update));
}

function UpdateDialog({ update: { link, forced }, onLater }: { update: AppUpdate; onLater: () => void }) {
  const dialog = useRoute();
  const [leaves, setLeaves] = useState(false);
  const [isComing, setIsComing] = useState(false);
  useBackGuard(forced, () => {
    window.close();
    setLeaves(true);
  });
  const openUpdate = async () => {
    setIsComing(true);
    try {
      const start = await fetchNewerBuild();
      // The user may have put it off meanwhile.
      if (!dialog.isOpen) return;
      if (start) return await start();
      if (openSecureLink(link)) return;
      showToastMessage(text("update_failed"), 3000);
      if (!forced) onLater();
    } catch (error) {
      handleGlobalException(error);
      if (dialog.isOpen) showToastMessage(text("connection_error"));
    } finally {
      setIsComing(false);
    }
  };
  const offer = text(forced ? "new_version_available_force" : "new_version_available");
  return (
    <ConfirmDialog
      title={text("update")}
      icon="product_launch"
      iconSize={75}
      iconColor="#1dc2be"
      confirmLabel={text("update")}
      cancelLabel={text("later")}
      singleButton={forced}
      onConfirm={openUpdate}
    >
      {leaves ? "برای خروج از برنامه، این صفحه را ببندید." : isComing ? text("new_version_coming") : offer}
    </ConfirmDialog>
  );
}
