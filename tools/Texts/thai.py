"""Thai has no blanks between words. An invisible one (U+200B) in long clauses says where a line may end."""
import ctypes
import ctypes.util
import re

JOINT = '\u200b'
LINE = 2
LONG = 12
THAI = re.compile('[\u0e00-\u0e7f]+')
ABOVE_AND_BELOW = re.compile('[\u0e31\u0e34-\u0e3a\u0e47-\u0e4e]')

# The game's words that the dictionary of the ICU library takes apart.
OWN = re.compile('|'.join(sorted('''
    ดาเมจ ฟีโรโมน ลุค รูน อัปเกรด อัป บูสต์ บอส ดีลักซ์ แอมโมไนต์ แชท อีโมจิ เหรอ เลเวล ทริป วาร์ป แท็บ ลิมิเต็ด
    เอพิค ยูนีค นิรันดร์ สะสม คลาสสิก ออโต้ กลับ ผจญภัย หอคอย สกิน ไทล์ อีเวนต์ พาส แพ็ก โบนัส พริบตา
    ซีซัน ตกรอบ กรอบแชท เวโลซิแรปเตอร์ พาราซอโรโลฟัส โปรโตเซราทอปส์
'''.split(), key=len, reverse=True)))


def library():
    """None on a machine without it: texts then stay as they are."""
    path = ctypes.util.find_library('icuuc')
    version = re.search(r'\d+', path or '')
    if not version:
        return None
    icu = ctypes.CDLL(path)
    functions = [getattr(icu, f'ubrk_{name}_{version[0]}') for name in ('open', 'next', 'close')]
    functions[0].restype = ctypes.c_void_p
    return functions


ICU = library()


def words(text):
    start, follow, close = ICU
    units, fault, ends = text.encode('utf-16-le'), ctypes.c_int(0), [0]
    breaks = ctypes.c_void_p(start(LINE, b'th', units, len(text), ctypes.byref(fault)))
    while (end := follow(breaks)) >= 0:
        ends.append(end)
    close(breaks)
    return [text[a:b] for a, b in zip(ends, ends[1:])]


def clause(text):
    if len(ABOVE_AND_BELOW.sub('', text)) < LONG:
        return text
    parts, at = [], 0
    for own in OWN.finditer(text):
        parts += [*words(text[at:own.start()]), own[0]]
        at = own.end()
    return JOINT.join([*parts, *words(text[at:])])


def join(text):
    return THAI.sub(lambda found: clause(found[0]), text.replace(JOINT, '')) if ICU else text
