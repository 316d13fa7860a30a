/** Ends a request that takes too long. */
export class TimeLimit {
  readonly #milliseconds: number;
  readonly #late = new AbortController();
  #timer: ReturnType<typeof setTimeout> | undefined;

  constructor(milliseconds: number) {
    this.#milliseconds = milliseconds;
    this.renew();
  }

  get signal(): AbortSignal {
    return this.#late.signal;
  }

  /** Begins the time anew. */
  renew(): void {
    clearTimeout(this.#timer);
    this.#timer = setTimeout(() => this.#late.abort(), this.#milliseconds);
  }

  /** The same answer. Each piece of it that comes begins the time anew. */
  renewWithPieces(answer: Response): Response {
    const pieces = new TransformStream({
      transform: (piece, reader) => {
        this.renew();
        reader.enqueue(piece);
      },
    });
    return new Response(answer.body?.pipeThrough(pieces), answer);
  }

  /** Ends what is still under way, too. */
  end(): void {
    clearTimeout(this.#timer);
    this.#late.abort();
  }
}

/** Whether the work is done after so many milliseconds at most. Fails as it does. */
export async function endsWithin(milliseconds: number, work: Promise<unknown>): Promise<boolean> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<boolean>((end) => {
    timer = setTimeout(end, milliseconds, false);
  });
  return Promise.race([work.then(() => true), late]).finally(() => clearTimeout(timer));
}
