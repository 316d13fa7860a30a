import { Component, type ReactNode } from "react";
import type { Route } from "../../core/navigation/navigator";
import { text } from "../../l10n/first_texts";
import { ErrorView } from "../feedback/error_view";
import { showToastMessage } from "../feedback/toast";
import { Screen } from "./screen";

interface RouteBoundaryProps {
  route: Route;
  onRetry?: () => void;
  /** Called when the error is shown, which then covers what lies below. */
  onReady?: () => void;
  children: ReactNode;
}

/**
 * Catches what fails while it loads or draws. A screen shows the error with a retry; a dialog or a sheet closes, so
 * that the screen below stays in use.
 */
export class RouteBoundary extends Component<RouteBoundaryProps, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch() {
    const { route, onReady } = this.props;
    onReady?.();
    if (route.kind === "screen") return;
    route.close();
    showToastMessage(text("unknown_error"), 3000);
  }

  override render() {
    const { route, onRetry, children } = this.props;
    if (!this.state.failed) return children;
    if (route.kind !== "screen") return null;
    const retry = () => {
      onRetry?.();
      this.setState({ failed: false });
    };
    return (
      <Screen>
        <ErrorView onRetry={retry} />
      </Screen>
    );
  }
}
