"""Builds all hiders with all skins, and the clips that they share."""
import os
import re
import runpy

HERE = os.path.dirname(__file__)

for script in sorted(os.listdir(HERE)):
    if re.fullmatch(r'\d{4}\.py|clips\.py', script):
        runpy.run_path(os.path.join(HERE, script), run_name='__main__')
