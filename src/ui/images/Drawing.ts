/** A vector drawing: its own size, its ink where no colour is asked for, and its painted paths. */
export interface Drawing {
  width: number;
  height: number;
  viewBox: string;
  color?: string;
  shapes: {
    d: string;
    fill?: string;
    stroke?: string;
    strokeWidth?: number;
    opacity?: number;
  }[];
}
