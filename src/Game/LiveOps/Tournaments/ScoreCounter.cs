namespace _Game.Scripts;

/// <summary>Where paying points in the laundry report points for the tournament. Without one they are worth nothing.</summary>
public sealed class ScoreCounter : Singleton<ScoreCounter>
{
    /// <summary>Gets the points; null where there are no tournaments.</summary>
    public TournamentManager? tournamentManager;

    /// <summary>Points that were passed on in this run.</summary>
    public int ForwardedPoints { get; private set; }

    /// <summary>Passes points on to the tournament, until it is over.</summary>
    public void AddScore(int score)
    {
        if (!tournamentManager || tournamentManager.IsTournamentEnded) return;
        ForwardedPoints += score;
        tournamentManager.AddScore(score);
    }
}
