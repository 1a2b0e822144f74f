import { Component, type ReactNode } from 'react';
import { reportCrash } from '@/platform/builds/crashReports';

interface BoundaryProps {
  /** Stands in place of the broken piece; a press on it may draw that anew. */
  renderFailed: (drawAgain: () => void) => ReactNode;
  children: ReactNode;
}

/** Whatever is thrown while its content is drawn ends here, and the rest of the application goes on. */
export class Boundary extends Component<BoundaryProps, { hasFailed: boolean }> {
  static getDerivedStateFromError = () => ({ hasFailed: true });

  override state = { hasFailed: false };

  override componentDidCatch(error: unknown) {
    reportCrash(error);
  }

  private drawAgain = () => this.setState({ hasFailed: false });

  override render() {
    const { children, renderFailed } = this.props;
    return this.state.hasFailed ? renderFailed(this.drawAgain) : children;
  }
}
