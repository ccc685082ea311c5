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
