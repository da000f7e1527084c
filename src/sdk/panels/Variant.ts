import type { Color, Overflow, Paint, Vec2 } from '@/engine';
import type { TextStyle } from './nodes';

/** The numbers and switches in which the kinds of panels differ. Lengths are pixels. */
export interface Variant {
  /** With which its warnings begin. */
  name: string;
  /** Z orders. Among equals the later one lies on top. */
  orders: Record<'usual' | 'blocker' | 'mark' | 'form' | 'ad' | 'interstitial', number>;
  /** Prompt, privacy dialog and rectangles come back when they were destroyed by somebody else. */
  bComesBack: boolean;
  /** Opacity of the shade behind pickers and prompts. */
  shade: number;
  /** Stands for an empty title of a picker or a web view. */
  noTitle: string;
  /** What becomes of a caption that is larger than its box. */
  overflow: Overflow;

  sheet: {
    /** Off: all buttons have the usual size, and keep their first caption. */
    bFreeButtons: boolean;
    placeholder: string;
    /** Characters; 0 sets no limit. */
    maxLength: number;
  };
  tip: {
    /** How much narrower than the canvas it is. */
    inset: number;
    anchorY: number;
    steps: { seconds: number; rise: number; opacity: number }[];
  };
  picker: {
    title: TextStyle;
    /** From the dialog's upper edge to the title's middle. */
    titleDepth: number;
    /** How much lower than the dialog its list is. */
    listInset: number;
  };
  prompt: { titleY: number; textY: number; textOverflow: Overflow; noText: string };
  webView: {
    /** How much lower than the frame its text is, and where that has its middle. */
    areaInset: number;
    areaY: number;
    color: Color;
    bJsonOnly: boolean;
  };
  privacy: {
    side: number;
    areaY: number;
    /** Null: the caller's. */
    title: string | null;
    color: Color;
    link: Pick<TextStyle, 'color' | 'outline'>;
  };
  rectangle: { paint: Paint; fontSize: number; color: Color; textOpacity: number };
  mark: { bCentred: boolean; cellShift: Vec2 };
  bDebugInfoBlinks: boolean;
  ads: {
    /** Fonts grow and shrink with the banner. */
    bScaledFonts: boolean;
    bOutlines: boolean;
    /** The interstitial is white under its picture, too. */
    bAlwaysWhite: boolean;
    noText: string;
    /** What the embedded view is called when it is busy. */
    embedded: string;
  };
  form: {
    /** Off: the edits go into the caller's own records. */
    bCopies: boolean;
    /** A card with round corners, and a margin under its buttons. */
    bFramed: boolean;
    /** `shift` is how far it reaches beyond the row's left edge. */
    name: { height: number; shift: number };
    field: { height: number; maxLength: number };
    /** `overhang` is how much wider than the field it is. */
    backing: { height: number; overhang: number; bInFront: boolean };
  };
}
