import { useRef, useState } from 'react';
import { type TextInputInstance, View } from 'react-native';

import type { GalleryEntry } from '@/ui/gallery/types';

import { AppTextInput } from '.';

function Name() {
  const [name, setName] = useState('Ada');
  const field = useRef<TextInputInstance>(null);
  return (
    <AppTextInput
      title="Name"
      textInputRef={field}
      value={name}
      onChangeText={setName}
      clearInputPressed={() => setName('')}
      bottomLabel="As other runners see it"
    />
  );
}

export default {
  about: 'The text field of every form: title, unit, errors, hidden passwords.',
  samples: {
    'Title, clear button while typing, hint': Name,
    'Password and unit': () => (
      <View style={{ gap: 12 }}>
        <AppTextInput title="Password" textContentType="password" defaultValue="correct horse" />
        <AppTextInput title="Distance" defaultValue="42.2" textInputLabel="km" />
        <AppTextInput placeholder="Search for a race" />
      </View>
    ),
    Errors: () => (
      <View style={{ gap: 12 }}>
        <AppTextInput title="Email" defaultValue="ada@" isInvalid errorMessage="Invalid email" />
        <AppTextInput
          title="Email"
          defaultValue="ada@example.com"
          error="This address has an account"
          inlineBtnText="Sign in"
          handleInlineBtn={() => {}}
        />
      </View>
    ),
    'Compact, and without a border': () => (
      <View style={{ gap: 12 }}>
        <AppTextInput title="Notes" isCompact multiline defaultValue="Legs felt heavy" />
        <AppTextInput variant="ghost" multiline placeholder="What's on your mind?" textType="bodyMd" />
      </View>
    ),
  },
} satisfies GalleryEntry;
