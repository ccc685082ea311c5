namespace _Game.Scripts;

/// <summary>Shows what was won. Its popup wires the buttons and lets it grow and shrink.</summary>
public sealed class MysteryClaimPanel : Component
{
    public UiImage icon = null!;
    public UiText value = null!;

    /// <summary>Buttons for another spin and for the prize.</summary>
    public UiButton tryAgainButton = null!, claimButton = null!;

    public void Show(MysteryRewardUI won)
    {
        icon.Picture = won.icon.Picture;
        value.Text = won.valueText.Text;
        SetButtons(true);
        Object.LocalScale = Vector3.Zero;
        Object.Active = true;
    }

    public void SetButtons(bool isUsable) => tryAgainButton.IsInteractable = claimButton.IsInteractable = isUsable;

    protected override void OnDisable() => SetButtons(true);
}
