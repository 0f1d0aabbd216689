export interface SwitchProps {
  value: boolean;
  onValueChange: (value: boolean) => void;
  /** The name that a screen reader speaks; the visible label is the caller's. */
  label: string;
  disabled?: boolean;
  /** In place of the theme's switch colours. */
  trackColor?: { on?: string; off?: string };
}
