namespace Quenvar.Laundry;

/// <summary>
/// Opens a mystery box again that was paid for when the game or the visit ended before its prize
/// was taken. Sits on an object of the laundry that is always on.
/// </summary>
public sealed class MysteryBoxReopener : Component
{
    /// <summary>The popup in which the box is spun.</summary>
    public Popup popup = null!;

    /// <summary>The popup in which the next box is sold.</summary>
    public Popup offer = null!;

    protected override void OnStart()
    {
        if (!PersistManager.Instance.IsMysteryBoxPaid) return;
        offer.onWillShow += OpenInsteadOfOffer;
        StartRoutine(OpenAgain());
    }

    IEnumerator OpenAgain()
    {
        yield return Wait.Until(static () => QuietMoment.IsNowForNewcomers);
        if (PersistManager.Instance.IsMysteryBoxPaid) popup.Show();
    }

    /// <summary>Whoever asks for another box before that gets the paid one first, as only one at a time is remembered.</summary>
    void OpenInsteadOfOffer()
    {
        if (!PersistManager.Instance.IsMysteryBoxPaid) return;
        popup.Show();
        offer.Hide(delay: 0);
    }
}
