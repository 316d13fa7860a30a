interface SmsCredential extends Credential {
  readonly code: string;
}

/** Waits for a text message that holds a code for this site, where the phone lets a page read such a one. */
export async function receiveSmsCode(signal: AbortSignal): Promise<string | undefined> {
  if (!("OTPCredential" in globalThis)) return undefined;
  const options = { otp: { transport: ["sms"] }, signal };
  try {
    const credential = await navigator.credentials.get(options as CredentialRequestOptions);
    return (credential as SmsCredential | null)?.code;
  } catch {
    // The user has declined, or the screen that waited is gone.
    return undefined;
  }
}
