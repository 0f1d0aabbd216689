import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { ModalLayer } from '@/components/overlays/modal-layer';
import { t } from '@/core/locale';
import { showAlert } from '@/platform/alert';
import { Sample } from '../Sample';

export function LayersSection() {
  const [isOpen, setOpen] = useState(false);
  const closeLayer = () => setOpen(false);
  return (
    <>
      <Sample name="showAlert: two alerts in succession">
        <Button
          title={t('ui.alert.confirm')}
          onPress={() => {
            showAlert({
              title: t('ui.alert.sorry'),
              message: t('helpers.handleError.networkFailed'),
              buttons: [{ text: t('ui.alert.cancel') }, { text: t('ui.alert.confirm') }],
            });
            showAlert({ message: t('ui.alert.defaultError') });
          }}
        />
      </Sample>
      <Sample name="ModalLayer with a slide animation">
        <Button title={t('ui.alert.next')} onPress={() => setOpen(true)} />
        <ModalLayer
          visible={isOpen}
          animation="slide"
          label={t('ui.alert.next')}
          onSheetBack={closeLayer}
          onPressOutside={closeLayer}
        >
          <View style={{ marginTop: 'auto', padding: 30, backgroundColor: '#fff' }}>
            <Button title={t('ui.alert.close')} onPress={closeLayer} />
          </View>
        </ModalLayer>
      </Sample>
    </>
  );
}
