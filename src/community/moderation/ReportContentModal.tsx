import { type BottomSheetModal, BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { type ComponentRef, type RefObject, useRef, useState } from 'react';
import { View } from 'react-native';

import { useReportContentMutation, useReportUserMutation } from '@/api';
import { useAppClient } from '@/api/client/useAppClient';
import { type CommunityContentType, CommunityReportType } from '@/api/enums';
import { MOST_CHARACTERS } from '@/api/limits';
import { logger } from '@/services/logger';
import { community } from '@/text/table/community';
import { AppBottomSheetModal } from '@/ui/AppBottomSheetModal';
import { AppButton } from '@/ui/AppButton';
import { AppHeaderButton } from '@/ui/AppHeaderButton';
import { AppRadioGroup } from '@/ui/AppRadioGroup';
import { AppText } from '@/ui/AppText';
import { AppTextInput } from '@/ui/AppTextInput';
import { useAfterTyping } from '@/ui/AppTextInput/useAfterTyping';
import { BottomSheetPickerHeader } from '@/ui/BottomSheetPickerHeader';
import { FooterButtons, useFooterButtonsHeight } from '@/ui/FooterButtons';
import { makeStyles, SPACING } from '@/ui/theme';
import { Toast } from '@/ui/Toast';
import { useIsKeyboardVisible } from '@/ui/useIsKeyboardVisible';

import { isGone } from '../content/gone';
import type { CommunityContent } from '../content/types';
import { expectDone } from './expectDone';
import { useBlockUser } from './useBlockUser';

type Profile = NonNullable<CommunityContent['author']>;

type ReportContentModalProps = {
  modalRef: RefObject<BottomSheetModal | null>;
  /** Runs after a report or a block, once the sheet is closed: what was reported may vanish, and its sheet with it. */
  onRejected: () => void;
} & (
  | { type: 'content'; content: CommunityContent; contentType: CommunityContentType }
  | { type: 'user'; profile: Pick<Profile, 'id' | 'name'> }
);

const texts = community.content.menu.reportContent;
const SNAP_POINTS = ['90%'];

const { Harassment, Spam, HarmfulActivities, Misinformation, AdultContent, Other } = CommunityReportType;
const REASONS = [Harassment, Spam, HarmfulActivities, Misinformation, AdultContent, Other].map((value) => ({
  value,
  label: texts.reportTypes[value].label,
  info: texts.reportTypes[value].description,
  labelTextType: 'titleXs' as const,
}));

/** Reports a post, a comment or a runner to the team, and then offers to block who is behind it. */
export function ReportContentModal({ modalRef, onRejected, ...reported }: ReportContentModalProps) {
  const styles = useStyles();
  const [isSubmitted, setIsSubmitted] = useState(false);
  const [isBlocked, setIsBlocked] = useState(false);
  /** Empty once the sheet is closed. */
  const content = useRef<ComponentRef<typeof View>>(null);
  const hasRejected = useRef(false);

  const profile = reported.type === 'user' ? reported.profile : reported.content.author;
  const name = profile?.name ?? '';
  const title = isSubmitted
    ? texts.submittedHeader
    : reported.type === 'user'
      ? texts.user.modalTitle(name)
      : texts.content.modalTitle(reported.contentType);

  const finish = () => {
    setIsSubmitted(false);
    if (hasRejected.current) onRejected();
    hasRejected.current = false;
  };
  const reject = () => {
    hasRejected.current = true;
    // The runner didn't wait for the answer.
    if (!content.current) finish();
  };
  const close = () => modalRef.current?.dismiss();

  return (
    <AppBottomSheetModal
      ref={modalRef}
      aria-label={title}
      snapPoints={SNAP_POINTS}
      enableDynamicSizing={false}
      keyboardBehavior="extend"
      keyboardBlurBehavior="restore"
      backgroundStyle={styles.sheet}
      onDismiss={finish}
    >
      <BottomSheetPickerHeader
        bottomSheetRef={modalRef}
        title={title}
        titleTextProps={{ type: 'titleSm' }}
        customCancelButton={<View />}
        customDoneButton={<AppHeaderButton type="close" onPress={close} />}
      />
      <View ref={content} style={styles.body}>
        {isSubmitted ? (
          <Thanks
            type={reported.type}
            profile={{ id: profile?.id ?? '', name }}
            isBlocked={isBlocked}
            onBlocked={() => {
              setIsBlocked(true);
              reject();
            }}
            onDone={close}
          />
        ) : (
          <ReportForm
            type={reported.type}
            id={reported.type === 'user' ? reported.profile.id : reported.content.id}
            contentType={reported.type === 'content' ? reported.contentType : undefined}
            onSubmitted={() => {
              setIsSubmitted(!!content.current);
              if (reported.type === 'content') reject();
            }}
            onGone={() => {
              reject();
              close();
            }}
          />
        )}
      </View>
    </AppBottomSheetModal>
  );
}

interface ReportFormProps {
  type: 'content' | 'user';
  /** Of the content or of the runner. */
  id: string;
  /** Of posts and comments only. */
  contentType?: CommunityContentType;
  onSubmitted: () => void;
  /** Somebody else was faster: there is nothing to report any more. */
  onGone: () => void;
}

function ReportForm({ type, id, contentType, onSubmitted, onGone }: ReportFormProps) {
  const client = useAppClient();
  const styles = useStyles();
  const isKeyboardVisible = useIsKeyboardVisible();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const [reason, setReason] = useState<CommunityReportType>();
  const [additionalReason, setAdditionalReason] = useState('');
  const [reportContent, { loading: isReportingContent }] = useReportContentMutation();
  const [reportUser, { loading: isReportingUser }] = useReportUserMutation();
  const isTooLong = additionalReason.length > MOST_CHARACTERS.reportReason;

  const send = async (report: { type: CommunityReportType; additionalReason: string }) =>
    type === 'user'
      ? (await reportUser({ variables: { input: { userId: id, ...report } } })).data?.reportUser
      : (await reportContent({ variables: { input: { contentId: id, ...report } } })).data?.reportContent;

  const submit = async (chosen: CommunityReportType) => {
    const answer = await send({ type: chosen, additionalReason });
    if (answer?.__typename === 'UserHasAlreadyReportedContentError') {
      logger.warn('Already reported', answer.message);
      return Toast.show({ type: 'error', text1: community.errors.alreadyReported(type) });
    }
    expectDone(answer?.success);
    onSubmitted();
  };

  const showFailure = async (error: unknown) => {
    logger.error('Error reporting content', error);
    const hasGone = !!contentType && (await isGone(client, { contentId: id, contentType }));
    Toast.show({ type: 'error', text1: hasGone ? community.errors.gone(contentType) : community.errors.report });
    if (hasGone) onGone();
  };
  const onPressSubmit = useAfterTyping(() => reason && submit(reason).catch(showFailure));

  const submitButton = (
    <AppButton
      size="large"
      style={styles.submit}
      disabled={!reason || isTooLong}
      loading={isReportingContent || isReportingUser}
      onPress={onPressSubmit}
    >
      {texts.submitButton}
    </AppButton>
  );

  return (
    <>
      <BottomSheetScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[
          styles.content,
          { paddingBottom: isKeyboardVisible ? SPACING.s8 : footerButtonsHeight + SPACING.s16 },
        ]}
      >
        <AppRadioGroup
          value={reason}
          setValue={setReason}
          options={REASONS}
          trackingId="Report Content"
          stack={false}
        />
        <AppTextInput
          isBottomSheet
          isCompact
          multiline
          scrollEnabled={false}
          textAlignVertical="top"
          textType="bodySm"
          title={texts.additionalReasonLabel}
          placeholder={texts.additionalReasonPlaceholder}
          value={additionalReason}
          onChangeText={setAdditionalReason}
          isInvalid={isTooLong}
          errorMessage={texts.additionalReasonTooLong(MOST_CHARACTERS.reportReason)}
          hideNetworkError
          bottomLabel={`${additionalReason.length} / ${MOST_CHARACTERS.reportReason}`}
          style={styles.field}
        />
        {isKeyboardVisible && submitButton}
      </BottomSheetScrollView>
      {!isKeyboardVisible && <FooterButtons onLayout={onLayoutFooterButtons} row1={submitButton} />}
    </>
  );
}

interface ThanksProps {
  type: 'content' | 'user';
  profile: { id: string; name: string };
  isBlocked: boolean;
  onBlocked: () => void;
  onDone: () => void;
}

function Thanks({ type, profile: { id, name }, isBlocked, onBlocked, onDone }: ThanksProps) {
  const styles = useStyles();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const { block, isLoading } = useBlockUser(id);
  return (
    <>
      <BottomSheetScrollView
        contentContainerStyle={[styles.content, { paddingBottom: footerButtonsHeight + SPACING.s16 }]}
      >
        <AppText type="titleLg">{texts.submittedTitle}</AppText>
        <AppText type="bodySm">{texts.submittedDescription}</AppText>
        <AppText type="titleSm" role="heading">
          {texts.submittedWhatsHappeningNowTitle}
        </AppText>
        <AppText type="bodySm">{texts[type].submittedWhatsHappeningNowDescription}</AppText>
        {/* Who has deleted their account can't be blocked. */}
        {!!id && (
          <>
            <AppText type="titleSm" role="heading">
              {texts.submittedAdditionalThingsYouCanDoInTheMeantimeTitle}
            </AppText>
            <AppText type="bodySm">
              {texts.submittedAdditionalThingsYouCanDoInTheMeantimeBlockDescription(name)}
            </AppText>
            <AppButton
              type={isBlocked ? 'secondary' : 'errorOutline'}
              size="small"
              disabled={isBlocked}
              loading={isLoading}
              textStyle={styles.capitals}
              containerStyle={styles.block}
              onPress={() => void block().then((isDone) => isDone && onBlocked())}
            >
              {texts.submittedAdditionalThingsYouCanDoInTheMeantimeBlockButton(name, isBlocked)}
            </AppButton>
          </>
        )}
      </BottomSheetScrollView>
      <FooterButtons
        onLayout={onLayoutFooterButtons}
        row1={
          <AppButton size="large" style={styles.submit} onPress={onDone}>
            {texts.submittedDoneButton}
          </AppButton>
        }
      />
    </>
  );
}

const useStyles = makeStyles((colors) => ({
  sheet: { borderRadius: 15, backgroundColor: colors.background },
  body: { flex: 1 },
  content: { gap: SPACING.s12, paddingHorizontal: SPACING.s16 },
  field: { minHeight: 112 },
  submit: { height: SPACING.s48 },
  capitals: { textTransform: 'uppercase' },
  block: { alignSelf: 'flex-start' },
}));
