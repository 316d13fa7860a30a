import type { ReactNode } from "react";
import { BackButton, TopBar } from "../controls/top_bar";
import { Screen } from "../screen/screen";
import styles from "./question_screen.module.css";

interface QuestionScreenProps {
  title?: string;
  footer?: ReactNode;
  children: ReactNode;
}

/** The colourful frame of the pages with questions. */
export const QuestionScreen = ({ title, footer, children }: QuestionScreenProps) => (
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
    <div className={styles.content}>{children}</div>
  </Screen>
);
