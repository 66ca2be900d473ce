/*
 * Collects what each stop must bring back and passes it on for saving. useEntries holds one entry
 * per stop; a change runs through setLocationForm, which also decides whether the address form is
 * shown. Confirm runs onSubmit, which checks the driver's arrival, then whether anything is
 * needed, then amounts and address, and hands the result to saveChoices. The route's params choose
 * between a new booking and an open one, and between editing and a read-only view.
 */
import type { RootParams } from '@common/navigation/navigation';
import { toggleFullScreenView } from '@common/state/actions';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { useOnLeave } from '@common/ui/ErrorBoundary';
import { Header } from '@common/ui/Header';
import { KeyboardAvoidingView } from '@common/ui/KeyboardAvoidingView';
import { ScreenWrapper } from '@common/ui/ScreenWrapper';
import { NormalText } from '@common/ui/Text';
import { useRoute } from '@react-navigation/native';
import { useFromBooking } from '@vehicle/booking/hooks/fields';
import { selectIsEditing } from '@vehicle/core/appSlice';
import {
  clearDocumentReturn,
  storeTempBookingTracking,
} from '@vehicle/features/createBooking/returnAddress/documentReturnSlice';
import { CustomToast } from '@vehicle/popups/CustomToast';
import { translate, type VehicleTextKey } from '@vehicle/translate';
import { CancelAndConfirmButton } from '@vehicle/ui/CancelAndConfirmButton';
import { SupportIcon } from '@vehicle/ui/SupportIcon';
import { useLeave } from '@vehicle/ui/useLeave';
import { useRef, useState } from 'react';
import { Keyboard, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { clearCodPodFees } from '../createBooking/state/createBookingSlice';
import { clearPodCod } from '../createBooking/state/firstStepSlice';
import { useCheckIsNewGenPod } from '../createBooking/stops/stopReaders';
import {
  type AddressFormHandle,
  DocumentReturnAddressForm,
} from './address/DocumentReturnAddressForm';
import { EditPanel } from './EditPanel';
import { type EntryChange, needsAnything } from './entries';
import { saveChoices } from './saveChoices';
import { DocumentReturnLocationItem } from './stops/DocumentReturnLocationItem';
import { Editable } from './stops/Editable';
import { useEntries } from './useEntries';

/** Signed documents and cash on delivery, stop by stop: of the form, or of the open booking. */
export const DocumentReturnScreen = () => {
  const params = useRoute().params as RootParams['document_return'];
  // Without this param the screen works on the booking being created. A missing mode, below,
  // counts as editable.
  const fromDetail = Boolean(params?.navigateFromDetail);
  const canEditable = (params?.mode ?? 'editable') === 'editable';

  const dispatch = useAppDispatch();
  const leave = useLeave();
  const newGenPod = useCheckIsNewGenPod(fromDetail);
  const isEditingForm = useAppSelector(selectIsEditing);
  // The first location is the pickup. Once it has an arrival time, Confirm refuses to change an
  // open booking.
  const hasDriverArrived = useFromBooking(({ locations }) => Boolean(locations?.[0]?.arrived_at));
  const { entries, currencies, rules, change } = useEntries(fromDetail);
  /** The stops at which Confirm has found the amount missing. */
  const [faulty, setFaulty] = useState<number[]>([]);
  // An open booking starts with the address form wanted in any case, a new one only if some entry
  // needs something. Only the first render uses this value; later changes come from
  // setLocationForm.
  const [isAddressWanted, setAddressWanted] = useState(fromDetail || needsAnything(entries));
  const [toast, setToast] = useState<VehicleTextKey>();

  const list = useRef<ScrollViewInstance>(null);
  // How far down the list each stop lies, noted when it is placed, so that Confirm can scroll to
  // the first one with an error.
  const offsets = useRef(new Map<number, number>());
  const addressForm = useRef<AddressFormHandle>(null);
  // A ref and not state: it changes at once, so a second tap that comes before the next render
  // already sees it.
  const isSaving = useRef(false);

  // Keeps an address picked on this visit from turning up on the next one.
  useOnLeave(() => dispatch(clearDocumentReturn()));

  const setLocationForm = (position: number, difference: EntryChange) => {
    // The entries of this render are still the old ones, so the checks below use what change
    // returns.
    const changed = change(position, difference);
    // The mark goes as soon as the stop has no error. An error that appears later is marked only
    // at the next Confirm.
    if (!changed[position]?.hasError) setFaulty(faulty.filter((other) => other !== position));
    // Only need_pod and need_cod can show or hide the address form, so a changed note or amount
    // stops here.
    if (!newGenPod || !('need_pod' in difference || 'need_cod' in difference)) return;
    const isWanted = needsAnything(changed);
    // The form forgets its values when it is hidden.
    const typed = addressForm.current?.getValues(true);
    // The values have to be read while the form is still mounted, because the ref is empty
    // afterwards. If no form is on screen, there is nothing to store.
    if (typed && !isWanted) dispatch(storeTempBookingTracking(typed));
    setAddressWanted(isWanted);
  };

  const onSubmit = async () => {
    if (isSaving.current) return;
    Keyboard.dismiss();
    if (fromDetail && hasDriverArrived) {
      return setToast('driverIsAboutToReachTheLocationContactThemInstead');
    }
    // A new booking that needs nothing is done here: fees and flags are cleared, and neither an
    // amount nor an address is asked for. An open booking goes on, because its change still has to
    // be saved.
    if (!fromDetail && !needsAnything(entries)) {
      dispatch(clearCodPodFees());
      dispatch(clearPodCod({ shouldKeepNote: true }));
      return leave();
    }

    // With errors at the second and third of three stops this gives [1, 2].
    const lacking = entries.flatMap(({ hasError }, position) => (hasError ? position : []));
    setFaulty(lacking);
    const address = addressForm.current?.getValues() ?? undefined;
    const [first] = lacking;
    // Compared with undefined because 0, the first stop, is a valid position.
    if (first !== undefined) return list.current?.scrollTo({ y: offsets.current.get(first) });
    // With newGenPod an address is required. If the form is hidden or gives none, Confirm ends
    // here and nothing is sent.
    if (newGenPod && !address) return;

    isSaving.current = true;
    const isSaved = await dispatch(saveChoices({ entries, address, fromDetail }, leave));
    // A failed save frees Confirm for another try. After a success it stays locked, so a tap while
    // the screen closes does not save again.
    if (!isSaved) isSaving.current = false;
  };

  // The edit banner depends on the source: an open booking shows it whenever it can be edited, a
  // new one only while the form itself is in editing mode.
  return (
    <ScreenWrapper>
      {/* On Android too: a window that is drawn edge to edge does not shrink for the keyboard. */}
      <KeyboardAvoidingView behavior="padding">
        <Header
          title={translate(newGenPod ? 'POD' : 'POD/COD')}
          RightIcon={!canEditable && <SupportIcon hasUnread={false} />}
          rightIconTestID="btn_call_cs"
          onRightIconPress={() => dispatch(toggleFullScreenView({ name: 'SUPPORT_CONTACT' }))}
        />
        {(fromDetail ? canEditable : isEditingForm) && (
          <NormalText size={12} style={styles.banner}>
            {translate('youAreInEditMode')}
          </NormalText>
        )}
        <View style={styles.body}>
          <ScrollView
            ref={list}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.stops}
            testID="document_return"
          >
            {entries.map((entry, position) => (
              <DocumentReturnLocationItem
                // biome-ignore lint/suspicious/noArrayIndexKey: a stop is known by its position
                key={position}
                position={position}
                count={entries.length}
                navigateFromDetail={fromDetail}
                onPlaced={(y) => offsets.current.set(position, y)}
              >
                {canEditable && (
                  <Editable
                    {...rules}
                    entry={entry}
                    currency={currencies[position] ?? ''}
                    newGenPod={newGenPod}
                    forceError={faulty.includes(position)}
                    onChange={(difference) => setLocationForm(position, difference)}
                  />
                )}
              </DocumentReturnLocationItem>
            ))}
            {newGenPod && isAddressWanted && (
              <DocumentReturnAddressForm
                ref={addressForm}
                isEditable={canEditable}
                navigateFromDetail={fromDetail}
                scrollToBottom={() => list.current?.scrollToEnd()}
              />
            )}
            {fromDetail && !canEditable && (
              <EditPanel showToastOnEdit={() => setToast('pleaseWaitTillWeAssignADriverForYou')} />
            )}
          </ScrollView>
          {canEditable && (
            <View style={styles.buttons}>
              <CancelAndConfirmButton onBack={leave} onSubmit={onSubmit} />
            </View>
          )}
          {toast && <CustomToast content={toast} closeModal={() => setToast(undefined)} />}
        </View>
      </KeyboardAvoidingView>
    </ScreenWrapper>
  );
};

const styles = StyleSheet.create({
  banner: { padding: 6, textAlign: 'center', backgroundColor: Colors.sunflowerYellowTwo },
  // The toast waits below the edge.
  body: { flex: 1, overflow: 'hidden' },
  stops: { paddingBottom: 20 },
  buttons: { borderTopWidth: 1, borderTopColor: Colors.grayBorder },
});
