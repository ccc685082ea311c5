using _Game.Scripts.Carpet;
using Quenvar.Art.Carpet;

namespace Quenvar.Playthrough;

/// <summary>
/// Plays the carpet shop like a sensible person: serves, carries, foams, rinses, collects the money, takes what is free and buys the cheapest thing
/// on offer.
/// </summary>
/// <param name="money">What he brings along.</param>
/// <param name="note">Hears of each thing that is bought or taken, and how. Without it they are printed.</param>
sealed class CarpetBot(int money = 0, Action<string, string>? note = null) : WorkingBot
{
    const float ThinkSeconds = 0.25f, SpotSeconds = 4, SwapSeconds = 45;

    /// <summary>How much longer something must have waited to be worth a longer way.</summary>
    const float SecondsOfMetre = 3;

    /// <summary>He stays with the couches for a while, and then away from them.</summary>
    const float CouchSeconds = 45, ShopSeconds = 90;

    /// <summary>Free offers that he takes. Boots only help for a minute.</summary>
    static readonly string[] Gifts = [RewardedPopupKeys.CarpetCashier, RewardedPopupKeys.GoldenCarpet, RewardedPopupKeys.CarpetMoney];

    readonly PathGuide _guide = new();
    readonly GoldenCarpetBreaker _gold = new();
    readonly CouchCleaner _couches = new();
    readonly Shopper _shopper = new();
    readonly Dictionary<(LaidCarpetHolder, CarpetCleaningMachineType), double> _waitingSince = [];
    CarpetLedger? _ledger;
    Vector3? _goal;
    AvailableOffer? _offer;
    LaidCarpetHolder? _work;

    /// <summary>What he last made up his mind to do. Of two that have waited equally long the nearer one would change on the way.</summary>
    (LaidCarpetHolder?, CarpetCleaningMachineType) _plan;

    Vector2 _spot;
    double _nextThought, _nextTurn, _nextCouch;
    bool _hasAsked, _isAtCouch, _isStepping;

    public override bool IsThere => _ledger is not null;

    /// <summary>What he doesn't touch, as he has other plans for it.</summary>
    public int Savings { get; set; }

    /// <summary>Of the cheapest thing on offer; null when all is bought.</summary>
    public static int? NextPrice => OnSale().MinBy(offer => offer.Price)?.Price;

    public override IEnumerable<(string Name, float Value)> Figures => _ledger?.Figures ?? [];

    CarpetPlayerBrain Brain => GameManager.Instance.GetPlayerBrain<CarpetPlayerBrain>(SceneType.Carpet);

    PlayerCarpetStack Stack => (PlayerCarpetStack)Brain.Stacker!;

    CarpetCleaningMachineType Machine => Brain.CarpetCleaningMachineSelector.currentCleaningMachineType;

    /// <summary>Whoever has a cashier and carriers leaves the carpets to them as long as there is something to clean.</summary>
    static bool HasStaff =>
        CarpetCheckout.IsCashierHired && CarpetUpgradeController.Instance.GetCurrentLevelOfUpgrade(CarpetUpgradeType.WorkerCount) > 0;

    /// <summary>He won't come back.</summary>
    public void Leave() => _ledger?.Close();

    public override void Play(PlayerHands hands)
    {
        hands.Stick = default;
        if (!CanPlay) return;
        if (SceneController.activeSceneType != SceneType.Carpet)
        {
            if (!_hasAsked) SceneManager.Instance.ChangeScene(SceneType.Carpet);
            PersistManager.Instance.IsOnboardingDone = true;
            _hasAsked = true;
            return;
        }
        if (_ledger is null)
        {
            _ledger = new(_couches, note);
            if (money > 0) IdleInventory.EarnMoney(money, Currencies.CarpetMoney);
        }
        _ledger.Look();
        _couches.Look();
        if (hands.IsTapping) return;
        if (Clock.RealTime >= _nextThought)
        {
            _nextThought = Clock.RealTime + ThinkSeconds;
            Think();
        }
        if (GoldenCarpetBreaker.IsThere) _gold.Work(hands);
        else if (Shopper.OpenWindow is var window && window)
        {
            if (_shopper.Shop(hands, window, _offer, IdleInventory.TotalCarpetMoney)) _nextThought = 0;
        }
        else if (_isAtCouch && _offer is null) _couches.Work(hands);
        else if (_work && _work.WantedMachine == Machine) Scrub(hands, _work);
        else if (_goal is { } goal) _guide.LeadToStop(hands, goal);
    }

    void Think()
    {
        _work = null;
        if (Clock.GameTime >= _nextCouch && _couches.IsWanted != _isAtCouch)
        {
            _isAtCouch = !_isAtCouch;
            _nextCouch = Clock.GameTime + (_isAtCouch ? CouchSeconds : ShopSeconds);
        }
        _offer = Habit != Habit.Buying ? null
            : OnSale().MinBy(offer => offer.Price) is { } cheapest && cheapest.Price <= IdleInventory.TotalCarpetMoney - Savings ? cheapest
            : AvailableOffers.Present(Gifts);
        _goal = _offer?.Place ?? Collect() ?? Bring() ?? (HasStaff ? Clean() : null) ?? Fetch() ?? Fill() ?? Clean() ?? Serve();
    }

    static IEnumerable<AvailableOffer> OnSale()
    {
        foreach (var offer in AvailableOffers.OfBuildings()) yield return offer;
        var room = CarpetManager.Instance.upgradeRoom;
        if (!room.IsUnlocked) yield break;
        foreach (var row in CarpetManager.Instance.carpetUpgradePanel.carpetUpgradeUis)
            if (row.Price is { } price) yield return new(price, room.waitZone!.Position, row.costButton);
    }

    static Vector3? Collect() => Scenes.FindAll<CurrencyStorage>().Find(pile =>
        pile.totalMoneyInside >= 50 || pile is StartingMoney { totalMoneyInside: > 0 }) is var pile && pile
        ? pile.Position : null;

    /// <summary>What has waited longest, but rather near him and with what he has in hand.</summary>
    Vector3? Clean()
    {
        var waiting = Scenes.FindAll<LaidCarpetHolder>().FindAll(station =>
            station.hasCarpet && station.WantedMachine != CarpetCleaningMachineType.None);
        var wanted = waiting.Select(station => (station, station.WantedMachine));
        foreach (var done in _waitingSince.Keys.Except(wanted).ToList()) _waitingSince.Remove(done);
        foreach (var station in waiting) _waitingSince.TryAdd((station, station.WantedMachine), Clock.GameTime);
        var here = PlayerMovement.Current.Position;
        _work = waiting.MinBy(station =>
            _waitingSince[(station, station.WantedMachine)]
            - (station.WantedMachine == Machine || (station, station.WantedMachine) == _plan ? SwapSeconds : 0)
            + Vector3.Distance(station.Position, here) * SecondsOfMetre);
        if (!_work) return null;
        _plan = (_work, _work.WantedMachine);
        if (_work.WantedMachine == Machine) return _work.Position;
        // Whoever had a machine for couches finds the stand empty. It is full once he stops there; then he has to stop again.
        var stand = Scenes.FindAll<CarpetCleanerZone>().Find(stand => stand.carpetCleaningMachineType == _work.WantedMachine)!;
        return stand.Position + new Vector3(stand.hasMachine1 ? 0.3f : -0.3f, 0, 0);
    }

    /// <summary>What he carries, to where it is wanted.</summary>
    Vector3? Bring() => Scenes.FindAll<InputStorage>().Find(storage =>
        !storage.isFullPotentially && !storage.unAcceptableCharacterTypes.Contains(CharacterType.Player)
        && storage.HasCurrency(Stack.ownedCurrencies))
        is var place && place ? place.trigger!.Position : null;

    /// <summary>Clean carpets first.</summary>
    Vector3? Fetch()
    {
        var full = Scenes.FindAll<OutputStorage>().FindAll(storage => storage is not CurrencyStorage && !storage.isCashDesk && storage.items.Count > 0
            && (storage.bypassUserCapacity ? Stack.resourceItems.ContainsKey(storage.currencies[0]) : IsWanted(storage) && !Stack.IsHolding));
        return full.MaxBy(storage => storage.bypassUserCapacity ? 1 : 0) is var best && best ? best.trigger!.Position : null;
    }

    /// <summary>Somebody waits, and there is a place for his carpet.</summary>
    static Vector3? Fill() => CarpetCustomerController.Instance._waitingCustomers[CarpetLineDotType.CheckoutDot].Count > 0
        && Scenes.FindAll<CarpetArea>().Exists(static area => area.IsUnlocked && !area.hasCarpet && area.inputStorage.Object.IsActiveInScene)
        ? Serve() : null;

    static bool IsWanted(OutputStorage pile) =>
        Scenes.FindAll<LaidCarpetHolder>().Exists(station =>
            station.IsUnlocked && station.inputStorage.Object.IsActiveInScene && station.inputStorage.HasCurrency(pile.currencies[0]));

    static Vector3? Serve() => Scenes.FindFirst<ScalerZone>() is var zone && zone ? zone.Position : null;

    /// <summary>
    /// Pushes the machine to the nearest spot that isn't done. It works a step before him: when he is too near, he first goes over to the other
    /// side.
    /// </summary>
    void Scrub(PlayerHands hands, LaidCarpetHolder station)
    {
        const float past = CleanerModels.Reach * 0.75f, far = CleanerModels.Reach * 1.5f;
        var sheet = station.carpetModel.Sheet;
        var here = sheet.ToLocal(PlayerMovement.Current.Position);
        if (MathF.Abs(here.X) > StationModels.Width / 2 || MathF.Abs(here.Z) > StationModels.Depth / 2)
        {
            _guide.Lead(hands, station.Position);
            return;
        }
        var me = new Vector2(here.X, here.Z);
        float way = Vector2.Distance(_spot, me);
        if (Clock.RealTime >= _nextTurn || !_isStepping && way < past)
        {
            _nextTurn = Clock.RealTime + SpotSeconds;
            var spots = station is BugCarpetArea ? Pests(sheet) : Leftovers(station.carpetModel.Layer);
            _spot = spots.DefaultIfEmpty().MinBy(spot => Vector2.Distance(spot, me) is var away && away < far ? away + 3 : away);
            way = Vector2.Distance(_spot, me);
            _isStepping = way < far;
        }
        else if (way > far) _isStepping = false;
        var otherSide = new Vector2(_spot.X > 0 ? -1.9f : 1.9f, _spot.Y > 0 ? -0.5f : 0.5f);
        hands.Stick = AsKeys((_isStepping ? otherSide : _spot) - me);
    }

    /// <summary>Keys know eight directions only, and every corner has to be reached with them, too.</summary>
    static Vector2 AsKeys(Vector2 way)
    {
        const float step = MathF.PI / 4;
        var (sin, cos) = MathF.SinCos(MathF.Round(MathF.Atan2(way.Y, way.X) / step) * step);
        return new(cos, sin);
    }

    /// <summary>Bugs, or else the corners that have to be sprayed.</summary>
    static IEnumerable<Vector2> Pests(SceneObject sheet)
    {
        var bugs = Scenes.FindAll<Bug>().FindAll(static bug => !bug.MovementLock);
        foreach (var bug in bugs)
            if (sheet.ToLocal(bug.Position) is var at) yield return new(at.X, at.Z);
        if (bugs.Count > 0) yield break;
        foreach (float x in new[] { -1.5f, 1.5f }) yield return new(x, MathF.Sin((float)Clock.GameTime));
    }

    static IEnumerable<Vector2> Leftovers(PaintLayer layer)
    {
        for (int row = 2; row < layer.Rows; row += 4)
            for (int column = 2; column < layer.Columns; column += 4)
            {
                var shares = layer.Cells.Slice((row * layer.Columns + column) * PaintLayer.LookCount, PaintLayer.LookCount);
                int done = layer.Source == CarpetSurfaces.Wet ? shares[CarpetSurfaces.Wet] + shares[CarpetSurfaces.Clean] : shares[layer.Source];
                var share = new Vector2(column + 0.5f, row + 0.5f) / new Vector2(layer.Columns, layer.Rows);
                if (done <= 127) yield return (share - new Vector2(0.5f)) * layer.Size;
            }
    }
}
