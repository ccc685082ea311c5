namespace Quenvar.Content;

/// <summary>A pet: the id under which the wardrobe sells and saves it, and how it looks.</summary>
public sealed record PetKind(string Id, PetLook Look)
{
    public Picture Portrait { get; } = Portraits.Make(Id, Look);
}

/// <summary>The pets that the player can own.</summary>
public static class Pets
{
    static readonly List<PetKind> Rows = [];

    public static readonly PetKind
        Tabby = Add("Cat1", PetLooks.Tabby), Tuxedo = Add("Cat2", PetLooks.Tuxedo), Corgi = Add("Dog2", PetLooks.Corgi);

    /// <summary>The dog that waits in the rain for somebody to take him home.</summary>
    public static readonly PetKind Stray = Add("Dog3", PetLooks.Stray);

    /// <summary>The pet that comes with the disco costumes.</summary>
    public static readonly PetKind Disco = Add("BarbiePet", PetLooks.Fluffy);

    /// <summary>All pets, in the order of their rows.</summary>
    public static readonly PetKind[] All = [.. Rows];

    static PetKind Add(string id, PetLook look)
    {
        Rows.Add(new(id, look));
        return Rows[^1];
    }
}
