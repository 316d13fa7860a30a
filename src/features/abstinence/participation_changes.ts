import { Notifier } from "../../core/state/notifier";

interface ParticipationChange {
  readonly programmeId: number;
  readonly hasJoined: boolean;
}

/** The last programme that the user has joined or left, for the lists that show it. */
export const participationChanges = new Notifier<ParticipationChange | undefined>(undefined);
