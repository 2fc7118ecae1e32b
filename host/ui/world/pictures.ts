const files = import.meta.glob<string>('../../../ui/assets/screenshot-sample-*.png', {
  query: '?url',
  import: 'default',
  eager: true,
});
const addresses = Object.values(files);

/** A picture of some world, the same for each number. */
export const pictureOf = (index: number): string => addresses[index % addresses.length] ?? '';
