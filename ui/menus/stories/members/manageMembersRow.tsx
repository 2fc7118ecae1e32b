import type { PropsWithChildren, ReactNode } from 'react';
import { Button } from '#controls/button/button';
import { Grid } from '#kit/layout/grid';
import { UnwrapFacet } from '#runtime/facets/components';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';

interface ManageMembersRowProps {
  isOwner: Facet<boolean>;
  onManageMembers(): void;
}

/**
 * The list of members, and beside it for the owner a way to say who they are. It is one row for both: the game may tell
 * late who owns the Velkor, and another row would build the list anew under the player.
 */
export function ManageMembersRow({
  isOwner,
  onManageMembers,
  children,
}: PropsWithChildren<ManageMembersRowProps>) {
  const { t } = useTranslation('VelkorsStories.members');
  return (
    <UnwrapFacet data={isOwner}>
      {(canManage): ReactNode => (
        <Grid.Row fullHeight>
          <Grid.Column wideSize={canManage ? 4 : 1} narrowSize={canManage ? 3 : 0}>
            {canManage && (
              <Button
                linebreak
                variant="secondary"
                inputLegend={t('.manage')}
                gamepadAlias="manage-members-button"
                onClick={onManageMembers}
              >
                {t('.manage')}
              </Button>
            )}
          </Grid.Column>
          <Grid.Column wideSize={canManage ? 8 : 10} narrowSize={canManage ? 5 : 8}>
            {children}
          </Grid.Column>
        </Grid.Row>
      )}
    </UnwrapFacet>
  );
}
