import type { CourseInfo } from "../records/session";

export const isFinalExamOpen = ({ examDate }: CourseInfo): boolean => examDate.getTime() <= Date.now();
