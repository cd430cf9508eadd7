import { randomUUID } from 'node:crypto';

import { escapeHtml, page } from '../http/pages.ts';

/** Stands in for the page on which a runner lets the app into their account at another service. */
export function consentPage(service: string, address: string, query: URLSearchParams): string {
  const scopes = query.get('scope') ?? '';
  const choice = (id: string, text: string, granted?: string) => {
    const answer = new URLSearchParams({
      redirect_uri: query.get('redirect_uri') ?? '',
      state: query.get('state') ?? '',
      ...(granted !== undefined && { granted }),
    });
    return `<li><a id="${id}" href="${escapeHtml(`${address}/consent/answer?${answer}`)}">${text}</a></li>`;
  };
  const first = scopes.split(/[ ,]/)[0]!;
  return page(
    `Connect ${service}`,
    `<p>Kelvo asks for: ${escapeHtml(scopes)}</p>
    <ul>
      ${choice('allow', 'Allow', scopes)}
      ${choice('allow-part', `Allow only ${escapeHtml(first)}`, first)}
      ${choice('refuse', 'Refuse')}
    </ul>`,
  );
}

/** The address to which the browser goes after the runner's choice. */
export function consentAnswer(query: URLSearchParams): string {
  const scope = query.get('granted');
  const answer = new URLSearchParams({
    state: query.get('state') ?? '',
    ...(scope === null ? { error: 'access_denied' } : { code: randomUUID(), scope }),
  });
  return `${query.get('redirect_uri')}?${answer}`;
}
