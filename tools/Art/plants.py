"""What grows and lies about: each field has a tree, a bush, a rock, a landmark and a large patch of ground."""
import math

from home import boulder, crystal, flame, flower
from kit import SPARK, Picture, ellipse, ink_of

FROND = 'M0 6C-16-30-14-90 4-132C24-92 18-30 0 6Z'


def frond(p, x, y, turn, k, c='leaf', d=FROND):
    at = (x, y, turn, k)
    return p.solid(d, c, w=7, up=(-6, -10), down=(3, 6), at=at).line('M1-6C4-40 6-70 4-96', ink_of(c), 4, at)


def fan(p, x, y, c, other, leaves=((-78, 1.05), (78, 1.05), (-50, 1.4), (50, 1.4), (-24, 1.75), (24, 1.75), (0, 1.9)), k=1):
    for i, (turn, size) in enumerate(leaves):
        frond(p, x, y, turn, size * k, other if i % 3 == 2 else c)


def fern(p):
    p.shadow(256, 420, 130, 34)
    fan(p, 256, 416, 'leaf', 'moss')


def cycad(p):
    p.shadow(256, 462, 110, 30)
    p.solid('M214 466C226 400 222 320 232 244L282 244C288 320 288 400 304 466C280 478 238 478 214 466Z', 'wood', w=8, up=(-14, 0), down=(6, 0))
    for y in (290, 330, 370, 410, 446):
        p.line(f'M{232 - (y - 290) * .06:.0f} {y}q26 16 {50 + (y - 290) * .14:.0f} 0', 'warm', 5)
    fan(p, 256, 246, 'leaf', 'moss', ((-112, 1.3), (112, 1.3), (-82, 1.6), (82, 1.6), (-52, 1.65), (52, 1.65), (-20, 1.6), (20, 1.6)))
    for x, y in ((240, 250), (272, 252), (256, 266)):
        p.solid(ellipse(x, y, 17), 'fire', w=6, up=(-4, -6), down=(2, 4))


def rock(p, stone='stone', cover='moss'):
    p.shadow(256, 424, 170, 44)
    p.solid('M96 420C80 360 120 276 190 256C240 232 310 252 340 300C400 310 428 370 414 424C360 446 150 446 96 420Z', stone, w=8, up=(-26, -34), down=(10, 12)).line('M340 300C324 330 330 360 344 380M190 330l22 18l-6 22', ink_of(stone), 5)
    if cover:
        p.solid('M120 330C116 286 160 246 204 252C244 240 286 250 304 274C300 292 280 288 270 280C262 300 240 298 232 286C220 306 196 304 190 294C182 324 160 322 156 310C148 332 128 342 120 330Z', cover, w=7, up=(-3, -10), down=(3, 6))


def canopy(p, c='pine', trunk='wood', fruit=None):
    p.shadow(256, 462, 130, 32)
    p.solid('M226 466C236 410 236 350 226 300L286 300C278 350 280 410 292 466C272 476 246 476 226 466Z', trunk, w=8, up=(-12, 0), down=(6, 0)).line('M238 340L204 306M276 350L306 318', ink_of(trunk), 12)
    p.solid('M256 66C316 58 352 92 352 128C400 132 428 168 418 210C438 262 398 304 344 300C318 330 244 336 214 308C162 330 104 304 110 252C78 218 98 164 146 158C148 104 200 62 256 66Z', c, w=9, up=(-18, -30), down=(10, 16))
    p.line('M176 196C186 178 206 176 218 188M288 118C300 108 318 112 326 126M286 232C298 218 318 220 326 232', ink_of(c), 6)
    for x, y in fruit or ():
        p.solid(ellipse(x, y, 15), 'red', 'warm', 6, (-4, -6), (2, 4))


def bare_tree(p, c='wood', glow=None):
    p.shadow(256, 462, 110, 28)
    p.solid('M216 466C236 410 232 350 214 296C190 270 150 262 128 226C120 206 138 200 148 214C170 238 196 240 214 250C206 206 214 160 196 118C190 100 210 94 216 110C234 150 236 190 244 224C258 190 290 176 300 140C304 122 324 126 322 144C314 186 286 214 276 250'
            'C302 240 330 240 356 212C368 200 384 212 374 228C350 264 306 274 288 306C280 350 286 412 300 466C276 478 240 478 216 466Z', c, w=9, up=(-12, -8), down=(6, 6)).line('M244 320C250 350 250 390 246 430M268 300C270 320 270 340 268 360', ink_of(c), 5)
    if glow:
        p.line('M232 440C246 400 242 350 232 312M272 440C262 400 264 360 270 320', glow, 7)


def thorns(p, c='thatch'):
    p.shadow(256, 424, 120, 30)
    for turn, k in ((-70, 1), (70, 1), (-44, 1.3), (44, 1.3), (-18, 1.5), (18, 1.5)):
        p.solid('M-7 6C-10-50-4-100 6-136C14-96 12-46 8 6Z', c, w=7, at=(256, 418, turn, k))


def cactus(p):
    p.shadow(256, 462, 110, 28)
    p.solid('M220 466V330C150 330 132 280 136 226C140 200 176 202 178 226C178 256 186 280 220 282V150C220 92 292 92 292 150V300C326 298 334 272 334 240C336 214 374 214 376 240C380 300 356 348 292 350V466C270 476 242 476 220 466Z', 'green', w=9, up=(-14, -16), down=(8, 10))
    p.line('M242 160V440M268 150V446M156 236V276M354 250V284', 'leaf', 5)
    flower(p, 256, 108, 15, '#FF8FB8')


def meteor(p):
    p.glow(256, 330, 210, 150, '#FF9A3A', .8).shadow(256, 424, 180, 46)
    p.solid('M90 426C96 380 160 356 256 356C352 356 416 380 422 426C380 456 132 456 90 426Z', 'mud', w=8)
    p.solid('M136 380C110 300 160 214 250 204C340 206 396 276 380 360C366 400 330 410 256 412C190 410 148 406 136 380Z', 'night', w=9, up=(-22, -30), down=(10, 12))
    p.line('M180 290L226 314L214 360M226 314L284 282L300 232M284 282L340 320L332 372', '#FF8A2A', 11).line('M180 290L226 314L214 360M226 314L284 282L300 232M284 282L340 320L332 372', '#FFE27A', 4)


def columns(p, c='night'):
    p.shadow(256, 430, 170, 44)
    for x, top, w in ((150, 250, 64), (214, 170, 70), (284, 210, 66), (340, 300, 60), (116, 334, 56), (250, 320, 72)):
        p.solid(f'M{x - w / 2:.0f} {top}L{x - w / 4:.0f} {top - 18}H{x + w / 4:.0f}L{x + w / 2:.0f} {top}V424H{x - w / 2:.0f}Z', c, w=8, up=(0, -20), down=(5, 4))


def volcano_cone(p):
    p.shadow(256, 440, 220, 48)
    p.glow(256, 150, 170, 120, '#FF9A3A', .8)
    p.solid('M36 440C120 380 150 280 188 190C210 176 300 176 324 190C362 280 392 380 476 440C400 462 112 462 36 440Z', 'night', w=9, up=(-22, -24), down=(10, 12))
    p.solid('M188 190C210 176 300 176 324 190C334 214 342 238 340 264C326 276 316 250 304 256C292 262 296 320 278 322C258 320 268 262 250 258C234 262 240 300 222 296C206 290 214 246 198 244C186 242 180 214 188 190Z', 'fire', w=7, up=(-3, -10))
    p.fill(ellipse(256, 190, 58, 12), '#FFE27A')


def crystals(p, c='purple', ink='purple'):
    p.shadow(256, 428, 150, 40)
    for x, y, turn, k in ((170, 410, -34, 1.6), (346, 410, 34, 1.6), (212, 414, -14, 2.4), (304, 416, 16, 2.2), (256, 420, 0, 3.2), (140, 424, -50, 1), (374, 424, 50, 1)):
        crystal(p, x, y, turn, k, c if round(k * 10) % 4 else 'teal', ink)


def arch(p, c='darkstone'):
    p.shadow(256, 440, 210, 48)
    p.solid('M56 440C60 330 70 200 150 140C230 84 330 96 380 160C440 230 452 340 460 440C430 452 370 452 344 440C350 360 338 270 292 230C258 206 222 210 194 236C156 280 158 370 168 440C140 452 84 452 56 440Z', c, w=9, up=(-20, -26), down=(10, 12))
    p.line('M100 280L140 292M96 352L128 344M392 230L364 254M420 330L388 322M240 130L246 162', ink_of(c), 6)


def mushroom(p, x, y, k, cap, stem='cream', spots='#FFFFFF'):
    at = (x, y, 0, k)
    p.solid('M-20 6C-14-30-16-60-14-92H14C16-60 14-30 20 6Z', stem, ink_of(cap), 8, at=at).solid('M-78-86C-70-150-30-176 0-176C30-176 70-150 78-86C40-70-40-70-78-86Z', cap, w=9, at=at, up=(-8, -16))
    return p.fill(ellipse(-34, -118, 13, 10) + ellipse(10, -146, 14, 10) + ellipse(38, -108, 11, 9), spots, at=at)


def mushrooms(p, cap='purple', glow=None):
    if glow:
        p.glow(256, 280, 200, 180, glow, .6)
    p.shadow(256, 436, 150, 38)
    mushroom(p, 330, 424, 1.1, cap)
    mushroom(p, 224, 430, 1.9, cap)
    mushroom(p, 150, 440, .8, cap)


def curly(p):
    """A plant from elsewhere: spirals of light."""
    p.glow(256, 220, 190, 180, '#7CFFD8', .6).shadow(256, 446, 110, 28)
    for flip, k, x in ((False, 1, 262), (True, .84, 250), (False, .6, 276)):
        at = (x, 444, 0, k, flip)
        p.line('M0 0C-10-120 20-210 80-230C130-240 150-190 116-172C90-164 80-196 102-204', 'cold', 36, at).line('M0 0C-10-120 20-210 80-230C130-240 150-190 116-172C90-164 80-196 102-204', '#3CC7C0', 20, at).line('M-4-30C-8-120 24-200 80-220', '#B4FFF0', 6, at)


def wreck(p):
    p.glow(256, 300, 200, 150, '#7CFFD8', .5).shadow(256, 434, 190, 48)
    p.solid('M90 430C76 330 130 220 256 206C382 220 436 330 422 430C370 456 142 456 90 430Z', 'metal', w=9, up=(-22, -26), down=(10, 12)).solid('M160 350C160 286 206 258 256 258C306 258 352 286 352 350C320 372 192 372 160 350Z', 'teal', w=8, up=(-8, -14))
    p.line('M104 392H408M256 372V446', 'cold', 6).fill(''.join(ellipse(x, 412, 7) for x in (130, 176, 336, 382)), '#1F3A5A').fill('M184 330C188 300 214 282 240 280L210 346C196 344 184 340 184 330Z', '#FFFFFF', .6)


# Around the middle of a canvas of 768 x 512: a broad one and a long one
SHORES = ('M96 262C76 162 176 92 286 108C346 72 466 102 506 162C616 150 690 226 664 306C676 396 566 446 456 420C386 470 256 460 216 400C136 402 86 342 96 262Z',
          'M56 286C44 214 112 182 186 196C246 138 344 158 388 204C462 160 570 112 650 154C736 196 726 288 648 308C570 332 528 300 472 332C402 384 300 392 238 358C160 380 76 360 56 286Z')


def pool(p, water, deep, light, rim, is_long=False):
    """A flat patch on the ground; it lies in the tilted plane like the ground itself."""
    d = SHORES[is_long]
    p.line(d, rim, 40).line(d, water, 8).fill(d, water).fill(d, deep, .55, 'translate(92 66) scale(.76)')
    if is_long:
        p.fill('M116 270C112 232 150 216 196 222C176 232 150 244 142 272C134 290 118 286 116 270Z', light, .7).line('M300 300C330 288 360 300 392 288M520 230C556 218 590 230 626 216M560 260C584 252 604 260 626 252', light, 8, opacity=.8)
    else:
        p.fill('M176 246C176 192 240 152 306 160C280 180 234 198 216 252C206 280 176 272 176 246Z', light, .7).line('M356 300C396 284 436 300 476 286M300 350C330 340 360 352 390 342M480 214C510 204 540 216 568 206', light, 9, opacity=.8)
    return p


def lilies(p, *places):
    for x, y, k in places:
        p.fill('M0 0L34-8A36 20 0 1 0 26 14Z', '#4E9438', at=(x, y + 4, 0, k)).fill('M0 0L34-8A36 20 0 1 0 26 14Z', '#7CC243', at=(x, y, 0, k))
        if k > .9:
            p.fill('M-12 0C-20-14-8-18-4-10C-4-24 8-24 6-10C14-18 22-10 12 0Z', '#FFC0CC', at=(x - 4, y - 4, 0, k))


def crater(p, x=384, y=256, k=1.0):
    p.group(f'translate({x - 384 * k:g} {y - 256 * k:g}) scale({k:g})')
    p.fill(ellipse(384, 256, 300, 190), '#B98F5E').fill(ellipse(384, 268, 262, 158), '#8A6644').fill(ellipse(384, 286, 220, 126), '#6E4E38')
    for a in range(0, 360, 30):
        u, v = 384 + 300 * math.cos(math.radians(a + 8)), 256 + 190 * math.sin(math.radians(a + 8))
        p.fill(ellipse(u, v, 26 + a % 60 / 6, 18), '#CFA672')
    p.glow(384, 290, 180, 96, '#FF9A3A', .7).end()


def craters(p):
    """Stones from the sky came in a row."""
    crater(p, 176, 276, .46)
    crater(p, 610, 236, .36)
    crater(p, 392, 256, .62)


def chasm(p, is_long=True):
    if is_long:
        d, inner = 'M60 240L150 190L210 226L300 170L372 214L470 168L540 212L640 176L720 230L650 286L560 268L500 320L400 280L330 336L250 290L160 316Z', 'M120 246L160 222L214 256L300 204L376 248L474 206L544 248L650 226L560 248L494 296L398 256L326 308L250 264L166 290Z'
    else:
        d, inner = 'M92 262L170 176L268 202L338 124L432 182L530 132L596 206L690 244L636 318L540 306L470 388L380 340L282 386L216 318L134 330Z', 'M150 272L190 220L278 244L344 176L428 232L522 190L574 248L640 262L604 284L528 266L462 344L380 296L290 342L236 280L164 294Z'
    return p.line(d, '#7E7C9A', 30).fill(d, '#241838').fill(inner, '#B44CFF', .55)


def reeds(p):
    p.shadow(256, 436, 70, 18)
    for turn, k in ((-30, .8), (34, .74), (-14, 1.02), (18, .96)):
        p.solid('M-7 4C-16-60-10-130 8-176C12-120 14-50 8 4Z', 'grass', w=7, up=(-4, -8), at=(256 + turn, 436, turn * .7, k))
    for x, top, lean in ((232, 236, -4), (270, 204, 3), (302, 262, 9)):
        p.line(f'M{x} 434L{x + lean} {top + 40}', 'leaf', 9).solid('M-11-30C-11-42 11-42 11-30V30C11 42-11 42-11 30Z', 'wood', w=7, up=(-4, -5), down=(2, 3), at=(x + lean, top + 20, lean, 1))


def giant(p):
    """What is left of the largest animal of all, half sunk in the grass."""
    p.shadow(256, 430, 236, 40)
    rib = 'M-12 6C-62-70-66-176 10-224C20-228 26-216 18-208C-34-160-32-74 14 4Z'
    for x, k in ((214, .82), (266, .92), (318, .88), (366, .72)):
        p.solid(rib, ('#DCCBAA', '#B39C7A', '#EADCC0'), 'warm', 7, (-4, -8), (2, 4), at=(x + 26, 424, 0, k, True))
    for x, y, k in ((168, 262, .8), (202, 236, .94), (240, 220, 1.04), (280, 216, 1.06), (320, 224, 1), (358, 244, .9), (392, 274, .78), (422, 310, .66), (448, 350, .54), (468, 390, .44)):
        p.solid('M-24 4C-26-12-12-16-8-18L0-40L10-18C20-14 26-8 24 6C18 18-18 18-24 4Z', 'bone', w=7, up=(-4, -7), down=(2, 4), at=(x, y, (x - 290) * .2, k))
    for x, k in ((196, .84), (246, .98), (300, .96), (350, .8)):
        p.solid(rib, 'bone', w=8, up=(-5, -8), down=(3, 4), at=(x, 432, 0, k))
    p.solid('M18 420C10 382 40 356 74 350C84 318 122 304 150 322C176 336 180 372 164 396C150 420 118 424 100 426C74 436 30 440 18 420Z', 'bone', w=9, up=(-8, -14), down=(4, 7))
    p.fill(ellipse(124, 358, 17, 15), '#42281F').fill(ellipse(42, 392, 6, 5), '#42281F').line('M24 414C50 414 84 408 108 408M44 414V424M62 412V424M80 410V422', 'warm', 5)
    for x, y, turn, k in ((60, 440, -20, .3), (214, 444, 8, .34), (330, 444, -8, .3), (420, 436, 14, .36), (150, 446, 0, .28)):
        fan(p, x, y, 'leaf', 'moss', ((-40 + turn, 1.1), (40 + turn, 1.1), (turn, 1.5)), k)
    for x, y, c in ((96, 446, '#FF8FB8'), (270, 448, '#FFFFFF'), (380, 446, '#FFD75A')):
        flower(p, x, y, 9, c)


def loot_point(p):
    p.shadow(256, 426, 218, 52)
    p.solid('M40 420C36 388 120 372 256 372C392 372 476 388 472 420C452 452 60 452 40 420Z', ('#D9B978', '#A8854E', '#F0D79C'), w=8, up=(-4, -18), down=(3, 8))
    for flip in (False, True):
        p.solid('M124 410C90 300 114 160 246 120C260 120 262 138 248 144C184 190 138 310 160 404Z', 'bone', w=8, up=(-7, -6), down=(5, 6), at=(512, 0, 0, 1, True) if flip else (0, 0))
    p.solid('M250 60H262V150H250Z', 'wood', w=7).solid('M262 64C300 50 330 84 372 66L358 98L376 128C336 142 304 108 262 124Z', 'red', w=8, up=(-3, -12), down=(3, 7))
    p.solid('M300 84C316 76 336 86 334 102C326 112 308 110 300 104C294 98 294 88 300 84Z', 'bone', 'fire', 4, (0, 0), (0, 0))
    p.solid('M150 400C160 350 200 332 256 332C312 332 352 350 362 400C330 420 182 420 150 400Z', 'thatch', w=8, up=(-6, -14))
    for x, y, r in ((118, 404, 24), (150, 420, 22), (372, 410, 24), (404, 418, 20), (342, 424, 20)):
        p.solid(ellipse(x, y, r, r * .78), 'gold', w=6, up=(-4, -7), down=(3, 5))
    p.solid('M88 420L74 396L92 372L112 394Z', 'teal', w=6, up=(-4, -6), down=(0, 0)).solid('M428 400L418 378L432 360L448 380Z', 'purple', w=6, up=(-4, -6), down=(0, 0))


def flower_bush(p):
    p.shadow(256, 424, 140, 34)
    p.solid('M110 420C84 372 116 322 164 326C170 270 232 246 276 270C326 250 376 288 372 336C416 344 424 396 396 422C340 440 160 440 110 420Z', 'leaf', w=8, up=(-12, -20), down=(8, 10))
    for x, y, c in ((170, 366, '#FF8FB8'), (232, 316, '#FFFFFF'), (300, 346, '#FFD75A'), (352, 390, '#FF8FB8'), (232, 396, '#FFD75A')):
        flower(p, x, y, 13, c)


def lake(p, is_long):
    pool(p, '#6CC8E8', '#4FB2DC', '#D6F6FF', '#E6D49A', is_long)
    lilies(p, *(((560, 268, .9), (600, 250, .7), (170, 316, 1)) if is_long else ((560, 330, 1.1), (600, 300, .8), (520, 362, .7), (190, 330, .9))))


# Tree, bush, rock, landmark and two patches of each map; the first has reeds and a sight as well.
FIELDS = (
    dict(Tree=lambda p: canopy(p, 'pine', fruit=((170, 236), (232, 132), (318, 176), (356, 252), (262, 268))), Bush=flower_bush, Rock=rock, Landmark=cycad, Reed=reeds, Bones=giant, Patch=lambda p: lake(p, False), LongPatch=lambda p: lake(p, True)),
    dict(Tree=cactus, Bush=thorns, Rock=lambda p: rock(p, 'mud', None), Landmark=meteor, Patch=crater, LongPatch=craters),
    dict(Tree=lambda p: bare_tree(p, 'night', '#FF8A2A'), Bush=lambda p: columns(p), Rock=lambda p: rock(p, 'night', 'fire'), Landmark=volcano_cone,
         Patch=lambda p: pool(p, '#FF8A2A', '#FFB347', '#FFE27A', '#4A4048'), LongPatch=lambda p: pool(p, '#FF8A2A', '#FFB347', '#FFE27A', '#4A4048', True)),
    dict(Tree=mushrooms, Bush=crystals, Rock=lambda p: rock(p, 'darkstone', 'purple'), Landmark=arch, Patch=lambda p: chasm(p, False), LongPatch=chasm),
    dict(Tree=curly, Bush=lambda p: mushrooms(p, 'teal', '#7CFFD8'), Rock=lambda p: rock(p, 'metal', 'teal'), Landmark=wreck,
         Patch=lambda p: pool(p, '#5AF0DC', '#A6FFF0', '#FFFFFF', '#4A6A9A'), LongPatch=lambda p: pool(p, '#5AF0DC', '#A6FFF0', '#FFFFFF', '#4A6A9A', True)),
)


def capsules():
    """Four pictures of what falls from the sky onto the last map: light, core, shell, and the shell after landing."""
    p = Picture('field/Map5_Capsule0', ground=(256, 440), ppu=50)
    p.glow(256, 250, 190, 230, '#7CFFD8', .95).save()
    p = Picture('field/Map5_Capsule1', ground=(256, 440), ppu=50)
    p.solid('M196 420L176 220C180 150 220 116 256 112C292 116 332 150 336 220L316 420C290 432 222 432 196 420Z', 'teal', w=9, up=(-16, -20)).fill('M206 230C208 180 230 152 250 146L228 330L216 332Z', '#FFFFFF', .7).fill(SPARK, '#FFFFFF', at=(276, 280, 0, 2)).save()
    for name, open_ in (('Map5_Capsule2', False), ('Map5_Capsule3', True)):
        p = Picture('field/' + name, ground=(256, 440), ppu=50)
        if open_:
            p.shadow(256, 440, 200, 48).solid('M60 440C80 404 150 396 256 396C362 396 432 404 452 440C400 462 112 462 60 440Z', 'darkstone', w=8)
        p.solid('M140 430C116 300 130 130 256 60C382 130 396 300 372 430C330 450 182 450 140 430Z', 'metal', w=9, up=(-22, -26), down=(10, 12)).line('M138 330H374M130 256H382', 'cold', 7)
        p.solid('M186 230C186 180 220 150 256 150C292 150 326 180 326 230C300 246 212 246 186 230Z', 'blue', w=8, up=(-6, -12)).fill(''.join(ellipse(x, 384, 8) for x in (170, 214, 298, 342)), '#1F3A5A')
        if open_:
            p.line('M256 262L236 300L270 336L250 380', 'cold', 12).line('M256 262L236 300L270 336L250 380', '#8AF5E4', 5)
        p.save()


def fly():
    """A flyer with a crest, seen from the side and a little from below. The wings are pictures of their own and beat; the farther one lies in the shade."""
    coat, belly, skin = ('#D98A52', '#A65A3C', '#F0B07C'), '#F8D9A8', ('#F2A65A', '#C46B3E', '#FFC98A')
    p = Picture('field/Fly_Body', ground=(256, 256))
    for x, y in ((118, 292), (146, 300)):
        p.solid(f'M{x + 70} {y - 16}L{x} {y}C{x - 22} {y - 2} {x - 26} {y + 12} {x - 8} {y + 12}L{x + 76} {y + 4}Z', coat, 'warm', 7, (0, -5), (0, 3))
    p.solid('M372 232C350 196 308 172 250 172C276 196 296 224 340 256Z', 'red', 'warm', 8, (-3, -8), (2, 4))
    p.solid('M120 262C160 226 250 218 316 240C336 218 372 210 398 224C430 236 470 250 506 270C474 276 440 278 404 274C384 274 374 284 362 294C320 320 210 322 168 294C144 286 130 276 120 262Z', coat, 'warm', 8, (-4, -16), (3, 8))
    p.fill('M172 290C230 300 320 292 366 274C374 270 384 268 392 268C380 276 372 284 362 290C320 314 214 316 172 290Z', belly).line('M414 262L494 268', 'warm', 5)
    p.fill(ellipse(386, 242, 11, 12), '#FFFFFF').fill(ellipse(389, 243, 7, 9), '#2B2036').fill(ellipse(386, 239, 3), '#FFFFFF').save()
    wing = 'M322 254C326 184 288 98 196 34C178 22 160 12 142 10C146 36 160 56 166 82C178 104 180 124 176 150C190 168 196 190 190 214C204 224 210 238 206 258C240 240 286 240 322 254Z'
    for name, material in (('Fly_Wing', skin), ('Fly_WingFar', ('#B56A48', '#8A4A38', '#CF8860'))):
        p = Picture('field/' + name, ground=(256, 250))
        p.solid(wing, material, 'warm', 8, (-6, -12), (4, 6)).line('M296 236C280 170 230 96 166 82M280 238C256 190 222 162 176 150M262 240C244 222 220 214 190 214', material[1], 6)
        p.line('M320 246C318 180 280 100 192 38', material[2], 9).save()


def make():
    for name, draw, ground in (('Plant_Fern', fern, 420), ('Plant_Cycad', cycad, 460), ('Plant_Tree', lambda p: canopy(p, 'pine', fruit=((170, 236), (232, 132), (318, 176), (356, 252), (262, 268))), 462), ('Plant_Flowers', flower_bush, 420), ('Home_Rock', rock, 420)):
        p = Picture('home/' + name, ground=(256, ground))
        draw(p)
        p.save()
    for n, things in enumerate(FIELDS):
        for name, draw in things.items():
            patch = 'Patch' in name
            p = Picture(f'field/Field{n}_{name}', size=(768, 512) if patch else None, ground=(384, 256) if patch else (256, 440), ppu=40 if patch else 100)
            draw(p)
            p.save()
    p = Picture('field/LootPoint_Main', ground=(256, 420))
    loot_point(p)
    p.save()
    capsules()
    fly()
