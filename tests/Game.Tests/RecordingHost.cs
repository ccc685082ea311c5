namespace Quenvar.Tests;

/// <summary>Stands in for the desktop and records what the game asks of it.</summary>
sealed class RecordingHost : IHost
{
    /// <summary>Titles of messages.</summary>
    public List<string> ShownTitles { get; } = [];

    public List<Uri> OpenedAddresses { get; } = [];

    public bool HasQuit { get; private set; }

    public bool FillsScreen { get; set; }

    public string Clipboard { get; set; } = "";

    public void Open(Uri address) => OpenedAddresses.Add(address);

    public void Notify(string title, string text) => ShownTitles.Add(title);

    public void Quit() => HasQuit = true;
}
