namespace _Game.Scripts;

/// <summary>Checks of the scene that is open.</summary>
public static class LaundryToolBar
{
    const string StorageLayer = "Storage";

    /// <summary>Logs storages whose trigger isn't found where triggers of storages are looked for.</summary>
    public static void FindCorruptStorages()
    {
        int layer = PhysicsLayers.GetOrAdd(StorageLayer);
        foreach (var storage in Scenes.FindAll<Storage>())
            if (storage.trigger && storage.trigger.Object.Layer != layer) Log.Error($"Corrupt Storage: {storage.Name}");
    }
}
