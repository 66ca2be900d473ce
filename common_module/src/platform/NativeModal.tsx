import { createContext, type ReactNode, use, useLayoutEffect, useRef, useState } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { isIOS } from './os';

/** Those who want to be presented by the same controller. The first one is. */
const createLine = () => {
  let waiting: (() => void)[] = [];
  return {
    isFirst: (present: () => void) => waiting[0] === present,
    join: (present: () => void) => {
      waiting = [...waiting, present];
      if (waiting.length === 1) present();
    },
    leave: (present: () => void) => {
      const wasFirst = waiting[0] === present;
      waiting = waiting.filter((other) => other !== present);
      if (wasFirst) waiting[0]?.();
    },
  };
};

const Line = createContext<ReturnType<typeof createLine> | undefined>(undefined);

/** The modals inside take turns on iOS, which loses one that comes while another stands or closes. */
export const ModalTurns = ({ children }: { children: ReactNode }) => {
  const [line] = useState(() => (isIOS ? createLine() : undefined));
  return <Line value={line}>{children}</Line>;
};

// A modal that is taken out of the tree never tells that it has gone.
const CLOSING_MS = { none: 200, fade: 600, slide: 600 };

/**
 * React Native's `Modal`, for all who need one: it waits until the one before it has gone, and
 * reaches under Android's bars.
 */
export const NativeModal = ({ visible = true, onDismiss, children, ...props }: ModalProps) => {
  const line = use(Line);
  const [hasTurn, setHasTurn] = useState(false);
  const giveTurn = useRef<() => void>(undefined);
  const closingMs = CLOSING_MS[props.animationType ?? 'none'];

  useLayoutEffect(() => {
    if (!visible || !line) return;
    const present = () => setHasTurn(true);
    line.join(present);
    return () => {
      setHasTurn(false);
      const leave = () => line.leave(present);
      if (!line.isFirst(present)) return leave();
      giveTurn.current = leave;
      setTimeout(leave, closingMs);
    };
  }, [visible, line]);

  const dismissed = () => {
    giveTurn.current?.();
    onDismiss?.();
  };

  return (
    <Modal
      statusBarTranslucent
      navigationBarTranslucent
      {...props}
      visible={visible && (hasTurn || !line)}
      onDismiss={dismissed}
    >
      {/* A modal presents those inside it by itself. */}
      {line ? <ModalTurns>{children}</ModalTurns> : children}
    </Modal>
  );
};
