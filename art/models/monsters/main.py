"""Builds all monsters and their clips, one after the other."""
import os
import re
import runpy

here = os.path.dirname(__file__)
for script in sorted(os.listdir(here)):
    if re.fullmatch(r'\d+\.py|.*_clips\.py|second_skins\.py', script):
        runpy.run_path(os.path.join(here, script), run_name='__main__')
