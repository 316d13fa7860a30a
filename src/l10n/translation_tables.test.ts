import { expect, it } from "vitest";
import { ar } from "./ar";
import { en } from "./en";
import { fa } from "./fa";
import type { Message, TranslationTable } from "./translation_table";
import { ur } from "./ur";

const persian: TranslationTable = fa;
const persianKeys = Object.keys(persian);
const persianAlone =
  "bad_certificate end_participate_course_exam number_dhikr_error online_support_for_orvaniyat_institute_app receive_timeout";

/** The Arabic texts that are Persian, wholly or in part. */
const persianInArabic = `audio_reflection audio_story cheleh_has_come_to_an_end doubts_history eid_al_fitr_salad
  email farvardin iftar_as_martyrs last_day_of_cheleh mahdavi mahdavi_dictionary_v2 mahdavi_sms
  mahdavi_wills_of_martyrs mid_sha_ban new1 occultation ordibehesht portrait
  reconciliation_with_imam_mahdi series single_episode special_occasion_sms special_occasional text_image
  thirty_minutes_ago total_fee user_privacy_title yalda_night`;

const words = (list: string) => list.split(/\s+/).filter(Boolean).sort();
const shownText = (message: Message) =>
  typeof message === "string" ? message : (message as (...values: string[]) => string)("1", "2");

it.each<{
  name: string;
  table: TranslationTable;
  lacks: string;
  empty: string;
  foreign: RegExp;
  quoted: string;
}>([
  { name: "Persian", table: fa, lacks: "", empty: "", foreign: /[يكىة]/, quoted: "" },
  {
    name: "English",
    table: en,
    lacks: `${persianAlone} audio_of_surah complete_basic_course_for_advanced quran_sooreh verse_of_sooreh`,
    empty: `attach_file authentication_form_description communicate_with_teacher course_content_list_1
      from_gallery other_option send_file`,
    foreign: /[پچژگکی]/,
    quoted: "quran_page_reading_info quran_page_reading_info_2",
  },
  {
    name: "Arabic",
    table: ar,
    lacks: `${persianAlone} azan_playback_report error_code only_image_content`,
    empty: `attach_file authentication_form_description communicate_with_teacher course_content_list_1
      from_gallery note_after_recording_2 other_option quran_page_reading_info_2 quran_page_reading_info_3
      send_file share_with_others`,
    foreign: /[پچژگکی]/,
    quoted: persianInArabic,
  },
  {
    name: "Urdu",
    table: ur,
    lacks: `${persianAlone} azan_playback_report course_content_list_1 delete_reminder delete_reminder_confirm`,
    empty: "authentication_form_description",
    foreign: /[يك]/,
    quoted: "",
  },
])("$name has the right keys, kinds of texts and letters", ({ table, lacks, empty, foreign, quoted }) => {
  const keys = Object.keys(table);
  expect(keys.filter((key) => !(key in persian))).toEqual([]);
  expect(persianKeys.filter((key) => !(key in table)).sort()).toEqual(words(lacks));
  expect(keys.filter((key) => typeof table[key] !== typeof persian[key])).toEqual([]);
  expect(keys.filter((key) => table[key] === "").sort()).toEqual(words(empty));
  const allowed = words(quoted);
  expect(keys.filter((key) => foreign.test(shownText(table[key]!)) && !allowed.includes(key))).toEqual([]);
});
