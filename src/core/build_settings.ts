const environment: Readonly<Record<string, string | undefined>> = import.meta.env ?? {};

/** Where the page itself came from. Outside a page, in tests, a local address stands in. */
const ownOrigin = globalThis.location?.origin ?? "http://localhost";

/** The origin of a host that a setting names: always https, except on this machine. */
export function originOfHost(host: string): string {
  const { hostname } = new URL(`https://${host}`);
  const isLoopback = /^(localhost|.+\.localhost|127\.[\d.]+|\[::1\])$/.test(hostname);
  return new URL(`${isLoopback ? "http" : "https"}://${host}`).origin;
}

const apiOrigin = environment.VITE_API_HOST ? originOfHost(environment.VITE_API_HOST) : ownOrigin;

/** What the environment of the build decides. `.env.example` explains each variable. */
export const buildSettings = {
  apiOrigin,
  mediaOrigin: environment.VITE_MEDIA_HOST ? originOfHost(environment.VITE_MEDIA_HOST) : apiOrigin,
  webSiteOrigin: environment.VITE_WEB_SITE_HOST ? originOfHost(environment.VITE_WEB_SITE_HOST) : ownOrigin,
  brokerPort: environment.VITE_BROKER_PORT || undefined,
  pushKey: environment.VITE_PUSH_KEY || undefined,
  mapHost: environment.VITE_MAP_HOST || undefined,
  mapKey: environment.VITE_MAP_KEY || undefined,
  channelName: environment.VITE_CHANNEL_NAME || undefined,
  supportEmail: environment.VITE_SUPPORT_EMAIL || undefined,
  registrationCode: environment.VITE_REGISTRATION_CODE || undefined,
};

export interface AppVersionInfo {
  readonly name: string;
  readonly build: number;
}

export const appVersionInfo: AppVersionInfo = { name: "2.2.9", build: 61 };
