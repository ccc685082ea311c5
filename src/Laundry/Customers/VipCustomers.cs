using PlovikStudio.ArcadeIdleSystem.Utils;

namespace _Game.Scripts;

/// <summary>The picture of one look of a VIP on its offer.</summary>
public sealed record VipModel(VipCustomerType vipCustomerType, Picture image);

/// <summary>
/// Brings a VIP to its room now and then, one at a time. Whoever takes its offer gets money and the customer's load, and the customer goes to the
/// desk. Each visit to the scene starts with a new wait.
/// </summary>
public sealed class VipCustomers : Component
{
    const float NoteSeconds = 0.15f;

    /// <summary>Worth of each note that a bonus is paid in.</summary>
    const int NoteValue = 4;

    /// <summary>The bonus on levels for which the configuration has none.</summary>
    const float UsualBonus = 125;

    static readonly VipCustomerType[] Types = Enum.GetValues<VipCustomerType>();
    static readonly Wait RetryWait = Wait.Seconds(0.3f);

    /// <summary>The kind of VIP that comes to this room. Only the first entry counts.</summary>
    public List<CharacterItem> vipCustomers = [];

    /// <summary>Where the VIP comes in, and where it waits for the player.</summary>
    public SceneObject spawnPoint = null!, dropPoint = null!;

    /// <summary>Where clean pieces of VIPs lie, which the next one takes home. Without it they are served as others are.</summary>
    public OutputStorage? outputStorage;

    /// <summary>Money pile for the VIP's bonus, and for nothing else.</summary>
    public CurrencyStorage currencyStorage = null!;

    /// <summary>Knows whether the player is near the waiting customer.</summary>
    public QueueOrder queueOrder = null!;

    public CustomerManager customerManager = null!;
    public ActivityTracker activityTracker = null!;

    /// <summary>Shows the player the first VIP of this room.</summary>
    public CameraShot onBoardingCamera = null!;

    public RoomType roomType;

    /// <summary>Pictures for the offer, one for each look of a VIP.</summary>
    public List<VipModel> models = [];

    public Dictionary<VipCustomerType, VipModel> modelsByCustomerType = [];

    /// <summary>Whether a VIP is on its way, or waits for the player or for a place in the queue.</summary>
    public bool isSpawned;

    LaundryVipCustomerBrain? _customer;
    VipCustomerType? _lastType;
    bool _isRewardTaken;

    /// <summary>What the offer pays on the player's present level.</summary>
    public static float Bonus => PersistManager.Instance.GameLevel switch
    {
        1 => LaundryRemoteConfig.Current.vipEarnValueLevel1,
        2 => LaundryRemoteConfig.Current.vipEarnValueLevel2,
        3 => LaundryRemoteConfig.Current.vipEarnValueLevel3,
        4 => LaundryRemoteConfig.Current.vipEarnValueLevel4,
        _ => UsualBonus,
    };

    /// <summary>Whether this room hasn't had a VIP yet.</summary>
    public bool IsFirst
    {
        get => IsLaundry ? PersistManager.Instance.IsFirstVip : PersistManager.Instance.IsFirstShoeVip;
        set
        {
            if (IsLaundry) PersistManager.Instance.IsFirstVip = value;
            else PersistManager.Instance.IsFirstShoeVip = value;
        }
    }

    bool IsLaundry => roomType == RoomType.Laundry;

    float NextSpawnDelay => IsLaundry ? LaundryRemoteConfig.Current.eachVipSpawnDelay : LaundryRemoteConfig.Current.shoeEachVipSpawnDelay;

    float FirstSpawnDelay => IsLaundry ? LaundryRemoteConfig.Current.firstVipSpawnDelay : LaundryRemoteConfig.Current.shoeVipFirstSpawnDelay;

    /// <summary>Brings a VIP after so many seconds.</summary>
    public void SpawnVipWithDelay(float seconds) => CoroutineExecuter.InvokeDelayedInGame(this, seconds, SpawnRandomVipCustomer);

    public void SpawnRandomVipCustomer()
    {
        if (isSpawned || !Object.IsActiveInScene) return;
        isSpawned = true;
        _isRewardTaken = false;
        AnalyticsManager.Instance.SendEvent(SceneController.Instance.SceneEventCategory, "vip", "show",
            RewardPopupZone.GetCostType(), PersistManager.Instance.GameLevel);
        var customer = _customer = CharacterSpawner.CreateCharacter(vipCustomers[0], spawnPoint, Object).Find<LaundryVipCustomerBrain>()!;
        customer.BecomeVip(this, PickType());
        customer.rewardPopupZone.onRewardComplete.Remove(OnRewardComplete);
        customer.rewardPopupZone.onRewardComplete.Add(OnRewardComplete);
        customer.MakeMove(dropPoint);
    }

    protected override void OnCreate()
    {
        foreach (var model in models)
            if (!modelsByCustomerType.TryAdd(model.vipCustomerType, model)) Log.Error($"{this} has two pictures of {model.vipCustomerType}");
    }

    protected override void OnStart() => SpawnVipWithDelay(IsFirst ? FirstSpawnDelay : NextSpawnDelay);

    /// <summary>Draws the look of the next VIP. No two in a row look the same.</summary>
    VipCustomerType PickType()
    {
        int drawn = GameRandom.Int(0, _lastType is null ? Types.Length : Types.Length - 1);
        if (_lastType is { } last && drawn >= (int)last) drawn++;
        _lastType = Types[drawn];
        return Types[drawn];
    }

    /// <summary>Called when the player has taken the VIP's offer.</summary>
    void OnRewardComplete()
    {
        var customer = _customer;
        if (_isRewardTaken || !customer) return;
        _isRewardTaken = true;
        DropMoney(customer);
        activityTracker.RecordRewarded($"{customer.vipCustomerType}", 1);
        activityTracker.RecordRewarded("vip", 1);
        var load = customer.CustomerStacker.TakeAllItems();
        // Even full hands take these.
        foreach (var piece in load) piece.isVip = true;
        ((IdleStack)SceneController.Instance.PlayerBrain.Stacker!).AddItems(load, () =>
        {
            customer.rewardPopupZone.Object.Active = false;
            StartRoutine(JoinQueueWhenFree(customer));
        });
    }

    void DropMoney(LaundryVipCustomerBrain customer)
    {
        currencyStorage.eachCurrencyValue = NoteValue;
        // What makes no whole note is paid, too.
        currencyStorage.totalMoneyInside += (int)Bonus % NoteValue;
        var note = currencyStorage.currencies[0].template!;
        currencyStorage.StartRoutine(
            currencyStorage.GenerateItems(note, customer.Object, (int)(Bonus / NoteValue), ProduceMethod.JumpOut, NoteSeconds));
    }

    IEnumerator JoinQueueWhenFree(LaundryVipCustomerBrain customer)
    {
        while (!customerManager.TryAddCustomer(customer)) yield return RetryWait;
        isSpawned = false;
        SpawnVipWithDelay(NextSpawnDelay);
    }
}
