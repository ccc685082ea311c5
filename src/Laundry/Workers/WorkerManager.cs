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
        SpawnNewcomer(kind);
        FullTeamGoals.ReportFullTeams();
    }

    protected override void OnStart()
    {
        CharacterSpawner.RestartNumbering();
        _spawnPoints.Add(AIBrainType.Worker, new() { points = laundrySpawnPoints });
        _spawnPoints.Add(AIBrainType.ShoeWorker, new() { points = shoeSpawnPoints });
        foreach (var hired in IdleInventory.Instance.state.characterShopItems.Values)
            if (hired.Data is { } record && TryGetPoints(record.IdleItem, out var spawnPoints))
                foreach (var point in spawnPoints.TakeInTurn(hired.count)) Spawn(record.IdleItem, point);
        FullTeamGoals.ReportFullTeams();
    }

    void SpawnNewcomer(CharacterItem kind)
    {
        if (!TryGetPoints(kind, out var spawnPoints)) return;
        var worker = Spawn(kind, spawnPoints.TakeNext());
        LastSpawnedWorker = worker.Object;
        if (presenter) presenter.PlaceBesidePlayer(worker);
    }

    bool TryGetPoints(CharacterItem kind, out SpawnDict spawnPoints)
    {
        spawnPoints = null!;
        return kind is WorkerItem worker && _spawnPoints.TryGetValue(worker.role, out spawnPoints!)
            && spawnPoints.points.Count > 0 && CharacterSpawner.Templates.ContainsKey(kind);
    }

    AIWorkerBrain Spawn(CharacterItem kind, SceneObject point)
    {
        var worker = CharacterSpawner.CreateCharacter(kind, point, Object).Find<AIWorkerBrain>()!;
        worker.roomController = roomController;
        worker.StartWorking();
        return worker;
    }
}
