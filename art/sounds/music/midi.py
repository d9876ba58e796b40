"""Plays notes with the sound font. Notes are (beat, beats, key, force), and each part has one instrument."""
import subprocess
import tempfile

import numpy as np

from kit.signal import RATE
from kit.soundfont import FONT

TICKS = 960


def _number(n):
    out = [n & 127]
    while n := n >> 7:
        out.insert(0, (n & 127) | 128)
    return bytes(out)


def _without_overlap(notes):
    """Shortens notes that overlap the next one of the same key, because their end would silence it."""
    following, cut = {}, []
    for beat, length, key, force in sorted(notes, reverse=True):
        cut.append((beat, max(.03, min(length, following.get(key, 1e9) - beat - .03)), key, force))
        following[key] = beat
    return cut


def midi_file(bpm, notes, program, swells=(), drums=False):
    channel = 9 if drums else 0
    events = [(0, 0, bytes([0xB0 | channel, 0, 0])), (0, 1, bytes([0xC0 | channel, program]))]
    for beat, length, key, force in _without_overlap(notes):
        events.append((beat, 3, bytes([0x90 | channel, int(key), max(1, min(127, int(force)))])))
        events.append((beat + length, 2, bytes([0x80 | channel, int(key), 0])))
    for beat, control, value in swells:
        events.append((beat, 1, bytes([0xB0 | channel, control, int(max(0, min(127, value)))])))
    track = b'\0\xff\x51\x03' + int(6e7 / bpm).to_bytes(3, 'big')
    now = 0
    for beat, _, message in sorted(events, key=lambda e: (round(e[0] * TICKS), e[1])):
        tick = max(0, round(beat * TICKS))
        track += _number(tick - now) + message
        now = tick
    track += _number(TICKS) + b'\xff\x2f\0'
    return b'MThd\0\0\0\6\0\0\0\1' + TICKS.to_bytes(2, 'big') + b'MTrk' + len(track).to_bytes(4, 'big') + track


def play(bpm, notes, program, swells=(), drums=False):
    """Plays one part in stereo, without reverberation or chorus."""
    with tempfile.TemporaryDirectory() as folder:
        with open(f'{folder}/part.mid', 'wb') as file:
            file.write(midi_file(bpm, notes, program, swells, drums))
        subprocess.run(['fluidsynth', '-ni', '-q', '-g', '.5', '-r', str(RATE), '-R', '0', '-C', '0', '-O', 'float', '-T', 'raw',
                        '-F', f'{folder}/part.raw', FONT, f'{folder}/part.mid'],
                       check=True, stdout=subprocess.DEVNULL, stderr=subprocess.DEVNULL)
        return np.fromfile(f'{folder}/part.raw', '<f4').reshape(-1, 2).astype(float)
