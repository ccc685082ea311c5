namespace _Game.Scripts;

/// <summary>Lets a second figure wear what a first one wears, for as long as the second is shown.</summary>
public sealed class WardrobeCloner : Component
{
    public ClothSwitcher from = null!, to = null!;

    protected override void OnEnable()
    {
        from.onClothChange += TransferItem;
        to.Copy(from);
    }

    protected override void OnDisable() => from.onClothChange -= TransferItem;

    void TransferItem() => to.Copy(from);
}
