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
    background="var(--question-page)"
    topBar={
      <TopBar
        title={title}
        titleColor="var(--question-ink)"
        background="transparent"
        leading={<BackButton color="var(--question-ink)" />}
      />
    }
    footer={footer}
  >
    <div className={styles.content}>{children}</div>
  </Screen>
);
