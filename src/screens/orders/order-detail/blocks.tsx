import type { ReactNode } from 'react';
import { View } from 'react-native';
import { HrLine } from '@/components/layout/hr-line';
import { Text } from '@/components/layout/text';
import { orderDetailStyles } from '@/components/orders/order-detail-styles';

type TextLine = string | false | null | undefined;

export const Section = ({ children }: { children: ReactNode }) => (
  <View style={orderDetailStyles().section}>{children}</View>
);

export const Divider = () => <HrLine style={orderDetailStyles().divider} />;

/** Shows a bold title above lines of text. Skips empty and repeated lines. */
export function TitledRow({
  title,
  lines = [],
  children,
}: {
  title?: string;
  lines?: readonly TextLine[];
  children?: ReactNode;
}) {
  const sheet = orderDetailStyles();
  return (
    <View style={sheet.itemRow}>
      <Text style={sheet.itemTitle}>{title}</Text>
      {[...new Set(lines.filter(Boolean))].map((line) => (
        <Text key={String(line)} style={sheet.itemText}>
          {line}
        </Text>
      ))}
      {children}
    </View>
  );
}
