namespace _Game.Scripts;

/// <summary>A bottle that fills and then gives a diamond. Shown around an interruption.</summary>
public sealed class DetergentClaimPopup : DiamondPopup
{
    const float FillDelay = 0.55f, FillSeconds = 1.35f, RevealSeconds = 0.25f;

    public UiImage fillUi = null!;

    /// <summary>Text and button, revealed one after the other once the bottle is full.</summary>
    public SceneObject text = null!, button = null!;

    public override void Show()
    {
        if (state == State.Showing) return;
        base.Show();
        fillUi.FillTo(1, FillSeconds).Delay(FillDelay).OnComplete(() => Reveal(text, () => Reveal(button)));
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
