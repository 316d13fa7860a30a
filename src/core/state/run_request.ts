import { createRequestFailureFromException } from "../api/api_error";
import type { LoadState } from "./load_state";

/**
 * Runs a request for a state holder, which shows each step: that it runs, then what came or why it failed.
 * Gives the last one.
 */
export async function runRequest<Data>(
  send: () => Promise<Data>,
  show: (step: LoadState<Data>) => void,
): Promise<LoadState<Data>> {
  show({ status: "loading" });
  let end: LoadState<Data>;
  try {
    end = { status: "success", data: await send() };
  } catch (error) {
    end = { status: "error", ...createRequestFailureFromException(error) };
  }
  show(end);
  return end;
}
