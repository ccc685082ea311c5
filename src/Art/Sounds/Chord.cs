namespace Quenvar.Art;

/// <summary>A chord by name, such as "C", "F#m7", or "C/G" with another note in the bass.</summary>
readonly record struct Chord(int Root, int[] Intervals, int BassTone)
{
    public static Chord Parse(string name)
    {
        int slash = name.IndexOf('/'), end = slash < 0 ? name.Length : slash, root = Pitch.ParseClass(name, out int used);
        return new(root, name[used..end] switch
        {
            "" => [0, 4, 7],
            "m" => [0, 3, 7],
            "6" => [0, 4, 7, 9],
            "7" => [0, 4, 7, 10],
            "m7" => [0, 3, 7, 10],
            "maj7" => [0, 4, 7, 11],
            _ => throw new FormatException($"'{name}' is no chord"),
        }, slash < 0 ? root : Pitch.ParseClass(name.AsSpan(slash + 1), out _));
    }

    /// <summary>A degree of the chord for the bass, whose lowest notes lie between d2 and c#3.</summary>
    public int GetBassNote(char degree) => degree switch
    {
        '1' => MoveToBass(BassTone),
        '8' => MoveToBass(BassTone) + 12,
        '3' => MoveToBass(Root) + Intervals[1],
        '5' => MoveToBass(Root) + 7,
        '6' => MoveToBass(Root) + 9,
        '7' => MoveToBass(Root) + 10,
        _ => throw new FormatException($"'{degree}' is no degree for a bass"),
    };

    /// <summary>The semitone below the bass note, which leads to it.</summary>
    public int NoteBelowBass => MoveToBass(BassTone) - 1;

    /// <summary>A tone of the chord between f3 and e4, where it carries a melody without getting in its way.</summary>
    public int GetNote(int index) => RaiseAbove(53, Root + Intervals[index % Intervals.Length]);

    static int MoveToBass(int tone) => RaiseAbove(38, tone);

    static int RaiseAbove(int lowest, int tone) => lowest + ((tone - lowest) % 12 + 12) % 12;
}
