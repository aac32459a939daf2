import { beforeEach, expect, test, vi } from 'vitest';
import { AudioClip, assets } from '#engine';
import { storage } from '#engine/storage';
import { Stage } from '#engine/testing/stage';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { services } from '../../data/services.ts';
import { AudioClips } from './AudioClips.ts';
import { AudioController } from './AudioController.ts';

const clips = AudioClips.Instance;
const stage = new Stage();
let audio: AudioController;

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  storage.clear();
  audio?.stopEffect();
  audio?.stopBackgroundMusic();
  audio = new AudioController();
});

test('the music switch silences the music, is kept on the device, and brings it back', async () => {
  audio.toggleCloseBackgroundMusic(true);
  audio = new AudioController();
  await audio.playBackgroundMusic(clips.map_bgm);
  expect(audio.musicAudioSource.clip?.path).toBe(clips.map_bgm);
  audio.resumeBackgroundMusic();
  expect(audio.musicAudioSource.playing).toBe(false);

  audio.toggleCloseBackgroundMusic(false);
  expect(audio.musicAudioSource.playing).toBe(true);
  expect(storage.getItem('BGM_CLOSE')).toBe('0');
});

test('a new effect replaces the old one, and only the last one tells its end', async () => {
  const heard: string[] = [];
  for (const name of ['SoundEffectStart', 'SoundEffectEnd'] as const)
    eventCenter.on(name, (source) => heard.push(`${name} ${source.clip?.name}`), heard);
  await audio.playEffect(clips.clickNumber);
  await audio.playEffect(clips.clickDelete);
  await audio.playOneShot(clips.clickNumber);
  await audio.playEffect(clips.clickNumber, 1, false);
  await stage.until(() => heard.length > 2);
  eventCenter.targetOff(heard);
  expect(heard).toEqual([
    'SoundEffectStart normalclick',
    'SoundEffectStart delclick',
    'SoundEffectEnd delclick',
  ]);
});

test('a change of music gives up the effects that are still loading', async () => {
  const report = vi.fn();
  services.UpLoadKeywordLog = report;
  const effect = audio.playEffect(clips.commonEffect);
  await audio.playBackgroundMusic(clips.map_bgm);
  await effect;
  expect(audio.effectAudioSource.playing).toBe(false);
  expect(report).toHaveBeenCalledExactlyOnceWith(undefined, 'playEffect');
});

test('an effect that is stopped while it loads never begins', async () => {
  const effect = audio.playEffect(clips.clickNumber, 1, true, true);
  audio.stopEffect();
  await effect;
  expect(audio.effectAudioSource.playing).toBe(false);
});

test('a clip by its address plays; one that is not there fails', async () => {
  const remote = vi.spyOn(assets, 'loadRemote').mockResolvedValue(null);
  await expect(audio.playUrlEffect2('https://a/b.mp3')).rejects.toBeUndefined();
  await audio.playUrlEffect('https://a/b.mp3');
  await audio.playUrlEffect2('');
  expect(audio.effectAudioSource.playing).toBe(false);
  remote.mockResolvedValue(new AudioClip('speech:%E4%BD%A0'));
  await audio.playUrlEffect2('speech:%E4%BD%A0');
  expect(audio.effectAudioSource.playing).toBe(true);
});
