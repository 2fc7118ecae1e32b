/*
 * Sends a 'ButtonPressed' event for the 'Profile' button, with the entry point as a property and a
 * count that goes up by one.
 */
import type { ProfileEntryPoint } from '#runtime/catalogue/players';
import { AggregationType, PrivacyTag } from '#runtime/catalogue/runtimeServices';
import { useFireTelemetryEvent } from '#runtime/services/telemetry/telemetry';

/**
 * Both properties of the event need a privacy tag next to their value.
 */
const customerContent = <T>(value: T) => ({ value, privacyTag: PrivacyTag.CustomerContent });

/** Tells from where the player opens a profile. */
export function useProfileOpenTelemetry(): (entryPoint: ProfileEntryPoint) => void {
  const fireEvent = useFireTelemetryEvent();
  return (entryPoint) =>
    fireEvent(
      'ButtonPressed',
      { ButtonName: customerContent('Profile'), entryPoint: customerContent(entryPoint) },
      { Count: { value: 1, aggregationType: AggregationType.Increment } },
      true,
    );
}
