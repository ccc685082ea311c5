namespace _Game.Scripts;

/// <summary>Somebody who would like to be hired: walks up, looks at the player and waves. Sent by his offer, and hidden until then.</summary>
public sealed class HireMeWorker : CarWashPerson, IHasGreetingAbility
{
    const float ArrivalDistance = 1.2f, SlideSeconds = 0.5f, TurnEasing = 5, NegligibleDegrees = 0.3f;

    static readonly Wait StartWait = Wait.Seconds(0.1f);

    public GroundAgent navMeshAgent = null!;
    public SoundType onReachedSound;

    SceneObject _zoneTransform = null!;

    /// <summary>Raised when the worker has come to his place.</summary>
    public event Action? onReachedZone;

    public event Action<bool>? onGreetings;

    public override GroundAgent Agent => navMeshAgent;

    /// <summary>Puts the worker at his place at once, as he came on an earlier visit.</summary>
    public void SetToWaitingOnZone(SceneObject zone)
    {
        navMeshAgent.Enabled = false;
        Object.Active = true;
        Position = zone.Position;
        Greet();
    }

    public void MoveToZone(SceneObject start, SceneObject zone)
    {
        _zoneTransform = zone;
        Object.Active = true;
        NavmeshAgentMover = new();
        NavmeshAgentMover.ResolveDependencies(navMeshAgent, this, this);
        NavmeshAgentMover.OnReachedTarget += OnReachedZone;
        navMeshAgent.PlaceAt(start.Position);
        StartRoutine(Walk());
    }

    IEnumerator Walk()
    {
        yield return StartWait;
        NavmeshAgentMover.MoveTo(_zoneTransform, ArrivalDistance);
    }

    void OnReachedZone()
    {
        SoundManager.Instance.PlaySound(onReachedSound);
        this.MoveTo(_zoneTransform.Position, SlideSeconds);
        Greet();
        onReachedZone.Raise();
    }

    void Greet()
    {
        onGreetings.Raise(true);
        OnTick += TurnToViewer;
    }

    /// <summary>Turns the worker to whoever looks at the yard.</summary>
    void TurnToViewer()
    {
        Rotation = Quaternion.Lerp(Rotation, TowardsViewer, Clock.Delta * TurnEasing);
        if (Rotations.DegreesBetween(Rotation, TowardsViewer) < NegligibleDegrees) OnTick -= TurnToViewer;
    }
}
