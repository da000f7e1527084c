/** A sound that is ready to play. */
export interface AudioClip {
  /** The path it was loaded by, such as "snd/sfx/jump". */
  readonly path: string;
  /** Seconds. */
  readonly duration: number;
  /** Where a looping player turns back, if that is before the end: music closes with a few seconds of fading out. */
  readonly turn?: number;
}

/** Plays one clip at a time; make one player for every sound that shall be heard at once. */
export interface AudioPlayer {
  /** Setting it stops what plays. */
  clip: AudioClip | null;
  /** Whether the clip begins anew at its end; counts from the next `play`. */
  loop: boolean;
  /** 0 to 1; may change while it plays. */
  volume: number;
  /** Seconds since the clip's beginning; 0 when nothing plays. */
  readonly currentTime: number;
  /** Seconds of the clip; 0 without one. */
  readonly duration: number;
  readonly playing: boolean;
  /** Plays the clip from its beginning, also when it is playing already. */
  play(): void;
  /** Goes back to the clip's beginning if it is playing. */
  rewind(): void;
  stop(): void;
}

export interface AudioOutput {
  /** Renders a sound, or gives the one rendered before. Fails when there is no such sound. */
  load(path: string): Promise<AudioClip>;
  createPlayer(): AudioPlayer;
}
