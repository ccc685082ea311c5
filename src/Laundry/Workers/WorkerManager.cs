namespace _Game.Scripts;

/// <summary>
/// Brings the hired workers into the laundry: all of them when the scene starts, and each further one when the scene's channel reports a hire.
/// </summary>
public sealed class WorkerManager : Component
{
    public List<SceneObject> laundrySpawnPoints = [], shoeSpawnPoints = [];

    /// <summary>The rooms in which the workers work.</summary>
    public RoomController roomController = null!;

    /// <summary>Shows newly hired workers to the player. Without it they stay where they begin.</summary>
    public HirePresenter? presenter;

    /// <summary>The helper who is on offer, or at work for a while.</summary>
    public AISuperWorkerBrain? superWorker;

    readonly Dictionary<AIBrainType, SpawnDict> _spawnPoints = [];

    /// <summary>The worker who was hired last in this run.</summary>
    public SceneObject? LastSpawnedWorker { get; private set; }

    /// <summary>Handler for the economy's report of a hire.</summary>
    public void OnCharacterBuy(object? item)
    {
        if (item is not CharacterItem kind) return;
        OnWorkerBuy(kind);
        WorkerTeams.ReportFullTeams();
    }

    protected override void OnStart()
    {
        CharacterSpawner.Restart();
        _spawnPoints.Add(AIBrainType.Worker, new() { points = laundrySpawnPoints });
        _spawnPoints.Add(AIBrainType.ShoeWorker, new() { points = shoeSpawnPoints });
        foreach (var hired in IdleInventory.Instance.state.characterShopItems.Values)
            if (hired.Data is { } record && TryGetPoints(record.IdleItem, out var spawn))
                foreach (var point in spawn.TakeInTurn(hired.count)) Spawn(record.IdleItem, point);
        WorkerTeams.ReportFullTeams();
    }

    void OnWorkerBuy(CharacterItem kind)
    {
        if (!TryGetPoints(kind, out var spawn)) return;
        var worker = Spawn(kind, spawn.TakeNext());
        LastSpawnedWorker = worker.Object;
        if (presenter) presenter.Present(worker);
    }

    bool TryGetPoints(CharacterItem kind, out SpawnDict spawn)
    {
        spawn = null!;
        return kind is WorkerItem worker && _spawnPoints.TryGetValue(worker.role, out spawn!)
            && spawn.points.Count > 0 && CharacterSpawner.Templates.ContainsKey(kind);
    }

    AIWorkerBrain Spawn(CharacterItem kind, SceneObject point)
    {
        var worker = CharacterSpawner.CreateCharacter(kind, point, Object).Find<AIWorkerBrain>()!;
        worker.roomController = roomController;
        worker.StartWorking();
        return worker;
    }
}
