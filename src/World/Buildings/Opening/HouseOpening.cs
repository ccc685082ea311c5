namespace Quenvar.World;

/// <summary>How a closed house in town becomes an open one: what kept it shut flies off, what belongs to it comes out of the ground.</summary>
public static class HouseOpening
{
    public const float RiseSeconds = 1;

    const float MaxDelay = 0.5f, LiftHeight = 2, LiftSeconds = 0.25f, ShrinkSeconds = 0.35f, SunkHeight = -12;
    const int MaxTurnDegrees = 15;

    public static void FlyOff(SceneObject part) => Tweens.Sequence(part)
        .AppendPause(GameRandom.Cosmetic.Float(0, MaxDelay))
        .Append(part.MoveYTo(part.Position.Y + LiftHeight, LiftSeconds))
        .Append(part.ScaleTo(0, ShrinkSeconds).Ease(Ease.InBack))
        .Call(() => part.Active = false);

    public static void Rise(SceneObject part)
    {
        part.Active = true;
        var place = part.LocalPosition;
        var rotation = part.LocalRotation;
        float delay = GameRandom.Cosmetic.Float(0, MaxDelay);
        part.LocalPosition = place with { Y = SunkHeight };
        part.LocalEulerAngles = part.LocalEulerAngles with { Y = GameRandom.Cosmetic.Int(-MaxTurnDegrees, MaxTurnDegrees) };
        part.LocalRotateTo(rotation, RiseSeconds).Delay(delay);
        part.LocalMoveYTo(place.Y, RiseSeconds).Delay(delay).Ease(Ease.OutQuart);
    }
}
