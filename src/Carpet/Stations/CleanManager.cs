using _Game.Scripts.Carpet;

namespace _Game.Scripts;

/// <summary>
/// Knows the carpets that come, and how many stations are free, and so how many carpets the player may carry. Lives in the carpet shop.
/// </summary>
public sealed class CleanManager : Singleton<CleanManager>
{
    /// <summary>Number of open stations without a carpet, which is how many the player may carry.</summary>
    public static int currentUnlockedCarpetCount = 1;

    /// <summary>Called when a customer stands where clean carpets are handed over.</summary>
    public static event Action<CarpetCustomerBrain>? OnCustomerGetsInPickUp;

    /// <summary>Raised after each new count of free stations.</summary>
    public static event Action? onCarpetAreaUnlocked;

    /// <summary>Stations whose free places count.</summary>
    public List<CarpetArea> carpetAreas = [];

    /// <summary>The station for VIP carpets. There is never more than one of them under way.</summary>
    public CarpetArea vipCarpet = null!;

    public CarpetPlayerBrain player = null!;

    /// <summary>The carpets of each kind, in the order in which they come.</summary>
    public List<CarpetTextureData> carpetTextureDatas = [], vipCarpetTextureDatas = [], bugCarpetTextureDatas = [],
        repairCarpetTextureDatas = [], selfCarpetTextureDatas = [];

    Queue<CarpetTextureData> _normalCarpets = null!, _vipCarpets = null!, _bugCarpets = null!, _repairCarpets = null!, _selfServiceCarpets = null!;

    public CleanManager() => dontDestroy = false;

    static CleanManager() => Statics.OnReset(() =>
    {
        currentUnlockedCarpetCount = 1;
        onCarpetAreaUnlocked = null;
        OnCustomerGetsInPickUp = null;
    });

    public static void InvokeOnCustomerGetsInPickUp(CarpetCustomerBrain customer) => OnCustomerGetsInPickUp.Raise(customer);

    /// <summary>Takes the next ordinary carpet. Each kind comes in turn, and then from the start again.</summary>
    public CarpetTextureData GetCarpetTextureData() => _normalCarpets.DequeueEnqueue();

    public CarpetTextureData GetVipCarpetTextureData() => _vipCarpets.DequeueEnqueue();

    public CarpetTextureData GetBugCarpetTextureData() => _bugCarpets.DequeueEnqueue();

    public CarpetTextureData GetRepairCarpetTextureData() => _repairCarpets.DequeueEnqueue();

    public CarpetTextureData GetSelfCarpetTextureData() => _selfServiceCarpets.DequeueEnqueue();

    /// <summary>Counts the free stations anew.</summary>
    public void InvokeCarpetAreaUnlocked()
    {
        int free = 0;
        foreach (var area in carpetAreas)
            if (area.IsUnlocked && !area.hasCarpet) free++;
        currentUnlockedCarpetCount = free;
        onCarpetAreaUnlocked.Raise();
    }

    /// <summary>Lets the player carry a VIP carpet only while the station for those is free.</summary>
    public void OnVipCarpetUnlocked()
    {
        if (player.Stacker is PlayerCarpetStack stack) stack.ChangeUnqStackState(vipCarpet.hasCarpet);
    }

    protected override void OnCreate()
    {
        _normalCarpets = new(carpetTextureDatas);
        _selfServiceCarpets = new(selfCarpetTextureDatas);
        _vipCarpets = new(vipCarpetTextureDatas);
        _bugCarpets = new(bugCarpetTextureDatas);
        _repairCarpets = new(repairCarpetTextureDatas);
        base.OnCreate();
    }

    protected override void OnEnable()
    {
        foreach (var area in carpetAreas) area.onHasCarpetStateChanged += InvokeCarpetAreaUnlocked;
        vipCarpet.onHasCarpetStateChanged += OnVipCarpetUnlocked;
    }

    protected override void OnDisable()
    {
        foreach (var area in carpetAreas) area.onHasCarpetStateChanged -= InvokeCarpetAreaUnlocked;
        vipCarpet.onHasCarpetStateChanged -= OnVipCarpetUnlocked;
    }

    protected override void OnStart()
    {
        InvokeCarpetAreaUnlocked();
        OnVipCarpetUnlocked();
        foreach (var area in carpetAreas) area.onUnlocked.Add(InvokeCarpetAreaUnlocked);
        vipCarpet.onUnlocked.Add(OnVipCarpetUnlocked);
    }
}
