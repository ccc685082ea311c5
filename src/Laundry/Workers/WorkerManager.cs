using PlovikStudio.ArcadeIdleSystem.Utils;

namespace _Game.Scripts;

/// <summary>Where workers of one role begin.</summary>
public sealed class SpawnDict
{
    public List<SceneObject> points = [];
    public int lastPointIndex;

    public SceneObject GetSpawnPoint() => points[lastPointIndex];

    public SceneObject GetRandomSpawnPoint() => points[Rng.Int(0, points.Count)];
}

/// <summary>
/// Brings the hired workers into the laundry: all of them when the scene starts, and each further one when the scene's channel reports a hire.
/// Also says when a team is complete, which is a goal of the business.
/// </summary>
public sealed class WorkerManager : Component
{
    static readonly Dictionary<CharacterItem, LevelEndTypes> Goals = new()
    {
        [Characters.WorkerClean] = LevelEndTypes.LaundryCleanMaxWorkerBought,
        [Characters.WorkerDirty] = LevelEndTypes.LaundryDirtyMaxWorkerBought,
        [Characters.WorkerShoe] = LevelEndTypes.LaundryShoeMaxWorkerBought,
    };

    public List<SceneObject> laundrySpawnPoints = [], shoeSpawnPoints = [];

    /// <summary>Lets the newly hired appear where the player sees them, instead of at their points.</summary>
    public RaycastPositioner? positioner;

    /// <summary>On offer, or at work for a while.</summary>
    public AISuperWorkerBrain? superWorker;

    const float FocusSeconds = 3;
    const int Priority = 7;

    /// <summary>Of the camera that shows who comes.</summary>
    const float Distance = 12;

    readonly Dictionary<AIBrainType, SpawnDict> _spawnPoints = [];
    SceneObject? _followed;

    /// <summary>The last one hired in this run.</summary>
    public SceneObject? LastSpawnedWorker { get; private set; }

    /// <summary>Handler of the economy's report of a hire.</summary>
    public void OnCharacterBuy(object? item)
    {
        if (item is not CharacterItem kind) return;
        OnWorkerBuy(kind);
        ReportTeams();
    }

    protected override void OnEnable() => AdditionalWorkerHandler.onWorkersHired += ShowNewcomer;

    protected override void OnDisable() => AdditionalWorkerHandler.onWorkersHired -= ShowNewcomer;

    protected override void OnStart()
    {
        CharacterSpawner.Restart();
        _spawnPoints.Add(AIBrainType.Worker, new() { points = laundrySpawnPoints });
        _spawnPoints.Add(AIBrainType.ShoeWorker, new() { points = shoeSpawnPoints });
        foreach (var hired in IdleInventory.Instance.state.characterShopItems.Values)
        {
            if (hired.Data is not { } record || !TryGetPoints(record.IdleItem, out var spawn)) continue;
            int first = spawn.lastPointIndex > 0 ? spawn.lastPointIndex + 1 : 0;
            for (int i = 0; i < hired.count; i++)
            {
                spawn.lastPointIndex = first + i;
                Spawn(record.IdleItem, spawn.lastPointIndex < spawn.points.Count ? spawn.GetSpawnPoint() : spawn.GetRandomSpawnPoint());
            }
        }
        ReportTeams();
    }

    static void ReportTeams()
    {
        foreach (var kind in IdleInventory.Instance.idleReferences.workerShopItems)
            if (kind.IsReallyMax && Goals.TryGetValue(kind.item, out var goal)) GameEndController.Instance.SetComplete(goal);
    }

    void OnWorkerBuy(CharacterItem kind)
    {
        if (!TryGetPoints(kind, out var spawn)) return;
        spawn.lastPointIndex++;
        var point = spawn.lastPointIndex < spawn.points.Count ? spawn.GetSpawnPoint() : spawn.GetRandomSpawnPoint();
        if (spawn.lastPointIndex >= spawn.points.Count) spawn.lastPointIndex = 0;
        var worker = Spawn(kind, point);
        LastSpawnedWorker = worker.Object;
        if (positioner) Present(worker, positioner);
    }

    static void Present(AIWorkerBrain worker, RaycastPositioner positioner)
    {
        var player = GameManager.Instance.PlayerRootTransform;
        positioner.TryPositioningAroundNoOverlap(player, (isFound, spot) =>
        {
            if (isFound && Nav.PathExists(player.Position, spot)) worker.Agent.PlaceAt(spot);
        });
    }

    /// <summary>The first who came with a pack, or a new one if he is gone.</summary>
    void ShowNewcomer()
    {
        if (!_followed) _followed = LastSpawnedWorker;
        if (!_followed) return;
        var view = CameraHandler.Current.GetSampleCamera(_followed);
        view.FollowOffset = new Vector3(0, 1, 0) - view.Object.Forward * Distance;
        CameraHandler.Current.ShowObject(view, FocusSeconds, Priority, () => Scenes.Destroy(view.Object));
    }

    bool TryGetPoints(CharacterItem kind, out SpawnDict spawn)
    {
        spawn = null!;
        return kind is WorkerItem worker && _spawnPoints.TryGetValue(worker.role, out spawn!)
            && spawn.points.Count > 0 && kind.characterTemplate is not null;
    }

    AIWorkerBrain Spawn(CharacterItem kind, SceneObject point)
    {
        var worker = CharacterSpawner.CreateCharacter(kind, point, Object).Find<AIWorkerBrain>()!;
        worker.StartWorking();
        return worker;
    }
}
