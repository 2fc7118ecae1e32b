/*
 * Pairs each sign-in illustration as a still image with its animation, under a name that the
 * screens refer to. Screens pass a whole pair on to the animated image, which can then show the
 * still one when animations are disabled.
 */
import cape from '#assets/Sign-in_Cape.png';
import capeAnimation from '#assets/Sign-in_Cape_Animated.gif';
import achievements from '#assets/Sign-in_Prompts_Achievements.png';
import achievementsAnimation from '#assets/Sign-in_Prompts_Achievements Animated.gif';
import dressingRoom from '#assets/Sign-in_Prompts_Dressing_Room.png';
import dressingRoomAnimation from '#assets/Sign-in_Prompts_Dressing_Room Animated.gif';
import friends from '#assets/Sign-in_Prompts_Friends.png';
import friendsAnimation from '#assets/Sign-in_Prompts_Friends Animated.gif';
import launch from '#assets/Sign-in_Prompts_Launch.png';
import launchAnimation from '#assets/Sign-in_Prompts_Launch Animated.gif';
import purchases from '#assets/Sign-in_Prompts_Save_Purchases.png';
import purchasesAnimation from '#assets/Sign-in_Prompts_Save_Purchases Animated.gif';
import servers from '#assets/Sign-in_Prompts_Servers.png';
import serversAnimation from '#assets/Sign-in_Prompts_Servers Animated.gif';

/**
 * The pairs are spread straight into AnimatedImage, so imageSrc and gifSrc must keep the names of
 * its props. Some pairs serve several screens: launch is used by the first invitation and by the
 * worlds prompt.
 */
export const signInPictures = {
  achievements: { imageSrc: achievements, gifSrc: achievementsAnimation },
  cape: { imageSrc: cape, gifSrc: capeAnimation },
  dressingRoom: { imageSrc: dressingRoom, gifSrc: dressingRoomAnimation },
  friends: { imageSrc: friends, gifSrc: friendsAnimation },
  launch: { imageSrc: launch, gifSrc: launchAnimation },
  purchases: { imageSrc: purchases, gifSrc: purchasesAnimation },
  servers: { imageSrc: servers, gifSrc: serversAnimation },
};
