namespace _Game.Scripts;

/// <summary>Where paying points in the laundry report points for the tournament. Without one they are worth nothing.</summary>
public sealed class ScoreCounter : Singleton<ScoreCounter>
{
    /// <summary>Gets the points; null where there are no tournaments.</summary>
    public TournamentManager? tournamentManager;

    bool _isTournamentOver;

    /// <summary>Points that were passed on in this run.</summary>
    public int ForwardedPoints { get; private set; }

    /// <summary>Passes points on to the tournament. After its end nothing counts for the rest of the run.</summary>
    public void AddScore(int score)
    {
        if (_isTournamentOver) return;
        if (tournamentManager && !tournamentManager.IsTournamentEnded)
        {
            ForwardedPoints += score;
            tournamentManager.AddScore(score);
        }
        else _isTournamentOver = true;
    }
}
