// Texts of the Quran that the repository does not hold: the Persian translation, and the ordinary spelling that words
// are searched in. Both come from a package of Debian, which needs no installing for it.
import { execFileSync } from "node:child_process";
import {
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  writeFileSync,
} from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { fileURLToPath } from "node:url";

const debianPackage = "texlive-lang-arabic";
const folderInPackage = "usr/share/texlive/texmf-dist/tex/latex/quran";
const kept = fileURLToPath(new URL("../.cache/quran_texts/", import.meta.url));

const spellingFile = `${kept}spelling.txt`;
const translationFile = `${kept}translation.txt`;
const packagedTranslationFile = `${kept}packaged_translation.txt`;

const verseCount = 6236;

/** The verses of one of the package's files, each a line that calls a macro with the text and its number. */
function readPackagedVerses(file: string): string[] {
  const lines = readFileSync(file, "utf8").matchAll(/^\\qt@newcmd\\[\w@]+\{(.*?)\\qt@no\{.*$/gm);
  return [...lines].map(([, text]) => text!.replace(/\\basmalah(fa)?\s*/, "").trim());
}

function fetchPackagedTexts(): void {
  const folder = mkdtempSync(join(tmpdir(), "quran-texts-"));
  try {
    const options = { cwd: folder, stdio: "ignore", timeout: 180_000 } as const;
    execFileSync("apt-get", ["download", debianPackage], options);
    const archive = readdirSync(folder).find((name) => name.endsWith(".deb"))!;
    execFileSync("dpkg-deb", ["-x", archive, "."], options);
    const source = join(folder, folderInPackage);
    const translation = readPackagedVerses(join(source, "qurantext-fa.translation.def"));
    writeFileSync(packagedTranslationFile, translation.map(inPersianLetters).join("\n"));
    writeFileSync(spellingFile, readPackagedVerses(join(source, "qurantext-simple.def")).join("\n"));
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

/** Without numbers that were left standing before a verse, as "[34]", and with blanks after brackets, not in them. */
const tidy = (translation: string): string =>
  translation
    .trimEnd()
    .replaceAll(/^\[?\d+\]/gm, "")
    .replaceAll(/ \](?=[\p{L}«])/gu, "] ")
    .replaceAll(" ]", "]");

const inPersianLetters = (text: string): string => text.replaceAll(/[يى]/g, "ی").replaceAll("ك", "ک");

/** Writes only what has changed, so that the age of the file tells whether the database is out of date. */
function keepTranslation(content: string): void {
  if (existsSync(translationFile) && readFileSync(translationFile, "utf8") === content) return;
  writeFileSync(translationFile, content);
}

/** `QURAN_TRANSLATION` names another one, a file with one verse a line in the order of the Quran, or "none". */
function readTranslation(): string {
  const file = process.env.QURAN_TRANSLATION || packagedTranslationFile;
  if (file === "none" || (file === packagedTranslationFile && !existsSync(file))) return "";
  return tidy(readFileSync(file, "utf8"));
}

/** Brings the texts, once. Gives the files that are there. */
export function prepareQuranTexts(): string[] {
  mkdirSync(kept, { recursive: true });
  if (!existsSync(spellingFile)) {
    try {
      fetchPackagedTexts();
    } catch {
      console.warn(
        `The package ${debianPackage} cannot be had here: the Quran's search knows fewer spellings`,
      );
    }
  }
  const translation = readTranslation();
  if (!translation && !process.env.QURAN_TRANSLATION) {
    console.warn("This build has no Persian translation of the Quran");
  }
  keepTranslation(translation);
  return [spellingFile, translationFile].filter(existsSync);
}

function splitVerses(text: string): readonly string[] | undefined {
  if (text === "") return undefined;
  const verses = text.split("\n");
  if (verses.length === verseCount) return verses;
  throw new Error(`A text of the Quran has ${verses.length} verses, not ${verseCount}: "${verses[0]}" ...`);
}

/**
 * What `prepareQuranTexts` has brought, a text for each verse in the order of the Quran. The translation that it has kept
 * may be another build's by now.
 */
export const readQuranTexts = () => ({
  translation: splitVerses(readTranslation()),
  spelling: splitVerses(existsSync(spellingFile) ? readFileSync(spellingFile, "utf8") : ""),
});
