"""A hunter down to the waist, who bends toward whoever must play against him tonight; lit from below, like a bad dream."""
from kit.cast import Figure
from kit.stage import ambient, camera, lamp
from set.bust import PAINT as OF_BUSTS

SIZE = (428, 582)
CLEAR = True
SAMPLES = 32
DEPTH = (1.5, 8)
PAINT = {**OF_BUSTS, 'ember': 1}


def build(model):
    figure = Figure(model, from_clip=True).pose({'Spine1': (12, 0, 0), 'Head': (-6, 0, -10)})
    head, crown = figure.at('Head', 'head'), figure.at('Head')
    size = (crown - head).length
    ambient('#2c3560', .5)
    lamp('AREA', (head.x - .7, head.y - 1.6, head.z - size * 4), 95, '#ffc48a', .9, aim=head)
    lamp('AREA', (head.x + 2.2, head.y + 1.4, head.z + .5), 260, '#ff4a34', 1, aim=head)
    lamp('AREA', (head.x - 2.4, head.y + 1.2, head.z + .9), 120, '#7f9cff', 1, aim=head)
    foot = head.z - size * 2.9
    shown = (min(figure.top(), head.z + size * 3.3) - foot) * 1.08
    middle = (head.x, head.y, foot + shown * .5)
    camera((head.x - .5, head.y - 4, middle[2] - .5), middle, lens=36 * 4 / shown * SIZE[0] / SIZE[1])
