namespace _Game.Scripts;

/// <summary>
/// Dresses a figure: a skin, and on those that show them the clothes put on here. The player, the wardrobe's stand and every copy of them have
/// one; whoever owns the figure tells it what to wear.
/// </summary>
public sealed class ClothSwitcher : Component
{
    static readonly NameHash Riding = "WithCarpet";

    public Figure figure = null!;

    /// <summary>Raised when the figure wears something else.</summary>
    public event Action? onClothChange;

    readonly Dictionary<SubTabType, WardrobeItem> _clothes = [];

    public SkinTypes Skin { get; private set; } = SkinTypes.MainCharacter;

    public void ChangeSkin(SkinTypes skin)
    {
        Skin = skin;
        Dress();
    }

    /// <summary>Puts an item on in place of what was there, or takes it off.</summary>
    public void ChangeCloth(WardrobeItem item, bool isShown)
    {
        if (isShown) _clothes[item.subTabType] = item;
        else if (_clothes.GetValueOrDefault(item.subTabType) == item) _clothes.Remove(item.subTabType);
        Dress();
    }

    /// <summary>Dresses the figure in these clothes and accessories and no others; whatever among the items is neither is passed over.</summary>
    public void Wear(IEnumerable<WardrobeItem> items)
    {
        _clothes.Clear();
        foreach (var item in items)
            if (item.tabType is TabType.Clothes or TabType.Accessories) _clothes[item.subTabType] = item;
        Dress();
    }

    /// <summary>Makes the figure look exactly like another one.</summary>
    public void Copy(ClothSwitcher other)
    {
        Skin = other.Skin;
        Wear([.. other._clothes.Values]);
    }

    void Dress()
    {
        figure.Outfit = PlayerSkins.Dress(Skin, _clothes.Values.Select(item => item.id));
        figure.ClipPlayer.Set(Riding, PlayerSkins.RowOf(Skin).HasCarpet);
        onClothChange.Raise();
    }
}
