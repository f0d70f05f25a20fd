"""The creature: twelve parts on one canvas, drawn where they stand at rest.

Base parts use only white and violet greys, since the game multiplies them by one of 58 colours.
The face is never tinted.
"""
from kit import RIG, ellipse, opening, write

LIGHT, BASE, SHADE, DEEP, LINE = '#FFFFFF', '#F0EAF2', '#CEC2DA', '#AB9DC1', '#463A55'
INK = '#2B2036'
TRUNK = ('M344 80C396 80 434 106 447 146C451 157 463 163 473 175C491 198 487 234 462 248'
         'C440 261 414 268 390 270C380 273 377 282 381 294C393 324 392 358 370 384'
         'C346 411 304 420 262 414C210 408 160 392 122 362C84 332 58 296 50 258'
         'C46 232 74 222 86 242C102 270 134 286 168 281C206 275 232 258 240 234'
         'C245 218 241 206 232 194C216 174 196 152 189 126C183 102 204 90 224 98'
         'C244 106 262 104 280 96C300 86 322 80 344 80Z')
# Everything above this edge wears the body colour; below it the belly shows.
UPPER = ('M520 212C484 212 462 234 424 240C392 244 352 242 332 264C312 288 322 320 312 346'
         'C300 376 276 388 246 386C196 384 146 368 106 334C74 306 56 276 36 236L-40 236L-40-60L560-60L560 212Z')
LEG = ('M222 346C226 304 302 300 314 344C322 372 308 390 298 402C295 409 298 413 304 415'
       'C328 417 346 424 347 438C347 448 340 451 330 451L264 451C248 451 242 440 246 426C250 412 246 402 238 392C226 378 218 366 222 346Z')
# Limbs have no line where they meet the trunk, so the joint can turn.
LEG_LINE = ('M223 360C224 373 230 382 238 392C246 402 250 412 246 426C242 440 248 451 264 451L330 451'
            'C340 451 347 448 347 438C346 424 328 417 304 415C298 413 295 409 298 402C306 392 314 382 315 364')
TOES = 'M312 449c1-8-2-13-7-16M331 448c1-7-2-11-6-14'
ARM = 'M316 306C322 288 348 288 355 306C360 318 372 324 385 327C403 331 406 349 394 355C378 363 346 357 328 339C316 328 312 316 316 306Z'
ARM_LINE = 'M315 322C317 328 322 333 328 339C346 357 378 363 394 355C406 349 403 331 385 327C372 324 360 318 355 306'
FINGERS = 'M382 354c-3-5-2-9 1-12'
FAR_LEG, FAR_ARM = (62, 0), (34, -4)
# The mark of the game on coins, flags and stones; its middle is (268, 265).
SILHOUETTE = TRUNK + LEG + ARM


def document(body, defs='', title=''):
    return (opening(512, 512, RIG, 160) + (f'  <title>{title}</title>\n' if title else '') + (f'  <defs>\n{defs}  </defs>\n' if defs else '') + body + '</svg>\n')


def clip(name, d, dy=0):
    t = f' transform="translate(0 {dy})"' if dy else ''
    return f'    <clipPath id="{name}"><path d="{d}"{t}/></clipPath>\n'


def stroke(d, w=10, c=LINE):
    return f'  <path fill="none" stroke="{c}" stroke-width="{w}" stroke-linecap="round" stroke-linejoin="round" d="{d}"/>\n'


def form(d):
    return (f'  <path fill="{SHADE}" d="{d}"/>\n  <g clip-path="url(#raised)"><path fill="{LIGHT}" d="{d}"/>'
            f'<path fill="{BASE}" d="{d}" transform="translate(0 18)"/></g>\n')


BODY_DEFS = clip('shape', TRUNK) + clip('upper', UPPER) + clip('raised', UPPER, -20)
BODY_FORM = '  <g clip-path="url(#upper)"><g clip-path="url(#shape)">\n' + form(TRUNK) + '  </g></g>\n'
BELLY_DEFS = clip('shape', TRUNK) + clip('raised', TRUNK, -30)
BELLY = '  <g clip-path="url(#shape)">\n' + form(TRUNK) + '  </g>\n' + stroke(TRUNK)
BODY = (BODY_FORM + '  <g clip-path="url(#upper)">\n' + stroke(TRUNK) + '  </g>\n'
        + f'  <path fill="{LINE}" d="M456 184c8-3 12 4 8 9c-4 5-11 1-8-9Z"/>\n')


def limb(name, shape, outline, dy, detail, w, far=None):
    base, shade = (SHADE, DEEP) if far else (BASE, SHADE)
    t = f' transform="translate({far[0]} {far[1]})"' if far else ''
    return clip(name, shape), (f'  <g{t}>\n  <g clip-path="url(#{name})"><path fill="{shade}" d="{shape}"/>'
                               f'<path fill="{base}" d="{shape}" transform="translate(0 {dy})"/></g>\n' + stroke(outline, w) + stroke(detail, 6) + '  </g>\n')


def leg(far=None):
    return limb('leg', LEG, LEG_LINE, -14, TOES, 10, far)


def arm(far=None):
    return limb('arm', ARM, ARM_LINE, -12, FINGERS, 9, far)


EX, EY = 384, 176


def oval(cx, cy, rx, ry, c):
    """One egg shape for every eye."""
    return (f'  <path fill="{c}" d="M{cx - rx} {cy + ry * .1:.1f}C{cx - rx} {cy - ry * .6:.1f} {cx - rx * .55:.1f} {cy - ry} {cx} {cy - ry}'
            f'C{cx + rx * .55:.1f} {cy - ry} {cx + rx} {cy - ry * .6:.1f} {cx + rx} {cy + ry * .1:.1f}C{cx + rx} {cy + ry * .65:.1f} {cx + rx * .55:.1f} {cy + ry} {cx} {cy + ry}'
            f'C{cx - rx * .55:.1f} {cy + ry} {cx - rx} {cy + ry * .65:.1f} {cx - rx} {cy + ry * .1:.1f}Z"/>\n')


def shape(d, c, opacity=1):
    o = f' fill-opacity="{opacity}"' if opacity != 1 else ''
    return f'  <path fill="{c}"{o} d="{d}"/>\n'


def eye():
    return (oval(EX, EY, 42, 50, INK) + oval(EX - 1, EY + 4, 35, 41, '#FFFFFF') + oval(EX + 4, EY + 2, 29, 38, INK)
            + shape(f'M{EX - 21} {EY + 12}C{EX - 10} {EY + 21} {EX + 18} {EY + 21} {EX + 29} {EY + 12}C{EX + 27} {EY + 27} {EX + 16} {EY + 36} {EX + 4} {EY + 36}C{EX - 8} {EY + 36} {EX - 19} {EY + 27} {EX - 21} {EY + 12}Z', '#E0912F')
            + shape(ellipse(EX - 7, EY - 15, 12, 14), '#FFFFFF') + shape(ellipse(EX + 17, EY + 9, 6), '#FFFFFF'))


def sad_eye():
    return (oval(EX, EY, 42, 50, INK) + oval(EX - 1, EY + 4, 35, 41, '#FFFFFF') + oval(EX + 3, EY + 8, 27, 33, INK)
            + shape(f'M{EX - 19} {EY + 18}C{EX - 9} {EY + 26} {EX + 15} {EY + 26} {EX + 25} {EY + 18}C{EX + 23} {EY + 30} {EX + 14} {EY + 38} {EX + 3} {EY + 38}C{EX - 8} {EY + 38} {EX - 17} {EY + 30} {EX - 19} {EY + 18}Z', '#E0912F')
            + shape(ellipse(EX - 8, EY + 2, 9), '#FFFFFF') + shape(ellipse(EX + 16, EY + 14, 5), '#FFFFFF'))


def draw(d, w=7):
    return stroke(d, w, INK)


def open_mouth(d, tongue, teeth):
    return (f'  <path fill="#7C2438" stroke="{INK}" stroke-width="7" stroke-linejoin="round" d="{d}"/>\n'
            + shape(tongue, '#FF8290') + shape(teeth, '#FFFFFF'))


BLUSH = shape(ellipse(326, 222, 19, 12), '#FF5F72', .5)
SMILE = draw('M472 220C454 238 424 246 398 240C390 238 385 235 381 229')
FACES = dict(
    open=BLUSH + eye() + SMILE,
    blink=BLUSH + draw(f'M{EX - 38} {EY + 4}C{EX - 22} {EY + 24} {EX + 20} {EY + 24} {EX + 38} {EY + 4}', 10) + SMILE,
    eat=BLUSH + draw(f'M{EX - 36} {EY + 16}C{EX - 22} {EY - 10} {EX + 20} {EY - 10} {EX + 36} {EY + 16}', 10)
    + open_mouth('M470 216C446 226 420 228 398 224C398 246 414 260 434 258C456 254 470 238 470 216Z',
                 'M410 244C420 234 444 234 450 246C442 256 420 258 410 244Z', 'M448 224l5 12l7-16Z'),
    roar=BLUSH + eye() + draw(f'M{EX - 44} {EY - 56}C{EX - 20} {EY - 64} {EX + 14} {EY - 58} {EX + 40} {EY - 40}', 10)
    + open_mouth('M476 200C452 218 418 226 388 224C384 250 402 272 428 270C458 266 478 236 476 200Z',
                 'M400 250C414 234 446 234 454 250C444 266 412 270 400 250Z', 'M462 211l-3 17l-11-10ZM416 225l4 13l9-14Z'),
    hungry=sad_eye() + draw(f'M{EX - 32} {EY - 54}C{EX - 18} {EY - 62} {EX} {EY - 72} {EX + 18} {EY - 76}', 9)
    + draw('M466 232C452 224 430 224 408 238')
    + f'  <path fill="#8FDCF7" stroke="{INK}" stroke-width="5" stroke-linejoin="round" d="M446 232C456 246 460 254 458 262C455 272 439 272 436 262C434 254 438 246 446 232Z"/>\n',
    hurt=BLUSH + draw(f'M{EX - 26} {EY - 22}L{EX + 16} {EY + 4}L{EX - 26} {EY + 30}', 10) + draw('M466 236C452 224 436 242 422 230C412 224 404 236 396 236'),
    dead=draw(f'M{EX - 24} {EY - 20}L{EX + 22} {EY + 28}M{EX + 22} {EY - 20}L{EX - 24} {EY + 28}', 10) + draw('M464 230C446 222 424 224 404 236'),
)


def hole(name, *cuts):
    """A mask that lets through all but the given shapes and their outlines: (path, line width, transform)."""
    c = ''.join(f'<path d="{d}" stroke="#000000" stroke-width="{w}" stroke-linejoin="round"{f" transform={chr(34)}{t}{chr(34)}" if t else ""}/>' for d, w, t in cuts)
    return (f'    <mask id="{name}" maskUnits="userSpaceOnUse" x="0" y="0" width="512" height="512">'
            f'<rect width="512" height="512" fill="#FFFFFF"/>{c}</mask>\n')


# Flat portraits stack whole pictures, so each must leave out what the rig would cover.
NEAR_LIMBS = hole('near', (LEG, 0, ''), (ARM, 0, ''))


def portrait_body():
    far_leg, far_arm = leg(FAR_LEG)[1], arm(FAR_ARM)[1]
    defs = BODY_DEFS + leg()[0] + arm()[0] + hole('trunk', (TRUNK, 9, ''))
    return document(f'  <g mask="url(#trunk)">\n{far_arm}{far_leg}  </g>\n' + BODY + leg()[1] + arm()[1], defs, 'the whole creature but its belly, for flat portraits; tinted with the body colour')


def make():
    write('creature/belly', document(BELLY, BELLY_DEFS, 'belly: the whole trunk, drawn behind the body; tinted'))
    write('creature/body', document(BODY, BODY_DEFS, 'body: the trunk above the belly edge; tinted'))
    for name, (defs, body), pivot in (('leg-right', leg(), '270 350'), ('leg-left', leg(FAR_LEG), '332 350'),
                                      ('arm-right', arm(), '336 306'), ('arm-left', arm(FAR_ARM), '370 302')):
        write('creature/' + name, document(body, defs, f'{name}; tinted with the body colour; pivot {pivot}'))
    for name, face in FACES.items():
        write('creature/face-' + name, document(face, '', f'face, {name}; never tinted'))
    write('creature/Zorvik_Belly_Image', document(BELLY, BELLY_DEFS, 'belly for flat portraits; tinted'))
    write('creature/Zorvik_Body_Image', portrait_body())
