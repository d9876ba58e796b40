"""The fields of an entry in the catalogue of sounds."""
from dataclasses import dataclass
from typing import Callable

LOBBY, MATCH, MUSIC, NATIVE = 'soundsP1', 'soundsP2', 'bgmCDN', 'appSounds'

# The loudness of each kind, measured as LUFS of the loudest 400 ms. The game lowers distant sounds, and the music during sounds.
LOUDNESS = {
    'tick': -27, 'reward': -20,
    'step': -23.5, 'step wall': -28, 'sneak step': -34,
    'boss step': -18.5, 'boss step wall': -25, 'boss step far': -27.5, 'puppet step': -19,
    'object': -24, 'crystal': -20, 'grail': -22, 'magic': -20, 'cry': -21,
    'attack': -16, 'strike': -17, 'boss': -17, 'gift': -16,
    'loop': -25, 'danger': -24.5, 'heart': -20, 'gasp': -23, 'hum': -31,
    'place': -30,
}


@dataclass(frozen=True)
class Sound:
    folder: str
    kind: str  # a key of LOUDNESS
    make: Callable  # called with the sound's own random numbers
    top: float | None = None  # the second at which the animation shows the hit
    longest: float | None = None  # maximum length in seconds

    @property
    def loops(self):
        return self.kind in ('loop', 'danger', 'heart', 'gasp', 'hum')


@dataclass(frozen=True)
class Tune:
    make: Callable
    loudness: float  # LUFS of the whole piece
    folder: str = MUSIC
