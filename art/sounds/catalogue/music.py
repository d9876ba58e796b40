"""The list of all music, by its names in the sound table."""
from functools import partial

from catalogue.sound import Tune
from music.chase import chase
from music.endings import defeat, victory
from music.hiding import hiding
from music.lobby import lobby

TUNES = dict(
    bgmTheme=Tune(lobby, -20),
    bgmModeHider=Tune(partial(hiding, 72, 0, 'castle'), -28),
    bgmModeHider2=Tune(partial(hiding, 67.5, -2, 'forest'), -28),
    bgmModeHunter=Tune(partial(chase, 150, 0, 'castle'), -24),
    bgmModeHunter2=Tune(partial(chase, 144, 3, 'forest'), -24),
    bgmEndVictory=Tune(victory, -20),
    bgmEndLose=Tune(defeat, -20),
)
