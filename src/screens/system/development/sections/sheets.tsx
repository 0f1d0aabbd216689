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

const contentStyle = { padding: 16, gap: 12 };
const textStyle = { color: color('text') };

function SheetButton({ name, ...props }: BottomSheetProps & { name: string }) {
  const [visible, setVisible] = useState(false);
  const closeSheet = () => setVisible(false);
  return (
    <>
      <Button pill outlined title={name} onPress={() => setVisible(true)} />
      <BottomSheet
        {...props}
        visible={visible}
        onRequestClose={closeSheet}
        headerRight={props.headerRight && { ...props.headerRight, onPress: closeSheet }}
      />
    </>
  );
}

export function SheetsSection() {
  return (
    <>
      <Sample name="BottomSheet" style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
        <SheetButton name="Short" title="Sort By">
          <View style={contentStyle}>
            <Text style={textStyle}>This sheet is only as tall as its content.</Text>
          </View>
        </SheetButton>
        <SheetButton
          name="Long"
          title="A title that is far too long to fit on a single line"
          headerRight={{ text: 'Clear' }}
        >
          <ScrollView contentContainerStyle={contentStyle}>
            {Array.from({ length: 60 }, (_, index) => (
              <Text key={index.toString()} style={textStyle}>{`Line ${index + 1}`}</Text>
            ))}
          </ScrollView>
        </SheetButton>
        <SheetButton name="With a field" title="Promo code" avoidKeyboard>
          <View style={contentStyle}>
            <TextField placeholder="Promo code" />
          </View>
        </SheetButton>
        <SheetButton name="Without header" hideHeader>
          <View style={contentStyle}>
            <Text style={textStyle}>Press outside the sheet or go back to close it.</Text>
          </View>
        </SheetButton>
      </Sample>
      <Toasts />
      <ActionMenu />
      <DraggableSheet />
    </>
  );
}

function Toasts() {
  const toast = useToast();
  const [visible, setVisible] = useState(false);
  const closeSheet = () => setVisible(false);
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
      <BottomSheet visible={visible} title="Redeem" onRequestClose={closeSheet}>
        <View style={contentStyle}>
          <Button title="Stay" onPress={() => toast.show('Still here')} />
          <Button
            title="Close"
            onPress={() => {
              closeSheet();
              toast.show('Redeemed');
            }}
          />
        </View>
      </BottomSheet>
    </Sample>
  );
}

function ActionMenu() {
  const [isVisible, setVisible] = useState(false);
  const [open, setOpen] = useState(false);
  const [selection, setSelection] = useState('');
  const createMenuItem = (label: string, icon: string) => ({
    key: label,
    label,
    icon,
    onPress: () => {
      setSelection(`, selected: ${label}`);
      setOpen(false);
    },
  });
  return (
    <Sample name={`FloatingActionMenu, in the bottom right corner${selection}`}>
      <Button pill outlined title={isVisible ? 'Hide' : 'Show'} onPress={() => setVisible(!isVisible)} />
      {isVisible && (
        <FloatingActionMenu
          items={[createMenuItem('Water', 'IconGift'), createMenuItem('Bill', 'IconTabBarOrders')]}
          open={open}
          onRequestOpen={() => setOpen(true)}
          onRequestClose={() => setOpen(false)}
        />
      )}
    </Sample>
  );
}

function DraggableSheet() {
  const [sheetState, setSheetState] = useState('');
  const benefits = Array.from({ length: 30 }, (_, index) => `Benefit ${index + 1}`);
  return (
    <Sample
      name={`DraggableBottomSheet${sheetState}`}
      testID="draggable"
      style={{ height: 500, backgroundColor: color('gray300') }}
    >
      <DraggableBottomSheet
        snapPoints={[460, 300, 90]}
        initialSnapPoint={300}
        title="My Benefits"
        overlayDisplayRange={[300, 460]}
        onOpenEnd={() => setSheetState(', open')}
        onCloseEnd={() => setSheetState(', closed')}
        renderContent={
          <View style={contentStyle}>
            {benefits.map((benefit) => (
              <Text key={benefit} style={textStyle}>
                {benefit}
              </Text>
            ))}
          </View>
        }
        renderFooter={<Button fullWidth title="Upgrade" />}
      />
    </Sample>
  );
}
