/*
 * Runs the swipe deck of recommended colour options. It owns the index of the top card in a paged
 * list: a swipe is recorded and raises the index, and undo lowers it. Swipes near the end request
 * the next page. The share handler is published as a navigation param, so it can be called from
 * outside this component.
 */
import { useEffect, useMemo, useState } from 'react';
import { fetchRecommendedColorOptions } from '@/api/endpoints/recommendations';
import { useShare } from '@/components/hooks/use-share';
import { usePagedList } from '@/components/lists/paged-list';
import { useIsFocused, useNavigator } from '@/core/navigator';
import { useLatest } from '@/platform/use-latest';
import { getShareMessage, isNearEnd, sanitizedColorOption } from './cards';
import { DiscoverSwipeDeck, type DiscoverSwipeDeckProps } from './DiscoverSwipeDeck';
import { recordSwipe } from './record-swipe';

interface DiscoverControllerProps {
  showDiscoverUserGuide: boolean;
  setShowDiscoverUserGuideAction: (change: { showDiscoverUserGuide: boolean }) => void;
}

export function DiscoverController({
  showDiscoverUserGuide,
  setShowDiscoverUserGuideAction,
}: DiscoverControllerProps) {
  const navigator = useNavigator<'DiscoverHome'>();
  const isFocused = useIsFocused();
  const list = usePagedList('colorOptions', (scope) => fetchRecommendedColorOptions({}, scope), {
    revalidatesDaily: false,
  });
  const items = useMemo(() => list.items.map(sanitizedColorOption), [list.items]);
  // The index of the top card. Equals `items.length` once the customer has swiped all loaded cards.
  const [currentIndex, setCurrentIndex] = useState(0);
  // Is undefined once all loaded cards are swiped, so the handlers below check it first.
  const card = items[currentIndex];

  const share = useShare();
  // The ref keeps the newest callback. The handler in the params therefore shares the card that is
  // on top when it is called, without setting new params after each swipe.
  const shareCardRef = useLatest(() => void (card && share({ message: getShareMessage(card) })));
  const canShare = Boolean(card) && !showDiscoverUserGuide;
  // `null` marks sharing as unavailable while the guide is shown or no card is left.
  useEffect(() => {
    navigator.setParams({ onShare: canShare ? () => shareCardRef.current() : null });
  }, [navigator, canShare]);

  // The order of the checks matters. A remaining card wins over a failed page, so the customer can
  // go on swiping and sees the failure only when the loaded cards run out.
  function getDeckState(): Pick<DiscoverSwipeDeckProps, 'status' | 'failure'> {
    const { status, failure, hasMore, moreFailed } = list;
    if (status === 'loading') return { status };
    if (card) return { status: 'ready' };
    if (status === 'failed' || moreFailed) return { status: 'failed', failure };
    return { status: hasMore ? 'waiting' : 'empty' };
  }

  return (
    <DiscoverSwipeDeck
      {...getDeckState()}
      items={items}
      currentIndex={currentIndex}
      isFocused={isFocused}
      showGuide={showDiscoverUserGuide}
      onGetStarted={() => setShowDiscoverUserGuideAction({ showDiscoverUserGuide: false })}
      onRetry={list.moreFailed ? list.loadMore : list.refresh}
      onSwipe={(liked) => {
        if (!card) return;
        recordSwipe(card, liked);
        setCurrentIndex(currentIndex + 1);
        // With eight cards, the first request comes from swiping index 5, because 5 > 8 - 4. Index
        // 4 does not trigger it.
        if (isNearEnd(currentIndex, items.length)) list.loadMore();
      }}
      onUndo={() => setCurrentIndex(Math.max(currentIndex - 1, 0))}
      onViewDetail={() => {
        if (!card) return;
        const { id, defaultImage, product } = card;
        const sku = { colorOption: { id, defaultImage }, product };
        navigator.navigate('ProductDetail', { productId: product?.id, colorOptionId: id, sku });
      }}
    />
  );
}
