declare global {
  /**
   * Answers to what the built page asks for while its scripts still come, by address. A page without a script of its
   * own for that has none.
   */
  var earlyAnswers: Map<string, Promise<Response>> | undefined;
}

/** Gives an answer to the first who wants it. */
export function takeEarlyAnswer(url: string): Promise<Response> | undefined {
  const answer = globalThis.earlyAnswers?.get(url);
  globalThis.earlyAnswers?.delete(url);
  return answer;
}
