namespace Quenvar.Engine;

/// <summary>What a follower has just passed: a control point, or with none the end of its curve.</summary>
public readonly record struct SplineEvent(SplineFollower Follower, SceneObject? Point);

/// <summary>
/// Carries its object along a curve in every frame and stops at the end. Whoever puts it on a curve sets the listeners;
/// each hears a point once when it is passed, not when it is skipped by setting the distance.
/// </summary>
public sealed class SplineFollower : Component
{
    bool _hasEnded;

    /// <summary>The curve that carries the object; without one nothing moves.</summary>
    public Spline? Spline
    {
        get;
        set
        {
            field = value;
            _hasEnded = false;
        }
    }

    /// <summary>Place of the object, in world units from the start of the curve. Setting it moves the object at once.</summary>
    public float Distance
    {
        get;
        set
        {
            field = value;
            _hasEnded = false;
            if (IsActiveAndEnabled) Place();
        }
    }

    public float Speed { get; set; }

    /// <summary>Whether the object faces the way it goes.</summary>
    public bool FacesForward { get; set; } = true;

    public bool IsPlaying { get; private set; } = true;

    /// <summary>Speed in this moment: 0 while the follower is paused, switched off, without a curve or at the end.</summary>
    public float CurrentSpeed => IsActiveAndEnabled && IsPlaying && Spline && Distance < Spline.Length ? Speed : 0;

    public Action<SplineEvent>? OnPointPassed { get; set; }

    public Action<SplineEvent>? OnEndReached { get; set; }

    public void Play() => IsPlaying = true;

    public void Pause() => IsPlaying = false;

    protected override void OnFrame()
    {
        if (Spline && IsPlaying && Speed != 0) Move(Speed * Clock.Delta);
    }

    /// <summary>Moves the object from point to point, so that a listener who stops the follower or puts it elsewhere has the last word.</summary>
    void Move(float step)
    {
        Spline curve = Spline!;
        float at = Distance, goal = Math.Clamp(at + step, 0, curve.Length);
        for (int i = 0; i < curve.Points.Count && step > 0; i++)
        {
            float pointDistance = curve.DistanceOf(i);
            if (pointDistance <= at || pointDistance > goal) continue;
            Distance = pointDistance;
            OnPointPassed.Raise(new(this, curve.Points[i]));
            if (!IsActiveAndEnabled || !IsPlaying || Spline != curve || Distance != pointDistance) return;
        }
        if (goal != Distance) Distance = goal;
        else Place();
        if (step <= 0 || goal < curve.Length || _hasEnded) return;
        _hasEnded = true;
        OnEndReached.Raise(new(this, null));
    }

    void Place()
    {
        if (!Spline) return;
        Object.Position = Spline.PositionAt(Distance);
        if (FacesForward) Object.Rotation = Rotations.LookRotation(Spline.TangentAt(Distance), Object.Rotation);
    }
}
