namespace Quenvar.Engine;

/// <summary>A name as a number that is the same in every run. Texts and earlier numbers turn into it by themselves.</summary>
public readonly record struct NameHash(int Value)
{
    public static implicit operator NameHash(string name) => new(Of(name));

    public static implicit operator NameHash(int value) => new(value);

    public static int Of(string name)
    {
        uint hash = 2166136261;
        foreach (char letter in name) hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }
}
