namespace Quenvar.Art;

/// <summary>Lets its object float about the place where it was put. Moves every frame while it is seen; set up by the models that fly.</summary>
public sealed class Hovering : Component
{
    /// <summary>Units up and down.</summary>
    public float Reach = 0.05f;

    /// <summary>Degrees to each side.</summary>
    public float Tilt = 2;

    Vector3 _place;
    float _phase, _yaw;

    protected override void OnCreate()
    {
        _place = Object.LocalPosition;
        _phase = Position.X * 1.3f + Position.Z;
        _yaw = Object.LocalEulerAngles.Y;
    }

    protected override void OnFrame()
    {
        if (!Visibility.Includes(Position)) return;
        float time = (float)(Clock.GameTime % 3600), wave = time * 2.3f + _phase;
        Object.LocalPosition = _place + new Vector3(0, MathF.Sin(wave) * Reach, 0);
        Object.LocalEulerAngles = new(MathF.Sin(wave * 0.7f) * Tilt, _yaw, MathF.Sin(wave * 0.9f) * Tilt);
    }
}
