/*
 * Keeps the ticket counter out of sight under the default interface type until the first tickets
 * arrive, then reveals it once. OnEnable hides the container, and each change of the currency runs
 * InitFirstTime, where the saved flag IsTicketBought stops a second reveal.
 */
namespace _Game.Scripts;

/// <summary>The counter of the tickets. Comes with a little dance when the player gets the first ones.</summary>
public sealed class TicketUI : CurrencyUI
{
    const float GrowSeconds = 0.3f, TurnSeconds = 0.1f, TiltDegrees = 7.5f, GrownScale = 1.2f;

    /// <summary>Holds all that can be seen of the counter.</summary>
    public SceneObject container = null!;

    static bool IsHiddenAtFirst => LaundryRemoteConfig.Current.activeUIType == UIType.Default;

    public void InitFirstTime()
    {
        if (PersistManager.Instance.IsTicketBought || IdleInventory.TotalTicket <= 0) return;
        // Set even where the counter was visible all along, so a later change to the default type
        // neither hides it nor makes it dance.
        PersistManager.Instance.IsTicketBought = true;
        if (!IsHiddenAtFirst) return;
        container.Active = true;
        Animate();
    }

    public void Animate()
    {
        container.LocalScale = Vector3.Zero;
        // The middle swing covers 15 degrees, twice the others, hence the double time.
        Tweens.Sequence(container)
            .Append(container.ScaleTo(GrownScale, GrowSeconds))
            .Append(container.ScaleTo(1, GrowSeconds))
            .Append(container.LocalRotateTo(new Vector3(0, 0, -TiltDegrees), TurnSeconds))
            .Append(container.LocalRotateTo(new Vector3(0, 0, TiltDegrees), 2 * TurnSeconds))
            .Append(container.LocalRotateTo(Vector3.Zero, TurnSeconds));
    }

    protected override void OnEnable()
    {
        if (IsHiddenAtFirst && !PersistManager.Instance.IsTicketBought) container.Active = false;
    }

    protected override void OnCurrencyChanged()
    {
        CurrencyUIController.Instance.onTicketChanged.Raise();
        InitFirstTime();
    }
}
