"""He ties a thread by the light of his own crown. On the right stands a small empty chair."""
from kit.building import at, inside
from kit.clips import acting
from kit.limbs import reach
from kit.shapes import box, group, paint, tube
from kit.stage import behind_picture, lamp
from mathutils import Vector

SIZE = (1920, 960)
FINE = 1.25
SAMPLES = 16
DEPTH = (2, 30)
POSTER = dict(
    film=1.4, fog=.6, mist=.3, horizon=.66, fog_colours=('#0a0a20', '#4a2438'), fog_on_figures=.06, hatch=0, vignette=.6,
    pools=[dict(at=(.52, .42), reach=(.5, .45), colour='#0c0a1c', strength=.6), dict(at=(.5, .0), reach=(1.2, .25), colour='#0a0818', strength=.6)],
    glows=[dict(at=(.29, .2), reach=.6, colour='#ff9a3c', strength=.5, spare=.97), dict(at=(.75, .7), reach=.4, colour='#ffb45c', strength=.25)],
    rims=[dict(direction=(.9, .2, .1), colour='#ffa04a', strength=.8)],
    wisps=[dict(count=16, left=.05, right=.45, top=.05, bottom=.7, colour='#ffb45c', size=2.4)],
)


def build():
    inside((0, 1.3, 12.5), (0, 1.75, 30), lens=30, baked=.2)
    boss = acting('r_2001_1', 'stand', .3)
    boss.turn('Head', 14, 0, -22)
    place = behind_picture(590, 700, 3.7)
    boss.put((place.x, place.y, -.95), 186, 1.22)
    reach(boss, 'R', behind_picture(350, 840, 3.4), behind_picture(530, 800, 2.9), behind_picture(640, 760, 2.8))
    reach(boss, 'L', behind_picture(850, 850, 3.4), behind_picture(760, 800, 2.9), behind_picture(660, 750, 2.9))
    fire, crown = sum(boss.flames(), Vector()) / 5, boss.at('Head')
    lamp('POINT', (fire.x, fire.y - .1, fire.z + .1), 9, '#ffb478', .12)
    lamp('POINT', (crown.x - .3, crown.y + .9, crown.z + .3), 18, '#ffb060', .15)
    seat = behind_picture(1430, 700, 6.2)
    group(chair, (seat.x, seat.y, .02), (0, 0, 204), 1.0)
    lamp('AREA', (seat.x, seat.y, 4.2), 130, '#ffd0a0', .5, aim=(seat.x, seat.y, 0))
    thread = paint('#ffd58a', glow=.9, stains=0)
    start, end = boss.at('R Hand'), Vector((seat.x, seat.y, .52))
    tube([start, start.lerp(end, .5) - Vector((0, 0, .28)), end], .006, thread)


def chair():
    wood, cushion = paint('#7a4a30', stains=.3, stain_size=4), paint('#96231f', stains=.2)
    for x in (-.24, .24):
        for y in (-.22, .22):
            box((x, y, .22), (.07, .07, .44), wood, bevel=.01)
        box((x, .22, .8), (.07, .07, .8), wood, bevel=.01)
    box((0, 0, .45), (.58, .54, .07), wood, bevel=.02)
    box((0, -.01, .51), (.5, .46, .07), cushion, bevel=.03)
    for z in (.78, 1.0):
        box((0, .22, z), (.46, .05, .1), wood, bevel=.02)
