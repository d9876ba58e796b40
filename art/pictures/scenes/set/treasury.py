"""A cellar below the castle with coins and caskets that glow."""
from kit.building import at, inside
from kit.painter import INDOORS
from kit.shapes import ball, chance, lathe, paint
from kit.stage import lamp

SIZE = (1800, 750)
DEPTH = (2, 40)
PAINT = {**INDOORS, 'film': 1.25,
         'rays': [dict(at=(.5, .86), reach=.95, colour='#ffcf7a', strength=.34)],
         'wisps': [dict(count=30, left=.15, right=.85, top=.1, bottom=.9, colour='#ffd98a', size=3)]}


def build():
    inside((0, 2.1, 47.4), (0, 1.9, 34), lens=22, baked=.7)
    gold = paint('#f2b23c', .5, glow=.12, stains=.3, stain_size=12, shine=.6)
    for side in (-1, 1):
        for dx, dz, size in ((4.6, 41.6, 1.1), (6.4, 42.6, 1.5), (3.2, 39.6, .7)):
            x = side * dx
            ball(at(x, -.25 * size, dz), size, gold, stretch=(1, 1, .62), sides=18)
            for _ in range(70):
                angle, reach = chance.uniform(0, 6.283), size * chance.random() ** .5 * 1.12
                up = max(.02, size * .62 * max(0, 1 - (reach / size) ** 2) ** .5 - .25 * size + .03)
                lathe(at(x + reach * chance.uniform(-1, 1), up, dz + reach * chance.uniform(-1, 1)), [(.07, 0), (.07, .018)], gold, sides=10,
                      turn=(chance.uniform(-35, 35), chance.uniform(-35, 35), angle))
        lamp('POINT', at(side * 4.8, 2.2, 42.6), 60, '#ffbe62', .4)
