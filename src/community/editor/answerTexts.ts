import { CommunityContentType } from '@/api/enums';
import { community } from '@/text/table/community';

/** The words for a reply to a comment, or else for a comment on a post. */
export function answerTexts(parentContentType: CommunityContentType | undefined) {
  const { reply, comment } = community.postScreen.commentInput;
  return parentContentType === CommunityContentType.Comment ? reply : comment;
}
