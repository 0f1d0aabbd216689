import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { isRejectedByServer } from '@/api/error';
import { useRequestScope } from '@/api/scope';
import type { FieldProps, SendButton } from '@/components/forms/field';
import { useFieldForm } from '@/components/forms/field-form';
import { t } from '@/core/locale';
import { handleErrorMsg } from '@/helpers/errors';
import { stripHtml } from '@/helpers/html';
import { AccountService } from '@/services/account/account-service';
import {
  alertCodeSent,
  getResendInterval,
  isWhatsappEnabled,
  verifyViaWhatsapp,
  wasCodeSentRecently,
} from '@/services/account/verification';
import { track } from '@/services/analytics/track';
import {
  type Contact,
  type FormValues,
  getRecipient,
  needsCode,
  type UserField,
  VERIFIED,
} from './user-fields';
import { createUserRules, type FieldTexts } from './user-rules';

interface Options {
  fields: readonly UserField[];
  texts: FieldTexts;
  /** One of phone and e-mail must be given. */
  requiresAnyContact: boolean;
  /** Shows the verification rows only while their phone number or e-mail address needs a code. */
  hidesUnneededCodes?: boolean;
  /** The titles of the SMS button when it is the only one. */
  smsTitles?: Pick<SendButton, 'textSend' | 'textResend'>;
  onSubmit: (values: FormValues) => unknown;
}

const CONTACTS = ['phone', 'email'] as const;

/** The form of a customer's details, with the buttons that request codes for phone and e-mail. */
export function useUserForm({
  fields,
  texts,
  requiresAnyContact,
  hidesUnneededCodes,
  smsTitles,
  onSubmit,
}: Options) {
  const scope = useRequestScope();
  const [smsSentTo, setSmsSentTo] = useState<string>();
  const holdsWhatsappToken = useRef(false);

  function isIdleCodeRow(name: string, values: FormValues) {
    const contact = CONTACTS.find((one) => VERIFIED[one].button === name || VERIFIED[one].code === name);
    const field = contact && fields.find((one) => one.name === contact);
    return Boolean(field && !needsCode(field, values));
  }

  const form = useFieldForm({
    fields: fields.map((field) => {
      const contact = CONTACTS.find((one) => one === field.name);
      return contact ? { ...field, onChange: (value) => dropCode(contact, value) } : field;
    }),
    rules: () => createUserRules(fields, texts, requiresAnyContact),
    isHidden: hidesUnneededCodes ? isIdleCodeRow : undefined,
    record: 'user',
    onSubmit,
  });
  const phone = getRecipient(form.values.phone);
  const email = getRecipient(form.values.email);

  function setWhatsappToken(token: string) {
    holdsWhatsappToken.current = token !== '';
    form.setValue('token', token);
  }

  function dropWhatsappToken() {
    if (holdsWhatsappToken.current) setWhatsappToken('');
  }

  /** A code is good for one recipient only, and the next one needs an empty field. */
  function dropCode(contact: Contact, value: FormValues[string]) {
    const { code } = VERIFIED[contact];
    if (!form.values[code] || getRecipient(value) === getRecipient(form.values[contact])) return;
    if (contact === 'phone') holdsWhatsappToken.current = false;
    form.setValue(code, '');
  }

  function showCodeField() {
    dropWhatsappToken();
    setSmsSentTo(phone);
  }

  /** A failure is shown under the field to which the code was to go. */
  const sending = (contact: Contact, send: () => Promise<void>) => () => {
    Keyboard.dismiss();
    form.setErrors({});
    if (contact === 'phone') track('trackResendSmsCodeClick', { phone });
    else track('trackResendEmailCodeClick', { email });
    send().catch(
      (failure) => failure && form.setErrors({ [contact]: stripHtml(handleErrorMsg(failure), ' ') }),
    );
  };

  const sms: SendButton = {
    from: getResendInterval('sms'),
    onPress: sending('phone', async () => {
      try {
        await AccountService.getToken({ type: 'sms', value: phone }, scope);
      } catch (failure) {
        // An SMS may be on its way all the same, and its code needs a field.
        if (!isRejectedByServer(failure) || wasCodeSentRecently('sms', failure)) showCodeField();
        throw failure;
      }
      showCodeField();
      alertCodeSent();
    }),
  };
  const whatsapp: SendButton = {
    from: getResendInterval('sms'),
    textSend: t('screens.register.button.whatsAppTokenSend'),
    textResend: t('screens.register.button.whatsAppTokenResend'),
    onPress: sending('phone', () => {
      setSmsSentTo(undefined);
      return verifyViaWhatsapp(phone, setWhatsappToken, scope);
    }),
  };
  const smsInstead: SendButton = {
    ...sms,
    isLink: true,
    textSend: t('screens.register.button.smsTokenSend'),
    textResend: t('screens.register.button.smsTokenResend'),
  };
  const mail: SendButton = {
    from: getResendInterval('email'),
    onPress: sending('email', async () => {
      await AccountService.getToken({ type: 'email', value: email }, scope);
      alertCodeSent();
    }),
  };

  // A WhatsApp token is never typed, so the code field waits for an SMS and the buttons show its error meanwhile.
  const unseenCode =
    isWhatsappEnabled() && smsSentTo !== phone ? form.fields.find(({ name }) => name === 'token') : undefined;

  const rows = form.fields.flatMap((field): FieldProps | [] => {
    if (field === unseenCode) return [];
    if (field.name === 'emailTokenButton') return { ...field, value: email, sendButtons: [mail] };
    if (field.name !== 'smsTokenButton') return field;
    const sendButtons = isWhatsappEnabled() ? [whatsapp, smsInstead] : [{ ...sms, ...smsTitles }];
    return { ...field, value: phone, sendButtons, errors: unseenCode?.errors, ref: unseenCode?.ref };
  });

  return { ...form, fields: rows };
}
