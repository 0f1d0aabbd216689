import { Fragment, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { Text } from '@/components/layout/text';
import { convertItemsToSectionList, keyExtractor } from '@/helpers/lists';
import styles from './styles';

interface MenuSectionsProps<Row> {
  rows: readonly Row[];
  /** A section without a title opens with a plain band. */
  titleOf: (section: string) => string;
  /** The index counts within the row's section. */
  renderRow: (row: Row, index: number, isLast: boolean) => ReactNode;
  header?: ReactNode;
  footer?: ReactNode;
}

/** A short page of rows, grouped by their `section` in the order of first appearance. */
export function MenuSections<Row extends { id: string | number; section: string }>(
  props: MenuSectionsProps<Row>,
) {
  const { rows, titleOf, renderRow, header, footer } = props;
  const sections = convertItemsToSectionList({ items: rows, sectionTitle: ({ section }) => section });
  return (
    <ScrollView style={styles().page} contentContainerStyle={styles().content}>
      {header}
      {sections.map(({ title, data }) => (
        <Fragment key={title}>
          <SectionTitle title={titleOf(title)} />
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
  if (!title) return <View style={styles().band} />;
  return (
    <Text role="heading" aria-level={2} style={styles().title}>
      {title}
    </Text>
  );
}
