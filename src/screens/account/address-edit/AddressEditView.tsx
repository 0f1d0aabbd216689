import { type ReactNode, useRef, useState } from 'react';
import { Animated, View } from 'react-native';
import { FormScrollView } from '@/components/forms/form-scroll-view';
import {
  DraggableBottomSheet,
  type DraggableBottomSheetHandle,
} from '@/components/overlays/draggable-bottom-sheet';
import { t } from '@/core/locale';
import { useWindow } from '@/platform/window';
import { ScreenHeight } from '@/theme';
import { AddressEditFormFields, type AddressEditFormFieldsProps } from './AddressEditFormFields';
import { SEARCH_BAR_HEIGHT } from './map/styles';
import styles from './styles';

interface WithMap {
  isEdit: boolean;
  isModal: boolean;
  isMapBusy: boolean;
  renderMap: (sheet: { bottomSheetFall: Animated.Value; snapPoints: readonly [number, number] }) => ReactNode;
}

export type AddressEditViewProps = { form: AddressEditFormFieldsProps } & (
  | { mode: 'plain' }
  | ({ mode: 'map' } & WithMap)
);

export function AddressEditView(props: AddressEditViewProps) {
  if (props.mode === 'map') return <FormOverMap {...props} />;
  return <PlainForm {...props.form} />;
}

function PlainForm(form: AddressEditFormFieldsProps) {
  const { insets } = useWindow();
  return (
    <FormScrollView style={styles().screen} contentContainerStyle={{ paddingBottom: insets.bottom }}>
      <AddressEditFormFields {...form} />
    </FormScrollView>
  );
}

const HEADER = 44;
const TAB_BAR = 49;
const LOWER_SNAP_POINT = 260;

function FormOverMap({
  form,
  isEdit,
  isModal,
  isMapBusy,
  renderMap,
}: Extract<AddressEditViewProps, { mode: 'map' }>) {
  const { insets } = useWindow();
  const sheet = useRef<DraggableBottomSheetHandle>(null);
  const [bottomSheetFall] = useState(() => new Animated.Value(1));
  const free =
    ScreenHeight() - insets.top - HEADER - SEARCH_BAR_HEIGHT - insets.bottom - (isModal ? 0 : TAB_BAR);
  const lower = LOWER_SNAP_POINT + (isModal ? insets.bottom : 0);
  // In a very low window the upper snap point must still be the higher one.
  const snapPoints = [lower, Math.max(Math.round(free * 0.8), lower + 1)] as const;
  return (
    <View style={styles().screen}>
      {renderMap({ bottomSheetFall, snapPoints })}
      <DraggableBottomSheet
        ref={sheet}
        title={t(`screens.addressEdit.bottomSheetTitle.${isEdit ? 'edit' : 'new'}`)}
        snapPoints={snapPoints}
        callbackNode={bottomSheetFall}
        enabledGestureInteraction={!isMapBusy}
        enableGradientCover={false}
        bottomTabBarOnScreen={!isModal}
        headerContainerStyle={styles().sheetHeader}
        contentContainerStyle={styles().sheetContent}
        renderContent={<AddressEditFormFields {...form} onFieldFocus={() => sheet.current?.snapTo(1)} />}
      />
    </View>
  );
}
