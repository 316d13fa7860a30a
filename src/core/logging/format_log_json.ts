const secretName = /token|password|otp|verifycode|authorization|cookie|secret/i;

/** A value as indented JSON for the log. What lies under the name of a secret is masked, at any depth. */
export function formatLogJson(value: unknown): string {
  const mask = (name: string, member: unknown) => (member && secretName.test(name) ? "•••" : member);
  return JSON.stringify(typeof value === "string" ? JSON.parse(value) : value, mask, 5) ?? "null";
}
