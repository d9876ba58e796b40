"""The list of all sounds and music."""
from catalogue import characters, lobby, match
from catalogue.music import TUNES

EFFECTS = {**lobby.SOUNDS, **match.SOUNDS, **characters.SOUNDS}
EVERYTHING = {**EFFECTS, **TUNES}
