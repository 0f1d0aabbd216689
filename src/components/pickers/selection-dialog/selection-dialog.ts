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
  /** The index of the entry that is already chosen. */
  chosen?: number;
  /** The host that shows it, instead of the one at the root. */
  hostId?: string;
  onSelect: OnSelect;
  onCancel?: () => void;
}

let request: SelectionRequest | null = null;
const listeners = new Set<() => void>();

/** The request that the host shows. A new one replaces an open one, which is then cancelled. */
export const selectionRequest = {
  current: () => request,
  set(next: SelectionRequest | null) {
    const last = request;
    request = next;
    for (const listener of [...listeners]) listener();
    if (next) last?.onCancel?.();
  },
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};

/** Lets the customer choose one of several texts, from code that renders nothing itself. */
export const SelectionDialog = {
  show(title: string | undefined, list: readonly string[], onSelect: OnSelect, onCancel?: () => void) {
    selectionRequest.set({ title, list, onSelect, onCancel });
  },
  showWithInfo(
    title: string | undefined,
    list: readonly string[],
    messages: SelectionRequest['messages'],
    onSelect: OnSelect,
    onCancel?: () => void,
  ) {
    selectionRequest.set({ title, list, messages, onSelect, onCancel });
  },
  showWithOptions(
    options: Omit<SelectionRequest, 'onSelect' | 'onCancel'>,
    onSelect: OnSelect,
    onCancel?: () => void,
  ) {
    selectionRequest.set({ ...options, onSelect, onCancel });
  },
};
