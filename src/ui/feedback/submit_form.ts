import type { Route } from "../../core/navigation/navigator";
import type { FormHolder } from "../../core/state/form_holder";
import { showToastMessage } from "./toast";

/** Sends the form of a screen and gives what came of it. Who has left the screen meanwhile hears when that failed. */
export async function submitForm<Form extends object, Result>(
  holder: FormHolder<Form, Result>,
  screen: Pick<Route, "isOpen">,
): Promise<Result | undefined> {
  const result = await holder.submit();
  if (result === undefined && !screen.isOpen)
    showToastMessage("ارسال نشد. نوشتهٔ شما در فرم مانده است.", 4000);
  return result;
}
