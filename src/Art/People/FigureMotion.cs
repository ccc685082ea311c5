namespace Quenvar.Art;

/// <summary>How a figure really moves, measured from where it stands in each frame. Its steps, leans and springs follow from that.</summary>
public sealed class FigureMotion
{
    /// <summary>Units a second: who gets further was put somewhere else.</summary>
    const float TopSpeed = 20;

    /// <summary>
    /// Seconds of standing after which a figure turns to the camera, and how far to the side, in radians, the camera may be for that.
    /// </summary>
    const float GazeDelay = 0.4f, MaxGazeRadians = 2.3f;

    Vector3 _lastPlace, _velocity;
    float _lastYawRadians, _squashSpeed;
    Vector2 _swaySpeed;
    bool _isNew = true;

    /// <summary>Seconds lived; begins anywhere, so that a crowd does not breathe as one.</summary>
    public float LivedSeconds { get; private set; } = GameRandom.Cosmetic.Float(0, 60);

    /// <summary>Seconds on one spot.</summary>
    public float StillSeconds { get; private set; }

    /// <summary>The share of a cycle of two steps that is done.</summary>
    public float CycleShare { get; private set; }

    public Gait Gait { get; private set; } = Gait.At(0);

    /// <summary>Direction of the travel, seen from the figure: right and forward.</summary>
    public Vector2 Direction { get; private set; } = Vector2.UnitY;

    /// <summary>Speed of the figure in body measures a second, smoothed.</summary>
    public float Speed { get; private set; }

    /// <summary>How far the figure leans into a turn, and forwards as it speeds up.</summary>
    public Vector2 LeanRadians { get; private set; }

    /// <summary>Above 0 the figure is pressed flat, below it is stretched.</summary>
    public float Squash { get; private set; }

    /// <summary>How far to the side the camera is, in radians, as soon as the figure has time to look there.</summary>
    public float GazeRadians { get; private set; }

    /// <summary>How far a carried load swings to the right and forwards.</summary>
    public Vector2 Sway { get; private set; }

    /// <summary>Forgets where it was: for a figure that is switched on at another place.</summary>
    public void Restart()
    {
        _isNew = true;
        StillSeconds = 0;
        Speed = 0;
        Gait = Gait.At(0);
        LeanRadians = default;
        Squash = 0;
        GazeRadians = 0;
        Sway = default;
        _velocity = default;
        _swaySpeed = default;
        _squashSpeed = 0;
    }

    public void Advance(Vector3 position, Vector3 forward, float scale, float delta)
    {
        if (delta <= 0 || scale <= 0) return; // what pops up begins at nothing
        LivedSeconds += delta;
        float yawRadians = MathF.Atan2(forward.X, forward.Z), turnedRadians = MathF.IEEERemainder(yawRadians - _lastYawRadians, MathF.Tau);
        var moved = (position - _lastPlace).Flat() / scale;
        _lastPlace = position;
        _lastYawRadians = yawRadians;
        if (_isNew || moved.Length() > TopSpeed * delta)
        {
            moved = default;
            turnedRadians = 0;
            _isNew = false;
        }

        var right = new Vector3(forward.Z, 0, -forward.X);
        var local = new Vector2(Vector3.Dot(moved, right), Vector3.Dot(moved, forward.Flat()));
        float distance = local.Length(), follow = 1 - MathF.Exp(-delta * 14);
        Speed += (distance / delta - Speed) * follow;
        StillSeconds = distance > 0.001f ? 0 : StillSeconds + delta;
        if (distance > 0.0001f) Direction = Vector2.Normalize(Vector2.Lerp(Direction, local / distance, follow) + new Vector2(0, 1e-4f));
        Gait = Gait.At(Speed);
        CycleShare = (CycleShare + distance / Gait.CycleLength) % 1;
        GazeRadians += ((StillSeconds > GazeDelay ? FindRadiansToCamera(yawRadians) : 0) - GazeRadians) * (1 - MathF.Exp(-delta * 5));
        UpdateSprings(moved / delta, forward, right, turnedRadians / delta, delta);
    }

    static float FindRadiansToCamera(float yawRadians)
    {
        var back = ViewPoint.Current.Rotation.Rotate(-Vector3.UnitZ);
        float asideRadians = MathF.IEEERemainder(MathF.Atan2(back.X, back.Z) - yawRadians, MathF.Tau);
        return MathF.Abs(asideRadians) < MaxGazeRadians ? asideRadians : 0;
    }

    void UpdateSprings(Vector3 velocity, Vector3 forward, Vector3 right, float turnRadiansPerSecond, float delta)
    {
        delta = MathF.Min(delta, 1 / 30f);
        var change = velocity - _velocity;
        _velocity = velocity;
        var push = new Vector2(Vector3.Dot(change, right), Vector3.Dot(change, forward));
        var lean = new Vector2(Math.Clamp(turnRadiansPerSecond * Speed * 0.012f, -0.2f, 0.2f), Math.Clamp(push.Y / delta * 0.012f, -0.16f, 0.16f));
        LeanRadians += (lean - LeanRadians) * (1 - MathF.Exp(-delta * 9));

        _squashSpeed += push.Length() * 0.22f - (Squash * 260 + _squashSpeed * 15) * delta;
        Squash = Math.Clamp(Squash + _squashSpeed * delta, -0.07f, 0.09f);

        _swaySpeed -= push * 0.16f + (Sway * 90 + _swaySpeed * 8) * delta;
        _swaySpeed.X += MathF.Sin(CycleShare * MathF.Tau) * Speed * 0.3f * delta;
        Sway = Vector2.Clamp(Sway + _swaySpeed * delta, new(-0.08f), new(0.08f));
    }
}
