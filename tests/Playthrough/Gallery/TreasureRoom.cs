using PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;

namespace Quenvar.Playthrough;

/// <summary>Money in all the ways in which it can lie about, an offer, and a door that leads out.</summary>
static class TreasureRoom
{
    const int Columns = 12, Rows = 12;

    public static readonly Vector3 Greeting = new(-4, 0, 1), Spot = new(0, 0, 2.4f), Prize = new(4, 0, 1),
        Offer = new(-3.2f, 0, -3), Door = new(2.6f, 0, -3);

    public static void Open() => LaundryStandIn.Open("Treasures", Build);

    static IEnumerable<float> Build(LoadedScene scene)
    {
        LaundryStandIn.AddFloor(Columns, Rows);
        LaundryStandIn.AddController(Currencies.CarwashMoney);
        yield return 0.5f;
        AddGreeting();
        AddSpots();
        AddOffer();
        ZoneProps.AddDoors(Place("Door", Door), () => SceneManager.Instance.ChangeScene(SceneType.SceneSelection));
        Later.InGameTime(0.5f, () =>
        {
            var counters = CurrencyUIController.Instance;
            foreach (var other in (ReadOnlySpan<CurrencyType>)[CurrencyType.Money, CurrencyType.Diamond]) counters.SetCurrencyUI(other, false);
            counters.SetCurrencyUI(CurrencyType.CarpetMoney, true);
            counters.SetCurrencyUI(CurrencyType.CarWashMoney, true);
        });
        yield return 1;
    }

    static SceneObject Place(string name, Vector3 at) => Scenes.Create(name, build: made => made.LocalPosition = at);

    /// <summary>The pile is worth what the plant behind it costs.</summary>
    static void AddGreeting()
    {
        var item = new BuildingItem
        {
            id = "gallery_plant",
            title = "Plant",
            icon = Icons.Gift,
            cost = new() { costType = CostType.Currency, currency = Currencies.CarpetMoney, amount = 45 },
        };
        var plant = BuildingProps.Add<Building>(item, Greeting + new Vector3(0, 0, 3.2f), 0,
            (_, content) => Greenery.PutPottedPlant(content, 0, 0, 1.4f), Vector3.Zero);
        plant.isAvailable = true;
        var pile = StorageProps.AddMoneyPile<StartingMoney>(
            Place("Greeting", Greeting), Currencies.CarpetMoney, setFields: it => it.openingObjectToCollect = plant);
        pile.trigger!.Object.Add<GalleryTouch>(touch => touch.Touched = () => pile.TakeLastItem());
        Later.InGameTime(0, plant.SetAvailable);
    }

    static void AddSpots()
    {
        var payer = Place("Payer", Spot + new Vector3(0, 1, 3));
        payer.Put(MoneyModels.Note, scale: 2);
        var spot = MoneySpotProps.Add<PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage>(
            Place("Spot", Spot), 9, it => it.keepKey = "gallery_spot");
        payer.Add<GalleryPayer>(it => it.Spot = spot);
        spot.Object.Add<GalleryTouch>(touch => touch.Touched = () => spot.CollectMoney());
        var prize = MoneySpotProps.Add<OneTimeMoneyPrize>(Place("Prize", Prize), 10);
        prize.Object.Add<GalleryTouch>(touch => touch.Touched = () => prize.CollectMoney());
        prize.Resolve();
        prize.Object.Active = false;
        Later.InGameTime(1.5f, prize.TweenOpen);
    }

    static void AddOffer()
    {
        var place = Place("Offer", Offer);
        var zone = OfferWindows.Add(Place("Money offer", Offer), new(
            "free_cash", "gallery_cash", "LUCKY DAY", "A bag full of money!",
            "Somebody left 250 in a pocket. It is yours.", Icons.MoneyPile, "+250"));
        zone.onRewardComplete.Add(() => MenuManager.Instance.EarnCurrency(zone.detailText.Object, 250));
        zone.Object.Active = false;
        ZoneProps.AddOpener(place, "Treasure", Icons.MoneyPile, () =>
        {
            zone.Object.Active = true;
            zone.popup.Show();
        }, new(1.8f));
    }
}

/// <summary>Pays a spot again and again.</summary>
sealed class GalleryPayer : Component
{
    const float Pause = 3;
    const int Fee = 14;

    public ICurrencyStorage Spot = null!;

    float _wait = 1;

    protected override void OnFrame()
    {
        _wait -= Clock.Delta;
        if (_wait > 0) return;
        _wait = Pause;
        Spot.AddMoney(Object, Fee);
    }
}

/// <summary>Tells when somebody stands in the trigger beside it.</summary>
sealed class GalleryTouch : Component
{
    public Action Touched = null!;

    protected override void OnTriggerStay(Collider other) => Touched();
}
