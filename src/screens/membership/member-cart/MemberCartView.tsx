import { ScrollView, View } from 'react-native';
import { TextButton } from '@/components/buttons/text-button';
import { FormerPrice } from '@/components/catalogue/price-tag';
import { AcceptedPayments } from '@/components/checkout/AcceptedPayments';
import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
import { Checkbox } from '@/components/forms/checkbox';
import { FooterView } from '@/components/layout/footer-view';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import type { MemberCartSummary } from './member-cart-summary';
import styles from './styles';

export type MemberCartViewProps =
  | { status: 'loading' }
  | { status: 'failed'; failure: unknown; onRetry: () => void }
  | {
      status: 'ready';
      summary: MemberCartSummary;
      promoCode: string;
      paymentIcons: readonly string[];
      agree: boolean;
      /** A request for the cart is running, and no other may start. */
      isBusy: boolean;
      footerLoading: boolean;
      onCheckAgree: (agree: boolean) => void;
      onContinue: () => void;
      onLinkPress: (link: { url: string }) => void;
      onPressAddPromo: () => void;
      onPressRemovePromo: () => void;
    };

type Ready = Extract<MemberCartViewProps, { status: 'ready' }>;

export function MemberCartView(props: MemberCartViewProps) {
  if (props.status === 'loading') return <LoadingView />;
  const title = t('screens.memberCart.footerView.button');
  return (
    <View style={styles().screen}>
      {props.status === 'failed' ? (
        <>
          <FailureView failure={props.failure} onRetry={props.onRetry} />
          <FooterView title={title} disabled />
        </>
      ) : (
        <>
          <Cards {...props} />
          <FooterView
            title={title}
            disabled={!props.agree || props.isBusy}
            loading={props.footerLoading}
            onPress={props.onContinue}
            onDisabledPress={props.agree ? undefined : props.onContinue}
          />
        </>
      )}
    </View>
  );
}

function Cards(props: Ready) {
  const { summary } = props;
  return (
    <ScrollView>
      {summary.lines.map(({ id, title, subtitle, unitPrice, price, priceBefore }) => (
        <View key={id} style={[styles().card, styles().spaced]}>
          <Text role="heading" aria-level={2} style={styles().title}>
            {title}
          </Text>
          {subtitle ? <Text style={styles().text}>{subtitle}</Text> : null}
          <View style={styles().row}>
            <Text style={[styles().text, styles().grow]}>{unitPrice}</Text>
            {priceBefore ? <FormerPrice price={priceBefore} style={styles().struck} /> : null}
            <Text style={styles().strong}>{price}</Text>
          </View>
        </View>
      ))}
      <Promotion {...props} />
      <View style={styles().card}>
        <AcceptedPayments title={t('screens.memberCart.paymentsAccepted.title')} icons={props.paymentIcons} />
        <View style={styles().spaced}>
          {(['subtotal', 'discount', 'total'] as const).map((name) => {
            const look = name === 'total' ? styles().title : styles().text;
            return (
              <View key={name} accessible style={styles().row}>
                <Text style={[look, styles().grow]}>{t(`screens.memberCart.${name}`)}</Text>
                <Text style={look}>{summary[name]}</Text>
              </View>
            );
          })}
        </View>
      </View>
      <View style={styles().card}>
        <Checkbox
          value={props.agree}
          htmlLabel={{ html: t('screens.memberCart.agreeTerms'), onLinkPress: props.onLinkPress }}
          onValueChange={props.onCheckAgree}
        />
      </View>
    </ScrollView>
  );
}

function Promotion({ promoCode, isBusy, onPressAddPromo, onPressRemovePromo }: Ready) {
  if (!promoCode) {
    return (
      <TextButton
        title={t('screens.memberCart.textButton.addPromoCode')}
        disabled={isBusy}
        onPress={onPressAddPromo}
        style={[styles().card, styles().addPromo]}
        textStyle={styles().promo}
      />
    );
  }
  return (
    <View style={[styles().card, styles().spaced]}>
      <View style={styles().row}>
        <Text role="heading" aria-level={2} style={[styles().promo, styles().grow]}>
          {t('screens.memberCart.title.promotion')}
        </Text>
        <TextButton
          title={t('screens.memberCart.textButton.remove')}
          disabled={isBusy}
          hitSlop={14}
          onPress={onPressRemovePromo}
          textStyle={styles().remove}
        />
      </View>
      <Text style={styles().text}>{promoCode}</Text>
    </View>
  );
}
