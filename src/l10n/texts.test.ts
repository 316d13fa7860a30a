import { afterEach, expect, it, vi } from "vitest";
import { currentLanguage, loadLanguage, onLanguageChange } from "./language";
import { text } from "./texts";

afterEach(() => loadLanguage("fa"));

it("speaks Persian until another language is loaded", async () => {
  expect(currentLanguage()).toMatchObject({ code: "fa", direction: "rtl" });
  expect(text("quran_title", "یس", 440)).toBe("سوره یس (صفحه 440)");

  expect(await loadLanguage("en-US")).toBe(true);
  expect(currentLanguage()).toMatchObject({ code: "en", direction: "ltr" });
  expect(text("quran_title", "Ya-Sin", 440)).toBe("Surah Ya-Sin (Page 440)");
  expect(text("receive_timeout"), "only Persian has this text").toBe(
    "دریافت پاسخ از سرور بیش از حد طول کشید.",
  );

  expect(await loadLanguage("de")).toBe(false);
  expect(text("cancel")).toBe("انصراف");
});

it("keeps the language asked for last and tells once", async () => {
  const listener = vi.fn();
  const stop = onLanguageChange(listener);
  await Promise.all([loadLanguage("ar"), loadLanguage("en")]);
  expect(currentLanguage().code).toBe("en");
  expect(listener).toHaveBeenCalledTimes(1);
  stop();
  await loadLanguage("fa");
  expect(listener).toHaveBeenCalledTimes(1);
});
