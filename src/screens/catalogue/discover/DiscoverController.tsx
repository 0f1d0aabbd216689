import { useEffect, useMemo, useRef, useState } from 'react';
import { fetchRecommendedColorOptions } from '@/api/endpoints/recommendations';
import { useShare } from '@/components/hooks/use-share';
import { usePagedList } from '@/components/lists/paged-list';
import { useIsFocused, useNavigator } from '@/core/navigator';
import { isNearEnd, sanitizedColorOption, shareMessageOf } from './cards';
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
  const list = usePagedList('colorOptions', (scope) => fetchRecommendedColorOptions({}, scope));
  const items = useMemo(() => list.items.map(sanitizedColorOption), [list.items]);
  // After the last loaded card, this is the index that the next page's first card will have.
  const [position, setPosition] = useState(0);
  const card = items[position];

  const share = useShare();
  const shareCard = useRef(() => {});
  shareCard.current = () => void (card && share({ message: shareMessageOf(card) }));
  const canShare = Boolean(card) && !showDiscoverUserGuide;
  useEffect(() => {
    navigator.setParams({ onShare: canShare ? () => shareCard.current() : null });
  }, [navigator, canShare]);

  function state(): Pick<DiscoverSwipeDeckProps, 'status' | 'failure'> {
    const { status, failure, hasMore, moreFailed } = list;
    if (status === 'loading') return { status };
    if (card) return { status: 'ready' };
    if (status === 'failed' || moreFailed) return { status: 'failed', failure };
    return { status: hasMore ? 'waiting' : 'empty' };
  }

  return (
    <DiscoverSwipeDeck
      {...state()}
      items={items}
      currentIndex={position}
      isFocused={isFocused}
      showGuide={showDiscoverUserGuide}
      onGetStarted={() => setShowDiscoverUserGuideAction({ showDiscoverUserGuide: false })}
      onRetry={list.moreFailed ? list.loadMore : list.refresh}
      onSwipe={(liked) => {
        if (!card) return;
        recordSwipe(card, liked);
        setPosition(position + 1);
        if (isNearEnd(position, items.length)) list.loadMore();
      }}
      onUndo={() => setPosition(Math.max(position - 1, 0))}
      onViewDetail={() => {
        if (!card) return;
        const { id, defaultImage, product } = card;
        const sku = { colorOption: { id, defaultImage }, product };
        navigator.navigate('ProductDetail', { productId: product?.id, colorOptionId: id, sku });
      }}
    />
  );
}
