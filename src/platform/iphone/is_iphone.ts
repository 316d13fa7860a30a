/** Safari's engine alone has this property, which says whether the app was opened from the home screen. */
export const isIphone = (): boolean => "standalone" in navigator;
