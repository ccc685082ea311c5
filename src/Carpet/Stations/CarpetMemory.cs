using _Game.Scripts.Carpet;

namespace Quenvar.Carpet;

/// <summary>
/// Remembers all carpets of the shop while the player is elsewhere: those on stations as far as they were, all others on the counters. Lives in
/// the shop and works when that is left and when it has come back. Their owners come again, with empty hands.
/// </summary>
public sealed class CarpetMemory : Component, ISaver
{
    const string SaveKey = "carpets";

    public List<CarpetStation> stations = [];
    public CarpetCheckout checkout = null!;
    public CarpetPickUp pickUp = null!;

    /// <summary>The shop's tutorial, which begins anew with each visit until it is over, and so do its carpets.</summary>
    public CarpetTutorial tutorial = null!;

    public KeyValuePair<string, object?> SaveQuitData() => new(SaveKey, tutorial.IsTutorialCompleted
        ? new KeptCarpets([.. stations.Select(static station => station.ToKeptCarpet())], [.. FindRolled()])
        : null);

    public void LoadQuitData()
    {
        if (DataSaveManager.Instance.savingObjects.GetValueOrDefault(SaveKey) is not KeptCarpets kept) return;
        foreach (var (station, carpet) in stations.Zip(kept.OnStations))
        {
            if (carpet is null) continue;
            station.Restore(carpet);
            // Carpets are listed by the kind of their customers.
            ExpectOwner((CarpetCustomerType)Array.IndexOf(Currencies.DirtyCarpets, station.inputStorage.currencies[0]));
        }
        foreach (var (kind, isClean) in kept.Rolled)
        {
            ExpectOwner(kind);
            var counter = isClean ? pickUp.checkOutInputStorage : checkout.StorageOf(kind);
            var carpets = isClean ? Pieces.CleanCarpets : Pieces.DirtyCarpets;
            counter.AddItemInstantly(Pool.Take(carpets[(int)kind], counter.Object));
        }
    }

    protected override void OnEnable() => DataSaveManager.Instance.Subscribe(this);

    protected override void OnDisable() => DataSaveManager.Instance.UnSubscribe(this);

    static void ExpectOwner(CarpetCustomerType kind) => CarpetCustomerController.Instance.carpetCustomerDatas[kind].returningOwners++;

    /// <summary>
    /// Finds all rolled carpets: on counters, in the hands of staff and player, and in the air between them. What customers hold goes with them.
    /// </summary>
    IEnumerable<(CarpetCustomerType Kind, bool IsClean)> FindRolled()
    {
        var excludedPieces = new HashSet<ResourceItem>();
        foreach (var customer in Scenes.FindAll<CustomerStacker>()) excludedPieces.UnionWith(customer.allResItems);
        foreach (var station in Scenes.FindAll<CarpetHolder>())
            excludedPieces.UnionWith([.. station.inputStorage.items, .. station.outputStorage.items]);
        foreach (var piece in Scenes.FindAll<ResourceItem>())
        {
            bool isClean = Currencies.CleanCarpets.Contains(piece.currency);
            bool isCarpet = isClean || Currencies.DirtyCarpets.Contains(piece.currency);
            if (isCarpet && !excludedPieces.Contains(piece)) yield return (piece.carpetCustomerType, isClean);
        }
    }

    sealed record KeptCarpets(KeptCarpet?[] OnStations, (CarpetCustomerType Kind, bool IsClean)[] Rolled);
}
