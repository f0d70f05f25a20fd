"""The smaller buildings of the tribe map: laboratory, portal, notice board and the cart that feeds the catapults."""
from home import RUNES, boulder, crystal
from kit import Picture, box, ellipse
from tribemap import drum, stones, thing


def laboratory():
    p = thing('Tribe_ResearchLab').shadow(256, 404, 152, 66)
    drum(p, 256, 378, 402, 140, 146, 'stone', .42, lid='mud')
    drum(p, 256, 262, 384, 104, 112, 'clay', .42)
    stones(p, 256, 280, 376, 108, '#9C5A45', seed=5)
    for x in (190, 322):
        p.solid(f'M{x - 17} 338V306C{x - 17} 286 {x + 17} 286 {x + 17} 306V{344 if x < 256 else 340}Z', ('#FFE27A', '#F0A92E', '#FFF6C0'), 'warm', 7, (-3, -4), (2, 3))
    p.solid('M228 424V342C228 306 284 306 284 342V424C268 430 244 430 228 424Z', 'wood', w=8, up=(-4, -6), down=(3, 4)).fill(ellipse(270, 380, 5), '#FFE27A').line('M246 330V420M264 328V424', '#7A4C30', 5)
    # The dome, with a thing in it that nobody has understood yet.
    p.solid('M140 262C136 160 194 104 256 104C318 104 376 160 372 262C344 318 168 318 140 262Z', ('#5CCFCB', '#2A93A0', '#C4FFF6'), 'warm', 9, (-14, -14), (8, 10))
    p.glow(256, 216, 74, 74, '#FFF6C0', .95)
    crystal(p, 256, 252, 6, .9, 'purple', 'purple', 7)
    p.line('M256 106V300M190 128C166 180 166 240 182 292M322 128C346 180 346 240 330 292', 'warm', 6).line('M142 242C176 286 336 286 370 242', 'warm', 6)
    p.fill('M176 168C184 146 200 130 218 124C228 124 226 136 218 140C202 148 194 160 188 176C184 186 172 182 176 168Z', '#FFFFFF', .85)
    p.solid('M232 104H280L272 84H240Z', 'gold', w=7, up=(-2, -5), down=(1, 2)).cord('M256 84V52', 'gold', 7).solid(ellipse(256, 46, 13), 'red', 'warm', 7, (-3, -4), (1, 2))
    return p


def portal():
    p = thing('Tribe_Portal').shadow(256, 404, 150, 66)
    drum(p, 256, 384, 408, 132, 140, 'darkstone', .42)
    p.solid('M136 392C120 250 166 150 256 150C346 150 392 250 376 392C358 408 330 410 312 402C322 290 306 222 256 222C206 222 190 290 200 402C182 410 154 408 136 392Z', 'stone', w=9, up=(-12, -16), down=(7, 8))
    p.fill('M202 400C192 290 208 226 256 226C304 226 320 290 310 400C280 410 232 410 202 400Z', '#16324E').glow(256, 330, 62, 92, '#8AF5E4', .95)
    p.line('M256 262C316 268 318 360 260 366C210 362 212 302 258 306C286 312 280 342 258 342', '#E6FFFA', 9).line('M158 300L196 306M150 350L194 350M316 306L354 300M318 350L362 350M178 236L212 258M334 236L300 258M256 152V220', 'stone', 6, opacity=.7)
    for i, (x, y) in enumerate(((166, 324), (346, 324), (210, 196), (302, 196))):
        p.line(RUNES[i % 3], '#8AF5E4', 5, (x, y, 0, 1.2))
    for x, y, turn, k, m in ((128, 402, -18, .8, 'teal'), (154, 414, 6, .56, 'purple'), (386, 402, 18, .8, 'purple'), (360, 414, -6, .56, 'teal')):
        crystal(p, x, y, turn, k, m, 'cold' if m == 'teal' else 'purple')
    return p


def notice_board():
    p = thing('Tribe_NoticeBoard').shadow(256, 404, 138, 50)
    for x in (158, 354):
        p.solid(f'M{x - 13} 196H{x + 13}L{x + 15} 402C{x + 6} 410 {x - 6} 410 {x - 15} 402Z', 'wood', w=8, up=(-5, -4), down=(3, 3))
        boulder(p, x, 404, 30, 'stone', 17)
    p.solid(box(132, 226, 248, 132, 12), 'wood', w=9, up=(-6, -12), down=(4, 7)).line('M140 270H372M140 314H372', '#7A4C30', 5)
    for x, y, w, h, turn, c in ((196, 286, 78, 98, -5, 'paper'), (288, 276, 70, 74, 4, 'cream'), (348, 300, 46, 60, -3, 'paper')):
        at = (x, y, turn, 1)
        p.solid(box(-w / 2, -h / 2, w, h, 4), c, 'warm', 6, (-2, -4), (1, 2), at=at).fill(ellipse(0, -h / 2 + 7, 6), '#E8484A', at=at)
        p.line(''.join(f'M{-w / 2 + 12:g} {-h / 2 + 26 + i * 15:g}H{w / 2 - 12 - i % 2 * 10:g}' for i in range(int(h / 15) - 2)), '#C9A77C', 5, at)
    # A roof of thatch keeps the rain off.
    return p.solid('M108 232C146 190 200 158 256 150C312 158 366 190 404 232C390 246 366 246 352 236C336 250 312 250 298 238C282 252 246 252 230 238C214 250 190 250 176 236C160 248 124 248 108 232Z', 'thatch', w=9, up=(-8, -16), down=(4, 8)).line('M208 180L180 222M256 164V224M304 180L332 222', '#BC843B', 7)


def cart():
    p = thing('Tribe_AmmoDistributor').shadow(256, 404, 164, 56)
    for x, y, k in ((190, 268, 40), (322, 268, 40), (256, 252, 48), (226, 286, 34), (290, 288, 34)):
        p.solid(f'M{x - k} {y + k * .4:.0f}L{x - k * .8:.0f} {y - k * .5:.0f}L{x - k * .1:.0f} {y - k}L{x + k * .7:.0f} {y - k * .7:.0f}L{x + k} {y + k * .1:.0f}L{x + k * .6:.0f} {y + k * .9:.0f}H{x - k * .6:.0f}Z', 'stone', w=8, up=(-8, -12), down=(5, 7))
    p.solid('M112 288H400L378 384H134Z', 'wood', w=9, up=(-6, -12), down=(4, 8)).line('M122 320H390M128 352H384M204 296L210 378M308 296L302 378', '#7A4C30', 6)
    p.solid('M104 274H408V300H104Z', 'metal', 'warm', 8, (-2, -6), (1, 4)).fill(''.join(ellipse(x, 287, 5) for x in (126, 212, 300, 386)), '#42281F')
    p.cord('M396 340L456 312', 'wood', 12)
    for x in (176, 336):
        p.solid(ellipse(x, 384, 40), 'wood', w=9, up=(-6, -9), down=(4, 5)).line(f'M{x - 30} 384H{x + 30}M{x} 354V414', 'warm', 7).solid(ellipse(x, 384, 12), 'metal', 'warm', 6, (-2, -3), (1, 2))
    return p


def make():
    for draw in (laboratory, portal, notice_board, cart):
        draw().save()
