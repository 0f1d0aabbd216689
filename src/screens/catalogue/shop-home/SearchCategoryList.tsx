import { useRef, useState } from 'react';
import { type LayoutRectangle, type ScrollViewInstance, View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Collapsible } from '@/components/layout/collapsible/Collapsible';
import { Text } from '@/components/layout/text';
import { HorizontalScrollView } from '@/components/lists/horizontal-scroll-view';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { Category } from '@/core/records';
import { ScreenWidth } from '@/theme';
import type { Pill } from './category-menus';
import styles from './styles';

type NullableCode = string | null | undefined;

export interface SearchCategoryListProps {
  pills: readonly Pill[];
  selectedPill?: Pill;
  /** Called with `undefined` when the selected pill is pressed again. */
  onRootChange: (pill?: Pill) => void;
  onSearchByCategory: (departmentCode: NullableCode, categoryCode: NullableCode) => void;
}

/** Renders the category menu as a row of pills. Selecting a pill opens an accordion with its categories. */
export function SearchCategoryList({
  pills,
  selectedPill,
  onRootChange,
  onSearchByCategory,
}: SearchCategoryListProps) {
  const scrollViewRef = useRef<ScrollViewInstance>(null);
  const pillLayouts = useRef(new Map<string, LayoutRectangle>()).current;

  function handlePress(pill: Pill) {
    if (pill === selectedPill) return onRootChange();
    onRootChange(pill);
    const pillLayout = pillLayouts.get(pill.key);
    if (pillLayout)
      scrollViewRef.current?.scrollTo({
        x: Math.max(0, Math.round(pillLayout.x + (pillLayout.width - ScreenWidth()) / 2)),
      });
  }
  const searchCategory = (categoryCode: NullableCode) =>
    onSearchByCategory(selectedPill?.department.code, categoryCode);

  if (!pills.length) return null;
  return (
    <>
      <HorizontalScrollView ref={scrollViewRef} scrollEnabled={pills.length > 1} style={styles().pills}>
        {pills.map((pill) => (
          <PressableView
            key={pill.key}
            role="button"
            aria-expanded={pill === selectedPill}
            activeOpacity={0.5}
            onLayout={({ nativeEvent }) => pillLayouts.set(pill.key, nativeEvent.layout)}
            onPress={() => handlePress(pill)}
            style={[
              styles().pill,
              pills.length <= 2 && { width: ScreenWidth() / pills.length },
              pill === selectedPill && styles().selectedPill,
            ]}
          >
            <Text
              limitsFontScale
              numberOfLines={1}
              style={[
                styles().pillText,
                selectedPill && pill !== selectedPill && styles().unselectedPillText,
              ]}
            >
              {pill.name}
            </Text>
            {pills.length === 1 && <Icon name="IconDropdown" style={styles().dropdownIcon} />}
          </PressableView>
        ))}
      </HorizontalScrollView>
      {selectedPill && (
        <View key={selectedPill.key} style={styles().accordion}>
          <AccordionRow
            title={`${t('screens.search.categoryList.viewAll')} ${selectedPill.name}`}
            onPress={() => searchCategory(selectedPill.categoryCode)}
          />
          {selectedPill.categories.map((category) => (
            <CategorySection key={category.id} category={category} onSearch={searchCategory} />
          ))}
        </View>
      )}
    </>
  );
}

function CategorySection({
  category,
  onSearch,
}: {
  category: Category;
  onSearch: (categoryCode: NullableCode) => void;
}) {
  const [isOpen, setOpen] = useState(false);
  const rows = [
    { ...category, name: t('screens.search.categoryList.viewAll') },
    ...(category.children ?? []),
  ];
  return (
    <>
      <PressableView
        role="button"
        aria-expanded={isOpen}
        activeOpacity={0.5}
        onPress={() => setOpen(!isOpen)}
        style={styles().row}
      >
        <Text style={styles().rowText}>{category.name}</Text>
        <View style={{ transform: [{ rotate: isOpen ? '270deg' : '90deg' }] }}>
          <Icon name="IconDisclosureRight" style={styles().disclosureIcon} />
        </View>
      </PressableView>
      <Collapsible collapsed={!isOpen}>
        {rows.map(({ id, name, code }) => (
          <AccordionRow key={id} title={name} isIndented onPress={() => onSearch(code)} />
        ))}
      </Collapsible>
    </>
  );
}

function AccordionRow({
  title,
  isIndented,
  onPress,
}: {
  title?: string | null;
  isIndented?: boolean;
  onPress: () => void;
}) {
  return (
    <PressableView
      role="link"
      activeOpacity={0.5}
      onPress={onPress}
      style={[styles().row, isIndented && styles().indentedRow]}
    >
      <Text style={styles().rowText}>{title}</Text>
    </PressableView>
  );
}
