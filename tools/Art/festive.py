"""Skins of one holiday each, in festive cloth, and the two mysterious ones of dark stone and inner light."""
from creature import SILHOUETTE
from kit import SPARK, ellipse, ink_of, star
from marks import MARKS, petals

BROW = 'M248 112C300 74 388 70 440 112L450 144C394 102 310 100 256 138Z'
ROLL = 'M240 112C236 92 252 84 268 88C300 64 392 58 436 92C456 100 462 124 448 138C440 146 430 140 422 132C384 104 322 102 280 122C262 136 242 130 240 112Z'
COLLAR = 'M240 226C268 270 338 284 386 270C396 284 392 300 384 308C330 320 260 302 228 256C228 242 232 232 240 226Z'


def ball(p, x, y, r, c='snow', ink=None):
    return p.solid(ellipse(x, y, r), c, ink, 7, (-2, -6), (2, 4))


def piece(p, mark, c, ink, *places, accent='gold'):
    for x, y, turn, k in places:
        at = (x, y, turn, k)
        for kind, d in MARKS[mark]:
            if kind in 'sa':
                p.solid(d, c if kind == 's' else accent, ink, 7, (0, -5), (0, 4), at=at)
            elif kind == 'u':
                p.line(d, ink, 14, at).fill(d, c, at=at)
            elif kind == 'l':
                p.line(d, ink, 4.5, at)
            else:
                p.fill(d, '#FFFFFF', .5, at)


def blossom(p, x, y, k, c, heart='gold', ink='purple'):
    return p.line(petals(5, 15, 12, 0), ink, 16 * k, (x, y, 0, k)).fill(petals(5, 15, 12, 0), c, at=(x, y, 0, k)).fill(ellipse(0, 0, 9), heart, at=(x, y, 0, k))


# heads
def bobble_cap(p):
    p.solid('M262 116C258 60 304 22 352 26C316 16 250 18 210 48C190 62 186 82 196 92C212 84 236 92 262 116ZM262 116C258 60 304 22 352 26C396 34 424 66 434 112C380 78 312 84 262 116Z', 'red', up=(0, -12), down=(0, 8))
    p.line('M262 104C264 78 280 54 306 44', 'fire', 5).solid(ROLL, 'snow', 'fire', up=(0, -9))
    ball(p, 190, 88, 23, 'snow', 'fire')


def antlers(p):
    piece(p, 'antler', 'wood', 'warm', (292, 96, -26, 1.1), (374, 84, 16, 1.08))
    p.solid(BROW, 'green', 'warm')
    for x, y in ((284, 110), (330, 94), (376, 94), (418, 112)):
        ball(p, x, y, 10, 'gold', 'warm').line(f'M{x - 4} {y + 3}h8', 'warm', 3.5)
    ball(p, 300, 78, 9, 'red')
    ball(p, 362, 68, 9, 'red')


def bucket(p):
    p.solid('M288 92L280 24C310 12 366 10 394 20L392 88C360 78 318 80 288 92Z', 'night', up=(0, -10), down=(0, 7)).solid('M286 76C318 62 360 60 393 70L392 90C360 78 318 80 288 94Z', 'red', 'stone', 6, (0, -6), (0, 4))
    p.solid('M246 108C300 70 392 66 442 106C448 118 444 128 434 126C390 94 306 94 258 128C244 130 240 118 246 108Z', 'night')
    piece(p, 'leaf', 'green', 'leaf', (360, 82, 40, .5), (344, 80, -40, .5))
    ball(p, 352, 78, 8, 'red')


def pumpkin(p):
    p.solid('M336 42C334 26 340 16 356 10C360 18 356 30 354 42Z', 'green', 'warm', 7)
    p.solid('M256 124C234 84 262 42 310 40C324 32 366 32 380 38C424 40 452 78 440 120C390 82 306 84 256 124Z', 'fire', 'warm', up=(0, -14), down=(0, 8)).line('M300 96C286 74 292 52 312 42M346 82C342 66 342 50 344 38M394 92C402 74 394 52 380 40', 'warm', 5)
    piece(p, 'leaf', 'green', 'warm', (334, 44, -74, .62))


def star_hat(p):
    p.solid('M272 104C280 70 286 40 262 14C250 8 238 18 226 30C230 12 252 4 276 8C330 20 376 50 404 96C356 76 310 80 272 104Z', 'purple', up=(0, -10), down=(0, 7)).solid('M268 104C314 74 366 74 408 98L402 80C362 60 314 60 274 84Z', 'amber', 'purple', 6, (0, -5), (0, 3))
    p.solid('M222 118C280 72 404 62 462 112C468 124 460 134 448 130C396 92 306 94 244 138C226 142 212 130 222 118Z', 'purple').fill(star(326, 50, 14, 6), '#FFE27A').fill(star(288, 36, 8, 4), '#FFE27A')


def bat(p):
    for x, flip, turn in ((310, True, 14), (372, False, -4)):
        p.solid('M0 6C-6-20 2-50 26-66C28-54 36-48 46-48C46-40 54-34 64-34C58-26 60-16 66-10C46-14 24-6 0 6Z', 'night', w=7, at=(x, 84, turn, .96, flip)).line('M6-4C14-22 24-36 34-46M8-4C24-16 40-24 54-28', '#8A84AA', 4.5, (x, 84, turn, .96, flip))
    p.solid(BROW, 'night')
    p.solid('M340 66L354 82L340 102L326 82Z', 'red', 'stone', 6, (0, 0), (0, 0))


def ears(p):
    for x, y, turn, k in ((300, 96, -30, .92), (346, 82, 2, .98)):
        at = (x, y, turn, k)
        p.solid('M-18 8C-30-28-22-74 0-78C22-74 30-28 18 8Z', 'snow', 'purple', at=at).fill('M-8 2C-14-26-12-58 0-62C12-58 14-26 8 2Z', '#FFB0C4', at=at)
    p.solid(BROW, 'pink')
    for flip in (False, True):
        p.solid('M0 0C14-26 40-26 40-4C40 16 18 16 0 0Z', 'amber', 'purple', 7, at=(396, 96, 12, .8, flip))
    ball(p, 396, 96, 9, 'amber', 'purple')


def flower_crown(p):
    p.line('M250 118C300 84 390 80 440 120', 'leaf', 20).line('M250 118C300 84 390 80 440 120', 'leaf', 20)
    piece(p, 'leaf', 'leaf', 'leaf', (266, 108, -60, .7), (306, 88, -30, .7), (366, 82, 24, .7), (418, 100, 60, .6))
    for x, y, k, c in ((264, 112, .84, '#FFD75A'), (300, 92, 1.06, '#FF8FB8'), (344, 78, 1.3, '#FFFFFF'), (390, 88, 1.02, '#B48AFF'), (426, 108, .76, '#FF8FB8')):
        blossom(p, x, y, k, c)


def straw_hat(p):
    p.solid('M284 98C278 48 302 24 344 24C386 24 408 50 406 92C370 76 322 80 284 98Z', 'thatch', up=(0, -12), down=(0, 7)).solid('M283 98C318 78 370 76 406 92L405 72C370 56 320 58 282 80Z', 'red', 'warm', 6, (0, -5), (0, 3))
    p.solid('M206 118C262 70 414 58 472 108C478 122 466 132 452 128C400 92 300 96 236 138C214 146 196 132 206 118Z', 'thatch').line('M240 118C300 84 390 76 440 104M300 50C320 40 360 38 384 48', '#BC843B', 5)


def goggles(p):
    p.line('M238 104C282 96 310 88 328 84', 'cold', 20).line('M238 104C282 96 310 88 328 84', '#FFC73A', 9).line('M414 92L440 112', 'cold', 20).line('M414 92L440 112', '#FFC73A', 9)
    p.line('M262 116C236 86 244 42 258 18', 'cold', 24).line('M262 116C236 86 244 42 258 18', '#F0624F', 12)
    p.solid('M306 92C296 54 326 44 352 48C372 40 414 48 418 80C418 104 396 108 378 100C356 92 312 118 306 92Z', 'amber', 'cold', up=(0, -7), down=(0, 5)).fill('M318 86C314 62 336 56 354 60C374 54 404 60 406 80C404 94 390 96 378 90C356 82 324 104 318 86Z', '#8FE0F5').fill('M328 80C328 66 342 64 354 66L340 88C332 90 328 86 328 80Z', '#FFFFFF', .8)


def laurel(p):
    p.solid(BROW, 'cream', 'warm', 7)
    for i, (x, y, turn) in enumerate(((262, 112, -72), (286, 100, -62), (312, 90, -50), (428, 108, 66), (404, 94, 54), (378, 86, 42))):
        piece(p, 'leaf', 'gold', 'warm', (x, y, turn, .66), (x + 2, y + 12, turn + (-46 if i < 3 else 46), .52))
    p.solid(star(346, 74, 30, 14), 'gold', 'warm', 7)


def sweatband(p):
    p.solid('M240 124C222 116 204 124 190 140C206 144 218 148 226 158C236 150 246 140 252 132Z', 'blue', 'cold', 7).solid('M242 118C222 100 204 100 186 106C198 116 206 126 208 138C222 136 240 132 250 126Z', 'red', 'cold', 7)
    p.solid('M244 106C296 64 392 60 442 104L452 142C394 98 306 98 254 140Z', 'snow', 'cold', up=(0, -9)).line('M252 118C304 80 388 78 444 118', '#F0624F', 7).line('M254 130C306 92 388 90 448 130', '#4FA6F0', 6)
    piece(p, 'flame', 'fire', 'fire', (316, 76, -14, .6), (344, 68, 0, .8), (372, 72, 14, .6))


def robot(p):
    p.line('M342 50V28', 'cold', 18).line('M342 50V28', '#9FB2C6', 7)
    ball(p, 342, 22, 12, 'red', 'cold')
    p.solid('M244 120C242 66 290 42 344 42C400 42 438 72 444 116C390 78 304 82 244 120Z', 'metal', up=(0, -14), down=(0, 8)).line('M304 92C298 72 302 56 312 46M390 90C396 74 388 56 376 46', 'cold', 5)
    p.solid(BROW, 'copper', 'cold')
    for x, y in ((270, 114), (306, 98), (346, 92), (386, 96), (422, 114)):
        p.fill(ellipse(x, y, 5.5), '#1F3A5A')


def party_hat(p):
    p.solid('M292 98L332 20L398 86C362 74 324 80 292 98Z', 'teal', up=(-4, -9), down=(3, 6)).line('M308 74C328 62 352 62 368 66M320 48C330 44 340 44 350 48', '#FFE27A', 10)
    for x, y, c in ((318, 86, '#F0624F'), (348, 80, '#FFFFFF'), (378, 80, '#F0624F')):
        p.fill(ellipse(x, y, 6), c)
    ball(p, 332, 24, 14, 'pink')
    for x, y, turn, c in ((262, 84, 20, '#F0624F'), (272, 50, -30, '#FFC73A'), (412, 50, 40, '#9A6BE0'), (430, 84, -20, '#5FC85A'), (390, 26, 10, '#4FA6F0')):
        p.fill('M-8-4H8V4H-8Z', c, at=(x, y, turn))
    p.line('M290 98C276 120 274 146 284 172', 'purple', 4)


def tricorn(p):
    p.solid('M252 112C232 84 210 78 190 84C214 40 268 46 300 50C320 22 372 20 392 50C420 48 448 64 464 100C440 92 432 100 430 108C380 74 302 78 252 112Z', 'night', up=(0, -12), down=(0, 8)).line('M204 78C232 56 272 62 302 64C322 38 370 36 390 64C412 64 434 74 448 90', '#FFC73A', 7)
    p.fill(SILHOUETTE, '#FFF3DA', at=(306, 32, 0, .15)).fill(ellipse(364, 58, 4, 5), '#352F48')
    p.solid(BROW, 'red', 'stone', 7)


def antennae(p):
    p.line('M316 84C310 60 296 44 280 36M370 76C376 54 392 42 408 38', 'purple', 16).line('M316 84C310 60 296 44 280 36M370 76C376 54 392 42 408 38', '#8AF5E4', 6)
    p.solid(BROW, 'night', 'purple').line('M270 112C310 84 384 80 428 108', '#8AF5E4', 5)
    ball(p, 276, 36, 20, 'amber', 'purple').line('M248 44C262 50 292 36 304 24', 'purple', 10).line('M248 44C262 50 292 36 304 24', '#FFE27A', 4)
    ball(p, 412, 36, 16, 'teal', 'purple')
    for x, y, k in ((344, 40, .6), (346, 96, .4), (230, 70, .4)):
        p.fill(SPARK, '#FFFFFF', at=(x, y, 0, k))


def veil_hat(p):
    p.solid('M236 26C206 50 190 92 196 150C204 184 176 198 160 196C196 222 236 196 232 150C228 104 236 64 256 42Z', 'snow', 'purple', 6)
    p.solid('M286 100C276 62 262 36 232 16C286 20 360 48 398 92C358 74 318 80 286 100Z', 'pink', up=(0, -10), down=(0, 7)).line('M268 54C288 44 306 42 322 44M280 84C306 68 340 62 362 66', '#FFE27A', 8)
    p.solid(BROW, 'amber', 'purple', 7)
    for x, y in ((300, 102), (346, 92), (392, 98)):
        ball(p, x, y, 7, 'snow', 'purple')


def lantern(p):
    p.line('M270 106C246 60 278 18 332 22C362 24 378 34 384 44', 'fire', 18).line('M270 106C246 60 278 18 332 22C362 24 378 34 384 44', '#FFC73A', 8).glow(386, 66, 62, 54, '#FFD75A', .9)
    p.solid('M360 52C352 62 352 78 362 88H410C420 78 420 62 412 52Z', 'red', up=(0, -8), down=(0, 5)).solid('M366 44H406V54H366ZM368 86H404V96H368Z', 'gold', 'fire', 6, (0, 0), (0, 0)).line('M378 54V86M394 54V86', '#B02A42', 4)
    p.solid(BROW, 'red').line('M270 116C310 88 384 84 430 112', '#FFC73A', 6)
    ball(p, 286, 104, 9, 'gold', 'fire')


def hearts(p):
    for x, y, turn, k in ((306, 88, -20, .9), (372, 80, 16, 1)):
        p.line('M0 6C-10-6 10-14 0-26', 'purple', 15, (x, y, turn, k)).line('M0 6C-10-6 10-14 0-26', '#FFC0CC', 6, (x, y, turn, k))
        p.solid('M0-20C-30-40-32-72-14-72C-4-72 0-62 0-58C0-62 4-72 14-72C32-72 30-40 0-20Z', 'red', 'purple', 7, at=(x, y, turn, k * .84))
    p.solid(BROW, 'pink').fill(''.join(ellipse(x, y, 5) for x, y in ((276, 114), (312, 98), (346, 93), (382, 96), (418, 112))), '#FFFFFF')


def harvest(p):
    piece(p, 'wheat', 'thatch', 'warm', (290, 96, -34, .9), (392, 86, 30, .9))
    piece(p, 'leaf', 'fire', 'warm', (318, 88, -30, .9), (366, 82, 22, .9))
    piece(p, 'acorn', 'wood', 'warm', (342, 84, 0, .98), accent='hide')
    piece(p, 'berry', 'purple', 'warm', (270, 118, -50, .56), (420, 108, 50, .5))
    p.solid(BROW, 'hide').line('M270 118C310 88 384 84 430 112', '#FFF1D0', 5)


def headphones(p):
    p.line('M264 146C240 76 300 40 352 50C398 58 430 84 440 112', 'purple', 28).line('M264 146C240 76 300 40 352 50C398 58 430 84 440 112', '#9A6BE0', 14)
    p.solid('M244 128C262 112 292 122 298 152C302 180 284 196 264 190C240 182 228 146 244 128Z', 'amber', 'purple', up=(0, -9)).fill(ellipse(270, 156, 12, 16), '#FFF0A0')
    p.line('M318 38V16L340 10V30', 'purple', 8).fill(ellipse(311, 40, 9, 7) + ellipse(333, 32, 9, 7), '#35205A')


def rainbow(p):
    for r, c in ((66, '#35205A'), (60, '#F0564A'), (50, '#FFB03A'), (40, '#FFE55A'), (30, '#6EDB6A'), (20, '#46A8F8'), (10, '#9A6BE0')):
        p.fill(f'M{344 - r - 8} 92A{r + 8} {r} 0 0 1 {344 + r + 8} 88Z', c)
    for x, y, k in ((276, 104, .9), (412, 98, .84)):
        p.solid('M-34 16C-46 0-32-18-16-14C-10-32 16-32 20-14C36-18 46 2 34 16Z', 'snow', 'purple', 7, at=(x, y, 0, k))
    p.line('M292 102C320 90 370 86 396 94', 'purple', 17).line('M292 102C320 90 370 86 396 94', '#FFFFFF', 7)


# bodies
def scarf(c, stripe, fringe=True):
    def draw(p):
        p.solid('M246 262C236 290 226 316 212 342L246 356C258 330 268 304 274 280Z', c, up=(0, -8)).line('M230 316L262 328M238 296L268 306', stripe, 8)
        if fringe:
            p.line('M216 346l-4 12M228 350l-4 13M240 354l-3 13', ink_of(c), 7)
        p.solid(COLLAR, c, up=(0, -9)).line('M258 250L246 270M290 270L280 292M328 280L324 306M362 280L364 304', stripe, 9)
    return draw


def cape(c, lining, mark=None):
    def draw(p):
        p.solid('M240 230C204 262 150 272 82 268C70 296 74 322 86 344C140 362 206 360 250 330C268 302 266 260 252 238Z', c, up=(0, -13), down=(0, 9)).line('M90 342C142 356 204 354 246 326', lining, 9).line('M232 252C206 284 170 302 120 306', ink_of(c), 5)
        if mark:
            p.fill(mark, lining, at=(150, 312, 0, .9))
        p.solid(COLLAR, lining, ink_of(c), up=(0, -9)).solid(ellipse(324, 294, 13), 'gold', ink_of(c), 6, (0, -4), (0, 3))
    return draw


def bow(c, c2='gold'):
    def draw(p):
        p.solid(COLLAR, c, up=(0, -9))
        for flip in (False, True):
            p.solid('M0 0C20-38 62-42 62-6C62 28 24 28 0 0Z', c, at=(238, 244, -28, .96, flip))
        p.solid('M-4 4C-20 24-22 44-18 60L4 48L12 62C16 40 12 18 4 4Z', c, at=(238, 248, 12, .9))
        p.solid(ellipse(238, 244, 14), c2, ink_of(c), 7, (0, -4), (0, 3))
    return draw


def garland(mark, c, accent='gold', ink='warm', string='#4E9438'):
    def draw(p):
        p.line('M238 234C262 284 336 304 384 286', ink, 17).line('M238 234C262 284 336 304 384 286', string, 7)
        piece(p, mark, c, ink, *((x, y, turn, k * 1.06) for x, y, turn, k in ((244, 238, 214, .66), (264, 262, 202, .76), (296, 284, 192, .86), (332, 294, 182, .86), (368, 290, 174, .74))), accent=accent)
    return draw


def blossoms(*colours):
    def draw(p):
        for i, (x, y, k) in enumerate(((242, 240, .7), (262, 264, .84), (290, 284, .95), (324, 295, 1), (360, 292, .84))):
            blossom(p, x, y, k, colours[i % len(colours)])
    return draw


def pack(c, lid, ink):
    """A bag, tank or machine on the back."""
    def draw(p):
        p.solid('M126 214C140 196 206 190 224 206C244 236 246 268 234 288C206 304 150 306 132 290C116 268 114 236 126 214Z', c, ink, up=(0, -13), down=(0, 8)).solid('M122 214C138 190 208 184 228 206L230 236C200 248 150 250 122 240Z', lid, ink, 7)
        p.solid(ellipse(178, 242, 11), 'gold', ink, 6, (0, -3), (0, 2)).solid(COLLAR, lid, ink, up=(0, -8))
    return draw


# legs
SOCK = 'M230 386C252 398 288 398 308 386C303 398 301 407 306 413C316 417 322 423 323 433C300 441 262 441 245 432C245 416 242 400 230 386Z'


def sock(c, trim):
    def draw(p):
        p.solid(SOCK, c, up=(0, -8)).solid('M224 376C250 392 290 392 314 376C322 386 318 398 309 402C286 411 252 411 233 402C222 396 219 385 224 376Z', trim, ink_of(c), 7, (0, -6), (0, 4))
    return draw


def banded(c, mark, colour, accent='gold'):
    def draw(p):
        p.solid(SOCK, c, up=(0, -8))
        piece(p, mark, colour, ink_of(c), (274, 432, 0, .56), accent=accent)
    return draw


# mysteries
def inner_light(p, d, c, w=6):
    p.line(d, c, w + 8, opacity=.35).line(d, c, w).line(d, '#FFFFFF', w * .4)


def fossil_head(p):
    p.glow(330, 60, 150, 60, '#FFB84A', .85)
    for x, y, turn, k in ((250, 104, -58, 1.3), (278, 92, -36, 1.1), (312, 82, -14, 1), (350, 78, 8, .94), (388, 86, 26, .84), (418, 100, 46, .66)):
        at = (x, y, turn, k)
        p.solid('M-15 8C-22-24-10-56 12-70C8-44 20-18 15 8Z', 'night', 'stone', 7, (0, -6), (0, 5), at=at).line('M0 0C-4-18-2-34 6-46', '#FFC24A', 6, at)
    p.solid('M204 92C240 112 270 92 302 78C352 60 418 74 448 132C452 144 448 150 438 142C398 104 326 98 284 120C256 134 222 130 200 122C190 110 194 94 204 92Z', 'darkstone', 'stone', up=(0, -9))
    inner_light(p, 'M222 110C250 114 276 100 304 92C344 82 392 88 422 112', '#FFB02A', 5)
    p.solid('M326 62L352 58L362 84L344 108L322 88Z', 'amber', 'stone', 7, (0, 0), (0, 0)).fill('M330 66L348 62L340 84Z', '#FFF0A0')


def fossil_body(p):
    p.glow(164, 280, 130, 90, '#FFB84A', .6)
    for x, y, turn, k in ((98, 256, 36, .7), (128, 276, 20, .95), (164, 286, 4, 1.15), (202, 280, -18, 1.2), (234, 254, -42, 1.05)):
        at = (x, y, turn, k)
        p.solid('M-13-30L0-46L13-30L12 4C18 26 12 44-2 56C-6 42-14 26-12 4Z', 'bone', 'stone', 7, (0, -8), (0, 5), at=at).line('M0-26V22', '#FFB02A', 6, at)
    p.solid(COLLAR, 'darkstone', 'stone', up=(0, -9))
    inner_light(p, 'M254 256C280 284 336 296 372 288', '#FFB02A', 5)


def fossil_leg(p):
    p.solid('M224 366C250 382 290 382 314 366C318 388 306 406 304 424C284 436 260 436 244 424C246 406 228 392 224 366Z', 'darkstone', 'stone', up=(0, -9))
    inner_light(p, 'M252 388C248 410 272 418 284 404C292 390 272 384 268 398', '#FFB02A', 5)


def void_head(p):
    p.glow(330, 62, 160, 62, '#B44CFF', .9)
    p.add('  <ellipse cx="330" cy="40" rx="92" ry="20" fill="none" stroke="#35205A" stroke-width="17" transform="rotate(-8 330 40)"/><ellipse cx="330" cy="40" rx="92" ry="20" fill="none" stroke="#D6A8FF" stroke-width="7" transform="rotate(-8 330 40)"/>')
    for x, y, turn, k in ((262, 78, -36, .8), (302, 62, -14, .95), (346, 54, 4, 1), (388, 64, 22, .84)):
        at = (x, y, turn, k * .8)
        p.solid('M-15 14L-20-14L0-46L20-16L14 16L0 26Z', 'night', 'purple', 7, (0, 0), (0, 0), at=at).fill('M-10 10L-14-13L0-36L-2-8Z', '#C88AFF', .9, at)
    p.solid('M244 112C300 78 388 74 440 116L449 142C394 104 310 104 254 134Z', 'night', 'purple')
    inner_light(p, 'M262 118C310 92 384 88 432 118', '#C88AFF', 5)


def void_body(p):
    p.glow(158, 270, 140, 100, '#B44CFF', .65)
    p.solid('M240 230C206 256 152 258 92 236C70 262 62 300 70 330L98 314L112 346L142 322L164 356L190 326L216 348L234 316C264 300 266 260 252 238Z', 'night', 'purple', up=(0, -12), down=(0, 8))
    for x, y, k in ((108, 272, .5), (150, 296, .66), (196, 276, .5), (176, 326, .36), (126, 318, .3), (222, 302, .36)):
        p.fill(SPARK, '#E6C8FF', at=(x, y, 0, k))
    p.line('M104 300C130 284 160 276 200 300', '#9A6BE0', 5, opacity=.8).solid(COLLAR, 'night', 'purple', up=(0, -9))
    inner_light(p, 'M254 256C280 284 336 296 372 288', '#C88AFF', 5)


def void_leg(p):
    p.glow(270, 400, 60, 40, '#B44CFF', .8)
    for x, y, turn in ((238, 396, -24), (262, 404, -6), (288, 402, 12), (308, 390, 26)):
        at = (x, y, turn, .62)
        p.solid('M-15 14L-20-14L0-46L20-16L14 16L0 26Z', 'night', 'purple', 7, (0, 0), (0, 0), at=at).fill('M-10 10L-14-13L0-36L-2-8Z', '#C88AFF', .9, at)


FESTIVE = {
    1000: (scarf('red', '#FFFFFF'), bobble_cap, sock('red', 'snow')), 1001: (garland('drum', 'gold', 'red', 'warm'), antlers, banded('green', 'leaf', 'red')),
    1002: (scarf('blue', '#FFFFFF'), bucket, sock('night', 'snow')), 1003: (cape('fire', 'green'), pumpkin, banded('fire', 'leaf', 'green')),
    1004: (cape('purple', 'amber', star(0, 0, 26, 12)), star_hat, banded('purple', 'moon', 'amber')), 1005: (cape('night', 'red'), bat, sock('night', 'red')),
    1006: (bow('amber', 'pink'), ears, sock('pink', 'snow')), 1007: (blossoms('#FF8FB8', '#FFFFFF', '#FFD75A'), flower_crown, banded('leaf', 'daisy', 'pink')),
    1008: (blossoms('#FF7A5A', '#FFFFFF'), straw_hat, banded('thatch', 'seastar', 'red')), 1009: (pack('amber', 'blue', 'cold'), goggles, sock('blue', 'amber')),
    1010: (cape('snow', 'gold', star(0, 0, 24, 11)), laurel, banded('cream', 'leaf', 'gold')), 1011: (bow('blue', 'red'), sweatband, sock('snow', 'red')),
    1012: (pack('metal', 'copper', 'cold'), robot, banded('metal', 'bolt', 'amber')), 1013: (bow('pink', 'teal'), party_hat, sock('teal', 'pink')),
    1014: (cape('red', 'gold'), tricorn, sock('night', 'gold')), 1015: (pack('snow', 'purple', 'purple'), antennae, banded('purple', 'seastar', 'amber')),
    1016: (cape('pink', 'snow'), veil_hat, sock('pink', 'amber')), 2000: (garland('tulip', 'red', 'gold', 'fire', '#FFC73A'), lantern, sock('red', 'gold')),
    2001: (bow('red', 'pink'), hearts, sock('pink', 'red')), 2002: (garland('leaf', 'fire', 'gold', 'warm', '#A9713F'), harvest, banded('hide', 'wheat', 'thatch')),
    2003: (scarf('purple', '#FFC73A', False), headphones, sock('purple', 'amber')), 2004: (scarf('teal', '#FFE27A'), rainbow, sock('blue', 'snow')),
    3000: (fossil_body, fossil_head, fossil_leg), 3001: (void_body, void_head, void_leg)}
