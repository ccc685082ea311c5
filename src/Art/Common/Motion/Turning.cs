namespace Quenvar.Art;

/// <summary>
/// Turns its object about an axis: drums, brushes, coins. Its owner says whether it works; then it gets up speed, and runs out softly
/// afterwards. Moves each frame until it rests.
/// </summary>
public sealed class Turning : Component
{
    const float SpinUpSeconds = 1.2f;

    public Vector3 Axis = Vector3.UnitY;

    /// <summary>At full speed; below 0 it turns the other way.</summary>
    public float DegreesPerSecond = 120;

    float _speedShare, _turnDegrees;
    bool _isWorking;

    public bool IsWorking
    {
        get => _isWorking;
        set
        {
            _isWorking = value;
            if (value) Enabled = true;
        }
    }

    protected override void OnFrame()
    {
        _speedShare = Numbers.MoveTowards(_speedShare, _isWorking ? 1 : 0, Clock.Delta / SpinUpSeconds);
        _turnDegrees = Angles.Wrap(_turnDegrees + _speedShare * DegreesPerSecond * Clock.Delta);
        if (_speedShare == 0) Enabled = false;
        else if (Visibility.IsInSight(Position)) Object.LocalRotation = Quaternion.CreateFromAxisAngle(Axis, _turnDegrees * Angles.RadiansPerDegree);
    }
}
