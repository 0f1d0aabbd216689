/*
 * Lays out the profile screen as a sectioned list with a header above the rows and a footer below
 * them. Each row names its component in `componentName`, and `renderRow` picks the matching one
 * and connects its press or switch event to a callback from the props. The same props object is
 * spread into the header and the footer, which take what they need from it.
 */
import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { Text } from '@/components/layout/text';
import { MenuSections } from '@/components/lists/menu-sections/MenuSections';
import { t } from '@/core/locale';
import type { RouteName } from '@/core/routes';
import { ProfileHeaderView, type ProfileHeaderViewProps } from './ProfileHeaderView';
import { ProfileAddressItem, ProfileNavItem, ProfileSocialLoginItemView, UserItem } from './ProfileItems';
import type { ProfileRow } from './profile-rows';
import profileStyles from './styles';

/**
 * Extends the header's props so that the whole object can be passed on to the header. A prop added
 * there must also be supplied by whoever renders this view.
 */
export interface ProfileViewProps extends ProfileHeaderViewProps {
  items: ProfileRow[];
  isSigningOut: boolean;
  onPressItem: (routeName: RouteName) => void;
  onToggleSocialMedia: (provider: string) => void;
  onPressLogout: () => void;
  onPressDeleteAccount: () => void;
}

/**
 * The empty default gives a section without a translation an empty title instead of showing the
 * translation key.
 */
const getSectionTitle = (section: string) =>
  t(`screens.profile.sectionTitle.${section}`, { defaultValue: '' });

export function ProfileView(props: ProfileViewProps) {
  // The switch narrows the row type, so `routeName` and `provider` can be read only in the cases
  // that have them. A new row type needs a case here, or its rows render nothing.
  function renderRow(row: ProfileRow, _index: number, isLast: boolean) {
    switch (row.componentName) {
      case 'UserItem':
        return <UserItem {...row} />;
      case 'NavItem':
        return <ProfileNavItem {...row} onPress={() => props.onPressItem(row.routeName)} />;
      case 'SocialLoginItem':
        return (
          <ProfileSocialLoginItemView {...row} toggleSwitch={() => props.onToggleSocialMedia(row.provider)} />
        );
      case 'AddressItem':
        return <ProfileAddressItem address={row.address} last={isLast} />;
    }
  }

  return (
    <MenuSections
      rows={props.items}
      getSectionTitle={getSectionTitle}
      renderRow={renderRow}
      header={<ProfileHeaderView {...props} />}
      footer={<ProfileListFooter {...props} />}
    />
  );
}

/**
 * The footnote is left out if its translation is empty. While the sign-out runs, its button shows
 * the loading state.
 */
function ProfileListFooter({ isSigningOut, onPressLogout, onPressDeleteAccount }: ProfileViewProps) {
  const styles = profileStyles();
  const footnote = t('screens.profile.footnote.text');
  return (
    <>
      {footnote ? <Text style={[styles.footerBlock, styles.text]}>{footnote}</Text> : null}
      <View style={styles.footerBlock}>
        <Button
          outlined
          title={t('screens.profile.button.signOut')}
          loading={isSigningOut}
          onPress={onPressLogout}
        />
        <Button
          outlined
          title={t('screens.profile.button.deleteAccount')}
          style={styles.dangerButton}
          activeStyle={styles.pressedButton}
          textStyle={styles.dangerText}
          onPress={onPressDeleteAccount}
        />
      </View>
    </>
  );
}
