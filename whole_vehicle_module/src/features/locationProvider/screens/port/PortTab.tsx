/*
 * Loads the ports once when the tab mounts and lists them by island. What is typed goes from
 * PortSearch into typed, after a short pause into wanted, and only then through filterPorts and
 * groupByIsland to one Island per group. The filter runs on the loaded list, so typing causes no
 * further request.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { FONTS } from '@common/ui/fonts';
import { noOutline } from '@common/ui/Input';
import { spoken } from '@common/ui/spoken';
import { translate } from '@vehicle/translate';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, TextInput, TouchableOpacity, View } from 'react-native';
import { getPortsApi } from '../../lclApi';
import type { Port } from '../../types';
import { WaitingRow } from '../Waiting';
import { Island } from './Island';
import { filterPorts, groupByIsland } from './islands';

/** With more ports than this there is a search box. */
const FEW = 3;
/**
 * Milliseconds without a keystroke before the list is filtered.
 */
const FILTER_AFTER = 250;

const PortSearch = ({ onChange }: { onChange: (text: string) => void }) => {
  const [text, setText] = useState('');
  // Typing and the clear button both come through here, because setting the value from code
  // doesn't fire onChangeText and the parent would otherwise miss the clearing.
  const change = (next: string) => {
    setText(next);
    onChange(next);
  };
  return (
    <View style={styles.search}>
      <TextInput
        value={text}
        onChangeText={change}
        placeholder={translate('textSearchPort')}
        placeholderTextColor={Colors.graySix}
        accessibilityLabel={translate('textSearchPort')}
        autoCorrect={false}
        cursorColor={Colors.grassFive}
        selectionColor={Colors.grassFive}
        style={[styles.input, { fontFamily: text ? FONTS.REGULAR : FONTS.ITALIC }]}
        testID="edt_search_port"
      />
      {text !== '' && (
        <TouchableOpacity
          onPress={() => change('')}
          hitSlop={20}
          accessibilityRole="button"
          accessibilityLabel={spoken('clear')}
          style={styles.clear}
          testID="btn_clear_port"
        >
          <Icons.X />
        </TouchableOpacity>
      )}
    </View>
  );
};

/** The ports that sea freight starts at, by island. */
export const PortTab = () => {
  // Undefined means not answered yet, which shows the waiting row; an empty array is an answer and
  // ends it.
  const [ports, setPorts] = useState<Port[]>();
  const [typed, setTyped] = useState('');
  const [wanted, setWanted] = useState('');
  useEffect(() => {
    getPortsApi().then(setPorts);
  }, []);
  // Each change drops the timer of the one before, so "m", "me", "mer" typed within 250 ms of each
  // other filter once, by "mer".
  useEffect(() => {
    const timer = setTimeout(() => setWanted(typed), FILTER_AFTER);
    return () => clearTimeout(timer);
  }, [typed]);

  // The search box depends on the full list, not the filtered one, so it stays when the text
  // matches one port or none. With 3 ports there is no box, with 4 there is.
  return (
    <View style={styles.panel}>
      {ports && ports.length > FEW && <PortSearch onChange={setTyped} />}
      <ScrollView bounces={false} keyboardShouldPersistTaps="handled" testID="ports">
        {!ports && <WaitingRow />}
        {groupByIsland(filterPorts(ports ?? [], wanted)).map((island) => (
          <Island key={island.islandId} data={island} />
        ))}
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: Colors.white },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    margin: 12,
    paddingLeft: 12,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: Colors.grayBorder,
  },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 42,
    padding: 0,
    fontSize: 16,
    color: Colors.lightBlack,
    ...noOutline,
  },
  clear: { alignItems: 'center', justifyContent: 'center', width: 40, height: 42 },
});
