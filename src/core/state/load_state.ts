/** What a list or a page shows of a request: nothing yet, waiting, what came, or why it failed. */
export type LoadState<Data, NextPage = never> =
  | { readonly status: "initial" }
  | { readonly status: "loading" }
  | { readonly status: "success"; readonly data: Data; readonly next?: NextPage }
  | { readonly status: "error"; readonly message: string; readonly statusCode?: number };
