import type { FormHolder } from "../../core/state/form_holder";
import { useHolderState } from "../screen/use_holder";

/** Gives for each entry of a form what its field takes: what stands there, what is wrong with it, what a change does. */
export function useFields<Form extends object>(holder: FormHolder<Form, unknown>) {
  const { form, errors } = useHolderState(holder);
  return <Name extends keyof Form>(name: Name) => ({
    value: form[name],
    error: errors[name],
    onChange: (value: Form[Name]) => holder.change({ [name]: value } as unknown as Partial<Form>),
  });
}
