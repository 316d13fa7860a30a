import { StateHolder } from "../../core/state/state_holder";
import { onLanguageChange } from "../../l10n/language";
import { toastFailure } from "../../ui/feedback/show_request_failure";
import { defaultFontFamily } from "../../ui/font_settings/font_families";
import type { FontSettings } from "../../ui/font_settings/font_settings";
import {
  createDefaultFontSettings,
  loadFontSettings,
  saveFontSettingsForAllSections,
} from "../../ui/font_settings/stored_font_settings";

/** The font of the app's contents. Each change is stored at once. */
export class ContentFontHolder extends StateHolder<FontSettings> {
  #isSaving = false;

  constructor() {
    super(loadFontSettings("default", createDefaultFontSettings()));
    this.atClose(onLanguageChange(() => this.change({ fontFamily: defaultFontFamily() })));
  }

  change(changes: Partial<FontSettings>): void {
    this.emit({ ...this.state, ...changes });
    void this.#save();
  }

  /** While a slider moves there are more changes than can be written: after each write only the newest follows. */
  async #save(): Promise<void> {
    if (this.#isSaving) return;
    this.#isSaving = true;
    try {
      for (let saved: FontSettings | undefined; saved !== this.state; ) {
        saved = this.state;
        await saveFontSettingsForAllSections(saved);
      }
    } catch (error) {
      toastFailure(error);
    } finally {
      this.#isSaving = false;
    }
  }
}
