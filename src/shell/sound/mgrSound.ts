import {
  AppEvent,
  type AudioClip,
  type AudioOutput,
  type AudioPlayer,
  app,
  assets,
  getHost,
  SilentAudioOutput,
} from '@/engine';
import { Manager, Timer } from '@/framework';
import { mgrRecord } from '../record/mgrRecord';
import { mgrCfg } from '../tables/mgrCfg';

export const SOUND_TYPE_MUSIC = 1;
export const SOUND_TYPE_EFFECT = 2;

type SoundId = number | string;

/** Why the sound rests at present, by tag. */
type PauseTag = 'mgrSound' | 'mgrAd' | (string & {});

interface SoundRecord {
  musicVolume?: number;
  effectVolume?: number;
}

/** Seconds before its end at which music begins anew. */
const REWIND_BEFORE_END = 2;

/** Seconds in which several of one sound are one to the ear: they share its volume. */
const SAME_MOMENT = 0.05;
/** Seconds over which the ear sums up: what comes again within them is softer, or a quick series would hurt. */
const SUMMED_UP = 0.4;

/** Seconds for which the music steps back: for a win, a loss, and tunes of their own, in another key and time. */
const FANFARES: Readonly<Record<string, number>> = { 104: 1.4, 105: 1.4, 264: 4, 281: 2.6, 290: 2 };
/** Its share of its volume then, and the seconds in which it comes back. */
const STEP_BACK = { share: 0.3, back: 1 };

/** Plays music, one piece at a time, and sound effects by their ids in the sound table. */
export class mgrSound extends Manager {
  static playingMusicSoundId: string | null = null;
  static bMusicLoading = false;
  /** 0 to 1, as the player has set them. While the sound rests nothing is heard whatever they say. */
  static musicVolume = 1;
  static effectVolume = 1;

  /** Share of its volume at which the music plays. */
  private static _presence = 1;
  private static _comingBack: Timer | null = null;
  /** Tenths of a second until it is back. */
  private static _away = 0;
  private static _output: AudioOutput | null = null;
  private static _musicSource: AudioPlayer | null = null;
  private static _effectSources = new Map<string, AudioPlayer[]>();
  private static _pauseTags = new Set<PauseTag>();

  /** Where sounds are heard. Without one they only take their time. */
  static setOutput(output: AudioOutput): void {
    mgrSound._output = output;
    mgrSound._musicSource = null;
    mgrSound._effectSources.clear();
  }

  static override init(): void {
    super.init();
    assets.register('sound', (path) => () => mgrSound._getOutput().load(path));
  }

  static override onLoad(): void {
    super.onLoad();
    this.loadRecord();
    // Kuaishou's own program pauses and repeats what sounds.
    if ('KSGameGlobal' in globalThis) return;
    app.events.on(AppEvent.hidden, () => mgrSound.pauseSound('mgrSound'));
    app.events.on(AppEvent.shown, () => mgrSound.resumeSound('mgrSound'));
    Timer.callLoop(1, () => mgrSound._keepMusicGoing(), true);
  }

  static override loadRecord(): void {
    const { musicVolume = 1, effectVolume = 1 } = mgrRecord.getData<SoundRecord>('sound') ?? {};
    mgrSound.setMusicVomue(musicVolume, true);
    mgrSound.setEffectVolume(effectVolume, true);
  }

  static override getRecordShapes(): Record<string, unknown> {
    return { sound: { musicVolume: 1, effectVolume: 1 } };
  }

  static override saveRecord(): void {
    const { musicVolume, effectVolume } = mgrSound;
    mgrRecord.setData('sound', { musicVolume, effectVolume });
  }

  // --- playing

  static play(soundId: SoundId): void {
    const row = mgrCfg.get_from_sound_db(soundId);
    if (!row) return;
    if (row.type === SOUND_TYPE_MUSIC) mgrSound._playMusic(String(soundId));
    else mgrSound._playEffect(String(soundId), row.bLoop, row.bStopAllEffect);
  }

  static stop(soundId: SoundId): void {
    if (mgrSound.playingMusicSoundId === String(soundId)) mgrSound._stopMusic();
    mgrSound._stopEffect(soundId);
  }

  static stopAll(): void {
    mgrSound._stopEffects();
    mgrSound._stopMusic();
  }

  static isSoundPlaying(soundId: SoundId): boolean {
    if (mgrSound.playingMusicSoundId === String(soundId)) return !!mgrSound._musicSource?.playing;
    return !!mgrSound._effectSources.get(String(soundId))?.some((player) => player.playing);
  }

  static getPlayingMusicSoundId(): string | null {
    return mgrSound.playingMusicSoundId;
  }

  /** Path of the sound's file without extension; '' for an unknown id. */
  static getUrl(soundId: SoundId): string {
    const parts = (mgrCfg.get_from_sound_db(soundId)?.fileName ?? '').split('.');
    return parts.length === 2 ? parts[0] : parts.join('.');
  }

  /** Calls back in any case. */
  static preload(soundId: SoundId, callback?: (soundId: SoundId) => void): void {
    const url = mgrSound.getUrl(soundId);
    if (!url) callback?.(soundId);
    else assets.load(url, 'sound', () => callback?.(soundId));
  }

  // --- volumes

  static getMusicVolmue(): number {
    return mgrSound.musicVolume;
  }

  static setMusicVomue(volume: number, bNoSave = false): void {
    mgrSound.musicVolume = volume;
    mgrSound._applyMusicVolume();
    if (!bNoSave) mgrSound.saveRecord();
  }

  static getEffectVolume(): number {
    return mgrSound.effectVolume;
  }

  static setEffectVolume(volume: number, bNoSave = false): void {
    mgrSound.effectVolume = volume;
    mgrSound._applyEffectVolume();
    if (!bNoSave) mgrSound.saveRecord();
  }

  /** Silence until every tag has been lifted. The music comes back then, looping effects don't. */
  static pauseSound(tag: PauseTag): void {
    getHost().log('log', '暂停声音', tag);
    mgrSound._pauseTags.add(tag);
    mgrSound._applyMusicVolume();
    mgrSound._applyEffectVolume();
  }

  static resumeSound(tag?: PauseTag): void {
    getHost().log('log', '恢复声音', tag ?? '');
    if (tag !== undefined) mgrSound._pauseTags.delete(tag);
    mgrSound._applyMusicVolume();
    mgrSound._applyEffectVolume();
  }

  private static get _heardMusicVolume(): number {
    return mgrSound._pauseTags.size ? 0 : mgrSound.musicVolume * mgrSound._presence;
  }

  private static get _heardEffectVolume(): number {
    return mgrSound._pauseTags.size ? 0 : mgrSound.effectVolume;
  }

  private static _applyMusicVolume(): void {
    const volume = mgrSound._heardMusicVolume;
    const player = mgrSound._musicSource;
    if (player) player.volume = volume;
    if (volume <= 0) player?.stop();
    else if (mgrSound.playingMusicSoundId && !player?.playing) mgrSound._startMusic();
  }

  private static _applyEffectVolume(): void {
    const volume = mgrSound._heardEffectVolume;
    if (volume <= 0) mgrSound._stopEffects();
    for (const players of mgrSound._effectSources.values()) {
      for (const player of players) player.volume = volume;
    }
  }

  // --- music

  private static _stepBack(seconds: number): void {
    const { share, back } = STEP_BACK;
    // A short fanfare doesn't end a longer one.
    mgrSound._away = Math.max(mgrSound._away, 10 * (seconds + back));
    mgrSound._setPresence(share);
    mgrSound._comingBack?.stop();
    mgrSound._comingBack = new Timer(0.1, mgrSound._away, () => {
      mgrSound._away--;
      const way = Math.max(0, 1 - mgrSound._away / (10 * back));
      mgrSound._setPresence(share + (1 - share) * way);
    }).start();
  }

  private static _setPresence(share: number): void {
    mgrSound._presence = share;
    if (mgrSound._musicSource) mgrSound._musicSource.volume = mgrSound._heardMusicVolume;
  }

  private static _playMusic(soundId: string): void {
    if (mgrSound.playingMusicSoundId === soundId) return;
    mgrSound._stopMusic();
    mgrSound.playingMusicSoundId = soundId;
    if (mgrSound._heardMusicVolume > 0) mgrSound._startMusic();
  }

  /** Loads the wanted music and plays it, unless another one is wanted by then. */
  private static _startMusic(): void {
    const soundId = mgrSound.playingMusicSoundId!;
    const url = mgrSound.getUrl(soundId);
    if (!url) {
      getHost().log('warn', 'mgrSound.play load url not found faild!', soundId);
      mgrSound.playingMusicSoundId = null;
      return;
    }
    mgrSound.bMusicLoading = true;
    assets.load(url, 'sound', (error, clip) => {
      mgrSound.bMusicLoading = false;
      if (mgrSound.playingMusicSoundId !== soundId) return;
      if (clip) mgrSound._soundMusic(clip);
      else {
        getHost().log('warn', 'mgrSound.play load audio faild!', url, error);
        mgrSound.playingMusicSoundId = null;
      }
    });
  }

  private static _soundMusic(clip: AudioClip): void {
    const volume = mgrSound._heardMusicVolume;
    if (volume <= 0) return;
    const player = (mgrSound._musicSource ??= mgrSound._getOutput().createPlayer());
    if (player.playing && player.clip === clip) return;
    player.clip = clip;
    player.loop = true;
    player.volume = volume;
    player.play();
  }

  /** The clip goes too, or it would be kept going while the next one loads. */
  private static _stopMusic(): void {
    if (mgrSound._musicSource) mgrSound._musicSource.clip = null;
    mgrSound.playingMusicSoundId = null;
  }

  /** A looping clip turns back by itself; one that doesn't say where begins anew before it fades out. */
  private static _keepMusicGoing(): void {
    const player = mgrSound._musicSource;
    if (!player?.clip || mgrSound._heardMusicVolume <= 0 || !mgrSound.playingMusicSoundId) return;
    if (!player.clip.turn && player.currentTime + REWIND_BEFORE_END >= player.duration) {
      player.rewind();
    }
  }

  // --- effects

  private static _playEffect(soundId: string, bLoop: boolean, bStopOthers: boolean): void {
    if (mgrSound._heardEffectVolume <= 0) return;
    if (bStopOthers) mgrSound._stopEffects();
    if (FANFARES[soundId]) mgrSound._stepBack(FANFARES[soundId]);
    const url = mgrSound.getUrl(soundId);
    if (!url) return;
    const players = mgrSound._playersOf(soundId);
    const player = mgrSound._freePlayer(players);
    assets.load(url, 'sound', (_error, clip) => {
      const volume = mgrSound._heardEffectVolume;
      // What was stopped while it loaded must not begin to sound.
      if (!clip || volume <= 0 || !players.includes(player)) return;
      player.clip = clip;
      player.loop = bLoop;
      const lately = players.filter((each) => each.playing && each.currentTime < SUMMED_UP);
      const together = lately.filter(({ currentTime }) => currentTime < SAME_MOMENT);
      const softer = Math.sqrt(1 + lately.length - together.length);
      for (const each of [...together, player])
        each.volume = volume / softer / (1 + together.length);
      player.play();
    });
  }

  private static _playersOf(soundId: string): AudioPlayer[] {
    let players = mgrSound._effectSources.get(soundId);
    if (!players) mgrSound._effectSources.set(soundId, (players = []));
    return players;
  }

  /** One that has played out, or a new one. A player without a clip still waits for it. */
  private static _freePlayer(players: AudioPlayer[]): AudioPlayer {
    const free = players.find((player) => !player.playing && player.clip);
    if (free) return free;
    const player = mgrSound._getOutput().createPlayer();
    players.push(player);
    return player;
  }

  /** Ends every player of one effect. */
  static _stopEffect(soundId: SoundId): void {
    const players = mgrSound._effectSources.get(String(soundId)) ?? [];
    for (const player of players.splice(0)) player.stop();
  }

  private static _stopEffects(): void {
    for (const soundId of mgrSound._effectSources.keys()) mgrSound._stopEffect(soundId);
  }

  private static _getOutput(): AudioOutput {
    return (mgrSound._output ??= new SilentAudioOutput(() => getHost().clock.now()));
  }
}
