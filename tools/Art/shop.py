"""What stands in the shops: the one who peers out of them, and the skull that gives something for bones."""
import eggs
from home import bone
from items import flask, gem
from kit import Picture, box, ellipse, place
from packages import basket, put
from signs import horned_skull, sack


def eye():
    p = Picture('shop/PeeringEye', size=(150, 150))
    p.fill(ellipse(75, 75, 66, 62), '#FFD85A').fill(ellipse(75, 84, 50, 46), '#FFB02E')
    p.fill(ellipse(75, 75, 16, 50), '#2E1B12').fill(ellipse(58, 48, 11), '#FFFFFF').save()


def teeth(p, xs, y, up):
    for i, x in enumerate(xs):
        long = 40 + (i % 2) * 16
        p.solid(f'M{x - 17} {y}H{x + 17}L{x + 3} {y - long if up else y + long}Z', 'cream', w=7)


def lower_jaw(p):
    teeth(p, (236, 300, 362, 420), 376, True)
    p.solid('M92 300C130 290 152 320 160 352C240 372 360 372 452 344C476 342 480 376 462 400C430 440 200 452 122 414C84 392 70 330 92 300Z', 'bone', up=(-4, -10), down=(3, 6))
    p.line('M150 392C220 410 330 408 400 390', '#CDB795', 8)


def upper_jaw(p):
    teeth(p, (248, 312, 374, 432), 300, False)
    for x, y, turn, size in ((108, 176, -34, 1), (152, 118, -16, 1.2), (222, 92, 4, 1.3)):
        p.solid('M-26 16L0-46L26 16Z', 'red', 'warm', at=(x, y, turn, size))
    p.solid('M88 318C44 262 62 148 168 112C262 82 320 128 362 168C420 176 478 214 480 270C482 306 458 318 430 312C340 300 232 306 176 330C140 346 106 340 88 318Z', 'bone', up=(-7, -14), down=(4, 8))
    p.fill(ellipse(232, 204, 46, 42), '#42281F').fill(ellipse(242, 208, 17), '#FFD23A').fill(ellipse(236, 201, 6), '#FFFFFF')
    p.fill(ellipse(0, 0, 15, 9), '#42281F', at=place(432, 228, 24)).line('M118 224C108 252 114 276 130 290M152 168L176 184L170 204', '#CDB795', 8)


def skull():
    """In two pieces on one canvas: the upper jaw turns around (120, 316)."""
    for name, pieces in dict(OldSkull=(lower_jaw, upper_jaw), OldSkull_Top=(upper_jaw,), OldSkull_Bottom=(lower_jaw,)).items():
        p = Picture('shop/' + name)
        for piece in pieces:
            piece(p)
        p.save()


def packs():
    """The more bones, the more there is to see."""
    heaps = (
        ((170, 330, -24), (330, 340, 18), (250, 296, 4)),
        ((140, 350, -20), (352, 354, 22), (250, 340, 0), (196, 276, -32), (310, 280, 26), (252, 222, 6)),
        ((96, 372, -14), (410, 374, 16), (196, 366, 8), (316, 368, -10), (150, 300, -30), (356, 304, 30), (254, 300, 0), (206, 236, -36), (306, 238, 32), (256, 176, 4)),
    )
    for name, material in (('BonePack', 'bone'), ('GoldBonePack', 'gold')):
        for size, heap in enumerate(heaps + heaps[1:]):
            p = Picture(f'shop/{name}_{size + 1}')
            p.shadow(256, 410, 150 + size * 18, 34)
            if size > 2:
                for x, y, k in ((150, 250, 1.5), (366, 246, 1.5), (258, 190, 1.8))[:2 if size == 3 else 3]:
                    sack(p, (x, y, 0, k))
            for x, y, turn in heap:
                bone(p, x, y, turn, 1.15 if size > 2 else 1.3, material)
            p.save()


# Where the pieces of a heap lie, the hindmost first: across, down, turn, size. A basket stands in front of the last ones.
HEAPS = (
    ((168, 318, -16, 232), (344, 318, 14, 232), (256, 216, 4, 232)),
    ((256, 176, 8, 206), (166, 246, -18, 206), (350, 246, 16, 206), (108, 340, -8, 206), (404, 340, 10, 206), (256, 344, 0, 206)),
    ((256, 122, 6, 204), (156, 176, -20, 204), (356, 176, 20, 204), (206, 236, -6, 204), (312, 236, 10, 204)),
    ((196, 88, -10, 190), (322, 92, 12, 190), (118, 168, -24, 190), (396, 168, 24, 190), (256, 156, 4, 190), (180, 226, -8, 190), (334, 226, 10, 190), (94, 400, -14, 160), (420, 400, 16, 160)),
    ((256, 62, 4, 180), (156, 100, -16, 180), (358, 100, 16, 180), (84, 178, -26, 180), (430, 178, 26, 180), (206, 164, -4, 180), (312, 164, 8, 180), (136, 236, -12, 180), (378, 236, 12, 180), (256, 236, 0, 180),
     (80, 386, -18, 156), (430, 386, 18, 156), (142, 424, 8, 156), (374, 424, -8, 156)),
)
# Of what there are heaps, and how many sizes.
HEAPED = dict(GoldenClaw=5, Gold_Coin=3, Dice_Icon=3, Bubble_Icon=2)


def heaps():
    """What is sold by the dozen. A single piece is its own icon."""
    for item, sizes in HEAPED.items():
        for size, heap in enumerate(HEAPS[:sizes]):
            p = Picture(f'shop/{item}_Heap_{size + 2}')
            p.shadow(248, 440 if size > 1 else 396 + size * 24, 150 + size * 22, 30)
            outside = [piece for piece in heap if size > 1 and piece[1] > 380]
            for piece in heap[:len(heap) - len(outside)]:
                put(p, item, *piece[:2], piece[3], piece[2])
            if size > 1:
                basket(p, 256, 262, 250 + size * 26, 178)
            for piece in outside:
                put(p, item, *piece[:2], piece[3], piece[2])
            p.save()


def shelves(name, order):
    """Goods in the dark, beside the pages of a shop. One stands next to the other."""
    p = Picture('shop/' + name, size=(1240, 2438))
    p.fill(box(0, 0, 1240, 2438), '#3A271C')

    def bottle(x, y, *colours, k=1.3):
        p.group((x - 128 * k, y - 226 * k, 0, k))
        flask(p, *colours)
        p.end()

    def egg(x, y, base, ink, deco, k=1.3):
        eggs.shell(p, base, ink, deco, (x - 128 * k, y - 234 * k, 0, k))

    def heap(x, y):
        for dx, dy, turn in ((-84, -34, -12), (84, -34, 14), (0, -42, 4), (-40, -94, 24), (48, -98, -22)):
            bone(p, x + dx, y + dy, turn, 1.3)

    pink, green, blue = ('#FF7FA0', '#FFB0C4', '#FFE0E8'), ('#5FC85A', '#9BE48A', '#E0FFD0'), ('#4FA6F0', '#8CCBFF', '#DDF2FF')
    a, b, c, d = boards = [490 * i for i in order]
    for y in boards:
        p.fill(box(0, y, 1240, 34), '#8A6042').fill(box(0, y, 1240, 10), '#B98A60').fill(box(0, y + 34, 1240, 26), '#2A1B13', .6)
    bottle(210, a, *pink)
    bottle(420, a, *blue, k=1.1)
    heap(760, a)
    egg(1050, a, '#FFE27A', 'warm', eggs.zigzag(120, '#FF8A5A'))
    egg(200, b, '#9FDDF5', 'cold', eggs.flakes)
    egg(420, b, '#F4E8CF', 'warm', eggs.freckles, 1.1)
    horned_skull(p, (720, b - 92, 0, 1.25))
    sack(p, (1040, b - 122, 0, 1.4))
    sack(p, (230, c - 112, 0, 1.25))
    gem(p, 'purple', 'purple', (500, c - 96, 0, 1.1))
    bottle(770, c, *green)
    bottle(980, c, *pink, k=1.1)
    heap(250, d)
    bottle(570, d, *blue)
    egg(800, d, '#B5E36A', 'leaf', eggs.dots('#5F9C3C', (92, 110, 18), (150, 90, 14), (170, 160, 20), (108, 180, 16)), 1.15)
    egg(1030, d, '#FF9CC8', 'purple', eggs.zigzag(120, '#9A6BE0'))
    for x, k in ((230, 1.7), (520, 1.4), (1010, 1.8)):
        sack(p, (x, 2438 - 88 * k, 0, k))
    for x in (0, 1206):
        p.fill(box(x, 0, 34, 2438), '#6B4A36')
    p.fill(box(0, 0, 1240, 2438), '#1F140E', .62).save()


def make():
    heaps()
    eye()
    shelves('Shop_Shelves_0', (1, 2, 3, 4))
    shelves('Shop_Shelves_1', (3, 1, 4, 2))
    skull()
    packs()
