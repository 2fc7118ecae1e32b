/*
 * Gives components hooks that send telemetry events through the shared telemetry facet. Each hook
 * returns a callback that works on the facet's value; the general one tags its records with their
 * type, and the other two build the event's name from a screen and a button or modal.
 */
import {
  type TelemetryDetails,
  type TelemetryMeasurement,
  type TelemetryProperty,
  telemetryFacet,
} from '../../catalogue/runtimeServices';
import { useFacetCallback } from '../../facets/hooks';
import { useSharedFacet } from '../../facets/sharedFacets';

type Untagged<T> = Readonly<Record<string, Omit<T, '__Type'>>>;

/**
 * Keeps the keys and adds the type to each record: { a: { value: 1 } } becomes { a: { __Type:
 * type, value: 1 } }. The record is spread last, so a `__Type` of its own would win.
 */
const tagged = <T, K extends string>(type: K, records: Untagged<T>) =>
  Object.fromEntries(
    Object.entries(records).map(([name, record]) => [name, { __Type: type, ...record }]),
  ) as unknown as Readonly<Record<string, T>>;

/** The result sends a named event; the game gives `flag` its meaning. */
export const useFireTelemetryEvent = () =>
  useFacetCallback(
    (telemetry) =>
      (
        name: string,
        properties: Untagged<TelemetryProperty> = {},
        measurements: Untagged<TelemetryMeasurement> = {},
        flag?: boolean,
      ) =>
        telemetry.fireEvent(
          name,
          tagged<TelemetryProperty, 'EventProperty'>('EventProperty', properties),
          Object.keys(measurements).length > 0
            ? tagged<TelemetryMeasurement, 'EventMeasurement'>('EventMeasurement', measurements)
            : undefined,
          flag,
        ),
    [],
    [useSharedFacet(telemetryFacet)],
  );

/**
 * Screen 'EditWorld' and button 'Play' give 'EditWorldScreen_PlayButton_ZirvoUI'. Omitted details
 * go out as an empty record.
 */
export const useButtonPressedTelemetry = () =>
  useFacetCallback(
    (telemetry) =>
      ({ button, screen, details = {} }: { button: string; screen: string; details?: TelemetryDetails }) =>
        telemetry.fireEventButtonPressed(`${screen}Screen_${button}Button_ZirvoUI`, details),
    [],
    [useSharedFacet(telemetryFacet)],
  );

export const useModalShownTelemetry = () =>
  useFacetCallback(
    (telemetry) =>
      ({ modal, screen, details = {} }: { modal: string; screen: string; details?: TelemetryDetails }) =>
        telemetry.fireEventModalShown(`${screen}Screen_${modal}Modal_ZirvoUI`, details),
    [],
    [useSharedFacet(telemetryFacet)],
  );
