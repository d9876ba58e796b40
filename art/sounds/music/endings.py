"""The two endings of the story."""
from music.harmony import bass_key, held, key, melody, moved, swell, voicings
from music.mixdown import Part, Song
from music.toybox import toybox


def victory():
    """The story ends well: horns rise, and then the lobby's tune returns in major."""
    chords = 'Bb C D D Bm Em7 As A D Gm/D Bb A7'.split()
    horns = melody('D4 1 F4 1 G4 1.5 A4 .5 | C5 1 G4 1 C5 1 E5 1 | F#5 3 E5 1 | D5 4', 0, 100)
    tune = melody('D6 2 A5 1 F#5 1 | G6 2 F#6 1 E6 1 | D6 1 E6 1 A6 2 | C#6 3 E6 1 | '
                  'F#6 2 D6 1 A5 1 | G6 1 Bb5 1 D6 2 | F6 2 D6 1 Bb5 1 | C#6 2 E6 1 G6 1', 16, 80)
    bass = [(bar * 4 + beat, 1.9, bass_key(name, 36), force) for bar, name in enumerate(chords) for beat, force in ((0, 88), (2, 72))]
    voices = voicings(chords, 55, 79, 4)
    harp = [(bar * 4 + i * .5, .8, voices[bar][voice] + 12 * (i == 3), 68 if i == 0 else 60)
            for bar in range(2, 12) for i, voice in enumerate((0, 1, 2, 3, 2, 1, 2, 1))]
    kettle = [(i * .25, .25, key('D2'), 50 + 8 * i) for i in range(6)] + [(4, 2, key('C2'), 92), (8, 3, key('D2'), 110)]
    return Song(bpm=96, beats=48, hall=2.4, chords=chords, tune=horns + tune, parts=dict(
        horn=Part(horns, 60, 1, -.2, -7),
        brass=Part(moved(horns, -12), 57, -5, .2, -8),
        box=Part(moved(tune, -12, 10), toybox, 5.5, .15, -7, low=180, drift=((4, 5),)),
        strings=Part(held(chords, 4, 50, 74, 5, 80), 48, -5, 0, -7, low=120,
                     swells=swell(0, 8, 70, 115) + swell(8, 8, 110, 78) + swell(32, 14, 74, 98)),
        bass=Part(bass, 43, -5, 0, -12, high=1600),
        harp=Part(harp, 46, -10, -.35, -7),
        kettle=Part(kettle, 47, -4, 0, -9),
        bell=Part([(8, 4, key('D4'), 80), (32, 4, key('A3'), 58)], 14, -9, .4, -5)))


def defeat():
    """The story ends badly: the lobby's tune on a music box that stops."""
    chords = 'Dm Bbm Dm Bbm Gm Ebm Dm/A A7  Dm Dm/C# Bb A7'.split()
    tune = melody('D6 2 A5 1 | F6 2 Db6 1 | D6 1 E6 1 F6 1 | F6 2 - 1 | D6 2 Bb5 1 | Gb6 1 Eb6 2 | D6 1.5 A5 1.5 | C#6 3 | '
                  'A5 3 | F5 3 | - 3 | - 2.4 C#6 .6', 0, 76)
    return Song(bpm=67.5, beats=36, hall=3.6, chords=chords, tune=tune, parts=dict(
        box=Part(moved(tune, -12, 10), toybox, 6, .1, -5, low=180, loose=22, drift=((14, 3), (8, 7))),
        strings=Part(held(chords, 3, 45, 64, 4, 72), 49, -5.5, 0, -6, high=3800, swells=swell(0, 18, 58, 92) + swell(18, 18, 92, 56)),
        choir=Part(held(chords, 3, 53, 69, 3, 70), 52, -9, 0, -4, low=180, high=3500, swells=swell(0, 18, 40, 90) + swell(18, 18, 90, 40)),
        bass=Part([(bar * 3, 2.9, bass_key(name, 33), 78) for bar, name in enumerate(chords)], 43, -4, 0, -11, high=1200),
        bell=Part([(0, 3, key('D3'), 90), (18, 3, key('D3'), 76)], 14, -9, -.3, -3),
        drum=Part([(0, 2, 55, 70), (.55, 1, 52, 44), (18, 2, 55, 58)], 116, -7, 0, -8)))
