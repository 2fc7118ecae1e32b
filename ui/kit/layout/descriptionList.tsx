/*
 * Lays out facts as rows of a label and a value, in a color role that the list hands down. The
 * list puts its role into a provider, and the texts and row backgrounds ask for `inherit`, so they
 * follow it without a role prop of their own. `Pair` and `Progress` both build on `Row`, and
 * `Progress` adds a bar below it.
 */
import type { ReactNode } from 'react';
import { ProgressBar } from '#controls/progressBar/progressBar';
import { Spacing } from '#primitives/spacing';
import { Text, type TextProps } from '#primitives/text';
import { useTranslation } from '#runtime/services/translation';
import { RoleProvider, useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import './descriptionList.css';

interface DescriptionListProps {
  children?: ReactNode;
  role?: RoleName;
}

/** Rows that each tell one fact. */
export const DescriptionList = ({ children, role = 'neutral100' }: DescriptionListProps) => (
  <RoleProvider role={role}>
    <fast-div className="description-list">{children}</fast-div>
  </RoleProvider>
);

const RowText = ({ children }: Pick<TextProps, 'children'>) => (
  <Text type="captionShort" variant="dimmer" role="inherit">
    {children}
  </Text>
);

interface RowProps {
  label: TextProps['children'];
  children: ReactNode;
}

const Row = ({ label, children }: RowProps) => (
  <fast-div className="description-list-row">
    <RowText>{label}</RowText>
    <fast-div className="description-list-value">{children}</fast-div>
  </fast-div>
);

interface DescriptionListPairProps {
  label: TextProps['children'];
  value: TextProps['children'];
  icon?: ReactNode;
}

/**
 * The icon and the value both go in as children of `Row`, so the icon stands in the value's box,
 * before the text.
 */
const Pair = ({ label, value, icon }: DescriptionListPairProps) => (
  <fast-div className={useColorTokens('inherit').background.base}>
    <Row label={label}>
      {icon}
      <RowText>{value}</RowText>
    </Row>
  </fast-div>
);

interface DescriptionListProgressProps {
  label?: TextProps['children'];
  value: number;
  /** More than 0. */
  total: number;
}

/**
 * Both numbers are used twice: 3 of 4 reads `3/4` and gives the bar 0.75, a fraction and not 75.
 * Nothing here clamps the result, so callers keep `value` between 0 and `total`.
 */
function Progress({ label, value, total }: DescriptionListProgressProps) {
  const { t } = useTranslation('DescriptionList');
  return (
    <fast-div className={useColorTokens('inherit').background.base}>
      <Row label={label ?? t('.progressLabel')}>
        <RowText>{`${value}/${total}`}</RowText>
      </Row>
      <fast-div className="description-list-bar">
        <ProgressBar tall percentage={value / total} />
        <Spacing size={2} />
      </fast-div>
    </fast-div>
  );
}

DescriptionList.displayName = 'DescriptionList';
// The row kinds are not exported by themselves; callers reach them through the list.
DescriptionList.Pair = Pair;
DescriptionList.Progress = Progress;
