import { useRef } from 'react';
import { View } from 'react-native';
import { PagedListFooter } from '@/components/lists/paged-list';
import { RefreshableScrollView } from '@/components/lists/refresh';
import { ArticleCard, type ArticleCardsProps } from './ArticleCard';
import styles from './styles';

/** Shows the articles in two columns of independent height, alternating between left and right. */
export function ArticlesGridView({ list, ratio, onPress }: ArticleCardsProps) {
  const sizesRef = useRef({ visible: 0, content: 0, offset: 0 });
  // Check this after layout changes too, because a page of articles may be too short to scroll.
  const updateSizes = (change: Partial<typeof sizesRef.current>) => {
    const { visible, content, offset } = Object.assign(sizesRef.current, change);
    if (visible > 0 && content > 0 && visible + offset >= content - visible) list.onEndReached();
  };

  return (
    <RefreshableScrollView
      refreshing={list.refreshing}
      onRefresh={list.refresh}
      scrollEventThrottle={100}
      onLayout={({ nativeEvent }) => updateSizes({ visible: nativeEvent.layout.height })}
      onContentSizeChange={(_, content) => updateSizes({ content })}
      onScroll={({ nativeEvent }) => updateSizes({ offset: nativeEvent.contentOffset.y })}
    >
      <View style={styles().columns}>
        {[0, 1].map((column) => (
          <View key={column} style={styles().column}>
            {list.items
              .filter((_, index) => index % 2 === column)
              .map((article) => (
                <ArticleCard
                  key={article.id}
                  article={article}
                  ratio={ratio}
                  dateFormat="L"
                  onPress={onPress}
                />
              ))}
          </View>
        ))}
      </View>
      <PagedListFooter list={list} />
    </RefreshableScrollView>
  );
}
