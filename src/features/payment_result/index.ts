export { PaymentResultDialog } from "./payment_result_dialog";
