/*
 * Draws the page of one store, or a status page while there is no store to show. Some of the
 * content comes from the store's description, which is HTML: helpers extract the phone link, the
 * opening hours and the article from it. Presses go to the callbacks from the controller.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { type LoadingOrFailedProps, StatusView } from '@/components/feedback/status-view';
import { HrLine } from '@/components/layout/hr-line';
import { Text } from '@/components/layout/text';
import CarouselController from '@/components/lists/carousel';
import { HTMLView } from '@/components/media/html-view';
import { Icon } from '@/components/media/icon';
import { ImageBase64 } from '@/components/media/image-base64';
import { StoreAddress } from '@/components/stores/store-address';
import { type StoreActions, StoreButtons } from '@/components/stores/store-buttons';
import { t } from '@/core/locale';
import type { Store } from '@/core/records';
import { escapeHtml, getStoreInfoFromDescription, getTextFromHtml } from '@/helpers/html';
import { useWindow } from '@/platform/window';
import styles from './styles';

/**
 * `status` decides which other props exist, so the store and its callbacks can be read only after
 * a check for "ready".
 */
export type StoreDetailViewProps =
  | LoadingOrFailedProps
  | { status: 'empty' }
  | {
      /**
       * The props of this member are also the props of `StorePage`, which extracts them by this
       * status.
       */
      status: 'ready';
      store: Store;
      /**
       * A ratio as text, such as "2:3".
       */
      bannerRatio: string;
      linkToMap: boolean;
      reservationDetailLoading: boolean;
      actions: StoreActions;
      /**
       * Gets the number as the store's data has it, possibly with spaces or a "tel:" prefix. The
       * receiver has to normalise it.
       */
      onPhonePress: (phone: string) => void;
    };

export function StoreDetailView(props: StoreDetailViewProps) {
  // The check narrows the props: past this line, only the loading, failed and empty states are
  // left for `StatusView`.
  if (props.status === 'ready') return <StorePage {...props} />;
  return <StatusView {...props} emptyTitle={t('screens.storeDetail.emptyScreen.title')} />;
}

function StorePage(props: Extract<StoreDetailViewProps, { status: 'ready' }>) {
  const { store, bannerRatio, linkToMap, reservationDetailLoading, actions, onPhonePress } = props;
  const { insets } = useWindow();
  const { description } = store;
  // Only the first phone entry of the description is used.
  const [phoneLink] = getStoreInfoFromDescription('phone', description);
  // Takes the first source that isn't empty: the link in the description, then the formatted
  // number, then the plain one. `||` also skips empty strings, which `??` would keep. If all three
  // are empty, the page has no phone row.
  const phone = phoneLink?.url || store.phoneData?.formatted || store.phone;
  // Puts the hours on one line: "Mon 10:00<br/>Tue 11:00" becomes "Mon 10:00 Tue 11:00". The
  // pattern accepts "<br>", "<br/>" and "<br />" in either case.
  const openingHours = getTextFromHtml(description, 'time')?.replace(/<br\s*\/?>/gi, ' ');
  const article = getTextFromHtml(description, 'article');

  // The phone label goes through `HTMLView`. The link's content is already HTML, but a plain
  // number is text, so it loses its "tel:" prefix and is escaped first. The bottom inset is
  // padding inside the scroll view, so the last content can scroll clear of the screen's edge.
  return (
    <ScrollView style={styles().screen} contentContainerStyle={{ paddingBottom: insets.bottom }}>
      <CarouselController
        images={(store.bannerImages ?? []).map(({ versions }) => versions?.mobileLarge ?? '')}
        ratio={bannerRatio}
        resizeMode="contain"
      />
      <View style={styles().page}>
        <View style={styles().nameRow}>
          <ImageBase64 uri={store.meta?.brandLogo || store.iconDataUri} width={54} height={51} />
          <Text role="heading" style={styles().name}>
            {store.name}
          </Text>
        </View>
        <InfoRow icon="IconLocation">
          <StoreAddress store={store} linkToMap={linkToMap} />
        </InfoRow>
        {phone ? (
          <InfoRow icon="IconPhone">
            <PressableView role="link" activeOpacity={0.5} onPress={() => onPhonePress(phone)}>
              <HTMLView html={phoneLink?.content || escapeHtml(phone.replace(/^tel:/, ''))} />
            </PressableView>
          </InfoRow>
        ) : null}
        <InfoRow icon="IconClock">
          <HTMLView html={escapeHtml(t('screens.storeDetail.openHours'))} />
          <HTMLView html={openingHours} />
        </InfoRow>
        <StoreButtons
          {...actions}
          store={store}
          screen="storeDetail"
          isBookingPageLoading={reservationDetailLoading}
          style={styles().buttons}
          buttonProps={{ fullWidth: true }}
        />
        <HrLine style={styles().divider} />
        {article ? <HTMLView html={article} /> : null}
      </View>
    </ScrollView>
  );
}

/**
 * Puts an icon beside content of any height. The content takes the rest of the row's width.
 */
function InfoRow({ icon, children }: { icon: string; children: ReactNode }) {
  return (
    <View style={styles().row}>
      <View style={styles().iconBox}>
        <Icon name={icon} width={15} style={styles().icon} />
      </View>
      <View style={styles().rowContent}>{children}</View>
    </View>
  );
}
