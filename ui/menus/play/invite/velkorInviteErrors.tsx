/*
 * Turns the error code of an invitation into a translated text and shows it as a banner, as
 * narration around other content, or as a message with art. The three components get their text
 * from useErrorText, which yields a facet, so they share one wording and follow a change of the
 * error.
 */
import { type ReactNode, useCallback } from 'react';
import errorArt from '#assets/generic-error-art.png';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { ArtMessage } from '#kit/messages/artMessage';
import { Banner } from '#kit/messages/banner/banner';
import { isSet } from '#kit/shared/isSet';
import { Spacing } from '#primitives/spacing';
import { FetchVelkorError } from '#runtime/catalogue/velkors';
import { With } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { useTranslation } from '#runtime/services/translation';

/**
 * A code without an entry here gets the text of '.unknownError', so a new code needs a line here
 * to have wording of its own.
 */
const errorKeys: Readonly<Record<number, string>> = {
  [FetchVelkorError.AlreadyMember]: '.alreadyMember',
  [FetchVelkorError.VelkorExpired]: '.velkorExpired',
  [FetchVelkorError.VelkorClosed]: '.velkorClosed',
  [FetchVelkorError.BadInvite]: '.badInvite',
  [FetchVelkorError.BlockedInvite]: '.blockedInvite',
  [FetchVelkorError.InviteLinkNotFound]: '.inviteLinkNotFound',
  [FetchVelkorError.UnexpectedServerResponse]: '.unexpectedServerResponse',
  [FetchVelkorError.AnonymousAccount]: '.anonymousAccount',
};

/** Tells why an invitation leads nowhere. */
export function useVelkorInviteErrorText(): (error: FetchVelkorError) => string {
  const { t } = useTranslation('JoinVelkorsServerError');
  // VelkorExpired, for example, gives t('.velkorExpired'). The callback keeps its identity while t
  // stays the same, which matters because useErrorText lists it as a dependency.
  return useCallback((error) => t(errorKeys[error] ?? '.unknownError'), [t]);
}

interface InviteErrorProps {
  error: Facet<FetchVelkorError | null | undefined>;
}

/** The text of the error; empty without one. */
function useErrorText(error: InviteErrorProps['error']): Facet<string> {
  const describe = useVelkorInviteErrorText();
  return useFacetMap((current) => (isSet(current) ? describe(current) : ''), [describe], [error]);
}

export function VelkorInviteErrorBanner({ error }: InviteErrorProps) {
  const text = useErrorText(error);
  // The render function takes no value from With, since the text is already a facet of its own.
  return (
    <With data={error}>
      {() => (
        <MiddleColumn>
          <Spacing size={2} />
          <Banner role="noticeTint">
            <Banner.Text>{text}</Banner.Text>
          </Banner>
        </MiddleColumn>
      )}
    </With>
  );
}

/** Reads the error before what it is about. */
export const VelkorInviteErrorNarration = ({
  error,
  children,
}: InviteErrorProps & { children: ReactNode }) => (
  <NarrationGroup text={useErrorText(error)}>{children}</NarrationGroup>
);

/** Stands in the place of a Velkor that can't be joined. */
export function VelkorInviteErrorState({ error }: InviteErrorProps) {
  // The title comes from a different set of translations than the text, which useErrorText takes
  // from JoinVelkorsServerError.
  const { t } = useTranslation('JoinVelkorsServerTransient');
  const text = useErrorText(error);
  return (
    <With data={error}>
      {() => <ArtMessage borderless title={t('.errorMessageTitle')} text={text} imgSrc={errorArt} />}
    </With>
  );
}
