namespace _Game.Scripts;

/// <summary>The laundry's money that lies about between the houses. Its times have a record of their own.</summary>
public sealed class LaundryPickableMoneys : LooseMoneySpawner
{
    const string Key = "map_monies";

    public override string DataKey => Key;

    protected override SceneType BusinessScene => SceneType.Laundry;

    protected override Dictionary<int, DateTime> Load() => SaveStore.LoadSafely(Key, Key, new Dictionary<int, DateTime>());

    protected override void Save(Dictionary<int, DateTime> times)
    {
        try
        {
            SavedRecords.Save(Key, times);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Exception(failure, "Saving which money was picked up");
        }
    }
}
