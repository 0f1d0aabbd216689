/*
 * Lays out the add-ons of a product as one scroll view: the caller's header, then the sections,
 * then the footer, with skeletons above the footer while there are no sections. Each section
 * becomes a block of header, option rows and scroll anchor, which `layOutSections` turns into
 * children and sticky indices. Row changes travel up through `onItemChange`, and the parent
 * scrolls to a section through the ref handle.
 */
import { Fragment, type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import {
  ScrollView,
  type ScrollViewInstance,
  type ScrollViewProps,
  View,
  type ViewInstance,
} from 'react-native';
import { HrLine } from '@/components/layout/hr-line';
import { ProductAddonsItem } from './ProductAddonsItem';
import { ProductAddonsLoader } from './ProductAddonsLoader';
import { ProductAddonsSectionHeader } from './ProductAddonsSectionHeader';
import { layOutSections } from './sticky-sections';
import styles from './styles';
import type { AddonSection, RowChange } from './types';

export interface ProductAddonsHandle {
  scrollToSection: (index: number) => void;
}

export interface ProductAddonsViewProps extends Pick<ScrollViewProps, 'onContentSizeChange'> {
  ref?: Ref<ProductAddonsHandle>;
  sections: readonly AddonSection[];
  /** Number of skeletons to show until the sections have loaded. */
  numAddons: number;
  stickySectionHeadersEnabled: boolean;
  displayErrors: boolean;
  header: ReactNode;
  footer: ReactNode;
  onHeaderLayout: (height: number) => void;
  onItemChange: (change: RowChange) => void;
}

type OptionRowsProps = Pick<ProductAddonsViewProps, 'displayErrors' | 'onItemChange'> & {
  section: AddonSection;
};

/**
 * Title-only sections have no `type`, so they get a header but no rows. In other sections, each
 * change reported by a row is extended with the item, the section ID and the parent UUID, which
 * tell the receiver where the change belongs.
 */
function OptionRows({ section, displayErrors, onItemChange }: OptionRowsProps) {
  const {
    id: sectionId,
    parentIdentifierUuid: sectionParentIdentifierUuid,
    type,
    options,
    title,
    meta,
  } = section;
  if (!type) return null;
  return (
    <View role={type === 'single' ? 'radiogroup' : 'group'} aria-label={title || undefined}>
      {options.map((item, index) => (
        <Fragment key={`${item.addonId} ${item.id}`}>
          {index > 0 && <HrLine lineStyle={styles().separator} />}
          <ProductAddonsItem
            item={item}
            type={type}
            readOnly={meta?.inputReadOnly === true}
            displayErrors={displayErrors}
            onChange={(change) => onItemChange({ ...change, item, sectionId, sectionParentIdentifierUuid })}
          />
        </Fragment>
      ))}
    </View>
  );
}

/**
 * Renders all sections in a plain scroll view. A virtualised list would unmount off-screen rows, and their
 * note fields would lose their state.
 */
export function ProductAddonsView({
  ref,
  sections,
  numAddons,
  header,
  footer,
  ...props
}: ProductAddonsViewProps) {
  const scrollRef = useRef<ScrollViewInstance>(null);
  const headerRef = useRef<ViewInstance>(null);
  const anchorsRef = useRef<(ViewInstance | null)[]>([]);
  // Scrolling moves the header and the anchor by the same distance, so the difference between
  // their window positions is the section's offset in the content. With the header at -200 and the
  // anchor at 500, the target is 700. If there is no anchor at the index, nothing scrolls.
  useImperativeHandle(ref, () => ({
    scrollToSection(index) {
      headerRef.current?.measureInWindow((_left, headerY) =>
        anchorsRef.current[index]?.measureInWindow((_x, y) =>
          scrollRef.current?.scrollTo({ y: y - headerY }),
        ),
      );
    },
  }));

  const sectionBlocks = sections.map((section, index) => ({
    // Include the parent UUID in the key. After the product has been added to the cart, this UUID changes, so
    // the section remounts and its note fields are reset.
    key: `${section.id} ${section.parentIdentifierUuid}`,
    // Stored by position in `sections`, which is also the index that `scrollToSection` takes.
    anchorRef(view: ViewInstance | null) {
      anchorsRef.current[index] = view;
    },
    header: <ProductAddonsSectionHeader {...section} />,
    rows: (
      <OptionRows section={section} displayErrors={props.displayErrors} onItemChange={props.onItemChange} />
    ),
  }));
  // The header view is child 0 of the scroll view, so the sections start at index 1. Another child
  // placed before them would require a higher number, or the wrong children would stick.
  const { children, stickyHeaderIndices } = layOutSections(
    sectionBlocks,
    props.stickySectionHeadersEnabled,
    1,
  );

  return (
    <ScrollView
      ref={scrollRef}
      keyboardShouldPersistTaps="handled"
      stickyHeaderIndices={stickyHeaderIndices}
      onContentSizeChange={props.onContentSizeChange}
    >
      <View ref={headerRef} onLayout={({ nativeEvent }) => props.onHeaderLayout(nativeEvent.layout.height)}>
        {header}
      </View>
      {children}
      <View>
        {!sections.length && <ProductAddonsLoader sections={numAddons} />}
        {footer}
      </View>
    </ScrollView>
  );
}
