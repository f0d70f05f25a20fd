"""Belonging to a tribe: roles, gifts, the parts of the world, and what code sets on rows and tabs by name."""
import math
import random

from controls import FACES, INK, button, panel
from emblems import FLAGS
from figure import zorvik
from items import coin, crown, small_egg, spark
from kit import Picture, box, ellipse, star

WHITE = ('#FFFFFF', '#DDD6E6', '#FFFFFF')


def sign(name):
    return Picture('membership/' + name, 'icon')


def people(p, at, tint='#FFFFFF'):
    for x, y, k in ((-46, 6, .8), (46, 6, .8), (0, 0, 1)):
        p.solid(f'M{x - 40 * k} {y + 62 * k}C{x - 44 * k} {y + 4 * k} {x + 44 * k} {y + 4 * k} {x + 40 * k} {y + 62 * k}Z' + ellipse(x, y - 22 * k, 24 * k), WHITE, 'warm', 8, at=at)
    return p


def roles():
    """A banner of its own colour for each, with the tool of the trade."""
    def banner(name, c):
        p = Picture('membership/' + name, 'icon', size=(192, 252))
        d = FLAGS[3]
        return p.group('translate(-26 -2) scale(.95 1.03)').solid(d, c, 'warm', 12).end()
    crown(banner('Tribe_Role_Icon_0', 'red'), 'gold', ('red',) * 3, at=(96, 112, 0, .78)).save()
    banner('Tribe_Role_Icon_1', 'amber').solid(star(96, 110, 62, 30), WHITE, 'warm', 9).save()
    banner('Tribe_Role_Icon_2', 'blue').solid('M-9-6H9L12 66H-12Z', 'wood', 'warm', 8, at=(96, 104, 38, 1)).solid('M-46-44H30L48-30V-8H-46Z', WHITE, 'warm', 8, at=(96, 104, 38, 1)).save()
    p = banner('Tribe_Role_Icon_3', 'purple')
    p.solid('M-58-20H40C60-20 60 4 40 6C24 10 20 20 24 34H36V52H-44V34H-30C-28 14-44-2-58-4Z', WHITE, 'warm', 9, at=(96, 112, 0, 1)).save()
    p = banner('Tribe_Role_Icon_4', 'green')
    p.solid('M-52-14H-20L40-50V46L-20 12H-52ZM-40 12H-20L-14 48H-34Z', WHITE, 'warm', 9, at=(94, 110, 0, 1)).line('M56-20C66-8 66 6 56 18', '#FFFFFF', 9, (94, 110)).save()
    p = banner('Tribe_Role_Icon_5', 'thatch')
    p.solid('M-36 22C-42 50 42 50 36 22C28-2-28-2-36 22Z', WHITE, 'warm', 8, at=(96, 112))
    for x, y in ((-42, -10), (0, -30), (42, -10)):
        p.solid(ellipse(96 + x, 112 + y, 17, 22), WHITE, 'warm', 8)
    p.save()
    people(banner('Tribe_Role_Icon_All', 'teal'), (96, 112, 0, .8)).save()


def gifts():
    for tier, (wrap, band) in enumerate((('leaf', 'thatch'), ('blue', 'cream'), ('purple', 'pink'), ('red', 'gold'), ('gold', 'red')), 1):
        p = sign(f'TribeGift_{tier}')
        if tier > 3:
            p.glow(128, 140, 126, 118, '#FFF0A0')
        p.solid(box(40, 118, 176, 116, 14), wrap, 'warm').solid(box(26, 88, 204, 52, 14), wrap, 'warm').solid(box(110, 88, 36, 146), band, 'warm', 8)
        for flip in (False, True):
            p.solid('M0 0C20-54 84-66 90-30C94-2 40 12 0 4Z', band, 'warm', 9, at=(128, 86, 0, 1, flip))
        p.solid(ellipse(128, 84, 17), band, 'warm', 8)
        if tier > 2:
            spark(p, 60, 176, .9)
        if tier > 4:
            spark(p, 198, 44, 1)
        p.save()


def log():
    people(sign('Tribe_Info_Icon-Member').solid(ellipse(128, 128, 108), 'green', 'leaf'), (128, 126, 0, .95)).save()
    p = sign('Tribe_Info_Icon-Leave').solid(ellipse(128, 128, 108), 'clay')
    p.solid(box(70, 58, 78, 142, 10), 'wood', w=9).fill(ellipse(130, 132, 7), '#FFE27A').solid('M120 112H168V86L222 130L168 174V148H120Z', WHITE, 'warm', 10).save()
    p = coin(sign('Tribe_Icon_Donation'), 'shellfish')
    p.solid('M-34 22C-40 48 40 48 34 22C26-2-26-2-34 22Z' + ''.join(ellipse(x, y, 13, 17) for x, y in ((-40, -10), (0, -28), (40, -10))), 'cream', 'warm', 7, at=(128, 126, 0, 1.05)).save()


def waiting():
    """An egg that rocks."""
    for n in range(5):
        p = sign(f'Tribe_Loading_{n}').shadow(120, 226, 60, 14)
        small_egg(p, 128 + 10 * math.sin(n * math.tau / 5), 132, 1.3, ('#FFF1D6', '#E2C9A6', '#FFFFFF'), ((ellipse(20, 14, 9) + ellipse(-14, 40, 8) + ellipse(24, -28, 6), '#E59A4A'),), 16 * math.sin(n * math.tau / 5), 'warm').save()


def creatures():
    bodies = ('#99E900', '#FF9412', '#6BC1FF', '#F568A2', '#FFE24E', '#B38EFA', '#F14935', '#3CC7C0', '#3C3C3C', '#FFFFFF')
    for n, body in enumerate(bodies):
        zorvik(sign(f'Tribe_Shop_Personal_Item_Zorvik_{n}'), (-2, -8, 0, .48), body, pose='idle' if n < 5 else 'roar').save()


SIDE = 200
SEASONS = dict(
    Forest=dict(ground='#A9CF6E', low='#8DBB58', water='#6FC6E8', shore='#E7D79C', wood=('pine', 'moss'), rock='stone'),
    Undead=dict(ground='#8F8AA6', low='#777291', water='#6A9E8C', shore='#B8AFC8', wood=('purple', 'night'), rock='darkstone'),
    Winter=dict(ground='#E4F1F7', low='#C9E0EC', water='#8FCDEB', shore='#FFFFFF', wood=('snow', 'pine'), rock='stone'))


def land():
    """One country for all 25 fields: lakes, woods and rocks, whatever the season."""
    r = random.Random(13)

    def spots(count, gap):
        found = []
        while len(found) < count:
            x, y = r.uniform(0, 5 * SIDE), r.uniform(0, 5 * SIDE)
            if all(math.dist((x, y), other[:2]) > gap for other in found) and math.dist((x, y), (500, 500)) > 130:
                found.append((x, y, r.uniform(.75, 1.25), r.randrange(1000)))
        return found
    lakes = spots(7, 240)
    dry = [spot for spot in spots(74, 66) if all(math.dist(spot[:2], lake[:2]) > 115 * lake[2] for lake in lakes)]
    return lakes, spots(30, 120), sorted(dry, key=lambda spot: spot[1])


def blob(k, seed, r):
    turn = random.Random(seed)
    points = [(r * k * turn.uniform(.78, 1.2) * math.cos(i * math.tau / 7), r * .72 * k * turn.uniform(.78, 1.2) * math.sin(i * math.tau / 7)) for i in range(7)]
    middle = [((x + points[i - 6][0]) / 2, (y + points[i - 6][1]) / 2) for i, (x, y) in enumerate(points)]
    return f'M{middle[-1][0]:.0f} {middle[-1][1]:.0f}' + ''.join(f'Q{x:.0f} {y:.0f} {mx:.0f} {my:.0f}' for (x, y), (mx, my) in zip(points, middle)) + 'Z'


def fields():
    lakes, meadows, things = land()
    for season, look in SEASONS.items():
        for n in range(25):
            left, top = n % 5 * SIDE, n // 5 * SIDE
            p = Picture(f'membership/areas/Tribe_Area_{season}_{n}', 'small', size=(SIDE, SIDE))
            near = lambda spots, reach: [(x - left, y - top, k, seed) for x, y, k, seed in spots if -reach < x - left < SIDE + reach and -reach < y - top < SIDE + reach]
            p.fill(box(0, 0, SIDE, SIDE), look['ground'])
            for x, y, k, seed in near(meadows, 80):
                p.fill(blob(k, seed, 60), look['low'], at=(x, y))
            for x, y, k, seed in near(lakes, 130):
                p.fill(blob(k, seed, 104), look['shore'], at=(x, y)).fill(blob(k, seed, 92), look['water'], at=(x, y))
            for x, y, k, seed in near(things, 46):
                x, y = round(x), round(y)
                if seed % 4 == 0:
                    p.solid('M-24 14C-28-8-10-24 2-22C18-22 30-4 26 14Z', look['rock'], w=6, at=(x, y, 0, k))
                else:
                    p.solid('M0-44L26-6H14L32 20H-32L-14-6H-26Z', look['wood'][seed % 2], 'leaf' if season != 'Undead' else 'purple', 6, at=(x, y, 0, k))
            if n == 12:
                p.glow(100, 96, 96, 80, '#FFF3B0').solid('M44 168L60 104H140L156 168Z', look['rock'], w=7).solid(star(100, 74, 44, 20), 'gold', 'warm', 7)
            p.save()


def backdrop():
    """Behind the screens, so quiet: woods, water and the tents of a few tribes."""
    p = Picture('membership/Tribe_BackGround', 'small', size=(1300, 1650))
    p.fill(box(0, 0, 1300, 1650), SEASONS['Forest']['ground'])
    r = random.Random(8)
    for _ in range(46):
        p.fill(blob(r.uniform(1, 2.4), r.randrange(1000), 70), SEASONS['Forest']['low'], at=(r.randrange(1300), r.randrange(1650)))
    lakes = ((260, 420, 2.2, 5), (1010, 900, 2.6, 9), (330, 1390, 2, 12))
    for x, y, k, seed in lakes:
        p.fill(blob(k, seed, 104), SEASONS['Forest']['shore'], at=(x, y)).fill(blob(k, seed, 94), SEASONS['Forest']['water'], at=(x, y))
    camps = ((820, 330, 'red'), (520, 900, 'purple'), (950, 1390, 'teal'), (120, 860, 'amber'))
    free = lambda x, y: all(math.hypot(x - at[0], (y - at[1]) * 1.4) > 260 for at in lakes) and all(math.dist((x, y), at[:2]) > 150 for at in camps)
    for x, y in sorted(((r.randrange(1300), r.randrange(1650)) for _ in range(190)), key=lambda at: at[1]):
        if free(x, y):
            p.solid('M0-44L26-6H14L32 20H-32L-14-6H-26Z', r.choice(('pine', 'moss')), 'leaf', 6, at=(x, y, 0, r.uniform(1.2, 1.9)))
    for x, y, flag in camps:
        for dx, dy, k in ((-70, -30, 1), (64, -10, 1.1), (0, 34, 1.4)):
            p.solid('M0-60L58 36H-58Z', 'thatch', 'warm', 6, at=(x + dx, y + dy, 0, k)).fill('M0-10L18 36H-18Z', INK, at=(x + dx, y + dy, 0, k))
        p.line(f'M{x + 40} {y - 20}V{y - 190}', INK, 12).solid('M0 0H84L64 26L84 52H0Z', flag, 'warm', 7, at=(x + 44, y - 186, 0, 1.1))
    p.save()


def parts():
    panel('Tribe_Btn_Normal', '#FFFFFF', '#E2CAA0')
    panel('Tribe_Member_Panel_User', '#D9FBF6', '#3E9F8C')
    button('Tribe_Main_Btn_Blue', 'B', 30)
    button('Tribe_Intro_Btn_Disable', 'Gray', 30)
    # Without an edge, or it would look like a button.
    for name, face in (('Blue', 'B'), ('Yellow', 'Y')):
        panel(f'Tribe_Tag_{name}', FACES[face][1], FACES[face][1], 24, 0)


def make():
    for draw in (roles, gifts, log, waiting, creatures, fields, backdrop, parts):
        draw()
