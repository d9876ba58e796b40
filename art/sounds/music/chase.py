"""The music of a hunt: a driving bass in 3+3+2, which rises at the end, and horns above it."""
from music.harmony import melody, moved, swell
from music.mixdown import Part, Song

BARS, BAR = 32, 4
GROUND = dict(castle=((0, 0, 1, 0, 0, 6, 5, 1), (0, 0, 1, 0, 3, 1, 0, -1)),  # semitones above the root, in quavers
              forest=((0, 7, 0, 1, 0, 7, 6, 1), (0, 6, 0, 5, 0, 3, 1, -1)))
ROOTS = (0, 0, 3)  # for eight bars each
CLIMB = (0, 1, 3, 6, 7, 8, 7, 7)  # for the last eight bars
CALLS = ((32, 92, 'D3 3 Eb3 1 | D3 4 | A3 3 Ab3 1 | F3 4 | D3 3 Eb3 1 | F3 2 Ab3 2 | A3 4 | Bb3 2 A3 2'),
         (64, 98, 'F3 3 Gb3 1 | F3 4 | C4 3 B3 1 | Ab3 4 | F3 2 Ab3 2 | B3 2 C4 2 | Eb4 4 | D4 2 C#4 2'),
         (96, 100, 'D4 3 A4 1 | Eb4 3 Bb4 1 | F4 3 C5 1 | Ab4 3 Eb5 1 | A4 3 E5 1 | Bb4 2 F5 2 | A4 4 | - 4'))
CLUSTERS = ((24, (62, 63)), (56, (65, 66, 71)), (96, (69, 70, 75)), (104, (72, 73, 78)), (112, (74, 75, 80)))
CELLO, BASS, PIANO, MARIMBA, VIOLAS, HORN, TROMBONE, ENGLISH_HORN, TREMOLO, CHOIR = 42, 43, 0, 12, 48, 60, 57, 69, 44, 52


def root_of(bar, lowest):
    section = bar // 8
    if section == 3:
        return lowest + CLIMB[bar - 24]
    return lowest + ROOTS[section] + {6: 1, 7: -1}.get(bar % 8, 0)


def chase(bpm, semitones, place):
    lowest = 38 + semitones
    ground, stabs, drums, insects = [], [], [], []
    for bar in range(BARS):
        section, start, root = bar // 8, bar * BAR, root_of(bar, lowest)
        figure = GROUND[place][bar % 4 == 3]
        bare = bar >= BARS - 2  # a short pause before the loop starts again
        for quaver, above in enumerate(figure):
            accent = quaver in (0, 3, 6)
            if bare and quaver % 4:
                continue
            ground.append((start + quaver / 2, .42, root + above, (104 if accent else 78) - 12 * (section == 0)))
            if section and accent and not bare:
                stabs.append((start + quaver / 2, .3, root + 12 + above, 84))
        drums += drum_bar(bar, section, bare)
        if section >= 2 and not bare:
            insects += [(start + beat, .25, root + 36 + (0, 1, 6, 7)[(bar + i) % 4], 77) for i, beat in enumerate((.5, 1, 2, 2.5, 3.5))]
    calls = moved([note for start, force, text in CALLS for note in melody(text, start, force)], semitones)
    clusters = [(start, 7.8, k + semitones, 80) for start, keys in CLUSTERS for k in keys]
    triads = [(96 + 4 * i, 3.9, lowest + 24 + CLIMB[i] + third, 90) for i in range(7) for third in (0, 3, 7)]
    kettle = [(beat, 1.5, lowest + (12 if lowest < 36 else 0), force - 14) for beat, _, _, force in drums if beat % 8 == 0]
    hammer = PIANO if place == 'castle' else MARIMBA
    caller = TROMBONE if place == 'castle' else ENGLISH_HORN
    return Song(bpm=bpm, beats=BARS * BAR, hall=1.6, tune=calls, parts=dict(
        cello=Part(ground, CELLO, -1, -.25, -14, high=4500, loose=4),
        bass=Part([n for n in moved(ground, -12) if n[0] % 1 == 0], BASS, -6, .1, -18, high=1800, loose=4),
        hammer=Part([(b, d, k - 12 if k > 44 and place == 'castle' else k, f) for b, d, k, f in ground], hammer, -6, 0, -16, high=2600, loose=4),
        violas=Part(stabs, VIOLAS, -5, .35, -10, low=150, loose=5),
        insects=Part(insects, 45, -11, .45, -7, low=300),
        horn=Part(calls, HORN, 3, -.3, -8, high=4500),
        caller=Part(moved(calls, -12 if place == 'castle' else 0), caller, -4, .25, -10, high=3200),
        tremolo=Part(clusters, TREMOLO, -8, 0, -7, low=250, swells=[s for start, _ in CLUSTERS for s in swell(start, 7.5, 24, 118)]),
        choir=Part(triads, CHOIR, -6, 0, -5, low=180),
        taiko=Part(drums, 116, 0, 0, -11, low=55, high=6000, loose=5),
        slap=Part([(b, d, 36, f) for b, d, k, f in drums if k > 52], 117, -9, .2, -10, low=150, loose=5),
        kettle=Part(kettle, 47, -5, -.1, -9)))


def drum_bar(bar, section, bare):
    if bar % 2 == 0:
        hits = ((0, 110), (1.5, 88), (3, 98))
    else:
        hits = ((0, 108), (1.5, 90), (2.5, 80), (3, 100), (3.5, 92))
    if bare or bar < 2:
        hits = hits[:1]
    notes = [(bar * BAR + beat, .5, 57 if beat else 52, force - 14 * (section == 0)) for beat, force in hits]
    if section and bar % 4 == 3:  # a drum roll leads to the next bar
        notes += [(bar * BAR + 2 + i * .25, .25, (67, 64, 60, 55)[i // 2], 64 + 7 * i) for i in range(8)]
    return notes
