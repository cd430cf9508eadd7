import { INVITE_LINK } from '../constants/links';

export const moreScreen = {
  shareLink: INVITE_LINK,
  shareMessage: "I've been using Kelvo to improve my running.",
};
