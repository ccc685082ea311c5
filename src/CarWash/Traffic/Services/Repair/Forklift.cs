namespace _Game.Scripts;

/// <summary>The platform on which a car is raised. Each stage that waits for it raises it, so more hands are faster.</summary>
public sealed class Forklift
{
    public SceneObject forklift = null!;
    public Vector3 initialLocalPos, liftedLocalPos;
    public float duration = 0.3f;

    float _passedSeconds;

    public bool IsLifted { get; private set; }

    public void Raise(float seconds)
    {
        Move(seconds);
        if (_passedSeconds >= duration) IsLifted = true;
    }

    /// <summary>Lowers the platform for so many seconds of work; true once it is down.</summary>
    public bool Descend(float seconds)
    {
        Move(-seconds);
        if (_passedSeconds > 0) return false;
        IsLifted = false;
        return true;
    }

    void Move(float seconds)
    {
        _passedSeconds = Math.Clamp(_passedSeconds + seconds, 0, duration);
        forklift.LocalPosition = Vector3.Lerp(initialLocalPos, liftedLocalPos, Eases.At(Ease.InOutSine, _passedSeconds / duration));
    }
}
