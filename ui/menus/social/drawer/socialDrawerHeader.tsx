/*
 * Draws the top row of the social drawer: search, settings and close. The search looks like a text
 * field but is a button, and typing happens wherever the search for players leads. Closing is left
 * to the owner of the drawer through closeDrawer.
 */
import { PlaceholderIcon } from '#controls/textField/placeholder';
import { TextFieldButton } from '#kit/controls/textField/textFieldButton';
import { IconButton } from '#kit/icons/iconButton';
import { Icons } from '#kit/icons/icons';
import { useSearchForPlayers } from '#kit/permissions/friendsPermission';
import { Spacing } from '#primitives/spacing';
import { useTranslation } from '#runtime/services/translation';
import './socialDrawerHeader.css';

/**
 * Shared by the two icon buttons, so that they stay level with each other.
 */
const BUTTON_HEIGHT_REM = 4.4;

/**
 * The close button gets closeDrawer as its handler directly, so it should ignore any arguments the
 * click brings.
 */
export function SocialDrawerHeader({ closeDrawer }: { closeDrawer(): void }) {
  const { t } = useTranslation('SocialDrawerHeader');
  // The hook for the search is called within the markup, so nothing may return before this point
  // under a condition: React needs the same hooks in the same order at each render.
  return (
    <fast-div className="social-drawer-header">
      <TextFieldButton
        label={t('.searchForPeople')}
        narrationText={t('.narration.search')}
        placeholderIcon={PlaceholderIcon.MagnifyingGlass}
        gamepadAlias="search-for-people-text-box"
        onClick={useSearchForPlayers()}
      />
      <Spacing size={2} />
      {/* there are no such settings yet */}
      <IconButton
        height={BUTTON_HEIGHT_REM}
        narrationText={t('.narration.socialSettings')}
        inputLegend={t('.socialSettings')}
      >
        <Icons.Settings />
      </IconButton>
      <Spacing size={2} />
      <IconButton
        height={BUTTON_HEIGHT_REM}
        narrationText={t('.narration.close')}
        inputLegend={t('.close')}
        gamepadAlias="social-drawer-close-btn"
        onClick={closeDrawer}
      >
        <Icons.Cross />
      </IconButton>
    </fast-div>
  );
}
