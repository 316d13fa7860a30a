import type { LanguageCode } from "../../../l10n/language_option";

interface ReminderText {
  readonly title: string;
  readonly body: string;
}

/** That a programme begins today. */
export const startTexts: Readonly<Record<LanguageCode, ReminderText>> = {
  fa: {
    title: "توجه! چلهٔ ترک گناه انتخابی شما، از امروز آغاز شده است.",
    body: "طبق روز انتخابی شما هنگام ایجاد چله، چهل روز مراقبه شما برای تلاش در راستای ترک گناه آغاز شده است. ان‌شاءالله در این مسیر، با نگاه خاص حضرت حجت و آرزوی ویژهٔ ولمور، موفق باشید.",
  },
  en: {
    title: "Note! Your selected “Forty‑Day Sin Avoidance Challenge” has started today.",
    body: "According to the day you selected when creating the challenge, your forty days of mindfulness and effort toward avoiding sin have begun today.\nInsha’Allah, may you succeed on this path with the special attention of Imam al‑Hujjah and the blessed intention of the Velmor.",
  },
  ar: {
    title: "تنبيه! لقد بدأ اليوم برنامجك المختار لـ «تحدي الأربعين يومًا لترك الذنوب».",
    body: "وفقًا لليوم الذي اخترته عند إنشاء التحدي، فقد بدأت اليوم أيامك الأربعون من المراقبة والسعي لترك الذنب. نسأل الله أن يوفقك في هذا الطريق بنظرة خاصة من الإمام الحجة وبالنية المباركة للولمور.",
  },
  ur: {
    title: "توجہ! آپ کا منتخب کردہ “چالیس روزہ ترکِ گناہ چیلنج” آج سے شروع ہو گیا ہے۔",
    body: "چیلنج بناتے وقت آپ نے جو دن منتخب کیا تھا، اسی کے مطابق آج سے آپ کے چالیس دن کی مراقبت اور گناہ ترک کرنے کی کوشش کا آغاز ہو گیا ہے۔ ان شاء اللہ اس راستے میں آپ کو امامِ حجت کی خاص توجہ اور بارہ معصومین کی بابرکت نیت کے ساتھ کامیابی نصیب ہو۔",
  },
};

/** That the user may give himself today's score. */
export const promptTexts: Readonly<Record<LanguageCode, ReminderText>> = {
  fa: {
    title:
      "امروز به عملکرد خودت در راستای یاری امام زمان (عج)، چه امتیازی می‌دهی؟ ضربه بزن و به خودت نمره بده",
    body: "شما می‌توانید هر روز به عملکرد خود امتیاز دهید، و کارنامه خود را به همراه لبخند رضایت حضرت (ان‌شاءالله) در چهلمین روز چلهٔ ترک گناه خود، دریافت کنید. این امتیازدهی، به شما کمک می‌کند که عملکرد بهتری در راستای ترک گناه و یادآوری آن داشته باشید. جهت غیرفعال کردن اطلاع‌رسانی‌ها، به قسمت پروفایل مراجعه نمایید.",
  },
  en: {
    title:
      "How would you rate your performance today in helping the mission of Imam Mahdi?\nTap and give yourself a score.",
    body: "You can evaluate your performance every day and receive your record—along with the hopeful smile of approval from Imam Mahdi (Insha’Allah)—on the fortieth day of your sin‑avoidance journey.\nThis daily evaluation helps you stay mindful and improve your efforts in avoiding sins and remembering your commitment.\nTo disable notifications, please visit the Profile section.",
  },
  ar: {
    title: "كيف تقيّم أداءك اليوم في نصرة مهمة الإمام المهدي؟ اضغط وامنح نفسك درجة.",
    body: "يمكنك تقييم أدائك كل يوم، وستتلقى سجلّك في اليوم الأربعين من مسيرة ترك الذنب الخاصة بك، مع ابتسامة رضا من الإمام المهدي (إن شاء الله). يساعدك هذا التقييم على البقاء متيقظًا وتحسين أدائك في طريق ترك الذنوب وتذكّر التزامك. لإيقاف الإشعارات، يرجى زيارة قسم الملف الشخصي.",
  },
  ur: {
    title:
      "آج آپ امام مہدی کی نصرت کے راستے میں اپنی کارکردگی کو کیا درجہ دیں گے؟ ٹیپ کریں اور خود کو نمبر دیں۔",
    body: "آپ ہر روز اپنی کارکردگی کا جائزہ لے سکتے ہیں، اور اپنے گناہ ترک کرنے کے چالیس روزہ سفر کے چالیسویں دن اپنی کارکردگی کا ریکارڈ حاصل کریں گے—ان شاء اللہ امام مہدی کی رضامندی بھری مسکراہٹ کے ساتھ۔ یہ جائزہ آپ کو گناہوں سے بچنے اور اپنے عہد کو یاد رکھنے میں بہتر کارکردگی میں مدد دیتا ہے۔ اطلاعات بند کرنے کے لیے پروفائل سیکشن پر جائیں۔",
  },
};
