"""Generates the sounds whose names contain one of the given words, or all of them.

build.py [word…]            generates and checks them
build.py --check [word…]    only checks the finished files
build.py --picture [word…]  saves their spectrograms in sounds.png
"""
import os
import sys

os.environ.update(OMP_NUM_THREADS='1', OPENBLAS_NUM_THREADS='1')

import json
import subprocess
from concurrent.futures import ProcessPoolExecutor
from pathlib import Path

import numpy as np

from catalogue.sound import LOUDNESS, NATIVE, Tune
from catalogue.whole import EFFECTS, EVERYTHING
from check import LOOPS, check
from kit.loudness import bring_to, loudest
from kit.signal import RATE, chance, highpass, trim
from music.mixdown import produce

PUBLIC = Path(os.environ.get('PUBLIC', Path(__file__).parents[2] / 'public'))
WORKERS = int(os.environ.get('THREADS', 4))


def render_effect(name):
    sound = EFFECTS[name]
    x = sound.make(chance(name))
    x = x - x.mean() if sound.loops else trim(highpass(x, 45))
    around = (lambda x: loudest(np.tile(x, 3))) if sound.loops else loudest
    return bring_to(x / np.abs(x).max(), LOUDNESS[sound.kind], around, -3.5)


def write(x, name, folder, mp3, ogg):
    """Encodes without random values, so that every run gives the same files."""
    dither = chance(name).uniform(-.5, .5, x.shape)
    pcm = np.round(np.clip(x, -1, 1) * 32766 + dither).astype('<i2').tobytes()
    channels = str(1 if x.ndim == 1 else 2)
    for path in (PUBLIC / folder, PUBLIC / NATIVE):
        path.mkdir(parents=True, exist_ok=True)
    # An exact ogg has no random stream number. An exact mp3 would lose the mark by which browsers cut its padding.
    plain = ['-map_metadata', '-1']
    exact = ['-fflags', '+bitexact', '-flags:a', '+bitexact']
    subprocess.run(['ffmpeg', '-v', 'error', '-y', '-f', 's16le', '-ar', str(RATE), '-ac', channels, '-i', '-',
                    *plain, '-id3v2_version', '0', '-c:a', 'libmp3lame', *mp3, str(PUBLIC / folder / f'{name}.mp3'),
                    *plain, *exact, '-c:a', 'libvorbis', *ogg, str(PUBLIC / NATIVE / f'{name}.ogg')], input=pcm, check=True)


def make(name):
    entry = EVERYTHING[name]
    if isinstance(entry, Tune):
        x = produce(entry.make(), name, entry.loudness)
        write(x, name, entry.folder, ['-b:a', '96k'], ['-q:a', '1'])
    else:
        x = render_effect(name)
        write(x, name, entry.folder, ['-q:a', '6'], ['-q:a', '1'])
    return len(x)


def note_loops(lengths):
    """Stores the number of samples of each loop. A loop only joins without a click if a decoder returns exactly that number."""
    loops = json.loads(LOOPS.read_text()) if LOOPS.exists() else {}
    loops.update({name: n for name, n in lengths.items() if isinstance(EVERYTHING[name], Tune) or EVERYTHING[name].loops})
    LOOPS.write_text(json.dumps(dict(sorted(loops.items())), indent=2) + '\n')


if __name__ == '__main__':
    options = [word for word in sys.argv[1:] if word.startswith('--')]
    words = [word for word in sys.argv[1:] if not word.startswith('--')]
    names = [name for name in EVERYTHING if not words or any(word in name for word in words)]
    if not names:
        sys.exit(f'No sound has {" or ".join(words)} in its name.')
    with ProcessPoolExecutor(WORKERS) as pool:
        if '--picture' in options:
            from spectrogram import picture
            picture(PUBLIC, names)
            sys.exit()
        if '--check' not in options:
            # Start with the music, because it takes longest.
            note_loops(dict(zip(names[::-1], pool.map(make, names[::-1]))))
        sys.exit(check(PUBLIC, names, pool))
