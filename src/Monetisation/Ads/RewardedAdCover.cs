namespace Quenvar.Monetisation;

/// <summary>Lies over a button that asks for a rewarded ad while there is none, and says how long that takes. Looks every frame.</summary>
public sealed class RewardedAdCover : Component
{
    /// <summary>Lies over the button and takes the pointer, too.</summary>
    public SceneObject cover = null!;

    public UiButton button = null!;

    protected override void OnEnable() => Refresh();

    protected override void OnFrame() => Refresh();

    /// <summary>Covers the button while there is no rewarded ad. A button that is off for another reason says so itself.</summary>
    void Refresh() => cover.Active = button.IsInteractable && !AdsManager.Instance.IsRewardedAdsReady;
}
