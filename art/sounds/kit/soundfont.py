"""Recordings of single notes from the General MIDI sound font (Debian: fluid-soundfont-gm)."""
import functools
import os
import struct
import sys

import numpy as np

from kit.signal import RATE, fit, norm, resample

FONT = os.environ.get('SOUND_FONT', '/usr/share/sounds/sf2/FluidR3_GM.sf2')


@functools.cache
def _font():
    if not os.path.exists(FONT):
        sys.exit(f'No sound font at {FONT}: install fluid-soundfont-gm or name another path in SOUND_FONT.')
    with open(FONT, 'rb') as file:
        data = file.read()
    headers = data.rfind(b'shdr') + 8
    entries = {}
    for i in range(headers, len(data) - 45, 46):
        name = data[i:i + 20].split(b'\0')[0].decode('latin1').strip()
        entries[name] = struct.unpack('<5I', data[i + 20:i + 40])
    return data, data.find(b'smpl') + 8, entries


def recording(name, semitones=0, seconds=None):
    data, first, entries = _font()
    start, end, _, _, rate = entries[name]
    raw = np.frombuffer(data, '<i2', end - start, first + 2 * start) / 32768.
    x = norm(resample(raw, rate / RATE * 2 ** (semitones / 12)))
    return x if seconds is None else fit(x, seconds)
