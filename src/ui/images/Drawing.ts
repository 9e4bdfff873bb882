/** A vector icon: its natural size, default colour and paths. */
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
