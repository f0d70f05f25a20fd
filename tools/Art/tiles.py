"""The game of tiles: a tile, its twenty pictures, the tray and the clearing where all of it lies."""
import random

import items
import plants
from kit import Picture, box, ellipse, star
from marks import MARKS, petals

DARK = '#42281F'


def mark(name, material, k=3.1, at=None, ink=None, accent='cream'):
    """A mark of the skins, grown up."""
    x, y = at or (128, 226)
    spot = (x, y, 0, k)

    def draw(p):
        for kind, d in MARKS[name]:
            if kind == 'l':
                p.line(d, ink or DARK, 8, spot, .6)
            elif kind == 'f':
                p.fill(d, '#FFFFFF', .85, spot)
            else:
                p.solid(d, accent if kind == 'a' else material, ink, at=spot)
    return draw


def egg(p):
    from kit import egg as oval
    p.define(f'    <clipPath id="egg"><path d="{oval(128, 130, 76, 98)}"/></clipPath>')
    p.solid(oval(128, 130, 76, 98), 'cream')
    p.group(clip='egg').fill('M30 138L60 112L94 140L128 112L162 140L196 112L230 138V176L196 150L162 178L128 150L94 178L60 150L30 176Z', 'teal').end()
    p.line(oval(128, 130, 76, 98), 'warm', 11)


def berries(p):
    p.solid('M128 92C150 40 196 30 220 44C206 86 166 98 128 92Z', 'leaf')
    for x, y, r in ((84, 128, 42), (168, 136, 42), (126, 186, 46)):
        p.solid(ellipse(x, y, r), 'blue', 'cold').fill(ellipse(x - 14, y - 14, 9, 7), '#FFFFFF', .8)


def flower(p):
    at = (128, 128, 0, 1)
    p.solid(petals(6, 58, 40, 0), 'pink', 'purple', w=20, up=(0, 0), down=(0, 0), at=at)
    p.fill(petals(6, 58, 36, 0), 'pink', at=at).fill(petals(6, 66, 15, 0), '#FFFFFF', .45, at)
    p.solid(ellipse(128, 128, 36), 'gold')


def shell(p):
    p.solid('M42 196C20 110 70 36 140 38C206 40 236 100 214 150C196 190 146 200 118 172L96 214Z', 'shellfish')
    p.line('M96 206C70 150 90 84 140 84C176 84 192 116 178 140C164 162 134 158 132 136C132 122 146 116 154 124', DARK, 10)


def drop(p):
    p.solid('M128 28C160 84 204 120 204 162C204 206 170 232 128 232C86 232 52 206 52 162C52 120 96 84 128 28Z', 'ice')
    p.fill('M76 160C78 132 94 116 104 118C112 124 98 138 98 164C96 182 76 180 76 160Z', '#FFFFFF', .9)


def tree(p):
    p.solid(box(108, 180, 40, 52, 8), 'wood')
    for y, w in ((196, 86), (144, 70), (96, 52)):
        p.solid(f'M128 {y - 78}L{128 + w} {y}C{128 + w * .4} {y + 18} {128 - w * .4} {y + 18} {128 - w} {y}Z', 'pine')


def foot(p):
    p.solid('M76 166C72 124 104 104 128 104C152 104 184 124 180 166C176 214 80 214 76 166Z', 'mud')
    for x, y, rx, ry, turn in ((60, 104, 23, 32, -24), (104, 66, 24, 34, -6), (152, 66, 24, 34, 6), (196, 104, 23, 32, 24)):
        p.solid(ellipse(0, 0, rx, ry), 'mud', at=(x, y, turn, 1))


def comb(p):
    p.solid('M128 26L216 76V180L128 230L40 180V76Z', 'amber')
    p.line('M128 74L174 101V155L128 182L82 155V101Z', '#FFF0B0', 12)


PICTURES = [
    lambda p: items.ham(p), egg, mark('leaf', 'leaf', 3.4), lambda p: items.gem(p, 'purple', 'purple', (128, 132, 0, 1.08)),
    lambda p: items.heart(p), lambda p: items.bone(p, at=(128, 128, -40, 1.02)), mark('flame', 'fire', 2.9, (118, 222), 'fire'),
    lambda p: plants.mushroom(p, 128, 226, 1.16, 'teal'), lambda p: p.solid(star(128, 136, 108, 52), 'gold'),
    mark('fish', 'blue', 3.2, (128, 230), 'cold'), mark('acorn', 'hide', 3.1, (128, 224), accent='wood'), mark('moon', 'night', 3, (140, 222), 'cold'),
    mark('feather', 'red', 3.1, (128, 226), 'fire'), berries, flower, foot, shell, drop, tree, comb,
]


def pictures():
    for number, draw in enumerate(PICTURES, 1):
        p = Picture(f'adventure/TT_Icon-{number}', 'icon', ppu=232)
        draw(p)
        p.save()


def packs():
    """What the event's shop sells together."""
    def put(p, draw, x, y, k, turn=0):
        p.group((x, y, turn, k))
        p.group((-128, -128))
        draw(p)
        return p.end().end()

    def coin(p):
        items.coin(p, 'gold').fill(items.SILHOUETTE, '#B86A18', at=(46, 49, 0, .31)).fill(ellipse(165, 104, 9, 11), '#FFE27A')

    def ticket(p):
        p.solid('M24 68H232V106C208 108 208 148 232 150V188H24V150C48 148 48 108 24 106Z', 'gold', up=(-4, -12), down=(3, 7)).solid(star(128, 130, 36, 17), 'amber', w=7)

    def back(p):
        p.solid('M60 124L132 60V98C190 98 214 140 196 204C182 168 164 154 132 154V190Z', 'green', 'leaf')

    p = Picture('adventure/HelperPack', 'icon')
    put(put(put(p, back, 84, 84, .66), lambda q: items.arrows(q, 'blue', 'cold'), 180, 92, .6), items.hammer, 128, 174, .68).save()
    p = Picture('adventure/GoldCoinPack', 'icon')
    put(put(put(p, coin, 90, 92, .72), coin, 160, 112, .72), items.hammer, 132, 182, .62).save()
    p = Picture('adventure/CoinAndTicket', 'icon')
    put(put(p, ticket, 146, 92, .82, -14), coin, 104, 160, .78).save()


def tile():
    # 0.95 by 1.1 of the board at two thirds, and a little less, so that a dark seam is left.
    p = Picture('adventure/TT_Tile', 'object', (224, 264), (112, 122), 160)
    p.fill(box(2, 10, 220, 252, 38), '#2A1A3A', .35)
    p.solid(box(5, 5, 214, 250, 36), ('#C99A62', '#A87848', '#C99A62'), w=8, up=(0, 0), down=(0, 0))
    return p.solid(box(9, 9, 206, 222, 32), ('#FFF6E0', '#EFD9B4', '#FFFFFF'), w=0, up=(0, -6), down=(0, 6)).save()


def tray():
    p = Picture('adventure/TT_Tray', 'object', (1140, 236), (570, 118), 111)
    p.fill(box(6, 12, 1128, 220, 46), '#2A1A3A', .4).solid(box(8, 8, 1124, 212, 44), 'wood', w=9, up=(0, -8), down=(0, 6))
    for i in range(7):
        p.solid(box(42 + i * 151, 32, 146, 164, 22), ('#6A4530', '#4C2F22', '#6A4530'), w=0, up=(0, 8), down=(0, 0))
    return p.save()


def clearing():
    """A forest floor in the evening: calm in the middle, so that the tiles stand out."""
    random.seed(7)
    p = Picture('adventure/TT_Clearing', 'object', (1600, 2800), (800, 1400), 100)
    p.gradient('floor', (0, '#2E5A5C'), (.45, '#3F7A62'), (1, '#2B4E4A')).fill(box(0, 0, 1600, 2800), '#3F7A62').add(f'  <path fill="url(#floor)" d="{box(0, 0, 1600, 2800)}"/>')
    p.glow(800, 1150, 760, 1050, '#8CCB7A', .5)
    for _ in range(90):
        x, y = random.randint(40, 1560), random.randint(60, 2740)
        p.fill('M0 0C-4-20-14-30-24-34C-14-16-10-8-8 0ZM2 0C2-24 8-40 16-48C18-28 14-12 12 0Z', random.choice(('#5E9C70', '#2F6456')), .55, (x, y, 0, random.choice((1, 1.4, 1.8))))
    for side in (0, 1):
        for y in range(80, 2800, 190):
            x = random.randint(180, 300)
            for turn in (-50, -18, 16, 48):
                plants.frond(p, 1600 - x if side else x, y + 90, turn + (-40 if side else 40), random.uniform(1.1, 1.7), random.choice(('pine', 'leaf', 'moss')))
    return p.save()


def make():
    pictures()
    packs()
    tile()
    tray()
    clearing()
