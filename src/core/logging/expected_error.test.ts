import { expect, it } from "vitest";
import { isExpected } from "./expected_error";

const script = "https://app.example.org/service_worker.js";

/** What browsers say of a lost connection, a blocked request and a file that is gone, and what they say of faults. */
const lost = [
  "Failed to fetch",
  "network error",
  "Failed to fetch dynamically imported module: https://app.example.org/built/a.js",
  `Failed to update a ServiceWorker with script ('${script}'): An unknown error occurred when fetching the script.`,
  "NetworkError when attempting to fetch resource.",
  "Error in input stream",
  "Content-Length header of network response exceeds response Body.",
  "error loading dynamically imported module: https://app.example.org/built/a.js",
  `ServiceWorker script at ${script} encountered an error during installation.`,
  "Load failed",
  "The network connection was lost.",
  "The Internet connection appears to be offline.",
  "The request timed out.",
  "Importing a module script failed.",
  "'text/html' is not a valid JavaScript MIME type.",
  `Script ${script} load failed`,
  "Connection to Indexed Database server lost. Refresh the page to try again",
  "Failed to execute 'transaction' on 'IDBDatabase': The database connection is closing.",
  "Unable to preload CSS for https://app.example.org/built/a.css",
  "Aborted(NetworkError: Failed to execute 'send' on 'XMLHttpRequest': Failed to load 'https://app.example.org/a.wasm'.)",
];
const faults = [
  "Cannot read properties of undefined (reading 'connection')",
  "{}.networkError is not a function",
  `Failed to update a ServiceWorker with script ('${script}'): ServiceWorker script evaluation failed`,
  `can't access property "connection", thing is undefined`,
  `ServiceWorker script at ${script} threw an exception during script evaluation.`,
  "undefined is not an object (evaluating 'thing.connection')",
  "Can't find variable: connection",
];

it("tells what a bad connection keeps from the app from the app's faults, in the words of each browser", () => {
  const reported = [...lost, ...faults].filter((message) => !isExpected(new TypeError(message)));
  expect(reported).toEqual(faults);
});
