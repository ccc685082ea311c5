namespace _Game.Scripts;

/// <summary>Money that lies about in one business, or before its house. Its times are kept among the activities.</summary>
public sealed class PickableSpawner : LooseMoneySpawner
{
    public SceneType sceneType;
    public string dataKey = "";

    public override string DataKey => dataKey;

    protected override SceneType BusinessScene => sceneType;

    SavedValue<Dictionary<int, DateTime>> SavedTimes => new(dataKey + "pickables", []);

    protected override Dictionary<int, DateTime> Load() => SavedTimes.Load();

    protected override void Save(Dictionary<int, DateTime> times) => SavedTimes.Save(times);
}
