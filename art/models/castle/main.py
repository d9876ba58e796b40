"""Makes the castle: npm run art -- models castle [--rooms=hall,crypt] [--quality=1|2|3] [--moon] [--floor] [--look]

--rooms    bakes only these rooms anew; the others keep their light
--moon     of their light only the moon's: at full width it draws the sharp shadows, the rest is soft
--floor    only the walkable mesh and the points
--check    compares those with the files instead of writing them
--look     shapes and levels: no light is baked anew

The pictures on its surfaces are made by npm run art -- models castle/paintings
"""
import sys

import floor

options = dict((word.lstrip('-').split('=') + [''])[:2] for word in sys.argv[sys.argv.index('--') + 1 :]) if '--' in sys.argv else {}
if 'check' in options:
    floor.check()
else:
    floor.write()
    if 'floor' not in options:
        import building

        from light import LAYERS

        chosen = options['rooms'].split(',') if options.get('rooms') else None
        building.make(chosen, int(options.get('quality') or 2), 'look' not in options, LAYERS[:1] if 'moon' in options else LAYERS)
