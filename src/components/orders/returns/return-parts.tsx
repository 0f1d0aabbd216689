import { type StyleProp, View, type ViewStyle } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import { productReturnStyles } from './styles';

/** Each return screen has its own copy of these texts. */
type Texts = { texts: 'screens.returnRequest' | 'screens.returnDetail' };

/** The links to the returns policy and to the steps of a return. */
export function ReturnLinks({
  texts,
  onReturnsPolicy,
  onModalOpen,
}: Texts & { onReturnsPolicy: () => void; onModalOpen: () => void }) {
  const styles = productReturnStyles();
  return (
    <>
      <View style={styles.policy}>
        <Text style={styles.text}>{t(`${texts}.header.returnPolicy.message1`)}</Text>
        <PressableView role="link" activeOpacity={0.5} onPress={onReturnsPolicy}>
          <Text style={[styles.text, styles.policyLink]}>{t(`${texts}.header.returnPolicy.message2`)}</Text>
        </PressableView>
      </View>
      <PressableView activeOpacity={0.5} onPress={onModalOpen} style={styles.stepsLink}>
        <Icon name="IconDisclosureRight" style={styles.icon} />
        <Text style={[styles.text, styles.stepsText]}>{t(`${texts}.header.returnStep.title`)}</Text>
      </PressableView>
    </>
  );
}

export function ReturnInstruction({
  title,
  text,
  style,
}: {
  title: string;
  text?: string;
  style?: StyleProp<ViewStyle>;
}) {
  if (!text) return null;
  const styles = productReturnStyles();
  return (
    <View style={[styles.instruction, style]}>
      <Text style={styles.instructionTitle}>{title}</Text>
      <Text style={styles.instructionText}>{text}</Text>
    </View>
  );
}

export function ReturnNote({ text }: { text: string }) {
  if (!text) return null;
  return (
    <View style={productReturnStyles().note}>
      <Text style={productReturnStyles().instructionText}>{text}</Text>
    </View>
  );
}

export const ReturnFailure = ({ texts, onRetry }: Texts & { onRetry: () => void }) => (
  <EmptyScreen
    title={t(`${texts}.errorScreen.title`)}
    buttons={[{ title: t(`${texts}.errorScreen.button`), onPress: onRetry }]}
  />
);
