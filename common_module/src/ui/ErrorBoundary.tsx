import { commonTranslate, somethingWentWrong } from '@common/i18n/translate';
import { Modules } from '@common/navigation/routes';
import { crashReporter } from '@common/platform/crashReporter';
import { NavigationContext } from '@react-navigation/native';
import {
  Component,
  createContext,
  type ErrorInfo,
  type ReactNode,
  use,
  useEffect,
  useEffectEvent,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { BrokenDrawing } from './BrokenDrawing';
import { Button } from './Button';
import { Colors } from './colors';
import { Text } from './Text';
import { Toast } from './Toast';

const translate = (key: string) => commonTranslate(Modules.WHOLE_VEHICLE_MODULE, key);

/** Whether one of the boundaries above shows its message in the place of its views. */
const HasFailed = createContext<() => boolean>(() => false);

type BoundaryProps = {
  children?: ReactNode;
  fallback?: (retry: () => void) => ReactNode;
  onError?: () => void;
  /** Another value gives the views another try. */
  resetKey?: unknown;
};
type BoundaryState = { isBroken: boolean; resetKey?: unknown };

class ErrorBoundary extends Component<BoundaryProps, BoundaryState> {
  static override contextType = HasFailed;
  override state: BoundaryState = { isBroken: false };

  static getDerivedStateFromError() {
    return { isBroken: true };
  }

  static getDerivedStateFromProps({ resetKey }: BoundaryProps, state: BoundaryState) {
    return resetKey === state.resetKey ? null : { isBroken: false, resetKey };
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    crashReporter.captureException(error, componentStack);
    this.props.onError?.();
  }

  private readonly hasFailed = () => this.state.isBroken || (this.context as () => boolean)();

  override render() {
    const { children, fallback } = this.props;
    if (this.state.isBroken) return fallback?.(() => this.setState({ isBroken: false }));
    return <HasFailed value={this.hasFailed}>{children}</HasFailed>;
  }
}

const BrokenScreen = ({ retry }: { retry: () => void }) => {
  const navigation = use(NavigationContext);
  return (
    <View style={styles.screen} testID="broken_screen">
      <BrokenDrawing />
      <Text size={20} medium accessibilityRole="alert" style={styles.message}>
        {somethingWentWrong()}
      </Text>
      <Button btnType="primary" title={translate('tryAgain')} onPress={retry} />
      {navigation?.canGoBack() && (
        <Button
          btnType="secondary"
          title={translate('goBack')}
          onPress={() => navigation.goBack()}
        />
      )}
    </View>
  );
};

/** A screen that throws while it is drawn gives way to a message, and the rest of the app goes on. */
export const ScreenBoundary = (props: Omit<BoundaryProps, 'fallback'>) => (
  <ErrorBoundary {...props} fallback={(retry) => <BrokenScreen retry={retry} />} />
);

/** The `screenLayout` of every stack navigator. */
export const guardScreen = ({
  route,
  children,
}: {
  route: { params?: object };
  children: ReactNode;
}) => <ScreenBoundary resetKey={route.params}>{children}</ScreenBoundary>;

type PopupBoundaryProps = {
  children?: ReactNode;
  /** What is shown. The next one gets its own try. */
  request: unknown;
  /** Empties the host's slot. */
  close: () => void;
};

/** A popup that throws is closed with a message: the customer is back on the screen beneath. */
export const PopupBoundary = ({ children, request, close }: PopupBoundaryProps) => {
  const giveUp = () => {
    close();
    Toast.show(somethingWentWrong());
  };
  return (
    <ErrorBoundary resetKey={request} onError={giveUp}>
      {children}
    </ErrorBoundary>
  );
};

const brokenCard = () => (
  <View style={styles.card} testID="broken_card">
    <Text size={14}>{somethingWentWrong()}</Text>
  </View>
);

/** One record that can't be drawn must not take the others, and their screen, with it. */
export const CardBoundary = ({ record, children }: { record: unknown; children: ReactNode }) => (
  <ErrorBoundary resetKey={record} fallback={brokenCard}>
    {children}
  </ErrorBoundary>
);

/** Runs when the view goes, unless an error took it away: then what was entered has to stay. */
export const useOnLeave = (onLeave: () => void) => {
  const hasFailed = use(HasFailed);
  const leave = useEffectEvent(() => hasFailed() || onLeave());
  useEffect(() => () => void leave(), []);
};

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    justifyContent: 'center',
    gap: 12,
    padding: 32,
    backgroundColor: Colors.white,
  },
  card: { alignItems: 'center', justifyContent: 'center', padding: 24 },
  message: { marginTop: 8, marginBottom: 20, textAlign: 'center' },
});
