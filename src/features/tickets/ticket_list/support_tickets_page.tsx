import { useEffect } from "react";
import { pushScreenRoute } from "../../../core/navigation/navigation";
import { RequestHolder } from "../../../core/state/request_holder";
import { text } from "../../../l10n/texts";
import { CreateButton } from "../../../ui/controls/create_button";
import { EmptyView } from "../../../ui/feedback/empty_view";
import { LoadedView } from "../../../ui/feedback/loaded_view";
import { NoticeDialog } from "../../../ui/feedback/notice_dialog";
import { showAppDialog } from "../../../ui/feedback/show_dialog";
import { List } from "../../../ui/lists/list";
import { ListPage } from "../../../ui/lists/list_page";
import { Placeholder } from "../../../ui/lists/placeholder";
import { Repeat } from "../../../ui/lists/repeat";
import { useRoute } from "../../../ui/screen/route_context";
import { Screen } from "../../../ui/screen/screen";
import { untilOnTop } from "../../../ui/screen/until_on_top";
import { useHolder } from "../../../ui/screen/use_holder";
import { ContactBanner } from "../contact_banner";
import type { TicketSummary } from "../records/ticket";
import { loadMyTickets, newTickets } from "../ticket_repository";
import { TicketCard } from "./ticket_card";

/** The user's conversations with the support. */
export function SupportTicketsPage() {
  const route = useRoute();
  const tickets = useHolder(() => new RequestHolder(loadMyTickets));
  useEffect(
    () =>
      newTickets.subscribe(() => {
        const { ticket } = newTickets.value;
        if (!ticket) return void tickets.load();
        tickets.change((list = []) => [...list.filter(({ id }) => id !== ticket.id), ticket]);
      }),
    [tickets],
  );
  const open = async (ticket: TicketSummary) => {
    const isRead = await pushScreenRoute("TicketConversationScreen", ticket);
    if (isRead)
      tickets.change((list) => list?.map((one) => (one.id === ticket.id ? { ...one, unseenCount: 0 } : one)));
  };
  const write = async () => {
    const ticket = await pushScreenRoute("NewTicketScreen");
    if (!ticket || !(await untilOnTop(route))) return;
    const conversation = open(ticket);
    showAppDialog(() => <NoticeDialog title={text("message_sent")} message={text("how_long_message")} />);
    await conversation;
  };
  return (
    <Screen footer={<CreateButton label={text("sendMessage")} onPress={write} />}>
      <ListPage head={<ContactBanner title={text("myMessageList")} />}>
        <LoadedView
          holder={tickets}
          placeholder={
            <Repeat count={3} gap={10} inset={22}>
              <Placeholder shape="comment" />
            </Repeat>
          }
        >
          {(found) =>
            !found?.length ? (
              <EmptyView icon="message" message={text(found ? "dont_sent" : "ticket_not_created")} />
            ) : (
              <List
                items={found}
                itemKey={({ id }) => id}
                renderItem={(ticket) => <TicketCard ticket={ticket} onPress={() => open(ticket)} />}
                gap={10}
                inset={22}
                rowHeight={96}
              />
            )
          }
        </LoadedView>
      </ListPage>
    </Screen>
  );
}
