"""Draws the game's art: python3 tools/Art/make.py

Rewrites the files it owns below assets/art. Name modules to draw only these: make.py eggs items
"""
import importlib
import os
import sys

sys.dont_write_bytecode = True

from kit import ART, written

HERE = os.path.dirname(os.path.abspath(__file__))
# Whatever draws, by name.
MODULES = sorted(file[:-3] for file in os.listdir(HERE) if file.endswith('.py') and '\ndef make(' in open(os.path.join(HERE, file)).read())
# Here Body-1 means something else in every folder; everywhere else code may ask for the bare name.
LIBRARIES = ('Pattern', 'SkinSet', 'AnimationSkinSet_0', 'AnimationSkinSet_1', 'Mini')


def clashes():
    seen = {}
    for folder, _, files in os.walk(ART):
        if os.path.basename(folder) not in LIBRARIES:
            for file in files:
                seen.setdefault(file.lower(), []).append(os.path.relpath(os.path.join(folder, file), ART))
    return [names for names in seen.values() if len(names) > 1]


for module in sys.argv[1:] or MODULES:
    importlib.import_module(module).make()
print(len(written), 'pictures')
for names in clashes():
    sys.exit('One name, several pictures: ' + ', '.join(names))
