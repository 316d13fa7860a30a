import { useState } from "react";
import { text } from "../../../l10n/texts";
import { IconButton } from "../../../ui/controls/icon_button";
import { TextField } from "../../../ui/inputs/text_field";

interface PasswordFieldProps {
  label: string;
  value: string;
  onChange: (password: string) => void;
  error?: string;
  disabled?: boolean;
  autoComplete: "current-password" | "new-password";
  onSubmit?: () => void;
}

/** Hides what is typed until the user wants to see it. */
export function PasswordField({ onSubmit, ...field }: PasswordFieldProps) {
  const [hidden, setHidden] = useState(true);
  return (
    <TextField
      {...field}
      type={hidden ? "password" : "text"}
      leftToRight
      onSubmit={onSubmit}
      enterKeyHint={onSubmit && "done"}
      suffix={
        <IconButton
          icon={hidden ? "lock" : "locked"}
          size={22}
          label={text("password")}
          aria-pressed={!hidden}
          onPress={() => setHidden(!hidden)}
        />
      }
    />
  );
}
