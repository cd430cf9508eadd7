import { useState } from 'react';

type Values<Field extends string> = Record<Field, string>;

/** Gives the message when a value can't be sent. */
type FieldRule<Field extends string> = (value: string, values: Values<Field>) => string | undefined;

/** Values that are checked when the form is sent, not while the runner still types. */
export function useForm<Field extends string>(
  initial: Values<Field>,
  rules: Partial<Record<Field, FieldRule<NoInfer<Field>>>>,
) {
  const [values, setValues] = useState(initial);
  const [messages, setMessages] = useState<Partial<Values<Field>>>({});

  return {
    values,
    messages,

    change(field: Field, value: string) {
      setValues((current) => ({ ...current, [field]: value }));
      setMessages({});
    },

    /** An empty field says nothing: its button doesn't take a press then. */
    shownMessage: (field: Field): string | undefined => (values[field] ? messages[field] : undefined),

    /** Whether the values, with those given in their place, may be sent. */
    check(given: Partial<Values<Field>> = {}): boolean {
      const sent = { ...values, ...given };
      const found = (Object.keys(rules) as Field[]).flatMap((field) => {
        const message = rules[field]?.(sent[field], sent);
        return message ? [[field, message]] : [];
      });
      setMessages(Object.fromEntries(found));
      return found.length === 0;
    },
  };
}
