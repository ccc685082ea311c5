namespace Quenvar.Content;

/// <summary>A pet: the id under which the wardrobe sells and saves it, and how it looks.</summary>
public sealed record PetKind(string Id, PetLook Look)
{
    public Picture Portrait { get; } = Portraits.Of(Id, Look);
}

public static class Pets
{
    /// <summary>The dog that waits in the rain for somebody to take him home.</summary>
    public static readonly PetKind Stray = new("Dog3", StrayCorner.Stray);

    /// <summary>Comes with the disco costumes.</summary>
    public static readonly PetKind Disco = new("BarbiePet", Cast.Fluffy);

    public static readonly PetKind[] All = [new("Cat1", Cast.Tabby), new("Cat2", Cast.Tuxedo), new("Dog2", Cast.Corgi), Stray, Disco];
}
