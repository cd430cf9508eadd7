import type { Context } from '../context.ts';
import { type Row, table } from '../store.ts';

export interface Mail extends Row {
  to: string;
  subject: string;
  link: { path: string; code: string };
  sentAt: number;
}

const mails = table<Mail>('identity_outbox');

export function sendMail(context: Context, mail: Pick<Mail, 'to' | 'subject' | 'link'>) {
  mails(context).put({ ...mail, id: context.newId(), sentAt: context.now() });
}

/** Newest first. */
export const sentMails = (context: Context) => mails(context).all().toReversed();
