namespace _Game.Scripts;

public enum PetState { ReadyToThink, Waiting, ReadyToMove, Moving }

/// <summary>How fast a pet walks and turns before it has been told otherwise.</summary>
public readonly record struct Strap(float speed, float rotateSpeed);

/// <summary>
/// Lets a pet run after the player and, while he stands, stroll around him and rest in between. Thinks in every frame in which the pet is there.
/// </summary>
public sealed class PetBrain : Component
{
    const int MaxTries = 101, SightStepCount = 8;
    const float SlackDistance = 0.15f, SlowDownSeconds = 0.4f;

    /// <summary>Where the pet runs to, and where it stands in a new scene, as seen from the player.</summary>
    static readonly Vector3 HeelOffset = Vector3.UnitX, ArrivalOffset = new(1.5f, 0, 0);

    public PetState petState;
    public PlayerMovement player = null!;
    public PetMovementController petMovementController = null!;

    /// <summary>Inner and outer radius of the ring around the player in which the pet strolls.</summary>
    public Vector2 minMaxPlayerRadius = new(1.2f, 3);

    /// <summary>Shortest and longest rest of the pet, in seconds.</summary>
    public Vector2 minMaxIdleDuration = new(2, 5);

    public Strap strap = new(1.8f, 540);

    Routine? _rest;

    /// <summary>Brings the pet to the player's side when it is switched on, so that he finds one that he was given just now.</summary>
    protected override void OnEnable()
    {
        petState = PetState.ReadyToThink;
        petMovementController.onStop.Add(OnMovementStop);
        SceneManager.onSceneLoaded += OnSceneLoaded;
        PlaceBesidePlayer();
    }

    protected override void OnDisable()
    {
        petMovementController.onStop.Remove(OnMovementStop);
        SceneManager.onSceneLoaded -= OnSceneLoaded;
    }

    protected override void OnStart() => petMovementController.InitValues(strap.speed, strap.rotateSpeed);

    protected override void OnFrame()
    {
        Think();
        FollowPlayer();
    }

    void OnSceneLoaded(SceneType scene) => PlaceBesidePlayer();

    void PlaceBesidePlayer()
    {
        var owner = player.Object;
        var side = owner.Position + ArrivalOffset;
        petMovementController.agent.PlaceAt(Navigation.PathExists(owner.Position, side) ? side : owner.Position);
        Rotation = owner.Rotation;
    }

    void Think()
    {
        if (petState == PetState.ReadyToThink) _rest = StartRoutine(Rest());
        else if (petState == PetState.ReadyToMove && TryPickPosition(out var place))
        {
            petMovementController.SetWalk(true);
            petMovementController.Move(place);
            petState = PetState.Moving;
        }
    }

    IEnumerator Rest()
    {
        petState = PetState.Waiting;
        yield return Wait.Seconds(GameRandom.Cosmetic.Float(minMaxIdleDuration.X, minMaxIdleDuration.Y));
        petState = PetState.ReadyToMove;
    }

    void FollowPlayer()
    {
        if (player.IsMoving)
        {
            if (petState == PetState.Waiting) StopRoutine(_rest);
            // Something may have been built between the pet and the player.
            if (!petMovementController.CanReachArea(player.Position)) PlaceBesidePlayer();
            petMovementController.SetWalk(false);
            petMovementController.Move(player.Position + HeelOffset);
            petState = PetState.Moving;
        }
        else if (petState == PetState.Moving && petMovementController.isRunning && TryPickPosition(out var place))
        {
            petMovementController.Move(place);
            petMovementController.DecreaseSpeedSlowly(SlowDownSeconds);
        }
    }

    /// <summary>
    /// Finds a place in the ring around the player that the pet can reach,
    /// with nothing between it and the player: a stroll doesn't lead round the house.
    /// </summary>
    bool TryPickPosition(out Vector3 place)
    {
        var middle = player.Position;
        for (int i = 0; i < MaxTries; i++)
        {
            var offset = (GameRandom.Cosmetic.InUnitSphere() * minMaxPlayerRadius.Y).Flat();
            place = middle + offset;
            bool isOnRing = offset.Length() >= minMaxPlayerRadius.X;
            if (isOnRing && petMovementController.CanReachArea(place) && IsWayOpen(middle, place)) return true;
        }
        place = default;
        return false;
    }

    static bool IsWayOpen(Vector3 from, Vector3 to)
    {
        for (int i = 1; i < SightStepCount; i++)
            if (Navigation.FindGround(Vector3.Lerp(from, to, i / (float)SightStepCount), SlackDistance) is null) return false;
        return true;
    }

    void OnMovementStop()
    {
        if (petState == PetState.Moving) petState = PetState.ReadyToThink;
    }
}
