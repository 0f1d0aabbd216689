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
  /** Whose membership rank sets the table's prices. */
  rankOwner: 'mine' | 'other' | 'none';
  rankName: string;
  canScanNfc: boolean;
  canScanQrCode: boolean;
  hidesPoints: boolean;
  onNavigate: (route: 'NfcScan' | 'CameraModal' | 'MemberQrcodeModal') => void;
  onSignIn: () => void;
  onShowRankInfo: () => void;
  onRequestClose?: () => void;
  /** Adds a tab that opens the list of placed orders. */
  onViewDineInOrderPlaced?: () => void;
}

const CONTENT_COMPONENTS = { preOrder: PreOrderContent, member: MemberContent, guest: GuestContent };

export function DineInBannerView(props: DineInBannerViewProps) {
  const { visible, content, onViewDineInOrderPlaced } = props;
  const Content = CONTENT_COMPONENTS[content];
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

function PreOrderContent({ canScanNfc, canScanQrCode, onNavigate }: DineInBannerViewProps) {
  const messageKey = !canScanQrCode ? 'preOrderNfc' : canScanNfc ? 'preOrder' : 'preOrderQrCode';
  const renderButton = (name: 'preOrderNfc' | 'preOrderQrCode', route: 'NfcScan' | 'CameraModal') => (
    <View style={styles().grow}>
      <Button mini fullWidth title={t(`ui.dineInBanner.buttons.${name}`)} onPress={() => onNavigate(route)} />
    </View>
  );
  return (
    <>
      <Text style={styles().message}>{t(`ui.dineInBanner.${messageKey}`)}</Text>
      {(canScanNfc || canScanQrCode) && (
        <View style={styles().row}>
          {canScanNfc && renderButton('preOrderNfc', 'NfcScan')}
          {canScanQrCode && renderButton('preOrderQrCode', 'CameraModal')}
        </View>
      )}
    </>
  );
}

function MemberContent({ rankOwner, rankName, onNavigate, onShowRankInfo }: DineInBannerViewProps) {
  return (
    <View style={styles().row}>
      <Icon name="IconMiniMemberCard" width={22} height={25} style={styles().cardIcon} />
      <View style={styles().grow}>
        {rankOwner === 'mine' && <Text style={styles().message}>{t('ui.dineInBanner.highestRank')}</Text>}
        {rankOwner === 'other' && (
          <>
            <Text style={styles().label}>{t('ui.dineInBanner.otherRank')}</Text>
            <Text style={styles().message}>{rankName}</Text>
          </>
        )}
        {rankOwner === 'none' && (
          <PressableView activeOpacity={0.9} onPress={() => onNavigate('MemberQrcodeModal')}>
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

function GuestContent({ hidesPoints, onSignIn, onRequestClose }: DineInBannerViewProps) {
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
          onPress={onSignIn}
        />
      </View>
    </>
  );
}
