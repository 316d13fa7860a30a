import { buildSettings } from "../../core/build_settings";

/** The address on the app's web site of something that is shared, such as "content/12". */
export const buildAppShareLink = (path: string): string =>
  `${buildSettings.webSiteOrigin}/application/${path}`;
