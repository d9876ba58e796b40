"""Notes and chords by their names, and shorthand for melodies, held chords and changes of volume."""
from itertools import combinations

import numpy as np

TONES = dict(C=0, D=2, E=4, F=5, G=7, A=9, B=11)
CHORDS = {'': (0, 4, 7), 'm': (0, 3, 7), '7': (0, 4, 7, 10), 'm7': (0, 3, 7, 10), 'o': (0, 3, 6, 9), 's': (0, 5, 7)}


def _root(name):
    length = 1 + (name[1:2] in ('#', 'b'))
    return TONES[name[0]] + name[1:length].count('#') - name[1:length].count('b'), name[length:]


def key(name):
    """Converts a note's name to its MIDI number: 'F#4' is 66, 'Bb2' is 46."""
    tone, octave = _root(name)
    return tone + 12 * int(octave) + 12


def chord(name):
    """Converts a chord's name, such as 'Dm/C#', to its tones and its bass, all within one octave."""
    upper, _, bass = name.partition('/')
    root, kind = _root(upper)
    return [(root + i) % 12 for i in CHORDS[kind]], (_root(bass)[0] if bass else root) % 12


def bass_key(name, lowest):
    """The chord's bass tone in the octave above `lowest`."""
    return lowest + (chord(name)[1] - lowest) % 12


def voicings(chords, low, high, count):
    """Distributes each chord to `count` voices, as close as possible to the chord before."""
    before, out = None, []
    for name in chords:
        tones = chord(name)[0]

        def cost(keys):
            middle = abs(np.mean(keys) - (low + high) / 2)
            moved = sum(abs(a - b) for a, b in zip(keys, before)) if before else middle * count
            return moved + .04 * (keys[-1] - keys[0]) + .15 * middle
        candidates = [keys for keys in combinations([k for k in range(low, high + 1) if k % 12 in tones], count)
                      if len({k % 12 for k in keys}) >= min(count, len(tones)) and min(np.diff(keys), default=9) >= 2]
        before = min(candidates, key=cost)
        out.append(before)
    return out


def held(chords, bar, low, high, count, force=60, start=0):
    """Notes for chords of one bar each. Tones that two neighbouring chords share are tied."""
    notes, sounding = [], {}
    for i, keys in enumerate(voicings(chords, low, high, count) + [()]):
        now = start + i * bar
        for k in [k for k in sounding if k not in keys]:
            notes.append((sounding[k], now - sounding[k] - bar * .02, k, force))
            del sounding[k]
        for k in keys:
            sounding.setdefault(k, now)
    return notes


def melody(text, start=0, force=80):
    """Notes for a melody such as 'D5 2 A4 1 | - 3': note and beats, with '-' for rests. The force rises and falls over the phrase."""
    words = text.replace('|', ' ').split()
    lengths = [float(word) for word in words[1::2]]
    now, notes = start, []
    for name, length in zip(words[::2], lengths):
        if name != '-':
            arch = 8 * np.sin(np.pi * (now - start) / sum(lengths))
            notes.append((now, length, key(name), force + arch + (4 if (now - start) % 1 == 0 else -3)))
        now += length
    return notes


def swell(start, beats, first, last, steps=12):
    """Changes the volume (MIDI control 11) from one value to another."""
    return [(start + beats * i / steps, 11, first + (last - first) * i / steps) for i in range(steps + 1)]


def moved(notes, semitones=0, force=0):
    return [(beat, length, k + semitones, f + force) for beat, length, k, f in notes]
