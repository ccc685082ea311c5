namespace _Game.Scripts;

/// <summary>Puts a worker back where he stood when the player left. Stands on the worker; the spawner numbers and restores him.</summary>
public sealed class WorkerPositionSaver : Component, ISaver
{
    public RoomType roomType;

    /// <summary>Number of the worker among those of his room.</summary>
    public int id;

    string Key => $"{roomType}{id}";

    public KeyValuePair<string, object?> SaveQuitData() => new(Key, Position);

    public void LoadQuitData()
    {
        if (!DataSaveManager.Instance.savingObjects.TryGetValue(Key, out var kept) || kept is not Vector3 place) return;
        var agent = Find<GroundAgent>();
        if (agent) agent.PlaceAt(place);
        else Position = place;
    }

    protected override void OnEnable() => DataSaveManager.Instance.Subscribe(this);

    protected override void OnDisable() => DataSaveManager.Instance.UnSubscribe(this);
}
