import { clock } from '@/platform/clock';
import { isAndroid, isIOS } from '@/platform/device';
import { files } from '@/platform/files';
import { sharing } from '@/platform/sharing';
import { logger } from '@/services/logger';

const PDF = 'application/pdf';

/** An address that ends in "?v=" wants the time, which gets it past every cache on the way. */
export const documentAddress = (url: string): string =>
  url.endsWith('?v=') ? url + new Date(clock.now()).toISOString() : url;

/** The plan's name is the runner's own text: it must not lead into another folder, or hide the file. */
export const documentName = (planName = ''): string =>
  `${planName} Overview`.replace(/[/\\:\p{Cc}]/gu, '-').replace(/^[.\s]+/, '');

const openShareSheet = (url: string, name: string) =>
  sharing.shareFile({ url, type: PDF, name }).catch((error: unknown) => logger.info('Error sharing PDF', error));

/** iOS hands the file itself over, under the name that it has. */
async function shareOnIOS(url: string, name: string) {
  const file = files.addressOf({ folder: 'documents', name: `${name}.pdf` });
  logger.info(`Fetch pdfUrl ${url} and save to FS: ${file}`);
  try {
    await files.download(url, file);
    await openShareSheet(file, name);
  } finally {
    logger.info('Remove the pdf from fs');
    await files.delete(file);
  }
}

/** On Android the chosen app reads after the sheet has closed, when the file is gone: it gets the content. */
async function shareOnAndroid(url: string, name: string) {
  const file = files.temporaryAddress('pdf');
  logger.info(`Fetch pdfUrl ${url}`);
  try {
    await files.download(url, file);
    await openShareSheet(`data:${PDF};base64,${await files.readBase64(file)}`, name);
  } finally {
    logger.info(`Remove the  pdf from fs filePath: ${file}`);
    await files.delete(file);
  }
}

/** Downloads the plan's document, offers it to other apps and deletes it again. Never rejects. */
export async function sharePlanDocument(url: string, planName: string | undefined): Promise<void> {
  const share = isIOS() ? shareOnIOS : isAndroid() ? shareOnAndroid : undefined;
  await share?.(documentAddress(url), documentName(planName)).catch((error: unknown) =>
    logger.info('Failed to share PDF', error),
  );
}
