/*
 * Shows the current selection request as a bottom sheet with optional messages above the options.
 * Both ways out clear the shared store first and then call the request's own callback.
 */
import { Text } from '@/components/layout/text';
import { BottomSheet } from '@/components/overlays/bottom-sheet';
import { OptionList } from '@/components/pickers/option-list';
import { type SelectionRequest, selectionStore } from './selection-dialog';
import styles from './styles';

export function SelectionSheet({ request }: { request: SelectionRequest | null }) {
  const closeSheet = () => selectionStore.setRequest(null);
  return (
    <BottomSheet
      visible={request !== null}
      title={request?.title}
      bodyStyle={styles().body}
      onRequestClose={() => {
        // Clearing the store does not call `onCancel`, so it is called here.
        closeSheet();
        request?.onCancel?.();
      }}
    >
      {request?.messages?.map((message) => (
        <Text key={message} style={styles().message}>
          {message}
        </Text>
      ))}
      <OptionList
        options={
          request?.list.map((name, index) => ({ name, selected: index === request.selectedIndex })) ?? []
        }
        onSelect={(index) => {
          // Closing comes first, because `onSelect` may open another dialog, which a later close
          // would discard.
          closeSheet();
          request?.onSelect({ index, value: request.list[index]! });
        }}
      />
    </BottomSheet>
  );
}
