import { createSignal } from '@/platform/signal';

export interface SelectionResult {
  index: number;
  value: string;
}

type OnSelect = (result: SelectionResult) => void;

export interface SelectionRequest {
  title?: string;
  list: readonly string[];
  /** Lines of text above the list. */
  messages?: readonly string[] | null;
  /** The index of the entry that is selected when the dialog opens. */
  selectedIndex?: number;
  /** The ID of the host that renders the dialog. Defaults to the host at the app's root. */
  hostId?: string;
  onSelect: OnSelect;
  onCancel?: () => void;
}

let currentRequest: SelectionRequest | null = null;
const changeSignal = createSignal();

/** Stores the request for the open dialog. A new request cancels and replaces the previous one. */
export const selectionStore = {
  getRequest: () => currentRequest,
  setRequest(nextRequest: SelectionRequest | null) {
    const previousRequest = currentRequest;
    currentRequest = nextRequest;
    changeSignal.notify();
    if (nextRequest) previousRequest?.onCancel?.();
  },
  subscribe: changeSignal.subscribe,
};

/**
 * Opens a dialog in which the customer selects one of several strings. Can be called from anywhere, even
 * outside components.
 */
export const SelectionDialog = {
  show(title: string | undefined, list: readonly string[], onSelect: OnSelect, onCancel?: () => void) {
    selectionStore.setRequest({ title, list, onSelect, onCancel });
  },
  showWithInfo(
    title: string | undefined,
    list: readonly string[],
    messages: SelectionRequest['messages'],
    onSelect: OnSelect,
    onCancel?: () => void,
  ) {
    selectionStore.setRequest({ title, list, messages, onSelect, onCancel });
  },
  showWithOptions(
    options: Omit<SelectionRequest, 'onSelect' | 'onCancel'>,
    onSelect: OnSelect,
    onCancel?: () => void,
  ) {
    selectionStore.setRequest({ ...options, onSelect, onCancel });
  },
};
