namespace Quenvar.Art;

/// <summary>Rocks its object as a breeze does. Moves every frame while it is seen; set up by the models that carry leaves.</summary>
public sealed class Swaying : Component
{
    const float PaceScale = 1.3f;

    /// <summary>Degrees to each side.</summary>
    public float TiltDegrees = 2;

    float _phaseRadians, _yawRadians;

    protected override void OnCreate()
    {
        _phaseRadians = Position.X * 1.7f + Position.Z * 0.9f;
        _yawRadians = Object.LocalEulerAngles.Y * Angles.RadiansPerDegree;
    }

    protected override void OnFrame()
    {
        if (!Visibility.IsInSight(Position)) return;
        float waveRadians = (float)(Clock.GameTime % 10000) * PaceScale + _phaseRadians;
        float pitchRadians = MathF.Sin(waveRadians * 0.7f) * TiltDegrees * 0.6f * Angles.RadiansPerDegree;
        float rollRadians = MathF.Sin(waveRadians) * TiltDegrees * Angles.RadiansPerDegree;
        Object.LocalRotation = Quaternion.CreateFromYawPitchRoll(_yawRadians, pitchRadians, rollRadians);
    }
}
