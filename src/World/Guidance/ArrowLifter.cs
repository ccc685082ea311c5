namespace Quenvar.World;

/// <summary>Lifts a guide arrow over the head of a player who stands below it, as it would hide his face.</summary>
public sealed class ArrowLifter : Component
{
    const float NearDistance = 0.9f, HeadRoom = 1.1f, Speed = 6;

    public SceneObject player = null!, arrow = null!;

    protected override void OnLateFrame()
    {
        float height = (player.Position - Position).Flat().Length() < NearDistance ? HeadRoom : 0;
        arrow.LocalPosition = Vector3.UnitY * Numbers.MoveTowards(arrow.LocalPosition.Y, height, Speed * Clock.Delta);
    }
}
