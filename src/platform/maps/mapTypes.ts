import type { ReactNode } from 'react';
import type { Coordinates } from '../device/locationTypes';

export interface Camera {
  center: Coordinates;
  zoom: number;
}

export interface SettledCamera extends Camera {
  /** Where the centre is on screen; absent when the map could not tell. */
  screenPoint?: { x: number; y: number };
}

export interface MapViewProps {
  /** The map starts here, and moves whenever another object is passed. */
  camera: Camera;
  accessibilityLabel: string;
  loadingIndicatorColor: string;
  /** Needs the location permission. */
  showsUserLocation: boolean;
  /** Also after the first placement. */
  onCameraSettled: (camera: SettledCamera) => void;
  onUserLocationChange: (position: Coordinates) => void;
  onTouchStart: () => void;
  children?: ReactNode;
}

export interface MapPolygonProps {
  coordinates: Coordinates[];
  holes: Coordinates[][];
  zIndex: number;
  strokeWidth: number;
  strokeColor: string;
  fillColor: string;
}
