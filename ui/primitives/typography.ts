/*
 * Turns a set of text options into one class string by looking them up in constant tables for
 * type, weight, alignment and white space. The colour classes come from the `colors` argument
 * instead, chosen by role. `TextType` is derived from the keys of its table, so a new entry there
 * is at once a valid option. The weight table works the other way round: it doesn't compile until
 * each member of the enum has an entry.
 */
import { joinClassNames } from '#runtime/renderer/classNames';
import type { SemanticTokens } from '#theme/tokens/tokenClassNames';
import type { ColorRole, IntensityVariant, RoleName } from '#theme/tokens/vocabulary';

/** The style of each kind of text. */
export const typographyClasses = {
  header1: 'text-header1',
  header2: 'text-header2',
  header3: 'text-header3',
  header4A: 'text-header4a',
  header4B: 'text-header4b',
  header5A: 'text-header5a',
  header5B: 'text-header5b',
  sectionHeader: 'text-section-header',
  subtitle1: 'text-subtitle1',
  subtitle2: 'text-subtitle2',
  body: 'text-body',
  paragraphs: 'text-paragraphs',
  captionTiny: 'text-caption-tiny',
  captionShort: 'text-caption-short',
  captionLong: 'text-caption-long',
  editorCaption: 'text-editor-caption',
  editorHeader: 'text-editor-header',
  primaryButton: 'text-primary-button',
  secondaryButton: 'text-secondary-button',
  destructiveButton: 'text-destructive-button',
} as const;
export type TextType = keyof typeof typographyClasses;

export enum FontWeight {
  Normal,
  Bold,
  /** A step bolder than the text around. */
  Bolder,
  Lighter,
  /**
   * Ends up with the same class as `Normal`.
   */
  Initial,
  Inherit,
}

export const fontWeightClasses: Readonly<Record<FontWeight, string>> = {
  [FontWeight.Normal]: 'text-weight-normal',
  [FontWeight.Bold]: 'text-weight-bold',
  [FontWeight.Bolder]: 'text-weight-bolder',
  [FontWeight.Lighter]: 'text-weight-lighter',
  [FontWeight.Initial]: 'text-weight-normal',
  [FontWeight.Inherit]: 'text-weight-inherit',
};

export const whiteSpaceClasses = {
  normal: 'text-white-space-normal',
  nowrap: 'text-white-space-nowrap',
  pre: 'text-white-space-pre',
  preWrap: 'text-white-space-pre-wrap',
} as const;

/** How a text looks. */
export interface TextStyle {
  type: TextType | undefined;
  align: 'center' | 'right' | 'left' | undefined;
  /**
   * 'top' adds no class, just like undefined.
   */
  verticalAlign: 'top' | 'center' | undefined;
  shadow: boolean | undefined;
  fontWeight: FontWeight | undefined;
  whiteSpace: keyof typeof whiteSpaceClasses | undefined;
  /**
   * Undefined counts as 'inherit'.
   */
  role: RoleName | undefined;
  /** Takes the colours of the control around it. */
  interactive: boolean | undefined;
  /** Takes the disabled colour, too. */
  disableable: boolean | undefined;
  /**
   * Goes into the class string as it stands, so its values have to be class names themselves.
   */
  variant: IntensityVariant | undefined;
  overflowWrap: 'break-word' | 'normal' | undefined;
  className: string | undefined;
  /** Room before the text. */
  indent: boolean | undefined;
  /** One line, cut with an ellipsis. */
  overflowEllipsis: boolean | undefined;
}

const alignClasses = { center: 'text-center', right: 'text-right', left: 'text-left' } as const;

interface TextSettings extends TextStyle {
  isAccessible: boolean;
  colors: SemanticTokens['color'];
  currentRole: ColorRole;
}

export function composeTextClassName({
  role = 'inherit',
  colors,
  currentRole,
  isAccessible,
  ...style
}: TextSettings): string {
  // Undefined has become 'inherit' by way of the default above, so both take the colours of
  // `currentRole`; a role of the text's own wins over it.
  const { text: tokens } = colors[role === 'inherit' ? currentRole : role];
  // Options that don't apply leave false or undefined in the list. The weight is compared with
  // undefined because `FontWeight.Normal` is 0 and a plain `&&` would lose its class. A centred
  // bold `body` text gives 'text', 'text-body', 'text-center', 'text-weight-bold' and the base
  // colour token.
  return joinClassNames(
    'text',
    style.type && typographyClasses[style.type],
    style.align && alignClasses[style.align],
    style.verticalAlign === 'center' && 'text-vertical-center',
    style.shadow && 'text-shadow',
    style.fontWeight !== undefined && fontWeightClasses[style.fontWeight],
    style.whiteSpace && whiteSpaceClasses[style.whiteSpace],
    style.interactive ? tokens.interactive : tokens.base,
    style.disableable && tokens.disable,
    style.variant,
    style.overflowWrap === 'break-word' && 'text-break-word',
    style.className,
    style.indent && 'text-indent',
    style.overflowEllipsis && 'text-ellipsis',
    isAccessible && 'text-accessible',
  );
}
