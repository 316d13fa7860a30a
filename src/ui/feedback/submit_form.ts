import type { Route } from "../../core/navigation/navigator";
import type { FormHolder } from "../../core/state/form_holder";
import { scrollToFirstError } from "../inputs/scroll_to_first_error";
import { showToastMessage } from "./toast";

/**
 * Sends the form of a screen and gives what came of it. What is wrong with an entry comes into view. Who has left the
 * screen meanwhile hears when that failed: by default what is true of forms that keep their draft.
 */
export async function submitForm<Form extends object, Result>(
  holder: FormHolder<Form, Result>,
  screen: Pick<Route, "isOpen">,
  failure = "ارسال به نتیجه نرسید. نوشتهٔ شما در فرم مانده است؛ پیش از تلاش دوباره ببینید که ثبت نشده باشد.",
): Promise<Result | undefined> {
  const result = await holder.submit();
  if (result === undefined) {
    if (screen.isOpen) scrollToFirstError();
    else showToastMessage(failure, 4000);
  }
  return result;
}
