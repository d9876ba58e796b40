"""A figure's head and shoulders on clear ground: warm light from the left, teal from behind, red for those who hunt."""
from kit.cast import Figure
from kit.stage import ambient, camera, lamp

SIZE = (400, 400)
CLEAR = True
SAMPLES = 48
DEPTH = (1.5, 6)
PAINT = dict(ember=.8, fog=0, mist=0, vignette=0, bloom=.25, patch=2, crease=.5, hatch=.3, hatch_below=.05, steps=6, step=.3, grain=.008, roughness=.06)


def build(model):
    figure = Figure(model, from_clip=True)
    hunts = model[2] in '23'
    head, crown = figure.at('Head', 'head'), figure.at('Head')
    size = (crown - head).length
    ambient('#3a4468', .6)
    lamp('AREA', (-2, -3, head.z + 1.7), 130 if not hunts else 190, '#ffdcae', 1.1, aim=head)
    lamp('AREA', (2.4, 1.6, head.z + .4), 150, '#ff5a3c' if hunts else '#56e0c6', 1, aim=head)
    lamp('AREA', (-.8, -4, head.z - .6), 90, '#ffe6cc', 1.6, aim=head)
    foot = head.z - size * (1.25 if hunts else .95)
    shown = max(size * 3.1, (min(figure.top(), head.z + size * 3.3) - foot) * 1.05)
    middle = (head.x, head.y, foot + shown * .49)
    camera((head.x - .95, head.y - 3.2, middle[2] + .18), middle, lens=36 * 3.35 / shown)
