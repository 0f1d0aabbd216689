import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Dot } from '@/components/feedback/dot';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
import { Text } from '@/components/layout/text';
import { List } from '@/components/lists/list';
import { type PagedList, PagedListFooter } from '@/components/lists/paged-list';
import { RefreshableScrollView } from '@/components/lists/refresh';
import { Icon } from '@/components/media/icon';
import { ImagePending } from '@/components/media/image-views';
import { t } from '@/core/locale';
import type { PushMessage } from '@/core/records';
import { keyExtractor } from '@/helpers/lists';
import { timeText } from './message-times';
import styles from './styles';

export interface NotificationViewProps {
  status: 'loading' | 'failed' | 'empty' | 'ready';
  list: PagedList<PushMessage>;
  /** The list's items in the order in which they are shown. */
  messages: PushMessage[];
  /** The ids of the messages pressed during this visit. */
  clickedMessages: number[];
  onItemPress: (message: PushMessage) => void;
}

export function NotificationView({
  status,
  list,
  messages,
  clickedMessages,
  onItemPress,
}: NotificationViewProps) {
  const refresh = { refreshing: list.refreshing, onRefresh: list.refresh };
  switch (status) {
    case 'loading':
      return <LoadingView />;
    case 'failed':
      return <FailureView failure={list.failure} onRetry={list.refresh} />;
    case 'empty':
      return (
        <RefreshableScrollView {...refresh} contentContainerStyle={styles().empty}>
          <EmptyScreen title={t('screens.notifications.emptyScreen.title')} />
        </RefreshableScrollView>
      );
    case 'ready':
      return (
        <List
          {...refresh}
          data={messages}
          keyExtractor={keyExtractor}
          renderItem={({ item }) => (
            <MessageRow
              message={item}
              isUnread={!item.readAt && !clickedMessages.includes(item.id)}
              onPress={() => onItemPress(item)}
            />
          )}
          onEndReached={list.onEndReached}
          ListFooterComponent={<PagedListFooter list={list} />}
        />
      );
  }
}

function MessageRow({
  message,
  isUnread,
  onPress,
}: {
  message: PushMessage;
  isUnread: boolean;
  onPress: () => void;
}) {
  const { title, image, sentAt } = message;
  // The preview has two lines, which the blank lines between paragraphs would use up.
  const text = (message.excerpt || message.content)?.replace(/\s+/g, ' ').trim();
  const time = timeText(sentAt);
  return (
    <PressableView
      role="button"
      aria-label={[isUnread && t('screens.notifications.unread'), title, text, time]
        .filter(Boolean)
        .join(', ')}
      activeOpacity={0.6}
      onPress={onPress}
      style={[styles().row, isUnread && styles().unread]}
    >
      <ImagePending
        source={{ uri: image?.versions?.thumbnail }}
        resizeMode="cover"
        style={styles().thumbnail}
        missingImageStyleOverride={styles().thumbnail}
      />
      <View style={styles().texts}>
        <View style={styles().titleRow}>
          <Text numberOfLines={2} style={styles().title}>
            {/* Checkers that compare the label with the text would join two lines into one word. */}
            {`${title ?? ''} `}
          </Text>
          {isUnread && <Dot count={1} style={styles().dot} />}
        </View>
        {text ? (
          <Text numberOfLines={2} style={styles().text}>
            {`${text} `}
          </Text>
        ) : null}
        <Text style={styles().time}>{time}</Text>
      </View>
      <Icon name="IconDisclosureRight" style={styles().icon} />
    </PressableView>
  );
}
