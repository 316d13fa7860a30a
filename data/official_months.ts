/**
 * The last days of lunar months in Iran, as the official holidays of 1404 and 1405 tell them: by lunar year, and then by
 * month and length, their solar dates.
 */
export const officialMonths = {
  "1447": {
    "0730": "14041030",
    "0829": "14041129",
    "0930": "14041229",
    "1029": "14050129",
    "1129": "14050227",
    "1229": "14050325",
  },
  "1448": {
    "0130": "14050424",
    "0229": "14050522",
    "0630": "14050919",
    "0730": "14051019",
    "0829": "14051118",
    "0930": "14051218",
  },
};
