"""Reports from the tribe map: green for good news, red for bad, amber for something won, blue for all else."""
from controls import button
from items import hammer, small_egg
from kit import Picture, ellipse, star
from signs import horned_skull, plus, sack, scarecrow, spear, up

MIDDLE = (128, 128, 0, 1)


def at(x, y, k, turn=0):
    return x, y, turn, k


def fight(p):
    spear(p, at(128, 128, .84, 45))
    return spear(p, at(128, 128, .84, -45))


def skull(p):
    return horned_skull(p, at(128, 138, .78))


def shield(p, is_broken=False):
    p.solid('M0-74L64-52C68 14 40 54 0 78C-40 54-68 14-64-52Z', 'metal', 'warm', at=at(128, 130, 1)).solid(star(0, -2, 34, 15), 'gold', 'warm', 8, at=at(128, 130, 1))
    return p.line('M14-70L-10-26L16-2L-14 34L2 74', '#42281F', 12, at(128, 130, 1)) if is_broken else p


def nest(p, is_broken=False):
    small_egg(p, 128, 112, .8, ('#FFF1D6', '#E2C9A6', '#FFFFFF'), ((ellipse(16, 14, 9) + ellipse(-14, 34, 7), '#E59A4A'),), 0, 'warm')
    if is_broken:
        p.line('M96 96L112 116L128 92L146 116L162 94', '#42281F', 11)
    return p.solid('M-78-10C-40 10 40 10 78-10C80 34 46 52 0 52C-46 52-80 34-78-10Z', 'thatch', 'warm', at=at(128, 148, 1))


def goods(p):
    return sack(p, at(128, 134, .82))


def straw(p):
    p.group((40, 34, 0, .72))
    return scarecrow(p).end()


def tool(p):
    p.group((32, 32, 0, .75))
    return hammer(p).end()


def wall(p, is_broken=False):
    for row, (y, xs) in enumerate(((80, (-36, 28)), (122, (-64, 0, 64)), (164, (-36, 28)))):
        for x in xs:
            if not (is_broken and row == 0 and x > 0):
                p.solid('M-28-18H28V18H-28Z', 'stone', w=9, at=at(128 + x * .94, y, 1))
    return p.line('M150 92L128 122L154 144L132 178', '#352F48', 11) if is_broken else p


def tower(p, cloth):
    p.solid('M-9-84H9V84H-9Z', 'wood', at=at(88, 130, 1))
    return p.solid('M0 0H104L80 34L104 68H0Z', cloth, 'warm', at=at(96, 56, 1))


def points(p):
    return p.solid(star(128, 130, 78, 36), 'gold', 'warm')


def build(p):
    wall(p)
    return plus(p, 186, 186, .8)


def better(p):
    wall(p)
    return up(p, 186, 184, .9)


def down(p):
    wall(p, is_broken=True)
    p.group((116, 110, 0, .5))
    return hammer(p).end()


def whole(p):
    wall(p)
    p.group((116, 110, 0, .5))
    return hammer(p).end()


GOOD, BAD, WON, PLAIN = 'green', 'clay', 'amber', 'blue'
REPORTS = dict(
    Personal_Group_Kill=(GOOD, fight), Personal_Group_Death=(BAD, skull), Personal_DefenseGroup_Kill=(GOOD, shield),
    Personal_DefenseGroup_Death=(BAD, lambda p: shield(p, True)), Personal_Base_Destroy=(GOOD, lambda p: nest(p, True)),
    Personal_Base_Destroyed=(BAD, lambda p: nest(p, True)), Personal_Gathering_Reward=(WON, goods), Personal_Scarecrow_Reward=(WON, straw),
    Personal_FieldBoss_Reward=(WON, skull), Personal_NPC_Reward=(GOOD, goods),
    Tribe_Structure_Build=(PLAIN, build), Tribe_Structure_Upgrade=(PLAIN, better), Tribe_Structure_Demolish=(PLAIN, down),
    Tribe_Structure_Destroyed=(BAD, lambda p: wall(p, True)), Tribe_Structure_Repaired=(PLAIN, whole), Tribe_Scarecrow_Reservation=(PLAIN, straw),
    Tribe_Scarecrow_Complete=(GOOD, straw), Tribe_Looting_Reward=(WON, goods), Tribe_Tower_Point_Earned=(GOOD, points),
    Tribe_Point_Tower_Captured=(GOOD, lambda p: tower(p, 'teal')), Tribe_Point_Tower_Lost=(BAD, lambda p: tower(p, 'red')), Tribe_Tower_Point_Looted=(WON, points))


def make():
    for name, (ground, draw) in REPORTS.items():
        draw(Picture(f'reports/{name}_Icon', 'icon').solid(ellipse(128, 128, 112), ground, 'warm')).save()
    button('Tribe_FieldInBox_Able', 'B', 30)
    button('Tribe_FieldInBox_DisAble', 'Gray', 30)
