"""The tables of the other languages: python3 tools/Texts/translate.py COMMAND

  status              how many texts each language lacks
  todo CODE [COUNT]   the next texts to translate, numbered, each with a key that tells where it stands
  add CODE FILE       takes lines "number<tab>translation" for what todo has printed last
  set CODE KEY TEXT   one text by its key, where the same English words mean something else
  set FILE            many of these: lines "code<tab>key<tab>text", as for a few new texts in every language
  check CODE          placeholders, marks and words that were left in English
  changed REVISION    English texts that are new since then, and the languages that still say the old ones

A text that stands under several keys is translated once, and so is one that only ends in another number: Pack I, Pack II.
What another key says already in the same English words, todo takes from there.
"""
import csv
import io
import json
import os
import re
import subprocess
import sys
import tempfile

import thai

FOLDER = os.path.join(os.path.dirname(os.path.abspath(__file__)), '..', '..', 'assets', 'texts', 'TextScript')
UNSPACED = 'ko ja zh-Hant'.split()
CODES = 'ko ja zh-Hant de fr ar ru tr es it pt vi id th fil pt-BR pl uk hu sv cs'.split()
NUMBER = re.compile(r'^(.*\S) ([IVX]+|\d+)$')
MARKS = re.compile(r'@\d+|\{\d+\}|<[^>]*>|%')


def table(code, revision=None):
    path = os.path.join(FOLDER, code + '.csv')
    if revision:
        stored = subprocess.run(['git', 'show', f'{revision}:./{code}.csv'], cwd=FOLDER, capture_output=True, check=True).stdout
        return read(io.StringIO(stored.decode('utf-8-sig'), newline=''))
    if not os.path.exists(path):
        return {}
    with open(path, encoding='utf-8-sig', newline='') as file:
        return read(file)


def read(file):
    return {row[0]: row[1] for row in list(csv.reader(file))[1:] if row}


def save(code, texts):
    """In the order of the English table, so that changes are easy to read."""
    if code == 'th':
        texts = {key: thai.join(text) for key, text in texts.items()}
    out = io.StringIO()
    writer = csv.writer(out, lineterminator='\n')
    writer.writerow(('key', 'text'))
    writer.writerows((key, texts[key]) for key in table('en') if texts.get(key))
    with open(os.path.join(FOLDER, code + '.csv'), 'w', encoding='utf-8', newline='') as file:
        file.write(out.getvalue())


def split(text):
    found = NUMBER.match(text)
    return found.groups() if found else (text, '')


def missing(code):
    """By the words without their number: the keys that need them."""
    known, todo = table(code), {}
    for key, text in table('en').items():
        if not known.get(key):
            todo.setdefault(split(text)[0], []).append(key)
    return todo


def batch(code):
    return os.path.join(tempfile.gettempdir(), f'texts-{code}.json')


def repeat(code):
    """Gives the known translation to new keys with the same English words, where there is only one."""
    texts, known = table(code), {}
    for key, text in texts.items():
        known.setdefault(table_en.get(key), set()).add(text)
    repeated = {key: min(known[text]) for key, text in table_en.items() if key not in texts and len(known.get(text, ())) == 1}
    if repeated:
        save(code, {**texts, **repeated})


def todo(code, count='250'):
    repeat(code)
    texts = list(missing(code).items())[:int(count)]
    with open(batch(code), 'w', encoding='utf-8') as file:
        json.dump([text for text, _ in texts], file)
    for number, (text, keys) in enumerate(texts, 1):
        print(f'{number}\t{text}\t[{keys[0]}{"" if len(keys) == 1 else f" +{len(keys) - 1}"}]')


def faults(english, text):
    if sorted(MARKS.findall(english)) != sorted(MARKS.findall(text)):
        yield 'other placeholders or marks'
    if english == text and len(english.split()) > 2:
        yield 'still English'


def add(code, path):
    with open(batch(code), encoding='utf-8') as file:
        english = json.load(file)
    keys, texts, taken = missing(code), table(code), 0
    with open(path, encoding='utf-8') as file:
        for line in filter(str.strip, file):
            number, _, text = line.rstrip('\n').partition('\t')
            source, text = english[int(number) - 1], text.strip()
            wrong = list(faults(source, text)) if text else ['empty']
            if wrong:
                print(f'{number}\t{source}\t{text}\t<- {", ".join(wrong)}')
                continue
            for key in keys.get(source, ()):
                tail = split(table_en[key])[1]
                # What follows a name begins with a blank.
                lead = ' ' if source[0] == ' ' and code not in UNSPACED else ''
                texts[key] = lead + (f'{text} {tail}' if tail else text)
            taken += 1
    save(code, texts)
    print(f'{taken} taken, {len(missing(code))} left')


def put(lines):
    """Lines of code, key and text."""
    new = {}
    for code, key, text in lines:
        wrong = ['no such key'] if key not in table_en else list(faults(table_en[key], text))
        if code not in CODES:
            wrong = ['no such language']
        if wrong:
            print(f'{code}\t{key}\t{text}\t<- {", ".join(wrong)}')
        else:
            new.setdefault(code, {})[key] = text
    for code, texts in new.items():
        save(code, {**table(code), **texts})
    print(sum(map(len, new.values())), 'taken')


def check(code):
    for key, text in table(code).items():
        for wrong in faults(table_en.get(key, ''), text):
            print(f'{key}: {wrong}: {text}')


def changed(revision):
    old = {code: table(code, revision) for code in ['en', *CODES]}
    new = {code: table(code) for code in CODES}
    for key, text in table_en.items():
        if key in old['en'] and old['en'][key] != text:
            behind = [code for code in CODES if new[code].get(key) == old[code].get(key)]
            if behind:
                print(f'{key}\t{old["en"][key]}\t-> {text}\t{" ".join(behind)}')


table_en = table('en')
match sys.argv[1:]:
    case ['status']:
        for code in CODES:
            print(code, len(missing(code)))
    case ['todo', code, *count]:
        todo(code, *count)
    case ['add', code, path]:
        add(code, path)
    case ['set', code, key, text]:
        put([(code, key, text)])
    case ['set', path]:
        with open(path, encoding='utf-8') as file:
            put(line.rstrip('\n').split('\t') for line in filter(str.strip, file))
    case ['check', code]:
        check(code)
    case ['changed', revision]:
        changed(revision)
    case _:
        print(__doc__)
