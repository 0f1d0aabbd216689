import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import styles from './styles';

interface CodeSentNoteProps {
  intro: string;
  recipient: string;
  instructions: string[];
}

/** Shows the phone number or e-mail address to which a verification code was sent, and what to do next. */
export function CodeSentNote({ intro, recipient, instructions }: CodeSentNoteProps) {
  return (
    <View style={styles().note}>
      <Text style={styles().text}>{intro}</Text>
      <Text style={styles().recipient}>{recipient}</Text>
      <Text style={styles().text}>{instructions.filter(Boolean).join('\n')}</Text>
    </View>
  );
}
