import { Component, type ReactNode } from 'react';
import { FailureView } from '@/components/feedback/failure-view';
import { logger } from '@/core/logger';
import { hideSplash } from '@/platform/system-bars';

interface ErrorBoundaryProps {
  /** The component's name in the error report. */
  name: string;
  /** Renders the children again if this changes after an error. */
  resetKey?: unknown;
  /** Rendered instead of the failure view. */
  fallback?: ReactNode;
  /** Adds a close button to the failure view. */
  onClose?: () => void;
  children: ReactNode;
}

/** Catches rendering errors, which would otherwise leave a blank page or crash the app. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    // Hide the splash screen, which would otherwise cover the failure view if the app fails on launch.
    hideSplash();
    logger.error(`${this.props.name} cannot be rendered`, error);
  }

  override componentDidUpdate(previousProps: ErrorBoundaryProps, { hasFailed }: { hasFailed: boolean }) {
    if (hasFailed && this.state.hasFailed && previousProps.resetKey !== this.props.resetKey) this.retry();
  }

  retry = () => this.setState({ hasFailed: false });

  override render() {
    const { children, fallback, onClose } = this.props;
    if (!this.state.hasFailed) return children;
    return fallback ?? <FailureView onRetry={this.retry} onClose={onClose} />;
  }
}
