import { useEffect, useState } from 'react';

import { backendAddress } from '../backend';
import { Section } from '../controls';
import type { Phone } from '../usePhone';

const RETRY_MS = 2000;

interface Account {
  id: string;
  email: string;
  password: string;
  /** What the account is good for. */
  shows: string;
}

/** Ready-made accounts of the local backend; a press signs in. */
export function Accounts({ device }: Phone) {
  const [accounts, setAccounts] = useState<Account[]>([]);
  const [isSilent, setIsSilent] = useState(false);

  useEffect(() => {
    let retry: ReturnType<typeof setTimeout>;
    const ask = () =>
      fetch(`${backendAddress()}/dev/accounts`)
        .then((response) => response.json())
        .then((found: Account[]) => {
          setAccounts(found);
          setIsSilent(false);
        })
        .catch(() => {
          setIsSilent(true);
          retry = setTimeout(ask, RETRY_MS);
        });
    void ask();
    return () => clearTimeout(retry);
  }, []);

  return (
    <Section title="Accounts">
      {isSilent && <p>The local backend doesn’t answer.</p>}
      <div className="accounts">
        {accounts.map(({ id, email, password, shows }) => (
          <button
            key={id}
            title={email}
            disabled={!device.signIn}
            onClick={() => void device.signIn?.(email, password)}
          >
            <b>{email.split('@')[0]}</b> <small>{shows}</small>
          </button>
        ))}
      </div>
      {accounts[0] && <p>Addresses end in @example.com, the password is {accounts[0].password}.</p>}
    </Section>
  );
}
