namespace Quenvar.Monetisation;

/// <summary>What stands about for a while goes when its time is over, but not before the eyes of somebody who walks up to it.</summary>
public static class StandingOffer
{
    /// <summary>As far as the sign of an offer notices anybody.</summary>
    public const float ReachDistance = 2.5f;

    /// <summary>Whether nobody is at an offer or could be on his way to it.</summary>
    public static bool IsLeftAlone(SceneObject offer)
    {
        var player = SceneController.Instance.PlayerBrain;
        return !player.IsMoving && Vector3.Distance(offer.Position, player.Character.Position) > ReachDistance;
    }
}
