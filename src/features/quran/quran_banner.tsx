import type { ComponentProps } from "react";
import { Banner } from "../../ui/controls/banner";
import { Skeleton } from "../../ui/lists/skeleton";

/** The green head of the Quran's pages. */
export const QuranBanner = (props: Omit<ComponentProps<typeof Banner>, "colors" | "tint">) => (
  <Banner colors={["#0a985e", "#00ba67"]} tint="#12e598" {...props} />
);

/** The name of what is read, or a placeholder until it is there. */
export const QuranHeading = ({ title }: { title: string | undefined }) =>
  title === undefined ? <Skeleton height={70} radius={20} /> : <QuranBanner title={title} centerTitle />;
