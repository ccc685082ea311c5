namespace _Game.Scripts;

/// <summary>The character on the wardrobe's stand, who tries things on over what the player wears. Told by the screen.</summary>
public sealed class BasicSkinChanger : Component
{
    public ClothSwitcher clothSwitcher = null!;

    public void ChangeCharacter(SkinTypes skin)
    {
        if (skin != SkinTypes.Default) clothSwitcher.ChangeSkin(skin);
    }

    public void ChangeCloth(WardrobeItem item) => clothSwitcher.ChangeCloth(item, isShown: true);

    /// <summary>Shows again the clothes that the player really wears.</summary>
    public void ResetClothes() =>
        clothSwitcher.Wear(InventoryController.Instance.wearingData.wornItems.Values.Select(WardrobeItems.Find).OfType<WardrobeItem>());
}
