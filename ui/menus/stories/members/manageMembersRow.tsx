import type { PropsWithChildren, ReactNode } from 'react';
import { Button } from '#controls/button/button';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { UnwrapFacet } from '#runtime/facets/components';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';

interface ManageMembersRowProps {
  isOwner: Facet<boolean>;
  onManageMembers(): void;
}

/** The list of members, and beside it for the owner a way to say who they are. */
export function ManageMembersRow({
  isOwner,
  onManageMembers,
  children,
}: PropsWithChildren<ManageMembersRowProps>) {
  const { t } = useTranslation('VelkorsStories.members');
  return (
    <UnwrapFacet data={isOwner}>
      {(canManage): ReactNode =>
        canManage ? (
          <Grid.Row fullHeight>
            <Grid.Column wideSize={4} narrowSize={3}>
              <Button
                linebreak
                variant="secondary"
                inputLegend={t('.manage')}
                gamepadAlias="manage-members-button"
                onClick={onManageMembers}
              >
                {t('.manage')}
              </Button>
            </Grid.Column>
            <Grid.Column wideSize={8} narrowSize={5}>
              {children}
            </Grid.Column>
          </Grid.Row>
        ) : (
          <MiddleColumn fullHeight>{children}</MiddleColumn>
        )
      }
    </UnwrapFacet>
  );
}
