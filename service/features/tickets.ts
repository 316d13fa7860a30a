import { Refusal } from "../refusal";
import type { StandIn } from "../stand_in";

const groups = [
  { id: 1, name: "پشتیبانی برنامه" },
  { id: 2, name: "محتوا" },
];

export function addTicketRoutes(service: StandIn): void {
  let lastId = 0;
  service.get("group/groupApi/activeGroups", () => ({ data: groups }));
  service.post("ticket/ticketApi/addTicket", async (context) => {
    service.requireAccount(context);
    const form = await context.req.formData();
    const group = groups.find(({ id }) => id === Number(form.get("group_id")));
    if (!group || !form.get("message")) throw new Refusal(422, "موضوع و متن پیام را بنویسید.");
    lastId += 1;
    return { id: lastId, title: form.get("title"), group_id: group, status: 1, notSeenMessages: 0 };
  });
}
