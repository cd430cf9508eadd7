import { useEffect, useState } from 'react';

import { createSelectorContext } from '@/services/selectorContext';

import {
  type ContentForm,
  type ContentFormOptions,
  type ContentFormState,
  type ContentFormValues,
  createContentForm,
} from './contentForm';

const [, useContentForm, ContentFormContext] = createSelectorContext<ContentFormState>('ContentForm');
/** `ContentFormContext` takes a form for all that edits it; `useContentForm` reads a part of the nearest one. */
export { ContentFormContext, useContentForm };

interface NewForm extends ContentFormOptions {
  deliver: (values: ContentFormValues) => Promise<void>;
}

/** A form for as long as the calling component is there. */
export function useNewContentForm({ deliver, ...options }: NewForm): ContentForm {
  const [form] = useState(() => createContentForm(options));
  useEffect(() => form.deliverWith(deliver));
  useEffect(() => () => void form.close(), [form]);
  return form;
}
