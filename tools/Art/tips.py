"""The guide to the tribe map: a few tiles, and what happens on them."""
from figure import pasted, stand
from kit import Picture, box, ellipse

WIDE, HIGH = 118, 76
PLACES = dict(c=(0, 0), n=(0, -2), s=(0, 2), nw=(-1, -1), ne=(1, -1), sw=(-1, 1), se=(1, 1), w=(-2, 0), e=(2, 0))
GROUND = dict(free=('#9DC077', '#7FA65C'), own=('#7FB28D', '#D6EDBA'), foe=('#D0736A', '#8F3530'), sand=('#E9D49A', '#C9AE6B'), water=('#74BEDC', '#4A93B5'), safe=('#BFE3EE', '#FFFFFF'))
GREEN, BLUE, PINK, RED = '#6CC07A', '#6FB4E8', '#F29AC0', '#E06A55'


def middle(at):
    x, y = PLACES[at]
    return 500 + x * WIDE * 1.5, 310 + y * HIGH


class Tip(Picture):
    def __init__(self, tab, page, **lands):
        super().__init__(f'tips/Tribe_Tip_{tab}_{page}', size=(1000, 620))
        self.fill(box(0, 0, 1000, 620, 40), '#8FB36C').fill(ellipse(160, 90, 210, 80) + ellipse(790, 520, 200, 78), '#9AC077')
        for at in sorted(PLACES, key=lambda place: PLACES[place][1]):
            x, y = middle(at)
            c, rim = GROUND[lands.get(at, 'free')]
            self.solid_tile(x, y, c, rim)

    def solid_tile(self, x, y, c, rim):
        for k, ink in ((.97, rim), (.9, c)):
            w, h = WIDE * k, HIGH * k
            self.fill(f'M{x - w:g} {y:g}L{x - w / 2:g} {y - h:g}H{x + w / 2:g}L{x + w:g} {y:g}L{x + w / 2:g} {y + h:g}H{x - w / 2:g}Z', ink)

    def put(self, thing, at, k=.62, dx=0, dy=-22):
        x, y = middle(at)
        self.fill(ellipse(x + dx, y + 34, 60, 17), '#2A3A2A', .2)
        pasted(self, 'tribe/' + thing, x + dx, y + dy, k)
        return self

    def base(self, at):
        x, y = middle(at)
        pasted(self, 'home/Nest_0', x, y - 6, .42)
        pasted(self, 'eggs/Egg_Normal', x, y - 24, .22)
        return self

    def who(self, at, c=GREEN, flip=False, dx=0, k=.34, **look):
        x, y = middle(at)
        self.fill(ellipse(x + dx, y + 30, 46, 13), '#2A3A2A', .25)
        stand(self, x + dx, y + 32, k, c, flip, **look)
        return self

    def way(self, *stops):
        """On the ground, so whoever stands there comes after it. It ends in a ring, as on the map."""
        points = [(x, y + 28) for x, y in map(middle, stops)]
        self.add('<path d="M' + 'L'.join(f'{x:g} {y:g}' for x, y in points) + '" fill="none" stroke="#FFF8E9" stroke-width="14" stroke-linecap="round" stroke-linejoin="round" stroke-dasharray="4 28"/>')
        x, y = points[-1]
        self.fill(ellipse(x, y, 46, 25), '#FFF8E9').fill(ellipse(x, y, 34, 16), GREEN)
        return self

    def sign(self, name, at, k=.4, dx=0, dy=-100):
        x, y = middle(at)
        return pasted(self, name, x + dx, y + dy, k) or self


HOME = dict(c='own', n='own', s='own', nw='own', sw='own')


def make():
    # Going out
    Tip(0, 0, **HOME).base('nw').way('c', 'se').who('c', pose='run').save()
    Tip(0, 2).who('c').who('w', BLUE).who('se', PINK, True).who('ne', '#F1C65A', True).who('s', '#B48AE0').save()
    Tip(0, 3, **HOME).way('e', 'ne', 'c').base('c').who('e', flip=True, pose='run').save()
    # Moving
    Tip(1, 0).way('w', 'nw', 'n', 'ne').who('w', pose='run').save()
    Tip(1, 2, c='water', n='water').put('stone1_Node_UIIcon', 'ne', .5).way('w', 'sw', 's', 'se', 'e').who('w', pose='run').save()
    Tip(1, 3).way('w', 'nw', 'n').way('s', 'se', 'e').who('w', pose='run').who('sw', BLUE, pose='run').who('s', PINK, pose='run').save()
    # Land
    Tip(2, 0, **HOME).put('Tribe_Warehouse_UIIcon', 'c').put('Tribe_Wall0_UIIcon', 'n', .45).put('Tribe_HPBuffTower_UIIcon', 'sw', .5).save()
    Tip(2, 1, **HOME).put('Tribe_Warehouse_UIIcon', 'nw').who('se').sign('ui/icons/flag', 'se', .8, 92, -52).save()
    Tip(2, 2, **HOME, ne='sand', e='foe', se='sand').put('Tribe_Warehouse_UIIcon', 'nw').put('Tribe_AlarmTower_UIIcon', 'e', .5).save()
    Tip(2, 3, **HOME).put('Tribe_Warehouse_UIIcon', 'nw').who('s', RED, True, pose='roar').save()
    # Fights
    Tip(3, 0).who('c', dx=-62, pose='roar').who('c', RED, True, 62, pose='roar').put('Tribe_Icon_BattleMode', 'n', .4).save()
    Tip(3, 2).who('w', flip=True, pose='run').who('c', RED, pose='roar').save()
    Tip(3, 3, **HOME).base('c').who('s', BLUE).who('sw', PINK).who('e', RED, True).save()
    # The old tower
    Tip(4, 0, **dict.fromkeys(('c', 'n', 's', 'nw', 'ne', 'sw', 'se'), 'safe')).put('Tribe_BuffHatchTower_UIIcon1', 'c', .8, dy=-50).save()
    Tip(4, 1, **dict.fromkeys(('c', 'n', 's', 'nw', 'ne', 'sw', 'se'), 'safe')).put('Tribe_BuffHatchTower_UIIcon1', 'c', .8, dy=-50).who('sw').who('se', RED, True).save()
    # The warehouse
    Tip(5, 0, **HOME).put('Tribe_Warehouse_UIIcon', 'c', .85, dy=-46).put('wood1_Node_UIIcon', 'w', .42).put('stone1_Node_UIIcon', 'se', .42).put('realmetal1_Node_UIIcon', 'ne', .42).save()
    Tip(5, 2, **HOME, e='foe', ne='foe', se='foe').put('Tribe_Warehouse_UIIcon', 'c', .8, dy=-40).who('e', RED, True, pose='run').who('se', RED, True, pose='roar').save()
    # The workshop
    p = Tip(6, 0, **HOME).put('Tribe_Warehouse_UIIcon', 'w').put('Tribe_Wall0_UIIcon', 'e', .5).put('Tribe_Catapult0_UIIcon', 'se', .5)
    pasted(p, 'tribe/Tribe_Repair_Icon', *middle('c'), .6)
    p.save()
    Tip(7, 0, n='own', c='own', s='own', nw='own', sw='own', w='own').put('Tribe_Wall0_UIIcon', 'n', .5).put('Tribe_Wall0_UIIcon', 'c', .5).put('Tribe_Wall0_UIIcon', 's', .5).put('Tribe_Warehouse_UIIcon', 'w').who('e', RED, True).save()
    p = Tip(8, 0, **HOME).put('Tribe_Catapult0_UIIcon', 'sw', .7).who('e', RED, True)
    (x, y), (far, low) = middle('sw'), middle('e')
    p.add(f'<path d="M{x + 60:g} {y - 90:g}Q500 30 {far:g} {low - 80:g}" fill="none" stroke="#FFF8E9" stroke-width="12" stroke-linecap="round" stroke-dasharray="4 26"/>').save()
    Tip(8, 1, **HOME).put('Tribe_Catapult0_UIIcon', 'c', .7).put('Tribe_ClawAmmo_UIIcon', 'nw', .4).put('Tribe_StoneAmmo_UIIcon', 'sw', .4).put('Tribe_MetalAmmo_UIIcon', 'ne', .4).put('Tribe_RealMetalAmmo_UIIcon', 'se', .4).save()
    Tip(8, 3, **HOME).put('Tribe_Catapult0_UIIcon', 'n', .6).put('Tribe_AmmoDistributor_UIIcon', 'c', .6).put('Tribe_Catapult0_UIIcon', 's', .6).save()
    Tip(9, 0, w='own', e='own').way('w', 'c', 'e').put('Tribe_TribePortal_UIIcon', 'w', .65).put('Tribe_TribePortal_UIIcon', 'e', .65).who('c', pose='run').save()
