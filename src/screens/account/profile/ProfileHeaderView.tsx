/*
 * Draws the top of the profile screen: the picture, the name, the membership code, the rank and
 * the edit button. The two callbacks also decide what is shown. Without `onPressAvatar` the
 * picture is a plain view instead of a button, and without `onPressEdit` there is no edit button.
 */
import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Avatar } from '@/components/media/avatar';
import { RankLabel } from '@/components/membership/rank-label';
import { t } from '@/core/locale';
import type { CustomerRank, User } from '@/core/records';
import profileStyles from './styles';

export interface ProfileHeaderViewProps {
  user: Partial<User>;
  customerRank?: CustomerRank | null;
  /** Opens the profile picture in full size. Undefined if the customer has no profile picture. */
  onPressAvatar?: () => void;
  /** Undefined if the shop doesn't let customers edit their profile. */
  onPressEdit?: () => void;
}

/**
 * The name falls back to the alias if it is missing or empty. The rank label needs a rank, and
 * rank colors that are null become undefined, so that the style sets no color of its own.
 */
export function ProfileHeaderView({
  user,
  customerRank,
  onPressAvatar,
  onPressEdit,
}: ProfileHeaderViewProps) {
  const styles = profileStyles();
  // Both branches below show this same element, so the picture looks alike whether or not it can
  // be pressed.
  const avatar = <Avatar avatarUrl={user.avatarImage?.thumbnail} size={60} />;
  return (
    <View style={styles.header}>
      {onPressAvatar ? (
        <PressableView
          role="button"
          aria-label={t('screens.profile.showAvatar')}
          style={styles.avatar}
          onPress={onPressAvatar}
        >
          {avatar}
        </PressableView>
      ) : (
        <View style={styles.avatar}>{avatar}</View>
      )}
      <View style={styles.identity}>
        <Text numberOfLines={1} style={styles.name}>
          {user.name || user.alias}
        </Text>
        <Text style={styles.membershipCode}>{user.membershipCode}</Text>
        {customerRank ? (
          <RankLabel
            title={customerRank.name ?? ''}
            style={{
              backgroundColor: customerRank.bgHexValue ?? undefined,
              color: customerRank.hexValue ?? undefined,
            }}
            containerStyle={styles.rankLabel}
          />
        ) : null}
      </View>
      {onPressEdit && (
        <Button
          pill
          title={t('navigation.profileHome.headerRight.edit')}
          style={styles.editButton}
          onPress={onPressEdit}
        />
      )}
    </View>
  );
}
