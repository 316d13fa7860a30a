import { useEffect } from "react";
import type { LoadState } from "../../core/state/load_state";
import { useRoute } from "../screen/route_context";
import { showErrorDialog } from "./error_dialog";
import { showLoadingDialog } from "./loading_dialog";
import { showRequestFailure } from "./show_request_failure";

interface ErrorDialogOptions {
  /** For the sign-in itself, where a refusal must not lead to the sign-in. */
  duringSignIn?: boolean;
}

/** Tells why a request failed, each time that it does, as long as its screen is open. */
export function useErrorDialog(step: LoadState<unknown>, { duringSignIn }: ErrorDialogOptions = {}): void {
  const route = useRoute();
  useEffect(() => {
    // One that is closing is still drawn.
    if (step.status !== "error" || !route.isOpen) return;
    if (duringSignIn) showErrorDialog(step.message);
    else showRequestFailure(step);
  }, [step, duringSignIn, route]);
}

/** As `useErrorDialog`, and covers the screen while the request runs. */
export function useRequestDialogs(step: LoadState<unknown>, message?: string): void {
  const isLoading = step.status === "loading";
  useEffect(() => {
    if (!isLoading) return;
    const dialog = showLoadingDialog({ message });
    return () => dialog.close();
  }, [isLoading, message]);
  useErrorDialog(step);
}
