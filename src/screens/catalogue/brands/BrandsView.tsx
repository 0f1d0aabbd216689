/*
 * Shows brands in sections with sticky headings, or a status view while there is no list to show.
 * The `status` prop decides between them. The sections are derived from the loaded items, and each
 * row passes its brand to `onBrandPress`.
 */
import { useMemo } from 'react';
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { type LoadingOrFailedProps, StatusView } from '@/components/feedback/status-view';
import { Text } from '@/components/layout/text';
import { type PagedList, PagedListFooter } from '@/components/lists/paged-list';
import { SectionList } from '@/components/lists/section-list/SectionList';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { Brand } from '@/core/records';
import { keyExtractor } from '@/helpers/lists';
import { getBrandSections } from './brand-sections';
import styles from './styles';

/**
 * Ties `list` to the `ready` status, so the other states cannot be given a list.
 */
export type BrandsViewProps = { onBrandPress: (brand: Brand) => void } & (
  | LoadingOrFailedProps
  | { status: 'empty' }
  | { status: 'ready'; list: PagedList<Brand> }
);

export function BrandsView(props: BrandsViewProps) {
  // The list is a component of its own because it uses a hook. Calling `useMemo` here after the
  // status check would change the number of hooks between renders, which React does not allow.
  if (props.status === 'ready') return <BrandList {...props} />;
  return <StatusView {...props} emptyTitle={t('screens.brands.emptyScreen.title')} />;
}

function BrandList({ list, onBrandPress }: Extract<BrandsViewProps, { status: 'ready' }>) {
  // Groups the brands again only if `list.items` is a different array. Changing the array in place
  // would leave the old sections on screen.
  const sections = useMemo(() => getBrandSections(list.items), [list.items]);
  return (
    <View style={styles().screen}>
      <SectionList
        sections={sections}
        keyExtractor={keyExtractor}
        stickySectionHeadersEnabled
        renderSectionHeader={({ section }) => (
          <View style={styles().sectionHeader}>
            <Text role="heading" style={styles().sectionTitle}>
              {section.title}
            </Text>
          </View>
        )}
        renderItem={({ item: brand }) => (
          <PressableView
            role="link"
            onPress={() => onBrandPress(brand)}
            style={styles().row}
            activeOpacity={0.5}
          >
            <Text numberOfLines={1} style={styles().name}>
              {brand.name}
            </Text>
            <Icon name="IconDisclosureRight" style={styles().disclosureIcon} />
          </PressableView>
        )}
        ListFooterComponent={<PagedListFooter list={list} />}
      />
    </View>
  );
}
