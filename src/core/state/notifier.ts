import { StateHolder } from "./state_holder";

/** An app-wide value that anyone may set and hear of, such as whether the user is signed in. */
export class Notifier<Value> extends StateHolder<Value> {
  get value(): Value {
    return this.state;
  }

  set value(value: Value) {
    this.emit(value);
  }
}
