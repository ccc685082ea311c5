/*
 * Moves the visible drone apart from the Drone component, which holds the actual position.
 * ResolveDependencies comes first; after that either Hover or FollowDrone listens to the drone's
 * ticks, never both, and Show clears the old listener before a new one is added. Deactivate
 * removes both, shrinks the model and reports back when it is gone.
 */
namespace _Game.Scripts;

/// <summary>The drone as it is seen: how it sinks to its zone, bobs and hums. Part of the drone, on whose ticks it moves.</summary>
public sealed class DroneModel
{
    const float ScaleSeconds = 0.35f, StartHeight = 9, IdleHeight = 0.6f, IdleBobHeight = 0.65f, IdleCircleRadius = 0.1f, MaxSinkSpeed = 3,
        WorkHeight = 2.2f, FollowEasing = 5, DragScale = 0.98f, NegligibleDistance = 0.00001f;

    public ParticleEmitter zoneParticles = null!, particles = null!;
    public SceneObject droneTransform = null!;
    public SoundSource sound = null!;
    public Turning[] airScrews = [];

    /// <summary>How quickly and how far the drone bobs, and how quickly and how widely it circles meanwhile.</summary>
    public float frequency = 2, amplitude = 0.25f, radialSpeed = 1.3f, radialAmplitude = 0.25f;

    Drone _drone = null!;
    SceneObject _zoneTransform = null!;

    public SceneObject DroneTransform => droneTransform;

    static float Time => (float)Clock.GameTime;

    public void ResolveDependencies(Drone drone, SceneObject zoneTransform)
    {
        _drone = drone;
        _zoneTransform = zoneTransform;
        droneTransform.Active = false;
    }

    public void ActivateZoneIdle()
    {
        Show();
        droneTransform.ScaleTo(1, ScaleSeconds).From(Vector3.Zero).Ease(Ease.OutBack);
        droneTransform.Position = _zoneTransform.Position + new Vector3(0, StartHeight, 0);
        _drone.OnTick += Hover;
        zoneParticles.Play();
    }

    /// <summary>
    /// Harmless when the drone doesn't hover, as removing a handler that isn't there does nothing.
    /// Show and Deactivate rely on that.
    /// </summary>
    public void DeactivateZoneIdle()
    {
        _drone.OnTick -= Hover;
        zoneParticles.Stop();
    }

    public void Activate()
    {
        particles.Play();
        Show();
        droneTransform.LocalScale = Vector3.One;
        _drone.OnTick += FollowDrone;
        sound.Play();
    }

    public void Deactivate(Action onGone)
    {
        DeactivateZoneIdle();
        _drone.OnTick -= FollowDrone;
        particles.Stop();
        sound.Stop();
        Tweens.Kill(droneTransform);
        droneTransform.ScaleTo(0, ScaleSeconds).Ease(Ease.InBack).OnComplete(() =>
        {
            droneTransform.Active = false;
            onGone();
        });
    }

    /// <summary>
    /// Resets whatever ran before. Without removing the handlers, a second start would subscribe
    /// one twice and move the model twice a tick. The old tween ends before the model is switched
    /// on, so a shrink under way can't go on against the new scale.
    /// </summary>
    void Show()
    {
        Tweens.Kill(droneTransform);
        DeactivateZoneIdle();
        _drone.OnTick -= FollowDrone;
        droneTransform.Active = true;
        foreach (var screw in airScrews) screw.IsWorking = true;
    }

    void Hover()
    {
        var goal = _zoneTransform.Position with { Y = _drone.Position.Y } + GetSway(IdleCircleRadius, IdleHeight, IdleBobHeight);
        var offset = goal - droneTransform.Position;
        float distance = offset.Length();
        if (distance <= NegligibleDistance) return;
        // Sinks at a steady pace from afar and slows within 3 units: about 2.94 units a second at
        // a distance of 6, but 0.98 at a distance of 1.
        float speed = MathF.Min(distance, MaxSinkSpeed);
        droneTransform.Position += offset / distance * speed * Clock.Delta * DragScale;
    }

    void FollowDrone()
    {
        var goal = _drone.Position + GetSway(radialAmplitude, WorkHeight, amplitude);
        // Closes a share of the gap, about 10 % in a frame of 0.02 seconds, so the model trails
        // softly. The limit of 1 keeps a long frame from overshooting the goal.
        droneTransform.Position += (goal - droneTransform.Position) * MathF.Min(1, Clock.Delta * FollowEasing * DragScale);
    }

    /// <summary>Where the drone is just now on its small circle, on which it bobs up and down.</summary>
    Vector3 GetSway(float radius, float height, float bobHeight)
    {
        // Circle and bob have their own pace, about 4.8 and 3.1 seconds a round with the default
        // values, so the path doesn't look like a plain loop. At work the height runs from 1.95 to
        // 2.45 above the drone's position.
        var (sin, cos) = MathF.SinCos(Time * radialSpeed);
        return new(radius * cos, height + bobHeight * MathF.Sin(Time * frequency), radius * sin);
    }
}
