namespace _Game.Scripts;

/// <summary>Something in a level's way that moves, turns or swings on its own. Its kind and model may change while it works.</summary>
public sealed class Obstacle : Component
{
    public enum Type { Fixed, Oscillation, Moving, Rotating, Both }

    /// <summary>Squared distance up to which two places are the same.</summary>
    const float SamePlaceDistanceSquared = 1e-10f;

    public Type type;
    public Ease easeType = Ease.Linear;

    /// <summary>Seconds that a move or a turn takes, or the number of swings each second.</summary>
    public float speed = 1;

    /// <summary>The part of the obstacle that moves.</summary>
    public SceneObject model = null!;

    public Moving moving = new();
    public Rotating rotating = new();
    public Oscillation oscillation = new();

    readonly Action _moveOn;
    SceneObject? _currentModel;
    Type _currentType;

    /// <summary>Where the model is going, in its parent's coordinates. The way begins at the parent.</summary>
    Vector3 _currentTargetPosition;

    public Obstacle() => _moveOn = MoveOn;

    protected override void OnStart() => Apply();

    protected override void OnFrame()
    {
        if (model != _currentModel || type != _currentType) Apply();
        if (type == Type.Oscillation) Swing();
    }

    protected override void OnDestroy()
    {
        if (_currentModel) Tweens.Kill(_currentModel);
    }

    void Apply()
    {
        if (_currentModel) Tweens.Kill(_currentModel);
        _currentModel = model;
        _currentType = type;
        if (!model) return;
        Tweens.Kill(model);
        if (type is Type.Moving or Type.Both) Move();
        if (type is Type.Rotating or Type.Both)
            model.LocalRotateTo(rotating.HalfTurnAngles, speed, makesFullTurns: true).Ease(easeType).Loops(Tween.EndlessLoops);
    }

    void Move() => model.LocalMoveTo(_currentTargetPosition, speed).Ease(easeType).OnComplete(_moveOn);

    void MoveOn()
    {
        var path = moving.waypoints;
        if (path.Count == 0) return;
        int reached = path.FindIndex(point => Vector3.DistanceSquared(point, _currentTargetPosition) < SamePlaceDistanceSquared);
        _currentTargetPosition = path[(reached + 1) % path.Count];
        Move();
    }

    void Swing()
    {
        float share = (float)((Math.Sin(Clock.GameTime * speed * Math.Tau) + 1) / 2);
        var angles = model.EulerAngles;
        model.EulerAngles = angles with { Z = Numbers.Lerp(oscillation.firstAngle, oscillation.lastAngle, Math.Clamp(share, 0, 1)) };
    }
}

/// <summary>The way of an obstacle, in its own coordinates, round and round.</summary>
public sealed class Moving
{
    public List<Vector3> waypoints = [];
}

/// <summary>The axis about which an obstacle turns. It starts anew after half a turn and should look the same then.</summary>
public sealed class Rotating
{
    public enum Angles { X, Y, Z }

    public Angles angles;

    internal Vector3 HalfTurnAngles => angles switch
    {
        Angles.X => new(180, 0, 0),
        Angles.Y => new(0, 180, 0),
        _ => new(0, 0, 180),
    };
}

/// <summary>How far an obstacle swings about the z axis, in degrees.</summary>
public sealed class Oscillation
{
    public float firstAngle, lastAngle;
}
