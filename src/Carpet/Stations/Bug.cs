using Quenvar.Art.Carpet;

namespace _Game.Scripts;

/// <summary>A bug that walks from spot to spot on its carpet and looks around there. Its station says where to.</summary>
public sealed class Bug : Component, IBug
{
    const float TurnSeconds = 0.5f, MinWalkSeconds = 1, MaxWalkSeconds = 2, MaxRestSeconds = 10;

    /// <summary>Seconds for which a bug looks to one side.</summary>
    const float MinLookSeconds = 0.2f, MaxLookSeconds = 0.4f;

    /// <summary>The part of the bug that the vacuum touches.</summary>
    public Collider col = null!;

    public BugSpot currentBugSpot = null!;

    /// <summary>Looks of the bug, of which one shows.</summary>
    public BugView[] models = [];

    public event Action<Bug>? onVacuumed;

    /// <summary>Raised when the bug has arrived and looked around.</summary>
    public event Action<Bug, BugSpot>? onMovementComplete;

    Sequence _life;

    public bool MovementLock { get; set; }

    /// <summary>Sends the bug to a spot, after a rest of its own.</summary>
    public void Move(BugSpot target)
    {
        if (MovementLock) return;
        currentBugSpot = target;
        var offset = target.Position - Position;
        float seconds = GameRandom.Float(MinWalkSeconds, MaxWalkSeconds);
        _life = Tweens.Sequence(this).AppendPause(GameRandom.Float(0, MaxRestSeconds))
            .Call(() => ShowMoving(true))
            .Append(Object.RotateTo(Rotations.LookRotation(offset.Flat(), Rotation), TurnSeconds))
            .Append(Object.MoveTo(target.Position, seconds).Ease(Ease.InOutSine))
            .Call(() => HangOut(() => onMovementComplete.Raise(this, target)));
    }

    /// <summary>Lets the bug look to both sides, or only sit there.</summary>
    public void HangOut(Action completion)
    {
        ShowMoving(false);
        bool onlySits = GameRandom.Int(0, 3) == 0;
        if (onlySits)
        {
            _life = Tweens.Sequence(this).AppendPause(GameRandom.Float(3, 6)).Call(completion);
            return;
        }
        float start = Object.EulerAngles.Y;
        _life = Tweens.Sequence(this)
            .Append(Turn(45, 1)).AppendPause(GameRandom.Float(MinLookSeconds, MaxLookSeconds))
            .Append(Turn(-90, 2)).AppendPause(GameRandom.Float(MinLookSeconds, MaxLookSeconds))
            .Append(Turn(45, 2)).AppendPause(GameRandom.Float(1, 3)).Call(completion);

        Tween Turn(float degrees, float seconds) => Object.RotateTo(new Vector3(0, start + degrees, 0), seconds);
    }

    public void OnVacuumStarted()
    {
        MovementLock = true;
        KillTweens();
        col.Enabled = false;
    }

    public void OnVacuumEnd()
    {
        FeedbackManager.Instance.GenerateHaptic(HapticType.LightImpact);
        SoundManager.Instance.PlaySound(SoundType.VacuumPop);
        onVacuumed.Raise(this);
        Pool.Return(this);
    }

    protected override void OnCreate() => SceneManager.WhenLeft(_ => KillTweens());

    protected override void OnEnable()
    {
        MovementLock = false;
        col.Enabled = true;
        int shown = GameRandom.Cosmetic.Int(0, models.Length);
        for (int i = 0; i < models.Length; i++) models[i].Object.Active = i == shown;
    }

    protected override void OnDisable() => KillTweens();

    void KillTweens()
    {
        _life.Kill();
        Tweens.Kill(Object);
    }

    void ShowMoving(bool isMoving)
    {
        foreach (var model in models) model.IsMoving = isMoving;
    }
}
