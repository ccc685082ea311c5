using PlovikStudio.ArcadeIdleSystem.Utils;
using Quenvar.Art.Carpet;

namespace _Game.Scripts;

/// <summary>
/// The line on which couches are cleaned: one truck brings them, a road carries them past the player, another truck takes them away.
/// Starts with its scene if the room is bought; after the purchase the tutorial brings the first couch and hands over.
/// The couch that the player leaves behind waits for him.
/// </summary>
public sealed class CouchPathHandler : Component, ISaver
{
    const string SaveKey = "couch";

    const float InTruckScale = 0.6f, DoorSeconds = 0.35f, ArriveSeconds = 1.2f, UnloadSeconds = 0.35f, RideSeconds = 1.72f, FetchSeconds = 0.95f,
        LeaveSeconds = 0.6f, MoneySeconds = 0.3f;

    /// <summary>Seconds of the first couch's ways, which the camera follows, and of the truck's jump back to its entrance before.</summary>
    const float SlowArriveSeconds = 2.5f, SlowDoorSeconds = 0.55f, SlowLeaveSeconds = 1.6f, EntranceSeconds = 0.1f;

    /// <summary>Places of couches on the road: where they come in, where they are cleaned and where they go out.</summary>
    public SceneObject entrancePoint = null!, cleaningPoint = null!, exitPoint = null!;

    public EntranceTruck entranceTruck = null!;
    public ExitTruck exitTruck = null!;

    /// <summary>All kinds of couches; the first one comes in the tutorial.</summary>
    public Template<Couch>[] couchTemplates = [];

    public CouchRoadView road = null!;

    /// <summary>How often the road's pattern passes in a second.</summary>
    public float textureOffsetSpeed = 5;

    /// <summary>Shows how far the next couch has come.</summary>
    public ProgressUI hourglassProgressUI = null!;

    public CouchTutorial couchTutorial = null!;
    public Building couchBuilding = null!;
    public CurrencyStorage currencyStorage = null!;
    public SceneObject moneyJumpStartPos = null!;

    /// <summary>Kinds of couches that are still to come before any of them comes again.</summary>
    readonly List<int> _kindsToCome = [];

    /// <summary>Kind of the current couch: its number among the templates.</summary>
    int _kind;

    public Building CouchBuilding => couchBuilding;

    /// <summary>The couch that is on its way to the player, or with him.</summary>
    public Couch? CurrentCouch { get; private set; }

    public void ResolveDependencies() => couchTutorial.ResolveDependencies(this);

    /// <summary>Puts the first kind of couch, at its full size, into the truck that is to bring it.</summary>
    public IEnumerator PrepareTutorialCouch()
    {
        var couch = TakeCouch(0);
        couch.Reset();
        Load(couch, entranceTruck, 1);
        entranceTruck.CloseDoor();
        yield return entranceTruck.GoToEntrancePoint(EntranceSeconds);
    }

    public IEnumerator SendFirstCouch()
    {
        yield return entranceTruck.GoToUnloadPoint(SlowArriveSeconds);
        yield return entranceTruck.OpenDoor(SlowDoorSeconds);
        yield return CarryCouchToCleaningPoint(CurrentCouch!);
    }

    /// <summary>Takes the clean couch of the tutorial away and brings the next one. From then on the line runs by itself.</summary>
    public IEnumerator CarryCouchToExitTutorial() => ExchangeCouches(CurrentCouch!);

    public IEnumerator CompleteCouchExit() => exitTruck.GoToExitPoint(SlowLeaveSeconds);

    public KeyValuePair<string, object?> SaveQuitData()
    {
        // A clean one is paid already, and would wait in vain for somebody who cleans it.
        if (!CurrentCouch || CurrentCouch.CouchState == CouchStates.Clean) return new(SaveKey, null);
        var spots = Array.ConvertAll(CurrentCouch.cleanableSpots, static spot => spot.state);
        return new(SaveKey, new KeptCouch(_kind, spots));
    }

    /// <summary>Does nothing, as it comes too late: by then the truck would be on its way with another couch.</summary>
    public void LoadQuitData() { }

    protected override void OnEnable() => DataSaveManager.Instance.Subscribe(this);

    protected override void OnDisable() => DataSaveManager.Instance.UnSubscribe(this);

    protected override void OnStart()
    {
        ResolveDependencies();
        currencyStorage.eachCurrencyValue = LaundryRemoteConfig.Current.carpetMoneyValue;
        if (!couchBuilding.IsUnlocked) return;
        if (DataSaveManager.Instance.savingObjects.GetValueOrDefault(SaveKey) is KeptCouch kept) RestoreCouch(kept);
        else StartRoutine(BringNextCouch());
    }

    void RestoreCouch(KeptCouch kept)
    {
        var couch = TakeCouch(kept.Kind);
        couch.Reset();
        couch.Position = cleaningPoint.Position;
        couch.Restore(kept.Spots);
        couch.onCouchStateChanged += OnCouchStateChanged;
    }

    IEnumerator BringNextCouch()
    {
        yield return BringCouchToRoad(TakeNextCouch());
        yield return CarryCouchToCleaningPoint(CurrentCouch!);
    }

    Couch TakeNextCouch() => TakeCouch(_kindsToCome.DrawFrom(Enumerable.Range(0, couchTemplates.Length)));

    Couch TakeCouch(int kind)
    {
        _kind = kind;
        CurrentCouch = Pool.Take(couchTemplates[kind], Object);
        CurrentCouch.onCouchCleaned += DropMoneys;
        return CurrentCouch;
    }

    /// <summary>Lets the truck drive up with the next couch and open its door.</summary>
    IEnumerator BringCouchToRoad(Couch couch)
    {
        couch.onCouchStateChanged += OnCouchStateChanged;
        couch.Reset();
        Load(couch, entranceTruck, InTruckScale);
        entranceTruck.CloseDoor();
        yield return entranceTruck.GoToUnloadPoint(ArriveSeconds);
        yield return entranceTruck.OpenDoor(DoorSeconds);
    }

    IEnumerator CarryCouchToCleaningPoint(Couch couch)
    {
        couch.Object.SetParent(Object);
        hourglassProgressUI.SetProgressBar(0);
        hourglassProgressUI.ShowUI();
        float size = couch.Object.LocalScale.X;
        yield return GoToTargetTransform(couch, UnloadSeconds, entranceTruck.couchHost, entrancePoint, ratio =>
        {
            couch.Object.LocalScale = new(float.Lerp(size, 1, ratio));
            MoveRoadPattern();
        });
        StartRoutine(entranceTruck.CloseDoor(DoorSeconds));
        yield return GoToTargetTransform(couch, RideSeconds, entrancePoint, cleaningPoint, ratio =>
        {
            hourglassProgressUI.SetProgressBar(ratio);
            MoveRoadPattern();
        });
        hourglassProgressUI.HideUI(onComplete: () => CurrentCouch!.SetCouchDirty());
        StartRoutine(entranceTruck.GoToEntrancePoint(ArriveSeconds));
    }

    void OnCouchStateChanged(CouchStates state)
    {
        if (state != CouchStates.Clean) return;
        CurrentCouch!.onCouchStateChanged -= OnCouchStateChanged;
        StartRoutine(SendAwayCleanCouch());
    }

    IEnumerator SendAwayCleanCouch()
    {
        var exiting = CurrentCouch!;
        yield return ExchangeCouches(exiting);
        yield return exitTruck.GoToExitPoint(LeaveSeconds);
        Pool.Return(exiting);
    }

    /// <summary>Lets the clean couch ride into its truck while the next one comes.</summary>
    IEnumerator ExchangeCouches(Couch exiting)
    {
        exitTruck.CloseDoor();
        StartRoutine(exitTruck.GoToLoadPoint(FetchSeconds));
        yield return BringCouchToRoad(TakeNextCouch());
        StartRoutine(CarryCouchToCleaningPoint(CurrentCouch!));
        yield return GoToTargetTransform(exiting, RideSeconds, cleaningPoint, exitPoint);
        yield return exitTruck.OpenDoor(DoorSeconds);
        exiting.Object.SetParent(exitTruck.truckTransform);
        yield return GoToTargetTransform(exiting, UnloadSeconds, exitPoint, exitTruck.couchHost,
            ratio => exiting.Object.LocalScale = new(float.Lerp(1, InTruckScale, ratio)));
        yield return exitTruck.CloseDoor(DoorSeconds);
    }

    /// <summary>
    /// Pays for a couch as soon as it is clean, as the player may go before it does. A kind without a price is an error of the configuration,
    /// but nothing stops for it.
    /// </summary>
    void DropMoneys(Couch couch)
    {
        couch.onCouchCleaned -= DropMoneys;
        if (!LaundryRemoteConfig.Current.couchCleaningConfigs.givenMoneyOnCleaning.TryGetValue(couch.CouchKey, out int count))
            Log.Error($"The configuration says nothing about what is paid for a {couch.CouchKey}.");
        for (int i = 0; i < count; i++)
        {
            var note = Pool.Take(currencyStorage.currencies[0].template!, moneyJumpStartPos);
            currencyStorage.TryAdd(note, MoneySeconds, ProduceMethod.JumpOut);
        }
    }

    static IEnumerator GoToTargetTransform(Couch couch, float seconds, SceneObject from, SceneObject to, Action<float>? onUpdate = null) =>
        TimedMove.Run(seconds, ratio =>
        {
            onUpdate?.Invoke(ratio);
            couch.Position = Vectors.Lerp(from.Position, to.Position, ratio);
        });

    /// <summary>Lets the road's pattern run on by one frame.</summary>
    void MoveRoadPattern() => road.PatternShare = (road.PatternShare + Clock.Delta * textureOffsetSpeed) % 1;

    /// <summary>Puts a couch into a truck. Trucks stand crosswise, but a couch is never turned.</summary>
    static void Load(Couch couch, CouchTruck truck, float size)
    {
        couch.Object.SetParent(truck.couchHost);
        couch.Object.LocalPosition = default;
        couch.Object.LocalScale = new(size);
    }

    /// <param name="Kind">The couch's kind: its number among the templates.</param>
    /// <param name="Spots">How far the cleaning of each spot is.</param>
    sealed record KeptCouch(int Kind, CouchCleanableSpot.States[] Spots);
}
