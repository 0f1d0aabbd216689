/*
 * Draws one article as a pressable card with image, title, excerpt and date. The grid and the list
 * both use it, and differ in the date format they pass.
 */
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import type { PagedList } from '@/components/lists/paged-list';
import { ImageRatio } from '@/components/media/image-views';
import type { Article } from '@/core/records';
import { formatDate } from '@/helpers/dates';
import styles from './styles';

/**
 * The grid and the list take the same props, so the parent can swap one for the other.
 */
export interface ArticleCardsProps {
  list: PagedList<Article>;
  ratio: string;
  onPress: (article: Article) => void;
}

/**
 * Replaces the whole list with a single article, and keeps `ratio` and `onPress` as they are.
 */
interface ArticleCardProps extends Omit<ArticleCardsProps, 'list'> {
  article: Article;
  dateFormat: string;
}

export function ArticleCard({ article, ratio, dateFormat, onPress }: ArticleCardProps) {
  const { title, excerpt, publishStartDate, defaultImage } = article;
  const date = formatDate(publishStartDate, dateFormat);
  // An empty excerpt or date becomes `null`, because React Native does not accept a bare string
  // outside a text element.
  return (
    <PressableView role="link" onPress={() => onPress(article)} style={styles().card}>
      <ImageRatio source={{ uri: defaultImage?.versions?.mobileSmall }} ratio={ratio} resizeMode="cover" />
      <View style={styles().textColumn}>
        <Text style={styles().title}>{title}</Text>
        {excerpt ? (
          <Text numberOfLines={2} style={styles().excerpt}>
            {excerpt}
          </Text>
        ) : null}
        {date ? <Text style={styles().date}>{date}</Text> : null}
      </View>
    </PressableView>
  );
}
