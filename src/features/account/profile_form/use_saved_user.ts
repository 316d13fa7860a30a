import { useEffect, useState } from "react";
import type { AppUser } from "../../../core/session/app_user";
import { loadSavedUser } from "../../../core/session/saved_user";
import { resetToStartPage } from "../sign_out/reset_to_start_page";

/** The user as he was stored when the screen opened. Where there is none, the app begins anew. */
export function useSavedUser(): AppUser | undefined {
  const [user] = useState(loadSavedUser);
  useEffect(() => {
    if (!user) void resetToStartPage();
  }, [user]);
  return user;
}
