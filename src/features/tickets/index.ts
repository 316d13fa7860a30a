// The conversations' screens are opened by their names in `screens.ts`.

export type { TicketSummary } from "./records/ticket";
export { createTicket, loadActiveTicketGroups } from "./ticket_repository";
