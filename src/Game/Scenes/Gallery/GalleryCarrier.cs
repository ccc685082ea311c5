using PlovikStudio.ArcadeIdleSystem.Storages;
using Quenvar.Engine;

namespace Quenvar.Gallery;

/// <summary>Moves an item from one storage to another every now and then. The first one fills them all. Works every frame.</summary>
public sealed class GalleryCarrier : Component
{
    const float LeastPause = 0.3f, MostPause = 1, Flight = 0.35f;

    public List<Storage> Storages = [];
    public int Filled;

    float _wait;

    protected override void OnStart()
    {
        foreach (var storage in Storages)
            if (storage.items.Count == 0) storage.BuildStorage(Filled);
    }

    protected override void OnFrame()
    {
        _wait -= Clock.Delta;
        if (_wait > 0) return;
        _wait = Rng.Float(LeastPause, MostPause);
        Storage from = Storages[Rng.Int(0, Storages.Count)], to = Storages[Rng.Int(0, Storages.Count)];
        if (from != to && from.LastItem is var item && item && to.CanAccept(item)) to.TryAdd(from.TakeLastItem()!, Flight);
    }
}
