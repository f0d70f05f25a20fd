"""What stands at home: nests and incubators of every level, food, tomb, ice box, crate, altar, raid gate.

200 pixels are one world unit. Levels add to what is there, they never replace it.
"""
import math
import random

from kit import MATERIALS, SPARK, Picture, ellipse, star

LEAF = 'M0 4C-20-8-22-36 0-56C22-36 20-8 0 4Z'
SHARD = 'M-20 8L-24-34L0-80L22-38L18 8Z'
RUNES = ('M-9-8C-6 0-6 4-8 10M0-11C3-3 3 3 1 11M9-8C12 0 12 4 10 10', 'M8 6C-2 14-14 4-9-5C-4-13 10-11 8-2C6 4-2 3-1-2', 'M-11 6C-6-14 6-14 11 6M0 4V5')


def strands(p, cx, cy, rx, ry, start, end, count, length, colours, seed, wobble=.5, tilt=1):
    """Straw laid along a ring, in one path for each colour and weight. Seen at a tilt, what points away is shorter."""
    r = random.Random(seed)
    found = {}
    for i in range(count):
        a = math.radians(start + (end - start) * (i + .5) / count + r.uniform(-2, 2))
        x, y = cx + rx * math.cos(a), cy + ry * math.sin(a)
        tx, ty = -rx * math.sin(a), ry * math.cos(a)
        k = math.hypot(tx, ty) * r.choice((-1, 1))
        tx, ty, lift = tx / k * length / 2, ty / k * length / 2 * tilt, r.uniform(-wobble, wobble) * length * .5
        found.setdefault((r.choice(colours), r.choice((5, 6, 7))), []).append(
            f'M{x - tx:.0f} {y - ty - lift * .3:.0f}Q{x:.0f} {y - 5:.0f} {x + tx:.0f} {y + ty + lift:.0f}')
    for (c, w), paths in sorted(found.items()):
        p.line(''.join(paths), c, w)


def crystal(p, x, y, turn, k, material='teal', ink='cold', w=7):
    at = (x, y, turn, k)
    p.solid(SHARD, material, ink, w, (0, 0), (0, 0), at=at)
    return p.fill('M-20 6L-20-33L0-74L-2-30L-3 6Z', MATERIALS[material][2], .8, at)


def boulder(p, x, y, rx, material='stone', ry=34):
    h = ry / 34
    p.solid(f'M{x - rx} {y + 6 * h:.0f}C{x - rx} {y - 26 * h:.0f} {x - rx * .5:.0f} {y - ry} {x} {y - ry}C{x + rx * .6:.0f} {y - ry} {x + rx} {y - 22 * h:.0f} {x + rx} {y + 8 * h:.0f}'
            f'C{x + rx} {y + 28 * h:.0f} {x + rx * .5:.0f} {y + ry} {x} {y + ry}C{x - rx * .6:.0f} {y + ry} {x - rx} {y + 28 * h:.0f} {x - rx} {y + 6 * h:.0f}Z', material, w=7, up=(-6, -13), down=(4, 7))


def flame(p, x, y, k, turn=0):
    at = (x, y, turn, k)
    p.solid('M-16 8C-30-14-14-30-14-50C-2-44 2-34 2-26C10-36 10-52 4-68C26-52 34-18 16 8Z', 'fire', w=6, up=(0, -4), down=(0, 0), at=at)
    return p.fill('M-8 6C-14-8-4-16-4-28C4-22 6-14 6-10C10-16 12-22 10-32C20-18 18-4 8 6Z', '#FFE27A', at=at)


def flower(p, x, y, r, petals, w=4, heart='#E89A2A'):
    d = ''.join(ellipse(x + r * math.cos(a), y + r * math.sin(a), r * .78) for a in (i * math.tau / 5 for i in range(5)))
    return p.line(d, 'warm', w * 2).fill(d, petals).fill(ellipse(x, y, r * .66), heart)


def bowl(p):
    p.solid('M36 312C40 250 150 222 256 222C362 222 472 250 476 312C478 376 380 424 256 424C132 424 34 376 36 312Z', 'thatch', w=8, up=(-10, -26), down=(6, 12))
    base, shade, light = MATERIALS['thatch']
    strands(p, 256, 346, 206, 62, 8, 172, 22, 74, (shade, shade, light, light, base), 3)
    p.solid(ellipse(256, 296, 168, 52), ('#A8713A', '#7A4B2C', '#7A4B2C'), w=6, up=(0, 14), down=(0, 0))
    strands(p, 256, 300, 120, 32, 0, 360, 16, 60, ('#BC843B', '#CF9A4C', '#91602F'), 5)
    strands(p, 256, 300, 192, 66, 150, 390, 18, 58, (light, shade, base), 9)
    for x, y, a in ((52, 330, -28), (462, 336, 24), (120, 398, -14), (398, 396, 12), (250, 420, 4)):
        p.line('M-26 0q26-8 52 4', 'warm', 11, (x, y, a)).line('M-26 0q26-8 52 4', light, 5, (x, y, a))


def ring(count, rx, ry, start=0, end=360, cx=256, cy=300):
    for i in range(count):
        a = math.radians(start + (end - start) * (i + .5) / count)
        yield cx + rx * math.cos(a), cy + ry * math.sin(a), math.degrees(a)


def nest(p, level):
    """Its shadow is a picture of its own. The egg stands 80 pixels below the middle."""
    if level >= 9:
        p.glow(256, 176, 236, 176, '#FFF0A8' if level < 10 else '#FFC46A', .9)
    if level >= 10:
        for x, turn, k in ((92, -34, 1.3), (146, -20, 1.6), (366, 20, 1.6), (420, 34, 1.3), (206, -8, 1.7), (306, 8, 1.7)):
            flame(p, x, 214, k, turn)
    if level >= 8:
        for flip in (False, True):
            at = (256 + (138 if flip else -138), 212, 0, 1.1, not flip)
            p.solid('M-20 30C40 26 84-10 96-76C74-70 64-62 58-52C58-68 52-84 42-96C30-84 24-72 22-60C14-72 4-78-8-82C-14-60-24-10-20 30Z', 'metal', w=7, at=at).line('M-8 16C20 10 50-12 66-36M-8 2C10-10 26-34 32-60', 'cold', 5, at)
    if level >= 5:
        for x, y, turn, k in ((120, 236, -26, .9), (158, 220, -12, 1.25), (354, 220, 12, 1.25), (392, 236, 26, .9)):
            crystal(p, x, y, turn, k)
    if level >= 4:
        for flip in (False, True):
            p.solid('M40 330C20 210 90 110 214 92C226 92 230 106 218 112C130 134 84 214 92 320Z', 'bone' if level < 10 else 'gold', w=7, up=(-6, -4), down=(4, 5), at=(512, 0, 0, 1, True) if flip else (0, 0))
    if level >= 6:
        for x, y, c in ((74, 206, '#FF8FA8'), (104, 162, '#FFFFFF'), (146, 130, '#FFD75A'), (438, 206, '#FF8FA8'), (408, 162, '#FFFFFF'), (366, 130, '#FFD75A')):
            flower(p, x, y, 10, c)
    if level >= 9:
        p.solid(star(256, 88, 74, 44, 12), 'gold', w=7, up=(-5, -8), down=(3, 5))
    if level >= 5:
        p.solid('M256 52L288 88L256 130L224 88Z', 'gold', w=7, up=(-5, -8), down=(3, 5)).solid('M256 70L274 90L256 114L238 90Z', 'red', w=5, up=(-4, -6), down=(0, 0))
    elif level == 4:
        p.solid('M226 70C232 52 280 52 286 70L276 118H236Z', 'bone', w=7)
    if level >= 2:
        for x, y, a in ring(9, 206, 70, 196, 344):
            p.solid(LEAF, 'leaf', w=6, at=(x, y, a + 90 + (a - 270) * .1, .9))
    bowl(p)
    if level >= 1:
        for i, (x, y, a) in enumerate(ring(12, 198, 74, -6, 186, cy=318)):
            tilt = -(x - 256) * .16 + (24 if i % 2 else -20)
            p.line('M-40 0C-14-8 14 6 40-2M12 2L26-16', 'warm', 20 if i % 2 else 18, (x, y, tilt)).line('M-40 0C-14-8 14 6 40-2M12 2L26-16', '#A9713F' if i % 2 else '#CC9760', 9, (x, y, tilt))
    if level >= 2:
        for x, y, turn in ((50, 322, -56), (66, 350, -96), (462, 322, 56), (446, 350, 96), (118, 390, -130), (394, 390, 130)):
            p.solid(LEAF, 'moss' if turn % 4 else 'leaf', w=6, at=(x, y, turn, .8))
    if level >= 3:
        for x, y, rx in ((44, 356, 38), (468, 356, 38), (90, 400, 46), (422, 400, 46), (164, 428, 50), (348, 428, 50), (256, 438, 54)):
            boulder(p, x, y, rx)
    if level >= 7:
        for i, (x, y) in enumerate(((90, 400), (164, 428), (348, 428), (422, 400))):
            p.line(RUNES[i % 3], '#8AF5E4', 5, (x, y, 0, 1.3))
    if level >= 5:
        p.solid('M256 404L280 434L256 466L232 434Z', 'gold', w=7, up=(-5, -8), down=(3, 5)).solid('M256 418L268 434L256 450L244 434Z', 'red', w=4, up=(-3, -5), down=(0, 0))
    if level >= 10:
        for x, y, k in ((60, 130, 1), (452, 120, .9), (180, 40, .7), (340, 44, .8)):
            p.fill(SPARK, '#FFFFFF', at=(x, y, 0, k))
    return p


def warm_bed(p, cy):
    """The eggs lie on this, up to 24 of them, so it has no hollows of its own."""
    p.solid(ellipse(256, cy, 206, 64), ('#E9B866', '#C47A3C', '#FFE3A0'), w=7, up=(0, 12), down=(0, 0))
    strands(p, 256, cy + 4, 150, 38, 0, 360, 20, 44, ('#F8DC92', '#D99A4C', '#FFE9B0'), 8, tilt=.4)
    strands(p, 256, cy + 4, 80, 20, 0, 360, 9, 40, ('#F8DC92', '#D99A4C'), 12, tilt=.4)


def incubator(p, level):
    """From level 1 on the bed of the eggs lies 92 pixels higher."""
    if level == 0:
        p.shadow(256, 396, 240, 74)
        for x, y, a in ring(7, 214, 70, 190, 350, cy=380):
            boulder(p, round(x), round(y), 34, 'clay', 24)
        warm_bed(p, 382)
        for x, y, a in ring(8, 216, 66, -6, 186, cy=390):
            boulder(p, round(x), round(y), 36, 'clay', 25)
        return p
    if level >= 7:
        p.glow(256, 230, 250, 170, '#FFC46A', .95)
    p.shadow(256, 430, 236, 58)
    if level >= 5:
        for flip in (False, True):
            p.solid('M24 300C-8 214 44 130 132 112C142 112 144 124 134 128C84 148 62 206 82 286Z', 'bone', w=7, up=(-6, -4), down=(4, 5), at=(512, 0, 0, 1, True) if flip else (0, 0))
    if level >= 6:
        for x, turn, k in ((150, -14, 1.7), (204, -6, 2), (308, 6, 2), (362, 14, 1.7), (256, 0, 2.3)):
            flame(p, x, 240, k, turn)
    if level >= 4:
        for x, turn, k in ((76, -24, 1), (116, -12, 1.35), (396, 12, 1.35), (436, 24, 1)):
            crystal(p, x, 252, turn, k)
    p.solid('M30 300C36 240 140 214 256 214C372 214 476 240 482 300C486 360 470 410 440 432C380 462 132 462 72 432C42 410 26 360 30 300Z', 'clay', w=8, up=(-10, -24), down=(6, 12))
    warm_bed(p, 290)
    if level >= 3:
        p.solid('M30 322C90 386 422 386 482 322L480 348C422 414 90 414 32 348Z', 'metal' if level < 7 else 'gold', 'warm', 7, (-3, -9), (2, 5))
    if level >= 2:
        for i, x in enumerate((92, 174, 256, 338, 420)):
            y = (384, 404, 411, 404, 384)[i]
            p.solid(f'M{x - 24} {y - 14}L{x} {y - 34}L{x + 24} {y - 14}L{x + 16} {y + 20}L{x - 16} {y + 20}Z', 'stone', w=6, up=(-4, -8), down=(3, 5))
            if level >= 4:
                p.solid(f'M{x} {y - 20}l11 14l-11 18l-11-18Z', 'teal', w=4, up=(-2, -4), down=(0, 0))
            else:
                p.line(f'M{x - 7} {y - 8}L{x + 6} {y}L{x - 5} {y + 8}', '#FFC25A', 5)
    else:
        for x, y in ((92, 376), (174, 400), (256, 408), (338, 400), (420, 376)):
            p.fill(f'M{x - 14} {y + 16}C{x - 14} {y - 14} {x + 14} {y - 14} {x + 14} {y + 16}Z', '#5A2A22').fill(f'M{x - 8} {y + 16}C{x - 8} {y - 4} {x + 8} {y - 4} {x + 8} {y + 16}Z', '#FFB84A')
    if level >= 7:
        p.solid(star(256, 372, 40, 25, 10), 'gold', 'warm', 7).solid(ellipse(256, 372, 13), 'red', w=5, up=(-3, -4), down=(0, 0))
    return p


def slab(p, material='stone'):
    p.shadow(256, 420, 222, 58)
    p.solid('M44 334L92 288L404 280L470 322L474 376L424 428L108 434L46 392Z', material, w=8, up=(-6, -44), down=(4, 7)).line('M44 338L108 378L424 372L470 326M108 380L110 428', 'stone', 5)
    for x, y in ((70, 404), (446, 398), (300, 428)):
        p.solid(f'M{x - 24} {y + 20}C{x - 30} {y - 4} {x - 12} {y - 18} {x} {y - 18}C{x + 16} {y - 18} {x + 28} {y} {x + 22} {y + 20}Z', 'moss', w=5, up=(-4, -8), down=(2, 4))


def bone(p, x, y, turn, k=1, material='bone'):
    p.solid('M-44-9C-58-30-84-18-76 0C-84 18-58 30-44 9L44 9C58 30 84 18 76 0C84-18 58-30 44-9Z', material, w=6, up=(0, -8), down=(0, 4), at=(x, y, turn, k))


def ham(p, x, y, turn, k=1):
    at = (x, y, turn, k)
    p.solid('M44-8L80-12C86-30 108-24 104-6C116 6 102 24 88 14L46 12Z', 'bone', w=6, up=(0, -7), down=(0, 4), at=at)
    p.solid('M-70 2C-74-40-30-60 6-52C40-46 60-22 58 2C56 28 26 50-8 48C-44 48-68 30-70 2Z', 'meat', w=6, up=(-5, -13), down=(4, 8), at=at)
    p.fill('M-48-14C-42-32-22-40-6-38C0-36 0-30-6-28C-22-26-32-18-38-6C-42 0-50-4-48-14Z', '#FFFFFF', .75, at)


def berries(p, *places):
    for x, y in places:
        p.solid(ellipse(x, y, 25), 'purple', w=6, up=(-5, -8), down=(3, 5)).fill(ellipse(x - 8, y - 9, 5, 4), '#FFFFFF', .85)


def meal(p):
    ham(p, 320, 268, -24)
    ham(p, 176, 276, 196)
    berries(p, (256, 226), (216, 222), (238, 190))
    ham(p, 250, 312, -6, 1.12)
    p.solid('M366 344C350 318 376 296 400 312C428 300 446 326 430 346C420 362 378 362 366 344Z', 'leaf', w=6, up=(-4, -7), down=(2, 4))


def food():
    p = Picture('HomeSkinMain/Main_Food_1_512-0', ground=(256, 370))
    slab(p)
    meal(p)
    p.save()
    p = Picture('HomeSkinMain/Main_Food_1_512-1', ground=(256, 370))
    slab(p)
    bone(p, 220, 332, -12, .8)
    bone(p, 336, 320, 24, .62)
    p.fill(ellipse(150, 336, 7, 4) + ellipse(276, 354, 6, 4), '#7C7690').save()


SKULL = 'M200 218C200 178 234 158 268 162C298 166 312 186 314 210C326 220 324 238 310 242C288 250 262 252 246 252C218 252 200 240 200 218Z'


def tomb(dead):
    p = Picture('HomeSkinMain/Main_Tomb_1' + ('-1' if dead else ''), ground=(256, 420))
    if dead:
        p.glow(256, 220, 220, 220, '#9CFFF0', .8)
    p.shadow(256, 430, 190, 46)
    p.solid('M92 436C76 404 110 386 256 384C402 386 436 404 420 436C380 458 132 458 92 436Z', 'moss', w=8, up=(-6, -16), down=(4, 8))
    p.solid('M142 410L150 190C154 110 204 72 256 72C312 72 360 112 364 190L372 410C330 424 184 424 142 410Z', 'stone', w=9, up=(-16, -16), down=(9, 10))
    p.fill('M196 214C196 170 232 150 268 154C300 158 316 180 318 204C332 214 332 238 314 246C290 256 262 258 244 258C214 258 196 240 196 214Z', '#6A6380').fill(SKULL, '#EDE6DA' if not dead else '#D8FFF6')
    p.fill(ellipse(272, 206, 17, 20) + ellipse(308, 220, 4, 5), '#4A435E').line('M314 240L262 242M300 236v12M286 238v12M272 238v12', '#4A435E', 4)
    if dead:
        p.fill(ellipse(274, 208, 9, 11), '#5CF0DC')
    p.line('M206 296H306M222 322H290', '#6A6380' if not dead else '#1E8894', 9).line('M206 299H306M222 325H290', '#D2CFDB' if not dead else '#8AF5E4', 3)
    p.line('M340 130L322 156L334 176M158 352L182 340L190 356', 'stone', 5)
    p.solid('M132 420C118 392 140 372 160 384C176 366 204 380 198 404C206 418 196 428 186 428L146 430Z', 'leaf', w=7, up=(-4, -8), down=(3, 5))
    if dead:
        for x, y, h in ((346, 420, 34), (382, 428, 24), (314, 430, 20)):
            p.solid(f'M{x - 10} {y}V{y - h}H{x + 10}V{y}Z', 'cream', 'warm', 6).fill(f'M{x} {y - h - 24}C{x + 12} {y - h - 8} {x + 6} {y - h - 2} {x} {y - h - 2}C{x - 6} {y - h - 2} {x - 12} {y - h - 8} {x} {y - h - 24}Z', '#FFC24A')
    else:
        for x, y, c in ((352, 402, '#FF8FA8'), (388, 416, '#FFD75A'), (322, 420, '#FFFFFF')):
            p.line(f'M{x} {y + 18}V{y}', 'leaf', 6)
            flower(p, x, y, 9, c, 3.5)
    p.save()


def ghost():
    p = Picture('home/Tomb_Ghost', 'small')
    p.glow(128, 128, 118, 118, '#9CFFF0', .6)
    p.solid('M128 40C176 40 198 78 196 122C196 160 208 176 216 200C196 208 184 194 172 188C162 204 146 206 134 192C122 206 104 206 96 190C82 200 62 206 44 190C62 172 60 150 60 122C58 78 82 40 128 40Z', ('#E9FFFA', '#A4E4DC', '#FFFFFF'), 'cold')
    p.line('M100 118C106 126 118 126 124 118M146 118C152 126 164 126 170 118M126 142C132 150 142 150 148 142', 'cold', 7).fill(ellipse(92, 138, 10, 6) + ellipse(178, 138, 10, 6), '#FF9DB0', .6).save()


def cloud_bed():
    """Whoever waits to come back lies on it."""
    p = Picture('home/Cloud_Bed', size=(620, 200))
    p.fill('M96 184C34 188 10 150 34 120C44 92 82 84 108 96C124 54 190 44 224 74C262 32 350 34 380 72C420 46 480 58 498 98C540 84 588 104 590 140C596 172 566 190 524 184Z', '#FFFFFF')
    p.fill('M34 120C20 154 60 172 110 164C170 186 240 172 300 174C380 184 440 170 500 166C556 172 594 160 590 140C596 172 566 190 524 184H96C34 188 10 150 34 120Z', '#DCE7FB').save()


def ice_box():
    p = Picture('HomeSkinMain/Main_Icebox_1', ground=(256, 400))
    p.shadow(256, 424, 200, 50)
    p.solid('M64 426C48 396 84 380 140 384L380 384C436 382 464 398 446 426C400 452 110 452 64 426Z', 'snow', w=8, up=(-5, -14), down=(3, 7))
    p.solid('M92 200L420 200L412 412L100 412Z', 'ice', w=9, up=(-14, -14), down=(9, 8))
    p.fill('M178 372C170 330 186 300 214 290C204 256 226 226 262 226C300 226 322 252 320 280C336 288 336 306 318 312C308 318 298 318 296 324C312 346 310 366 302 378Z', '#3F86BE', .55).fill(ellipse(290, 266, 9, 11), '#E6FAFF')
    p.fill('M112 232L176 232L130 384L114 384Z', '#FFFFFF', .45).fill('M196 232L214 232L164 390L148 390Z', '#FFFFFF', .4)
    p.solid('M70 202C60 150 84 112 132 110C160 76 216 76 244 96C286 66 350 78 370 110C424 106 452 148 442 202C440 226 420 228 414 210C408 240 380 240 374 212C366 224 352 224 346 210C340 258 306 256 302 212'
            'C284 222 262 222 250 210C244 232 222 234 216 212C204 222 178 222 172 210C166 246 136 244 130 212C122 226 74 232 70 202Z', 'snow', w=9, up=(-6, -30), down=(6, 10))
    p.solid('M230 176L256 150L282 176L256 204Z', 'teal', w=7, up=(-4, -6), down=(0, 0)).save()


def crate():
    """Two pictures with room for the goods between them. The gauge sits on the front, at 256 384."""
    p = Picture('HomeSkinMain/Main_DailySupply_1-0', ground=(256, 420))
    p.shadow(256, 424, 190, 50)
    p.line('M140 250C120 150 180 96 256 96C332 96 392 150 372 250', 'warm', 20).line('M140 250C120 150 180 96 256 96C332 96 392 150 372 250', '#CC9760', 8)
    p.solid('M256 66C236 36 196 30 164 44C190 52 204 66 212 84C228 78 242 78 256 86C270 78 284 78 300 84C308 66 322 52 348 44C316 30 276 36 256 66Z', 'blue', 'cold', 7)
    p.solid('M92 262L124 220H388L420 262L410 330H102Z', 'wood', w=8, up=(0, -16)).fill('M112 264L136 232H376L400 264L392 330H120Z', '#5A3424').save()
    p = Picture('HomeSkinMain/Main_DailySupply_1-1', ground=(256, 420))
    p.solid('M84 258H428L414 430C360 444 152 444 98 430Z', 'wood', w=9, up=(-10, -14), down=(6, 8)).line('M90 316H422M96 372H416', 'warm', 6).line('M160 270V306M320 328V364M220 328V362M360 270V306', '#7A4C30', 5)
    for x in (112, 362):
        p.solid(f'M{x} 252H{x + 38}L{x + 36} 442H{x + 2}Z', 'metal', 'warm', 7)
        for y in (276, 346, 418):
            p.fill(ellipse(x + 19, y, 5), '#42281F')
    p.solid('M74 240H438V274H74Z', 'hide', w=8, up=(-4, -12), down=(3, 5))
    p.solid('M206 276H306V340L256 366L206 340Z', 'blue', 'cold', 7).fill('M222 308C232 292 248 292 256 306C264 292 280 292 290 308C276 304 268 310 256 326C244 310 236 304 222 308Z', '#FFFFFF').save()
    p = Picture('home/DailySupply_Gauge', size=(256, 64))
    p.solid('M32 8H224A24 24 0 0 1 224 56H32A24 24 0 0 1 32 8Z', ('#6B4A36', '#50341F', '#6B4A36'), w=8, up=(0, 8), down=(0, 0)).save()
    p = Picture('home/DailySupply_Gauge_Fill', size=(256, 64))
    p.fill('M32 14H224A18 18 0 0 1 224 50H32A18 18 0 0 1 32 14Z', '#FFC02E').fill('M34 18H222A8 8 0 0 1 222 28H34A8 8 0 0 1 34 18Z', '#FFE27A').save()


def pedestal(p, material='stone', under='darkstone'):
    p.shadow(256, 438, 222, 50)
    p.solid('M40 400L96 366L416 366L472 400L466 446L46 446Z', under, w=8, up=(0, -40), down=(4, 7)).solid('M96 340L138 312L374 312L416 340L408 386L104 386Z', material, w=8, up=(0, -40), down=(4, 7))


def altar():
    p = Picture('home/Altar_Main', ground=(256, 420))
    pedestal(p)
    p.solid('M160 330C178 300 184 270 176 236L336 236C328 270 334 300 352 330Z', 'stone', w=8, up=(-16, 0), down=(6, 0)).solid('M140 206L372 206L356 248L156 248Z', 'stone', w=8, up=(0, -20), down=(3, 6))
    for i, x in enumerate((152, 204, 256, 308, 360)):
        p.line(RUNES[i % 3], '#8AF5E4', 5, (x, 350))
    p.glow(256, 120, 150, 120, '#9CFFF0')
    crystal(p, 256, 176, 0, 1.5)
    crystal(p, 178, 178, -14, .55, 'purple', 'purple')
    crystal(p, 334, 178, 14, .55, 'purple', 'purple')
    p.save()


def raid_gate():
    p = Picture('HomeSkinMain/Main_MBR_1', ground=(256, 420))
    p.shadow(256, 434, 222, 52)
    p.solid('M44 426C30 392 90 380 256 378C422 380 482 392 468 426C420 458 92 458 44 426Z', 'darkstone', w=8, up=(-5, -16), down=(4, 7))
    p.solid('M96 410C60 300 90 130 256 120C422 130 452 300 416 410Z', 'darkstone', w=9, up=(-14, -18), down=(8, 10))
    p.fill('M146 410C122 320 146 200 256 194C366 200 390 320 366 410Z', '#2A1238').glow(256, 320, 110, 118, '#B44CE0', .9)
    p.line('M256 238C330 250 336 360 262 366C206 362 204 284 258 286C292 292 288 334 262 332', '#E6B0FF', 11)
    for x, k, flip in ((186, 1, False), (326, 1, True)):
        p.solid('M0 0C-44-22-78-62-82-112C-52-92-20-84 14-76C24-46 18-18 0 0Z', 'bone', w=8, at=(x, 172, 0, k, flip))
    p.solid('M196 178C188 128 216 98 256 96C296 98 324 128 316 178C304 200 286 200 280 216H232C226 200 208 200 196 178Z', 'bone', w=8, up=(-7, -14), down=(5, 8))
    p.fill('M212 150C224 140 242 148 246 164C238 178 218 178 212 150ZM300 150C288 140 270 148 266 164C274 178 294 178 300 150Z', '#42281F').fill(ellipse(230, 162, 6) + ellipse(282, 162, 6), '#FFD23A').fill('M250 176L256 188L262 176Z', '#42281F').line('M242 202V214M256 202V216M270 202V214', 'warm', 5)
    for x, turn, k in ((72, -20, .9), (110, -6, .7), (440, 20, .9), (402, 6, .7)):
        crystal(p, x, 414, turn, k, 'purple', 'purple')
    p.save()


def shadows():
    """Flat shadows for whatever moves; code stretches them."""
    for name, c, opacity in (('Shadow', '#2A3A2A', .24), ('Shadow_Blue', '#2E7BE0', .5), ('Shadow_Red', '#E0362E', .5)):
        Picture('home/' + name, size=(240, 56)).fill(ellipse(120, 28, 118, 26), c, opacity).save()


def places():
    for name, sign in (('EmptyNest_Place', False), ('PlusNest_Place', True)):
        p = Picture('home/' + name, ground=(256, 330))
        p.fill(ellipse(256, 330, 190, 70), '#4A6A30', .22).add('  <ellipse cx="256" cy="330" rx="190" ry="70" fill="none" stroke="#FFFFFF" stroke-width="13" stroke-dasharray="34 26" stroke-linecap="round"/>')
        if sign:
            p.solid('M-20-62H20V-20H62V20H20V62H-20V20H-62V-20H-20Z', 'gold', w=10, at=(256, 300))
        p.save()


def relic(p, glow=''):
    """An old shell on a stone, at home and on the tribe map."""
    pedestal(p, 'stone', 'moss')
    if glow:
        p.glow(256, 190, 160, 150, glow)
    p.solid('M256 72C336 72 372 136 370 196C368 240 350 258 364 292C350 314 308 310 282 298C196 318 140 262 142 188C144 118 192 72 256 72Z', 'shellfish', w=9, up=(-9, -14), down=(6, 9))
    p.line('M282 296C326 280 338 240 326 202C314 156 266 140 230 158C194 178 194 226 226 242C254 256 286 238 280 208C276 188 250 188 246 206', 'warm', 8)
    p.line('M152 150L196 168M182 100L212 138M236 74L244 126M298 80L282 132M346 126L312 156M368 184L332 188M146 206L190 206M168 258L204 230', '#C46B3E', 6)
    return p


def landmarks():
    relic(Picture('home/Relic_Main', ground=(256, 420)), '#FFF0A8').save()
    p = Picture('home/BoneShop_Main', ground=(256, 420))
    p.shadow(256, 430, 210, 52)
    for x in (104, 384):
        p.solid(f'M{x} 190H{x + 26}L{x + 22} 420H{x + 4}Z', 'wood', w=8)
    p.solid('M84 330H428V424C380 440 132 440 84 424Z', 'wood', w=8, up=(-8, -14)).line('M90 376H422', 'warm', 6).solid('M70 300H442V340H70Z', 'hide', w=8, up=(-4, -12), down=(3, 5))
    for i, c in enumerate(('red', 'cream', 'red', 'cream', 'red')):
        x = 66 + i * 76
        p.solid(f'M{x + 14 - i * 4} 120H{x + 80 - i * 4}L{x + 76} 214C{x + 70} 242 {x + 6} 242 {x} 214Z', c, 'warm', 8, up=(0, -12), down=(0, 6))
    bone(p, 196, 286, -16, .9)
    bone(p, 306, 288, 14, .9)
    bone(p, 250, 262, 4, .7)
    p.save()
    p = Picture('home/Contest_Podium', ground=(256, 402))
    p.shadow(256, 424, 240, 50)
    for x, y, w, c in ((4, 238, 172, 'metal'), (336, 261, 172, 'copper'), (146, 190, 220, 'gold')):
        base, shade, light = MATERIALS[c]
        p.solid(f'M{x} {y + 30}H{x + w}V{432 if c == "gold" else 426}C{x + w * .7:.0f} 440 {x + w * .3:.0f} 440 {x} {432 if c == "gold" else 426}Z', c, 'warm', 8, up=(-9, 0), down=(5, 0))
        # The upper face, with a carpet for the winner.
        p.solid(f'M{x} {y + 32}L{x + 20} {y}H{x + w - 20}L{x + w} {y + 32}Z', (light, base, '#FFFFFF'), 'warm', 8, up=(0, -6), down=(0, 0))
        p.fill(f'M{x + w * .3:.0f} {y + 4}H{x + w * .7:.0f}L{x + w * .74:.0f} {y + 28}H{x + w * .26:.0f}Z', '#E8484A')
        p.line(f'M{x + 14} {y + 56}H{x + w - 14}', light, 8)
    p.solid('M218 222H294V306L256 286L218 306Z', 'red', w=7, up=(-4, 0), down=(3, 5)).solid(star(256, 254, 26, 12), 'gold', w=6, up=(-3, -4), down=(1, 2)).save()


def signpost():
    """A board with a creature's footprint: here players choose whom they meet."""
    p = Picture('home/Home_Signpost', ground=(256, 420))
    p.shadow(256, 424, 92, 26)
    p.solid('M236 180L278 176L284 424C270 434 246 434 232 424Z', 'wood', w=8, up=(-8, -6))
    p.solid('M110 132L360 116L428 176L366 242L116 250Z', 'wood', w=8, up=(-6, -14), down=(4, 6))
    p.line('M140 160L236 154M316 224L356 222M140 226L190 224', 'warm', 5, opacity=.5)
    p.fill(ellipse(250, 202, 27, 22) + ellipse(214, 176, 11, 15) + ellipse(246, 162, 12, 16) + ellipse(280, 172, 11, 15), 'cream')
    p.solid('M206 420C190 396 214 380 230 394C240 372 268 380 266 400C284 392 300 406 292 424C270 436 226 436 206 420Z', 'moss', w=6, up=(-4, -8), down=(2, 4)).save()


def make():
    for level in range(11):
        nest(Picture(f'home/Nest_{level}'), level).save()
    for level in range(8):
        incubator(Picture(f'home/Incubator_{level}'), level).save()
    food()
    tomb(True)
    tomb(False)
    for draw in (ghost, cloud_bed, ice_box, crate, altar, raid_gate, shadows, places, landmarks, signpost):
        draw()
