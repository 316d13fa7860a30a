import type { ApiAnswer } from "../../../core/api/api_answer";
import { readAnswerItem } from "../../../core/api/read_answer";
import { type AppUser, readUserAnswer } from "../../../core/session/app_user";

/** The user's data as the service has it, with what it gives only when asked for the whole profile. */
export interface MyProfile extends AppUser {
  readonly address?: string;
  readonly officialPhotoUrl?: string;
}

export const readMyProfileAnswer = (answer: ApiAnswer): MyProfile =>
  readAnswerItem(answer.json, (json) => ({
    ...readUserAnswer(answer),
    address: json.text("address"),
    officialPhotoUrl: json.address("personeliImage"),
  }));
