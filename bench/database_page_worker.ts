import { callDatabase } from "../src/platform/database/database_worker";
import { timeReads } from "./time_reads";

// The app's own worker, which also answers how long a read takes in here.
const measurements = new BroadcastChannel("measurements");
measurements.onmessage = async () => measurements.postMessage(await timeReads(callDatabase));
