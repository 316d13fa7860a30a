import buildDatabases from "./build_databases";

await buildDatabases();
