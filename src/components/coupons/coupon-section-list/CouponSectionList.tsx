import { Fragment, type ReactElement } from 'react';
import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { SectionList, type SectionListProps } from '@/components/lists/section-list/SectionList';
import type { Section } from '@/helpers/lists';
import { couponTokensBaseStyles, couponTokensSectionHeaderBaseStyles } from './styles';

/** A section of coupon cards. In a two-column list, each entry is an array with the items of one row. */
export type CouponSection<Item> = Section<Item | Item[]>;

export interface CouponSectionListProps<Item>
  extends Omit<SectionListProps<CouponSection<Item>>, 'sections' | 'renderItem' | 'keyExtractor'> {
  section: readonly CouponSection<Item>[];
  renderItem?: (row: { item: Item }) => ReactElement | null;
  keyExtractor?: (item: Item) => string;
}

const ItemSpacer = () => <View style={couponTokensBaseStyles().itemSpacer} />;

/** Shows coupon cards in sections, in one or two columns. */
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
              // biome-ignore lint/suspicious/noArrayIndexKey: lets recycled rows reuse their cards
              <Fragment key={column}>{renderItem({ item })}</Fragment>
            ))}
          </View>
        ) : (
          renderItem({ item: entry })
        )
      }
      ItemSeparatorComponent={ItemSpacer}
      contentContainerStyle={styles.list}
      {...props}
    />
  );
}

/** Shows a section title. Omits the space above the title if `isBelowHeader` is set. */
export function CouponSectionHeader({ title, isBelowHeader }: { title: string; isBelowHeader?: boolean }) {
  const styles = couponTokensSectionHeaderBaseStyles();
  return (
    <View style={[styles.container, isBelowHeader && styles.belowHeader, !title && styles.untitled]}>
      {title ? (
        <Text role="heading" aria-level={2} style={styles.text}>
          {title}
        </Text>
      ) : null}
    </View>
  );
}
