/*
 * Lists the tags by id and passes on the first pick, then goes back without waiting for a result.
 * Each row reads its own name and mark from the store, so the list itself needs only the ids.
 */
import { useAppNavigation } from '@common/navigation/navigation';
import { useAppSelector } from '@common/state/store';
import type { Id, RootState } from '@common/state/types';
import { useRef } from 'react';
import { FlatList } from 'react-native';
import { ChoiceRow } from './ChoiceRow';

type Readers = {
  getIsChecked: (state: RootState, id: Id) => boolean;
  getName: (state: RootState, id: Id) => string;
};

/**
 * Both selectors return plain values, so a row renders again for a store change only when its own
 * name or mark changes.
 */
const Tag = ({
  id,
  getIsChecked,
  getName,
  onPick,
}: Readers & { id: Id; onPick: (id: Id) => void }) => {
  const checked = useAppSelector((state) => getIsChecked(state, id));
  const name = useAppSelector((state) => getName(state, id));
  // A press on the checked tag does nothing: it neither sends an update nor leaves the screen.
  return <ChoiceRow title={name} checked={checked} onPress={() => checked || onPick(id)} />;
};

type SubAccountTagListProps = Readers & { list: Id[]; updateSubAccountTag: (id: Id) => void };

/** A pick leads back at once, whatever comes of it. */
export const SubAccountTagList = ({
  list,
  updateSubAccountTag,
  ...readers
}: SubAccountTagListProps) => {
  const navigation = useAppNavigation();
  // The rows can be tapped while the screen slides away.
  const hasPicked = useRef(false);
  const pick = (id: Id) => {
    // Without this, a second tap would apply another tag and go back one screen too far.
    if (hasPicked.current) return;
    hasPicked.current = true;
    updateSubAccountTag(id);
    navigation.goBack();
  };
  return (
    <FlatList
      data={list}
      keyExtractor={String}
      initialNumToRender={20}
      keyboardShouldPersistTaps="handled"
      renderItem={({ item }) => <Tag id={item} onPick={pick} {...readers} />}
    />
  );
};
