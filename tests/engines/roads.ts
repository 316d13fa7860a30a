import { afterAll, afterEach, beforeAll, describe, expect, inject, test } from "vitest";
import { type BrowserName, findBrowser } from "../../scripts/browsers";
import { Phone } from "./phone";

/** The main roads through the app, the same in every engine. */
export function walkMainRoads(engine: BrowserName): void {
  describe.skipIf(!findBrowser(engine))(engine, () => {
    let phone: Phone;

    const startBrowser = async () => {
      phone = await Phone.open(engine, inject("address"));
      await phone.startFirst();
    };
    beforeAll(startBrowser, 240_000);
    afterAll(() => phone?.close());

    // One that a busy machine has got stuck stays so: the second try takes another.
    afterEach(async ({ task }) => {
      if (task.result?.state !== "fail") return;
      await phone.close();
      await startBrowser();
    }, 240_000);

    /** The app with what opens any screen. */
    const openScreens = async () => {
      await phone.window.open(`${inject("address")}/tests/screens/screens.html`);
      await phone.find("منو");
    };
    const visit = (name: string) => phone.window.run((name) => window.screenTester.visit(name), name);

    const writeNote = async () => {
      await phone.start();
      await phone.tap("یادداشت‌ها");
      await phone.tap("لیست یادداشت‌ها");
      await phone.tap("یادداشت جدید");
      await phone.fill("عنوان یادداشت", "نان و پنیر");
      await phone.fill("یک یادداشت جدید", "از بازار");
      await phone.tap("بازگشت");
      await phone.tap("بله");
      await phone.see("نان و پنیر");
    };

    /** It is loaded in the app's place, and left by a step back. */
    const visitOtherPage = async () => {
      const otherPage = "/manifest.webmanifest";
      // WebKit's driver answers nothing any more once it was asked just while a page is left.
      const pageIsLeft = () => new Promise((resolve) => setTimeout(resolve, 700));
      const isThere = () => phone.window.run((page) => location.pathname === page, otherPage);
      await phone.window.run((page) => void setTimeout(() => location.assign(page)), otherPage);
      await pageIsLeft();
      await expect.poll(isThere).toBe(true);
      await phone.window.run(() => void setTimeout(() => history.back()));
      await pageIsLeft();
      await expect.poll(isThere).toBe(false);
    };

    const videoPlace = () =>
      phone.window.run(() => [...document.querySelectorAll("video")].at(-1)!.currentTime);
    const expectVideoToPlay = async () => {
      const start = await videoPlace();
      await expect.poll(videoPlace).toBeGreaterThan(start + 0.5);
    };

    test("the main page comes to its last section", async () => {
      await phone.see("دنیای کودکان");
    });

    test("each tap counts, and a note is kept", async () => {
      await phone.start();
      await phone.tap("ذکرشمار");
      const button = await phone.find("تعداد");
      for (let tap = 0; tap < 20; tap += 1) await phone.window.tap(button);
      await phone.see("20");
      await writeNote();
    });

    // This WebKit forgets the databases, as an iPhone does in a private window.
    test.skipIf(engine === "webkit")("what was counted and written outlasts a restart", async () => {
      await phone.start();
      await phone.tap("ذکرشمار");
      await phone.see("20");
      await phone.start();
      await phone.tap("یادداشت‌ها");
      await phone.tap("لیست یادداشت‌ها");
      await phone.see("نان و پنیر");
    });

    test.runIf(engine === "webkit")(
      "a private window keeps its notes while another page is visited",
      async () => {
        await writeNote();
        await visitOtherPage();
        await phone.tap("بازگشت");
        await phone.tap("لیست یادداشت‌ها");
        await phone.see("نان و پنیر");
      },
    );

    test.runIf(engine === "webkit")(
      "a recording ends when another page is visited, and is kept",
      async () => {
        await openScreens();
        await phone.window.run(() => {
          MediaDevices.prototype.getUserMedia = async () => {
            const context = new AudioContext();
            const voice = context.createMediaStreamDestination();
            const tone = new OscillatorNode(context);
            tone.connect(voice);
            tone.start();
            return voice.stream;
          };
        });
        await visit("AddDhikrScreen");
        await phone.tap("افزودن ذکر صوتی");
        await phone.tap("ضبط صدا");
        await phone.see("0:02");
        await visitOtherPage();
        await phone.tap("پخش");
        await phone.find("توقف پخش");
      },
    );

    test("a juz is found with a drop-down field, and read", async () => {
      await phone.start();
      await phone.tap("قرآن کریم");
      await phone.tap("متن کامل");
      await phone.choose("نمایش بر اساس", "جزء");
      await phone.see("نمایش بر اساس");
      await phone.tap("جزء دو");
      await phone.find("آیه 2");
    });

    test("a year that was tapped twice gives way to what is typed", async () => {
      await phone.window.open(`${inject("address")}/kit.html?sample=DateField`);
      const { x, y } = await phone.find("سال");
      // Too far from each other for a double click.
      for (const place of [x, x + 20]) await phone.window.tap({ x: place, y });
      await phone.window.write("1406");
      const year = () => phone.window.run(() => document.querySelector("input")!.value);
      await expect.poll(year).toBe("1406");
    });

    test("tabs begin with the first one", async () => {
      await openScreens();
      // Again, since the first time it waits for its data.
      for (const screen of ["DictionaryScreen", "ContentKindTabsPage", "DictionaryScreen"]) {
        await visit(screen);
        const isFirstChosen = await phone.window.run(() =>
          document
            .querySelector("[data-route]:not([aria-hidden]) [role=tab]")!
            .matches("[aria-selected=true]"),
        );
        expect(isFirstChosen).toBe(true);
      }
    });

    test("a short sheet stays open when it grows", async () => {
      await phone.window.open(`${inject("address")}/kit.html?group=feedback`);
      await phone.tap("Short sheet");
      await phone.find("بستن");
      await phone.window.run(() => {
        const more = document.createElement("div");
        more.style.height = "200px";
        document.querySelector("[role=dialog]")!.append(more);
      });
      // It would close within that time.
      await new Promise((resolve) => setTimeout(resolve, 1000));
      await phone.find("بستن");
    });

    test("the azan sounds by itself when the last tap was long ago", async () => {
      await openScreens();
      await visit("DictionaryScreen");
      await phone.tap("برحسب موضوع");
      // Until then a browser takes whatever follows for the user's own doing.
      await new Promise((resolve) => setTimeout(resolve, 6000));
      await visit("AzanRingScreen");
      await phone.find("بی‌صدا");
    });

    test.runIf(engine === "webkit")(
      "a video that waits for a tap shows its button, and plays on after a visit to another page",
      async () => {
        await openScreens();
        await visit("FullScreenVideoScreen");
        await phone.tap("پخش");
        await phone.find("توقف پخش");
        await visitOtherPage();
        await expectVideoToPlay();
      },
    );

    test.runIf(engine === "webkit")("a video goes on over the whole screen where it was", async () => {
      await openScreens();
      // With its code at hand it opens right after the tap. Later the browser would have it wait for another one.
      await visit("FullScreenVideoScreen");
      await visit("CourseDetailsScreen");
      await phone.tap("پخش");
      await phone.tap("نمایش تمام صفحه");
      await phone.find("دکمه‌های پخش");
      expect(await videoPlace()).toBeGreaterThan(0);
      await expectVideoToPlay();
    });

    test("the dark look stays", async () => {
      await phone.start();
      await phone.tap("منو");
      await phone.tap("حالت شب");
      const color = () =>
        phone.window.run(() => getComputedStyle(document.querySelector("[data-route]")!).backgroundColor);
      await expect.poll(color).toBe("rgb(24, 26, 30)");
      // Nobody leaves the app sooner, and by then the choice is stored.
      await new Promise((resolve) => setTimeout(resolve, 500));
      await phone.start();
      await phone.find("منو");
      expect(await color()).toBe("rgb(24, 26, 30)");
    });

    // The last one: the new window covers the app's.
    test("a donation leads to the page on which it is paid", async () => {
      await phone.start();
      await phone.signIn();
      await phone.tap("منو");
      await phone.tap("حمایت مالی");
      await phone.fill("مبلغ", "50000");
      await phone.tap("پرداخت آنلاین");
      // It opens nothing by itself once a request was sent, be it right after a tap.
      if (engine === "webkit") {
        await phone.see("ادامهٔ کار در صفحه‌ای بیرون از برنامه است.");
        await phone.tap("پرداخت آنلاین");
      }
      await expect.poll(() => phone.window.countWindows()).toBe(2);
    });
  });
}
