namespace Nakama;

/// <summary>A page of competitions.</summary>
public sealed class TournamentList
{
    public string Cursor { get; set; } = "";
    public List<Tournament> Tournaments { get; set; } = [];
}
