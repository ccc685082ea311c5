/*
 * Plays a fixed list of taps through the wardrobe, with at most one step every 1.5 seconds of real
 * time. The first step hands out money and diamonds and opens the wardrobe, and later ones tap the
 * named buttons in turn. Figures tells what is worn and what is left.
 */
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.Managers;
using PlovikStudio.Managers.Scene;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>Goes into the wardrobe with money and diamonds, tries on and buys, and comes back as somebody else with a pet.</summary>
sealed class WardrobeBot : Bot
{
    const float Settling = 1.5f, Pause = 1.5f;

    /// <summary>
    /// The order matters, as a tap relies on what those before it have opened or chosen: each slot
    /// is followed by its price.
    /// </summary>
    static readonly string[] Taps =
    [
        "AccessoriesHeader", "HarryHatSlot", "FirstPrice", "GlassesButton", "Sunglasses1Slot", "FirstPrice",
        "ClothesHeader", "Tshirt3Slot", "FirstPrice", "BottomClothButton", "Skirt2Slot", "FirstPrice",
        "Side", "Cat2Slot", "FirstPrice", "Side", "FemaleMainCharacterSlot", "FirstPrice", "Close",
    ];

    double _next;
    /// <summary>
    /// Step 0 goes in, and step n taps Taps[n - 1]: step 1 is "AccessoriesHeader" and step 19
    /// "Close". Later steps tap nothing.
    /// </summary>
    int _step;

    public override IEnumerable<(string Name, float Value)> Figures =>
    [
        ("items_worn", InventoryController.Instance.wearingData.wornItems.Count(worn => worn.Value != WearingData.Nothing)),
        ("diamonds_left", IdleInventory.TotalDiamond),
    ];

    public override void Play(PlayerHands hands)
    {
        if (!GameManager.Instance || !SceneController.Instance || Scenes.FindByName("SplashPicture")) return;
        // Zero means that the scene has only just become ready, so the first step waits 1.5
        // seconds more.
        if (_next == 0) _next = Clock.RealTime + Settling;
        if (Clock.RealTime < _next) return;
        _next = Clock.RealTime + Pause;
        if (_step == 0)
        {
            IdleInventory.EarnMoney(3000, Currencies.Money);
            IdleInventory.EarnMoney(120, Currencies.Diamond);
            SkinChangeController.Instance.GoToWardrobe();
        }
        else if (_step <= Taps.Length && !hands.Tap(Taps[_step - 1])) Log.Error($"There is no {Taps[_step - 1]} to be pressed");
        if (_step == 6) foreach (var c in UiCanvas.Layers) if (c.Marks.Count > 0) Console.WriteLine($"{c.Name} {c.Marks.Count}");
        _step++;
    }
}
