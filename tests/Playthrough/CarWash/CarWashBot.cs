using _Game.Scripts.CarWashSystems.CarBarrierSystem;
using _Game.Scripts.CarWashSystems.ToiletSystem;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.Playthrough;

/// <summary>
/// Goes to the car wash and works there like a sensible person: does the nearest job that hasn't waited too long, collects the money and buys what
/// can be paid. Takes what lies about for an ad.
/// </summary>
/// <param name="usesEveryAd">Ads also go into levels, and one is watched whenever it is ready.</param>
/// <param name="note">Hears of each thing that is bought or taken, and how. Without it they are printed.</param>
sealed class CarWashBot(bool usesEveryAd = false, Action<string, string>? note = null) : WorkingBot
{
    const float ThinkSeconds = 0.4f;

    /// <summary>How much further it goes for a job for each second that this has waited.</summary>
    const float MetresPerSecondWaited = 0.5f;

    /// <summary>A job that has waited for so long can't be reached.</summary>
    const double LongestWaitSeconds = 10 * 60;

    const int MinMoneyToCollect = 25;

    readonly PathGuide _guide = new();
    readonly WorkWatch _watch = new();
    readonly CarWashShopper _shopper = new(usesEveryAd);
    readonly Dictionary<Vector3, double> _waitingSince = [];
    CarWashLedger? _ledger;
    Vector3? _goal, _shopPlace;
    List<Vector3> _giftPlaces = [];
    double _nextThought;

    public override bool IsThere => _ledger is not null;

    public override IEnumerable<(string Name, float Value)> Figures => _ledger?.Figures ?? [];

    /// <summary>Ends the bookkeeping until he comes back.</summary>
    public void CloseBooks()
    {
        _ledger?.Close();
        _ledger = null;
        _waitingSince.Clear();
    }

    public override void Play(PlayerHands hands)
    {
        hands.Hold(Key.Space, held: false);
        if (!Enter(SceneType.Carwash)) return;
        (_ledger ??= new(note)).Update();
        if (Habit != Habit.Idling) _watch.Update(_ledger.Work);
        if (!PopupShopper.OpenWindow && SceneController.Instance.GetPlayerBrain<CarwashPlayerBrain>().IsWashing)
        {
            hands.Stick = default;
            hands.Hold(Key.Space);
            return;
        }
        if (_shopper.Shop(hands, isBuying: Habit == Habit.Buying)) return;
        if (Clock.GameTime >= _nextThought)
        {
            _nextThought = Clock.GameTime + ThinkSeconds;
            var here = GameManager.Instance.playerMovement.Position;
            var jobs = PlacesForPaperInHand().ToList();
            _shopPlace = jobs.Count == 0 && Habit == Habit.Buying ? _shopper.PlaceToBuy : null;
            if (_shopPlace is { } shop) jobs.Add(shop);
            _giftPlaces = jobs.Count == 0 && Habit == Habit.Buying ? [.. PlacesOfFreeOffers()] : [];
            if (jobs.Count == 0)
                jobs.AddRange(
                [
                    .. _giftPlaces,
                    .. Habit == Habit.Idling ? [] : PlacesOfJobs(),
                    .. PlacesOfMoney(),
                ]);
            foreach (var gone in _waitingSince.Keys.Except(jobs).ToList()) _waitingSince.Remove(gone);
            foreach (var job in jobs) _waitingSince.TryAdd(job, Clock.GameTime);
            if (jobs.Find(job => Clock.GameTime > _waitingSince[job] + LongestWaitSeconds) is var forgotten && forgotten != default)
            {
                Log.Error($"What is to be done at {forgotten} has waited for {LongestWaitSeconds / 60} minutes, with the player at {here}.");
                _waitingSince[forgotten] = Clock.GameTime;
            }
            if (_goal is not { } goal || !jobs.Contains(goal))
                _goal = jobs.Count > 0
                    ? jobs.MaxBy(job => (Clock.GameTime - _waitingSince[job]) * MetresPerSecondWaited - Vector3.Distance(job, here))
                    : CarWashSceneController.Current.SpawnPoint.Position; // out of the way of all cars
        }
        if (_goal is not { } place) hands.Stick = default;
        else if (place == _shopPlace || _giftPlaces.Contains(place)) _guide.LeadToStop(hands, place);
        else _guide.Lead(hands, place);
    }

    /// <summary>Where the paper in hand is wanted: any other work would cost it.</summary>
    static IEnumerable<Vector3> PlacesForPaperInHand() =>
        from toilet in Scenes.FindAll<Toilet>()
        where !toilet.IsFullPotentially && Scenes.FindFirst<CarWashPlayerStacker>()!.IsHolding
        select toilet.toiletPaperZone.Position;

    /// <summary>What costs only an ad. People and machines that stay for good come before all that helps for a while.</summary>
    static IEnumerable<Vector3> PlacesOfFreeOffers()
    {
        var people = Scenes.FindAll<HireableWorkerZone>().FindAll(offer => offer.IsOpen);
        var machines = Scenes.FindAll<PremiumMachineOfferZone>();
        return people.Count > 0 ? people.Select(offer => offer.Position)
            : machines.Count > 0 ? machines.Select(offer => offer.Position)
            : Scenes.FindAll<CarwashRewarded>().Where(boost => boost.IsZoneActive).Select(boost => boost.RewardedZone.Transform.Position);
    }

    static IEnumerable<Vector3> PlacesOfJobs()
    {
        foreach (var barrier in Scenes.FindAll<CarBarrier>())
            if (barrier.redLight.Active) yield return barrier.carBarrierZone.Position;
        foreach (var task in Scenes.FindAll<ICarMapWorkerTask>())
            if (task is not Toilet && task.TargetPlace.IsActiveInScene) yield return task.TargetPlace.Position;
        if (Scenes.FindAll<Toilet>().Exists(toilet => !toilet.IsFullPotentially))
            yield return Scenes.FindFirst<ToiletPaperGenerator>()!.toiletPaperZone.Position;
    }

    static IEnumerable<Vector3> PlacesOfMoney() =>
        from spot in Scenes.FindAll<CurrencyStorage>()
        where spot.moneyAmount >= MinMoneyToCollect && !spot.isCollecting
        select spot.Position;
}
