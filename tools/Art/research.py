"""What a tribe can learn on the map: the thing that gets better, and how."""
import os
import re

from items import clock, coin, hammer
from kit import ART, Picture
from signs import up

# In the order of their numbers.
RESEARCHES = (
    ('ui/icons/tiles', 'up'), ('tribe/Tribe_Warehouse_UIIcon', 'up'), ('tribe/Tribe_Wall0_UIIcon', 'up'), ('tribe/Tribe_Catapult0_UIIcon', 'up'), ('tribe/Tribe_Catapult0_UIIcon', 'clock'),
    ('tribe/Tribe_MetalAmmo_UIIcon', 'up'), ('tribe/Tribe_Repair_Icon', 'clock'), ('tribe/Tribe_Warehouse_UIIcon', 'hammer'), ('items/Wood_Icon', 'up'), ('tribe/Tribe_Repair_Icon', 'coin'),
    ('tribe/Tribe_DamageBuffTower_UIIcon', 'up'), ('tribe/Tribe_HPBuffTower_UIIcon', 'up'), ('ui/icons/bag', 'coin'), ('ui/icons/nest', 'up'), ('tribe/Tribe_DamageBuffTower_UIIcon', 'clock'),
    ('tribe/Tribe_HPBuffTower_UIIcon', 'clock'), ('items/BaseMoveTicket_Icon', 'up'))


def small_hammer(p):
    p.group((148, 148, 0, .4))
    return hammer(p).end()


BADGES = dict(up=lambda p: up(p, 196, 190, 1.05), clock=lambda p: clock(p, 196, 194, 48, .3), coin=lambda p: coin(p, 'gold', cx=198, cy=196, r=46), hammer=small_hammer)


def thing(p, name):
    """Another picture within this one. Its parts get names of their own."""
    text = open(os.path.join(ART, name + '.svg')).read()
    size = float(re.search(r'viewBox="0 0 (\d+)', text).group(1))
    inside = re.sub(r'(id="|#)(\w+)(?=["\')])', lambda m: m.group(1) + 'x' + m.group(2) if m.group(1) != '#' or not re.fullmatch('[0-9A-Fa-f]{6}', m.group(2)) else m.group(0), re.search(r'<svg[^>]*>(.*)</svg>', text, re.S).group(1))
    return p.group((4, 2, 0, 212 / size)).add(inside).end()


def make():
    for number, (name, badge) in enumerate(RESEARCHES):
        BADGES[badge](thing(Picture(f'tribe/ResearchLab_{number}', 'icon'), name)).save()
