/**
 * What the main page shows at a first start. The built page asks for it while the scripts are still loading,
 * and the entry takes the address of the largest picture out of the first answer.
 */
export const firstRequests = [
  "/v1/homePage/sectionsApi/getSectoins/?is_absulote=true",
  "/v1/homePage/sectionsApi/getSectoins/?is_absulote=false",
  "/v1/content/contentApi/getContents/?portal_id=21&count=12",
  "/v1/homePage/adminPinApi/getOperatorPinApi/",
];
