export interface SwitchProps {
  value: boolean;
  onValueChange: (value: boolean) => void;
  /** The label for screen readers. The caller has to render the visible label. */
  label: string;
  disabled?: boolean;
}
