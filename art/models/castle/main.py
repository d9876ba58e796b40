"""Makes the castle: npm run art -- models castle [--rooms=hall,crypt] [--quality=1|2|3] [--moon] [--floor] [--look]

--rooms    bakes only these rooms anew; the others keep their light
--moon     of their light only the moon's: at full width it draws the sharp shadows, the rest is soft
--floor    only the walkable mesh and the points
--check    compares those with the files instead of writing them
--look     shapes and levels: no light is baked anew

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

        chosen = told['rooms'].split(',') if told.get('rooms') else None
        building.make(chosen, int(told.get('quality') or 2), 'look' not in told, LAYERS[:1] if 'moon' in told else LAYERS)
