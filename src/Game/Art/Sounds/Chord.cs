namespace Quenvar.Art;

/// <summary>A chord by name, such as "C", "F#m7" or "Bbmaj7".</summary>
readonly record struct Chord(int Root, int[] Steps)
{
    public static Chord Parse(ReadOnlySpan<char> name)
    {
        int root = Pitch.Class(name, out int used);
        return new(root, name[used..] switch
        {
            "" => [0, 4, 7],
            "m" => [0, 3, 7],
            "6" => [0, 4, 7, 9],
            "7" => [0, 4, 7, 10],
            "m7" => [0, 3, 7, 10],
            "maj7" => [0, 4, 7, 11],
            _ => throw new FormatException($"'{name}' is no chord"),
        });
    }

    /// <summary>A degree above the root, which lies between d2 and c#3.</summary>
    public int Bass(char degree)
    {
        const int lowest = 38;
        return lowest + (Root - lowest % 12 + 12) % 12 + degree switch { '3' => Steps[1], '5' => Steps[2], '8' => 12, _ => 0 };
    }

    /// <summary>A tone of the chord between f3 and e4, where it carries a melody without getting in its way.</summary>
    public int Tone(int index)
    {
        const int lowest = 53;
        int tone = Root + Steps[index % Steps.Length];
        return lowest + ((tone - lowest) % 12 + 12) % 12;
    }
}
