import { type StyleProp, View, type ViewStyle } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import { productReturnStyles } from './styles';

/** The prefix of the translation keys. Each return screen has its own text. */
type KeyPrefixProps = { keyPrefix: 'screens.returnRequest' | 'screens.returnDetail' };

/** Links to the returns policy and to the sheet that explains how to return an order. */
export function ReturnLinks({
  keyPrefix,
  onReturnsPolicy,
  onModalOpen,
}: KeyPrefixProps & { onReturnsPolicy: () => void; onModalOpen: () => void }) {
  const styles = productReturnStyles();
  return (
    <>
      <View style={styles.policy}>
        <Text style={styles.text}>{t(`${keyPrefix}.header.returnPolicy.message1`)}</Text>
        <PressableView role="link" activeOpacity={0.5} onPress={onReturnsPolicy}>
          <Text style={[styles.text, styles.policyLink]}>
            {t(`${keyPrefix}.header.returnPolicy.message2`)}
          </Text>
        </PressableView>
      </View>
      <PressableView activeOpacity={0.5} onPress={onModalOpen} style={styles.stepsLink}>
        <Icon name="IconDisclosureRight" style={styles.icon} />
        <Text style={[styles.text, styles.stepsText]}>{t(`${keyPrefix}.header.returnStep.title`)}</Text>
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

export const ReturnErrorScreen = ({ keyPrefix, onRetry }: KeyPrefixProps & { onRetry: () => void }) => (
  <EmptyScreen
    title={t(`${keyPrefix}.errorScreen.title`)}
    buttons={[{ title: t(`${keyPrefix}.errorScreen.button`), onPress: onRetry }]}
  />
);
