import { useRef, useState } from 'react';
import { type LayoutRectangle, type ScrollViewInstance, View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Collapsible } from '@/components/layout/collapsible/Collapsible';
import { Text } from '@/components/layout/text';
import { Strip } from '@/components/lists/strip';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { Category } from '@/core/records';
import { ScreenWidth } from '@/theme';
import type { Pill } from './category-menus';
import styles from './styles';

type Code = string | null | undefined;

export interface SearchCategoryListProps {
  pills: readonly Pill[];
  chosen?: Pill;
  /** Gets nothing when the chosen pill is pressed again. */
  onRootChange: (pill?: Pill) => void;
  onSearchByCategory: (departmentCode: Code, categoryCode: Code) => void;
}

/** A row of pills; the chosen one opens an accordion of its categories. */
export function SearchCategoryList({
  pills,
  chosen,
  onRootChange,
  onSearchByCategory,
}: SearchCategoryListProps) {
  const strip = useRef<ScrollViewInstance>(null);
  const layouts = useRef(new Map<string, LayoutRectangle>()).current;

  function press(pill: Pill) {
    if (pill === chosen) return onRootChange();
    onRootChange(pill);
    const layout = layouts.get(pill.key);
    if (layout)
      strip.current?.scrollTo({ x: Math.max(0, Math.round(layout.x + (layout.width - ScreenWidth()) / 2)) });
  }
  const search = (categoryCode: Code) => onSearchByCategory(chosen?.department.code, categoryCode);

  if (!pills.length) return null;
  return (
    <>
      <Strip ref={strip} scrollEnabled={pills.length > 1} style={styles().pills}>
        {pills.map((pill) => (
          <PressableView
            key={pill.key}
            role="button"
            aria-expanded={pill === chosen}
            activeOpacity={0.5}
            onLayout={({ nativeEvent }) => layouts.set(pill.key, nativeEvent.layout)}
            onPress={() => press(pill)}
            style={[
              styles().pill,
              pills.length <= 2 && { width: ScreenWidth() / pills.length },
              pill === chosen && styles().chosenPill,
            ]}
          >
            <Text
              limitsFontScale
              numberOfLines={1}
              style={[styles().pillText, chosen && pill !== chosen && styles().faded]}
            >
              {pill.name}
            </Text>
            {pills.length === 1 && <Icon name="IconDropdown" style={styles().dropdown} />}
          </PressableView>
        ))}
      </Strip>
      {chosen && (
        <View key={chosen.key} style={styles().accordion}>
          <Row
            title={`${t('screens.search.categoryList.viewAll')} ${chosen.name}`}
            onPress={() => search(chosen.categoryCode)}
          />
          {chosen.categories.map((category) => (
            <Section key={category.id} category={category} onSearch={search} />
          ))}
        </View>
      )}
    </>
  );
}

function Section({ category, onSearch }: { category: Category; onSearch: (categoryCode: Code) => void }) {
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
          <Icon name="IconDisclosureRight" style={styles().disclosure} />
        </View>
      </PressableView>
      <Collapsible collapsed={!isOpen}>
        {rows.map(({ id, name, code }) => (
          <Row key={id} title={name} isIndented onPress={() => onSearch(code)} />
        ))}
      </Collapsible>
    </>
  );
}

function Row({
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
      style={[styles().row, isIndented && styles().indented]}
    >
      <Text style={styles().rowText}>{title}</Text>
    </PressableView>
  );
}
