using _Game.Scripts;
using PlovikStudio.Ads;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Zones;
using PlovikStudio.UIElements;
using PlovikStudio.Utilities.AppRating;
using Quenvar.Content;
using Quenvar.Engine;
using Quenvar.Game;
using Quenvar.Services;

namespace Quenvar.Playthrough;

/// <summary>Something that can be opened alone: how it starts, and who plays it.</summary>
sealed record Exhibit(string Name, string Shows, Action Start, Func<Bot> MakeBot);

/// <summary>All that can be opened by name.</summary>
static class Exhibits
{
    static readonly Exhibit[] All =
    [
        new("start", "the game from its first picture on, then to and fro between its scenes", GameProgram.Start, () => new StartBot()),
        new("gallery", "one of everything the engine does, in a small room", () => Scenes.LoadInstead("gallery", GalleryRoom.Build), () => new GalleryBot()),
        new("laundry", "the laundry, played by somebody who buys the cheapest thing on offer", GameProgram.Start, () => new LaundryBot()),
        new("laundry_free", "the same by somebody who also takes every free worker", GameProgram.Start, () => new LaundryBot(takesFreeHires: true)),
        new("laundry_full", "the laundry with all that can be bought at work", GameProgram.Start, () => new FullLaundry()),
        new("laundry_plan", "the same, seen from above", GameProgram.Start, () => new FullLaundry(isSeenWhole: true)),
        new("storage_crowd", "two thousand items in forty storages with sixty carriers",
            () => Scenes.LoadInstead("storage_crowd", StorageCrowd.Build), () => new Onlooker()),
        new("popup", "a popup that is closed and opened again", InterfaceRoom.OpenPopup, () => new PopupBot()),
        new("panel", "a screen that fades in", InterfaceRoom.OpenPanel, () => new Onlooker()),
        new("hud", "counters, flying money and the stick", InterfaceRoom.OpenHud, () => new HudBot()),
        new("settings", "the settings, with everything in them pressed", GameProgram.Start, () => new ScriptBot(0.7f,
            PressEscape, LetGo, hands => hands.Tap("Switch"), hands => hands.Tap("Privacy and terms"), _ => { },
            PressEscape, LetGo, hands => hands.Tap("Your consent"), _ => { }, PressEscape, LetGo, PressEscape, LetGo)),
        new("claim", "the two popups that give a diamond", GameProgram.Start, () => new ScriptBot(1.6f,
            _ => MenuManager.Instance.ClaimPopup.Show(), hands => hands.Tap("Claim"), _ => MenuManager.Instance.DetergentClaimPopup.Show(), _ => { },
            hands => hands.Tap("Claim"))),
        new("card", "the card that stands for an advertisement", GameProgram.Start, () => new ScriptBot(6, _ => new BreakCards().Show(5, _ => { }))),
        new("store", "the dialog of the store", GameProgram.Start, () => new ScriptBot(3,
            _ => new StoreDialogs().Ask(new("tickets", ProductKind.Consumable, 1.99m, "10 tickets"), _ => { }), hands => hands.Tap("TAKE IT"))),
        new("prompts", "news of versions and the question for a rating", GameProgram.Start, () => new ScriptBot(1.5f,
            [.. Enumerable.Range(0, 6).Select(popup => (Action<PlayerHands>)(_ => ShowPrompt(popup)))])),
        new("offline", "a connection that is lost and comes back", GameProgram.Start, () => new ScriptBot(3,
            _ => SetNetwork(Network.None), _ => SetNetwork(Network.LocalNetwork))),
        new("offer", "an offer for watching the card or for tickets", TreasureRoom.Open, () => new ScriptBot(1.5f,
            _ => OpenOffer(), _ => IdleInventory.EarnMoney(3, Currencies.Ticket), hands => hands.Tap("TicketButton"))),
        new("treasures", "money that lies about, an offer and a door", TreasureRoom.Open, () => new TreasureBot()),
        new("loading", "the picture of start-up", InterfaceRoom.OpenLoading, () => new Onlooker()),
        new("doors", "the doors between two scenes", InterfaceRoom.OpenDoors, () => new DoorsBot()),
        new("garage", "the door before the car wash", InterfaceRoom.OpenGarage, () => new DoorsBot()),
        new("staff", "hiring and training workers", GameProgram.Start, () => new ScriptBot(3, _ => Show("Staff"))),
        new("lockers", "training the player", GameProgram.Start, () => new ScriptBot(3, _ => Show("Lockers"))),
        new("street", "a street with sixty customers and twenty workers", StreetRoom.OpenRush, () => new StreetBot()),
        new("guide", "a new player who is led through the laundry by a line and arrows", GameProgram.Start, () => new GuideBot(hasLine: true)),
        new("guide_camera", "the same, led by arrows and a camera that looks ahead",
            GameProgram.Start, () => new GuideBot(hasLine: false, ArrowOnboardingState.NewModel)),
        new("guide_screen", "the same, led by an arrow on the screen", GameProgram.Start, () => new GuideBot(hasLine: true, ArrowOnboardingState.Sprite)),
    ];

    static void PressEscape(PlayerHands hands) => hands.Hold(Key.Escape);

    static void LetGo(PlayerHands hands) => hands.Hold(Key.Escape, false);

    static void Show(string window) => Scenes.FindAll<Popup>(inactive: true).Find(popup => popup.Object.Name == window)!.Show();

    static void OpenOffer()
    {
        var offer = Scenes.FindFirst<RewardPopupZone>(inactive: true)!;
        offer.Object.Active = true;
        offer.popup.Show();
    }

    static void SetNetwork(Network network) => ((SimulatedReachability)OutsideServices.Current.Reachability!).Network = network;

    static void ShowPrompt(int number)
    {
        var popups = Scenes.FindFirst<AppVersionChecker>()!.Object.FindAllInChildren<Popup>(inactive: true)
            .Concat(Scenes.FindFirst<AppRater>(inactive: true)!.Object.FindAllInChildren<Popup>(inactive: true)).ToList();
        foreach (var other in popups) other.Hide(animated: false, withoutNotify: true);
        popups[^1].Object.Parent!.Active = true;
        popups[number].Show();
    }

    public static Exhibit? Find(string name) => Array.Find(All, exhibit => exhibit.Name == name);

    public static void Print(TextWriter writer)
    {
        foreach (var exhibit in All) writer.WriteLine($"{exhibit.Name,-20}{exhibit.Shows}");
    }
}
