// What the main page needs of the settings.
export const loadRequiredPermissionsScreen = () => import("./required_permissions_screen");
