namespace _Game.Scripts;

/// <summary>A tournament in the service's list; its times are local.</summary>
public sealed class TournamentModel
{
    public int id;
    public DateTime startTime;
    public DateTime endTime;
}
