"""Wide pictures that tell what is going on: one for each event, each help page and each thing that opens."""
import math
import random

import skins
from bosses import boss
from figure import pasted, stand
from home import RUNES
from items import clock, heart, small_egg
from kit import SPARK, Picture, box, ellipse, star
from prey import animal
from scenery import clouds
from signs import scarecrow

WIDTH, HEIGHT = 1110, 420
GREEN, ORANGE, BLUE, PINK, VIOLET, YELLOW, RED = '#99E900', '#FF9412', '#6BC1FF', '#F568A2', '#AD66FF', '#FFE24E', '#F14935'
# sky above and below, hills, ground far and near
LANDS = dict(
    meadow=('#7CCDE6', '#FFF0CF', '#8CC08A', '#B9DB7C', '#86BE5A'), dusk=('#5A4A8C', '#FF9E7A', '#6A4A78', '#9A7A9C', '#6E5478'), snow=('#8FC4E8', '#F4FAFF', '#B8D4EA', '#F2FAFF', '#C8E0F2'),
    beach=('#5CC8F0', '#E8FBFF', '#46B4DC', '#FFE9B4', '#F4CE8A'), night=('#28285C', '#7A5AA8', '#3A3468', '#5C5488', '#443E70'), forge=('#5A6478', '#FFC08A', '#5C6880', '#A8B4C6', '#7C8AA2'),
    fairy=('#9CA8F4', '#FFDCEC', '#B8A4DC', '#DCC8F2', '#B8A6E0'), space=('#181840', '#5A3C98', '#2C2C60', '#6C6CA0', '#4A4A80'), genesis=('#FF9A5A', '#FFE6A0', '#8A5A4C', '#C8A86C', '#98804C'),
    dunes=('#5CC8F0', '#FFF4C0', '#E0A85A', '#FFE4A4', '#EBBE78'), haunted=('#3A2A5A', '#FF9A4A', '#4A3460', '#7E6088', '#5C466E'),
    waste=('#C8A890', '#F4DCB4', '#9C7C68', '#D4B48C', '#AA8860'), gold=('#FFB84A', '#FFF4C8', '#E8A048', '#FFE08A', '#F0BC54'), stadium=('#6CB8F4', '#F0FAFF', '#8CC8E8', '#A8DC8C', '#78BC64'))


def land(p, kind, w=WIDTH, h=HEIGHT):
    top, low, hills, far, near = LANDS[kind]
    p.gradient('sky', (0, top), (.75, low)).gradient('land', (0, far), (1, near)).define(f'    <clipPath id="frame"><rect width="{w}" height="{h}" rx="36"/></clipPath>').group(clip='frame')
    p.add(f'  <rect width="{w}" height="{h}" fill="url(#sky)"/>')
    p.fill(f'M0 {h}V{h * .6:.0f}C{w * .12:.0f} {h * .46:.0f} {w * .24:.0f} {h * .5:.0f} {w * .36:.0f} {h * .6:.0f}C{w * .5:.0f} {h * .44:.0f} {w * .66:.0f} {h * .46:.0f} {w * .78:.0f} {h * .58:.0f}C{w * .88:.0f} {h * .5:.0f} {w * .95:.0f} {h * .5:.0f} {w} {h * .56:.0f}V{h}Z', hills)
    p.add(f'  <path fill="url(#land)" d="M0 {h}V{h * .7:.0f}C{w * .3:.0f} {h * .64:.0f} {w * .7:.0f} {h * .66:.0f} {w} {h * .7:.0f}V{h}Z"/>')


def sparks(p, *places, c='#FFFFFF'):
    for x, y, k in places:
        p.fill(SPARK, c, at=(x, y, 0, k))


def dressed(n):
    """Body, head and leg of a skin, drawn onto a figure with the line and the light of skins."""
    def worn(draw):
        def onto(p):
            weight, up, down = p.weight, p.up, p.down
            _, p.weight, p.up, p.down, _ = Picture.KINDS['skin']
            draw(p)
            p.weight, p.up, p.down = weight, up, down
        return onto
    return [worn(draw) for draw in skins.worn(n)]


def flakes(p):
    r = random.Random(3)
    p.fill(''.join(ellipse(r.randint(0, WIDTH), r.randint(0, HEIGHT), r.choice((4, 6, 8))) for _ in range(60)), '#FFFFFF', .9)


def moon(p):
    p.fill(ellipse(560, 96, 58), '#FFF0B0').glow(560, 96, 130, 130, '#FFF0B0', .5)
    for x, k in ((470, .9), (660, .7), (380, .5)):
        p.fill('M0 0C10-18 30-22 44-14C50-22 58-22 62-14C76-22 96-18 106 0C92-6 82-4 78 6C70 0 62 2 53 12C44 2 36 0 28 6C24-4 14-6 0 0Z', '#241838', at=(x, 120 - k * 40, 0, k))


def planets(p):
    r = random.Random(5)
    p.fill(''.join(ellipse(r.randint(0, WIDTH), r.randint(0, 260), r.choice((2, 3, 4))) for _ in range(70)), '#FFFFFF', .9)
    p.fill(ellipse(610, 96, 50), '#FF9A6A').fill('M560 96C580 112 640 112 660 96C660 120 640 146 610 146C580 146 560 120 560 96Z', '#D8683E').line('M530 118C570 140 660 110 690 76', '#FFE27A', 9)


def sun(p):
    p.fill(ellipse(580, 90, 46), '#FFF6C0').glow(580, 90, 120, 120, '#FFF6C0', .6)


def gears(p):
    for x, y, r in ((560, 90, 56), (650, 150, 38)):
        p.fill(star(x, y, r * 1.18, r * .92, 10), '#8E9CB4').fill(ellipse(x, y, r * .42), '#C8D4E2')


def castle(p):
    p.fill('M520 250V120H540V100H556V120H580V70L606 26L632 70V120H656V100H672V120H692V250Z', '#D8C8F0').fill('M568 74L606 10L644 74Z', '#F08AB8').fill('M590 250V210C590 190 622 190 622 210V250Z', '#7A64B4')


def volcano(p):
    p.fill('M440 290L560 90C580 78 630 78 650 90L770 290Z', '#7A4A48').fill('M560 90C580 78 630 78 650 90L672 128C650 140 640 120 622 134C606 150 596 118 578 134C566 142 552 130 540 124Z', '#FF8A3A').glow(605, 70, 120, 80, '#FFD75A', .8)


# Things of the size that these pictures need: enlarged icons would have lines like ropes.

def banner(p, x, cloth, flip=False):
    p.solid(f'M{x - 6} 60H{x + 6}V360H{x - 6}Z', 'wood', w=7)
    at = (x, 70, 0, 1, flip)
    p.solid('M0 0C50-24 90 24 150-4L136 40L152 84C90 110 50 64 0 88Z', cloth, w=8, at=at).fill(star(72, 42, 26, 12), '#FFF3DA', at=at)


def chest(p, x, y):
    p.shadow(x - 8, y, 130, 14)
    p.solid('M-112-118H112V-18C112-6 104 0 94 0H-94C-104 0-112-6-112-18Z', 'wood', w=8, at=(x, y, 0, 1))
    p.solid('M-120-116C-124-176-86-206-44-206H44C86-206 124-176 120-116Z', 'hide', w=8, at=(x, y, 0, 1))
    for side in (-1, 1):
        p.solid(f'M{side * 84 - 14}-190C{side * 84 - 14}-198 {side * 84 + 14}-198 {side * 84 + 14}-186V0H{side * 84 - 14}Z', 'gold', w=7, at=(x, y, 0, 1))
    p.solid('M-26-146H26V-98C26-78-26-78-26-98Z', 'gold', w=7, at=(x, y, 0, 1)).fill(ellipse(0, -118, 9) + 'M-5-116H5L8-92H-8Z', '#42281F', at=(x, y, 0, 1))


def cup(p, x, y):
    p.shadow(x - 8, y, 80, 11)
    for side in (-1, 1):
        p.cord(f'M{x + side * 62} {y - 176}C{x + side * 118} {y - 190} {x + side * 118} {y - 110} {x + side * 44} {y - 104}', 'gold', 13)
    p.solid('M-13-84H13V-28H-13Z', 'gold', w=7, at=(x, y, 0, 1)).solid('M-52-34H52V0H-52Z', 'wood', w=8, at=(x, y, 0, 1))
    p.solid('M-74-204H74C76-126 44-76 0-76C-44-76-76-126-74-204Z', 'gold', w=8, at=(x, y, 0, 1)).fill(star(0, -146, 34, 16), '#FFFFFF', at=(x, y, 0, 1))


def chart(p, x, y):
    at = (x, y, -4, 1)
    for i, (fold, paper) in enumerate((('M-120-74L-40-94V74L-120 94Z', 'paper'), ('M-40-94L40-74V94L-40 74Z', 'cream'), ('M40-74L120-94V74L40 94Z', 'paper'))):
        p.solid(fold, paper, 'warm', 8, (-5, -7), (3, 4), at=at)
    p.line('M-92 44C-60 8-30 56 4 22C26 0 44 12 62-4', '#5FA83A', 9, at).fill(ellipse(-92, 44, 11), '#5FA83A', at=at)
    p.solid('M80-6C52-34 54-66 80-66C106-66 108-34 80-6Z', 'red', w=6, up=(-4, -6), down=(2, 3), at=at).fill(ellipse(80, -44, 8), '#FFFFFF', at=at)


def tick(p, x, y):
    p.solid('M-78 4L-48-26L-16 6L56-74L86-44L-16 66Z', 'green', w=8, at=(x, y, 0, 1))


THEMES = {1: ('snow', flakes, 1000), 4: ('stadium', sun, 1010), 5: ('forge', gears, 1012), 6: ('beach', sun, 1009), 7: ('night', moon, 1003), 8: ('fairy', castle, 1016), 9: ('space', planets, 1015), 10: ('genesis', volcano, 5)}
# In the months of these seasons.
WASTELANDS = {6: ('dunes', sun, 1009), 7: ('haunted', moon, 1003)}


def raid(p, theme=8):
    kind, scene, skin = THEMES[theme]
    land(p, kind)
    scene(p)
    p.shadow(830, 396, 190, 20)
    boss(p, {1: 3, 4: 0, 5: 1, 6: 0, 7: 2, 8: 4, 9: 4, 10: 2}[theme], (560, 8, 0, .64))
    for i, (x, y, c) in enumerate(((110, 366, BLUE), (262, 390, PINK), (420, 372, GREEN))):
        p.shadow(x - 8, y, 62, 10)
        stand(p, x, y, .45, c, pose='roar' if i == 1 else 'run', skins=dressed(skin))


def adventure(p, theme=1):
    land(p, 'gold' if theme != 3 else 'fairy')
    for i, (x, y, turn, c) in enumerate(((640, 130, -12, 'blue'), (760, 100, 8, 'pink'), (880, 140, -6, 'green'), (1000, 110, 10, 'purple'), (700, 260, 6, 'amber'), (830, 280, -8, 'teal'), (960, 262, 7, 'red'))):
        at = (x, y, turn, 1)
        p.solid('M-50-58H50A12 12 0 0 1 62-46V46A12 12 0 0 1 50 58H-50A12 12 0 0 1-62 46V-46A12 12 0 0 1-50-58Z', 'cream', 'warm', 8, (0, -12), (0, 7), at=at).fill(star(0, -4, 34, 16) if i % 3 == 0 else ellipse(0, -4, 28) if i % 3 == 1 else 'M0 28C-36 4-34-30-14-30C-4-30 0-22 0-18C0-22 4-30 14-30C34-30 36 4 0 28Z', c, at=at)
    p.shadow(220, 384, 110, 14)
    stand(p, 220, 386, .74, ORANGE, pose='cheer', skins=dressed(1014))
    animal(p, 1, (380, 196, 0, .42), '#FFC73A', '#FFF0A0')
    sparks(p, (400, 190, 1), (560, 220, 1.2), (90, 90, 1.1), (440, 90, .8))


def board(p, theme=1):
    land(p, 'meadow')
    colours = ('#F0624F', '#FFC02E', '#5FC85A', '#45AAEC', '#9A6BE0', '#FF8FB8')
    for i in range(9):
        x, y = 470 + i * 74, 330 - 60 * math.sin(i * .7)
        p.line(f'M{x - 30} {y:.0f}H{x + 30}', 'warm', 52).line(f'M{x - 30} {y - 4:.0f}H{x + 30}', colours[i % 6], 36)
    pasted(p, 'items/Dice_Icon', 620, 150, .9)
    pasted(p, 'items/GoldDice_Icon', 870, 130, .8)
    p.shadow(230, 384, 120, 14)
    stand(p, 230, 386, .78, BLUE, pose='cheer', pattern=3, marks='#3657EC', skins=dressed(1013))
    sparks(p, (480, 80, 1), (1010, 90, 1.2), (740, 70, .9))


def hunter(p, theme=1):
    land(p, 'meadow')
    for x, y, k, c, n in ((130, 376, .5, GREEN, 12), (300, 392, .56, ORANGE, 9), (470, 376, .5, PINK, 2)):
        p.shadow(x - 8, y, 80, 11)
        stand(p, x, y, k, c, pose='run', skins=dressed(n))
    animal(p, 12, (640, 60, 0, .72))
    animal(p, 1, (880, 190, 0, .46))
    pasted(p, 'ui/icons/hunt', 590, 90, 1)


def wasteland(p, theme=8):
    kind, sky, clothes = WASTELANDS.get(theme, ('waste', None, 43))
    land(p, kind)
    if sky:
        sky(p)
    pasted(p, 'field/Field2_Tree', 560, 330, .56)
    pasted(p, 'field/Field1_Landmark', 1000, 370, .5)
    pasted(p, 'field/Field2_Bush', 690, 350, .4)
    for i, (x, c, flip) in enumerate(((140, VIOLET, False), (320, RED, False), (850, '#525252', True))):
        p.shadow(x - 8, 386 - i % 2 * 10, 76, 11)
        stand(p, x, 388 - i % 2 * 10, .56, c, flip, pose='roar' if flip else 'run', skins=dressed(clothes if not flip else 3000))
    pasted(p, 'items/GoldenClaw', 620, 110, .6)


def resources(p, theme=1):
    land(p, 'meadow')
    for name, x, y, k in (('Wood_Icon', 560, 300, 1), ('Stone_Icon', 780, 300, 1.1), ('RealMetal_Icon', 990, 300, 1), ('Thatch_Icon', 670, 190, .7), ('Hide_Icon', 890, 180, .66)):
        pasted(p, 'items/' + name, x, y, k)
    p.shadow(240, 384, 130, 14)
    stand(p, 240, 386, .8, YELLOW, pose='cheer', skins=dressed(2002))
    sparks(p, (460, 90, 1), (1040, 100, 1.1))


def clash(p, theme=1):
    land(p, 'dusk')
    banner(p, 330, 'blue')
    banner(p, 780, 'red', True)
    for i, (x, c) in enumerate(((140, BLUE), (380, '#A7C3F0'))):
        stand(p, x, 390 - i % 2 * 12, .66, c, pose='run' if i else 'roar', skins=dressed((43, 3)[i]))
    for i, (x, c) in enumerate(((970, RED), (730, ORANGE))):
        stand(p, x, 390 - i % 2 * 12, .66, c, True, pose='run' if i else 'roar', skins=dressed((44, 5)[i]))
    sparks(p, (555, 230, 2.4), (520, 300, 1), (600, 160, 1), c='#FFE27A')


EVENTS = dict(mbr=raid, adventure=adventure, boardreward=board, besthunter=hunter, postapocalypse=wasteland, resourceweek=resources, tribalclash=clash)


def couple(p, level=1, egg=True):
    pasted(p, f'home/Nest_{level}', 555, 290, .82)
    stand(p, 370, 350, .54, GREEN, pattern=1, marks='#2F4C1C')
    stand(p, 740, 350, .54, PINK, True, pattern=2, marks='#FFEC94')
    if egg:
        small_egg(p, 555, 262, 1, 'cream', ((ellipse(20, 14, 9) + ellipse(-14, 40, 8) + ellipse(24, -28, 6), '#D9B98A'),), ink='warm')


def row(p, *names, y=210, k=.8):
    """A row of things to know."""
    for i, name in enumerate(names):
        x = WIDTH * (i + .5) / len(names)
        p.fill(ellipse(x, y, 112 * k), '#FFF8E9').line(ellipse(x, y, 112 * k), '#E2CAA0', 7)
        pasted(p, name, x, y, k * (.62 if not name.startswith('ui/') else 1.5))


def then(p, x, y=220, k=1):
    return p.solid('M-34-14H4V-36L46 0L4 36V14H-34Z', 'gold', w=8, at=(x, y, 0, k))


def crowd(p, *looks, y=380, k=.6):
    for i, (c, n) in enumerate(looks):
        # Tails are longer than snouts.
        x = WIDTH * (i + .5) / len(looks) + 32 * k
        p.shadow(x, y, 120 * k, 18 * k)
        stand(p, x, y, k, c, skins=dressed(n) if n else (), pose=('idle', 'cheer', 'run')[i % 3])


def help_pages():
    """Topic: landscape and drawing."""
    def mutation(p):
        stand(p, 146, 370, .44, GREEN)
        heart(p, at=(258, 168, 0, .32))
        stand(p, 370, 370, .44, PINK, True)
        then(p, 530, k=.8)
        small_egg(p, 628, 270, 1, 'purple', (('M-56-8L-36-24L-18-6L0-24L18-6L36-24L56-8V12L36-6L18 14L0-6L-18 14L-36-6L-56 12Z', '#8AF5E4'),))
        then(p, 726, k=.8)
        p.glow(920, 230, 190, 180, '#FFF0A8', .9)
        stand(p, 944, 380, .66, VIOLET, pattern=8, marks='#22D7E9', skins=dressed(5), pose='cheer')

    def states(p):
        stand(p, 200, 380, .6, ORANGE, pose='hungry')
        pasted(p, 'signs/HungryIcon', 330, 90, .5)
        stand(p, 555, 380, .6, BLUE, face='hurt')
        pasted(p, 'signs/HurtIcon', 690, 90, .5)
        stand(p, 910, 380, .6, GREEN, pose='cheer')
        heart(p, at=(1030, 90, 0, .4))

    def lost(p):
        pasted(p, 'items/Pheromone_Green_Icon', 240, 220, 1)
        then(p, 420)
        p.glow(700, 220, 240, 180, '#7CFFD8', .8)
        stand(p, 640, 380, .66, '#55A885', pattern=12, marks='#14333C', skins=dressed(11))
        pasted(p, 'items/Bone_Icon', 950, 220, .8)

    def tower(p):
        scarecrow(p, (376, 50, 0, 1.4))
        stand(p, 300, 390, .56, RED, pose='roar', skins=dressed(12))
        stand(p, 810, 390, .56, BLUE, True, pose='run', skins=dressed(43))

    def ruler(p):
        p.shadow(830, 396, 180, 20)
        boss(p, 2, (560, 10, 0, .64))
        for x, c, n in ((144, GREEN, 12), (290, ORANGE, 3), (436, PINK, 9)):
            stand(p, x, 388, .5, c, pose='run', skins=dressed(n))

    return dict(
        ZorvikState=('meadow', states), Inventory=('gold', lambda p: row(p, 'items/Food_Icon', 'items/Thatch_Icon', 'items/Pheromone_Icon', 'items/GoldTicket_Icon', 'items/Claw_Icon')),
        Map=('meadow', lambda p: (chart(p, 180, 190), animal(p, 0, (330, 150, 0, .5)), animal(p, 12, (560, 150, 0, .5)), pasted(p, 'boss/Raid_0_Icon', 960, 210, 1))),
        Nest=('meadow', couple), UnitStatus=('meadow', lambda p: (stand(p, 230, 390, .76, BLUE, pattern=3, marks='#181290'), row_right(p))),
        FoodValue=('meadow', lambda p: (stand(p, 230, 390, .74, ORANGE, pose='eat'), pasted(p, 'HomeSkinMain/Main_Food_1_512-0', 560, 370, .9), clock(p, 930, 210, 100, .4))),
        Breeding=('fairy', mutation), LootPointInfo=('waste', lambda p: (pasted(p, 'field/LootPoint_Main', 800, 370, .8), crowd_left(p))), RaidInfo=('dusk', ruler),
        IceBox=('snow', lambda p: (pasted(p, 'HomeSkinMain/Main_Icebox_1', 555, 390, .82), stand(p, 230, 390, .56, BLUE, skins=dressed(1000)), stand(p, 890, 390, .56, PINK, True, pose='cheer'))),
        MutantRaid=('dusk', lambda p: (boss(p, 4, (560, 10, 0, .64)), pasted(p, 'HomeSkinMain/Main_MBR_1', 250, 390, .8))),
        Looting=('waste', lambda p: (crowd_left(p), small_egg(p, 720, 250, 1.3, 'teal', ((star(0, 8, 30, 14), '#FFFFFF'),), ink='cold'), stand(p, 930, 390, .6, '#525252', True, pose='roar', skins=dressed(12)))),
        Contest=('gold', lambda p: (pasted(p, 'home/Contest_Podium', 555, 396, .9), stand(p, 555, 218, .4, VIOLET, pose='cheer', skins=dressed(44)), stand(p, 384, 258, .36, GREEN, skins=dressed(5)), stand(p, 718, 280, .36, ORANGE, True, skins=dressed(16)))),
        BoneShop=('meadow', lambda p: (pasted(p, 'home/BoneShop_Main', 555, 400, .9), stand(p, 230, 394, .58, GREEN), stand(p, 880, 394, .58, YELLOW, True, pose='cheer'))),
        AmmoniteShop=('beach', lambda p: (pasted(p, 'home/Relic_Main', 555, 396, .84), stand(p, 230, 394, .58, ORANGE), pasted(p, 'items/Ammonite_Icon', 890, 220, .9))),
        InviteFriend=('meadow', lambda p: (crowd(p, (GREEN, 0), (PINK, 2001), (BLUE, 0), (ORANGE, 1013), k=.54), heart(p, at=(555, 80, 0, .46)))),
        DeadUnitList=('night', lambda p: (pasted(p, 'HomeSkinMain/Main_Tomb_1-1', 380, 396, .8), pasted(p, 'home/Tomb_Ghost', 620, 250, .7), heart(p, at=(770, 220, 0, .5)), stand(p, 950, 390, .56, GREEN, pose='cheer'))),
        NestOverview=('meadow', lambda p: [pasted(p, f'home/Nest_{level}', 190 + i * 365, 270, .66) for i, level in enumerate((0, 4, 7))]),
        Incubator=('meadow', lambda p: [pasted(p, f'home/Incubator_{level}', 190 + i * 365, 210, .66) for i, level in enumerate((1, 4, 7))]),
        NestBuild=('meadow', lambda p: (pasted(p, 'items/Thatch_Icon', 170, 220, .9), pasted(p, 'items/Food_Icon', 400, 220, .9), then(p, 560), pasted(p, 'home/Nest_0', 830, 240, .8))),
        Chat=('meadow', lambda p: (pasted(p, 'emoji/Emoji_1_0', 250, 210, 1.1), pasted(p, 'emoji/Emoji_2_0', 555, 210, 1.1), pasted(p, 'emoji/Emoji_5_0', 860, 210, 1.1))),
        Verified=('meadow', lambda p: (stand(p, 300, 390, .72, GREEN), pasted(p, 'Quest-Icon/ACCOUNT', 640, 210, .9), tick(p, 900, 214))),
        Scarecrow=('dusk', tower), TribeFieldBoss=('dusk', ruler), TribeLog=('meadow', lambda p: (crowd(p, (BLUE, 43), (RED, 3), (GREEN, 1), y=388), pasted(p, 'ui/icons/quest', 758, 130, 1.4))), LostMutation=('fairy', lost))


def openings():
    """What has opened: landscape and drawing."""
    def store(p):
        for x, y, k, name in ((405, 118, .4, 'CTFever_Icon'), (500, 72, .44, 'GoldTicket_Icon'), (612, 72, .44, 'Pheromone_Icon'), (706, 118, .4, 'MRFever_Icon')):
            pasted(p, 'items/' + name, x, y, k)
        chest(p, 555, 390)
        stand(p, 220, 392, .64, GREEN, pose='cheer')
        stand(p, 890, 392, .64, PINK, True, pose='cheer', skins=dressed(2001))

    def pheromone(p):
        couple(p, egg=False)
        p.glow(555, 150, 150, 130, '#FFD2EC', .9)
        pasted(p, 'items/Pheromone_Icon', 555, 150, .82)
        for at in ((420, 110, -.3, .3), (690, 110, .3, .3), (470, 200, 0, .2), (642, 204, 0, .2)):
            heart(p, at=at)

    def event(p):
        sparks(p, (380, 80, .9), (760, 70, 1), (560, 50, .7))
        pasted(p, 'items/Dice_Icon', 450, 130, .56)
        pasted(p, 'items/GoldenClaw', 690, 130, .56)
        cup(p, 560, 392)
        stand(p, 220, 392, .66, ORANGE, pose='cheer', skins=dressed(1013))
        stand(p, 890, 392, .66, BLUE, True, pose='run', skins=dressed(43))

    def supply(p):
        p.glow(555, 230, 260, 190, '#FFF6C8', .9)
        pasted(p, 'HomeSkinMain/Main_DailySupply_1-1', 555, 392, .95)
        stand(p, 220, 392, .6, YELLOW, pose='cheer')
        stand(p, 890, 392, .6, GREEN, True, pose='cheer')

    def tribe(p):
        banner(p, 555, 'red')
        crowd(p, (BLUE, 43), (RED, 3), (GREEN, 1), (VIOLET, 12), y=396, k=.54)

    def middle(p):
        """The ruin in the middle of the tribes' world, as far as the fog lets anybody see it."""
        old = ('#A79DB8', '#776C92', '#CFC6DC')
        p.glow(555, 150, 440, 240, '#8AF5E4', .5)
        for name, x, k in (('1', 210, .66), ('0', 900, .7)):
            pasted(p, f'tribe/Tribe_Temple_{name}', x, 262, k)
        fog(p, 270, .5, 3)
        for i in range(5):
            w, y = 300 - i * 46, 300 - i * 62
            p.solid(f'M{555 - w} {y + 62}L{555 - w + 12} {y}H{555 + w - 12}L{555 + w} {y + 62}Z', old, 'stone', 8, (0, -12), (0, 7))
        p.solid('M475 366V232C475 138 635 138 635 232V366Z', old, 'stone', 8, (-5, -12), (3, 7)).fill('M505 366V240C505 176 605 176 605 240V366Z', '#1E2A4E').glow(555, 316, 74, 110, '#8AF5E4', .95)
        for i, x in enumerate((352, 410, 700, 758)):
            p.line(RUNES[i % 3], '#8AF5E4', 6, (x, 332, 0, 1.7))
        p.line(RUNES[1], '#8AF5E4', 6, (555, 82, 0, 1.9))
        fog(p, 350, .8, 7)
        fog(p, 398, .95, 11)

    def storm(p):
        """It clears the land of the tribes at the end of a season."""
        for x, k in ((120, 1.5), (1010, 1.8), (860, 1.2), (300, 1.1)):
            p.fill('M0 0C10-34 60-40 84-20C100-52 160-46 168-12C200-14 214 14 196 30H10C-16 26-18 4 0 0Z', '#3A2E52', .75, (x - 90 * k, 70, 0, k))
        for i in range(11):
            w, x, y = 210 - i * 17, 600 + 34 * math.sin(i * .8), 44 + i * 30
            p.fill(ellipse(round(x), y, w, 22 + w * .09), ('#5A4E78', '#7A6C9C')[i % 2]).line(f'M{x - w * .8:.0f} {y + 6}C{x - w * .4:.0f} {y + 22} {x + w * .4:.0f} {y + 22} {x + w * .8:.0f} {y + 4}', '#B4A8D0', 6, opacity=.8)
        for name, x, y, k, turn in (('items/Wood_Icon', 420, 150, .42, -30), ('items/Thatch_Icon', 806, 196, .4, 40), ('items/Stone_Icon', 470, 280, .34, 12), ('items/Wood_Icon', 742, 96, .34, 64)):
            p.group((x, y, turn, 1))
            pasted(p, name, 0, 0, k)
            p.end()
        p.fill(ellipse(622, 384, 120, 18), '#3A2E52', .4)
        for x, y, c, flip in ((126, 392, GREEN, True), (326, 374, PINK, True), (960, 388, BLUE, False)):
            stand(p, x, y, .52, c, flip, pose='run')

    return dict(Storm=('dusk', storm), Store=('meadow', store), Pheromone=('fairy', pheromone), Event=('gold', event), DailySupply=('beach', supply), Tribe=('stadium', tribe), Middle=('night', middle))


def fog(p, y, thickness, seed):
    """A bank from one side to the other, puffed up above."""
    r = random.Random(seed)
    puffs = ''.join(ellipse(x + r.randint(-30, 30), y + r.randint(0, 26), r.randint(70, 120), r.randint(26, 46)) for x in range(0, WIDTH + 90, 90))
    p.group(opacity=thickness).fill(puffs, '#C6CBE8').fill(box(0, y + 10, WIDTH, HEIGHT - y), '#C6CBE8').fill(puffs, '#E8ECFA', at=(14, 20)).fill(box(0, y + 34, WIDTH, HEIGHT - y), '#E8ECFA').end()


def crowd_left(p):
    for x, c, n in ((144, GREEN, 9), (294, ORANGE, 12), (444, PINK, 1)):
        p.shadow(x - 8, 386, 66, 10)
        stand(p, x, 388, .5, c, pose='run', skins=dressed(n))


def row_right(p):
    for i, name in enumerate(('hp', 'dmg', 'spd')):
        p.fill(ellipse(560 + i * 200, 210, 84), '#FFF8E9').line(ellipse(560 + i * 200, 210, 84), '#E2CAA0', 7)
        pasted(p, 'ui/icons/' + name, 560 + i * 200, 210, 1.2)


def week():
    """Seven days lead to a gate of tusks, where the prize waits. Above it the sky stretches; a flyer of its own crosses it."""
    w, h = 1114, 808
    p = Picture('stories/Week', size=(w, h), border='0 164 0 636')
    p.gradient('sky', (.2, '#7CCDE6'), (.68, '#FFF0CF')).gradient('far', (0, '#B9DB7C'), (1, '#98CB66')).gradient('near', (0, '#9CCF68'), (1, '#7DB653')).gradient('sand', (0, '#F6DDA2'), (1, '#E4BD7C'))
    p.define(f'    <clipPath id="frame"><rect width="{w}" height="{h}" rx="32"/></clipPath>').group(clip='frame')
    p.add(f'  <rect width="{w}" height="{h}" fill="url(#sky)"/>')
    clouds(p, '#FFFFFF', (70, 66, .62), (500, 40, .46), (890, 62, .56), (190, 232, .4))
    p.glow(330, 470, 230, 230, '#FFF6C8', .9).fill(ellipse(330, 470, 76), '#FFE9A0')
    p.fill('M430 560L566 340C582 326 630 326 646 340L786 560Z', '#A58FA8')
    p.fill('M566 340C582 326 630 326 646 340L664 372C644 384 636 366 620 380C604 394 592 366 576 380C564 386 554 376 546 374Z', '#FF9A5A')
    p.fill('M0 590V500C90 440 190 450 290 520C400 462 520 470 620 536C740 470 900 462 1114 520V640H0Z', '#8CC08A')
    p.add('  <path fill="url(#far)" d="M0 570C220 520 420 552 620 560C800 566 960 536 1114 552V808H0Z"/>')
    for name, x, y, k, flip in (('Tree', 250, 588, .34, False), ('Cycad', 560, 592, .3, True), ('Tree', 690, 584, .26, True)):
        pasted(p, 'home/Plant_' + name, x, y, k, flip)
    p.add('  <path fill="url(#near)" d="M0 612C240 584 520 616 760 600C900 592 1020 602 1114 594V808H0Z"/>')
    for name, x, y, k in (('Flowers', 410, 622, .3), ('Fern', 640, 620, .26)):
        pasted(p, 'home/Plant_' + name, x, y, k)
    way = 'M0 646C160 622 330 644 520 634C740 622 930 640 1114 626'
    p.add(f'  <path fill="url(#sand)" d="{way}V808H0Z"/>').line(way, '#C99A5C', 6, opacity=.7)
    pasted(p, 'home/Plant_Cycad', 40, 642, .62)

    for flip in (False, True):
        p.solid('M-142 0C-176-140-140-284-24-352C-88-262-100-130-84 0Z', 'bone', 'warm', 9, (-6, -10), (4, 6), at=(905, 636, 0, 1, flip))
        p.solid('M-172 4C-176-24-148-42-116-40C-80-42-54-24-58 4Z', 'stone', 'stone', 8, (-4, -8), (3, 5), at=(905, 642, 0, 1, flip))
    p.line('M800 430C856 480 954 480 1010 430', 'warm', 6)
    for x, y, c in ((826, 450, 'red'), (864, 464, 'gold'), (905, 469, 'teal'), (946, 464, 'red'), (984, 450, 'gold')):
        p.solid('M-18-4H18L0 34Z', c, w=6, at=(x, y, 0, 1))
    p.glow(905, 244, 100, 74, '#FFF6C8', .95)
    pasted(p, 'eggs/Egg_Skin', 905, 300, .54)
    p.end().save()

    p = Picture('stories/Week_Flyer', size=(260, 172))
    for name, x, y, turn in (('Fly_WingFar', 150, 126, 20), ('Fly_Body', 126, 136, 0), ('Fly_Wing', 126, 136, 0)):
        p.group((x, y, turn, 1))
        pasted(p, 'field/' + name, 0, 0, .46)
        p.end()
    p.save()


def picture(name, kind, draw):
    p = Picture('stories/' + name, size=(WIDTH, HEIGHT))
    land(p, kind)
    draw(p)
    p.end().save()


def make():
    for key, draw in EVENTS.items():
        p = Picture(f'stories/Event_{key}', size=(WIDTH, HEIGHT))
        draw(p)
        p.end().save()
    for theme in THEMES:
        p = Picture(f'stories/Event_mbr_{theme}', size=(WIDTH, HEIGHT))
        raid(p, theme)
        p.end().save()
    for theme in WASTELANDS:
        p = Picture(f'stories/Event_postapocalypse_{theme}', size=(WIDTH, HEIGHT))
        wasteland(p, theme)
        p.end().save()
    for topic, (kind, draw) in help_pages().items():
        picture('Help_' + topic, kind, draw)
    for what, (kind, draw) in openings().items():
        picture('Open_' + what, kind, draw)
    week()
