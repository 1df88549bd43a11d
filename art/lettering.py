"""Reads the outlines of the characters in lettering.txt from their fonts into lettering.json.

Needs fontTools and brotli, fonts-noto-cjk, and Gloock (npm's @fontsource/gloock) in the folder given as the argument:
    python3 art/lettering.py node_modules/@fontsource/gloock/files
"""
import json
import pathlib
import sys

from fontTools.pens.svgPathPen import SVGPathPen
from fontTools.pens.transformPen import TransformPen
from fontTools.ttLib import TTFont

here = pathlib.Path(__file__).parent
noto = '/usr/share/fonts/opentype/noto/'
# The faces of a Noto CJK collection: 0 Japanese, 2 Simplified Chinese.
fonts = {
    'display': (sys.argv[1] + '/gloock-latin-400-normal.woff', -1),
    'serif-ja': (noto + 'NotoSerifCJK-Bold.ttc', 0),
    'serif-zh': (noto + 'NotoSerifCJK-Bold.ttc', 2),
    'sans-ja': (noto + 'NotoSansCJK-Bold.ttc', 0),
    'sans-zh': (noto + 'NotoSansCJK-Bold.ttc', 2),
    'text-ja': (noto + 'NotoSansCJK-Regular.ttc', 0),
    'text-zh': (noto + 'NotoSansCJK-Regular.ttc', 2),
}

wanted = {}
for line in (here / 'lettering.txt').read_text().splitlines():
    if line.strip():
        font, text = line.split(None, 1)
        wanted.setdefault(font, set()).update(text)

result = {}
for name, characters in sorted(wanted.items()):
    path, face = fonts[name]
    font = TTFont(path, fontNumber=face)
    scale = 1000 / font['head'].unitsPerEm
    glyphs, cmap = font.getGlyphSet(), font.getBestCmap()
    result[name] = {}
    for character in sorted(characters):
        glyph = glyphs[cmap[ord(character)]]
        pen = SVGPathPen(glyphs, lambda v: str(round(v)))
        glyph.draw(TransformPen(pen, (scale, 0, 0, -scale, 0, 0)))
        result[name][character] = [round(glyph.width * scale), pen.getCommands()]

(here / 'lettering.json').write_text(json.dumps(result, ensure_ascii=False, indent=0, separators=(',', ':')) + '\n')
