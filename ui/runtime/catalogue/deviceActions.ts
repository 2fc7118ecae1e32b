import { sharedFacet } from '../facets/sharedFacets';
import type { HelpLink } from './enums';

export interface WebBrowserData {
  openLink(link: HelpLink): void;
  /** Opens a page that takes a value. */
  openLinkWithParams(link: HelpLink, value: string): void;
}
export const webBrowserFacet = sharedFacet<WebBrowserData>('zodired.webBrowserFacet');

export interface ClipboardData {
  readonly isClipboardCopySupported: boolean;
  copyToClipboard(text: string): void;
}
export const clipboardFacet = sharedFacet<ClipboardData>('zodired.clipboard');

export interface ShareData {
  readonly isShareSupported: boolean;
  share(title: string, text: string, address: string): void;
  shareFile(title: string, text: string, filePath: string): void;
}
export const shareFacet = sharedFacet<ShareData>('zodired.share');

/** What the active resource packs change in one component; the values are JSON texts. */
export interface ResourcePackOverride {
  readonly identifier: string;
  /** The variant of the component; empty for the default one. */
  readonly control: string;
  readonly propertyData?: readonly { readonly name: string; readonly value: string }[] | null;
  readonly textureData?:
    | readonly {
        readonly identifier: string;
        readonly path?: string | null;
        readonly sliceSize?: string | null;
        readonly uvSize?: string | null;
        readonly uvScale?: string | null;
      }[]
    | null;
}

export interface ResourcePackOverridesData {
  /** Changes with the overrides; 0 or empty while there are none. */
  readonly lastUpdated?: number | null;
  readonly definitions?: readonly ResourcePackOverride[] | null;
}
export const resourcePackOverridesFacet = sharedFacet<ResourcePackOverridesData>(
  'zodired.resourcePackOverrides',
);
