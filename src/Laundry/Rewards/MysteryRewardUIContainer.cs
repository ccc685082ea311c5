namespace _Game.Scripts;

/// <summary>One place on the strip of the mystery box, and the card that lies on it now.</summary>
public sealed class MysteryRewardUIContainer : Component
{
    public MysteryRewardUI mysteryRewardUI = null!;

    public UiRect Rect => Find<UiRect>()!;

    protected override void OnEnable() => mysteryRewardUI.Object.Active = true;
}
