"""Makes the castle: npm run art -- models castle [--rooms=hall,crypt] [--quality=1|2|3] [--moon] [--floor]

Light is baked anew only for rooms in which a shape or a lamp has changed.

--rooms    bakes these rooms too
--moon     of their light only the moon's: at full width it draws the sharp shadows, the rest is soft
--floor    only the walkable mesh and the points
--check    compares those with the files instead of writing them

The pictures on its surfaces are made by npm run art -- models castle/paintings
"""
import floor
from places import options

told = options()
if 'check' in told:
    floor.check()
else:
    floor.write()
    if 'floor' not in told:
        import building

        from light import LAYERS

        building.make(told.get('rooms', '').split(','), int(told.get('quality') or 2), LAYERS[:1] if 'moon' in told else LAYERS)
