// The conversations' screens are opened by their names in `screens.ts`.
export { createTicket, loadActiveTicketGroups } from "./ticket_repository";
