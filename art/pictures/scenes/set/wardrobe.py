"""The background for dressing a character: the bedchamber, with free floor in front of the bed."""
from kit.building import at, inside
from kit.poster import QUIET
from kit.stage import lamp

SIZE = (1800, 750)
FINE = .75
SAMPLES = 10
DEPTH = (2, 40)
POSTER = {**QUIET, 'film': 1.15}


def build():
    inside((20.6, 7.6, 31.5), (33, 7.3, 43), lens=22)
    lamp('AREA', at(24, 10.4, 35), 130, '#ffd2a0', 2, aim=at(24.6, 6, 35.5))
