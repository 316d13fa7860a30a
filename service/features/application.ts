import type { StandIn } from "../stand_in";

export function addApplicationRoutes(service: StandIn): void {
  service.get("application/applicationApi/getLastVersion", () => ({
    id: 1,
    version: "61",
    os: 1,
    description: "بهبود سرعت و رفع اشکال‌ها",
    link: "https://example.org/app",
    require_for: 0,
    sentry_token: null,
  }));
}
