using Quenvar.Art;

namespace Quenvar.Content;

/// <summary>Every pet: its id, under which the wardrobe sells and saves it, and how it looks.</summary>
public static class Pets
{
    /// <summary>The dog that waits in the rain for somebody to take him home.</summary>
    public const string Stray = "Dog3";

    public static readonly (string Id, PetLook Look)[] All =
        [("Cat1", Cast.Tabby), ("Cat2", Cast.Tuxedo), ("Dog2", Cast.Corgi), (Stray, StrayCorner.Stray), ("BarbiePet", Cast.Fluffy)];
}
