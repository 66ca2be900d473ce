/*
 * Lists the accounts the user can book for and reports the id of a newly chosen one.
 */
import type { Company } from '@common/state/types';
import { Portrait } from '../core/Portrait';
import { useUser } from '../state/hooks';
import { DrawerItem } from './DrawerItem';

/** The personal account stands among the companies, with the id 0. */
const idOf = (account?: Company | null) => Number(account?.id) || 0;

export const ListAccounts = ({ onChoose }: { onChoose: (companyId: number) => void }) => {
  const user = useUser();
  // Entries without a company are dropped.
  const accounts = (user.employs ?? []).flatMap((entry) => entry?.company ?? []);
  // When no account matches, `findIndex` gives -1 and the first row counts as current. Pressing
  // the current row does nothing, so no needless switch is started.
  const current = Math.max(
    0,
    accounts.findIndex((account) => idOf(account) === idOf(user.company)),
  );

  return accounts.map((account, index) => {
    const id = idOf(account);
    const own = id ? undefined : user;
    return (
      <DrawerItem
        key={id}
        icon={<Portrait address={account.photo_url || own?.photo_url} size={30} />}
        label={account.name || own?.name || ''}
        isFocused={index === current}
        onPress={() => index !== current && onChoose(id)}
        testID={`company_${id}`}
      />
    );
  });
};
