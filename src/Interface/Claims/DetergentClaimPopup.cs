namespace _Game.Scripts;

/// <summary>A bottle that fills and then gives a diamond. Shown around an interruption; the claim is its only way out.</summary>
public sealed class DetergentClaimPopup : Popup
{
    const float FillDelay = 0.55f, FillSeconds = 1.35f, RevealSeconds = 0.25f;

    public UiImage fillUi = null!;

    /// <summary>Text and button, revealed one after the other once the bottle is full.</summary>
    public SceneObject text = null!, button = null!;

    /// <inheritdoc cref="ClaimPopup.diamondPos"/>
    public SceneObject diamondPos = null!;

    /// <inheritdoc cref="ClaimPopup.canvas"/>
    public UiCanvas canvas = null!;

    /// <inheritdoc cref="ClaimPopup.sendEvent"/>
    public bool sendEvent;

    readonly DiamondClaim _claim = new();

    public override void Show()
    {
        if (state == State.Showing) return;
        base.Show();
        _claim.Unlock();
        fillUi.FillTo(1, FillSeconds).Delay(FillDelay).OnComplete(() => Reveal(text, () => Reveal(button)));
    }

    public void Claim()
    {
        _claim.Grant(diamondPos, canvas);
        DiamondClaim.Report(ref sendEvent);
        Hide(MenuManager.Instance.DiamondFloater.totalDuration);
        GamePause.GoOn();
    }

    protected override void OnHide()
    {
        base.OnHide();
        Tweens.Kill(fillUi);
        Tweens.Kill(text);
        Tweens.Kill(button);
        text.Active = button.Active = false;
        fillUi.FillShare = 0;
    }

    static void Reveal(SceneObject part, Action? then = null)
    {
        part.Active = true;
        part.ScaleTo(1, RevealSeconds).From(Vector3.Zero).Ease(Ease.OutBack).OnComplete(() => then?.Invoke());
    }
}
