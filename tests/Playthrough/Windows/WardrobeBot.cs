namespace Quenvar.Playthrough;

/// <summary>Goes into the wardrobe with money and diamonds, tries on and buys, and comes back as somebody else with a pet.</summary>
sealed class WardrobeBot : Bot
{
    const float SettlingSeconds = 1.5f, EnteringSeconds = 4, Pause = 1.5f;

    /// <summary>What is tapped, one after the other, as soon as it is there.</summary>
    static readonly string[] Taps =
    [
        "AccessoriesHeader", "HarryHatSlot", "FirstPrice", "GlassesButton", "Sunglasses1Slot", "FirstPrice",
        "ClothesHeader", "Tshirt3Slot", "FirstPrice", "BottomClothButton", "Skirt2Slot", "FirstPrice",
        "Side", "Cat2Slot", "FirstPrice", "Side", "FemaleMainCharacterSlot", "FirstPrice", "Close",
    ];

    double _nextTap;
    int _step = -1;

    public override IEnumerable<(string Name, float Value)> Figures =>
    [
        ("items_worn", InventoryController.Instance.wearingData.wornItems.Count(worn => worn.Value != WearingData.Nothing)),
        ("diamonds_left", IdleInventory.TotalDiamond),
        ("taps_left", Taps.Length - _step),
    ];

    public override void Play(PlayerHands hands)
    {
        if (!GameManager.Instance || !CurrentScene.IsShown) return;
        if (_nextTap == 0) _nextTap = Clock.GameTime + SettlingSeconds;
        if (Clock.GameTime < _nextTap || _step == Taps.Length) return;
        if (_step < 0)
        {
            IdleInventory.EarnMoney(3000, Currencies.Money);
            IdleInventory.EarnMoney(120, Currencies.Diamond);
            SkinChangeController.Instance.GoToWardrobe();
        }
        else if (!hands.Tap(Taps[_step])) return;
        _nextTap = Clock.GameTime + (_step < 0 ? EnteringSeconds : Pause);
        _step++;
    }
}
