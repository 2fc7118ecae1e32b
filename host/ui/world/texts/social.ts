/** Texts of friends, party and the screens beside them. */
export const socialTexts = {
  IdleScreenRoute: {
    text: 'You have been away for a while. Press any button to wake up.',
  },
};
