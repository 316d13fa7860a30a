/** The parts of an occasion's name that holds several, divided by hyphens. */
export const occasionLines = (name: string | null): string[] => (name ?? "").split(/\s*-\s*/);
