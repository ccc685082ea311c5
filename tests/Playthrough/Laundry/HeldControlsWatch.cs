namespace Quenvar.Playthrough;

/// <summary>Measures how long the player could do nothing at a time.</summary>
sealed class HeldControlsWatch
{
    double _lastFreeTime;

    /// <summary>Longest game time for which the stick was held off.</summary>
    public float LongestSeconds { get; private set; }

    /// <summary>Called once a frame.</summary>
    public void Update()
    {
        if (_lastFreeTime == 0 || InputManager.Instance.joystick!.Enabled) _lastFreeTime = Clock.GameTime;
        LongestSeconds = MathF.Max(LongestSeconds, (float)(Clock.GameTime - _lastFreeTime));
    }
}
