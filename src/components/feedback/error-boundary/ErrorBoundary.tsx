import { Component, type ReactNode } from 'react';
import { FailureView } from '@/components/feedback/failure-view';
import { logger } from '@/core/logger';
import { hideSplash } from '@/platform/system-bars';

interface ErrorBoundaryProps {
  /** Names the failed component in the error report. */
  name: string;
  /** When it changes after a failure, the children are rendered again. */
  resetKey?: unknown;
  /** Shown instead of the failure view. */
  fallback?: ReactNode;
  /** Adds a close button to the failure view. */
  onClose?: () => void;
  children: ReactNode;
}

/** Keeps an exception in a render from blanking the page or closing the application. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    // At start the native splash would cover the failure view for good.
    hideSplash();
    logger.error(`${this.props.name} cannot be rendered`, error);
  }

  override componentDidUpdate(before: ErrorBoundaryProps, { hasFailed }: { hasFailed: boolean }) {
    if (hasFailed && this.state.hasFailed && before.resetKey !== this.props.resetKey) this.retry();
  }

  retry = () => this.setState({ hasFailed: false });

  override render() {
    const { children, fallback, onClose } = this.props;
    if (!this.state.hasFailed) return children;
    return fallback ?? <FailureView onRetry={this.retry} onClose={onClose} />;
  }
}
