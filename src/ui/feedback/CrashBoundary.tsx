import { Component, type ReactNode } from 'react';
import { crashReports } from '@/platform/services/crashReports';

interface CrashBoundaryProps {
  /** What the children show. Once it has changed, they get another try. */
  data?: unknown;
  /** Stands in for children that have crashed; `retry` mounts them anew. */
  fallback: (retry: () => void) => ReactNode;
  children: ReactNode;
}

/** Keeps an exception while its children render from taking down what is around them. */
export class CrashBoundary extends Component<CrashBoundaryProps> {
  static getDerivedStateFromError = () => ({ hasCrashed: true });

  override state = { hasCrashed: false };

  private readonly retry = () => this.setState({ hasCrashed: false });

  override componentDidCatch(error: Error): void {
    crashReports.recordError(error);
  }

  override componentDidUpdate({ data }: CrashBoundaryProps, before: typeof this.state): void {
    if (before.hasCrashed && this.state.hasCrashed && data !== this.props.data) this.retry();
  }

  override render(): ReactNode {
    return this.state.hasCrashed ? this.props.fallback(this.retry) : this.props.children;
  }
}
