import { Component, type ReactNode } from 'react';
import { FailureView } from '@/components/feedback/failure-view';
import { logger } from '@/core/logger';

interface ErrorBoundaryProps {
  /** Says in the report what could not be rendered. */
  name: string;
  /** When it changes after a failure, the children get another try. */
  resetKey?: unknown;
  /** Takes the place of the failure view. */
  fallback?: ReactNode;
  /** Gives the failure view a button that leaves. */
  onClose?: () => void;
  children: ReactNode;
}

/** Keeps an exception in a render from blanking the page or closing the application. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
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
