import { Banner } from './banner';

interface NoticeProps {
  text: string;
  /** What can be done about it. */
  link?: string;
  testId?: string;
  onClick?: () => void;
}

/** A banner that tells what is missing, and leads to what helps. */
export const Notice = ({ text, link, testId, onClick }: NoticeProps) => (
  <Banner role="noticeTint">
    <Banner.Text>{text}</Banner.Text>
    {link && (
      <Banner.Link data-testId={testId} onClick={onClick}>
        {link}
      </Banner.Link>
    )}
  </Banner>
);
