import { hideAsync as hideSplashScreen } from 'expo-splash-screen';
import { Component, type ErrorInfo, type ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { reportError } from '@/core/errorReporting';

interface State {
  hasError: boolean;
  error: unknown;
  errorInfo: ErrorInfo | null;
}

/** Shows what went wrong in place of an app that cannot be drawn. Stands outside texts and colours. */
export class ErrorBoundary extends Component<{ children: ReactNode }, State> {
  override state: State = { hasError: false, error: null, errorInfo: null };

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
