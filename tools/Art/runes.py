"""Runes: the stone tells the grade, the sign what the rune does."""
import csv
import os

from kit import ART, SPARK, Picture, box, ellipse, star

GRADES = ('Normal', 'Rare', 'Epic', 'Unique', 'Legendary')
# stone, ink, light of the sign, outline
STONES = (
    ('stone', 'stone', '#8AF5E4', 'M60 70C90 34 170 30 200 70C232 112 226 180 190 212C154 234 96 232 66 208C28 174 30 108 60 70Z'),
    ('moss', 'leaf', '#FFF9A8', 'M84 30H172L196 58V90L222 116V176L188 224H68L34 176V116L60 90V58Z'),
    ('purple', 'purple', '#FFF0FF', 'M128 20L210 68V182L128 236L46 182V68Z'),
    ('copper', 'warm', '#FFF6C0', 'M128 16L176 52L232 64L212 128L232 192L176 204L128 240L80 204L24 192L44 128L24 64L80 52Z'),
    ('red', 'fire', '#FFF0A0', star(128, 128, 116, 88, 10)))

HEART = 'M0 46C-48 14-54-14-48-30C-38-56-10-48 0-26C10-48 38-56 48-30C54-14 48 14 0 46Z'
CLAW = 'M-46-40C-8-44 34-14 40 48C20 22-6 8-36 10C-16 0-14-20-46-40Z'
BOOT = 'M-30-48H0L2-6C14 4 44 4 44 28C44 38 38 42 30 42H-30C-38 42-40 36-38 28C-30 8-32-20-30-48ZM-52-30H-38V-20H-52ZM-58-8H-40V2H-58Z'
SHIELD = 'M-42-46H42V4C42 30 18 44 0 52C-18 44-42 30-42 4Z'
SKULL = 'M0-48C34-48 48-22 44 2C42 16 28 20 26 26V46H-26V26C-28 20-42 16-44 2C-48-22-34-48 0-48ZM-18-16A11 13 0 1 0-18 10A11 13 0 1 0-18-16ZM18-16A11 13 0 1 0 18 10A11 13 0 1 0 18-16Z'
FLAME = 'M-4-54C10-34 42-18 38 16C36 40 18 50 0 50C-22 50-40 36-38 10C-36-10-24-16-22-34C-14-30-10-24-8-16C0-26 0-40-4-54Z'
BOLT = 'M14-56L-34 8H-6L-14 54L36-12H8L22-56Z'
LEAF = 'M0 52C-44 26-40-26 0-56C40-26 44 26 0 52ZM-4-24V38H4V-24Z'
WALL = 'M-50-34H-4V-12H-50ZM4-34H50V-12H4ZM-50-4H-28V18H-50ZM-20-4H20V18H-20ZM28-4H50V18H28ZM-50 26H-4V44H-50ZM4 26H50V44H4Z'
CROWN = 'M-50-26L-24 4L0-44L24 4L50-26L42 40H-42Z'
TENT = 'M0-50L52 44H14L0 8L-14 44H-52Z'
SPEARS = 'M-50-50L-22-42L40 32L32 40L-42-22ZM50-50L42-22L-32 40L-40 32L22-42Z'
DROP = 'M0-54C18-22 38-6 38 18C38 40 20 52 0 52C-20 52-38 40-38 18C-38-6-18-22 0-54ZM-8 0V16H-22L0 38L22 16H8V0Z'
PLUS = 'M-16-48H16V-16H48V16H16V48H-16V16H-48V-16H-16Z'
METEOR = 'M56-56C26-52-4-42-24-24A34 34 0 1 0 28 26C44 4 52-26 56-56ZM-4-8A16 16 0 1 0-4 24A16 16 0 1 0-4-8Z'
EYE = 'M-56 0C-32-38 32-38 56 0C32 38-32 38-56 0ZM0-20A20 20 0 1 0 0 20A20 20 0 1 0 0-20Z'
UP = 'M0-52L46-4H20V48H-20V-4H-46Z'
WING = 'M-50 34C-54-14-14-50 54-50C44-38 38-32 24-28C38-28 44-26 46-24C36-10 24-8 12-8C22-4 26 0 26 2C10 20-24 12-50 34Z'
MOON = 'M14-52C-56-46-56 46 14 52C-20 26-20-26 14-52Z'
ROAR = 'M-50-26C-10-46 20-30 30 0C20 30-10 46-50 26L-26 12L-44 0L-26-12ZM40-26L56-40V40L40 26C48 10 48-10 40-26Z'
SIGNS = {
    1: METEOR, 2: BOLT, 3: DROP, 4: HEART, 5: CLAW, 6: PLUS, 7: BOOT, 8: EYE, 9: star(0, 0, 56, 24, 8), 10: SHIELD, 11: SKULL, 12: SHIELD + star(0, -4, 26, 12), 13: 'M-50 44L-30-8L-6-14L-22-44L4-52L28-14L50-6L54 44Z', 14: WALL,
    15: CLAW + 'M-50 10C-20 8 4 24 12 50C-10 36-26 32-46 36C-34 28-34 18-50 10Z', 16: MOON, 17: ROAR, 18: LEAF, 19: star(0, 0, 56, 34, 9), 20: UP, 21: 'M0 52L-46 4H-20V-48H20V4H46Z', 22: FLAME, 23: TENT, 24: star(0, -24, 26, 12) + star(-28, 24, 26, 12) + star(28, 24, 26, 12),
    25: SPEARS, 26: 'M-40-50H-22V-34H-9V-50H9V-34H22V-50H40V-14L30-6V46H-30V-6L-40-14ZM-10 46V20C-10 6 10 6 10 20V46Z', 27: 'M0-54L46-27V27L0 54L-46 27V-27ZM0-28L24-14V14L0 28L-24 14V-14Z', 28: 'M0-56L14-14L56 0L14 14L0 56L-14 14L-56 0L-14-14Z',
    29: HEART + 'M-10 30L10-30H0L18-30L6 0H18L-10 30Z', 30: HEART + PLUS.replace('48', '20').replace('16', '7'), 31: CLAW, 32: WING, 33: 'M-34-42H34L56-10L0 54L-56-10ZM-24-26L-34-12H34L24-26Z', 34: TENT + star(0, -44, 20, 9), 35: CROWN}


def graded():
    """Every rune with its grade, as the game has them."""
    with open(os.path.join(ART, '..', 'data', 'runes', 'base.csv'), encoding='utf-8') as file:
        return [(int(rune), GRADES.index(grade)) for rune, _, grade, *_ in list(csv.reader(file))[2:]]


def sign(p, n, c, ink, at=(128, 128, 0, 1)):
    """Carved: a dark groove with light in it."""
    d = SIGNS[n]
    p.line(d, ink, 12, at, .55)
    return p.add(f'  <path fill="{c}" fill-rule="evenodd" transform="translate({at[0]} {at[1]}) scale({at[3]})" d="{d}"/>')


def stone(p, grade):
    material, ink, light, outline = STONES[grade]
    if grade == 4:
        p.glow(128, 128, 128, 128, '#FFC05A', .95).solid(outline, 'gold', 'fire').solid(ellipse(128, 128, 74), 'red', 'fire', 8)
    else:
        p.solid(outline, material, ink, up=(-9, -15), down=(6, 9))
    if grade == 3:
        p.solid(ellipse(128, 128, 76), 'metal', 'cold', 8)
    return ink, light


def runes():
    p = Picture('runes/RuneSprite_0', 'icon')
    p.fill(STONES[0][3], '#4A3020', .25).add(f'  <path fill="none" stroke="#4A3020" stroke-opacity="0.5" stroke-width="9" stroke-dasharray="22 20" stroke-linecap="round" d="{STONES[0][3]}"/>').save()
    for n, grade in graded():
        p = Picture(f'runes/RuneSprite_{n}', 'icon')
        ink, light = stone(p, grade)
        sign(p, n, light, ink, (128, 130, 0, 1 if grade < 3 else .86))
        if grade == 4:
            for x, y, k in ((44, 44, .8), (212, 50, .7), (206, 212, .6)):
                p.fill(SPARK, '#FFFFFF', at=(x, y, 0, k))
        p.save()


TIERS = ('#78BEBF', '#83CF46', '#F1C516', '#FF9D29', '#FF4224')


def paler(c, share):
    return '#' + ''.join('%02X' % round(int(c[i:i + 2], 16) * (1 - share) + 255 * share) for i in (1, 3, 5))


def slots():
    for grade, c in zip(GRADES, TIERS):
        p = Picture(f'runes/RuneSlotBG_{grade}', 'icon', size=(172, 172), border=44)
        p.add(f'  <rect width="172" height="172" rx="34" fill="{c}"/><rect x="10" y="10" width="152" height="152" rx="25" fill="{paler(c, .72)}"/>').save()
        # dark, because the numbers in the descriptions shine
        p = Picture(f'runes/RuneInfo_{grade}', 'icon', size=(88, 88), border=40)
        p.add(f'  <rect width="88" height="88" rx="30" fill="{c}"/><rect x="6" y="6" width="76" height="76" rx="25" fill="#211B45"/>').save()
    for i, c in enumerate(('#C9A77C', '#B9C4CE', '#83CF46', '#45AAEC', '#AD66FF', '#FF9D29', '#FF4224')):
        p = Picture(f'runes/RuneLevelGrade_{i}', 'icon', size=(172, 172))
        p.add(f'  <rect x="3" y="3" width="166" height="166" rx="38" fill="#42281F"/><rect x="18" y="18" width="136" height="136" rx="26" fill="#FFF8E9" stroke="{c}" stroke-width="16"/>')
        if i > 2:
            p.fill(''.join(star(x, y, 15, 7) for x, y in ((22, 22), (150, 22), (22, 150), (150, 150))[:i - 2]), c)
        p.save()
    presets = ('#F0624F', '#FFC02E', '#5DB345', '#45AAEC', '#9A6BE0')
    for i, c in enumerate(presets):
        p = Picture(f'runes/RuneEquipicon{i}', 'icon', size=(64, 64))
        p.fill(ellipse(32, 32, 29), '#42281F').fill(ellipse(32, 32, 23), c).line('M20 33L29 42L45 23', '#FFFFFF', 8).save()
        p = Picture(f'runes/PresetBtn_Select{i}', 'icon', size=(124, 124), border=40)
        p.add(f'  <rect width="124" height="124" rx="36" fill="#42281F"/><rect x="6" y="6" width="112" height="112" rx="30" fill="{paler(c, .4)}"/><rect x="6" y="13" width="112" height="91" rx="28" fill="{c}"/>').save()
        p = Picture(f'runes/AltarFilterBtn_{i}', 'icon', size=(124, 124), border=40)
        p.add(f'  <rect width="124" height="124" rx="36" fill="#42281F"/><rect x="6" y="6" width="112" height="112" rx="30" fill="{TIERS[i]}"/>').save()
        p = Picture(f'runes/AltarFilterBtn_{i}_Disable', 'icon', size=(124, 124), border=40)
        p.add(f'  <rect width="124" height="124" rx="36" fill="#80604A"/><rect x="6" y="6" width="112" height="112" rx="30" fill="{paler(TIERS[i], .65)}"/>').save()
        for name, open_ in (('RuneSlotLock_', False), ('RuneSlotCanUnLock_', True)):
            p = Picture(f'runes/{name}{i}', 'icon')
            p.fill(ellipse(128, 128, 112), '#4A4560').line(ellipse(128, 128, 112), TIERS[i] if open_ else '#2F2B45', 11)
            p.line('M94 124V92C94 48 162 48 162 92V124' if not open_ else 'M94 124V84C94 40 162 40 162 84', 'warm', 30).line('M94 124V92C94 48 162 48 162 92V124' if not open_ else 'M94 124V84C94 40 162 40 162 84', '#DCE8F2' if open_ else '#A9A5B5', 12)
            p.solid(box(74, 116, 108, 82, 16), 'gold' if open_ else 'stone', 'warm').fill(ellipse(128, 150, 11) + 'M122 154H134L138 178H118Z', '#42281F').save()
    p = Picture('runes/PresetBtn', 'icon', size=(124, 124), border=40)
    p.add('  <rect width="124" height="124" rx="36" fill="#42281F"/><rect x="6" y="6" width="112" height="112" rx="30" fill="#DDBF90"/><rect x="6" y="6" width="112" height="98" rx="30" fill="#FFF8E9"/>').save()
    p = Picture('runes/Roundbox_30', 'icon', size=(68, 68), border=32)
    p.add('  <rect width="68" height="68" rx="30" fill="#FFFFFF"/>').save()
    for name, grade in (('Unique', 3), ('Legendary', 4)):
        p = Picture('runes/ChangeRuneIcon_' + name, 'icon')
        p.group('translate(4 4) scale(.66)')
        stone(p, grade)
        p.end().solid('M0 92C-68 44-100 4-96-38C-92-80-32-102 0-54C32-102 92-80 96-38C100 4 68 44 0 92Z', 'red', 'fire', at=(180, 184, 0, .62)).save()


def strikes():
    """What comes down where a rune strikes."""
    p = Picture('effects/EffectBolt', size=(256, 256))
    p.solid('M150 4L62 132H112L84 252L202 104H146L186 4Z', ('#FFE45A', '#F0A92E', '#FFFBD0'), 'warm', 10, (-6, -8), (4, 5)).save()
    p = Picture('effects/EffectMeteor', size=(256, 256))
    for c, k in (('#FF7A2A', 1), ('#FFB03A', .74), ('#FFE98A', .46)):
        p.fill('M-72 0C-84-50-60-84-52-128C-38-104-28-96-22-84C-20-126-4-150 4-176C12-146 26-130 26-92C36-104 46-116 52-138C62-92 86-50 72 0C60 40-60 40-72 0Z', c, .95, (128, 184, 0, k))
    p.solid('M72 186C72 150 98 130 130 132C164 132 186 156 184 188C184 222 160 244 126 244C94 244 72 222 72 186Z', 'night', w=10, up=(-8, -12), down=(5, 7))
    p.line('M92 180L116 192L112 222M150 150L146 176L170 190', '#FF8A3A', 10).line('M92 180L116 192L112 222M150 150L146 176L170 190', '#FFE27A', 4).save()


def make():
    strikes()
    runes()
    slots()
