import { type ReactNode, useEffect } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

export interface ProductAddonsControllerProps extends Pick<ScrollViewProps, 'onContentSizeChange'> {
  /** How many sections the product announces. */
  numAddons: number;
  onValidate: (isValid: boolean) => void;
  header: ReactNode;
  footer: ReactNode;
}

/** The scrolling page: what stands above the add-ons, and what stands below them. */
export function ProductAddonsController({
  numAddons,
  onValidate,
  header,
  footer,
  ...list
}: ProductAddonsControllerProps) {
  const isValid = numAddons === 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is told once for each change
  useEffect(() => onValidate(isValid), [isValid]);
  return (
    <ScrollView keyboardShouldPersistTaps="handled" {...list}>
      {header}
      {footer}
    </ScrollView>
  );
}
