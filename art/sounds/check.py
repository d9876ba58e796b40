"""Decodes the finished files, as players get them, and reports problems."""
import json
from functools import cache
from itertools import combinations
from pathlib import Path
from re import fullmatch

import numpy as np

from catalogue.sound import LOUDNESS, MUSIC, NATIVE, Tune
from catalogue.whole import EVERYTHING
from kit.loudness import integrated, loudest, true_peak
from kit.signal import RATE
from measure import attack, beep, centroid, click_at_joint, decode, lead, lost_on_phone, moments, over_music, pattern, top_at

KB = 1024
# The length of each loop in samples at 44.1 kHz.
LOOPS = Path(__file__).parent / 'loops.json'
# The range in Hz for the spectral centre of these sounds.
COLOURS = {r'hiderFootstep[1-8]': (380, 1200), r'hunterFootstep[1-8]': (280, 370), r'click.*': (600, 2200), r'(open|close)CupboardSound': (600, 1500),
           r'voiceLaughR2001|zombieComing': (600, 800), r'grailFall': (5000, 12000)}
SLOWEST = {'tick': 15, 'step': 15, 'boss step': 40, 'puppet step': 40, 'cry': 50}  # maximum time in ms from -20 dB to the loudest moment
# Sounds that must be audible over the music of a hunt, because they tell that the hunter is near.
TELLS_OF_HUNTER = r'approach_danger|hunterFootstep\d+|puppetSteps\d|(attack|voiceLaugh)R\d+'
# By how many dB the game lowers the music during these sounds.
MUSIC_STEPS_BACK = 9
# The compared time in seconds, and the number of pieces. The start must be enough, because players have to react to it.
START = (.45, 5)
# Groups of sounds that must be distinguishable: a pattern for their names, the compared times, and the least difference in dB.
# For comparison: two variants of the same sound differ by 2 to 5 dB.
FAMILIES = (
    (r'(attack|hit|skill|skillHit)(R\d+|Puppet)|skill(Rescue|Summon|Assimilate)|(elixir|relic|divine)\w+', ((1.5, 15), START), 8),
    (r'voiceMinionR\d+', ((1.5, 15), START), 8),
    (r'voiceLaughR\d+|hunterAppeared|noWayOut|nowJsutGo|zombieComing|leaveTheCastle|styleVornhale|hiderAppeared', ((3, 15), START), 8),
    (r'hit(Girl|Boy)\d', ((.5, 5),), 4),
    (r'place\w+', ((5, 15),), 8),
    (r'(hider|hunter)Footstep[1-8]|roleSneakstepSound\d?', ((.4, 4),), 1.5),
)


def check_effect(name, x, size):
    sound = EVERYTHING[name]
    around = np.tile(x, 3) if sound.loops else x
    free = 1 if sound.kind in ('cry', 'strike', 'attack', 'boss', 'gift') else .5
    yield 'loudness', abs(loudest(around) - LOUDNESS[sound.kind]) <= free, loudest(around)
    yield 'peak', true_peak(x) <= -2.5, true_peak(x)
    yield 'file size', size <= 40 * KB, size
    if sound.longest:
        yield 'length', len(x) / RATE <= sound.longest + .001, len(x) / RATE
    if sound.kind in SLOWEST or sound.top == 0:
        yield 'silence before', lead(x) <= 5, lead(x)
    if sound.kind in SLOWEST and not name.startswith(('puppet', 'voice')):
        yield 'attack', attack(x) <= SLOWEST[sound.kind], attack(x)
    if sound.top:
        yield 'moment of the blow', abs(top_at(x) - sound.top) <= .05, top_at(x)
    least = 6 if sound.kind == 'boss step far' or name == 'heartBeat' else 5
    yield 'heard on a phone', lost_on_phone(x) <= least, lost_on_phone(x)
    yield 'beep', beep(x) <= .05, beep(x)
    for names, (low, high) in COLOURS.items():
        if fullmatch(names, name):
            yield 'colour', low <= centroid(x) <= high, centroid(x)


def check_tune(name, x, size):
    tune = EVERYTHING[name]
    song = tune.make()
    yield 'loudness', abs(integrated(x) - tune.loudness) <= .5, integrated(x)
    yield 'peak', true_peak(x) <= -1, true_peak(x)
    yield 'file size', size <= 800 * KB, size
    yield 'tune stands out', tune_over_rest(song, x.mean(1)) >= 0, tune_over_rest(song, x.mean(1))
    yield 'long clashes', clashes(song) == 0, clashes(song)


def tune_over_rest(song, x):
    """How much the melody stands out: the level of its notes over the frequencies around them, as a median in dB."""
    levels = []
    for beat, length, key, _ in song.tune:
        start = int((beat * 60 / song.bpm + .12) * RATE)
        part = x[start:start + int(min(.6, length * 60 / song.bpm) * RATE)]
        if len(part) < RATE // 10:
            continue
        power = np.abs(np.fft.rfft(part * np.hanning(len(part)), 1 << 16)) ** 2
        off = 12 * np.log2(np.maximum(np.fft.rfftfreq(1 << 16, 1 / RATE), 1) / 440) + 69 - key
        on_note = sum(power[np.abs(off - octave) < .6].sum() for octave in (0, 12))
        around = sum(power[(np.abs(off - octave) >= .6) & (np.abs(off - octave) < 4.5)].sum() for octave in (0, 12))
        levels.append(10 * np.log10(on_note / around))
    return np.median(levels)


def clashes(song):
    """Finds notes of the melody that are dissonant with the chord for more than a beat."""
    from music.harmony import chord
    if not song.chords:
        return 0
    bar, count = song.beats / len(song.chords), 0
    for beat, length, key, _ in song.tune:
        tones = chord(song.chords[int(beat // bar)])[0]
        key -= song.raised
        rubs = key % 12 not in tones and any((key - tone) % 12 in (1, 11) for tone in tones)
        count += rubs and min(length, bar - beat % bar) > 1
    return count


def check_joint(x, path, length):
    yield 'length of the loop', len(x) == length, len(x)
    yield 'click at the joint', click_at_joint(x) <= -3, click_at_joint(x)
    again = decode(path, 1, 48000)
    yield 'click at the joint at 48 kHz', click_at_joint(again, 48000) <= -3, click_at_joint(again, 48000)


@cache
def hunting_music(public):
    return np.concatenate([moments(decode(public / MUSIC / f'{name}.mp3')) for name in ('bgmModeHider', 'bgmModeHider2')])


def listen(task):
    """Returns the failed checks of a sound, with the measured values."""
    public, name, length = task
    entry = EVERYTHING[name]
    path, native = public / entry.folder / f'{name}.mp3', public / NATIVE / f'{name}.ogg'
    if not (path.exists() and native.exists()):
        return name, ['is missing'], None
    is_tune = isinstance(entry, Tune)
    x = decode(path, 2 if is_tune else 1)
    mono = x.mean(1) if is_tune else x
    results = list((check_tune if is_tune else check_effect)(name, x, path.stat().st_size))
    entry_loops = is_tune or entry.loops
    if entry_loops:
        results += check_joint(mono, path, length)
    if fullmatch(TELLS_OF_HUNTER, name):
        above = over_music(x, hunting_music(public)) + MUSIC_STEPS_BACK
        results.append(('heard over the music', above >= 5, above))
    ogg = decode(native)
    results.append(('length of the ogg', abs(len(ogg) - len(x)) <= (0 if entry_loops else RATE * .03), len(ogg) / RATE))
    return name, [f'{what}: {value:.4g}' for what, good, value in results if not good], None if is_tune else mono[:3 * RATE]


def alike(heard):
    for family, spans, least in FAMILIES:
        members = {name: x for name, x in heard.items() if fullmatch(family, name)}
        for seconds, pieces in spans:
            patterns = {name: pattern(x, seconds, pieces) for name, x in members.items()}
            for one, other in combinations(patterns, 2):
                apart = np.sqrt(((patterns[one] - patterns[other]) ** 2).mean())
                if apart < least:
                    yield f'{one} and {other} sound alike ({apart:.1f} dB apart in the first {seconds} s)'


def check(public, names, pool):
    loops = json.loads(LOOPS.read_text())
    faults, heard = [], {}
    for name, found, x in pool.map(listen, [(public, name, loops.get(name)) for name in names]):
        faults += [f'{name}: {fault}' for fault in found]
        if x is not None:
            heard[name] = x
    faults += alike(heard)
    print('\n'.join(faults))
    print(f'{len(names)} sounds, {len(faults)} faults')
    return 1 if faults else 0
