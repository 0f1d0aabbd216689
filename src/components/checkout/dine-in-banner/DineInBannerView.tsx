import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { PressableView } from '@/components/buttons/pressable-view';
import { TextButton } from '@/components/buttons/text-button';
import { Text } from '@/components/layout/text';
import { HTMLView } from '@/components/media/html-view';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import { ExpandingBanner } from '../ExpandingBanner';
import styles from './styles';

interface DineInBannerViewProps {
  visible: boolean;
  content: 'preOrder' | 'member' | 'guest';
  /** Whose rank prices the table. */
  rank: 'mine' | 'other' | 'none';
  rankName: string;
  offersNfc: boolean;
  offersQrCode: boolean;
  hidesPoints: boolean;
  onOpen: (route: 'NfcScan' | 'CameraModal' | 'MemberQrcodeModal' | 'LoginRegisterModal') => void;
  onShowRankInfo: () => void;
  onRequestClose?: () => void;
  /** The tab for placed orders is shown only with this handler. */
  onViewDineInOrderPlaced?: () => void;
}

const CONTENTS = { preOrder: PreOrder, member: Member, guest: Guest };

export function DineInBannerView(props: DineInBannerViewProps) {
  const { visible, content, onViewDineInOrderPlaced } = props;
  const Content = CONTENTS[content];
  return (
    <View style={[styles().bar, content !== 'guest' && styles().highlighted, !visible && styles().collapsed]}>
      {onViewDineInOrderPlaced && (
        <PressableView activeOpacity={0.8} style={styles().tab} onPress={() => onViewDineInOrderPlaced()}>
          <Text style={styles().tabText}>{t('ui.dineInBanner.orderPlacedList.title')}</Text>
        </PressableView>
      )}
      <ExpandingBanner visible={visible}>
        <View style={styles().content}>
          <Content {...props} />
        </View>
      </ExpandingBanner>
    </View>
  );
}

function PreOrder({ offersNfc, offersQrCode, onOpen }: DineInBannerViewProps) {
  const message = !offersQrCode ? 'preOrderNfc' : offersNfc ? 'preOrder' : 'preOrderQrCode';
  const button = (name: 'preOrderNfc' | 'preOrderQrCode', route: 'NfcScan' | 'CameraModal') => (
    <View style={styles().grow}>
      <Button mini fullWidth title={t(`ui.dineInBanner.buttons.${name}`)} onPress={() => onOpen(route)} />
    </View>
  );
  return (
    <>
      <Text style={styles().message}>{t(`ui.dineInBanner.${message}`)}</Text>
      {(offersNfc || offersQrCode) && (
        <View style={styles().row}>
          {offersNfc && button('preOrderNfc', 'NfcScan')}
          {offersQrCode && button('preOrderQrCode', 'CameraModal')}
        </View>
      )}
    </>
  );
}

function Member({ rank, rankName, onOpen, onShowRankInfo }: DineInBannerViewProps) {
  return (
    <View style={styles().row}>
      <Icon name="IconMiniMemberCard" width={22} height={25} style={styles().cardIcon} />
      <View style={styles().grow}>
        {rank === 'mine' && <Text style={styles().message}>{t('ui.dineInBanner.highestRank')}</Text>}
        {rank === 'other' && (
          <>
            <Text style={styles().label}>{t('ui.dineInBanner.otherRank')}</Text>
            <Text style={styles().message}>{rankName}</Text>
          </>
        )}
        {rank === 'none' && (
          <PressableView activeOpacity={0.9} onPress={() => onOpen('MemberQrcodeModal')}>
            <HTMLView
              html={t('ui.dineInBanner.noRankApplied')}
              tagsStylesOverride={{ p: styles().message }}
            />
          </PressableView>
        )}
      </View>
      <PressableView
        aria-label={t('ui.dineInRankInfoBottomSheet.title')}
        activeOpacity={0.5}
        onPress={onShowRankInfo}
      >
        <Icon name="IconInfo" width={18} height={18} style={styles().infoIcon} />
      </PressableView>
    </View>
  );
}

function Guest({ hidesPoints, onOpen, onRequestClose }: DineInBannerViewProps) {
  return (
    <>
      <Text style={styles().guestMessage}>
        {t(`ui.dineInBanner.${hidesPoints ? 'guestWithoutPoints' : 'guest'}`)}
      </Text>
      <View style={styles().guestButtons}>
        <TextButton
          title={t('ui.dineInBanner.buttons.guest')}
          textStyle={styles().guestButton}
          onPress={() => onRequestClose?.()}
        />
        <TextButton
          title={t('ui.dineInBanner.buttons.login')}
          textStyle={styles().guestButton}
          onPress={() => onOpen('LoginRegisterModal')}
        />
      </View>
    </>
  );
}
