import { useEffect, useState } from 'react';
import { createCouponTokenByTokenTransfer, createCouponTokenShare } from '@/api/endpoints/coupons';
import { notifyOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import { useVerifiedWrite } from '@/components/coupons/use-verified-write';
import { useAction, useRecordAction } from '@/components/hooks/action';
import { useShare } from '@/components/hooks/use-share';
import { addCouponTokenAction } from '@/core/actions';
import { type ApiError, isNotFound, type SourceError } from '@/core/api-error';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import type { CouponToken } from '@/core/records';
import { useAppDispatch } from '@/core/store';
import { alertErrorMessage } from '@/helpers/errors';
import { couponShareLink, couponTransferLink } from './coupon-links';
import type { ShownToken } from './token-rules';
import { findOwnToken, useTokenTransfer } from './token-writes';

const ALREADY_SHARED = 120111;
/** The share sheet takes a moment to appear, and a second press would open it twice. */
const SHARE_PAUSE = 1000;

const wasSharedBefore = (failure: unknown) =>
  (failure as ApiError | undefined)?.CouponToken?.some(({ code }: SourceError) => code === ALREADY_SHARED);

/** Sending, withdrawing and accepting a gift, and sharing the public link. */
export function useGift(
  couponToken: ShownToken,
  setCouponToken: (token: ShownToken) => void,
  readAgain: () => Promise<unknown>,
  link: { token?: string; transfer?: string },
) {
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  const openShareSheet = useShare();
  const transferToken = useTokenTransfer();
  const sendAcceptance = useVerifiedWrite<CouponToken>();

  function follow(token: CouponToken) {
    setCouponToken(token);
    notifyOwnedCouponsChanged();
  }

  const send = (title: string, url: string) =>
    void openShareSheet({ message: `${title} \n${url}`, title, subject: title });
  const transfer = (token: ShownToken) =>
    send(t('screens.couponTokenDetail.transferOut.message'), couponTransferLink(token));

  async function accept() {
    try {
      const acceptance = { token: link.token ?? '', actionType: 'transfer_in', transferToken: link.transfer };
      const accepted = await sendAcceptance(
        async () => (await createCouponTokenByTokenTransfer(acceptance)).couponToken,
        async () => {
          const current = await findOwnToken(couponToken);
          return current && 'userAlias' in current ? current : undefined;
        },
      );
      dispatch(addCouponTokenAction({ couponToken: accepted }));
      follow(accepted);
      // The gift link holds the coupon's token, which should not stay in the URL or the history.
      if (navigator.isFocused()) navigator.replace('CouponTokenDetail', { couponTokenId: accepted.id });
    } catch (failure) {
      if (!isNotFound(failure)) throw failure;
      await readAgain().catch(() => {});
      const texts = 'screens.couponTokenDetail.modalDialog.transferInNotFound';
      navigator.navigate('ModalDialog', {
        title: t(`${texts}.title`),
        html: t(`${texts}.html`),
        text: t(`${texts}.text`),
        buttons: [{ text: t(`${texts}.buttons.dismiss`), onPress: () => navigator.navigate('AccountHome') }],
      });
    }
  }

  const [act, isTransferring] = useRecordAction(
    async (actionType: 'transfer_out' | 'transfer_undo' | 'transfer_in') => {
      if (actionType === 'transfer_in') return accept();
      const token = await transferToken(couponToken, actionType);
      follow(token);
      if (actionType === 'transfer_out') transfer(token);
    },
    async () => void (await readAgain()),
  );

  const [isPaused, setPaused] = useState(false);
  useEffect(() => {
    if (!isPaused) return;
    const timer = setTimeout(() => setPaused(false), SHARE_PAUSE);
    return () => clearTimeout(timer);
  }, [isPaused]);

  const [onShare, isMarking] = useAction(async () => {
    const url = couponShareLink(couponToken);
    await createCouponTokenShare({ id: couponToken.id ?? 0 }).then(
      (reply) => follow(reply.couponToken),
      (failure) => {
        if (!wasSharedBefore(failure)) alertErrorMessage(failure);
      },
    );
    setPaused(true);
    send(t('screens.couponTokenDetail.share.message'), url);
  });

  return {
    isTransferring,
    isShareInProgress: isMarking || isPaused,
    onTransferOut: () => act('transfer_out'),
    onTransferUndo: () => act('transfer_undo'),
    onTransferIn: () => act('transfer_in'),
    onResendTransferToken() {
      if (couponToken.transferToken) transfer(couponToken);
    },
    onShare: () => onShare(),
  };
}

export type Gift = ReturnType<typeof useGift>;
