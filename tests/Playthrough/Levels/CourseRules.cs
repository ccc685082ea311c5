/*
 * Runs a course from the walker's side. Each frame it looks for the first touch and for the finish
 * line, and contacts with triggers lead to gates or soap. The count itself lives in
 * CollectibleManager; this component asks for changes there and redraws the sign when the
 * manager's event comes back. A run ends in one of two routines, Fall after death or Climb at the
 * finish, and each stops the movement, plays its scene and only then reports to the level.
 */
using Void = PlovikStudio.EventBroadcastSystem.Void;

namespace Quenvar.Playthrough;

/// <summary>
/// The rules of a course: soap is counted, gates change the count, each hazard costs a life, and half the count is the step that one reaches.
/// Sits on the walker and hears his contacts.
/// </summary>
sealed class CourseRules : Component, IGameEventListener<Void>
{
    const CollectibleItem.Type SoapType = CollectibleItem.Type.CollectibleType1;
    /// <summary>
    /// The finish is at 47.2, slightly before the end of the floor, so the first hop starts from
    /// firm ground.
    /// </summary>
    const float FallSeconds = 1.1f, CheerSeconds = 1.5f, HopHeight = 0.9f, FinishZ = CoursePlan.Length - 0.8f;

    public const int Lives = 3;

    /// <summary>
    /// CourseWalker fills in the other references, but level and platform must be set by whoever
    /// builds the level, before the first frame reads them.
    /// </summary>
    public Level level = null!;
    public PlayerMovement movement = null!;
    public HighScorePlatform platform = null!;
    public UnitHealth health = null!;
    public Figure figure = null!;
    public UiText soapText = null!;
    public ParticleEmitter bubbles = null!;

    /// <summary>
    /// Gates that no longer count: those taken and their neighbours.
    /// </summary>
    readonly HashSet<Door> _spentGates = [];

    /// <summary>The step on which he landed at the end.</summary>
    public HighScoreBlock? ReachedStep { get; private set; }

    static int SoapCount => (int)CollectibleManager.Instance.GetCollectibleType1Amount();

    /// <summary>The count has changed.</summary>
    void IGameEventListener<Void>.OnEventRaised(Void item)
    {
        // The event carries no value, so the count is read afresh.
        soapText.Text = $"{SoapCount}";
        // Soap picked up in quick succession would otherwise leave two tweens pulling at the same
        // scale.
        Tweens.Kill(soapText.Object);
        soapText.Object.ScaleTo(1, 0.35f).From(new Vector3(1.45f)).Ease(Ease.OutBack);
    }

    protected override void OnStart()
    {
        // Registered before the count is cleared, so that a change raised by the clearing reaches
        // the sign too. The clearing is needed because the manager's count isn't tied to this
        // walker.
        CollectibleManager.Instance.onCurrencyChange.RegisterListener(this);
        CollectibleManager.Instance.RemoveAmount(SoapCount, SoapType);
        health.damageEvent.Add(Flinch);
        health.deathEvent.Add(OnDeath);
    }

    /// <summary>
    /// The event belongs to the manager; left registered, it would go on calling a walker that is
    /// gone.
    /// </summary>
    protected override void OnDestroy() => CollectibleManager.Instance.onCurrencyChange.UnregisterListener(this);

    protected override void OnFrame()
    {
        // Keys never touch the screen.
        if (InputManager.Instance.IsJoystickMoving) level.OnFirstTouch();
        // Asking for Started is what keeps Climb from starting anew in each frame beyond the line,
        // so the level must leave that state once Climb has begun.
        if (level.state == Level.State.Started && Position.Z >= FinishZ) StartRoutine(Climb());
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (level.IsFinished) return;
        // The var pattern matches even when nothing was found; the test of gate after it decides.
        if (other.Find<Door>() is var gate && gate) TakeGate(gate);
        else if (other.Find<Collectible>()) PickUpSoap();
    }

    void Flinch()
    {
        if (level.IsFinished) return;
        SoundManager.Instance.PlaySound(SoundType.Slap);
        figure.Object.PunchScale(new(0, -0.4f, 0), 0.5f, 4);
    }

    void OnDeath()
    {
        if (!level.IsFinished) StartRoutine(Fall());
    }

    /// <summary>
    /// Only sound and bubbles. The count isn't touched here.
    /// </summary>
    void PickUpSoap()
    {
        bubbles.StartCount = 6;
        bubbles.Play();
        SoundManager.Instance.PlaySound(SoundType.BubblePop1);
    }

    /// <summary>Whoever touches two gates at once takes the first.</summary>
    void TakeGate(Door gate)
    {
        if (!_spentGates.Add(gate)) return;
        foreach (var other in gate.neighbourDoors)
        {
            _spentGates.Add(other);
            other.SetType(DoorType.Neutral);
        }
        // For Multiply and Divide the gate's value is the difference, otherwise it is the new
        // total. With 10 pieces, a value of 5 leads to 15, 5 and 5 in turn. Round takes halves to
        // the even number, so 2.5 becomes 2.
        int before = SoapCount, change = (int)MathF.Round(gate.CalculateValue(before));
        int after = Math.Max(0, gate.doorItem.operation switch
        {
            OperationType.Multiply => before + change,
            OperationType.Divide => before - change,
            _ => change,
        });
        // Split by direction so that neither call gets a negative amount; an unchanged count
        // removes 0.
        if (after > before) CollectibleManager.Instance.AddAmount(after - before, SoapType);
        else CollectibleManager.Instance.RemoveAmount(before - after, SoapType);
        bool isGain = gate.doorItem.type == DoorType.Positive;
        SoundManager.Instance.PlaySound(isGain ? SoundType.EarnReward : SoundType.Slap);
        bubbles.StartCount = isGain ? 30 : 8;
        bubbles.Play();
        gate.Object.PunchScale(new(0.12f, 0.25f, 0), 0.5f, 6);
        figure.Object.PunchScale(isGain ? new(0.25f) : new(-0.2f), 0.4f, 4);
        gate.objRenderer.Object.ScaleTo(new Vector3(1, 0, 1), 0.3f);
        gate.operationText.Object.Parent!.Active = false;
    }

    IEnumerator Fall()
    {
        movement.DeactivateMovement();
        LevelManager.Instance.StartCurrentLevelBeforeFail();
        figure.ClipPlayer.Trigger(FigureClips.Angry);
        // Thrown back by 1.6, but not behind 0.5: from Z = 1.5 he lands at 0.5 and not at -0.1.
        // The jump takes 0.4 seconds and is over before the wait ends.
        Object.JumpTo(Position with { Z = MathF.Max(0.5f, Position.Z - 1.6f) }, 0.8f, 0.4f);
        yield return Wait.Seconds(FallSeconds);
        level.OnLevelBeforeFail();
    }

    /// <summary>From step to step, up to the one that he has earned.</summary>
    IEnumerator Climb()
    {
        movement.DeactivateMovement();
        LevelManager.Instance.StartCurrentLevelBeforeSuccess();
        float score = SoapCount / 2f;
        var (goal, seconds) = platform.CalculateDestinationExact(Object, score);
        platform.StartAction(Object, score);
        Object.RotateTo(Vector3.Zero, 0.2f);
        // Relies on blocks being in climbing order, as FinishSteps adds them, and on a goal having
        // been found.
        foreach (var step in platform.blocks)
        {
            // The whole time is shared out among the steps: 2 seconds up to step 5 make 0.4 each.
            // No hop is shorter than 0.2, so a high climb can take longer than planned.
            yield return Object.JumpTo(step.Position, HopHeight, MathF.Max(0.2f, seconds / goal!.score)).Ease(Ease.Linear);
            if (step == goal) break;
        }
        // Must be set before the level reports success, since LevelPanels and LevelBot read it
        // then without a check for null.
        ReachedStep = goal;
        Object.RotateTo(new Vector3(0, 180, 0), 0.3f);
        figure.ClipPlayer.Trigger(FigureClips.Happy);
        SoundManager.Instance.PlaySound(SoundType.EarnReward);
        yield return Wait.Seconds(CheerSeconds);
        level.OnLevelBeforeSuccess();
    }
}
