namespace _Game.Scripts;

/// <summary>
/// Shows what was won. Its popup wires the buttons and lets it grow and shrink. Looks every frame whether there is an ad for another spin.
/// </summary>
public sealed class MysteryClaimPanel : Component
{
    public UiImage icon = null!;
    public UiText value = null!;

    /// <summary>Buttons for another spin, which is only there when there is an ad for one, and for the prize.</summary>
    public UiButton tryAgainButton = null!, claimButton = null!;

    /// <summary>Heights of the panel without and with the button for another spin.</summary>
    public (float Without, float With) heights;

    bool _isUsable = true;

    /// <summary>Whether there was an ad for another spin when the panel came. Nothing moves under the player's pointer later.</summary>
    bool _offersSpin;

    public void Show(MysteryRewardUI won)
    {
        icon.Picture = won.icon.Picture;
        value.Text = won.valueText.Text;
        _offersSpin = AdsManager.Instance.CanReward;
        Object.Find<UiRect>()!.Height = _offersSpin ? heights.With : heights.Without;
        SetButtons(true);
        Object.LocalScale = Vector3.Zero;
        Object.Active = true;
    }

    public void SetButtons(bool isUsable)
    {
        _isUsable = isUsable;
        claimButton.IsInteractable = isUsable;
        ShowAdReadiness();
    }

    protected override void OnDisable() => SetButtons(true);

    protected override void OnFrame() => ShowAdReadiness();

    void ShowAdReadiness()
    {
        bool isReady = _offersSpin && AdsManager.Instance.CanReward;
        tryAgainButton.Object.Active = isReady;
        tryAgainButton.IsInteractable = _isUsable && isReady;
    }
}
