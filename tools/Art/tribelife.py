"""What changes on the tribe map: scarecrows, the stone of the boss, the bubble over a base, small growth, and each field from above."""
import math

import terrain
from figure import pasted
from kit import Picture, ellipse
from tribemap import thing, drum, stones

INK = '#42281F'

# Drawn colours of the ground by season: grass, wood, stone, sand, water, rim of the card.
LANDS = dict(Forest=('#7F9F56', '#48642F', '#8C8A78', '#C4BC82', '#64CEFF', '#5A7A3C'),
             Winter=('#C0D1EF', '#E6F0F6', '#A9B6C6', '#E0DED4', '#7EC1FF', '#93A9CC'),
             Undead=('#635B75', '#3A3450', '#5C566E', '#85766F', '#6FACC5', '#453E58'))
# On a card, the edge of woods and stones, and the light on the crowns
CARDS = dict(Forest=('#33491F', '#6B8C44'), Winter=('#8FA4C4', '#FFFFFF'), Undead=('#2A2440', '#5A5076'))
BLOOMS = dict(Forest=('#FFF7DA', '#FFC0CC', '#FFE27A'), Winter=('#FFFFFF', '#EAF6FF', '#FFFFFF'), Undead=('#C8F7B0', '#D8B8FF', '#C8F7B0'))
BLADES = dict(Forest='#4F6E3A', Winter='#9DB9CC', Undead='#4A3E63')


def scarecrow(level):
    """It gets tougher: straw, hide, bone, metal and at last gold."""
    coat = ('hide', 'red', 'purple', 'metal', 'darkstone', 'gold')[level - 1]
    p = thing(f'Scarecrow_{level}')
    p.fill(ellipse(256, 402, 84, 34), '#2A3A2A', opacity=.22)
    p.solid('M244 250H268V404H244Z', 'wood').solid('M136 214L376 202V228L136 240Z', 'wood')
    p.solid('M196 208C228 198 288 196 320 204L334 318C288 334 224 334 180 316Z', coat, up=(-10, -12))
    p.solid(ellipse(256, 154, 50, 48), 'thatch').fill(ellipse(238, 150, 7, 10) + ellipse(274, 150, 7, 10), INK).line('M236 176H276', INK, 6)
    p.line('M150 236L138 268M166 236L160 272M346 226L352 262M362 224L374 256', '#BC843B', 8)
    if level < 3:
        p.solid('M186 126C224 106 290 106 328 126C302 138 210 138 186 126ZM214 116C218 82 296 82 300 116Z', 'hide')
    else:
        p.solid('M214 118C206 70 226 46 244 60C250 84 246 100 240 112ZM298 118C306 70 286 46 268 60C262 84 266 100 272 112Z', 'bone' if level < 6 else 'gold')
    for i in range(level - 1):
        x = 256 + (i - (level - 2) / 2) * 24
        p.fill(f'M{x} 236l6 13l14 2l-10 10l2 14l-12-7l-12 7l2-14l-10-10l14-2Z', '#FFF3DA', opacity=.85)
    p.save()


def summon_stone():
    p = thing('Tribe_BossSummonStone').fill(ellipse(256, 404, 150, 60), '#2A3A2A', opacity=.24)
    drum(p, 256, 356, 400, 116, 128, 'darkstone')
    p.solid('M180 360C168 250 190 130 256 92C322 130 344 250 332 360C300 378 212 378 180 360Z', 'darkstone', up=(-16, -14))
    p.glow(256, 236, 90, 110, '#FF5A3A', .8)
    p.line('M256 150V196M216 214C236 188 276 188 296 214M214 250L256 300L298 250M256 300V336', '#FFD75A', 11).line('M256 150V196M216 214C236 188 276 188 296 214M214 250L256 300L298 250M256 300V336', '#FF7A2A', 5).save()


def bubble():
    p = Picture('tribe/Tribe_BaseBubble', size=(512, 512), ground=(256, 256), ppu=150)
    p.fill(ellipse(256, 256, 216, 196), '#8AF5E4', opacity=.2).line(ellipse(256, 256, 216, 196), '#E6FFFA', 9, opacity=.9).line(ellipse(256, 256, 206, 186), '#5FD8E8', 6, opacity=.6)
    p.line('M104 200C120 140 168 100 224 90', '#FFFFFF', 16, opacity=.85).fill(ellipse(268, 86, 9), '#FFFFFF', opacity=.85).save()


def far_signs():
    """Seen from afar: where a group of the player is, and what stands on a tile."""
    p = Picture('tribe/Tribe_Far_Pin', size=(256, 320), ground=(128, 312), ppu=256)
    p.fill(ellipse(128, 308, 34, 10), '#1E2A1A', opacity=.4)
    p.solid('M128 308L58 190A104 104 0 1 1 198 190Z', ('#84E86D', '#4E9E52', '#B6F7A0'), 'leaf', 14).fill(ellipse(128, 122, 74), '#FFF8E9').save()
    p = Picture('tribe/Tribe_Far_Sign', size=(256, 256), ground=(128, 128), ppu=256)
    p.fill(ellipse(128, 128, 112), '#FFF8E9').line(ellipse(128, 128, 112), INK, 16).save()


def states():
    """What a group is doing, in lists."""
    for name, icon in (('Gathering_Icon', 'Tribe_Gathering_Icon'), ('Tribe_Kill_Icon', 'Tribe_Icon_BattleMode'), ('Tribe_AttackStructure_Icon', 'Tribe_Wall0_UIIcon')):
        p = Picture('tribe/' + name, 'icon')
        pasted(p, 'tribe/' + icon, 128, 128, 1)
        if name == 'Tribe_AttackStructure_Icon':
            p.solid('M-16-90H16V20H-16Z', 'wood', w=9, at=(150, 150, 40, 1)).solid('M-58-124H58V-76H-58Z', 'metal', w=9, at=(150, 150, 40, 1))
        p.save()
    p = Picture('tribe/Tribe_Move_Icon', 'icon')
    for x, y, turn in ((88, 168, 24), (166, 92, 24)):
        p.solid('M-30 44C-44 6-34-26 0-26C34-26 44 6 30 44C16 60-16 60-30 44ZM-40-42C-52-66-20-72-18-46ZM-10-52C-16-84 16-84 10-52ZM18-46C20-72 52-66 40-42Z', 'green', 'leaf', 8, at=(x, y, turn, .9))
    p.save()
    p = Picture('tribe/Tribe_CurTile_Icon', 'icon')
    p.solid('M24 128L76 44H180L232 128L180 212H76Z', 'green', 'leaf', up=(-8, -14)).solid('M76 128L110 162L182 88L164 70L110 124L94 110Z', 'cream', 'leaf', 8).save()


def growth(season):
    p = Picture(f'tribe/Tribe_Tuft_{season}', size=(128, 96), ground=(64, 84), ppu=100)
    p.fill('M34 84q4-26-8-46q24 16 27 36q3-36 17-56q10 26 7 56q13-20 33-26q-13 20-17 36Z', BLADES[season], opacity=.7).save()
    p = Picture(f'tribe/Tribe_Bloom_{season}', size=(192, 128), ground=(96, 64), ppu=100)
    for n, (x, y) in enumerate(((96, 66), (136, 46), (56, 44), (116, 96), (70, 92))):
        c = BLOOMS[season][n % 3 if n == 4 else 0 if n else 0]
        p.fill(''.join(ellipse(x + 9 * math.cos(a), y + 8 * math.sin(a), 7, 6) for a in (0, 1.257, 2.513, 3.77, 5.027)), c).fill(ellipse(x, y, 5), '#E89A2A')
    p.save()


def weather():
    """What lies on the ground and moves: light on the meadow, ripples on the water, the shadow of a cloud."""
    p = Picture('tribe/Tribe_Light', size=(256, 128), ground=(128, 64), ppu=50)
    p.fill(ellipse(112, 70, 104, 46), '#FFFFFF', opacity=.5).fill(ellipse(160, 56, 84, 40), '#FFFFFF', opacity=.5).save()
    p = Picture('tribe/Tribe_Ripple', size=(128, 64), ground=(64, 32), ppu=56)
    p.line('M22 34q12-14 24 0t24 0t24 0', '#FFFFFF', 8).save()
    p = Picture('tribe/Tribe_CloudShadow', size=(384, 192), ground=(192, 96), ppu=16)
    # One outline: where shapes overlap they would be darker.
    p.fill('M60 136C12 138 4 88 52 80C50 40 112 24 138 52C164 8 246 14 258 56C300 32 356 58 342 94C388 104 380 148 330 144C300 172 214 176 190 152C156 176 84 170 60 136Z', '#FFFFFF').save()
    p = Picture('tribe/Tribe_Cloud', size=(384, 256), ground=(192, 200), ppu=16)
    p.solid('M60 222C12 224 0 170 40 154C26 106 84 82 116 110C122 46 214 26 248 82C290 56 344 92 334 138C384 134 396 214 338 222C318 240 272 240 252 226C226 244 172 244 150 228C124 242 78 240 60 222Z', ('#F6FAFE', '#BFD4EA', '#FFFFFF'), w=0, up=(-6, -30), down=(4, 14))
    p.line('M150 146C136 126 146 100 170 98M262 132C264 112 288 104 304 118M84 176C78 160 92 148 106 152', '#D3E2F1', 7).save()


def patches(land, kind, least):
    """Tiles of a kind that lie together, from so many on."""
    left, found = {tile for tile, state in enumerate(land) if state == kind}, []
    while left:
        patch = [left.pop()]
        for tile in patch:
            near = [there for there in terrain.beside(tile) if there in left]
            left.difference_update(near)
            patch += near
        if len(patch) >= least:
            found.append(patch)
    return found


def trail(tiles):
    """Lines from tile to tile: with a round pen they make the shape of a patch. A field has hexagons in columns."""
    d, left = '', set(tiles)

    def at(tile):
        x, y = tile % terrain.SIDE, tile // terrain.SIDE
        return round(2 + 3.1 * x), round(4 + 3.55 * y + 1.8 * (x & 1))
    while left:
        here = left.pop()
        d += 'M{} {}h0'.format(*at(here))
        while here is not None:
            here = next((there for there in terrain.beside(here) if there in left), None)
            if here is not None:
                left.remove(here)
                d += 'L{} {}'.format(*at(here))
    return d


def card(season, n, land):
    """A field from so high that only large woods, waters, sands and ruins can be told apart. All lie where they are."""
    grass, wood, rock, sand, water, rim = LANDS[season]
    ink, crown = CARDS[season]
    p = Picture(f'tribe/Tribe_WideMap_{season}_{n}', size=(310, 360), ground=(155, 180), ppu=1)
    inside = 'M18 9H292Q301 9 301 18V338Q301 347 292 347H18Q9 347 9 338V18Q9 9 18 9Z'
    p.define(f'    <clipPath id="land"><path d="{inside}"/></clipPath>')
    p.fill('M14 4H296Q306 4 306 14V346Q306 356 296 356H14Q4 356 4 346V14Q4 4 14 4Z', rim).fill(inside, grass).group(clip='land')
    # Nothing lies across the water.
    for kind, least, *pens in ((terrain.SAND, 24, (sand, 5)), (terrain.TREE, 11, (ink, 8), (wood, 5.6), (crown, 1.8)), (terrain.STONE, 6, (ink, 6.4), (rock, 4)), (terrain.WATER, 7, ('#E9DDA8', 8.4), (water, 5.6))):
        d = ''.join(map(trail, patches(land, kind, least)))
        for colour, width in pens:
            p.line(d, colour, width, 'translate(-1 -1.4)' if colour == crown else '')
    for patch in patches(land, terrain.RUIN, 3):
        x, y = 2 + 3.1 * (patch[0] % terrain.SIDE), 4 + 3.55 * (patch[0] // terrain.SIDE)
        p.solid('M-7 6V-7H7V6H3V-2H-3V6Z', ('#E2C3A6', '#B08C72', '#F4DEC8'), ink, 1.8, (0, -2), (0, 0), at=(round(x), round(y), 0, .9))
    p.end()
    if n == 12:
        p.glow(155, 180, 90, 90, '#FFE27A', .9).solid('M96 230V166L120 142V118H190V142L214 166V230Z', 'stone', w=7).solid('M134 230V186C134 158 176 158 176 186V230Z', 'darkstone', w=6)
    p.save()


def make():
    for level in range(1, 7):
        scarecrow(level)
    summon_stone()
    bubble()
    far_signs()
    states()
    weather()
    fields = terrain.fields()
    for season in LANDS:
        growth(season)
        for n, land in enumerate(fields):
            card(season, n, land)
