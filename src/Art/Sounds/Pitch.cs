namespace Quenvar.Art;

/// <summary>Notes by name, such as "c5", "f#4" or "bb3"; in numbers, semitones with c4 = 60.</summary>
static class Pitch
{
    static readonly int[] Naturals = [9, 11, 0, 2, 4, 5, 7];

    public static float ToHertz(int note) => 440 * MathF.Pow(2, (note - 69) / 12f);

    public static int Parse(ReadOnlySpan<char> name)
    {
        int note = ParseClass(name, out int used);
        return note + 12 * (int.Parse(name[used..]) + 1);
    }

    /// <summary>The semitone above c, and how many letters named it.</summary>
    public static int ParseClass(ReadOnlySpan<char> name, out int letterCount)
    {
        int letter = char.ToLowerInvariant(name[0]) - 'a';
        if (letter is < 0 or > 6) throw new FormatException($"'{name}' is no note");
        int shift = name.Length < 2 ? 0 : name[1] switch { '#' => 1, 'b' => -1, _ => 0 };
        letterCount = shift == 0 ? 1 : 2;
        return Naturals[letter] + shift;
    }
}
