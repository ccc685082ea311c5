namespace Quenvar.Art.Laundry;

/// <summary>
/// Carries clean, unfolded cloth the way it would go by itself: high up it hangs from a hook, swings with the ride and faces the player; on a table
/// or band it lies flat. Follows its garment at the end of each frame in which it is seen.
/// </summary>
public sealed class DrapedCloth : Component
{
    /// <summary>Below the first height cloth lies, above the second it hangs.</summary>
    const float LyingHeight = 1.1f, HangingHeight = 1.6f;

    /// <summary>How strongly speed bends hanging cloth back, in degrees for each unit a second, and how it swings home.</summary>
    const float DragScale = 7, Stiffness = 30, Damping = 3.5f, MaxSwingDegrees = 28;

    static readonly Quaternion HangingTurn = Angles.ToQuaternion(new(-8, 180, 0)),
        LyingTurn = Angles.ToQuaternion(new(-90, 180, 0)), HalfTurn = Angles.ToQuaternion(new(0, 180, 0));

    SceneObject _hanger = null!, _trolley = null!;
    Vector3 _lastPlace;
    float _swingDegrees, _swingDegreesPerSecond, _phaseRadians;

    public static MeshView Build(SceneObject look, MeshData cloth) => Scenes.Create("Cloth", look, made =>
    {
        var view = made.Show(cloth);
        made.Add<DrapedCloth>(drape =>
        {
            drape._hanger = made.Put(GarmentModels.Hanger, name: "Hanger");
            drape._trolley = look.Put(GarmentModels.Trolley, name: "Trolley");
        });
        return view;
    });

    protected override void OnEnable()
    {
        _lastPlace = Object.Parent!.Position;
        _swingDegrees = 0;
        _swingDegreesPerSecond = 0;
        _phaseRadians = (_lastPlace.X + _lastPlace.Z) * 3;
        Follow(_lastPlace);
    }

    protected override void OnLateFrame()
    {
        var at = Object.Parent!.Position;
        if (Visibility.IsInSight(at) && Clock.Delta > 0)
        {
            float pull = Math.Clamp((at.X - _lastPlace.X) / Clock.Delta * DragScale, -MaxSwingDegrees, MaxSwingDegrees),
                breeze = MathF.Sin((float)(Clock.GameTime % 1000) * 1.9f + _phaseRadians);
            float step = MathF.Min(Clock.Delta, 1 / 30f);
            _swingDegreesPerSecond += ((pull + breeze - _swingDegrees) * Stiffness - _swingDegreesPerSecond * Damping) * step;
            _swingDegrees += _swingDegreesPerSecond * step;
            Follow(at);
        }
        _lastPlace = at;
    }

    void Follow(Vector3 at)
    {
        float hangs = Math.Clamp((at.Y - LyingHeight) / (HangingHeight - LyingHeight), 0, 1);
        _hanger.Active = _trolley.Active = hangs > 0.3f;
        _trolley.Position = at;
        _trolley.Rotation = HalfTurn;
        var hung = Angles.ToQuaternion(new(0, 0, -_swingDegrees)) * HangingTurn;
        Object.Rotation = Rotations.Slerp(LyingTurn, hung, hangs);
        Object.Position = at - hangs
            * (GarmentModels.HookHeight * Vector3.Transform(Vector3.UnitY, Object.Rotation) + GarmentModels.ArmReach * Vector3.UnitX);
    }
}
