import type { GraphQLSchema } from 'graphql';

import { healthWorkout, receiveHealthWorkout } from '../activity/healthUpload.ts';
import { receiveRun, upload } from '../activity/upload.ts';
import type { RunnerContext } from '../context.ts';
import { devRoutes } from '../dev/routes.ts';
import { authorizePage, choosePerson, exchangeCode } from '../identity/hostedPages.ts';
import { sentMails } from '../identity/outbox.ts';
import { answerIdentityCall, identityInput } from '../identity/protocol.ts';
import { nextMessages } from '../notification/push.ts';
import { documentAnswer } from '../order/document.ts';
import { Refusal } from '../refusal.ts';
import { artworkKey } from '../sample/pictures.ts';
import { calendarFeed } from '../service/calendarFeed.ts';
import { calendarOwner } from '../service/connections.ts';
import {
  consentAnswer,
  consentPage,
  exchangeForTokens,
  garminAnswer,
  garminPage,
  type SiteName,
  SITES,
} from '../service/consent.ts';
import { answerGraphQL } from './graphql.ts';
import { mapStyle, mapTile } from './mapTiles.ts';
import { type Answer, type Call, readJson } from './messages.ts';
import { escapeHtml, page } from './pages.ts';
import { pictureAnswer } from './pictures.ts';
import { runnerOf } from './sender.ts';
import { receivePicture } from './uploads.ts';
import { videoAnswer } from './videos.ts';

export type Route = (call: Call) => Answer | Promise<Answer>;

const contextOf = ({ world, address }: Call) => world.context(address);
const lastPart = ({ path }: Call) => path.split('/').at(-1)!;

function goTo(address: string): Answer {
  // Only these signs can stand in a header.
  if (!URL.canParse(address) || /[^!-~]/.test(address)) throw new Refusal('No address to go back to');
  return { status: 302, headers: { Location: address } };
}

/** For uploads, which name their sender by the identity token. */
function asSender(call: Call, receive: (context: RunnerContext) => { id: string }): Answer {
  const context = contextOf(call);
  const runner = runnerOf(call.world, context, call.header('authorization').replace(/^Bearer /, ''));
  if (!runner) return { status: 401, body: { message: 'Unauthorized' } };
  return { body: { id: receive({ ...context, runner }).id } };
}

const formOf = ({ body }: Call) => new URLSearchParams(body.toString());

const consentRoutes: Record<string, Route> = {
  ...Object.fromEntries(
    (Object.keys(SITES) as SiteName[]).flatMap((site): [string, Route][] => [
      [
        `GET consent/${site}/${SITES[site].page}`,
        ({ address, query }) => ({ body: consentPage(site, address, query) }),
      ],
      [
        `POST consent/${site}/${SITES[site].tokens}`,
        (call) => ({ body: exchangeForTokens(contextOf(call), site, formOf(call)) }),
      ],
    ]),
  ),
  'GET consent/google/.well-known/openid-configuration': ({ address }) => ({
    body: {
      issuer: `${address}/consent/google`,
      authorization_endpoint: `${address}/consent/google/${SITES.google.page}`,
      token_endpoint: `${address}/consent/google/${SITES.google.tokens}`,
    },
  }),
  'GET consent/answer': (call) => goTo(consentAnswer(contextOf(call), call.query)),
  'GET garmin-development/app/connect/garmin': ({ address, query }) => ({ body: garminPage(address, query) }),
  'GET consent/garmin': (call) => goTo(garminAnswer(contextOf(call), call.query)),
};

/**
 * Every address begins with http://localhost:4100/w/<world>/, the world being "main" for people and one of its own
 * for each test:
 *
 *   graphql            the API: "authorization" holds the bare identity token, else "X-Api-Key"
 *   identity           the identity SDK's user pool endpoint
 *   oauth2/authorize   social sign-in, with oauth2/token and logout
 *   consent/<service>/ stands in for a service that a runner connects: the page that asks, and its token endpoint
 *   garmin-<stage>/    the backend's own page for connecting Garmin
 *   rodWorkoutUpload   recorded runs, with the identity token as bearer
 *   appleHealthWorkoutUpload   runs that a phone has found in Apple Health
 *   outbox             the mails that were sent; JSON for callers who accept it
 *   push/<token>       the messages for the phone that has this token, as soon as there are any
 *   json/              the country that the caller's address is in
 *   pictures/<key>     what runners have uploaded, and the sample data's own
 *   videos/<id>.m3u8   what stands in for the hosted videos and the classes' streams
 *   map/style.json     a made-up town, which stands in for the map service
 *   race_images/app/   the pictures that races name
 *   plans/<id>.pdf     a plan as a document, with its key in the query
 *   calendar/<secret>  a runner's plan for other calendars
 *   dev/…              see dev/routes.ts, which also has POST /dev/worlds
 */
export function createRoutes(schema: () => GraphQLSchema, app: string): Record<string, Route> {
  return {
    'POST graphql': (call) => answerGraphQL(schema(), call),

    'POST identity': (call) => ({
      ...answerIdentityCall(
        contextOf(call),
        call.world.tokens,
        call.header('x-amz-target'),
        readJson(call.body, identityInput),
      ),
      headers: { 'Content-Type': 'application/x-amz-json-1.1' },
    }),

    'GET oauth2/authorize': (call) => ({ body: authorizePage(contextOf(call), call.query) }),
    'GET oauth2/choose': (call) => goTo(choosePerson(contextOf(call), call.query)),
    'POST oauth2/token': (call) =>
      exchangeCode(contextOf(call), call.world.tokens, new URLSearchParams(call.body.toString())),
    'GET logout': (call) => goTo(call.query.get('logout_uri') ?? call.query.get('redirect_uri') ?? ''),

    ...consentRoutes,

    'POST rodWorkoutUpload': (call) => asSender(call, (context) => receiveRun(context, readJson(call.body, upload))),
    'POST appleHealthWorkoutUpload': (call) =>
      asSender(call, (context) => receiveHealthWorkout(context, readJson(call.body, healthWorkout))),

    'GET outbox': (call) => outbox(call, app),
    'GET push/*': (call) =>
      nextMessages(
        contextOf(call),
        lastPart(call),
        Math.max(Number(call.query.get('after')), Number(call.header('last-event-id'))),
      ),
    'GET json': (call) => ({ body: { country: contextOf(call).settings.country } }),
    'POST pictures': (call) => receivePicture(contextOf(call), call.body, call.header('content-type')),
    'GET pictures/*': (call) => pictureAnswer(contextOf(call), lastPart(call)),
    'GET videos/gone.m3u8': () => ({ status: 410 }),
    'GET videos/*': (call) => videoAnswer(lastPart(call), call.query.get('size')),
    'GET map/style.json': (call) => ({ body: mapStyle(call.address) }),
    'GET map/*': mapTile,
    'GET race_images/app/*': (call) => pictureAnswer(contextOf(call), artworkKey(lastPart(call).replace('.jpg', ''))),
    'GET plans/*': (call) => documentAnswer(contextOf(call), lastPart(call).replace('.pdf', ''), call.query.get('key')),
    'GET calendar/*': (call) => {
      const context = contextOf(call);
      const runner = calendarOwner(context, lastPart(call).replace('.ics', ''));
      if (!runner) return { status: 404 };
      return {
        headers: { 'Content-Type': 'text/calendar; charset=utf-8' },
        body: calendarFeed({ ...context, runner }),
      };
    },
    ...devRoutes,
  };
}

/** The links open the app, as those in real mails do. */
function outbox(call: Call, app: string): Answer {
  const mails = sentMails(contextOf(call)).map(({ to, subject, link }) => {
    const { path, code } = link;
    const query = new URLSearchParams({ code, email: to, world: call.world.name });
    return { to, subject, code, link: `${app}/${path}?${query}` };
  });
  if (call.header('accept').includes('application/json')) return { body: mails };
  const rows = mails.map(
    ({ to, subject, code, link }) =>
      `<li>${escapeHtml(to)}: <a href="${escapeHtml(link)}">${escapeHtml(subject)}</a> <small>code ${code}</small></li>`,
  );
  return { body: page('Sent mails', rows.length > 0 ? `<ul>${rows.join('')}</ul>` : '<p>None yet.</p>') };
}
