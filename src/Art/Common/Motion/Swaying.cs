namespace Quenvar.Art;

/// <summary>Rocks its object as a breeze does. Moves every frame while it is seen; set up by the models that carry leaves.</summary>
public sealed class Swaying : Component
{
    const float PaceScale = 1.3f;

    /// <summary>Degrees to each side.</summary>
    public float Tilt = 2;

    float _phase, _yaw;

    protected override void OnCreate()
    {
        _phase = Position.X * 1.7f + Position.Z * 0.9f;
        _yaw = Object.LocalEulerAngles.Y * Angles.ToRadians;
    }

    protected override void OnFrame()
    {
        if (!Visibility.Includes(Position)) return;
        float time = (float)(Clock.GameTime % 10000) * PaceScale + _phase;
        Object.LocalRotation = Quaternion.CreateFromYawPitchRoll(_yaw,
            MathF.Sin(time * 0.7f) * Tilt * 0.6f * Angles.ToRadians, MathF.Sin(time) * Tilt * Angles.ToRadians);
    }
}
