"""The wasteland: hexagons in greys, which the game tints, and what stands on them. Everything broken shows one thing that grows again."""
import math
import random

import bosses
from fields import blob
from kit import MATERIALS, Picture, box, ellipse

MATERIALS['toxic'] = ('#B4F04A', '#5FB83A', '#F2FFB0')
MATERIALS['rust'] = ('#B8673F', '#7E4030', '#DE9766')
SHARD = bosses.SHARD
SAPLING = 'M0 52C-44 26-40-26 0-56C40-26 44 26 0 52Z'
# bark and what sprouts from it: olive, snow, ash
TREES = {'': (('#6B5348', '#46342F', '#8E7262'), 'leaf', 'moss'), '_Snow': (('#7C6E78', '#564A5C', '#A89AA4'), 'ice', 'snow'), '_Apo': (('#4E423E', '#2E2628', '#74645C'), 'fire', 'mud')}


def thing(name):
    return Picture('wasteland/' + name, ground=(256, 430), ppu=80)


def hexagon(y, k=1):
    return 'M' + 'L'.join(f'{127 + a * k:.0f} {118 + b * k + y:.0f}' for a, b in ((-124, 0), (-62, -108), (62, -108), (124, 0), (62, 108), (-62, 108))) + 'Z'


def ground():
    p = Picture('wasteland/Waste_Tile', size=(254, 252), ground=(127, 118), ppu=40)
    p.fill(hexagon(20), '#A6A6A6').fill(hexagon(0), '#F0F0F0').line(hexagon(0), '#8E8E8E', 4).line('M10 124L69 18H185L244 124', '#FFFFFF', 6).save()
    # lower than the land, and one surface from bank to bank
    p = Picture('wasteland/Waste_Water', size=(254, 252), ground=(127, 118), ppu=40)
    p.fill(hexagon(14, 1.02), '#A4A4A4').line('M28 110Q58 96 88 110T148 110', '#B8B8B8', 5).line('M120 190Q146 178 172 190T224 188', '#B8B8B8', 5).save()
    # where the ruler rules: told by shape as well as by colour
    p = Picture('wasteland/Waste_Scratch', size=(200, 170), ground=(100, 85), ppu=40)
    for x in (58, 100, 142):
        p.fill(f'M{x + 16} 36Q{x + 10} 90 {x - 20} 136Q{x - 8} 84 {x + 16} 36Z', '#FFFFFF')
    p.save()
    r = random.Random(3)
    for i in range(3):
        p = Picture(f'wasteland/Waste_Tuft_{i}', size=(200, 170), ground=(100, 85), ppu=40)
        for _ in range(3):
            p.fill('M-9 0q1-8-2-14q7 5 8 11q1-11 5-17q3 8 2 17q4-6 10-8q-4 6-5 12Z', '#FFFFFF', 1, f'translate({r.randint(30, 160)} {r.randint(40, 150)}) scale(1.3)')
        p.save()
        p = Picture(f'wasteland/Waste_Pebbles_{i}', size=(200, 170), ground=(100, 85), ppu=40)
        p.fill(''.join(ellipse(r.randint(24, 176), r.randint(24, 146), r.randint(3, 8), r.randint(3, 5)) for _ in range(7)), '#FFFFFF').save()
        p = Picture(f'wasteland/Waste_Ripple_{i}', size=(200, 170), ground=(100, 85), ppu=40)
        p.line(f'M{60 + 14 * i} {70 + 16 * i}q12-10 24 0t24 0t24 0', '#FFFFFF', 6).save()


def trees():
    for look, (bark, leaf, foot) in TREES.items():
        p = thing('Waste_Tree' + look)  # burnt, and it sprouts again
        p.shadow(256, 432, 130, 30, .3)
        p.solid('M214 440C232 360 226 300 206 250C176 236 140 214 118 160L140 152C160 192 186 210 210 214C208 160 186 120 190 66L216 64C220 110 236 146 246 176C262 150 290 120 300 74L324 84C314 140 290 176 276 214C304 206 344 190 366 150L386 162C366 216 316 248 284 260C278 320 286 390 306 440C280 452 240 452 214 440Z', bark, 'warm', 9, (-12, -14), (6, 8))
        for x, y, t, k in ((128, 150, -30, .7), (204, 62, 0, .8), (312, 74, 20, .75), (378, 152, 40, .62), (262, 236, 12, .55)):
            p.solid(SAPLING, leaf, w=8, at=(x, y, t, k))
        p.solid('M180 444C180 420 210 410 226 424C246 404 276 408 284 424C306 412 334 424 332 446C300 456 210 456 180 444Z', foot, w=8).save()


def ruin(look, cover):
    p = thing('Waste_Ruin' + look)  # what is left of a wall, mossy or under snow
    p.shadow(256, 434, 170, 36, .3)
    for d in ('M96 430V300L122 286L140 250L196 262L204 300L236 312V430Z', 'M226 430V180L254 160L286 176L300 150L330 168V430Z', 'M326 430V330L350 300L396 318L420 356V430Z'):
        p.solid(d, 'stone', w=9, up=(-10, -16), down=(6, 8))
    p.line('M104 350H228M166 300V350M150 350V428M234 232H324M280 180V232M262 232V300M234 300H324M300 300V366M234 366H324M336 380H412M372 380V428', 'stone', 6, opacity=.75)
    p.fill('M92 430C100 404 130 400 150 416C176 396 206 400 222 418C250 402 300 402 322 418C346 400 396 404 424 432C380 450 130 450 92 430Z', cover).solid('M122 286L140 250L196 262L204 300C180 286 150 300 122 286ZM254 160L286 176L300 150L330 168C318 196 300 180 286 196C270 200 262 176 254 160Z', cover, w=7).save()


def works():
    p = thing('Waste_Wall')  # stakes and shields
    p.shadow(256, 436, 190, 38, .3)
    for i, (x, t) in enumerate(((110, -10), (164, -4), (218, 3), (276, -3), (332, 4), (392, 10))):
        p.solid('M-26 0V-170L0-226L26-170V0Z', 'wood', w=9, up=(-8, -14), down=(4, 6), at=(x, 432 - (i % 2) * 6, t, 1))
    p.solid('M80 330H432V362H80Z', 'rust', w=9).solid(ellipse(256, 350, 66), 'rust', 'warm', 10, (-8, -16), (4, 8)).solid(ellipse(256, 350, 24), 'metal', 'warm', 7)
    for x in (118, 392):
        p.solid(ellipse(x, 346, 13), 'metal', 'warm', 6)
    p.save()
    # from one wall half-way to the next
    Picture('wasteland/Waste_Beam', size=(240, 60), ground=(0, 30), ppu=80).solid('M6 14H234V46H6Z', 'wood', w=8).save()
    p = thing('Waste_Catapult')  # the arm swings on its own
    p.shadow(256, 440, 190, 38, .3)
    p.solid('M90 330H420V376H90Z', 'wood', w=9).solid('M176 340L244 196L274 208L226 344Z', 'wood', w=9).solid('M318 344L262 196L234 208L276 340Z', 'wood', w=9).solid(ellipse(254, 212, 22), 'metal', 'warm', 8)
    for x in (134, 376):
        p.solid(ellipse(x, 392, 50), 'rust', 'warm', 10, (-6, -12), (3, 6)).solid(ellipse(x, 392, 15), 'metal', 'warm', 7)
    p.save()
    p = Picture('wasteland/Waste_Catapult_Arm', ground=(254, 250), ppu=80)
    p.solid('M230 320L340 120L372 136L276 336Z', 'wood', w=9).solid('M296 116C296 84 330 56 372 66C412 76 420 116 398 142C372 164 304 150 296 116Z', 'rust', w=10)
    for x, y, t in ((326, 72, -30), (356, 58, 0), (386, 74, 30)):
        p.solid('M-12 10C-16-20-4-44 12-54C18-30 16-8 12 10Z', 'bone', w=7, at=(x, y, t, .9))
    p.save()
    p = Picture('wasteland/Waste_Claws', size=(128, 128), ground=(64, 64), ppu=80)
    for x, y, t in ((40, 70, -40), (64, 54, 10), (88, 74, 60)):
        p.solid('M-12 10C-16-20-4-44 12-54C18-30 16-8 12 10Z', 'bone', w=7, at=(x, y, t, .8))
    p.save()


def portal():
    p = thing('Waste_Portal')  # the nest stands in a ring of light
    p.glow(256, 360, 240, 130, '#8AF5E4', .95)
    p.add('  <ellipse cx="256" cy="400" rx="206" ry="78" fill="none" stroke="#1F3A5A" stroke-width="30"/>').add('  <ellipse cx="256" cy="400" rx="206" ry="78" fill="none" stroke="#6FF0E0" stroke-width="16"/>')
    for x, y, t, k in ((52, 398, -16, .62), (120, 350, -8, .5), (392, 350, 8, .5), (460, 398, 16, .62), (130, 456, -6, .6), (382, 456, 6, .6)):
        p.solid(SHARD, 'teal', 'cold', 8, (-7, -7), (4, 4), at=(x, y, t, k))
    p.save()


def rings():
    for side, ink, fill in (('Own', '#B4F4FF', '#3CBEEB'), ('Enemy', '#FF8A5E', '#BE3420')):
        Picture(f'wasteland/Waste_Ring_{side}', size=(260, 120), ground=(130, 60), ppu=80).fill(ellipse(130, 60, 122, 52), fill, .5).line(ellipse(130, 60, 120, 50), ink, 7).save()


def toggle(folder, name):
    """A bubble, and its switch."""
    Picture(f'{folder}/{name}Bubble', size=(256, 256), ground=(128, 128), ppu=200).glow(128, 128, 120, 120, '#9FDDF5', .5).fill(ellipse(128, 128, 116), '#9FDDF5', .35).line(ellipse(128, 128, 114), '#E6FAFF', 8) \
        .line('M52 110C60 76 84 54 112 48', '#FFFFFF', 14, opacity=.9).fill(ellipse(180, 178, 14, 10), '#FFFFFF', .7).save()
    for state, ring, face in (('On', 'green', '#DFFFE8'), ('Off', 'stone', '#EDEAF2')):
        Picture(f'{folder}/{name}Bubble_Toggle_{state}', size=(256, 136), ppu=100).solid(box(10, 10, 236, 112, 56), ring, w=9) \
            .solid(ellipse(190 if state == 'On' else 66, 64, 44), (face, '#C8C4D4', '#FFFFFF'), 'warm', 8, (-4, -6), (2, 4)).save()


def signs():
    toggle('wasteland', 'PostApocalypse_')
    # the bubble in the world has a name of its own
    Picture('wasteland/PostApocalypseBubble', size=(256, 256), ground=(128, 128), ppu=80).fill(ellipse(128, 128, 118), '#9FDDF5', .35).line(ellipse(128, 128, 116), '#E6FAFF', 7).line('M52 110C60 76 84 54 112 48', '#FFFFFF', 13, opacity=.9).save()
    Picture('wasteland/PostApocalypse_Move_Icon', 'icon').solid('M74 40L170 128L74 216L46 188L110 128L46 68Z', 'paper', 'warm', 12).solid('M154 40L250 128L154 216L126 188L190 128L126 68Z', 'gold', 'warm', 12).save()
    p = Picture('wasteland/PostApocalypse_Kill_Icon', 'icon')
    for x, turn, flip in ((128, 40, False), (128, -40, True)):
        p.solid('M-12 90V-40H12V90Z', 'wood', w=10, at=(x, 130, turn, 1, flip)).solid('M-26-36L0-100L26-36Z', 'metal', w=10, at=(x, 130, turn, 1, flip))
    p.save()
    p = Picture('wasteland/PostApocalypse_AttackStructure_Icon', 'icon')
    for x in (58, 128, 198):
        p.solid('M-26 0V-120L0-160L26-120V0Z', 'wood', w=10, at=(x, 224, 0, 1))
    p.solid('M140 20L176 84L232 60L200 116L250 150L186 154L176 214L140 166L92 196L104 138L50 110L112 96Z', 'fire', 'fire', 10, at=(20, 4, 0, .8)).save()
    Picture('wasteland/PostApocalypse_CurTile_Icon', 'icon').solid('M14 150L70 66H186L242 150L186 234H70Z', 'grass', w=11).solid('M128 150C90 100 84 76 84 60A44 44 0 0 1 172 60C172 76 166 100 128 150Z', 'red', w=11).solid(ellipse(128, 60, 16), 'paper', 'fire', 8).save()
    for state, glow, egg in (('Active', 'teal', True), ('InActive', 'stone', False)):
        p = Picture(f'wasteland/Nest_{state}', 'icon')
        p.add(f'  <ellipse cx="128" cy="170" rx="108" ry="44" fill="none" stroke="{MATERIALS[glow][0]}" stroke-width="14"/>')
        if egg:
            p.solid('M128 54C162 54 180 106 176 136C172 164 154 176 128 176C102 176 84 164 80 136C76 106 94 54 128 54Z', 'cream', w=10)
        p.solid('M34 150C70 170 186 170 222 150C218 196 186 214 128 214C70 214 38 196 34 150Z', 'wood', w=11).line('M60 178L92 196M120 178L140 202M176 176L196 190', 'thatch', 8).save()


def light():
    """Dust from above; it hangs before the camera."""
    p = Picture('wasteland/Waste_Light', size=(310, 672), ground=(155, 336), ppu=100)
    p.define('    <linearGradient id="dust" x2="0" y2="1"><stop offset="0" stop-color="#F6C470" stop-opacity=".85"/><stop offset=".16" stop-color="#F6C470" stop-opacity=".34"/><stop offset=".4" stop-color="#F6C470" stop-opacity="0"/></linearGradient>')
    p.define('    <radialGradient id="shade" cx=".5" cy=".5" r=".74"><stop offset=".6" stop-color="#2A2414" stop-opacity="0"/><stop offset="1" stop-color="#2A2414" stop-opacity=".34"/></radialGradient>')
    p.add('  <rect width="310" height="672" fill="url(#shade)"/>').add('  <rect width="310" height="672" fill="url(#dust)"/>').save()


def land(name, size, sky, ridges):
    """Ridge behind ridge, with what is left of trees and towers."""
    r, (width, height) = random.Random(11), size
    p = Picture('wasteland/' + name, size=size, ppu=100)
    p.define(f'    <linearGradient id="sky" x2="0" y2="1"><stop offset="0" stop-color="{sky[0]}"/><stop offset=".6" stop-color="{sky[1]}"/></linearGradient>')
    p.add(f'  <rect width="{width}" height="{height}" fill="url(#sky)"/>').fill(ellipse(width * .66, height * .3, height * .1), '#FFF3D0', .8)
    step, count = width / 12.5, len(ridges)
    for i, c in enumerate(ridges):
        tops = [height * (.4 + .6 * i / count) + r.randint(-50, 50) * height / 1500 for _ in range(14)]
        p.fill(f'M-10 {height + 5}' + ''.join(f'L{x * step - 10:.0f} {top:.0f}' for x, top in enumerate(tops)) + f'V{height + 5}Z', c)
        for x in r.sample(range(1, 13), 4):
            thing = 'M-12 30V-120l-46-60h10l40 40l8-70h10l-4 74l44-40l8 6l-48 58l6 148Z' if r.random() < .5 else 'M-60 50V-90l30-20l14 30l36-50v60l30 16v104Z'
            p.fill(thing, c, 1, f'translate({x * step:.0f} {tops[x]:.0f}) scale({height / 1475:.2f})')
    p.save()


# metal, summer, Halloween, fairy tale, space, first days
THEMES = (('#4E6A88', '#B8D0E0', '#7C94A8'), ('#3C9AD0', '#FFE9A8', '#E0A85A'), ('#3A2A5A', '#FF9A4A', '#6A4A7A'), ('#8A78D8', '#FFD0E8', '#B89AE0'), ('#1E1E4A', '#7A5AB0', '#4A4488'), ('#5A8A4A', '#F0E8A0', '#8AA85A'))


def lands():
    land('Waste_Land', (1300, 1475), ('#7E4030', '#F6C470'), ('#B8673F', '#8E5240', '#6B4A3C', '#4E3E34', '#38302A'))
    for theme, (top, low, ground) in enumerate(THEMES, 5):
        land(f'PA_Thema_{theme}_BG', (1000, 700), (top, low), (ground + 'B0', ground + 'D8', ground))


def ruins():
    ruin('', 'moss')
    ruin('_Snow', 'snow')


def make():
    for draw in (lands, ground, trees, ruins, works, portal, rings, signs, light):
        draw()
