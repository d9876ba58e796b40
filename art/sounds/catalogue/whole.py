"""The one list of all that is heard."""
from catalogue import characters, lobby, match
from catalogue.music import TUNES

EFFECTS = {**lobby.SOUNDS, **match.SOUNDS, **characters.SOUNDS}
EVERYTHING = {**EFFECTS, **TUNES}
