import { Fragment, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { Text } from '@/components/layout/text';
import { convertItemsToSectionList, keyExtractor } from '@/helpers/lists';
import styles from './styles';

interface MenuSectionsProps<Row> {
  rows: readonly Row[];
  /** Returns the title of a section, or an empty string to start the section with a gap instead. */
  getSectionTitle: (section: string) => string;
  /** `index` is the position of the row within its section. */
  renderRow: (row: Row, index: number, isLast: boolean) => ReactNode;
  header?: ReactNode;
  footer?: ReactNode;
}

/**
 * A short, scrollable list of rows, grouped by `section`. Sections appear in the order of their first row.
 */
export function MenuSections<Row extends { id: string | number; section: string }>(
  props: MenuSectionsProps<Row>,
) {
  const { rows, getSectionTitle, renderRow, header, footer } = props;
  const sections = convertItemsToSectionList({ items: rows, sectionTitle: ({ section }) => section });
  return (
    <ScrollView style={styles().page} contentContainerStyle={styles().content}>
      {header}
      {sections.map(({ title, data }) => (
        <Fragment key={title}>
          <SectionTitle title={getSectionTitle(title)} />
          {data.map((row, index) => (
            <Fragment key={keyExtractor(row, index)}>
              {index > 0 && <View style={styles().separator} />}
              {renderRow(row, index, index === data.length - 1)}
            </Fragment>
          ))}
        </Fragment>
      ))}
      {footer}
    </ScrollView>
  );
}

function SectionTitle({ title }: { title: string }) {
  if (!title) return <View style={styles().sectionGap} />;
  return (
    <Text role="heading" aria-level={2} style={styles().title}>
      {title}
    </Text>
  );
}
