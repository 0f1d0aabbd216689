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
  isWhatsappVerificationEnabled,
  verifyViaWhatsapp,
  wasCodeSentRecently,
} from '@/services/account/verification';
import { track } from '@/services/analytics/track';
import {
  type ContactField,
  type FormValues,
  formatRecipient,
  needsVerificationCode,
  type UserField,
  VERIFICATION_FIELD_NAMES,
} from './user-fields';
import { createUserRules, type FieldTexts } from './user-rules';

interface UserFormOptions {
  fields: readonly UserField[];
  texts: FieldTexts;
  requiresPhoneOrEmail: boolean;
  /**
   * Whether to hide the verification code field and its send button if the phone number or e-mail address
   * doesn't have to be verified.
   */
  hidesUnneededCodeFields?: boolean;
  /** The titles of the SMS button. Only used if WhatsApp verification is disabled. */
  smsButtonTitles?: Pick<SendButton, 'textSend' | 'textResend'>;
  onSubmit: (values: FormValues) => unknown;
}

const CONTACT_FIELDS = ['phone', 'email'] as const;

/** Manages the form with a customer's details, including the buttons that send verification codes. */
export function useUserForm({
  fields,
  texts,
  requiresPhoneOrEmail,
  hidesUnneededCodeFields,
  smsButtonTitles,
  onSubmit,
}: UserFormOptions) {
  const scope = useRequestScope();
  const [smsRecipient, setSmsRecipient] = useState<string>();
  const hasWhatsappTokenRef = useRef(false);

  function isUnneededCodeField(name: string, values: FormValues) {
    const contactField = CONTACT_FIELDS.find(
      (item) =>
        VERIFICATION_FIELD_NAMES[item].button === name || VERIFICATION_FIELD_NAMES[item].code === name,
    );
    const field = contactField && fields.find((item) => item.name === contactField);
    return Boolean(field && !needsVerificationCode(field, values));
  }

  const form = useFieldForm({
    fields: fields.map((field) => {
      const contactField = CONTACT_FIELDS.find((item) => item === field.name);
      return contactField ? { ...field, onChange: (value) => clearOutdatedCode(contactField, value) } : field;
    }),
    rules: () => createUserRules(fields, texts, requiresPhoneOrEmail),
    isHidden: hidesUnneededCodeFields ? isUnneededCodeField : undefined,
    record: 'user',
    onSubmit,
  });
  const phone = formatRecipient(form.values.phone);
  const email = formatRecipient(form.values.email);

  function setWhatsappToken(token: string) {
    hasWhatsappTokenRef.current = token !== '';
    form.setValue('token', token);
  }

  function clearWhatsappToken() {
    if (hasWhatsappTokenRef.current) setWhatsappToken('');
  }

  /**
   * Clears the verification code if the customer changes the phone number or e-mail address to which it was
   * sent.
   */
  function clearOutdatedCode(contact: ContactField, value: FormValues[string]) {
    const { code } = VERIFICATION_FIELD_NAMES[contact];
    if (!form.values[code] || formatRecipient(value) === formatRecipient(form.values[contact])) return;
    if (contact === 'phone') hasWhatsappTokenRef.current = false;
    form.setValue(code, '');
  }

  function showCodeField() {
    clearWhatsappToken();
    setSmsRecipient(phone);
  }

  /**
   * Returns a press handler that sends a verification code. If sending fails, shows the error below the phone
   * or e-mail field.
   */
  const createSendHandler = (contact: ContactField, send: () => Promise<void>) => () => {
    Keyboard.dismiss();
    form.setErrors({});
    if (contact === 'phone') track('trackResendSmsCodeClick', { phone });
    else track('trackResendEmailCodeClick', { email });
    send().catch(
      (failure) => failure && form.setErrors({ [contact]: stripHtml(handleErrorMsg(failure), ' ') }),
    );
  };

  const smsButton: SendButton = {
    from: getResendInterval('sms'),
    onPress: createSendHandler('phone', async () => {
      try {
        await AccountService.getToken({ type: 'sms', value: phone }, scope);
      } catch (failure) {
        // Show the code field if an SMS may have been sent despite the failure, for example after a timeout.
        if (!isRejectedByServer(failure) || wasCodeSentRecently('sms', failure)) showCodeField();
        throw failure;
      }
      showCodeField();
      alertCodeSent();
    }),
  };
  const whatsappButton: SendButton = {
    from: getResendInterval('sms'),
    textSend: t('screens.register.button.whatsAppTokenSend'),
    textResend: t('screens.register.button.whatsAppTokenResend'),
    onPress: createSendHandler('phone', () => {
      setSmsRecipient(undefined);
      return verifyViaWhatsapp(phone, setWhatsappToken, scope);
    }),
  };
  const smsFallbackButton: SendButton = {
    ...smsButton,
    isLink: true,
    textSend: t('screens.register.button.smsTokenSend'),
    textResend: t('screens.register.button.smsTokenResend'),
  };
  const emailButton: SendButton = {
    from: getResendInterval('email'),
    onPress: createSendHandler('email', async () => {
      await AccountService.getToken({ type: 'email', value: email }, scope);
      alertCodeSent();
    }),
  };

  // WhatsApp verification needs no typed code, so hide the code field until an SMS has been sent. Until then,
  // show the errors of the code field below the send buttons.
  const hiddenCodeField =
    isWhatsappVerificationEnabled() && smsRecipient !== phone
      ? form.fields.find(({ name }) => name === 'token')
      : undefined;

  const visibleFields = form.fields.flatMap((field): FieldProps | [] => {
    if (field === hiddenCodeField) return [];
    if (field.name === 'emailTokenButton') return { ...field, value: email, sendButtons: [emailButton] };
    if (field.name !== 'smsTokenButton') return field;
    const sendButtons = isWhatsappVerificationEnabled()
      ? [whatsappButton, smsFallbackButton]
      : [{ ...smsButton, ...smsButtonTitles }];
    return {
      ...field,
      value: phone,
      sendButtons,
      errors: hiddenCodeField?.errors,
      ref: hiddenCodeField?.ref,
    };
  });

  return { ...form, fields: visibleFields };
}
