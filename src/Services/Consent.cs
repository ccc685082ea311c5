namespace Quenvar.Services;

/// <summary>Whether players must be asked before data is used, and what they said.</summary>
public interface IConsent
{
    /// <summary>Whether there is a form for this player at all. Without one everything counts as allowed.</summary>
    bool IsApplicable { get; }

    bool AllowsAds { get; }

    bool AllowsPersonalAds { get; }

    bool AllowsAnalytics { get; }

    void ShowForm(Action<ServiceAnswer> closed);
}

/// <summary>Never applicable: the game collects nothing.</summary>
public sealed class SimulatedConsent(ServiceScript script) : SimulatedService(script), IConsent
{
    public bool IsApplicable => false;

    public bool AllowsAds => true;

    public bool AllowsPersonalAds => true;

    public bool AllowsAnalytics => true;

    public void ShowForm(Action<ServiceAnswer> closed) => Reply(() => closed(new(false, "There is no form to fill in.")));
}
