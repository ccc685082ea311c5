/*
 * Sets up a room with a starting pile of money, a spot that is paid repeatedly, a prize, a reward
 * offer and a door to the scene selection. Build lays the floor and adds each of them at a fixed
 * point, which TreasureBot uses for its route. TouchListener turns standing in a trigger into a
 * collecting call, and SpotPayer keeps the spot supplied. Several steps go through Later, so they
 * happen in game time after the building step that asked for them.
 */
using PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;

namespace Quenvar.Playthrough;

/// <summary>Money in all the ways in which it can lie about, an offer, and a door that leads out.</summary>
static class TreasureRoom
{
    const int Columns = 12, Rows = 12;

    /// <summary>
    /// TreasureBot walks to these same points, so moving one moves its route as well.
    /// </summary>
    public static readonly Vector3 StartingMoneyPlace = new(-4, 0, 1), SpotPlace = new(0, 0, 2.4f), PrizePlace = new(4, 0, 1),
        OfferPlace = new(-3.2f, 0, -3), DoorPlace = new(2.6f, 0, -3);

    public static void Open() => LaundryStandIn.Open("Treasures", Build);

    static IEnumerable<float> Build(LoadedScene scene)
    {
        LaundryStandIn.AddFloor(Columns, Rows);
        LaundryStandIn.AddController(Currencies.CarWashMoney);
        yield return 0.5f;
        AddStartingMoney();
        AddSpots();
        AddOffer();
        ZoneProps.AddDoors(Place("Door", DoorPlace), () => SceneManager.Instance.ChangeScene(SceneType.SceneSelection));
        // Hides two counters and shows the two currencies of this room. The controller is looked
        // up inside the delayed call, not while the room is being built.
        Later.InGameTime(0.5f, () =>
        {
            var counters = CurrencyUIController.Instance;
            foreach (var other in (ReadOnlySpan<CurrencyType>)[CurrencyType.Money, CurrencyType.Diamond])
                counters.SetCurrencyUI(other, isShown: false);
            counters.SetCurrencyUI(CurrencyType.CarpetMoney, isShown: true);
            counters.SetCurrencyUI(CurrencyType.CarWashMoney, isShown: true);
        });
        yield return 1;
    }

    static SceneObject Place(string name, Vector3 at) => Scenes.Create(name, build: made => made.LocalPosition = at);

    /// <summary>The pile is worth what the plant behind it costs.</summary>
    static void AddStartingMoney()
    {
        var item = new BuildingItem
        {
            id = "gallery_plant",
            title = "Plant",
            icon = Icons.Gift,
            cost = new() { costType = CostType.Currency, currency = Currencies.CarpetMoney, amount = 45 },
        };
        // The offset of 3.2 is repeated in TreasureBot.Way, whose second point is this plant.
        var plant = BuildingProps.Add<Building>(item, StartingMoneyPlace + new Vector3(0, 0, 3.2f), 0,
            (_, content) => PlantModels.PutPottedPlant(content, 0, 0, 1.4f), Vector3.Zero);
        plant.isAvailable = true;
        var pile = StorageProps.AddMoneyPile<StartingMoney>(
            Place("Greeting", StartingMoneyPlace), Currencies.CarpetMoney, setFields: it => it.openingObjectToCollect = plant);
        // Takes one item per call, so the pile shrinks step by step while somebody stands there.
        pile.trigger!.Object.Add<TouchListener>(touch => touch.Touched = () => pile.TakeLastItem());
        Later.InGameTime(0, plant.SetAvailable);
    }

    static void AddSpots()
    {
        var payer = Place("Payer", SpotPlace + new Vector3(0, 1, 3));
        payer.Put(MoneyModels.Note, scale: 2);
        var spot = MoneyTrayProps.Add<PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage>(
            Place("Spot", SpotPlace), 9, it => it.keepKey = "gallery_spot");
        payer.Add<SpotPayer>(it => it.Spot = spot);
        spot.Object.Add<TouchListener>(touch => touch.Touched = () => spot.CollectMoney());
        var prize = MoneyTrayProps.Add<OneTimeMoneyPrize>(Place("Prize", PrizePlace), 10);
        prize.Object.Add<TouchListener>(touch => touch.Touched = () => prize.CollectMoney());
        prize.Resolve();
        // Hidden only after its listener is attached and Resolve has run; TweenOpen brings it up
        // 1.5 seconds later.
        prize.Object.Active = false;
        Later.InGameTime(1.5f, prize.TweenOpen);
    }

    static void AddOffer()
    {
        var host = Place("Offer", OfferPlace);
        var zone = RewardOfferWindows.Add(Place("Money offer", OfferPlace), new(
            "free_cash", "gallery_cash", "LUCKY DAY", "A bag full of money!",
            "Somebody left 250 in a pocket. It is yours.", Icons.MoneyPile, "+250"));
        // The 250 paid here is also written in the window's text and in its "+250" label, so the
        // three must change together.
        zone.onRewardComplete.Add(() => MenuManager.Instance.EarnCurrency(zone.detailText.Object, 250));
        zone.Object.Active = false;
        ZoneProps.AddOpenerZone(host, "Treasure", Icons.MoneyPile, () =>
        {
            // The zone starts inactive and has to be switched on before its popup is shown.
            zone.Object.Active = true;
            zone.popup.Show();
        }, new(1.8f));
    }
}

/// <summary>Pays a spot again and again.</summary>
sealed class SpotPayer : Component
{
    const float Pause = 3;
    const int Fee = 14;

    public ICurrencyStorage Spot = null!;

    float _secondsLeft = 1;

    protected override void OnFrame()
    {
        _secondsLeft -= Clock.Delta;
        if (_secondsLeft > 0) return;
        // Starts again from the full pause and drops any overshoot, so a long frame leads to one
        // payment, not several. The first comes after 1 second, later ones at least 3 apart.
        _secondsLeft = Pause;
        Spot.AddMoney(Object, Fee);
    }
}

/// <summary>Tells when somebody stands in the trigger beside it.</summary>
sealed class TouchListener : Component
{
    public Action Touched = null!;

    /// <summary>
    /// Runs again for as long as somebody stays, so the action must bear repetition. Touched has to
    /// be set by then, as it is called without a null check.
    /// </summary>
    protected override void OnTriggerStay(Collider other) => Touched();
}
