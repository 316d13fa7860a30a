import { beforeEach, expect, test } from "vitest";
import { openTestDatabases } from "../../../service/open_test_databases";
import { signInAs, startSignedInTestSession } from "../../../service/start_test_session";
import { listOwnIdeas, loadOwnIdea, sentIdeas } from "./data/own_idea_repository";
import { IdeaFormHolder } from "./form/idea_form_holder";

const { signal } = new AbortController();
let requests: Request[];

beforeEach(async () => {
  ({ requests } = await startSignedInTestSession());
});

const pdf = () => new File(["%PDF"], "برگ.pdf");
const sentForm = async () => Object.fromEntries(await requests.at(-1)!.formData());

test.each([
  { title: "   ", description: "", error: { title: "عنوان ایده اجباری است." } },
  { title: "آب", description: "", error: { title: "عنوان ایده معتبر نیست." } },
  { title: "آ".repeat(256), description: "", error: { title: "عنوان ایده بیش از 255 حرف مجاز نیست." } },
  {
    title: "آ".repeat(255),
    description: "چهار",
    error: { description: "شرح ایده کمتر از 5 حرف مجاز نیست." },
  },
  { title: "آبی", description: "", error: { categoryId: "موضوع را انتخاب نکرده‌اید." } },
  { title: "آبی", description: " ", categoryId: 1, error: { file: "فیلد توضیحات یا فایل را پر کنید." } },
])("says one thing that is wrong at a time: $error", async ({ error, ...entries }) => {
  const form = new IdeaFormHolder();
  form.change(entries);
  expect(await form.submit()).toBeUndefined();
  expect(Object.fromEntries(Object.entries(form.state.errors).filter(([, text]) => text))).toEqual(error);
  expect(requests).toEqual([]);
});

test("a new idea stands at the top of the user's own, with its file", async () => {
  const before = await listOwnIdeas(0);
  expect(before.map(({ status }) => status)).toEqual([2, 0, 1]);
  expect(await listOwnIdeas(before.at(-1)!.id)).toEqual([]);

  const form = new IdeaFormHolder();
  form.change({ title: "برگ تازه", categoryId: 2, file: pdf() });
  expect(await form.submit()).toBe(true);
  expect(Object.keys(await sentForm())).toEqual(["title", "category_id", "path"]);
  const [idea, ...others] = await listOwnIdeas(0);
  expect(others).toHaveLength(before.length);
  expect(idea).toMatchObject({ title: "برگ تازه", status: 2, point: 0, categoryId: 2 });
  expect(new IdeaFormHolder(idea).fileName).toBe("برگ.pdf");
});

test("an edit first takes back the file that was picked, then deletes the stored one", async () => {
  const idea = (await listOwnIdeas(0)).at(-1)!;
  const form = new IdeaFormHolder(idea);
  expect(form.fileName).toBe("flower6.pdf");
  form.change({ title: ` ${idea.title} ۲ `, file: pdf() });
  form.removeFile();
  expect(form.fileName).toBe("flower6.pdf");
  form.removeFile();
  expect(form.fileName).toBeUndefined();

  expect(await form.submit()).toMatchObject({ title: `${idea.title} ۲`, path: undefined, status: 2 });
  expect(await sentForm()).toMatchObject({ title: `${idea.title} ۲`, deleteFile: "true" });
  expect(await loadOwnIdea(idea.id, signal)).toMatchObject({ path: undefined });

  const other = new IdeaFormHolder(idea);
  other.change({ file: pdf() });
  await other.submit();
  expect(Object.keys(await sentForm())).not.toContain("deleteFile");
});

test("an edit that is left changes nothing, and asks for another category where its own is gone", async () => {
  const [, idea] = await listOwnIdeas(0);
  const left = new IdeaFormHolder(idea);
  left.change({ title: "صندوق" });
  left.close();
  const form = new IdeaFormHolder(idea);
  expect(form.state.form.title).toBe(idea!.title);
  // As its field does when the category isn't offered.
  form.change({ title: "صندوق پیشنهادها", categoryId: undefined });
  expect(await form.submit()).toBeUndefined();
  expect(form.state.errors).toMatchObject({ categoryId: "موضوعی انتخاب نکرده‌اید" });
  form.change({ categoryId: 2 });
  expect(await form.submit()).toMatchObject({ title: "صندوق پیشنهادها", categoryId: 2 });
});

test("who comes back to an edit that still goes out goes on from what is saved", async () => {
  const [idea] = await listOwnIdeas(0);
  const left = new IdeaFormHolder(idea);
  left.change({ title: "صندوق پیشنهادها", file: pdf() });
  const sending = left.submit();
  left.close();
  const form = new IdeaFormHolder(idea);
  await sending;
  await expect.poll(() => form.state.submission.status).toBe("success");
  expect(form.state.form).toMatchObject({ title: "صندوق پیشنهادها", file: undefined });
  expect(form.fileName).toBe("برگ.pdf");
  expect(form.isTouched).toBe(false);
});

test("a file that the service refuses loses nothing of the form, and leaves the list of ideas as it is", async () => {
  const before = sentIdeas.value;
  const form = new IdeaFormHolder();
  form.change({ title: "برنامه", categoryId: 2, file: new File([""], "app.exe") });
  expect(await form.submit()).toBeUndefined();
  expect(form.state.submission).toMatchObject({ status: "error", statusCode: 422 });
  expect(form.state.form.title).toBe("برنامه");
  expect(sentIdeas.value).toBe(before);
});

test("nobody reads another one's ideas", async () => {
  const [idea] = await listOwnIdeas(0);
  await openTestDatabases();
  await signInAs("09120000000");
  await expect(loadOwnIdea(idea!.id, signal)).rejects.toMatchObject({ statusCode: 403 });
});
