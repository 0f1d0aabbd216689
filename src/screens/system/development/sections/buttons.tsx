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

const column = { gap: 8 };
const row = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 } as const;
const variants = {
  filled: {},
  secondary: { secondary: true },
  tertiary: { tertiary: true },
  outlined: { outlined: true },
  facebook: { facebook: true, iconName: 'IconFacebookLogo' },
  apple: { apple: true, iconName: 'IconAppleLogo' },
};

export function Buttons() {
  const [sent, setSent] = useState(false);
  const [favourited, setFavourited] = useState(true);
  const press = () => {};
  return (
    <>
      <Sample name="Button: its variants" style={column}>
        {Object.entries(variants).map(([name, variant]) => (
          <Button key={name} fullWidth title={`Button ${name}`} onPress={press} {...variant} />
        ))}
      </Sample>
      <Sample name="disabled" style={column}>
        {Object.entries(variants).map(([name, variant]) => (
          <Button key={name} fullWidth disabled title={`Button ${name}`} onPress={press} {...variant} />
        ))}
      </Sample>
      <Sample name="loading, full width and not" style={column}>
        <Button fullWidth loading title="Add to Cart" onPress={press} />
        <Button loading outlined title="Add to Cart" onPress={press} />
      </Sample>
      <Sample name="mini, pill, with an icon" style={row}>
        <Button mini title="Mini" onPress={press} />
        <Button pill title="Pill" onPress={press} />
        <Button pill outlined title="Outlined" onPress={press} />
        <Button title="Gift" iconName="IconGift" onPress={press} style={{ paddingHorizontal: 16 }} />
      </Sample>
      <Sample name="CountDownButton, SendSmsButton" style={column}>
        <CountDownButton from={10} onPress={press} />
        <SendSmsButton isSmsTokenSent={sent} onPress={() => setSent(!sent)} />
      </Sample>
      <Sample name="ForceUpgradeButton">
        <ForceUpgradeButton onPress={press} />
      </Sample>
      <Sample name="Header buttons" style={row}>
        <HeaderBackButton onPress={press} />
        <HeaderCloseButton onPress={press} />
        <HeaderAddButton onPress={press} />
        <HeaderSearchButton onPress={press} />
        <CartButton onPress={press} />
        <CartButton filled onPress={press} />
        <ShareButton onPress={press} />
        <ShareButton disabled onPress={press} />
        <HeaderTextButton title="Clear" onPress={press} />
      </Sample>
      <Sample name="Header buttons over a picture" style={[row, { backgroundColor: color('dark') }]}>
        <HeaderBackButton theme="light-content" onPress={press} />
        <HeaderSearchButton theme="light-content" onPress={press} />
        <ShareButton theme="light-content" onPress={press} />
      </Sample>
      <Sample name="FavouriteButton" style={[row, { backgroundColor: color('gray300') }]}>
        <FavouriteButton favourited={favourited} onPress={() => setFavourited(!favourited)} />
        <FavouriteButton favourited={!favourited} onPress={() => setFavourited(!favourited)} />
      </Sample>
      <Sample name="List toolbar" style={{ flexDirection: 'row', height: 44 }}>
        <SortByButton onPress={press} />
        <FilterButton onPress={press} numFilters={2} />
      </Sample>
      <Sample name="ReadMoreButton, TextButton" style={column}>
        <ReadMoreButton onPress={press} />
        <TextButton title="Forgot your password?" onPress={press} />
      </Sample>
    </>
  );
}
