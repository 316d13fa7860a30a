import { formatNumberWithoutTrailingZeros } from "../../../l10n/format_number_without_trailing_zeros";
import { Text } from "../../../ui/controls/text";
import { ChipControl } from "./chip_control";

interface SpeedControlProps {
  speed: number;
  onPress: () => void;
  size?: number;
  background?: string;
}

export const SpeedControl = ({ speed, size = 30, ...chip }: SpeedControlProps) => (
  <ChipControl label={`سرعت پخش ${speed}`} size={size} {...chip}>
    <span dir="ltr">
      <Text as="span" size={size > 30 ? 12 : 10} weight={size > 30 ? 400 : 700}>
        {formatNumberWithoutTrailingZeros(speed)}x
      </Text>
    </span>
  </ChipControl>
);
