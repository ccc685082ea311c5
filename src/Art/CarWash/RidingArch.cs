namespace Quenvar.Art.CarWash;

/// <summary>Keeps an arch of brushes beside its step. When the step goes back to the start for the next car, the arch glides there.</summary>
public sealed class RidingArch : Component
{
    const float MaxSpeed = 9;

    public SceneObject Step = null!;

    protected override void OnLateFrame()
    {
        var place = Object.LocalPosition;
        Object.LocalPosition = place with { Z = Numbers.MoveTowards(place.Z, Step.LocalPosition.Z, MaxSpeed * Clock.Delta) };
    }
}
