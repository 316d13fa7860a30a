import { randomUUID } from "node:crypto";
import type { Context } from "hono";
import { Refusal } from "../refusal";
import type { StandIn } from "../stand_in";

interface Factor {
  readonly id: number;
  readonly rials: number;
  /** What is paid for: the number in the return link. */
  readonly project: number;
  readonly onPaid?: () => void;
}

const factors: Factor[] = [];

/** Keeps an invoice and gives its number. */
export function addFactor(factor: Omit<Factor, "id">): number {
  const id = factors.length + 1;
  factors.push({ id, ...factor });
  return id;
}

/** The page on which an invoice is paid. */
function paymentPage(context: Context, id: number): string {
  if (!factors[id - 1]) throw new Refusal(404, "فاکتور پیدا نشد.");
  return `${new URL(context.req.url).origin}/stand-in/payments/${id}`;
}

export function addPaymentRoutes(service: StandIn): void {
  service.post("factor/factorApi/addFactor", async (context) => {
    service.requireAccount(context);
    const { cost, project_id } = await context.req.json<{ cost: number; project_id: number }>();
    return { id: addFactor({ rials: cost, project: project_id }) };
  });
  service.post("factor/factorApi/getCharityPaymentUrl", async (context) => {
    service.requireAccount(context);
    const { id } = await context.req.json<{ id: number }>();
    return { redirectUrl: paymentPage(context, id) };
  });
  service.post("factor/factorApi/getPaymentUrl", async (context) => {
    service.requireAccount(context);
    const { id } = await context.req.json<{ id: number }>();
    const redirectUrl = paymentPage(context, id);
    const { rials, onPaid } = factors[id - 1]!;
    if (rials > 0) return { status: true, redirectUrl };
    onPaid?.();
    return { status: true, redirectUrl: null };
  });
  service.get("stand-in/payments/:id", (context) => {
    const factor = factors[Number(context.req.param("id")) - 1];
    if (!factor) throw new Refusal(404, "فاکتور پیدا نشد.");
    const outcome = context.req.query("outcome");
    if (outcome === undefined) return context.html(writePage(factor));
    if (outcome === "paid") factor.onPaid?.();
    const data = outcome === "paid" ? `true,${factor.project},${randomUUID()}` : `false,${factor.project}`;
    const link = `velmor-application://application/payment?data=${data}`;
    return context.redirect(`/?link=${encodeURIComponent(link)}`);
  });
}

const writePage = ({ rials }: Factor): string => `<!doctype html>
<html lang="fa" dir="rtl">
<meta name="viewport" content="width=device-width">
<title>درگاه آزمایشی</title>
<style>body { font: 16px/2 sans-serif; margin: 40px 24px } a { display: block; margin: 16px 0; padding: 8px; border: 1px solid; border-radius: 12px; text-align: center; color: inherit }</style>
<h1>درگاه آزمایشی</h1>
<p>اینجا پولی جابه‌جا نمی‌شود. مبلغ: ${rials.toLocaleString("fa-IR")} ریال</p>
<a href="?outcome=paid">پرداخت شد</a>
<a href="?outcome=cancelled">انصراف</a>
</html>`;
