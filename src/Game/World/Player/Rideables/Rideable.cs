using System.Numerics;
using PlovikStudio.Managers;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Something the player can ride, as the scene sets it up. Grows and shrinks when it is shown and hidden.</summary>
public sealed class Rideable
{
    const float ShowTime = 0.35f;

    public SceneObject prop = null!;

    /// <summary>On the timer.</summary>
    public Picture? icon;

    /// <summary>Lifts the rider by the offset.</summary>
    public bool moveY;

    public float offset;

    public RewardOfferType type;

    /// <summary>The load hangs elsewhere while this is ridden.</summary>
    public RideableRewardedType rideableRewardedType;

    public void Show(bool isShown)
    {
        Tweens.Kill(prop);
        prop.Active = true;
        if (isShown) prop.ScaleTo(1, ShowTime).From(Vector3.Zero).Ease(Ease.OutBack).OnComplete(() => MoveLoad(rideableRewardedType));
        else
        {
            MoveLoad(RideableRewardedType.None);
            prop.ScaleTo(0, ShowTime).OnComplete(() => prop.Active = false);
        }
    }

    static void MoveLoad(RideableRewardedType ride)
    {
        var load = GameManager.Instance.PlayerCharacter.StackerRootController;
        load.rideableRewardedType = ride;
        load.UpdateRoot();
    }
}
