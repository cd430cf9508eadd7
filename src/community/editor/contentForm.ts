import { files } from '@/platform/files';
import { createListeners } from '@/platform/listeners';

export interface ContentImageDraft {
  /** The phone's own file, which is shown until the content is sent. */
  path: string;
  status: 'uploading' | 'complete';
  /** In pixels. */
  dimensions: { width: number; height: number };
  /** Under which storage keeps it; missing until storage has given it a place. */
  s3Key?: string;
}

/** What the runner writes: a post, or a comment on something. */
export interface ContentFormValues {
  type: 'post' | 'comment';
  /** Of posts only, as is the space. */
  title: string;
  textContent: string;
  /** In the order in which they were picked. */
  images: readonly ContentImageDraft[];
  spaceId: string;
}

const ImageValidationSchema = {
  isValid: ({ s3Key }: Pick<ContentImageDraft, 's3Key'>): boolean => !!s3Key,
};

type Upload = () => Promise<boolean>;

export interface ContentFormState {
  values: ContentFormValues;
  canSend: boolean;
  isSending: boolean;
  change: (values: Partial<ContentFormValues>) => void;
  /** Adds copies that the form may delete when it closes. */
  addImages: (images: readonly ContentImageDraft[]) => void;
  /** Does nothing once the runner has taken the picture out; `null` takes it out. */
  changeImage: (path: string, change: Partial<ContentImageDraft> | null) => void;
  /**
   * Starts an upload, for which sending waits. It tells whether it succeeded, and never fails. A required one is tried
   * again by the next attempt to send.
   */
  start: (upload: Upload, options?: { isRequired?: boolean }) => void;
  send: () => Promise<void>;
}

export interface ContentFormOptions {
  initial: Partial<ContentFormValues> & Pick<ContentFormValues, 'type'>;
  isValid: (values: ContentFormValues) => boolean;
}

/**
 * The form behind an editor. It lives outside React: several fields may show it at once, and uploads change it in their
 * own time.
 */
export function createContentForm({ initial, isValid }: ContentFormOptions) {
  const listeners = createListeners();
  const uploads = new Set<Promise<boolean>>();
  const missing = new Set<Upload>();
  const ownFiles: string[] = [];
  let isClosed = false;
  let deliver = async (_: ContentFormValues) => {};

  const write = (changes: Partial<ContentFormState>) => {
    const { values, isSending } = { ...state, ...changes };
    const canSend = values.images.every(ImageValidationSchema.isValid) && isValid(values);
    state = { ...state, values, isSending, canSend };
    listeners.tell();
  };
  const change = (values: Partial<ContentFormValues>) => write({ values: { ...state.values, ...values } });

  /** Whether all that were under way have succeeded. */
  async function uploaded(): Promise<boolean> {
    let isComplete = true;
    while (uploads.size > 0) if ((await Promise.all(uploads)).includes(false)) isComplete = false;
    return isComplete;
  }

  let state: ContentFormState = {
    values: { title: '', textContent: '', images: [], spaceId: '', ...initial },
    canSend: false,
    isSending: false,
    change,

    addImages(images) {
      ownFiles.push(...images.map(({ path }) => path));
      change({ images: [...state.values.images, ...images] });
    },

    changeImage(path, changes) {
      const images = state.values.images.flatMap((image) => {
        if (image.path !== path) return [image];
        return changes ? [{ ...image, ...changes }] : [];
      });
      change({ images });
    },

    start(upload, { isRequired = false } = {}) {
      missing.delete(upload);
      const running = upload();
      uploads.add(running);
      void running.then((isComplete) => {
        uploads.delete(running);
        if (!isComplete && isRequired) missing.add(upload);
      });
    },

    async send() {
      if (state.isSending || !state.canSend) return;
      write({ isSending: true });
      for (const upload of [...missing]) state.start(upload, { isRequired: true });
      try {
        // Whoever pressed "Post" with three pictures must not find two of them: a failed upload keeps the form open.
        if ((await uploaded()) && state.canSend) await deliver(state.values);
      } finally {
        write({ isSending: false });
      }
    },
  };
  write({});

  return {
    read: () => state,
    subscribe: listeners.add,
    deliverWith(action: typeof deliver) {
      deliver = action;
    },
    isClosed: () => isClosed,
    /** Nothing shows the form any more, so the phone needs its copies of pictures only until they are uploaded. */
    async close() {
      isClosed = true;
      // What is being sent goes on its way.
      if (!state.isSending) change({ images: [] });
      await uploaded();
      for (const path of ownFiles.splice(0)) await files.delete(path).catch(() => {});
    },
  };
}

export type ContentForm = ReturnType<typeof createContentForm>;
