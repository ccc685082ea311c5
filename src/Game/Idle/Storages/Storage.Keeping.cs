using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Items;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Storages;

// What stays while another scene is open.
public abstract partial class Storage
{
    /// <summary>The place at creation: while a building opens, it may stand elsewhere.</summary>
    protected string Key { get; private set; } = "";

    /// <summary>Items in the air count as landed.</summary>
    public virtual KeyValuePair<string, object?> SaveQuitData() => new(Key, items.Count + _arrivals.Count);

    public virtual void LoadQuitData()
    {
        if (TryGetSaved(out int count)) BuildStorage(count);
    }

    public virtual void Subscribe()
    {
        if (DataSaveManager.Instance) DataSaveManager.Instance.Subscribe(this);
    }

    public virtual void UnSubscribe()
    {
        if (DataSaveManager.Instance) DataSaveManager.Instance.UnSubscribe(this);
    }

    /// <summary>Fills it at once with the first accepted kind that isn't of special customers.</summary>
    public void BuildStorage(int buildCount)
    {
        if (buildCount <= 0 || FindRebuilt(out _) is not { } template) return;
        for (int i = 0; i < buildCount; i++) AddItemInstantly(Pool.Take(template, Object));
    }

    protected bool TryGetSaved(out int amount)
    {
        amount = 0;
        if (!DataSaveManager.Instance || !DataSaveManager.Instance.savingObjects.TryGetValue(Key, out object? saved)) return false;
        amount = saved as int? ?? 0;
        return amount > 0;
    }

    /// <summary>Only a piece tells whether its kind is of special customers.</summary>
    protected Template<ResourceItem>? FindRebuilt(out int value)
    {
        value = 0;
        foreach (var currency in currencies)
        {
            if (currency.template is not { } template) continue;
            var sample = Pool.Take(template, Object);
            bool isVip = sample.isVip;
            value = sample.value;
            Pool.Return(sample);
            if (!isVip) return template;
        }
        return null;
    }
}
