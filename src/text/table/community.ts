import type {
  CommunityContentType,
  CommunityFeedSorting,
  CommunityProfileBadge,
  CommunityReportType,
} from '@/api/enums';

import { getLocalDateString } from '../calendar';
import type { CommunityErrorType } from '../constants/community';
import { formatNumber } from '../numbers';

type Kind = CommunityContentType | null | undefined;

const postOrComment = (kind: Kind) => (kind === 'POST' ? 'post' : 'comment');
const PostOrComment = (kind: Kind) => (kind === 'POST' ? 'Post' : 'Comment');

const counted = (count: number, word: string) => `${formatNumber(count)} ${word}${count === 1 ? '' : 's'}`;

/** Some spaces bring their count as a text, such as "1M+". */
const members = (count: number | string) => (typeof count === 'string' ? `${count} Kelvos` : counted(count, 'Kelvo'));

const whichSpaces = (isSeveral: boolean) => (isSeveral ? 'your spaces' : 'this space');

const ERRORS: Record<CommunityErrorType, { heading: string; body: string }> = {
  PostNotFound: {
    heading: 'Post not found',
    body: 'The post you are trying to view does not exist or has been removed.',
  },
  CommentNotFound: {
    heading: 'Comment not found',
    body: 'The comment you are trying to view does not exist or has been removed.',
  },
  PostNetworkError: {
    heading: 'Post not found',
    body: 'You must connect to the internet to access this post',
  },
  SpaceNotFound: {
    heading: 'Space not found',
    body: 'The Kelvo space you are trying to access does not exist or has been removed.',
  },
  SpaceNetworkError: {
    heading: 'Cannot connect to the Kelvo space',
    body: 'You must connect to the internet to access this Kelvo space',
  },
  SpacesNetworkError: {
    heading: 'Failed to load spaces',
    body: 'You must connect to the internet to access Kelvo spaces',
  },
};

export const community = {
  feedScreen: {
    title: 'Community',
    feedDropdown: { POPULAR: 'Most Popular', RECENT: 'Most Recent', TOP: 'Most Popular' } satisfies Record<
      CommunityFeedSorting,
      string
    >,
    emptyFeedTitle: 'Join spaces and follow',
    emptyFeedMessage: 'Find each other, created shared experiences, and forge new connections',
    emptyFeedIconMessage: 'Explore hundreds of spaces to connect and share',
    exploreSpacesButton: 'Explore Spaces',
    feedHeader: {
      manageSpaces: 'Manage Spaces',
      exploreAll: 'Explore All',
    },
  },
  postFeed: {
    endOfFeed: 'No more posts to show!',
  },
  postPreview: {
    likesButton: (count: number) => counted(count, 'like'),
    commentsButton: (count: number) => counted(count, 'comment'),
    pinnedPost: 'Pinned',
  },
  postScreen: {
    title: 'Post',
    commentInput: {
      validation: {
        maxOneImage: 'Only one image can be added to a comment',
      },
      reply: { placeholder: 'Post your reply', button: 'Reply', subtitle: 'Replying to' },
      comment: { placeholder: 'Post your comment', button: 'Comment', subtitle: 'Leave a comment' },
    },
  },
  postDetailScreen: {
    noCommentsSubTitle: " Let's get the conversation started!",
  },
  commentScreen: {
    title: 'Comment',
    noCommentsTitle: 'No replies yet.',
    noCommentsSubTitle: " Let's get the conversation started!",
  },
  createPost: {
    title: 'New Post',
    titlePlaceholder: 'Subject title',
    contentPlaceholder: 'What are your thoughts?',
    postButton: 'Post',
    spacePlaceholder: 'Choose a space',
    spaceSelectTitle: 'Choose Audience',
    spaceSelectMembers: members,
    noSpaces: 'There is no space for your post yet. Join one, and you can choose it here.',
    cancel: 'Cancel',
    validation: {
      titleRequired: 'Please enter a title',
      spaceRequired: 'Please select a space',
    },
  },
  exploreSpacesScreen: {
    title: 'Spaces',
    spacesRow: {
      members: (count: number | string, withWord = true) => {
        if (count === 0) return 'Start this space';
        if (withWord) return members(count);
        return typeof count === 'string' ? count : formatNumber(count);
      },
    },
    spaceTitles: { races: 'Races & Events', ambassador: 'Ambassador', location: 'Location', general: 'General' },
    spacesCard: { buttonText: 'SEE MORE', raceLabelText: 'RACE' },
  },
  spacesScreen: {
    header: {
      backButtonTitle: 'Spaces',
    },
    search: {
      searchPlaceholder: 'Search In',
    },
    noSearchResults: 'Oops - no spaces found! Try searching for something else',
    popularNearYou: 'Popular Near You',
  },
  spacesCodeInputScreen: {
    screen: {
      title: 'Find private space',
      subtitle: 'Find space by entering code.',
      inputLabel: 'Code',
      noSpaceFound: "We couldn't find a space with this code",
      buttonText: 'Find',
    },
    button: { title: 'Join Private Space', subtitle: 'Enter code to join space' },
  },
  spaceScreen: {
    joinButton: 'Join',
    emptyFeedTitle: (isSeveral: boolean) => `No posts from ${whichSpaces(isSeveral)}`,
    emptyFeedMessage: (isSeveral: boolean) => `Posts from ${whichSpaces(isSeveral)} will appear here`,
    tabs: {
      feed: { POPULAR: 'Popular', RECENT: 'Most Recent', TOP: 'Most Popular' } satisfies Record<
        CommunityFeedSorting,
        string
      >,
      about: 'About',
    },
    menu: {
      leaveSpace: {
        button: 'Leave Space',
        confirmationTitle: 'Leave Space',
        confirmationMessage: (space: string) => `Are you sure you want to leave ${space}?`,
        confirmationButton: 'Leave',
        cancelButton: 'Cancel',
      },
      pinToHome: 'Pin to Home',
      unpinFromHome: 'Unpin from Home',
      share: {
        shareVia: 'Share via',
      },
    },
    about: {
      spaceInfoTitle: 'Space Info',
      spaceVisibilityBold: 'All spaces and posts are public and visible to everyone.',
      spaceVisibilityNormal: (isFollowing: boolean) =>
        isFollowing ? 'You can post in this space.' : 'To post in this space, you must join the space first.',
      spaceCreatedAt: (createdAt: Date | number | string) =>
        `Created ${getLocalDateString(new Date(createdAt), 'dd MMM yyyy')}`,
    },
  },
  subscribedSpacesScreen: {
    title: 'My Spaces',
    exploreOtherSpacesButton: 'Explore other spaces',
  },
  errors: {
    reactions: (kind: Kind) => `Failed to react to ${postOrComment(kind)}`,
    gone: (kind: Kind) => `This ${postOrComment(kind)} is no longer available`,
    posts: 'Failed to load posts',
    post: 'Failed to load post',
    space: 'Failed to load space',
    errorScreenContent: {
      heading: (error: CommunityErrorType) => ERRORS[error]?.heading,
      body: (error: CommunityErrorType) => ERRORS[error]?.body,
      button: 'Go to feed',
    },
    pinnedSpaces: 'Failed to load pinned spaces',
    comment: 'Failed to load comment',
    generic: 'Something went wrong',
    report: 'Error reporting content',
    alreadyReported: (kind: 'content' | 'user') => `You have already reported this ${kind}`,
    createPost: 'Failed to create post',
    createComment: 'Failed to create comment',
    imageUploadFailed: 'Failed to upload provided image',
    pinnedPosts: 'Failed to load pinned posts',
    maxImagesExceeded: 'You can only upload a maximum of 5 images',
  },
  content: {
    menu: {
      blockUser: {
        button: 'Block User',
        confirmationTitle: 'Block User',
        confirmationMessage: (name: string) => `Are you sure you want to block ${name}?`,
        confirmationButton: 'Block',
        cancelButton: 'Cancel',
        error: "Couldn't block user",
      },
      reportContent: {
        content: {
          button: (kind: Kind) => `Report ${PostOrComment(kind)}`,
          modalTitle: (kind: Kind) => `Report ${PostOrComment(kind)}`,
          submittedWhatsHappeningNowDescription:
            "We received your report. We'll hide the reported post from your timeline in the meantime. It'll take a few days for our team to review your report but we will take the required action accordingly.",
        },
        user: {
          button: (name: string) => `Report ${name}`,
          modalTitle: (name: string) => `Report ${name}`,
          submittedWhatsHappeningNowDescription:
            "We received your report. It'll take a few days for our team to review your report but we will take the required action accordingly.",
        },
        submitButton: 'Submit',
        additionalReasonLabel: 'Explain this report (optional)',
        additionalReasonPlaceholder: 'Tell us a bit about the report',
        additionalReasonTooLong: (most: number) => `Additional reasons has a max length of ${most} characters`,
        reportTypes: {
          ADULT_CONTENT: { label: 'Adult Content', description: 'Nudity or sexual content' },
          HARASSMENT: {
            label: 'Abuse and Harassment',
            description:
              'Insults, Unwanted Sexual Content and Graphic Objectification, Unwanted NSFW and Graphic Content, Violent Event Denial, Targeted Harassment and Inciting Harassment',
          },
          HARMFUL_ACTIVITIES: {
            label: 'Harmful Activities',
            description:
              'Graphic content is any media that depicts death, violence, medical procedures, or serious physical injury in graphic detail of humans or animals',
          },
          MISINFORMATION: {
            label: 'Misinformation',
            description: 'False or misleading information, including deepfakes and manipulated media',
          },
          SPAM: {
            label: 'Spam',
            description:
              'Fake accounts, financial scams, posting malicious links, misusing hashtags, fake engagement, repetitive replies, Re-posts, or Direct Messages',
          },
          OTHER: { label: 'Other', description: 'Another reason not listed (please provide details below)' },
        } satisfies Record<CommunityReportType, { label: string; description: string }>,
        submittedHeader: 'Submitted',
        submittedTitle: 'Thanks for helping make Kelvo better for everyone',
        submittedDescription: "We know it wasn't easy, so we appreciate you taking the time to answer those questions.",
        submittedWhatsHappeningNowTitle: "What's happening now?",
        submittedAdditionalThingsYouCanDoInTheMeantimeTitle: 'Additional things you can do in the meantime',
        submittedAdditionalThingsYouCanDoInTheMeantimeBlockDescription: (name: string) =>
          `Block ${name} from following you or viewing your posts. By blocking them, you also won't see any posts or notifications from them.`,
        submittedAdditionalThingsYouCanDoInTheMeantimeBlockButton: (name: string, isBlocked = false) =>
          `${isBlocked ? 'Blocked' : 'Block'} ${name}`,
        submittedDoneButton: 'Done',
      },
      deleteContent: {
        button: (kind: Kind) => `Delete ${PostOrComment(kind)}`,
        confirmationTitle: (kind: Kind) => `Delete ${PostOrComment(kind)}`,
        confirmationMessage: (kind: Kind) => `Are you sure you want to delete this ${postOrComment(kind)}?`,
        confirmationButton: 'Delete',
        cancelButton: 'Cancel',
        error: (kind: Kind) => `Couldn't delete ${postOrComment(kind)}`,
      },
      share: {
        shareVia: 'Share via',
      },
      viewCommunityUserDetails: {
        button: 'Get User Details',
        error: 'Something went wrong, could not post user details in Slack',
        success: 'Successfully posted user details in Slack',
      },
      pinPost: {
        pin: 'Pin Post',
        unpin: 'Unpin Post',
        pinError: 'Failed to pin post',
        unpinError: 'Failed to unpin post',
        tooManyPinnedPostsError: 'You can only pin a maximum of 3 posts',
      },
    },
  },
  onboardingScreen: {
    screens: [
      {
        image: { light: 'COMMUNITY_ONBOARDING_SCREEN_1_LIGHT', dark: 'COMMUNITY_ONBOARDING_SCREEN_1_DARK' },
        heading: 'Welcome to our new community',
        body: 'Kelvo Community just got better!\u00a0Dive in and explore',
      },
      {
        image: { light: 'COMMUNITY_ONBOARDING_SCREEN_2_LIGHT', dark: 'COMMUNITY_ONBOARDING_SCREEN_2_DARK' },
        heading: 'A personalized feed',
        body: 'A curated feed that gives you posts that are most relevant to you',
      },
      {
        image: { light: 'COMMUNITY_ONBOARDING_SCREEN_3_LIGHT', dark: 'COMMUNITY_ONBOARDING_SCREEN_3_DARK' },
        heading: 'New and improved posts',
        body: 'See posts from fellow Kelvo users posted in specific spaces',
      },
      {
        image: { light: 'COMMUNITY_ONBOARDING_SCREEN_4_LIGHT', dark: 'COMMUNITY_ONBOARDING_SCREEN_4_DARK' },
        heading: 'Access to tailored spaces',
        body: 'Join curated spaces to connect with fellow users with similar needs',
      },
      {
        image: { light: 'COMMUNITY_ONBOARDING_SCREEN_5_LIGHT', dark: 'COMMUNITY_ONBOARDING_SCREEN_5_DARK' },
        heading: 'See posts from your spaces',
        body: 'Press on the space icon at the top and see posts that are unique to that space',
      },
      {
        image: { light: 'COMMUNITY_ONBOARDING_SCREEN_6_LIGHT', dark: 'COMMUNITY_ONBOARDING_SCREEN_6_DARK' },
        heading: 'Show appreciation for posts',
        body: 'Like posts that catch your fancy and comment on them to voice your opinions',
      },
    ] as const,
    nextButton: 'Next',
    doneButton: 'Done',
  },
  badges: {
    ATHLETE: 'Athlete',
    KELVO_TEAM: 'Kelvo Team',
    HEAD_COACH: 'Head Coach',
    COACH: 'Coach',
    KOVA_TEAM: 'KOVA TEAM',
  } satisfies Record<CommunityProfileBadge, string>,
};
