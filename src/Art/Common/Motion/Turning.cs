namespace Quenvar.Art;

/// <summary>
/// Turns its object about an axis: drums, brushes, coins. Its owner says whether it works; then it gets up speed, and runs out softly
/// afterwards. Moves each frame until it rests.
/// </summary>
public sealed class Turning : Component
{
    const float Seconds = 1.2f;

    float _pace, _turn;
    bool _isWorking;

    public Vector3 Axis = Vector3.UnitY;

    /// <summary>Degrees a second.</summary>
    public float Speed = 120;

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
        _pace = Numbers.MoveTowards(_pace, _isWorking ? 1 : 0, Clock.Delta / Seconds);
        _turn = Angles.Wrap(_turn + _pace * Speed * Clock.Delta);
        if (_pace == 0) Enabled = false;
        else if (Visibility.Includes(Position)) Object.LocalRotation = Quaternion.CreateFromAxisAngle(Axis, _turn * Angles.ToRadians);
    }
}
