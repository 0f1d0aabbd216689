/*
 * Shows controls for choosing, rating and confirming, with state shared between samples so that
 * one press can reveal several appearances at once. Ticking, expanding, selecting and rating each
 * have their own state in the section, and the controls receive the current value and report
 * changes back. Labels come from existing translations of the app.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { TouchableRow } from '@/components/buttons/touchable-row';
import { Checkbox } from '@/components/forms/checkbox';
import { RadioButton } from '@/components/forms/radio-button';
import { StarRatingView } from '@/components/forms/star-rating-view';
import { Switch } from '@/components/forms/switch/Switch';
import { Tick } from '@/components/forms/tick';
import { Collapsible } from '@/components/layout/collapsible/Collapsible';
import { FooterView } from '@/components/layout/footer-view';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import { Sample } from '../Sample';

/**
 * The const assertion keeps the literal types that the style props demand.
 */
const rowStyle = { flexDirection: 'row', alignItems: 'center', gap: 24 } as const;
/**
 * The negative margin widens a sample by 16 on both sides, for components that are shown from edge
 * to edge.
 */
const fullWidthStyle = { marginHorizontal: -16 };

export function ChoicesSection() {
  // Drives the first Tick and all four checkboxes. Clearing it also makes the checkbox with links
  // show its required error, and the disabled and read-only ones follow the value although they
  // have no change handler. The second Tick receives no value and ignores changes.
  const [isTicked, setTicked] = useState(true);
  // The switch shows this value directly, while Collapsible expects the opposite, hence the
  // negation there.
  const [isExpanded, setExpanded] = useState(true);
  // Shared by the first two radio buttons and the three rows. Pressing the second row sets 1,
  // which also selects "Choice 2" above. The third row has index 2 and is disabled, so its press
  // handler is not meant to make the radio pair lose its selection.
  const [selectedIndex, setSelectedIndex] = useState(0);
  // Belongs to the editable rating, which starts at 3 stars. The read-only one has a fixed 3.5 to
  // show a half step.
  const [rating, setRating] = useState(3);
  // The rows use their index to vary the content: row 0 has a subtitle and no image, while rows 1
  // and 2 have an empty image object and no subtitle. The colours double as keys, so they must
  // stay distinct.
  return (
    <>
      <Sample name="Tick">
        <Tick
          value={isTicked}
          label={t('ui.deliveryAddressText.default.delivery')}
          onValueChange={setTicked}
        />
        <Tick label={t('ui.deliveryAddressText.default.billing')} onValueChange={() => {}} />
      </Sample>
      <Sample name="Checkbox: default, with links and an error, disabled, read-only" style={{ gap: 12 }}>
        <Checkbox value={isTicked} label={t('ui.shop.main_shop')} onValueChange={setTicked} />
        <Checkbox
          value={isTicked}
          htmlLabel={{ html: t('screens.register.formField.metaUserAgreementTerms.htmlLabel') }}
          errors={isTicked ? null : t('screens.register.formField.metaUserAgreementTerms.errors.required')}
          onValueChange={setTicked}
        />
        <Checkbox value={isTicked} disabled label={t('ui.shop.second_shop')} />
        <Checkbox value={isTicked} readOnly label={t('ui.shop.second_shop')} />
      </Sample>
      <Sample name="Collapsible, controlled by a Switch" style={{ gap: 12 }}>
        <Switch
          value={isExpanded}
          label={t('screens.memberQrcode.defaultOpenSetting')}
          onValueChange={setExpanded}
        />
        <Collapsible collapsed={!isExpanded}>
          <Text>{t('screens.cart.emptyScreen.subtitle')}</Text>
        </Collapsible>
      </Sample>
      <Sample name="RadioButton: enabled, disabled" style={rowStyle}>
        {[0, 1].map((index) => (
          <RadioButton
            key={index}
            aria-label={`Choice ${index + 1}`}
            selected={index === selectedIndex}
            onChange={() => setSelectedIndex(index)}
          />
        ))}
        <RadioButton selected disabled />
        <RadioButton disabled />
      </Sample>
      <Sample name="TouchableRow" style={fullWidthStyle}>
        {['#000000', '#f5f5f5', '#d0021b'].map((hexValue, index) => (
          <TouchableRow
            key={hexValue}
            role="radio"
            aria-checked={index === selectedIndex}
            title={t('ui.shop.main_shop')}
            subtitle={index ? undefined : t('ui.shop.second_shop')}
            image={index ? {} : undefined}
            hexValue={hexValue}
            disabled={index === 2}
            onPress={() => setSelectedIndex(index)}
            RowAccessoryComponent={<RadioButton selected={index === selectedIndex} />}
          />
        ))}
      </Sample>
      <Sample name="StarRatingView: read-only, editable" style={{ gap: 16 }}>
        <StarRatingView value={3.5} label="3.5" />
        <StarRatingView value={rating} size={32} onPress={setRating} />
      </Sample>
      <Sample name="FooterView" style={fullWidthStyle}>
        <FooterView title={t('ui.footerView.title')} onPress={() => {}} />
        <View style={{ height: 16 }} />
        <FooterView disabled title={t('ui.footerView.title')} />
      </Sample>
    </>
  );
}
