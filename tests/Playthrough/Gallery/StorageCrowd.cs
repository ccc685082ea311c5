using Quenvar.Art.Laundry;

namespace Quenvar.Playthrough;

/// <summary>Forty storages that hold two thousand garments, and sixty hands that move them about: what the flow of items costs.</summary>
static class StorageCrowd
{
    const int Storages = 40, Carriers = 60, ItemsEach = 50, Columns = 8;
    const float StorageGap = 4;

    public static IEnumerable<float> Build(LoadedScene scene)
    {
        LaundryRemoteConfig.Current = new();
        WalletSetup.Create(new());
        var storages = new List<Storage>();
        for (int i = 0; i < Storages; i++)
        {
            var host = Scenes.Create("Storage", build: made => made.LocalPosition = new(i % Columns * StorageGap, 0, i / Columns * StorageGap));
            storages.Add(StorageProps.Add<InputStorage>(
                host, WorkTableBuilder.Build(host, 3, 3, 0xFFC94D), Currencies.CleanCloth, ItemsEach * 2, new(2, 2)));
        }
        yield return 0.5f;
        Scenes.Create("Carriers", build: made =>
        {
            for (int i = 0; i < Carriers; i++)
                made.Add<RandomCarrier>(carrier =>
                {
                    carrier.Storages = storages;
                    carrier.ItemsPerStorage = ItemsEach;
                });
        });
    }
}

/// <summary>Moves an item from one storage to another every now and then. The first one fills them all. Works every frame.</summary>
sealed class RandomCarrier : Component
{
    const float MinPause = 0.3f, MaxPause = 1, FlightSeconds = 0.35f;

    public List<Storage> Storages = [];
    public int ItemsPerStorage;

    float _secondsLeft;

    protected override void OnStart()
    {
        foreach (var storage in Storages)
            if (storage.items.Count == 0) storage.BuildStorage(ItemsPerStorage);
    }

    protected override void OnFrame()
    {
        _secondsLeft -= Clock.Delta;
        if (_secondsLeft > 0) return;
        _secondsLeft = GameRandom.Float(MinPause, MaxPause);
        Storage from = Storages[GameRandom.Int(0, Storages.Count)], to = Storages[GameRandom.Int(0, Storages.Count)];
        if (from != to && from.LastItem is var item && item && to.CanAccept(item)) to.TryAdd(from.TakeLastItem()!, FlightSeconds);
    }
}
