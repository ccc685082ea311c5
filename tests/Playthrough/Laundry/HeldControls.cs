namespace Quenvar.Playthrough;

/// <summary>Measures how long the player could do nothing at a time.</summary>
sealed class HeldControls
{
    double _free;

    /// <summary>In seconds of game time.</summary>
    public float Longest { get; private set; }

    /// <summary>Called once a frame.</summary>
    public void Look()
    {
        if (_free == 0 || InputManager.Instance.joystick!.Enabled) _free = Clock.GameTime;
        Longest = MathF.Max(Longest, (float)(Clock.GameTime - _free));
    }
}
