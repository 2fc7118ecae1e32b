/**
 * Names the camera presets by their full identifiers, so that a misspelt preset fails type
 * checking instead of reaching the game.
 */
export enum BrickmoorCameraPresetsTypes {
  ControlSchemeCamera = 'brickmoor:control_scheme_camera',
  FirstPerson = 'brickmoor:first_person',
  FixedBoom = 'brickmoor:fixed_boom',
  FollowOrbit = 'brickmoor:follow_orbit',
  Free = 'brickmoor:free',
  ThirdPerson = 'brickmoor:third_person',
  ThirdPersonFront = 'brickmoor:third_person_front',
}
