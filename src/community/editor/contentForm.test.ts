import { files } from '@/platform/files';
import type { Photo } from '@/platform/photos';
import { toast } from '@/testing';

import { attachPhotos } from './attachPhotos';
import { type ContentFormValues, createContentForm } from './contentForm';

const photo = (name: string): Photo => ({ path: `blob:${name}`, width: 300, height: 200, mime: 'image/jpeg' });
const targets = async (count: number) =>
  Array.from({ length: count }, (_, index) => ({
    __typename: 'CommunitySignedUploadUrl' as const,
    url: 'storage',
    key: `key ${index}`,
    fields: [],
  }));

/** Ends the upload of a picture with the status of storage's answer. */
const storage = new Map<string, (status: number) => void>();
const settle = () => new Promise((resolve) => setTimeout(resolve));

const deliver = jest.fn(async (_: ContentFormValues) => {});

function newForm() {
  const form = createContentForm({ initial: { type: 'post' }, isValid: ({ title }) => title !== '' });
  form.deliverWith(deliver);
  form.read().change({ title: 'Hills' });
  return form;
}
const paths = (form: ReturnType<typeof newForm>) =>
  form
    .read()
    .values.images.map(({ path }) => path.slice(5))
    .join('');

beforeEach(() => {
  deliver.mockClear();
  jest
    .spyOn(files, 'upload')
    .mockImplementation((_, { file }) => new Promise((resolve) => storage.set(file.slice(5), resolve)));
  jest.spyOn(files, 'delete').mockResolvedValue();
});

test('sending waits for the uploads, and a picture that fails meanwhile keeps the form', async () => {
  const form = newForm();
  attachPhotos(form, ['a', 'b', 'c'].map(photo), 5, targets);
  expect(form.read().canSend).toBe(false);
  await settle();
  expect(form.read().canSend).toBe(true);
  const sending = form.read().send();
  storage.get('c')!(204);
  storage.get('b')!(200);
  await settle();
  expect([form.read().isSending, deliver.mock.calls.length]).toEqual([true, 0]);
  storage.get('a')!(204);
  await sending;
  expect([form.read().isSending, deliver.mock.calls.length, toast()]).toEqual([
    false,
    0,
    'Failed to upload provided image',
  ]);

  await form.read().send();
  expect(deliver.mock.calls[0]![0].images.map(({ s3Key }) => s3Key)).toEqual(['key 0', 'key 2']);
});

test('without a place in storage the pictures leave the form, which can be sent again', async () => {
  const form = newForm();
  attachPhotos(form, [photo('a'), photo('b')], 5, () => Promise.reject(new Error('Offline')));
  await settle();
  expect([paths(form), form.read().canSend, toast()]).toEqual(['', true, 'Failed to upload provided image']);
});

test.each([
  [5, 'abc', 'defg', 'abcfg'],
  [1, 'a', 'b', 'a'],
  [1, '', 'ab', 'b'],
])('of a limit of %d, "%s" and then "%s" leave "%s"', async (limit, first, second, left) => {
  const form = newForm();
  attachPhotos(form, [...first].map(photo), limit, targets);
  attachPhotos(form, [...second].map(photo), limit, targets);
  expect([paths(form), toast()]).toEqual([left, 'You can only upload a maximum of 5 images']);
});

test('a required upload that failed is tried again by sending', async () => {
  const form = newForm();
  const upload = jest.fn(async () => true).mockResolvedValueOnce(false);
  form.read().start(upload, { isRequired: true });
  await settle();
  await form.read().send();
  expect([upload.mock.calls.length, deliver.mock.calls.length]).toEqual([2, 1]);
});
