"""The lobby's waltz: the tune twice on a music box, then once in the bass below it, and once high and softly."""
from music.harmony import bass_key, chord, held, key, melody, moved, swell, voicings
from music.mixdown import Part, Song
from music.toybox import toybox

TUNE = 'D5 2 A4 1 | F5 2 E5 1 | D5 1 E5 1 F5 1 | G5 2 F5 1 | F5 2 D5 1 | Bb4 1 D5 1 G5 1 | G5 2 Eb5 1 | C#5 2 E5 1'
ANSWER = 'D5 2 A4 1 | F5 2 E5 1 | D5 1 E5 1 F5 1 | G5 1 F5 1 D5 1 | F5 2 D5 1 | Eb5 1 G5 1 Bb5 1 | A5 2 C#5 1 | D5 2 - 1'
CELLAR = 'G3 2 Bb3 1 | Bb3 2 G3 1 | A3 2 F3 1 | Eb3 1 F#3 1 A3 1 | Bb3 2 A3 1 | G3 2 Eb3 1 | F3 1 G#3 1 Bb3 1 | A3 2.6 - .4'
ATTIC = 'A5 2 - 1 | Db6 2 Bb5 1 | A5 2 - 1 | F5 1 Db5 1 Bb4 1 | D5 2 Bb4 1 | Gb5 2 Eb5 1 | D5 2 E5 1 | C#5 1 E5 1 G5 1'
CHORDS = ('Dm Dm/C# Dm/C G/B Bb Gm Eb A7  Dm Dm/C# Dm/C G/B Bb Eb A7 Dm  '
          'Gm C#o Dm F#o Gm Eb Bb7 A7  Dm Bbm Dm Bbm Gm Ebm As A7').split()
BAR = 3
CELLAR_BAR, ATTIC_BAR = 16, 24


def lobby():
    voices = voicings(CHORDS, 58, 72, 3)
    tune = melody(TUNE, 0, 92) + melody(ANSWER, 24, 96) + melody(ATTIC, 72, 86)
    low_tune = melody(CELLAR, 48, 88)
    broken = [(bar * BAR + i * .5, .5, voices[bar][voice] + 12, 74 if i == 0 else 66)
              for bar in range(CELLAR_BAR, ATTIC_BAR) for i, voice in enumerate((0, 1, 2, 1, 2, 1))]
    plucked, bowed, waltz = [], [], []
    for bar, name in enumerate(CHORDS):
        bass = bass_key(name, 40)
        if bar < ATTIC_BAR:
            plucked += [(bar * BAR, 1.1, bass, 84), (bar * BAR, 1.3, bass - 12, 70)]
            full = bar >= 8
            waltz += [(bar * BAR + beat, .6, k, (62 if beat == 1 else 54) + 4 * full)
                      for beat in (1, 2) for k in voices[bar][:2 + full]]
        else:
            bowed += [(bar * BAR, 2.9, bass, 66), (bar * BAR, 2.9, bass - 12, 60)]
    return Song(bpm=90, beats=96, hall=2.8, chords=CHORDS, tune=tune + low_tune, parts=dict(
        box=Part(tune + broken, toybox, 0, .12, -8, low=180, loose=9, drift=((5, 9), (3, 23))),
        harp=Part([n for n in moved(tune, -12, -20) if n[0] % BAR == 0], 46, -9, .05, -8, low=150),
        celesta=Part(second_voice(), 8, -13, -.4, -5, low=300),
        bassoon=Part(low_tune, 70, -2, -.2, -9, high=3500),
        pizzicato=Part(waltz, 45, -7, .35, -9, low=120),
        bass=Part(plucked, 45, -4, -.1, -12, high=1800),
        double_bass=Part(bowed, 43, -8, 0, -9, high=2500, swells=swell(72, 24, 70, 60)),
        strings=Part(held(CHORDS[8:], BAR, 50, 69, 4, 70, 24), 49, -7, 0, -6, low=140, high=5200, swells=swell(24, 24, 52, 84)
                     + swell(48, 12, 84, 70) + swell(60, 12, 70, 92) + swell(72, 12, 64, 88) + swell(84, 12, 88, 48)),
        choir=Part(held(CHORDS[24:], BAR, 57, 74, 3, 74, 72), 52, -7, 0, -4, low=200, high=4200,
                   swells=swell(72, 12, 50, 95) + swell(84, 12, 95, 55)),
        bell=Part([(0, 3, key('D3'), 60), (72, 3, key('D3'), 70), (84, 3, key('G2'), 62)], 14, -12, .4, -3, low=120)))


def second_voice():
    """In the second part a celesta adds a chord tone on first beats, about half an octave above the tune."""
    notes = []
    for beat, length, k, force in melody(ANSWER, 24, 68):
        if beat % BAR == 0:
            fitting = [n for n in range(k + 3, k + 10) if n % 12 in chord(CHORDS[int(beat // BAR)])[0]]
            notes.append((beat, length, min(fitting, key=lambda n: abs(n - k - 6)), force))
    return notes
