import type { ComponentType } from "react";

/** Samples by their titles. A file of `samples/` exports its own as `samples`. */
export type SampleGroup = Readonly<Record<string, ComponentType>>;
