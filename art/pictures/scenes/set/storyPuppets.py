"""The row of quiet puppets has one empty place."""
from kit.building import at, inside
from kit.cast import Figure
from kit.company import POSES, hiders
from kit.painter import INDOORS
from kit.shapes import paint, tube
from kit.stage import lamp

SIZE = (1920, 960)
DEPTH = (2, 45)
PAINT = {**INDOORS, 'film': 1.15, 'saturation': .95}


def build():
    inside((36.3, 1.7, 17.5), (36.3, 2.1, 4), lens=24, baked=.7)
    thread = paint('#e9dfc2', glow=.35, stains=0)
    for x, (model, pose) in zip((33.4, 35.1, 38.5, 40.2), hiders(('puppet',) * 4)):
        puppet = Figure(model, puppet=True).pose(pose)
        puppet.put(at(x, .12, 10.5), (x - 36.8) * -4)
        for bone in ('L Hand', 'R Hand', 'Head'):
            joint = puppet.at(bone)
            tube([joint, (joint.x * .9 + 36.8 * .1, joint.y, joint.z + 4), (36.8, joint.y + .6, 9)], .012, thread)
        lamp('POINT', at(x * .9 + 3.6, 2.2, 12.6), 42, '#b9c8ff', .3)
    Figure('r_2001_1').pose(POSES['strings']).put(at(36.8, .9, 7.2), 0, 1.5)
    lamp('POINT', at(36.8, 5.0, 8.6), 130, '#ffae56', .3)
    lamp('AREA', at(36.8, 4, 12), 90, '#ff6a44', 2, aim=at(36.8, 3, 7))

