/*
 * Gives fixed answers whatever the script says; only the form goes through Reply, so its failure
 * comes on a later frame, or never while hanging.
 */
namespace Quenvar.Services;

/// <summary>Never applicable: the game collects nothing.</summary>
public sealed class SimulatedConsent(ServiceScript script) : SimulatedService(script), IConsent
{
    public bool IsApplicable => false;

    public bool AllowsAds => true;

    public bool AllowsPersonalAds => true;

    public bool AllowsAnalytics => true;

    public void ShowForm(Action<ServiceAnswer> closed) => Reply(() => closed(new(IsSuccess: false, "There is no form to fill in.")));
}
