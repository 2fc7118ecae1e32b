/*
 * Supplies the messages that stand in for the cards, and the check for whether files can be
 * imported here. The messages for an empty collection map that check to their buttons, so import
 * is offered only where it can be done. The message for a search without results offers no button,
 * since the toolbar above it stays in place.
 */
import { useContext } from 'react';
import noContentArt from '#assets/no-content-art.png';
import noFilteredTemplates from '#assets/no-filtered-templates.png';
import { Icons } from '#kit/icons/icons';
import { useArtClass } from '#kit/messages/artMessage';
import { EmptyStateMessage } from '#kit/messages/emptyStateMessage';
import { NoInternetMessage } from '#kit/messages/loadingMessages';
import { isKeyboardPlatform } from '#kit/permissions/platforms';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { TemplateTabMessage } from '../templateTabMessage';

/** Where the player can pick a file. */
export const useCanImport = (): Facet<boolean> =>
  useFacetMap(isKeyboardPlatform, [], [useContext(PlatformContext)]);

interface ImportMessageProps {
  onImport(): void;
}

/**
 * The message has room for one button, and null leaves it without any. The import handler comes
 * from the caller, so this component starts nothing by itself.
 */
export function OfflineMessage({ onImport }: ImportMessageProps) {
  const { t } = useTranslation('StartFromTemplateRoute.OwnedByMe');
  // Translated outside the mapping, so that the dependency is the text itself and a changed text
  // renews the button.
  const label = t('.importButtonOffline');
  return (
    <TemplateTabMessage>
      <NoInternetMessage
        text={t('.noInternetMessage')}
        button={useFacetMap(
          (canImport) =>
            canImport ? { text: label, inputLegend: label, Icon: Icons.Download, onClick: onImport } : null,
          [label, onImport],
          [useCanImport()],
        )}
      />
    </TemplateTabMessage>
  );
}

/**
 * The store button is there on every platform and comes first. Import follows where files can be
 * picked, so the player sees one button or two.
 */
export function NoOwnedTemplatesMessage({ onImport }: ImportMessageProps) {
  const { t } = useTranslation('StartFromTemplateRoute.noContentMessage');
  const { push } = useRouterApi();
  return (
    <TemplateTabMessage>
      <EmptyStateMessage
        title={t('.title')}
        text={t('.message')}
        imgSrc={noContentArt}
        imgClass={useArtClass()}
        buttons={useFacetMap(
          (canImport) => {
            // Each text serves twice, on the button and in the input legend, so the two can't
            // differ.
            const [store, file] = [t('.goToMarketplaceButton'), t('.importButton')];
            return [
              { text: store, inputLegend: store, onClick: () => push('/marketplace') },
              ...(canImport
                ? [{ text: file, inputLegend: file, Icon: Icons.Download, onClick: onImport }]
                : []),
            ];
          },
          [t, push, onImport],
          [useCanImport()],
        )}
      />
    </TemplateTabMessage>
  );
}

/** The player looks for something that they don't have. */
export function NoFilteredTemplatesMessage() {
  // The grid shows this when nothing is left to draw. The tab handles a player without any
  // templates before the list appears, so here there are templates that the search or filter has
  // left out.
  const { t } = useTranslation('StartFromTemplateRoute.NoFilteredTemplatesMessage');
  return (
    <EmptyStateMessage
      title={t('.title')}
      text={t('.message')}
      imgSrc={noFilteredTemplates}
      imgClass={useArtClass()}
    />
  );
}
