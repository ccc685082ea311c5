namespace Quenvar.Services;

/// <summary>A dialog of the native side. Its texts may come from a server.</summary>
public sealed record NativeDialog(string Title, string Text, string Button)
{
    /// <summary>Pages that can be opened from the dialog.</summary>
    public (string Text, string Address)[] Links { get; init; } = [];

    /// <summary>Whether there is no game behind the dialog, only a way out of the program.</summary>
    public bool QuitsGame { get; init; }

    /// <summary>Whether the game's page in its store can be opened from the dialog.</summary>
    public bool OffersStorePage { get; init; }
}
