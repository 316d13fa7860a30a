/** What the campaign is for. The service has one number for all donations, and can't tell those to the campaign apart. */
export const aboutCelebration =
  "نیمهٔ شعبان ولادت امام دوازدهم (عج) است و در شهرها و روستاها با چراغانی و پذیرایی جشن گرفته می‌شود. " +
  "کمک شما جداگانه به نام این جشن‌ها ثبت نمی‌شود: حمایتی است از اپلیکیشن ولمور و فعالیت‌های موسسه.";
