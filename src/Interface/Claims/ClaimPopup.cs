namespace _Game.Scripts;

/// <summary>
/// A diamond as a small thank-you. Shown by whoever interrupted or missed the player; the claim is its only way out, as time may stand still.
/// </summary>
public class ClaimPopup : Popup
{
    public AnimatedButton button = null!;
    public UiText detailText = null!;

    /// <summary>Where the diamond sets out for its counter.</summary>
    public SceneObject diamondPos = null!;

    /// <summary>The canvas of the popup. Whoever shows it may raise it above other windows; a claim puts it back.</summary>
    public UiCanvas canvas = null!;

    /// <summary>The next claim is reported to analytics.</summary>
    public bool sendEvent;

    readonly DiamondClaim _claim = new();

    public event Action? onClaimed;

    public override void Show()
    {
        base.Show();
        _claim.Unlock();
    }

    public void Claim()
    {
        _claim.Grant(diamondPos, canvas);
        DiamondClaim.Report(ref sendEvent);
        Hide(MenuManager.Instance.DiamondFloater.totalDuration);
        GamePause.GoOn(); // somebody may have stopped time for the popup
        onClaimed.Raise();
    }
}
