namespace _Game.Scripts;

/// <summary>A pet in the wardrobe. Without a kind it is the choice of having none.</summary>
public sealed class PetItem(PetKind? kind) : WardrobeItem(kind?.Id ?? $"{Empty}Pet", TabType.Pet, SubTabType.Pets)
{
    protected override Picture Photograph() => kind!.Portrait;
}
