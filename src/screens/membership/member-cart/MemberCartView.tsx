import { ScrollView, View } from 'react-native';
import { TextButton } from '@/components/buttons/text-button';
import { OriginalPrice } from '@/components/catalogue/price-tag';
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
      /** Whether a cart request is in progress. The buttons are disabled in the meantime. */
      isBusy: boolean;
      footerLoading: boolean;
      onCheckAgree: (agree: boolean) => void;
      onContinue: () => void;
      onLinkPress: (link: { url: string }) => void;
      onPressAddPromo: () => void;
      onPressRemovePromo: () => void;
    };

type ReadyProps = Extract<MemberCartViewProps, { status: 'ready' }>;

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
          <CartDetails {...props} />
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

function CartDetails(props: ReadyProps) {
  const { summary } = props;
  return (
    <ScrollView>
      {summary.lines.map(({ id, title, subtitle, unitPrice, price, originalPrice }) => (
        <View key={id} style={[styles().card, styles().spacedContent]}>
          <Text role="heading" aria-level={2} style={styles().title}>
            {title}
          </Text>
          {subtitle ? <Text style={styles().text}>{subtitle}</Text> : null}
          <View style={styles().row}>
            <Text style={[styles().text, styles().grow]}>{unitPrice}</Text>
            {originalPrice ? (
              <OriginalPrice price={originalPrice} style={styles().originalPriceText} />
            ) : null}
            <Text style={styles().priceText}>{price}</Text>
          </View>
        </View>
      ))}
      <PromoCodeCard {...props} />
      <View style={styles().card}>
        <AcceptedPayments title={t('screens.memberCart.paymentsAccepted.title')} icons={props.paymentIcons} />
        <View style={styles().spacedContent}>
          {(['subtotal', 'discount', 'total'] as const).map((name) => {
            const textStyle = name === 'total' ? styles().title : styles().text;
            return (
              <View key={name} accessible style={styles().row}>
                <Text style={[textStyle, styles().grow]}>{t(`screens.memberCart.${name}`)}</Text>
                <Text style={textStyle}>{summary[name]}</Text>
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

function PromoCodeCard({ promoCode, isBusy, onPressAddPromo, onPressRemovePromo }: ReadyProps) {
  if (!promoCode) {
    return (
      <TextButton
        title={t('screens.memberCart.textButton.addPromoCode')}
        disabled={isBusy}
        onPress={onPressAddPromo}
        style={[styles().card, styles().addPromoButton]}
        textStyle={styles().promoText}
      />
    );
  }
  return (
    <View style={[styles().card, styles().spacedContent]}>
      <View style={styles().row}>
        <Text role="heading" aria-level={2} style={[styles().promoText, styles().grow]}>
          {t('screens.memberCart.title.promotion')}
        </Text>
        <TextButton
          title={t('screens.memberCart.textButton.remove')}
          disabled={isBusy}
          hitSlop={14}
          onPress={onPressRemovePromo}
          textStyle={styles().removeButtonText}
        />
      </View>
      <Text style={styles().text}>{promoCode}</Text>
    </View>
  );
}
