// Short tones in place of the game's recordings: enough to hear that a control spoke, and which.

const frequencies: Readonly<Record<string, number>> = {
  'random.click': 620,
  'note.bass': 90,
  'ui.drawer_open': 330,
  'ui.drawer_close': 250,
};

let audio: AudioContext | undefined;
let lastId = 0;

function sound(name: string, volume: number, pitch: number): void {
  audio ??= new AudioContext();
  const tone = audio.createOscillator();
  const gain = audio.createGain();
  const end = audio.currentTime + 0.08;
  tone.type = 'square';
  tone.frequency.value = (frequencies[name] ?? 440) * pitch;
  gain.gain.setValueAtTime(volume * 0.05, audio.currentTime);
  gain.gain.exponentialRampToValueAtTime(0.0001, end);
  tone.connect(gain).connect(audio.destination);
  tone.start();
  tone.stop(end);
}

export function playTone(name: string, volume: number, pitch: number): number {
  // the first tone takes long: not in the page's own time
  setTimeout(sound, 0, name, volume, pitch);
  lastId += 1;
  return lastId;
}
