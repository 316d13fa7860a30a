import { walkMainRoads } from "./roads";

walkMainRoads("firefox");
