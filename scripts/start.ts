import { mustRun } from "./run";
import { serveApp } from "./serve";

mustRun("npx", ["vite", "build", "--logLevel", "warn", "--mode", "trial"]);
const port = Number(process.env.PORT ?? 5173);
try {
  const { address } = await serveApp(".cache/trial_build", port);
  console.log(`The app is at ${address} (sign-in code: 12345)`);
} catch (error) {
  if ((error as NodeJS.ErrnoException).code !== "EADDRINUSE") throw error;
  console.error(`Port ${port} is taken: name another one with PORT`);
  process.exit(1);
}
