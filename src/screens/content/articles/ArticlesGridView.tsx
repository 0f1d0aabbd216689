/*
 * Lays the articles out in two columns inside a single scroll view. A plain scroll view does not
 * report its end, so the component combines the visible height, content height and scroll offset
 * from three separate events and asks the list for more when the end is near.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { PagedListFooter } from '@/components/lists/paged-list';
import { RefreshableScrollView } from '@/components/lists/refresh';
import { ArticleCard, type ArticleCardsProps } from './ArticleCard';
import styles from './styles';

/** Shows the articles in a masonry layout with two columns, alternating between left and right. */
export function ArticlesGridView({ list, ratio, onPress }: ArticleCardsProps) {
  // A ref rather than state, because a scroll event should update the numbers without rendering
  // the cards again.
  const scrollMetricsRef = useRef({ visibleHeight: 0, contentHeight: 0, scrollOffset: 0 });
  // Loads more articles near the end of the list. Also runs after layout changes, because the first page may
  // not fill the screen.
  const updateScrollMetrics = (change: Partial<typeof scrollMetricsRef.current>) => {
    // Each event brings one measurement, and the other two keep their last known values.
    const { visibleHeight, contentHeight, scrollOffset } = Object.assign(scrollMetricsRef.current, change);
    // Loading starts one screen before the end: with 800 visible of 2400, from an offset of 800
    // onwards. Heights of 0 mean that a measurement has not arrived yet. The condition holds for
    // every further event near the end, so `onEndReached` can be called repeatedly.
    if (
      visibleHeight > 0 &&
      contentHeight > 0 &&
      visibleHeight + scrollOffset >= contentHeight - visibleHeight
    )
      list.onEndReached();
  };

  return (
    <RefreshableScrollView
      refreshing={list.refreshing}
      onRefresh={list.refresh}
      scrollEventThrottle={100}
      onLayout={({ nativeEvent }) => updateScrollMetrics({ visibleHeight: nativeEvent.layout.height })}
      onContentSizeChange={(_, contentHeight) => updateScrollMetrics({ contentHeight })}
      onScroll={({ nativeEvent }) => updateScrollMetrics({ scrollOffset: nativeEvent.contentOffset.y })}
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
