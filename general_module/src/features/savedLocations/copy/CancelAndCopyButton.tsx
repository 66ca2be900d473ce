/*
 * Draws the cancel and copy buttons and leads a press through the questions to the copy request.
 * The ticked ids, the companies and the server's limits come from hooks, while the open popup, the
 * chosen account and the busy flag are kept here. A press may first raise the warning, then the
 * choice of account if there are several, and ends in `copy`.
 */
import { useAppDispatch } from '@common/state/store';
import type { Id } from '@common/state/types';
import { Button } from '@common/ui/Button';
import { Toast } from '@common/ui/Toast';
import { useBpAccounts } from '@general/core/hooks';
import { translate } from '@general/translate';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelectedCopyIds, useServerConfig } from '../hooks';
import { setIsCopy } from '../locationsSlice';
import { copyLocation } from '../operations';
import { CopyPopup } from './CopyPopup';
import { CopyWarningPopup } from './CopyWarningPopup';

/**
 * Milliseconds between closing one popup and showing the next message, so that the two don't
 * overlap.
 */
const POPUP_GAP = 300;

/** The bar of copy mode, and the questions on the way to a copy. */
export const CancelAndCopyButton = () => {
  const dispatch = useAppDispatch();
  const ids = useSelectedCopyIds();
  // Accounts without a company drop out here, so they count neither as a choice nor towards the
  // single-company shortcut.
  const companies = useBpAccounts().flatMap(({ company }) => company ?? []);
  const settings = useServerConfig();
  const [popup, setPopup] = useState<'warning' | 'account'>();
  const [chosenId, setChosenId] = useState<Id | null>();
  const [isBusy, setBusy] = useState(false);

  // Until an account is picked, the first company is the choice.
  const companyId = chosenId ?? companies[0]?.id;
  // Gives back the limit itself when it is passed, for use in the warning's text. With a limit of
  // 10, 11 ids give 10 and 10 ids give undefined. A limit that is null, 0 or not a number sets no
  // bound.
  const exceeded = (limit?: number | null) =>
    Number(limit) && ids.length > Number(limit) ? Number(limit) : undefined;
  const maximum = exceeded(settings.my_locations_maximum_items_to_copy);
  const isLarge = exceeded(settings.my_locations_reminder_large_copy);

  const copy = async () => {
    // A second press while the request is running must not copy twice.
    if (isBusy || !companyId) return;
    setBusy(true);
    const outcome = await dispatch(copyLocation({ companyId, ids }));
    // Only a failure frees the buttons again; after a success the bar stays busy, so it can't
    // start another copy.
    if (!copyLocation.fulfilled.match(outcome)) return setBusy(false);
    setTimeout(() => Toast.show(translate('copiedSuccessfully')), POPUP_GAP);
  };

  const proceed = () => {
    // With one company there is nothing to ask, and an open warning stays up to show the progress.
    // Otherwise the warning closes before the account question opens.
    if (companies.length === 1) return copy();
    setPopup(undefined);
    setTimeout(() => setPopup('account'), POPUP_GAP);
  };

  return (
    <>
      <Button
        btnType="secondary"
        size="md"
        title="Cancel"
        disabled={isBusy}
        onPress={() => dispatch(setIsCopy(false))}
        containerStyle={styles.share}
        testID="btn_cancel_copy"
      />
      <Button
        btnType="primary"
        size="md"
        title={ids.length ? translate('copyWithNumber', { count: ids.length }) : translate('copy')}
        disabled={!ids.length || !companyId}
        loading={isBusy}
        onPress={() => (maximum || isLarge ? setPopup('warning') : proceed())}
        containerStyle={styles.share}
        testID="btn_copy"
      />
      <CopyWarningPopup
        isVisible={popup === 'warning'}
        maximum={maximum}
        isBusy={isBusy}
        onClose={() => setPopup(undefined)}
        onProceed={proceed}
      />
      <CopyPopup
        isVisible={popup === 'account'}
        companies={companies}
        chosenId={companyId}
        onChoose={setChosenId}
        onClose={() => setPopup(undefined)}
        onConfirm={() => {
          setPopup(undefined);
          copy();
        }}
      />
    </>
  );
};

const styles = StyleSheet.create({ share: { flex: 1 } });
