import { walkMainRoads } from "./roads";

walkMainRoads("chromium");
