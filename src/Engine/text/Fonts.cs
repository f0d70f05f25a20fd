using SkiaSharp;
using Topten.RichTextKit;

namespace Engine;

/// <summary>The typefaces for all scripts. Latin and Cyrillic come in three weights, the others in one.</summary>
static class Fonts
{
    /// <summary>By their files.</summary>
    static readonly Dictionary<string, SKTypeface> Loaded = [];
    static readonly string[] OtherScripts =
        ["NotoSansArabic-800", "NotoSansThai-800", "MPlusRounded1c-800", "NotoSansKR-800", "NotoSansTC-800", "NotoSansSC-800"];
    static string[] _order = OtherScripts;

    internal static readonly FontMapper Mapper = new ByWeight();

    static Fonts() => FontFallback.CharacterMatcher = new ByScript();

    /// <summary>Characters that several scripts share are drawn as readers of this language expect.</summary>
    internal static void Prefer(string language)
    {
        var first = language switch
        {
            "ja" => "MPlusRounded1c-800",
            "ko" => "NotoSansKR-800",
            "zh-Hant" => "NotoSansTC-800",
            _ => null,
        };
        _order = [.. OtherScripts.OrderBy(name => name != first)];
    }

    static SKTypeface Load(string name)
    {
        var file = Path.Combine(Assets.Root, "fonts", name + ".ttf");
        lock (Loaded)
        {
            if (Loaded.TryGetValue(file, out var face)) return face;
            face = SKTypeface.FromFile(file);
            if (face == null) Log.Error($"{file} is missing or broken, so texts look different");
            return Loaded[file] = face ?? SKTypeface.Default;
        }
    }

    sealed class ByWeight : FontMapper
    {
        public override SKTypeface TypefaceFromStyle(IStyle style, bool ignoreFontVariants) =>
            Load(style.FontWeight switch { <= 700 => "Nunito-700", <= 800 => "Nunito-800", _ => "Nunito-900" });
    }

    sealed class ByScript : ICharacterMatcher
    {
        public SKTypeface MatchCharacter(string family, int weight, int width, SKFontStyleSlant slant, string[] languages, int character)
        {
            foreach (var name in _order)
            {
                using var font = new SKFont(Load(name));
                if (font.ContainsGlyph(character)) return font.Typeface;
            }
            // What players write can be in any script, or a little picture: this machine may have it.
            lock (Loaded)
            {
                var name = $"{character:X}";
                return Loaded.TryGetValue(name, out var known) ? known : Loaded[name] = Foreign(character);
            }
        }

        /// <summary>Little pictures are coloured where this machine has such ones, and drawn like letters elsewhere.</summary>
        static SKTypeface Foreign(int character)
        {
            var found = SKFontManager.Default.MatchCharacter(null, SKFontStyle.Normal, ["und-Zsye"], character);
            // Fonts of an old kind have no tables, and nothing can be laid out with them.
            if (found?.TryGetTableTags(out _) == false) found = null;
            if (found != null && GlyphTexture.IsColoured(found)) return found;
            using var pictures = new SKFont(Load("NotoEmoji-700"));
            return pictures.ContainsGlyph(character) ? pictures.Typeface : found ?? Load("Nunito-800");
        }
    }
}
