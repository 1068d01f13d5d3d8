import { Component, useState, type ReactNode } from 'react';

interface OwnFailureProps {
  onFailure: (failure: { error: unknown }) => void;
  children: ReactNode;
}

/** Holds what is drawn elsewhere than where it belongs, and hands on its failure. */
export class OwnFailure extends Component<OwnFailureProps> {
  override state = { hasFailed: false };

  static getDerivedStateFromError(): object {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown): void {
    this.props.onFailure({ error });
  }

  override render(): ReactNode {
    return this.state.hasFailed ? null : this.props.children;
  }
}

/** Gives what `OwnFailure` calls. Whoever opened a layer then fails in its place, and nobody else. */
export function useOwnFailure(): OwnFailureProps['onFailure'] {
  const [failure, setFailure] = useState<{ error: unknown }>();
  if (failure) throw failure.error;
  return setFailure;
}
