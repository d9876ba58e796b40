"""A whole figure on clear ground, for portraits and cards."""
from kit.cast import Figure
from kit.company import POSES
from kit.stage import ambient, camera, lamp

SIZE = (440, 728)
CLEAR = True
SAMPLES = 48
DEPTH = (3, 12)
PAINT = dict(fog=0, mist=0, vignette=0, bloom=.25, patch=2, crease=.5, hatch=.3, hatch_below=.05, steps=6, step=.3, grain=.008, roughness=.06)


def build(model):
    hunts = model[2] in '23'
    figure = Figure(model, from_clip=True).pose(POSES['menace' if hunts else 'greet']).put((0, 0, 0), 12)
    height = figure.top()
    middle = height * .5
    ambient('#3a4468', .6)
    lamp('AREA', (-2.4, -4, height + 1), 260 if not hunts else 460, '#ffdcae', 1.4, aim=(0, 0, middle))
    lamp('AREA', (2.6, 2, height), 260, '#ff5a3c' if hunts else '#56e0c6', 1.2, aim=(0, 0, middle))
    lamp('AREA', (-.8, -5, middle), 130, '#ffe6cc', 2, aim=(0, 0, middle))
    camera((-.8, -7, middle + .35), (0, 0, middle), lens=36 * 7 / (height * 1.08))
