"""The music while hiding: a restless bass, slow chords, a heartbeat, and fragments of the lobby's tune.

The castle adds a clock and a music box, the forest drops of water and a distant answer.
"""
from music.harmony import held, melody, moved, swell
from music.mixdown import Part, Song
from music.toybox import toybox

BAR, BARS = 4, 16
CHORDS = dict(castle='Dm Dm Ebm Dm Bbm Bbm Dm A7/D  Dm Dm Ebm Dm Bbm Bbm Dm A7/D'.split(),
              forest='Dm Dm Bbm Dm Gm Ebm Bbm A7/D  Dm F#o Bbm Dm Gm Ebm Dm A7/D'.split())
SCRAPS = dict(
    castle='- 2 F5 1 Db5 1 | Bb4 3 - 1 | - 2 D5 1 A4 1 | C#5 3 - 1 | - 1 D5 1 F5 1 A5 1 | A4 3 - 1 | - 2 Gb5 1 Eb5 1 | D5 3 - 1 | '
           'F5 2 Db5 2 | - 4 | - 2 A4 2 | G4 2 - 2',
    forest='- 4 | - 1 Bb4 2 Gb4 1 | F5 3 - 1 | - 4 | - 2 F5 1 D5 1 | C5 3 - 1 | - 4 | - 1 F5 2 D5 1 | Bb4 3 - 1 | - 1 Gb5 2 Eb5 1 | D5 3 - 1 | '
           '- 2 C#5 2')
HIGH = ((86, 87), (89, 90), (86, 92), (85, 86))  # dissonant pairs of violins


def clock():
    return [(beat, .2, 76 if beat % 2 == 0 else 77, 44 + 14 * (beat % 4 == 0)) for beat in range(BAR * BARS) if beat % 16 < 14]


def drips():
    """Drops at uneven distances of 3, 5 and 7 quavers in turn, which fit into the loop a whole number of times."""
    notes, beat, i = [], 0., 0
    while beat < BAR * BARS:
        notes.append((beat, .2, (76, 77, 76, 76, 77)[i % 5], 40 + 16 * (i % 3 == 0)))
        beat += (1.5, 2.5, 3.5, .5)[i % 4]
        i += 1
    return notes


def hiding(bpm, semitones, place):
    chords = CHORDS[place]
    scraps = moved(melody(SCRAPS[place], 16, 74), semitones)
    ground = [(bar * BAR, 4.05, k + semitones, 80) for bar in range(BARS) for k in (26, 38)]
    pulse = [(bar * BAR + beat, .6, 55, force) for bar in range(BARS) for beat, force in ((0, 84), (.38, 60))]
    high = [(16 * i + 8, 7.5, k + semitones, 70) for i, pair in enumerate(HIGH) for k in pair]
    parts = dict(
        box=Part(scraps, toybox, 0, .2, -4, low=180, loose=20, drift=((8, 7), (4, 19))),
        strings=Part(moved(held(chords, BAR, 50, 69, 4, 66), semitones), 49, -4, 0, -6, high=3600,
                     swells=swell(0, 16, 56, 92) + swell(16, 16, 92, 60) + swell(32, 16, 60, 100) + swell(48, 15, 100, 56)),
        ground=Part(ground, 43, -3, 0, -12, high=1500),
        clock=Part(clock() if place == 'castle' else drips(), 0, -15, .5, -8, low=400, drums=True),
        pulse=Part(pulse, 116, -4, 0, -9, low=50),
        choir=Part(moved(held(chords[8:], BAR, 57, 72, 3, 66, 32), semitones), 53, -9, 0, -3, low=200,
                   swells=swell(32, 16, 30, 96) + swell(48, 15, 96, 30)),
        high=Part(high, 44, -15, -.5, -3, low=500, swells=[s for i in range(4) for s in swell(16 * i + 8, 7.4, 10, 104)]))
    if place == 'forest':
        # A pan flute repeats the end of each fragment, two beats later and an octave lower.
        echo = [(beat + 2, length, k - 12, force - 8) for beat, length, k, force in scraps if length >= 2]
        parts['flute'] = Part(echo, 75, -6, -.6, 0, low=200, high=4000, loose=20)
    return Song(bpm=bpm, beats=BAR * BARS, hall=3.4, chords=chords, tune=scraps, raised=semitones, parts=parts)
