namespace _Game.Scripts;

/// <summary>Where paying points in the laundry report points for the tournament. Without one they are worth nothing.</summary>
public sealed class ScoreCounter : Singleton<ScoreCounter>
{
    /// <summary>None where there are no tournaments.</summary>
    public TournamentManager? tournamentManager;

    bool _noTournament;

    /// <summary>What was passed on in this run.</summary>
    public int Passed { get; private set; }

    /// <summary>After the end of a tournament nothing counts for the rest of the run.</summary>
    public void AddScore(int score)
    {
        if (_noTournament) return;
        if (tournamentManager && !tournamentManager.IsTournamentEnded)
        {
            Passed += score;
            tournamentManager.AddScore(score);
        }
        else _noTournament = true;
    }
}
