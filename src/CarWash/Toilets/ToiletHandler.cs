using System.Diagnostics.CodeAnalysis;
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace _Game.Scripts.CarWashSystems.ToiletSystem;

/// <summary>
/// Sends guests from the queue to the toilets, and counts how often paper ran out. Always on, so that toilets are ready before their section opens
/// and before the tutorial takes their paper away.
/// </summary>
public sealed class ToiletHandler : Component, IHasHireableWorkerZone, IUniqueKeyContainer
{
    const int ShownShortageCount = 2;

    /// <summary>Key in saves.</summary>
    public string uniqueID = "toilet_paper_count";

    /// <summary>The money spot where guests pay.</summary>
    public CurrencyStorage currencyStorage = null!;

    public ToiletWorkerOfferZone toiletWorkerOfferZone = null!;
    public ToiletPaperGenerator toiletPaperGenerator = null!;
    public CameraHandler cameras = null!;
    public readonly ToiletQueue toiletQueue = new();

    /// <summary>All toilets. Guests take the first one that is free.</summary>
    public Toilet[] toilets = [];

    /// <summary>The guest at the head of the queue, while there is no free toilet for him.</summary>
    ToiletCustomer? _waitingCustomer;

    /// <summary>Raised when some toilet has run out of paper, which is counted by then.</summary>
    public event Action? onToiletPaperFinished;

    public string UniqueID => uniqueID;

    /// <summary>How often a toilet has run out of paper since the game began.</summary>
    public int FinishedPaperCount { get; private set; }

    public bool IsShowingWithCamera => FinishedPaperCount < ShownShortageCount;

    SavedValue<int> SavedPaperCount => new(uniqueID, 0);

    public bool GetAvailableToilet([NotNullWhen(true)] out Toilet? available)
    {
        available = Array.Find(toilets, toilet => toilet.IsAvailable);
        return available;
    }

    public void SetWaitingCustomer(ToiletCustomer customer)
    {
        _waitingCustomer = customer;
        customer.ActivateNoPlace();
    }

    public void OnWorkerClaimed() { }

    protected override void OnCreate()
    {
        FinishedPaperCount = SavedPaperCount.Load();
        foreach (var toilet in toilets)
        {
            toilet.ResolveDependencies();
            toilet.onToilableSetToAvailable += CallWaitingCustomer;
            toilet.onToiletPaperFinished += OnToiletPaperFinished;
        }
    }

    protected override void OnStart() => toiletWorkerOfferZone.ResolveDependencies(this);

    /// <summary>Calls the waiting guest to a toilet. When the player leaves, cars go before the toilets do, and nobody waits any more.</summary>
    void CallWaitingCustomer(Toilet toilet)
    {
        if (!toilet.IsAvailable || !_waitingCustomer || !_waitingCustomer.Object.IsActiveInScene) return;
        var customer = _waitingCustomer;
        _waitingCustomer = null;
        customer.OnToiletAssigned(toilet);
    }

    void OnToiletPaperFinished(Toilet toilet)
    {
        if (IsShowingWithCamera) cameras.ShowObject(toilet.Object);
        FinishedPaperCount++;
        SavedPaperCount.Save(FinishedPaperCount);
        onToiletPaperFinished.Raise();
    }
}
