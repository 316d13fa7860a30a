import { describe, expect, it } from "vitest";
import { createService } from "./service";

const json = (body: unknown) => ({ method: "POST", body: JSON.stringify(body) });

async function signIn(service: ReturnType<typeof createService>, email = "a@b.ir") {
  const answer = await service.request("/v1/user/userApi/loginOtpEmail/", json({ email, otpCode: "12345" }));
  const { data } = await answer.json();
  return { authorization: `Bearer ${data.token}` };
}

describe("the stand-in of the service", () => {
  it("answers in JSON", async () => {
    const answer = await createService().request("/v1/application/applicationApi/getLastVersion/?os=1");
    expect(answer.headers.get("content-type")).toBe("application/json");
    expect(await answer.json()).toMatchObject({ data: { version: "61" } });
  });

  it("lets pages of other origins call", async () => {
    const answer = await createService().request("/v1/user/userApi/editProfile/", {
      method: "OPTIONS",
      headers: {
        origin: "http://elsewhere.example",
        "access-control-request-method": "PUT",
        "access-control-request-headers": "authorization",
      },
    });
    expect(answer.headers.get("access-control-allow-origin")).toBe("*");
    expect(answer.headers.get("access-control-allow-methods")).toMatch(/PUT.*DELETE/);
    expect(answer.headers.get("access-control-allow-headers")).toMatch(/Authorization/);
  });

  it("asks for a token where one is needed, and keeps what the user changes", async () => {
    const service = createService();
    expect((await service.request("/v1/user/userApi/getMyProfile/")).status).toBe(401);
    const headers = await signIn(service);
    const form = new FormData();
    form.set("name", "زهرا");
    form.set("birthday", "1369-02-31");
    form.set("avatarUrl", new File(["picture"], "me.png", { type: "image/png" }));
    await service.request("/v1/user/userApi/editProfile/", { method: "PUT", headers, body: form });
    const { data } = await (await service.request("/v1/user/userApi/getMyProfile/", { headers })).json();
    expect(data).toMatchObject({ name: "زهرا", birthday: "1990-05-21", email: "a@b.ir" });
    expect(await (await service.request(data.avatarUrl)).text()).toBe("picture");
  });

  it("leaves a user his account when another one signs in with his old address, and the other his address", async () => {
    const service = createService();
    const headers = await signIn(service);
    const change = async (field: string) => {
      const options = { ...json({ field, otpCode: "12345" }), headers };
      return (await service.request("/v1/user/verifyCodeApi/verifyChange/", options)).status;
    };
    expect(await change("new@b.ir")).toBe(200);
    const users = [headers, await signIn(service), await signIn(service, "new@b.ir")];
    expect(await change("a@b.ir")).toBe(422);
    const profiles = users.map((headers) => service.request("/v1/user/userApi/getMyProfile/", { headers }));
    const answers = (await Promise.all(profiles)).map((answer) => answer.json());
    const [own, other, again] = (await Promise.all(answers)).map(({ data }) => data);
    expect([own.email, other.email]).toEqual(["new@b.ir", "a@b.ir"]);
    expect(again).toEqual(own);
  });

  it("can be told to fail", async () => {
    const service = createService();
    await service.request("/stand-in/behaviour", json({ failing: ["loginEmail"], status: 503 }));
    expect((await service.request("/v1/user/userApi/loginEmail/", json({}))).status).toBe(503);
    await service.request("/stand-in/behaviour", json({}));
    const refused = await service.request("/v1/user/userApi/loginEmail/", json({}));
    expect(refused.status).toBe(422);
    expect(await refused.json()).toEqual({ message: expect.any(String), id: expect.any(Number) });
  });

  describe("with files", () => {
    const document = "/stand-in/documents/a.html";
    const read = (service: ReturnType<typeof createService>, range: string) =>
      service.request(document, { headers: { range } });

    it.each([
      ["bytes=0-3", 206, "<!do"],
      ["bytes=2-", 206, "doctype html>"],
      ["bytes=-9", 206, "</script>"],
      ["bytes=100000-", 416, ""],
      ["lines=1-2", 200, "<!doctype html>"],
    ])("answers Range: %s", async (range, status, text) => {
      const answer = await read(createService(), range);
      const content = await answer.text();
      expect(answer.status).toBe(status);
      expect(content).toContain(text);
      expect(answer.headers.get("content-length")).toBe(String(content.length));
    });

    it("tells the length to HEAD, and sends a tone of the length that its address names", async () => {
      const head = await createService().request("/stand-in/sounds/20/a.mp3", { method: "HEAD" });
      expect(head.headers.get("content-length")).toBe("80000");
      const tone = await createService().request("/stand-in/sounds/20/a.mp3");
      expect((await tone.arrayBuffer()).byteLength).toBe(80_000);
    });

    it("breaks a transfer, and lets it go on from there", async () => {
      const service = createService();
      await service.request("/stand-in/behaviour", json({ fileSpeed: 1000, fileBreaksAt: 9 }));
      await expect((await service.request(document)).text()).rejects.toThrow("lost");
      expect(await (await read(service, "bytes=9-13")).text()).toBe(" html");
      await service.request("/stand-in/behaviour", json({ fileStatus: 404 }));
      expect((await service.request(document, { method: "HEAD" })).status).toBe(404);
    });
  });
});
