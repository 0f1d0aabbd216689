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

interface MapModeProps {
  isEdit: boolean;
  isModal: boolean;
  isMapBusy: boolean;
  renderMap: (sheet: { bottomSheetFall: Animated.Value; snapPoints: readonly [number, number] }) => ReactNode;
}

export type AddressEditViewProps = { form: AddressEditFormFieldsProps } & (
  | { mode: 'plain' }
  | ({ mode: 'map' } & MapModeProps)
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

const HEADER_HEIGHT = 44;
const TAB_BAR_HEIGHT = 49;
const LOWER_SNAP_POINT = 260;

function FormOverMap({
  form,
  isEdit,
  isModal,
  isMapBusy,
  renderMap,
}: Extract<AddressEditViewProps, { mode: 'map' }>) {
  const { insets } = useWindow();
  const sheetRef = useRef<DraggableBottomSheetHandle>(null);
  const [bottomSheetFall] = useState(() => new Animated.Value(1));
  const availableHeight =
    ScreenHeight() -
    insets.top -
    HEADER_HEIGHT -
    SEARCH_BAR_HEIGHT -
    insets.bottom -
    (isModal ? 0 : TAB_BAR_HEIGHT);
  const lowerSnapPoint = LOWER_SNAP_POINT + (isModal ? insets.bottom : 0);
  // Keep the upper snap point above the lower snap point, even in a very short window.
  const snapPoints = [
    lowerSnapPoint,
    Math.max(Math.round(availableHeight * 0.8), lowerSnapPoint + 1),
  ] as const;
  return (
    <View style={styles().screen}>
      {renderMap({ bottomSheetFall, snapPoints })}
      <DraggableBottomSheet
        ref={sheetRef}
        title={t(`screens.addressEdit.bottomSheetTitle.${isEdit ? 'edit' : 'new'}`)}
        snapPoints={snapPoints}
        callbackNode={bottomSheetFall}
        enabledGestureInteraction={!isMapBusy}
        enableGradientCover={false}
        bottomTabBarOnScreen={!isModal}
        headerContainerStyle={styles().sheetHeader}
        contentContainerStyle={styles().sheetContent}
        renderContent={<AddressEditFormFields {...form} onFieldFocus={() => sheetRef.current?.snapTo(1)} />}
      />
    </View>
  );
}
