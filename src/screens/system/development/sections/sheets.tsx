import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Button } from '@/components/buttons/button';
import FloatingActionMenu from '@/components/buttons/floating-action-menu';
import { TextField } from '@/components/forms/text-field';
import { Text } from '@/components/layout/text';
import { BottomSheet, type BottomSheetProps } from '@/components/overlays/bottom-sheet';
import { DraggableBottomSheet } from '@/components/overlays/draggable-bottom-sheet';
import { useToast } from '@/components/overlays/toast-kit';
import { color } from '@/theme';
import { Sample } from '../Sample';

const padded = { padding: 16, gap: 12 };
const text = { color: color('text') };

function OpenSheet({ name, ...props }: BottomSheetProps & { name: string }) {
  const [visible, setVisible] = useState(false);
  const close = () => setVisible(false);
  return (
    <>
      <Button pill outlined title={name} onPress={() => setVisible(true)} />
      <BottomSheet
        {...props}
        visible={visible}
        onRequestClose={close}
        headerRight={props.headerRight && { ...props.headerRight, onPress: close }}
      />
    </>
  );
}

export function Sheets() {
  return (
    <>
      <Sample name="BottomSheet" style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
        <OpenSheet name="Short" title="Sort By">
          <View style={padded}>
            <Text style={text}>It is as high as its contents.</Text>
          </View>
        </OpenSheet>
        <OpenSheet
          name="Long"
          title="A title that is far too long for the one line that it has"
          headerRight={{ text: 'Clear' }}
        >
          <ScrollView contentContainerStyle={padded}>
            {Array.from({ length: 60 }, (_, index) => (
              <Text key={index.toString()} style={text}>{`Line ${index + 1}`}</Text>
            ))}
          </ScrollView>
        </OpenSheet>
        <OpenSheet name="With a field" title="Promo code" avoidKeyboard>
          <View style={padded}>
            <TextField placeholder="Promo code" />
          </View>
        </OpenSheet>
        <OpenSheet name="Without header" hideHeader>
          <View style={padded}>
            <Text style={text}>A press above it or the back key closes it.</Text>
          </View>
        </OpenSheet>
      </Sample>
      <Toasts />
      <ActionMenu />
      <Draggable />
    </>
  );
}

function Toasts() {
  const toast = useToast();
  const [visible, setVisible] = useState(false);
  const close = () => setVisible(false);
  return (
    <Sample name="Toast" style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      <Button pill outlined title="Default" onPress={() => toast.show('Your cart has been updated')} />
      <Button
        pill
        outlined
        title="For a minute"
        onPress={() => toast.show('Press anywhere', { duration: 60_000 })}
      />
      <Button pill outlined title="Thin" onPress={() => toast.show('Copied!', { type: 'thin' })} />
      <Button
        pill
        outlined
        title="Three"
        onPress={() => {
          toast.show('One', { type: 'pill', duration: 1500 });
          toast.show('Two', { state: 'warning' });
          toast.show('Three', { state: 'error', duration: 3000 });
        }}
      />
      <Button pill outlined title="Above a sheet" onPress={() => setVisible(true)} />
      <BottomSheet visible={visible} title="Redeem" onRequestClose={close}>
        <View style={padded}>
          <Button title="Stay" onPress={() => toast.show('Still here')} />
          <Button
            title="Close"
            onPress={() => {
              close();
              toast.show('Redeemed');
            }}
          />
        </View>
      </BottomSheet>
    </Sample>
  );
}

function ActionMenu() {
  const [isShown, setShown] = useState(false);
  const [open, setOpen] = useState(false);
  const [chosen, setChosen] = useState('');
  const item = (label: string, icon: string) => ({
    key: label,
    label,
    icon,
    onPress: () => {
      setChosen(`, chosen: ${label}`);
      setOpen(false);
    },
  });
  return (
    <Sample name={`FloatingActionMenu, at the lower right${chosen}`}>
      <Button pill outlined title={isShown ? 'Hide' : 'Show'} onPress={() => setShown(!isShown)} />
      {isShown && (
        <FloatingActionMenu
          items={[item('Water', 'IconGift'), item('Bill', 'IconTabBarOrders')]}
          open={open}
          onRequestOpen={() => setOpen(true)}
          onRequestClose={() => setOpen(false)}
        />
      )}
    </Sample>
  );
}

function Draggable() {
  const [rest, setRest] = useState('');
  const lines = Array.from({ length: 30 }, (_, index) => `Benefit ${index + 1}`);
  return (
    <Sample
      name={`DraggableBottomSheet${rest}`}
      testID="draggable"
      style={{ height: 500, backgroundColor: color('gray300') }}
    >
      <DraggableBottomSheet
        snapPoints={[460, 300, 90]}
        initialSnapPoint={300}
        title="My Benefits"
        overlayDisplayRange={[300, 460]}
        onOpenEnd={() => setRest(', open')}
        onCloseEnd={() => setRest(', closed')}
        renderContent={
          <View style={padded}>
            {lines.map((line) => (
              <Text key={line} style={text}>
                {line}
              </Text>
            ))}
          </View>
        }
        renderFooter={<Button fullWidth title="Upgrade" />}
      />
    </Sample>
  );
}
