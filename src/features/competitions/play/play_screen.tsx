import type { ReactNode } from "react";
import { BackButton, TopBar } from "../../../ui/controls/top_bar";
import { Screen } from "../../../ui/screen/screen";

interface PlayScreenProps {
  title?: string;
  footer?: ReactNode;
  children: ReactNode;
}

/** The colourful frame of the pages with questions. */
export const PlayScreen = ({ title, footer, children }: PlayScreenProps) => (
  <Screen
    background="linear-gradient(light-dark(#25dbbd, #181a1e) 30%, light-dark(#305ce3, #181a1e) 57%, light-dark(#964bfe, #181a1e) 99%)"
    topBar={
      <TopBar
        title={title}
        titleColor="light-dark(var(--dark-ink), #ffffff)"
        background="transparent"
        leading={<BackButton color="light-dark(var(--dark-ink), #ffffff)" />}
      />
    }
    footer={footer}
  >
    {children}
  </Screen>
);
