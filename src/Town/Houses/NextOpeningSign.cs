namespace Quenvar.Town;

/// <summary>
/// Tells the town's billboard which house opens next: a still picture while it is locked, a moving one as soon as it is for sale. Stands on the
/// board, which has a channel for each house and none for the time after.
/// </summary>
public sealed class NextOpeningSign : Component
{
    public Billboard billboard = null!;
    public List<IBuilding> houses = [];
    public MapProgressionHandler progress = null!;

    protected override void OnStart()
    {
        foreach (var house in houses)
        {
            house.onSetAvailable.Add(Show);
            house.OnUnlocked.Add(Show);
        }
        progress.OnMapProgressionChanged += Show; // also raised for what is bought in the store
        Show();
    }

    protected override void OnDestroy() => progress.OnMapProgressionChanged -= Show;

    void Show()
    {
        int next = houses.FindIndex(static house => !house.IsUnlocked);
        bool isForSale = next >= 0 && houses[next].IsAvailable;
        billboard.SetData(new() { active = true, type = isForSale ? BillboardType.Video : BillboardType.Banner, channel = next + 1 });
    }
}
