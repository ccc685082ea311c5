namespace Quenvar.Idle;

/// <summary>
/// What a storage gets back when its scene is loaded again. Made at the storage's creation: while a building opens, it may stand elsewhere.
/// </summary>
public sealed class StorageMemory(Storage storage)
{
    public string Key { get; } = DataSaveManager.KeyAt(storage.Position);

    public bool TryGetAmount(out int amount)
    {
        amount = 0;
        if (!DataSaveManager.Instance.savingObjects.TryGetValue(Key, out object? saved)) return false;
        amount = saved as int? ?? 0;
        return amount > 0;
    }

    /// <summary>The first accepted kind that isn't of VIPs, and what a piece of it is worth. Only a piece tells that.</summary>
    public Template<ResourceItem>? FindRebuiltTemplate(out int value)
    {
        value = 0;
        foreach (var currency in storage.currencies)
        {
            if (currency.template is not { } template) continue;
            var sample = Pool.Take(template, storage.Object);
            bool isVip = sample.isVip;
            value = sample.value;
            Pool.Return(sample);
            if (!isVip) return template;
        }
        return null;
    }
}
