/*
 * Shows a row of payment icons that assistive technology reads as a single image with a combined
 * label. It is memoised, so a parent that passes the same `icons` array again doesn't render it
 * anew.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { color, createStyleFactory } from '@/theme';

interface AcceptedPaymentsProps {
  title: string;
  icons: readonly string[];
}

/** Shows icons of the accepted payment cards, with a divider below. Renders nothing if there are no icons. */
export const AcceptedPayments = memo(function AcceptedPayments({ title, icons }: AcceptedPaymentsProps) {
  if (!icons.length) return null;
  // Turns icon names into a readable label by removing either prefix: 'PaymentIconFoo' and
  // 'IconPaymentBar' become 'Foo, Bar'. A name without a prefix is kept whole.
  const cardNames = icons.map((name) => name.replace(/^(PaymentIcon|IconPayment)/, '')).join(', ');
  return (
    <>
      <Text style={styles().title}>{title}</Text>
      <View accessible role="img" aria-label={cardNames} style={styles().icons}>
        {icons.map((name) => (
          <Icon key={name} name={name} width={50} height={32} />
        ))}
      </View>
      <View style={styles().divider} />
    </>
  );
});

/**
 * Can stand below the component, because `styles` is first called during a render, after the
 * module has loaded.
 */
const styles = createStyleFactory(() => ({
  title: { marginBottom: 15, fontSize: 14, color: color('card.content') },
  icons: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 17, rowGap: 8 },
  divider: {
    height: StyleSheet.hairlineWidth,
    marginVertical: 17,
    backgroundColor: color('list.item.separator'),
  },
}));
