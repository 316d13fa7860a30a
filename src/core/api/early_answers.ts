const longestLife = 20_000;
const answers = new Map<string, Promise<Response>>();

/** Asks while the app's code still comes, and gives a copy of the answer: the first request for the same takes it. */
export function askEarly(url: string): Promise<Response> {
  const answer = fetch(url, { signal: AbortSignal.timeout(longestLife) });
  const copy = answer.then((response) => response.clone());
  answers.set(url, answer);
  setTimeout(() => answers.delete(url), longestLife);
  return copy;
}

export function takeEarlyAnswer(url: string): Promise<Response> | undefined {
  const answer = answers.get(url);
  answers.delete(url);
  return answer;
}
