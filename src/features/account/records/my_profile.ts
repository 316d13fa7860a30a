import type { ApiAnswer } from "../../../core/api/api_answer";
import { type AppUser, readUserAnswer } from "../../../core/session/app_user";

/** The user's data as the service has it, with what it gives only when asked for the whole profile. */
export interface MyProfile extends AppUser {
  readonly address?: string;
  readonly officialPhotoUrl?: string;
}

export function readMyProfileAnswer(answer: ApiAnswer): MyProfile {
  const json = answer.json.record("data");
  return {
    ...readUserAnswer(answer),
    address: json.text("address"),
    officialPhotoUrl: json.text("personeliImage"),
  };
}
