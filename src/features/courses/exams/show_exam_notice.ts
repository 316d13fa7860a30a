import { type Notice, showNotice } from "../show_notice";
import type { ExamRefusal } from "./exam_repository";

const notices: Readonly<Record<ExamRefusal, Notice>> = {
  timeUp: {
    icon: "timer_6",
    iconSize: 160,
    scheme: "red",
    title: "end_of_time",
    body: "exam_is_end",
    button: "exit_test",
  },
  closed: {
    icon: "cross_circle",
    scheme: "red",
    title: "end_of_deadline",
    body: "end_participate_course_exam",
    button: "close",
  },
  removed: {
    icon: "delete_file",
    scheme: "red",
    title: "reject_from_course",
    body: "reject_from_course_2",
  },
};

/** Tells why the exam can't go on. */
export const showExamNotice = (reason: ExamRefusal, onUnderstood?: () => void): void =>
  showNotice(notices[reason], { isSticky: true, onUnderstood });
