"""The background of the backpack: a cellar full of old things."""
from kit.building import at, inside
from kit.poster import QUIET
from kit.stage import lamp

SIZE = (1800, 750)
FINE = .85
SAMPLES = 12
DEPTH = (2, 40)
POSTER = {**QUIET, 'film': 1.25}


def build():
    inside((-33, 1.8, 31), (-20, 1.6, 42), lens=20)
    lamp('POINT', at(-27, 2.9, 36.5), 90, '#ffae66', .3)
