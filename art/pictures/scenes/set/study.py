"""The background of the tasks: the desk in the study."""
from kit.building import at, inside
from kit.poster import QUIET
from kit.stage import lamp

SIZE = (1800, 750)
FINE = .75
SAMPLES = 10
DEPTH = (2, 40)
POSTER = {**QUIET, 'film': 1.15}


def build():
    inside((-23.2, 8.2, 36.5), (-33, 7, 42), lens=21)
    lamp('POINT', at(-28, 9, 39), 60, '#ffae66', .4)
