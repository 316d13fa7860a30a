import { walkMainRoads } from "./roads";

walkMainRoads("webkit");
