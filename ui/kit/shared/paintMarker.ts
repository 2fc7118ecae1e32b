export { PaintTelemetryMarker as PaintMarker } from '../../runtime/services/paintTelemetry';
