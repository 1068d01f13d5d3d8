import { hideAsync as hideSplashScreen } from 'expo-splash-screen';
import { Component, type ErrorInfo, type ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { reportError } from '@/core/errorReporting';

interface State {
  hasError: boolean;
  error: unknown;
  errorInfo: ErrorInfo | null;
}

interface ErrorBoundaryProps {
  children: ReactNode;
  /** Stands in place of a part of the app that cannot be drawn; `retry` draws that part anew. */
  fallback?: (retry: () => void) => ReactNode;
}

const WHOLE: State = { hasError: false, error: null, errorInfo: null };

/**
 * Keeps a failure to draw what it holds from everything around it. Without a fallback it shows what
 * went wrong in place of the whole app, and stands outside texts and colours.
 */
export class ErrorBoundary extends Component<ErrorBoundaryProps, State> {
  override state = WHOLE;

  static getDerivedStateFromError(): Partial<State> {
    return { hasError: true };
  }

  override componentDidCatch(error: unknown, errorInfo: ErrorInfo): void {
    this.setState({ error, errorInfo });
    void hideSplashScreen().catch(() => {});
    reportError(error, false, { componentStack: errorInfo.componentStack });
  }

  override render(): ReactNode {
    const { hasError, error, errorInfo } = this.state;
    if (!hasError) return this.props.children;
    if (this.props.fallback) return this.props.fallback(() => this.setState(WHOLE));
    return (
      <View style={styles.page}>
        <Text style={styles.title}>😢 出错了</Text>
        <Text style={styles.error}>{error ? String(error) : ''}</Text>
        {errorInfo?.componentStack ? (
          <ScrollView style={styles.stackBox}>
            <Text style={styles.stack}>{errorInfo.componentStack}</Text>
          </ScrollView>
        ) : null}
        <Text style={styles.hint}>请尝试重新打开应用</Text>
      </View>
    );
  }
}

const box = { borderWidth: 1, borderColor: '#ddd', borderRadius: 5, padding: 10 } as const;

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 20,
    backgroundColor: '#f5f5f5',
  },
  title: { fontSize: 20, fontWeight: 'bold', color: '#e74c3c', marginBottom: 10 },
  error: {
    ...box,
    backgroundColor: '#fff',
    fontSize: 14,
    color: '#e74c3c',
    textAlign: 'center',
    fontFamily: 'monospace',
    marginBottom: 15,
  },
  stackBox: {
    ...box,
    flexGrow: 0,
    maxHeight: 200,
    backgroundColor: '#f9f9f9',
    marginBottom: 15,
  },
  stack: { fontSize: 12, color: '#666', textAlign: 'left', fontFamily: 'monospace' },
  hint: { fontSize: 16, fontWeight: '500', color: '#666' },
});
