import { TextField } from "../../../ui/inputs/text_field";
import { cleanLandline } from "../records/contact";

interface LandlineFieldProps {
  label: string;
  value: string;
  onChange: (digits: string) => void;
  error?: string;
}

/** A number with its area code. */
export const LandlineField = ({ onChange, ...field }: LandlineFieldProps) => (
  <TextField
    {...field}
    digits
    maxLength={15}
    leftToRight
    onChange={(digits) => onChange(cleanLandline(digits))}
  />
);
