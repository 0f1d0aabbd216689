import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Dot } from '@/components/feedback/dot';
import { Text } from '@/components/layout/text';
import { List } from '@/components/lists/list';
import { type PagedList, PagedListContent, PagedListFooter } from '@/components/lists/paged-list';
import { Icon } from '@/components/media/icon';
import { ImagePending } from '@/components/media/image-views';
import { t } from '@/core/locale';
import type { PushMessage } from '@/core/records';
import { keyExtractor } from '@/helpers/lists';
import { formatSentAt } from './message-times';
import styles from './styles';

export interface NotificationViewProps {
  list: PagedList<PushMessage>;
  /** The list's messages in display order. */
  messages: PushMessage[];
  /** IDs of the messages that the customer has opened since the screen was mounted. */
  clickedMessages: number[];
  onItemPress: (message: PushMessage) => void;
}

export function NotificationView({ list, messages, clickedMessages, onItemPress }: NotificationViewProps) {
  return (
    <PagedListContent list={list} empty={{ title: t('screens.notifications.emptyScreen.title') }}>
      <List
        data={messages}
        keyExtractor={keyExtractor}
        renderItem={({ item }) => (
          <MessageRow
            message={item}
            isUnread={!item.readAt && !clickedMessages.includes(item.id)}
            onPress={() => onItemPress(item)}
          />
        )}
        refreshing={list.refreshing}
        onRefresh={list.refresh}
        onEndReached={list.onEndReached}
        ListFooterComponent={<PagedListFooter list={list} />}
      />
    </PagedListContent>
  );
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
  // Remove line breaks, because blank lines between paragraphs would use up the two-line preview.
  const summary = (message.excerpt || message.content)?.replace(/\s+/g, ' ').trim();
  const time = formatSentAt(sentAt);
  return (
    <PressableView
      role="button"
      aria-label={[isUnread && t('screens.notifications.unread'), title, summary, time]
        .filter(Boolean)
        .join(', ')}
      activeOpacity={0.6}
      onPress={onPress}
      style={[styles().row, isUnread && styles().unreadRow]}
    >
      <ImagePending
        source={{ uri: image?.versions?.thumbnail }}
        resizeMode="cover"
        style={styles().thumbnail}
        missingImageStyleOverride={styles().thumbnail}
      />
      <View style={styles().textColumn}>
        <View style={styles().titleRow}>
          <Text numberOfLines={2} style={styles().title}>
            {/* Without the trailing space, accessibility checkers join the title and summary into one word. */}
            {`${title ?? ''} `}
          </Text>
          {isUnread && <Dot count={1} style={styles().dot} />}
        </View>
        {summary ? (
          <Text numberOfLines={2} style={styles().summary}>
            {`${summary} `}
          </Text>
        ) : null}
        <Text style={styles().time}>{time}</Text>
      </View>
      <Icon name="IconDisclosureRight" style={styles().icon} />
    </PressableView>
  );
}
