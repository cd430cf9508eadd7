import { execFileSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';

import { Kind, parse, print, visit } from 'graphql';

import { asDay } from '@/services/calendarDay';

import * as api from '.';
import { possibleTypes } from './generated/possibleTypes';

it('has the generated files that the schema and the operations give', () => {
  execFileSync('node', ['tools/api/generate.ts', '--check'], { stdio: 'pipe' });
});

/** The hosted backend refuses every request that names a field it doesn't know. This changes only together with it. */
it('is the schema of the hosted backend', () => {
  const files = readdirSync('src/api/schema').map((file) => readFileSync(`src/api/schema/${file}`, 'utf8'));
  const { definitions } = visit(parse(files.join('\n')), { enter: (node) => ({ ...node, description: undefined }) });
  const fields = definitions.flatMap((type) =>
    'fields' in type ? type.fields!.map((field) => `${type.name.value}.${print(field)}`) : print(type),
  );
  const hash = createHash('sha256').update(fields.sort().join('\n')).digest('hex');
  expect([fields.length, hash.slice(0, 16)]).toEqual([1308, 'bda4ea4cdd49cb26']);
});

/** The server decides by these which parts of a document an object answers. */
it('knows the members of every union and interface', () => {
  const days = ['Day', 'DayMobility', 'DayPilates', 'DayStrength'];
  expect(possibleTypes).toEqual({
    CommunityCommentInterface: [
      'CommunityComment',
      'CommunityCommentWithReactions',
      'CommunityCommentWithReactionsAndReplies',
    ],
    CommunityContent: ['CommunityComment', 'CommunityPost'],
    CommunityPostInterface: ['CommunityPost', 'CommunityPostWithReactions', 'CommunityPostWithReactionsAndComments'],
    DaysResult: [...days, 'Rest'],
    Notification: ['CommunityReactionNotification', 'CommunityReplyNotification'],
    OrderV3: ['Order', 'OrderOutdated'],
    PinCommunityPostResult: ['PinCommunityPostSuccess', 'TooManyPinnedPostsError'],
    ReportContentResult: ['ReportContentSuccess', 'UserHasAlreadyReportedContentError'],
    UpdateEmail: ['UpdateEmailError', 'User'],
    UpdateOrder: ['Order', 'UpdateOrderEditLimit', 'UpdateOrderTimeLimit'],
    UpdateWeekWorkout: ['UpdateWeekWorkoutLocked', 'Week'],
    UpdateWorkout: [...days, 'Rest', 'UpdateWorkoutLocked'],
    UpdateWorkoutNote: [...days, 'Rest'],
    UserProfile: ['User', 'UserAlreadyExists'],
    WorkoutMetadataDay: days,
  });
});

it.each([
  ['GetPlanOverviewPDF', 'useGetPlanOverviewPdfLazyQuery', 'GetPlanOverviewPdfDocument'],
  ['GetUserUOM', 'useGetUserUomQuery', 'GetUserUomDocument'],
  ['getFullDayDetail', 'useGetFullDayDetailQuery', 'GetFullDayDetailDocument'],
  ['GetPlanMetaData', 'useGetPlanMetaDataQuery', 'GetPlanMetaDataDocument'],
  ['getPlanMetadata', 'useGetPlanMetadataQuery', 'GetPlanMetadataDocument'],
  ['UpdateActiveOrder', 'useUpdateActiveOrderLazyQuery', 'UpdateActiveOrderDocument'],
  ['saveBasicActivity', 'useSaveBasicActivityMutation', 'SaveBasicActivityDocument'],
  ['GetV2EngineVersion', 'useGetV2EngineVersionQuery', 'GetV2EngineVersionDocument'],
] as const)('exports %s as %s and %s', (operation, accessor, document) => {
  expect(api[accessor]).toBeInstanceOf(Function);
  expect(api[document].definitions[0]).toMatchObject({ name: { value: operation } });
});

it('sends each fragment once, however often a document spreads it', () => {
  const names = api.GetPlanOverviewDocument.definitions.map((definition) =>
    definition.kind === Kind.FRAGMENT_DEFINITION ? definition.name.value : '',
  );
  expect(names).toEqual(expect.arrayContaining(['StepsRecursive', 'SubStepsFields', 'WarmCoolExerciseDetails']));
  expect(new Set(names).size).toBe(names.length);
});

it.each([
  ['1990-12-17', '17 Dec 1990'],
  ['2001-02-03', '3 Feb 2001'],
])('writes the date of birth %s as %s', (day, text) => {
  expect(api.dateOfBirthText(asDay(day))).toBe(text);
});
