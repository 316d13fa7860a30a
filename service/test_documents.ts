import { writePdf } from "./write_pdf";

/** A PDF of one page with a line of Latin text. */
export const createTestPdf = (text: string): Blob =>
  writePdf(`BT /F1 28 Tf 60 740 Td (${text.replaceAll(/[^\w .-]/g, "_")}) Tj ET`);

/** A page that shows what it can read of the app's settings: nothing, wherever it is opened safely. */
export const testPage = new Blob(
  [
    `<!doctype html><meta charset="utf-8"><title>Test page</title><p id="found">No script has run.</p>
<script>found.textContent = "Settings within reach: " + localStorage.length;</script>`,
  ],
  { type: "text/html; charset=utf-8" },
);
