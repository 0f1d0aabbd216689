import { useRef } from 'react';
import { View } from 'react-native';
import { PagedListFooter } from '@/components/lists/paged-list';
import { RefreshableScrollView } from '@/components/lists/refresh';
import { ArticleCard, type CardsProps } from './ArticleCard';
import styles from './styles';

/** Two columns that are filled by position and grow independently. */
export function ArticlesGridView({ list, ratio, onPress }: CardsProps) {
  const sizes = useRef({ visible: 0, content: 0, offset: 0 });
  // Also measured without scrolling, since a page may be shorter than the window.
  const measure = (change: Partial<typeof sizes.current>) => {
    const { visible, content, offset } = Object.assign(sizes.current, change);
    if (visible > 0 && content > 0 && visible + offset >= content - visible) list.onEndReached();
  };

  return (
    <RefreshableScrollView
      refreshing={list.refreshing}
      onRefresh={list.refresh}
      scrollEventThrottle={100}
      onLayout={({ nativeEvent }) => measure({ visible: nativeEvent.layout.height })}
      onContentSizeChange={(_, content) => measure({ content })}
      onScroll={({ nativeEvent }) => measure({ offset: nativeEvent.contentOffset.y })}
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
