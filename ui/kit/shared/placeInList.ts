/** The parameters of a text such as "2 of 5". */
export const placeInList = (index: number, length: number): [position: string, count: string] => [
  `${index + 1}`,
  `${length}`,
];
