import { TextField } from "../../../ui/inputs/text_field";

interface LandlineFieldProps {
  label: string;
  value: string;
  onChange: (digits: string) => void;
  error?: string;
}

/** A number with its area code. The country's, which a copied one may have, becomes the leading 0. */
export const LandlineField = ({ onChange, ...field }: LandlineFieldProps) => (
  <TextField
    {...field}
    digits
    maxLength={15}
    leftToRight
    onChange={(digits) => onChange(digits.replace(/^(00)?980?(?=\d{10}$)/, "0"))}
  />
);
