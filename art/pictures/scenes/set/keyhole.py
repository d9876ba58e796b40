"""A heavy door, with a candle on this side and an eye behind its keyhole. The map is shown in the middle."""
from kit.shapes import ball, box, chance, lathe, mesh, paint, tube
from kit.stage import ambient, camera, lamp

SIZE = (1800, 750)
DEPTH = (9, 14)
POSTER = dict(film=1.25, fog=0, mist=0, hatch=.06, crease=.3, vignette=.7, saturation=1.0, bloom=.5,
              glows=[dict(at=(.812, .40), reach=.42, colour='#ff5a2c', strength=.4), dict(at=(.18, .42), reach=.6, colour='#ff9a3c', strength=.3)],
              wisps=[dict(count=12, left=.13, right=.24, top=.08, bottom=.62, colour='#ffc36a', size=2.6)])
WIDTH = 18  # width of the picture in metres, so that 100 pixels are one
CANDLE, KEYHOLE = -5.75, 5.62  # next to the map, even on the narrowest screen


def build():
    camera((0, -30, 0), (0, 0, 0), flat=WIDTH)
    ambient('#3a4684', .7)
    door()
    sconce()
    keyhole()
    lamp('POINT', (CANDLE, -1.9, 1.9), 240, '#ffa04a', .3)
    lamp('AREA', (3, -9, 8), 700, '#7f9cff', 5, aim=(3, 0, 0))
    lamp('POINT', (KEYHOLE - 1.2, -3, 2.2), 90, '#ffb46a', .5)


def door():
    box((0, .6, 0), (24, .2, 12), paint('#08070f', stains=0), bevel=0)
    x = -9.6
    while x < 9.6:
        width = chance.uniform(1.15, 1.6)
        box((x + width / 2, chance.uniform(-.04, .04), 0), (width - .05, .5, 9), paint(chance.choice(('#4a3038', '#43303c', '#513640')), stains=.4, stain_size=2.2), bevel=.05, rough=.02)
        x += width
    iron = paint('#343a52', .5, stains=.3, stain_size=4, shine=.5)
    for z in (-3.1, 3.05):
        box((0, -.32, z), (20, .16, .5), iron, bevel=.05, rough=.01)
        for i in range(14):
            ball((-9.1 + i * 1.4, -.44, z), .12, iron, sides=10)


def sconce():
    iron, wax = paint('#4a4d68', .5, stains=.2, shine=.5), paint('#c9a878', stains=.1)
    tube([(CANDLE, -.2, -1.6), (CANDLE, -.9, -1.75), (CANDLE, -1.2, -1.3), (CANDLE, -1.2, -.9)], .07, iron)
    lathe((CANDLE, -1.2, -.95), [(.05, 0), (.62, .10), (.70, .20), (.60, .18), (.02, .14)], iron, sides=20)
    for dx, tall, radius in ((0, 1.7, .19), (-.36, .95, .16), (.37, .6, .17)):
        x, y, z = CANDLE + dx, -1.2 - abs(dx) * .3, -.82
        lathe((x, y, z), [(radius, 0), (radius * .92, tall - .04), (radius * .6, tall)], wax, sides=14)
        lathe((x, y, z + tall + .03), [(.02, 0), (.10, .12), (.08, .26), (.01, .56)], paint('#ffb648', glow=5, stains=0), sides=12)


def keyhole():
    """A keyhole with an eye behind it."""
    brass, black = paint('#b98a3c', .35, metal=.5, stains=.25, stain_size=3, shine=.6), paint('#050308', stains=0)

    def disc(z, radius, layer, material, x=0.0, wide=1.0):
        lathe((KEYHOLE + x, -.5 - layer * .04, z), [(radius, 0), (radius * .96, .02), (.001, .02)], material, sides=32, turn=(90, 0, 0), wide=wide)
    lathe((KEYHOLE, -.34, .7), [(1.12, -.1), (1.12, .02), (1.0, .1), (.9, .06), (.001, .06)], brass, sides=32, turn=(90, 0, 0))
    box((KEYHOLE, -.34, -.9), (1.35, .2, 2.4), brass, bevel=.08)
    disc(.7, .66, 1, black)
    mesh([(KEYHOLE + x, -.56, z) for x, z in ((-.26, .4), (.26, .4), (.46, -1.6), (-.46, -1.6))], [(0, 1, 2, 3)], black)
    disc(.7, .5, 2, paint('#c9a07a', stains=.1))
    disc(.7, .36, 3, paint('#ff4a1a', glow=.9, stains=.3, stain_size=8), .04)
    disc(.7, .27, 4, black, .04, .42)
    disc(.84, .06, 5, paint('#fff0d0', glow=1.2, stains=0), -.1)
    for x, z in ((-.52, .02), (.52, .02), (-.52, -1.85), (.52, -1.85)):
        ball((KEYHOLE + x, -.46, z), .07, brass, sides=8)
