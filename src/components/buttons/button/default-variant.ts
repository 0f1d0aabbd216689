import type { ButtonProps } from './Button';

/** The props of a button in a dialog or on an empty screen. `primary` selects the filled style. */
export type ActionButtonProps = ButtonProps & { primary?: boolean };

const VARIANTS = ['primary', 'secondary', 'tertiary'];

/** Makes a button tertiary unless its props select another variant. */
export const addDefaultVariant = <Props extends ActionButtonProps>(props: Props): Props => ({
  tertiary: !VARIANTS.some((variant) => variant in props),
  ...props,
});
