using PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;

namespace Quenvar.Town;

/// <summary>
/// Lays out the money that lies about when the scene begins, and remembers when each place may have some again. A pile that comes only once
/// appears last. What is taken during a visit comes back at a later one.
/// </summary>
public abstract class LooseMoneySpawner : Component, ISaveData
{
    const float SpawnPause = 0.1f;

    public OneTimeMoneyPrize laundryMoneyPrize = null!;
    public List<PickableResItemSlot> items = [];
    public MapProgressionHandler progress = null!;

    /// <summary>When each place may show money again, by the number of the place.</summary>
    Dictionary<int, DateTime> _returnTimes = [];

    public abstract string DataKey { get; }

    /// <summary>The business that the player must have opened before money lies about.</summary>
    protected abstract SceneType BusinessScene { get; }

    static TimeSpan CoolDown => TimeSpan.FromMinutes(LaundryRemoteConfig.Current.sceneSelectionMoneySpawnCoolDown);

    /// <summary>Lays out the money that may lie about by now.</summary>
    public void SpawnMoneys() => StartRoutine(LayOut());

    public void OnItemPicked(int key)
    {
        _returnTimes[key] = Clock.Now + CoolDown;
        SaveData();
    }

    public void LoadData() => _returnTimes = Load();

    public void SaveData() => Save(_returnTimes);

    protected abstract Dictionary<int, DateTime> Load();

    protected abstract void Save(Dictionary<int, DateTime> times);

    protected override void OnCreate()
    {
        laundryMoneyPrize.Resolve();
        for (int i = 0; i < items.Count; i++)
        {
            items[i].key = i;
            items[i].onItemPickedFromSlot += OnItemPicked;
        }
        laundryMoneyPrize.Object.Active = false;
        LoadData();
        if (progress.MapProgressionDictionary.GetValueOrDefault(BusinessScene) is { IsUnlocked: true }) SpawnMoneys();
    }

    IEnumerator LayOut()
    {
        var pause = Wait.Seconds(SpawnPause);
        foreach (var slot in items)
        {
            if (!_returnTimes.TryGetValue(slot.key, out var end) || SavedWait.GetTimeLeft(end, CoolDown) == TimeSpan.Zero) slot.Spawn();
            yield return pause;
        }
        laundryMoneyPrize.TweenOpen();
    }
}
