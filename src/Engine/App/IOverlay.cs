namespace Quenvar.Engine;

/// <summary>
/// Something shown instead of the game, such as a full-screen advertisement. It lives on its own clock until it says that it is over.
/// </summary>
public interface IOverlay
{
    /// <summary>Lets real seconds pass for the overlay; false ends it.</summary>
    bool Advance(float seconds);
}
