using _Game.Scripts.Carpet;

namespace Quenvar.Carpet;

/// <summary>
/// Leads a player who waits for carpets back to the counter: carriers bring them to the stations, but without a cashier only he takes them in.
/// </summary>
public sealed class CounterReminder : Component
{
    const float PatienceSeconds = 8, ArrowHeight = 1;

    public CarpetCheckout checkout = null!;
    public CarpetTutorial tutorial = null!;
    public TutorialArrowController pointer = null!;

    /// <summary>The shop's stations.</summary>
    public List<CarpetStation> stations = [];

    float _secondsInVain;
    bool _isLeading;

    /// <summary>Whether a customer waits at the counter while there is nothing to clean.</summary>
    bool IsPlayerMissing => !checkout.hasCashier && !checkout.scalerZone.isZoneActivated && CarpetCheckout.FindCustomer()
        && !stations.Exists(static station => station.hasCarpet && station.WantedMachine != CarpetCleaningMachineType.None);

    protected override void OnFrame()
    {
        if (!tutorial.IsTutorialCompleted) return;
        _secondsInVain = IsPlayerMissing ? _secondsInVain + Clock.Delta : 0;
        bool isNeeded = _secondsInVain > PatienceSeconds;
        if (isNeeded == _isLeading || (isNeeded && pointer.IsPlayerLed)) return;
        _isLeading = isNeeded;
        if (isNeeded) pointer.Lead(checkout.scalerZone.Object, ArrowHeight);
        else pointer.StopActiveTutorial();
    }
}
