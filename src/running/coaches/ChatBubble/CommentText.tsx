import { spotifyButton } from '@/text/table/spotifyButton';
import type { AppTextProps } from '@/ui/AppText';
import { AppText } from '@/ui/AppText';
import { LinkedText, type LinkRule } from '@/ui/LinkedText';

interface CommentTextProps extends Omit<AppTextProps, 'children'> {
  children: string;
  hasLinks: boolean;
}

/** Coaches write their playlists as HTML links; the app names them all alike. */
const PLAYLIST: LinkRule = {
  pattern: /<a\s[^>]*?href="(.*?)".*?>.*?<\/a>/gs,
  toPart: ([, address]) => ({ text: spotifyButton.playlistLink, address }),
};

export function CommentText({ hasLinks, ...text }: CommentTextProps) {
  return hasLinks ? <LinkedText {...text} rules={[PLAYLIST]} /> : <AppText {...text} />;
}
