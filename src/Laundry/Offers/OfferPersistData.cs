namespace PlovikStudio.ArcadeIdleSystem.Data;

/// <summary>Whether a lasting offer was bought.</summary>
public sealed class OfferPersistData
{
    public bool unlocked;
}
