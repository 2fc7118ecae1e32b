/** Texts of the play screen's Velkors. */
export const velkorsTabTexts = {
  'PlayScreen.genericError.velkors': {
    title: "Your Velkors can't be shown",
    description: 'Something went wrong. Please try again later.',
  },
  'PlayScreen.genericError.velkorDetails': {
    title: "This Velkor can't be shown",
    description: 'You may no longer be a member. Choose another one from the list.',
  },
};
