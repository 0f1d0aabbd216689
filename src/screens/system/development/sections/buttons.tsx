/*
 * Shows the button components in their visual states, grouped into captioned samples. Most presses
 * do nothing; two pieces of local state let the SMS and favourite buttons react, so that both of
 * their appearances can be seen. One table of variants feeds the enabled and the disabled group,
 * which keeps the two comparable.
 */
import { useState } from 'react';
import {
  Button,
  CartButton,
  CountDownButton,
  FavouriteButton,
  FilterButton,
  ForceUpgradeButton,
  HeaderAddButton,
  HeaderBackButton,
  HeaderCloseButton,
  HeaderSearchButton,
  HeaderTextButton,
  ReadMoreButton,
  ShareButton,
  SortByButton,
  TextButton,
} from '@/components/buttons';
import { SendSmsButton } from '@/components/buttons/send-sms-button';
import { color } from '@/theme';
import { Sample } from '../Sample';

/**
 * This style holds just a number, so it needs no const assertion, unlike the row style below.
 */
const columnStyle = { gap: 8 };
/**
 * Without the const assertion, 'row' and 'wrap' would widen to string, which the style types do
 * not accept.
 */
const rowStyle = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 } as const;
/**
 * The key becomes part of the title, and the value is spread into Button after the shared props,
 * so a variant could override title or onPress. For example, apple renders "Button apple" with its
 * icon. A new entry appears in both the enabled and the disabled sample.
 */
const buttonVariants = {
  filled: {},
  secondary: { secondary: true },
  tertiary: { tertiary: true },
  outlined: { outlined: true },
  facebook: { facebook: true, iconName: 'IconFacebookLogo' },
  apple: { apple: true, iconName: 'IconAppleLogo' },
};

export function ButtonsSection() {
  // Each press of SendSmsButton flips this flag, so the button alternates between its states
  // before and after sending without any SMS request from this section.
  const [isCodeSent, setCodeSent] = useState(false);
  // The two favourite buttons show this value and its opposite, so one of them is always filled in
  // while the other is not. Pressing either swaps both.
  const [favourited, setFavourited] = useState(true);
  // Stands in as the handler where a press needs no visible result.
  const noop = () => {};
  return (
    <>
      <Sample name="Button variants" style={columnStyle}>
        {Object.entries(buttonVariants).map(([name, variant]) => (
          <Button key={name} fullWidth title={`Button ${name}`} onPress={noop} {...variant} />
        ))}
      </Sample>
      <Sample name="Button: disabled" style={columnStyle}>
        {Object.entries(buttonVariants).map(([name, variant]) => (
          <Button key={name} fullWidth disabled title={`Button ${name}`} onPress={noop} {...variant} />
        ))}
      </Sample>
      <Sample name="Button: loading, with and without full width" style={columnStyle}>
        <Button fullWidth loading title="Add to Cart" onPress={noop} />
        <Button loading outlined title="Add to Cart" onPress={noop} />
      </Sample>
      <Sample name="Button: mini, pill, with an icon" style={rowStyle}>
        <Button mini title="Mini" onPress={noop} />
        <Button pill title="Pill" onPress={noop} />
        <Button pill outlined title="Outlined" onPress={noop} />
        <Button title="Gift" iconName="IconGift" onPress={noop} style={{ paddingHorizontal: 16 }} />
      </Sample>
      <Sample name="CountDownButton, SendSmsButton" style={columnStyle}>
        <CountDownButton from={10} onPress={noop} />
        <SendSmsButton isSmsTokenSent={isCodeSent} onPress={() => setCodeSent(!isCodeSent)} />
      </Sample>
      <Sample name="ForceUpgradeButton">
        <ForceUpgradeButton onPress={noop} />
      </Sample>
      <Sample name="Header buttons" style={rowStyle}>
        <HeaderBackButton onPress={noop} />
        <HeaderCloseButton onPress={noop} />
        <HeaderAddButton onPress={noop} />
        <HeaderSearchButton onPress={noop} />
        <CartButton onPress={noop} />
        <CartButton filled onPress={noop} />
        <ShareButton onPress={noop} />
        <ShareButton disabled onPress={noop} />
        <HeaderTextButton title="Clear" onPress={noop} />
      </Sample>
      <Sample name="Header buttons over an image" style={[rowStyle, { backgroundColor: color('dark') }]}>
        <HeaderBackButton theme="light-content" onPress={noop} />
        <HeaderSearchButton theme="light-content" onPress={noop} />
        <ShareButton theme="light-content" onPress={noop} />
      </Sample>
      <Sample name="FavouriteButton" style={[rowStyle, { backgroundColor: color('gray300') }]}>
        <FavouriteButton favourited={favourited} onPress={() => setFavourited(!favourited)} />
        <FavouriteButton favourited={!favourited} onPress={() => setFavourited(!favourited)} />
      </Sample>
      <Sample name="List toolbar" style={{ flexDirection: 'row', height: 44 }}>
        <SortByButton onPress={noop} />
        <FilterButton onPress={noop} numFilters={2} />
      </Sample>
      <Sample name="ReadMoreButton, TextButton" style={columnStyle}>
        <ReadMoreButton onPress={noop} />
        <TextButton title="Forgot your password?" onPress={noop} />
      </Sample>
    </>
  );
}
