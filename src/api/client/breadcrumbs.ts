import { ApolloLink } from '@apollo/client';
import { tap } from 'rxjs';

import { crashReports } from '@/platform/crashReports';
import { serviceUrl } from '@/services/addresses';
import { redactText } from '@/services/logger/redact';

/** Notes what the app asked the server before a crash. Never variables, answers or headers: they are the runner's. */
export const breadcrumbLink = new ApolloLink((operation, forward) => {
  const name = operation.operationName ?? '';
  const note = (error?: string) =>
    crashReports.breadcrumb({
      category: 'graphql',
      message: name,
      level: error === undefined ? 'info' : 'error',
      data: {
        url: serviceUrl('MW_API_URL'),
        operation: name,
        ...(error !== undefined && { error: redactText(error) }),
      },
    });
  crashReports.nameTransaction(name);
  return forward(operation).pipe(
    tap({ next: ({ errors }) => note(errors?.[0]?.message), error: (error) => note(String(error?.message ?? error)) }),
  );
});
