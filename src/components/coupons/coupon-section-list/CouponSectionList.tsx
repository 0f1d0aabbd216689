import { Fragment, type ReactElement } from 'react';
import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { SectionList, type SectionListProps } from '@/components/lists/section-list/SectionList';
import type { Section } from '@/helpers/lists';
import { couponTokensBaseStyles, couponTokensSectionHeaderBaseStyles } from './styles';

/** An entry that is a list is one row of two columns. */
export type CouponSection<Item> = Section<Item | Item[]>;

export interface CouponSectionListProps<Item>
  extends Omit<SectionListProps<CouponSection<Item>>, 'sections' | 'renderItem' | 'keyExtractor'> {
  section: readonly CouponSection<Item>[];
  renderItem?: (row: { item: Item }) => ReactElement | null;
  keyExtractor?: (item: Item) => string;
}

const Spacer = () => <View style={couponTokensBaseStyles().itemSpacer} />;

/** Coupon cards in sections, in one column or two. Two cards side by side count as one entry of the list. */
export function CouponSectionList<Item extends { id: number }>({
  section,
  renderItem = () => null,
  keyExtractor = ({ id }) => `listItem_${id}`,
  ...props
}: CouponSectionListProps<Item>) {
  const styles = couponTokensBaseStyles();
  return (
    <SectionList
      sections={section}
      keyExtractor={(entry) => (Array.isArray(entry) ? entry.map(keyExtractor).join() : keyExtractor(entry))}
      getItemType={(entry) => (Array.isArray(entry) ? 'itemRow' : 'item')}
      renderItem={({ item: entry }) =>
        Array.isArray(entry) ? (
          <View style={styles.listColumnWrapper}>
            {entry.map((item, column) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a recycled row keeps its cards only if their keys stay
              <Fragment key={column}>{renderItem({ item })}</Fragment>
            ))}
          </View>
        ) : (
          renderItem({ item: entry })
        )
      }
      ItemSeparatorComponent={Spacer}
      contentContainerStyle={styles.list}
      {...props}
    />
  );
}

/** A section without a title keeps only the space above it. `isFlush` drops that space below a toolbar. */
export function CouponSectionHeader({ title, isFlush }: { title: string; isFlush?: boolean }) {
  const styles = couponTokensSectionHeaderBaseStyles();
  return (
    <View style={[styles.container, isFlush && styles.first, !title && styles.untitled]}>
      {title ? (
        <Text role="heading" aria-level={2} style={styles.text}>
          {title}
        </Text>
      ) : null}
    </View>
  );
}
