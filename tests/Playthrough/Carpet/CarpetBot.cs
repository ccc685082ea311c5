using _Game.Scripts.Carpet;
using Quenvar.Art.Carpet;

namespace Quenvar.Playthrough;

/// <summary>
/// Plays the carpet shop like a sensible person: serves, carries, foams, rinses, collects the money,
/// takes what is free and buys the cheapest thing on offer.
/// </summary>
/// <param name="startMoney">The money that he brings along.</param>
/// <param name="note">Hears of each thing that is bought or taken, and how. Without it they are printed.</param>
sealed class CarpetBot(int startMoney = 0, Action<string, string>? note = null) : WorkingBot
{
    const float ThinkSeconds = 0.25f, MaxSecondsAtSpot = 4, SecondsWorthASwap = 45;

    /// <summary>How much longer something must have waited to be worth a longer way.</summary>
    const float SecondsPerMetre = 3;

    const int MinMoneyToCollect = 50;

    /// <summary>He stays with the couches for a while, and then away from them.</summary>
    const float SecondsAtCouches = 45, SecondsInShop = 90;

    /// <summary>Free offers that he takes. Boots only help for a minute.</summary>
    static readonly string[] FreeOffers = [RewardedPopupKeys.CarpetCashier, RewardedPopupKeys.GoldenCarpet, RewardedPopupKeys.CarpetMoney];

    readonly PathGuide _guide = new();
    readonly WorkWatch _watch = new(maxRestMinutes: 10); // each station waits until he has washed at all others
    readonly GoldenCarpetBreaker _goldenCarpet = new();
    readonly CouchCleaner _couches = new();
    readonly PopupShopper _shopper = new();
    readonly Dictionary<(CarpetStation, CarpetCleaningMachineType), double> _waitingSince = [];
    CarpetLedger? _ledger;
    Vector3? _goal;
    AvailableOffer? _offer;
    CarpetStation? _stationToClean;

    /// <summary>What he last made up his mind to do. Of two that have waited equally long the nearer one would change on the way.</summary>
    (CarpetStation?, CarpetCleaningMachineType) _lastChoice;

    Vector2 _spot;
    double _nextThought, _nextTurn, _nextCouch;
    bool _hasLeftLaundry, _isAtCouch, _isStepping;

    public override bool IsThere => _ledger is not null;

    /// <summary>Money that he doesn't touch, as he has other plans for it.</summary>
    public int Savings { get; set; }

    /// <summary>Price of the cheapest thing on offer; null when all is bought.</summary>
    public static int? NextPrice => OnSale().MinBy(offer => offer.Price)?.Price;

    public override IEnumerable<(string Name, float Value)> Figures => _ledger?.Figures ?? [];

    CarpetPlayerBrain Brain => GameManager.Instance.GetPlayerBrain<CarpetPlayerBrain>(SceneType.Carpet);

    PlayerCarpetStack Stack => (PlayerCarpetStack)Brain.Stacker!;

    CarpetCleaningMachineType Machine => Brain.CarpetCleaningMachineSelector.currentCleaningMachineType;

    /// <summary>Whoever has a cashier and carriers leaves the carpets to them as long as there is something to clean.</summary>
    static bool HasStaff =>
        CarpetCheckout.IsCashierHired && CarpetUpgradeController.Instance.GetCurrentLevelOfUpgrade(CarpetUpgradeType.WorkerCount) > 0;

    /// <summary>Ends the bookkeeping until he comes back.</summary>
    public void CloseBooks()
    {
        _ledger?.Close();
        _ledger = null;
        _waitingSince.Clear();
    }

    public override void Play(PlayerHands hands)
    {
        hands.Stick = default;
        if (!CanPlay) return;
        if (SceneController.activeSceneType != SceneType.Carpet)
        {
            if (!_hasLeftLaundry) SceneManager.Instance.ChangeScene(SceneType.Carpet);
            LaundryLesson.Remember();
            _hasLeftLaundry = true;
            return;
        }
        if (_ledger is null)
        {
            _ledger = new(_couches, note);
            if (startMoney > 0) IdleInventory.EarnMoney(startMoney, Currencies.CarpetMoney);
        }
        _ledger.Update();
        _couches.Update();
        if (Habit != Habit.Idling) _watch.Update(_ledger.Work);
        if (hands.IsTapping) return;
        if (Clock.RealTime >= _nextThought)
        {
            _nextThought = Clock.RealTime + ThinkSeconds;
            Think();
        }
        if (GoldenCarpetBreaker.IsPlayerThere) _goldenCarpet.Work(hands);
        else if (PopupShopper.OpenWindow is var window && window)
        {
            if (_shopper.Shop(hands, window, _offer, IdleInventory.TotalCarpetMoney)) _nextThought = 0;
        }
        else if (_isAtCouch && _offer is null) _couches.Work(hands);
        else if (_stationToClean && _stationToClean.WantedMachine == Machine) CleanCarpet(hands, _stationToClean);
        else if (_goal is { } goal) _guide.LeadToStop(hands, goal);
    }

    void Think()
    {
        _stationToClean = null;
        bool canCleanCouch = _couches.IsWanted && !Stack.IsHolding;
        if ((Clock.GameTime >= _nextCouch || Stack.IsHolding) && canCleanCouch != _isAtCouch)
        {
            _isAtCouch = !_isAtCouch;
            _nextCouch = Clock.GameTime + (_isAtCouch ? SecondsAtCouches : SecondsInShop);
        }
        _offer = Habit == Habit.Buying ? ChooseOffer() : null;
        _goal = _offer?.Place
            ?? FindMoney()
            ?? FindPlaceForLoad()
            ?? (HasStaff ? ChooseStation() : null)
            ?? FindLoad()
            ?? FindWaitingCustomer()
            ?? ChooseStation()
            ?? FindCounter();
    }

    /// <summary>The cheapest thing if he can pay for it, or else what is free.</summary>
    AvailableOffer? ChooseOffer()
    {
        var cheapest = OnSale().MinBy(offer => offer.Price);
        bool canPay = cheapest is not null && cheapest.Price <= IdleInventory.TotalCarpetMoney - Savings;
        return canPay ? cheapest : AvailableOffers.FindFreeOffer(FreeOffers);
    }

    static IEnumerable<AvailableOffer> OnSale()
    {
        foreach (var offer in AvailableOffers.ListBuildingOffers()) yield return offer;
        var room = CarpetManager.Instance.upgradeRoom;
        if (!room.IsUnlocked) yield break;
        foreach (var row in CarpetManager.Instance.carpetUpgradePanel.carpetUpgradeUis)
            if (row.Price is { } price) yield return new(price, room.waitZone!.Position, row.costButton);
    }

    static Vector3? FindMoney() => PlaceOf(Scenes.FindAll<CurrencyStorage>().Find(pile =>
        pile.totalMoneyInside >= MinMoneyToCollect || pile is StartingMoney { totalMoneyInside: > 0 }));

    static Vector3? PlaceOf(Component? component) => component ? component.Position : null;

    /// <summary>What has waited longest, but rather near him and with what he has in hand.</summary>
    Vector3? ChooseStation()
    {
        var waiting = Scenes.FindAll<CarpetStation>().FindAll(station =>
            station.hasCarpet && station.WantedMachine != CarpetCleaningMachineType.None);
        var wanted = waiting.Select(station => (station, station.WantedMachine));
        foreach (var done in _waitingSince.Keys.Except(wanted).ToList()) _waitingSince.Remove(done);
        foreach (var station in waiting) _waitingSince.TryAdd((station, station.WantedMachine), Clock.GameTime);
        var here = GameManager.Instance.playerMovement.Position;
        _stationToClean = waiting.MinBy(station =>
            _waitingSince[(station, station.WantedMachine)]
            - (station.WantedMachine == Machine || (station, station.WantedMachine) == _lastChoice ? SecondsWorthASwap : 0)
            + Vector3.Distance(station.Position, here) * SecondsPerMetre);
        if (!_stationToClean) return null;
        _lastChoice = (_stationToClean, _stationToClean.WantedMachine);
        if (_stationToClean.WantedMachine == Machine) return _stationToClean.Position;
        // Whoever had a machine for couches finds the stand empty. It is full once he stops there; then he has to stop again.
        var stand = Scenes.FindAll<CarpetCleanerZone>().Find(stand => stand.carpetCleaningMachineType == _stationToClean.WantedMachine)!;
        return stand.Position + new Vector3(stand.hasMachine1 ? 0.3f : -0.3f, 0, 0);
    }

    /// <summary>Finds where the carpets that he carries are wanted.</summary>
    Vector3? FindPlaceForLoad()
    {
        var wanting = Scenes.FindAll<InputStorage>().Find(storage => !storage.isFullPotentially
            && !storage.unAcceptableCharacterTypes.Contains(CharacterType.Player) && storage.HasCurrency(Stack.ownedCurrencies));
        return wanting ? wanting.trigger!.Position : null;
    }

    /// <summary>Finds carpets to carry, clean ones first.</summary>
    Vector3? FindLoad()
    {
        var full = Scenes.FindAll<OutputStorage>().FindAll(storage =>
            storage is not CurrencyStorage && !storage.isCashDesk && storage.items.Count > 0 && CanTake(storage));
        var best = full.MaxBy(storage => storage.bypassUserCapacity ? 1 : 0);
        return best ? best.trigger!.Position : null;

        bool CanTake(OutputStorage storage) =>
            storage.bypassUserCapacity ? Stack.resourceItems.ContainsKey(storage.currencies[0]) : IsWanted(storage) && !Stack.IsHolding;
    }

    /// <summary>Finds the counter if somebody waits there and a station is free for his carpet.</summary>
    static Vector3? FindWaitingCustomer() => CarpetCustomerController.Instance._waitingCustomers[CarpetLineDotType.CheckoutDot].Count > 0
        && Scenes.FindAll<CarpetArea>().Exists(static area => area.IsUnlocked && !area.hasCarpet && area.inputStorage.Object.IsActiveInScene)
        ? FindCounter() : null;

    static bool IsWanted(OutputStorage pile) =>
        Scenes.FindAll<CarpetStation>().Exists(station =>
            station.IsUnlocked && station.inputStorage.Object.IsActiveInScene && station.inputStorage.HasCurrency(pile.currencies[0]));

    static Vector3? FindCounter() => PlaceOf(Scenes.FindFirst<ScalerZone>());

    /// <summary>
    /// Pushes the machine to the nearest spot that isn't done. It works a step before him: when he is too near, he first goes over to the other side.
    /// </summary>
    void CleanCarpet(PlayerHands hands, CarpetStation station)
    {
        const float minDistance = CarpetMachineModels.Reach * 0.75f, stepBackDistance = CarpetMachineModels.Reach * 1.5f;
        var sheet = station.carpetModel.Sheet;
        var here = sheet.ToLocal(GameManager.Instance.playerMovement.Position);
        if (MathF.Abs(here.X) > StationModelBuilder.Width / 2 || MathF.Abs(here.Z) > StationModelBuilder.Depth / 2)
        {
            _guide.Lead(hands, station.Position);
            return;
        }
        var playerSpot = new Vector2(here.X, here.Z);
        float distance = Vector2.Distance(_spot, playerSpot);
        if (Clock.RealTime >= _nextTurn || !_isStepping && distance < minDistance)
        {
            _nextTurn = Clock.RealTime + MaxSecondsAtSpot;
            var spots = station is BugCarpetArea ? PlacesOfBugs(sheet) : PlacesLeftToClean(station.carpetModel.Layer);
            _spot = spots.DefaultIfEmpty().MinBy(EffortFor);
            distance = Vector2.Distance(_spot, playerSpot);
            _isStepping = distance < stepBackDistance;
        }
        else if (distance > stepBackDistance) _isStepping = false;
        var otherSide = new Vector2(_spot.X > 0 ? -1.9f : 1.9f, _spot.Y > 0 ? -0.5f : 0.5f);
        hands.Stick = RoundToKeys((_isStepping ? otherSide : _spot) - playerSpot);

        // To step back first costs as much as a way of three metres.
        float EffortFor(Vector2 spot)
        {
            float away = Vector2.Distance(spot, playerSpot);
            return away < stepBackDistance ? away + 3 : away;
        }
    }

    /// <summary>Keys know eight directions only, and every corner has to be reached with them, too.</summary>
    static Vector2 RoundToKeys(Vector2 direction)
    {
        const float step = MathF.PI / 4;
        var (sin, cos) = MathF.SinCos(MathF.Round(MathF.Atan2(direction.Y, direction.X) / step) * step);
        return new(cos, sin);
    }

    /// <summary>Bugs, or else the corners that have to be sprayed.</summary>
    static IEnumerable<Vector2> PlacesOfBugs(SceneObject sheet)
    {
        var bugs = Scenes.FindAll<Bug>().FindAll(static bug => !bug.MovementLock);
        foreach (var bug in bugs)
            if (sheet.ToLocal(bug.Position) is var at) yield return new(at.X, at.Z);
        if (bugs.Count > 0) yield break;
        foreach (float x in new[] { -1.5f, 1.5f }) yield return new(x, MathF.Sin((float)Clock.GameTime));
    }

    static IEnumerable<Vector2> PlacesLeftToClean(PaintLayer layer)
    {
        for (int row = 2; row < layer.Rows; row += 4)
            for (int column = 2; column < layer.Columns; column += 4)
            {
                var shares = layer.Cells.Slice((row * layer.Columns + column) * PaintLayer.LookCount, PaintLayer.LookCount);
                int done = layer.BrushLook == CarpetSurfaces.WetLook
                    ? shares[CarpetSurfaces.WetLook] + shares[CarpetSurfaces.CleanLook]
                    : shares[layer.BrushLook];
                var share = new Vector2(column + 0.5f, row + 0.5f) / new Vector2(layer.Columns, layer.Rows);
                if (done <= 127) yield return (share - new Vector2(0.5f)) * layer.Size;
            }
    }
}
