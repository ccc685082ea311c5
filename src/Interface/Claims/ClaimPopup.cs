namespace _Game.Scripts;

/// <summary>Gives a diamond to whoever was interrupted or missed.</summary>
public class ClaimPopup : DiamondPopup
{
    public AnimatedButton button = null!;
    public UiText detailText = null!;
}
