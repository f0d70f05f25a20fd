"""Badges for places in rankings and for levels reached; frames, bubbles and emojis for the chat."""
import math

from kit import INKS, SPARK, Picture, box, ellipse, star
from marks import MARKS

TIERS = (('purple', 'purple', 'gold'), ('teal', 'cold', 'snow'), ('ice', 'cold', 'snow'), ('gold', 'warm', 'cream'), ('metal', 'cold', 'snow'), ('copper', 'warm', 'cream'))
# What each event puts on its badges.
EVENTS = {
    1: 'M-44-20C-96-32-112-70-96-104C-84-76-62-62-34-60C-16-82 16-82 34-60C62-62 84-76 96-104C112-70 96-32 44-20C62 14 46 30 40 40V72H-40V40C-46 30-62 14-44-20ZM-28-22A14 17 0 1 0-28 12A14 17 0 1 0-28-22ZM28-22A14 17 0 1 0 28 12A14 17 0 1 0 28-22Z',
    2: box(-66, -66, 62, 62, 12) + box(6, -66, 62, 62, 12) + box(-66, 6, 62, 62, 12) + box(6, 6, 62, 62, 12),
    3: 'M-46-62H46A16 16 0 0 1 62-46V46A16 16 0 0 1 46 62H-46A16 16 0 0 1-62 46V-46A16 16 0 0 1-46-62ZM-30-42A13 13 0 1 0-30-16A13 13 0 1 0-30-42ZM0-13A13 13 0 1 0 0 13A13 13 0 1 0 0-13ZM30 16A13 13 0 1 0 30 42A13 13 0 1 0 30 16Z',
    4: 'M-70 56L18-32L-2-52L70-70L52 2L32-18L-56 70Z',
    5: 'M0-78L20-22L78-40L40 6L66 58L8 36L-24 78L-28 20L-80 10L-34-20L-44-70L-6-38Z',
    6: 'M-72 60L-44 8H44L72 60ZM-34-4L-14-56H14L34-4Z',
    7: 'M-60-70H60V10C60 50 26 70 0 80C-26 70-60 50-60 10Z'}


def ribbons(p, c, ink):
    for flip in (False, True):
        p.solid('M-6 0L-52 92L-30 88L-20 108L28 20Z', c, ink, 9, at=(128, 138, 0, 1, flip))


def medals():
    for event, mark in EVENTS.items():
        for tier, (material, ink, light) in enumerate(TIERS):
            p = Picture(f'badges/Medal_{event}_{tier}', 'icon')
            if tier < 3:
                ribbons(p, 'red' if tier == 0 else 'blue', ink)
            if tier == 0:
                p.solid(star(128, 112, 108, 86, 12), 'gold', ink)
            elif tier < 3:
                p.solid(star(128, 112, 104, 88, 12 if tier == 1 else 8), material, ink)
            else:
                p.solid(ellipse(128, 118, 100), material, ink, up=(-8, -13), down=(5, 8))
            cy = 112 if tier < 3 else 118
            p.solid(ellipse(128, cy, 70), material if tier < 3 else light, ink, 8, (-5, -9), (3, 6))
            c = INKS[ink] if tier >= 3 else '#FFFFFF'
            p.add(f'  <path fill="{c}" fill-rule="evenodd" transform="translate(128 {cy}) scale({.56 if event != 1 else .52})" d="{mark}"/>')
            if tier == 0:
                for x, y, k in ((40, 40, .8), (216, 46, .7)):
                    p.fill(SPARK, '#FFFFFF', at=(x, y, 0, k))
            p.save()


def levels():
    """A hundred steps: every ten the badge changes its matter, in between it gains a dot or a star."""
    matter = (('wood', 'warm', 'leaf'), ('clay', 'warm', 'thatch'), ('bone', 'warm', 'red'), ('stone', 'stone', 'moss'), ('copper', 'warm', 'blue'), ('metal', 'cold', 'red'), ('gold', 'warm', 'red'), ('teal', 'cold', 'gold'), ('purple', 'purple', 'gold'), ('night', 'purple', 'fire'))
    shapes = (ellipse(128, 128, 92), box(40, 40, 176, 176, 40), 'M128 30L214 80V176L128 226L42 176V80Z', 'M128 26L226 106L188 220H68L30 106Z', 'M48 44H208V140C208 188 164 212 128 228C92 212 48 188 48 140Z',
              star(128, 128, 104, 84, 8), star(128, 132, 108, 78, 6), star(128, 128, 108, 82, 10), star(128, 128, 110, 74, 8), star(128, 130, 112, 72, 12))
    for i in range(100):
        ten, one = divmod(i, 10)
        material, ink, accent = matter[ten]
        p = Picture(f'badges/Medal_{20000 + i}', 'icon')
        if ten >= 8:
            p.glow(128, 128, 126, 126, '#FFE27A' if ten == 8 else '#FF9A3A', .9)
        p.solid(shapes[ten], material, ink, up=(-8, -14), down=(5, 8))
        p.solid('M0-46L34 0L20 2V42H-20V2L-34 0Z' if one < 9 else star(0, 0, 52, 25), accent, ink, 8, at=(128, 118 if one < 9 else 122))
        for k in range(one % 5 if one < 9 else 0):
            count = one % 5
            x = 128 + (k - (count - 1) / 2) * 26
            if one < 5:
                p.solid(ellipse(x, 186, 9), 'cream', ink, 5, (0, -3), (0, 2))
            else:
                p.solid(star(x, 186, 15, 7), 'gold', ink, 5, (0, -3), (0, 2))
        if one == 5:
            p.solid(box(100, 178, 56, 16, 8), 'cream', ink, 5, (0, -3), (0, 2))
        p.save()


# number: material of the frame, mark in its corners, ground, rarity
PROFILES = {
    0: ('paper', None, ('#DDEBC4', '#C4DC9E'), 0), 1: ('wood', 'leaf', ('#CDEBC0', '#A4D48A'), 0), 2: ('bone', 'tooth', ('#F4DFC0', '#E4C490'), 1), 3: ('hide', 'feather', ('#FFE6B8', '#F4C886'), 1),
    4: ('teal', 'shard', ('#CFF6F0', '#94DCD4'), 2), 5: ('pink', 'coral', ('#FFE0E8', '#FFB8CC'), 2), 6: ('ice', 'frost', ('#E6F8FF', '#B4E0F8'), 2), 7: ('metal', 'blade', ('#E2EAF4', '#B0C2D8'), 3),
    8: ('purple', 'moon', ('#E8DCFF', '#BCA0F0'), 3), 9: ('gold', 'flame', ('#FFE8C0', '#FFB46A'), 4), 10: ('gold', 'plume', ('#F0DCFF', '#C89CF4'), 4), 11: ('red', 'arrowhead', ('#FFDCD4', '#F4A090'), 6),
    12: ('green', 'clover', ('#E0F8D0', '#A8E090'), 6), 13: ('blue', 'seastar', ('#DCEEFF', '#9CCBFF'), 6), 14: ('night', 'bolt', ('#D4D0E4', '#8E88B0'), 6), 39: ('gold', 'ray', ('#FFF4C8', '#FFD76A'), 6)}
RARITY = ((), (45,), (45, 225), (45, 135, 225, 315), (45, 135, 225, 315))


def mark(p, name, material, ink, at, accent='cream'):
    for kind, d in MARKS[name]:
        if kind in 'sa':
            p.solid(d, material if kind == 's' else accent, ink, 8, (0, -5), (0, 4), at=at)
        elif kind == 'u':
            p.line(d, ink, 15, at).fill(d, material, at=at)
        elif kind == 'l':
            p.line(d, ink, 5, at)
        else:
            p.fill(d, '#FFFFFF', .6, at)


def profiles():
    from kit import MATERIALS, ink_of
    for n, (material, sign, (light, deep), tier) in PROFILES.items():
        base, shade, high = MATERIALS[material]
        ink = '#42281F' if n == 0 else ink_of(material)
        p = Picture(f'profile/ProfileBackground_{n}', 'icon')
        p.gradient('ground', (0, light), (1, deep)).add('  <rect x="16" y="16" width="224" height="224" rx="52" fill="url(#ground)"/>')
        if tier > 1:
            p.fill('M16 170C70 130 180 150 240 120V188A52 52 0 0 1 188 240H68A52 52 0 0 1 16 188Z', '#FFFFFF', .3)
        if tier > 2:
            for x, y, k in ((52, 60, .7), (206, 80, .9), (70, 160, .5), (190, 190, .6)):
                p.fill(SPARK, '#FFFFFF', .9, (x, y, 0, k))
        p.save()
        p = Picture(f'profile/ProfileFrame_{n}', 'icon')
        ring = 'M68 8H188A60 60 0 0 1 248 68V188A60 60 0 0 1 188 248H68A60 60 0 0 1 8 188V68A60 60 0 0 1 68 8ZM74 34A40 40 0 0 0 34 74V182A40 40 0 0 0 74 222H182A40 40 0 0 0 222 182V74A40 40 0 0 0 182 34Z'
        p.add(f'  <path fill="{base}" fill-rule="evenodd" d="{ring}"/>').line('M26 74A48 48 0 0 1 74 24H182', high, 9).line('M230 96V182A48 48 0 0 1 182 232H96', shade, 9).line(ring, ink, 7)
        seats = RARITY[min(tier, 4)] if tier != 6 else (45, 225)
        for a in seats:
            x, y = 128 + (94 if a in (45, 315) else -94), 128 + (94 if a > 180 else -94)
            x, y = (216, 52) if a == 45 else (40, 52) if a == 135 else (40, 230) if a == 225 else (216, 230)
            mark(p, sign, material if tier < 4 else 'fire' if n == 9 else 'purple', ink, (x, y, {45: 30, 135: -30, 225: -30, 315: 30}[a], .68))
        if tier == 4:
            p.solid('M92 30L100 2L114 18L128-2L142 18L156 2L164 30Z', 'gold', ink, 7, at=(0, 6))
        p.save()
        # Bubbles stretch: corners keep 40 pixels.
        p = Picture(f'profile/SpeechBubbleBackground_{n}', 'icon', size=(104, 104), border=40)
        p.add(f'  <rect x="4" y="4" width="96" height="96" rx="34" fill="{light if n else "#FFFFFF"}"/>').save()
        p = Picture(f'profile/SpeechBubbleFrame_{n}', 'icon', size=(104, 104), border=40)
        p.add(f'  <rect x="6" y="6" width="92" height="92" rx="32" fill="none" stroke="{ink}" stroke-width="11"/><rect x="6" y="6" width="92" height="92" rx="32" fill="none" stroke="{base if n else "#E2CAA0"}" stroke-width="5"/>').save()
        p = Picture(f'profile/SpeechBubbleArrow_{n}', 'icon', size=(48, 48))
        p.fill('M46 6V42L6 24Z', light if n else '#FFFFFF').line('M46 6L6 24L46 42', ink, 7).save()


COAT, SHADE, LIGHT, LINE = '#99E900', '#6DB814', '#D0FF6A', '#2F4A10'


def face(p, eyes, mouth, t, lean=0, hop=0, extra=None):
    """The creature from the front, for the chat."""
    p.group(f'translate(0 {hop:.1f}) rotate({lean:.1f} 128 220)')
    p.solid('M112 70C92 44 96 16 124 8C152 4 166 34 148 70Z', (COAT, SHADE, LIGHT), LINE)
    p.solid('M128 44C190 44 232 84 230 142C228 198 186 230 128 230C70 230 28 198 26 142C24 84 66 44 128 44Z', (COAT, SHADE, LIGHT), LINE, up=(0, -18), down=(0, 12))
    p.fill('M128 146C166 146 196 160 194 186C190 212 164 222 128 222C92 222 66 212 62 186C60 160 90 146 128 146Z', '#FFF3B8')
    p.fill(ellipse(50, 160, 16, 11) + ellipse(206, 160, 16, 11), '#FF5F72', .55).fill(ellipse(114, 156, 4, 5) + ellipse(142, 156, 4, 5), LINE)
    for x in (82, 174):
        if eyes in ('open', 'wide', 'wet'):
            r = 27 if eyes == 'open' else 32
            p.fill(ellipse(x, 118, r, r * 1.15), '#2B2036').fill(ellipse(x, 121, r * .8, r * .92), '#FFFFFF').fill(ellipse(x + 1, 120, r * .66, r * .82), '#2B2036')
            p.fill(f'M{x - 15} 126C{x - 8} 133 {x + 10} 133 {x + 17} 126C{x + 15} 140 {x + 8} 144 {x + 1} 144C{x - 6} 144 {x - 13} 140 {x - 15} 126Z', '#E0912F').fill(ellipse(x - 7, 108, 9), '#FFFFFF')
        elif eyes == 'happy':
            p.line(f'M{x - 24} 126C{x - 14} 102 {x + 14} 102 {x + 24} 126', '#2B2036', 11)
        elif eyes == 'shut':
            p.line(f'M{x - 24} 116C{x - 14} 132 {x + 14} 132 {x + 24} 116', '#2B2036', 11)
        elif eyes == 'hearts':
            k = 1 + .14 * math.sin(math.tau * t)
            p.solid('M0 26C-36 2-34-28-14-28C-4-28 0-20 0-16C0-20 4-28 14-28C34-28 36 2 0 26Z', 'red', 'fire', 7, (0, 0), (0, 0), at=(x, 118, 0, round(k, 2)))
        elif eyes == 'angry':
            inner = x + (22 if x < 128 else -22)
            outer = x - (24 if x < 128 else -24)
            p.fill(ellipse(x, 124, 22, 24), '#2B2036').fill(ellipse(x - 6, 116, 7), '#FFFFFF').line(f'M{outer} 84L{inner} 102', '#2B2036', 13)
        elif eyes == 'stars':
            p.solid(star(x, 118, 32, 15, 5, -90 + 12 * math.sin(math.tau * t)), 'gold', 'warm', 7, (0, 0), (0, 0))
        elif eyes == 'dizzy':
            p.line(f'M{x - 18} 100L{x + 18} 136M{x + 18} 100L{x - 18} 136', '#2B2036', 11)
    if mouth == 'smile':
        p.line('M96 176C110 192 146 192 160 176', '#2B2036', 9)
    elif mouth == 'laugh':
        p.fill('M90 172C110 180 146 180 166 172C164 202 148 214 128 214C108 214 92 202 90 172Z', '#7C2438').fill('M104 200C112 190 144 190 152 200C144 212 112 212 104 200Z', '#FF8290')
    elif mouth == 'sad':
        p.line('M100 196C112 178 144 178 156 196', '#2B2036', 9)
    elif mouth == 'o':
        p.fill(ellipse(128, 188, 14, 18), '#7C2438')
    elif mouth == 'teeth':
        p.solid('M92 174H164V190C164 204 92 204 92 190Z', 'cream', 'warm', 7, (0, 0), (0, 0)).line('M110 176V198M128 176V200M146 176V198', '#42281F', 5)
    elif mouth == 'flat':
        p.line('M106 184H150', '#2B2036', 9)
    if extra:
        extra(p, t)
    p.end()


def tears(p, t):
    for x in (66, 190):
        y = 140 + 60 * (t % 1)
        p.solid('M0-16C10-2 14 4 14 12C14 22 6 26 0 26C-6 26-14 22-14 12C-14 4-10-2 0-16Z', 'ice', 'cold', 5, (0, 0), (0, 0), at=(x, round(y), 0, .9))


def dreams(p, t):
    for i in range(3):
        s = (t + i / 3) % 1
        p.solid(ellipse(190 + 30 * s, 70 - 50 * s, round(5 + 12 * s, 1)), 'snow', 'cold', 5, (0, 0), (0, 0))


def steam(p, t):
    for x, d in ((20, -1), (236, 1)):
        p.fill(ellipse(x + d * 8 * (t % 1), 70 - 30 * (t % 1), 14, 11), '#FFFFFF', .9)


def confetti(p, t):
    for i, c in enumerate(('#F0624F', '#FFC73A', '#45AAEC', '#9A6BE0', '#5FC85A', '#FF8FB8')):
        y = (20 + i * 47 + 230 * t) % 250
        p.fill('M-8-5H8V5H-8Z', c, at=((24, 232, 60, 200, 14, 244)[i], round(y), round(360 * t + i * 60) % 360))


def sweat(p, t):
    p.solid('M0-16C10-2 14 4 14 12C14 22 6 26 0 26C-6 26-14 22-14 12C-14 4-10-2 0-16Z', 'ice', 'cold', 6, (0, 0), (0, 0), at=(214, round(60 + 20 * (t % 1)), 0, 1.1))


def meat(p, t):
    at = (128, 214, round(8 * math.sin(math.tau * t), 1), .5)
    p.solid('M40-12L72-14C80-34 106-24 100-4C112 10 96 28 80 16L42 14Z', 'bone', 'fire', 8, at=at).solid('M-80 2C-84-46-34-68 4-58C42-50 62-24 60 2C58 30 28 56-10 54C-50 50-78 34-80 2Z', 'meat', w=8, at=at)


FRAMES = 6
# eyes, mouth, how much it leans and hops, what is added
EMOJIS = (('happy', 'smile', 6, 8, None), ('happy', 'laugh', 4, 14, None), ('hearts', 'smile', 4, 4, None), ('wet', 'sad', 0, 2, tears), ('angry', 'teeth', 3, 0, steam), ('stars', 'laugh', 6, 16, confetti),
          ('wide', 'o', 0, 10, sweat), ('shut', 'flat', 0, 5, dreams), ('happy', 'laugh', 5, 6, meat), ('dizzy', 'o', 10, 0, None), ('open', 'smile', 10, 4, None), ('shut', 'sad', 3, 0, sweat))


def emojis():
    for n, (eyes, mouth, lean, hop, extra) in enumerate(EMOJIS):
        for frame in range(FRAMES):
            t = frame / FRAMES
            p = Picture(f'emoji/Emoji_{n}_{frame}', 'icon')
            p.group('translate(12 16) scale(.91)')
            face(p, eyes, mouth, t, lean * math.sin(math.tau * t), -hop * abs(math.sin(math.pi * t * 2)), extra)
            p.end().save()


PIPS = (((0, 0),), ((-26, -26), (26, 26)), ((-28, -28), (0, 0), (28, 28)), ((-26, -26), (26, -26), (-26, 26), (26, 26)),
        ((-28, -28), (28, -28), (0, 0), (-28, 28), (28, 28)), ((-26, -32), (26, -32), (-26, 0), (26, 0), (-26, 32), (26, 32)))


def dice():
    """The emoji of chance rolls, then shows one of six faces."""
    for i, pips in enumerate(PIPS):
        for name, turn in ((f'Emoji_12_{i}', i * 60), (f'Emoji_12_Face_{i + 1}', 0)):
            p = Picture('emoji/' + name, 'icon')
            at = (128, 128, turn, 1 if not turn % 90 else .86)
            p.solid(box(-82, -82, 164, 164, 34), 'cream', 'warm', at=at)
            p.fill(''.join(ellipse(x * 1.5, y * 1.5, 15 if len(pips) > 1 else 22) for x, y in pips), '#E8484A' if len(pips) == 1 else '#42281F', at=at).save()


def make():
    dice()
    p = Picture('ui/icons/zor', 'icon', size=(100, 100))
    p.group('translate(5 4) scale(.36)')
    face(p, 'open', 'smile', 0)
    p.end().save()
    medals()
    levels()
    profiles()
    emojis()
