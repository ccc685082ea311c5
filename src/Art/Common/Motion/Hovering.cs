namespace Quenvar.Art;

/// <summary>Lets its object float about the place where it was put. Moves every frame while it is seen; set up by the models that fly.</summary>
public sealed class Hovering : Component
{
    /// <summary>Units up and down.</summary>
    public float BobHeight = 0.05f;

    /// <summary>Degrees to each side.</summary>
    public float TiltDegrees = 2;

    Vector3 _place;
    float _phaseRadians, _yawDegrees;

    protected override void OnCreate()
    {
        _place = Object.LocalPosition;
        _phaseRadians = Position.X * 1.3f + Position.Z;
        _yawDegrees = Object.LocalEulerAngles.Y;
    }

    protected override void OnFrame()
    {
        if (!Visibility.IsInSight(Position)) return;
        float seconds = (float)(Clock.GameTime % 3600), waveRadians = seconds * 2.3f + _phaseRadians;
        Object.LocalPosition = _place + new Vector3(0, MathF.Sin(waveRadians) * BobHeight, 0);
        Object.LocalEulerAngles = new(MathF.Sin(waveRadians * 0.7f) * TiltDegrees, _yawDegrees, MathF.Sin(waveRadians * 0.9f) * TiltDegrees);
    }
}
