namespace Quenvar.Playthrough;

/// <summary>Measures how long the player could do nothing at a time.</summary>
sealed class HeldControlsWatch
{
    double _lastFreeTime;

    /// <summary>In seconds of game time.</summary>
    public float LongestSeconds { get; private set; }

    /// <summary>Called once a frame.</summary>
    public void Update()
    {
        if (_lastFreeTime == 0 || InputManager.Instance.joystick!.Enabled) _lastFreeTime = Clock.GameTime;
        LongestSeconds = MathF.Max(LongestSeconds, (float)(Clock.GameTime - _lastFreeTime));
    }
}
