import { expect, it } from "vitest";
import { ExplainedError } from "../api/api_error";
import { RequestHolder } from "./request_holder";

it("refreshes behind what is shown, and shows the last answer alone", async () => {
  const answers: { resolve: (data: string) => void; reject: (error: Error) => void }[] = [];
  const holder = new RequestHolder(
    () => new Promise<string>((resolve, reject) => answers.push({ resolve, reject })),
  );
  const seen: unknown[] = [];
  holder.subscribe(() => seen.push("data" in holder.state ? holder.state.data : holder.state.status));

  // Before there is anything to keep, it loads as usual.
  const first = holder.refresh();
  answers[0]!.resolve("first");
  await first;

  const runs = [holder.refresh(), holder.refresh(), holder.refresh()];
  answers[2]!.resolve("late");
  answers[3]!.resolve("last");
  answers[1]!.reject(new ExplainedError("failed"));
  await Promise.all(runs);

  const failing = holder.refresh();
  answers[4]!.reject(new ExplainedError("failed"));
  await failing;
  expect(seen).toEqual(["loading", "first", "last"]);
});
