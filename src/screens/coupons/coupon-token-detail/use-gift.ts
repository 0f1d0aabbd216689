/*
 * Handles a customer's gift actions on one coupon token, and the sharing of the coupon's public
 * link. Sending and withdrawing a gift go through one action, which writes the transfer and passes
 * the returned token to the caller's state. Accepting enters through the same action but takes its
 * own path, because it must also add the token to the store and replace the route. A successful
 * write updates the screen through `setCouponToken` and then announces that the owned coupons
 * changed. Sharing the public link is a separate action with its own short lock on the button.
 */
import { useEffect, useState } from 'react';
import { createCouponTokenByTokenTransfer, createCouponTokenShare } from '@/api/endpoints/coupons';
import { notifyOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import { useAction, useRecordAction } from '@/components/hooks/action';
import { useShare } from '@/components/hooks/use-share';
import { useVerifiedWrite } from '@/components/hooks/use-verified-write';
import { addCouponTokenAction } from '@/core/actions';
import { type ApiError, isNotFound, type SourceError } from '@/core/api-error';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import type { CouponToken } from '@/core/records';
import { useAppDispatch } from '@/core/store';
import { alertErrorMessage } from '@/helpers/errors';
import { couponShareLink, couponTransferLink } from './coupon-links';
import type { PartialToken } from './token-rules';
import { findOwnToken, useTokenTransfer } from './token-writes';

const ALREADY_SHARED_ERROR_CODE = 120111;
/** Milliseconds that the share button stays disabled. A second press would open another share sheet. */
const SHARE_BUTTON_DELAY = 1000;

/**
 * A failure without a `CouponToken` list gives undefined here, which counts as not shared before,
 * so the customer sees the error.
 */
const wasSharedBefore = (failure: unknown) =>
  (failure as ApiError | undefined)?.CouponToken?.some(
    ({ code }: SourceError) => code === ALREADY_SHARED_ERROR_CODE,
  );

/** Lets the customer send, withdraw and accept a gift, and share the coupon's public link. */
export function useGift(
  couponToken: PartialToken,
  setCouponToken: (token: PartialToken) => void,
  reloadToken: () => Promise<unknown>,
  giftLink: { token?: string; transfer?: string },
) {
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  const openShareSheet = useShare();
  const transferToken = useTokenTransfer();
  const sendAcceptance = useVerifiedWrite<CouponToken>();

  function updateToken(token: CouponToken) {
    setCouponToken(token);
    notifyOwnedCouponsChanged();
  }

  // The share sheet's promise is dropped, so the calling action can end while the sheet is still
  // open.
  const shareLink = (title: string, url: string) =>
    void openShareSheet({ message: `${title} \n${url}`, title, subject: title });
  const shareGiftLink = (token: PartialToken) =>
    shareLink(t('screens.couponTokenDetail.transferOut.message'), couponTransferLink(token));

  async function acceptGift() {
    try {
      const acceptance = {
        token: giftLink.token ?? '',
        actionType: 'transfer_in',
        transferToken: giftLink.transfer,
      };
      const acceptedToken = await sendAcceptance(
        async () => (await createCouponTokenByTokenTransfer(acceptance)).couponToken,
        async () => {
          const currentToken = await findOwnToken(couponToken);
          // Tests for the key and not its value, so a token whose `userAlias` is null still
          // counts. A token without the key gives undefined, the same result as finding no token.
          return currentToken && 'userAlias' in currentToken ? currentToken : undefined;
        },
      );
      // The list of owned coupons takes locally added tokens from the store, so it can show the
      // gift before its next page has loaded.
      dispatch(addCouponTokenAction({ couponToken: acceptedToken }));
      updateToken(acceptedToken);
      // Replace the gift link's route, so that the gift's token doesn't stay in the URL or the browser
      // history.
      if (navigator.isFocused()) navigator.replace('CouponTokenDetail', { couponTokenId: acceptedToken.id });
    } catch (failure) {
      // Other failures go on to the calling action. A missing gift is handled here with a dialog,
      // so that action ends normally.
      if (!isNotFound(failure)) throw failure;
      // A failed reload is ignored, because the dialog must appear either way.
      await reloadToken().catch(() => {});
      const keyPrefix = 'screens.couponTokenDetail.modalDialog.transferInNotFound';
      navigator.navigate('ModalDialog', {
        title: t(`${keyPrefix}.title`),
        html: t(`${keyPrefix}.html`),
        text: t(`${keyPrefix}.text`),
        buttons: [
          { text: t(`${keyPrefix}.buttons.dismiss`), onPress: () => navigator.navigate('AccountHome') },
        ],
      });
    }
  }

  const [changeTransfer, isTransferring] = useRecordAction(
    async (actionType: 'transfer_out' | 'transfer_undo' | 'transfer_in') => {
      if (actionType === 'transfer_in') return acceptGift();
      const token = await transferToken(couponToken, actionType);
      updateToken(token);
      // Builds the link from the returned token, because `couponToken` still holds the state from
      // before the transfer.
      if (actionType === 'transfer_out') shareGiftLink(token);
    },
    async () => void (await reloadToken()),
  );

  const [isShareDisabled, setShareDisabled] = useState(false);
  useEffect(() => {
    if (!isShareDisabled) return;
    const timer = setTimeout(() => setShareDisabled(false), SHARE_BUTTON_DELAY);
    return () => clearTimeout(timer);
  }, [isShareDisabled]);

  const [onShare, isSharing] = useAction(async () => {
    const url = couponShareLink(couponToken);
    // Both outcomes are handled here, so the link is shared even if the request fails.
    await createCouponTokenShare({ id: couponToken.id ?? 0 }).then(
      (response) => updateToken(response.couponToken),
      (failure) => {
        if (!wasSharedBefore(failure)) alertErrorMessage(failure);
      },
    );
    // Set before the action ends, so that `isShareInProgress` stays true while `isSharing` gives
    // way to the timed lock.
    setShareDisabled(true);
    shareLink(t('screens.couponTokenDetail.share.message'), url);
  });

  return {
    isTransferring,
    isShareInProgress: isSharing || isShareDisabled,
    onTransferOut: () => changeTransfer('transfer_out'),
    onTransferUndo: () => changeTransfer('transfer_undo'),
    onTransferIn: () => changeTransfer('transfer_in'),
    // Shares the link of the existing transfer again without a request. Without a transfer token,
    // a press does nothing.
    onResendTransferToken() {
      if (couponToken.transferToken) shareGiftLink(couponToken);
    },
    onShare: () => onShare(),
  };
}

export type GiftActions = ReturnType<typeof useGift>;
