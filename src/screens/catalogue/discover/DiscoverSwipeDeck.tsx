/*
 * Renders the deck with its buttons and the guide. Drags and the like, dislike and undo buttons go
 * through `motion`, which receives `onSwipe` and `onUndo`. The parent answers these callbacks with
 * a new `currentIndex`, which shifts the range of rendered cards. The buy button and a press on
 * the top card skip the motion and call `onViewDetail` directly.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import {
  ButtonFill,
  DragArea,
  MovingCard,
  useDeckMotion,
} from '@/components/catalogue/swipe-deck/deck-motion';
import { getDeckLayout } from '@/components/catalogue/swipe-deck/deck-rules';
import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
import { Text } from '@/components/layout/text';
import { SpokenStatus } from '@/components/layout/text/SpokenStatus';
import { ImagePending } from '@/components/media/image-views';
import { t } from '@/core/locale';
import { getSingleLineTitle } from '@/helpers/names';
import { ScreenHeight, ScreenWidth, ThemeConst } from '@/theme';
import type { Card } from './cards';
import { BuyButton, DislikeButton, LikeButton, UndoButton } from './DiscoverButtons';
import { DiscoverCard } from './DiscoverCard';
import styles from './styles';
import { UserGuideView } from './UserGuideView';

export interface DiscoverSwipeDeckProps {
  /** `waiting`: the customer has swiped all loaded cards, and the next page is still loading. */
  status: 'loading' | 'ready' | 'waiting' | 'failed' | 'empty';
  /**
   * Matters only with the status `failed`, where it is passed to the failure view.
   */
  failure?: unknown;
  items: readonly Card[];
  /**
   * May equal `items.length`, in which case there is no top card.
   */
  currentIndex: number;
  isFocused: boolean;
  showGuide: boolean;
  onGetStarted: () => void;
  onRetry: () => void;
  onSwipe: (liked: boolean) => void;
  onUndo: () => void;
  onViewDetail: () => void;
}

/** The number of cards rendered below the top card to preload their images. */
const PRELOADED_CARD_COUNT = 3;

/**
 * Fills the drag area when there is no card to show. `loading` does not get this far, because the
 * deck returns its own view for it, so the message is left for `empty`.
 */
function DeckPlaceholder({ status, failure, onRetry }: DiscoverSwipeDeckProps) {
  if (status === 'waiting') return <LoadingView backgroundColor="transparent" spinnerColor="white" />;
  if (status !== 'failed')
    return (
      <Text role="status" style={styles().message}>
        {t('screens.discover.stayTuned')}
      </Text>
    );
  return (
    <FailureView
      failure={failure}
      onRetry={onRetry}
      containerOverride={styles().failure}
      contentViewOverride={styles().failureContent}
      titleTextOverride={styles().message}
    />
  );
}

export function DiscoverSwipeDeck(props: DiscoverSwipeDeckProps) {
  const { status, items, currentIndex, showGuide, onSwipe, onUndo, onViewDetail } = props;
  // Measure the height, because the screen is shorter than the window if it opens as a modal.
  const [measuredHeight, setMeasuredHeight] = useState(0);
  // The measured height is 0 until the first layout, so the window height is used for the first
  // render.
  const size = { width: ScreenWidth(), height: measuredHeight || ScreenHeight() };
  const isReady = status === 'ready' && !showGuide;
  // Called before the return for `loading`, because hooks must run on every render. Dragging is
  // enabled only if a card is ready, the guide is gone and the screen has the focus.
  const motion = useDeckMotion({ size, currentIndex, enabled: isReady && props.isFocused, onSwipe, onUndo });
  if (status === 'loading') return <LoadingView backgroundColor="black" spinnerColor="white" />;

  const layout = getDeckLayout(size);
  // Blocks the buttons and the card press while a move is running, so that a second action cannot
  // start on the same card.
  const disabled = !isReady || motion.isBusy;
  // Starts one card early, so that the previous card stays mounted for undo. `Math.max` covers the
  // first card, which has no predecessor.
  const firstIndex = Math.max(currentIndex - 1, 0);
  // With `currentIndex` 5, this takes the indexes 4 to 8: the previous card, the top card and
  // three preloaded ones. With 0, it takes 0 to 3. Near the end, `slice` returns fewer cards.
  const cards = items.slice(firstIndex, currentIndex + 1 + PRELOADED_CARD_COUNT).map((card, offset) => {
    // The position in `items`, not in the slice. It stays the same when the range shifts, so the
    // key keeps a card mounted, and it tells apart two cards with the same id.
    const index = firstIndex + offset;
    const isTopCard = index === currentIndex;
    return (
      <MovingCard key={`${card.id}-${index}`} motion={motion} index={index} style={styles().card}>
        <PressableView
          role="link"
          // VoiceOver focuses accessible views even if they are hidden, so make only the top card accessible.
          accessible={isTopCard}
          aria-hidden={!isTopCard}
          pointerEvents={isTopCard ? undefined : 'none'}
          disabled={!isTopCard || disabled}
          onPress={onViewDetail}
          hitSlop={0}
          style={styles().fill}
        >
          <DiscoverCard card={card} />
        </PressableView>
      </MovingCard>
    );
  });

  // Later siblings are drawn on top, so the cards are reversed to put lower indexes above higher
  // ones. Reversing in place is fine, because `cards` is a new array on each render. A layout
  // height of 0 is ignored in favour of the last measured height. While the guide is shown, the
  // overlay is hidden from screen readers, which would otherwise reach the deck behind it.
  return (
    <View
      style={styles().screen}
      onLayout={({ nativeEvent }) => setMeasuredHeight(nativeEvent.layout.height || measuredHeight)}
    >
      {ThemeConst.loginBgImage ? (
        <ImagePending
          resizeMode="cover"
          source={{ uri: ThemeConst.loginBgImage }}
          aria-hidden
          style={styles().picture}
        />
      ) : null}
      <View style={styles().overlay} aria-hidden={showGuide}>
        <DragArea
          motion={motion}
          style={[styles().deck, { marginTop: layout.cardTop, height: layout.cardHeight }]}
        >
          {status === 'ready' ? cards.reverse() : <DeckPlaceholder {...props} />}
        </DragArea>
        <SpokenStatus>{getSingleLineTitle(items[currentIndex]?.title)}</SpokenStatus>
        <View style={[styles().buttons, { bottom: layout.buttonsBottom }]}>
          <UndoButton disabled={disabled || currentIndex === 0} onPress={() => motion.play('undo')} />
          <DislikeButton
            disabled={disabled}
            fill={<ButtonFill motion={motion} move="dislike" style={styles().buttonFill} />}
            onPress={() => motion.play('dislike')}
          />
          <LikeButton
            disabled={disabled}
            fill={<ButtonFill motion={motion} move="like" style={styles().buttonFill} />}
            onPress={() => motion.play('like')}
          />
          <BuyButton disabled={disabled} onPress={onViewDetail} />
        </View>
      </View>
      <UserGuideView showGuide={showGuide} onGetStarted={props.onGetStarted} />
    </View>
  );
}
