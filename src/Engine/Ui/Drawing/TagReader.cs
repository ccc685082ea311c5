using System.Globalization;
using System.Text;

namespace Quenvar.Engine;

/// <summary>How the characters after a tag are set.</summary>
record struct TagState(float Size, Rgba? Colour, TextAlignment Alignment, float? Spacing);

/// <summary>One thing a text consists of: a character, an inline picture, the end of a line, or a jump along the line.</summary>
readonly record struct TextPiece(Rune Character, Picture? Picture, TagState State, float? Jump = null, bool JumpIsShare = false)
{
    public bool IsBreak => Picture is null && Character.Value == '\n';
    public bool IsSpace => Picture is null && Character.Value == ' ';
}

/// <summary>Splits a text with tags into its pieces. Tags it does not know vanish; a lone "&lt;" stays a character.</summary>
static class TagReader
{
    /// <summary>The most characters between the brackets of a tag.</summary>
    public const int MaxTagCharacters = 64;

    /// <summary>Stands where a text only jumps to another place of its line: a space without width.</summary>
    static readonly Rune NoCharacter = new('\u200B');

    static readonly Dictionary<string, Rgba> Colours = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = 0xFFFFFF, ["black"] = 0x000000, ["red"] = 0xF0475F, ["green"] = 0x3DBB4B, ["blue"] = 0x2390F2,
        ["yellow"] = 0xFFC62E, ["orange"] = 0xFF9226, ["purple"] = 0x8A5BF2, ["pink"] = 0xFF7FB0, ["grey"] = 0x949BB4,
    };

    public static void Read(string text, in TextLayoutOptions options, List<TextPiece> pieces)
    {
        var start = new TagState(options.Size, null, options.Alignment, null);
        var state = start;
        for (int i = 0; i < text.Length;)
        {
            int end = text[i] == '<' ? EndOfTag(text, i) : -1;
            if (end > 0)
            {
                Apply(text.AsSpan(i + 1, end - i - 1), start, ref state, pieces);
                i = end + 1;
                continue;
            }
            var status = Rune.DecodeFromUtf16(text.AsSpan(i), out var character, out int length);
            if (status == System.Buffers.OperationStatus.Done && character.Value != '\r') pieces.Add(new(character, null, state));
            i += length;
        }
    }

    /// <summary>Where a tag ends that may start here; negative if none does.</summary>
    public static int EndOfTag(ReadOnlySpan<char> text, int start)
    {
        int first = start + 1 < text.Length && text[start + 1] == '/' ? start + 2 : start + 1;
        if (first >= text.Length || !(char.IsAsciiLetter(text[first]) || IsColour(text, first))) return -1;
        int length = text.Slice(first, Math.Min(MaxTagCharacters, text.Length - first)).IndexOf('>');
        return length < 0 ? -1 : first + length;
    }

    /// <summary>Whether a number sign begins a colour, which may stand alone in its brackets; before other signs it is text.</summary>
    static bool IsColour(ReadOnlySpan<char> text, int start) =>
        text[start] == '#' && start + 1 < text.Length && char.IsAsciiHexDigit(text[start + 1]);

    static void Apply(ReadOnlySpan<char> tag, in TagState start, ref TagState state, List<TextPiece> pieces)
    {
        bool isClosing = tag[0] == '/';
        if (isClosing) tag = tag[1..];
        int cut = tag.IndexOfAny('=', ' ');
        var name = cut < 0 ? tag : tag[..cut];
        var value = cut < 0 ? default : tag[(cut + 1)..].Trim().Trim('"');
        if (Is(name, "br")) pieces.Add(new(new Rune('\n'), null, state));
        else if (Is(name, "size")) state.Size = isClosing ? start.Size : ReadSize(value, start.Size) ?? state.Size;
        else if (Is(name, "color")) state.Colour = isClosing ? null : ColourOf(value) ?? state.Colour;
        else if (tag[0] == '#') state.Colour = ColourOf(tag) ?? state.Colour;
        else if (Is(name, "align")) state.Alignment = isClosing ? start.Alignment : AlignmentOf(value) ?? state.Alignment;
        else if (Is(name, "cspace")) state.Spacing = isClosing ? null : ReadAmount(value) ?? state.Spacing;
        else if (Is(name, "pos") && !isClosing && ReadAmount(value) is { } place)
            pieces.Add(new(NoCharacter, null, state, place, JumpIsShare: value.EndsWith("%")));
        else if (Is(name, "sprite") && !isClosing) AddPicture(value, state, pieces);
    }

    static void AddPicture(ReadOnlySpan<char> value, in TagState state, List<TextPiece> pieces)
    {
        int digitsStart = value.LastIndexOf('=') + 1;
        if (int.TryParse(value[digitsStart..].Trim('"'), out int index) && index >= 0 && index < Pictures.Inline.Count)
            pieces.Add(new(default, Pictures.Inline[index], state));
    }

    /// <summary>A size in units or, with a percent sign or one of its own, as a share of the usual one or a change to it.</summary>
    static float? ReadSize(ReadOnlySpan<char> value, float usual)
    {
        if (ReadAmount(value) is not { } amount) return null;
        if (value.EndsWith("%")) return amount * usual;
        return value[0] is '+' or '-' ? usual + amount : amount;
    }

    /// <summary>A number; a percentage as its share.</summary>
    static float? ReadAmount(ReadOnlySpan<char> value)
    {
        bool isShare = value.EndsWith("%");
        if (isShare) value = value[..^1];
        if (!float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)) return null;
        return isShare ? number / 100 : number;
    }

    static Rgba? ColourOf(ReadOnlySpan<char> value)
    {
        if (value.Length > 0 && value[0] == '#')
        {
            var digits = value[1..];
            if (!uint.TryParse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint number)) return null;
            if (digits.Length == 8) return ((Rgba)(number >> 8)) with { A = (byte)number };
            return digits.Length == 6 ? number : null;
        }
        return Colours.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(value, out var colour) ? colour : null;
    }

    static TextAlignment? AlignmentOf(ReadOnlySpan<char> value)
    {
        if (Is(value, "left")) return TextAlignment.Left;
        if (Is(value, "center")) return TextAlignment.Centre;
        return Is(value, "right") ? TextAlignment.Right : null;
    }

    static bool Is(ReadOnlySpan<char> a, string b) => a.Equals(b, StringComparison.OrdinalIgnoreCase);
}
