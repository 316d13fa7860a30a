import { expect, it, vi } from "vitest";
import { openTestDatabases } from "../../../../service/open_test_databases";
import { startTestSession } from "../../../../service/start_test_session";
import { CounterHolder } from "../counting/counter_holder";
import { DhikrChoiceHolder } from "./dhikr_choice_holder";

it("names what is on the counter, and keeps a choice made while the saved dhikr are read", async () => {
  await startTestSession();
  await openTestDatabases();
  const before = new CounterHolder();
  await before.load();
  before.start({ ...before.state.session, title: "یا نور", text: "یا نور" });
  await before.load();

  const counter = new CounterHolder();
  const choice = new DhikrChoiceHolder(counter);
  await counter.load();
  expect(choice.state.chosen.title).toBe("یا نور");

  choice.setOpen(true);
  const reading = choice.reload();
  choice.chooseBuiltIn("tasbihat");
  await reading;
  expect(choice.builtIn).toBe("tasbihat");

  // Then the dhikr of the day is the salawat.
  vi.useFakeTimers({ now: new Date("2026-03-27T12:00"), toFake: ["Date"] });
  choice.chooseBuiltIn("salawat");
  expect(choice.builtIn).toBe("salawat");
  choice.chooseBuiltIn("daily");
  expect(choice.builtIn).toBe("daily");
  vi.useRealTimers();
});
