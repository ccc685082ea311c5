namespace Quenvar.Game;

/// <summary>
/// The player's points that the service hasn't confirmed. They outlast the program and are sent one request after the other. Owned by the
/// tournament's manager, which opens it once it knows whether the player takes part.
/// </summary>
sealed class TournamentScore(TournamentManager manager)
{
    const int Second = 1000;

    int _waiting, _underway;

    /// <summary>Milliseconds from one request to the next.</summary>
    int _pause;

    bool _isSending;

    /// <summary>Whether points are sent. Until then they wait.</summary>
    public bool IsOpen { get; private set; }

    /// <param name="takesPart">Whether the player takes part. If not, the points that he has earned meanwhile are lost.</param>
    public void Open(bool takesPart)
    {
        if (!takesPart) _waiting = 0;
        _waiting += Preferences.GetInt(TournamentManager.ScoreKey);
        Keep();
        _pause = LaundryRemoteConfig.Current.tournamentSubmitScoreApiRequestFrequency * Second;
        IsOpen = true;
    }

    public void Add(int points)
    {
        _waiting += points;
        if (!IsOpen) return;
        Keep();
        PendingSaves.Add(Preferences.Flush);
        if (_isSending) return;
        _isSending = true;
        MainThread.Run(SendAll);
    }

    /// <summary>Sends the waiting points. Each request takes all that have come together, until none are left.</summary>
    async Task SendAll()
    {
        try
        {
            do await Send();
            while (manager && _waiting > 0);
        }
        finally { _isSending = false; }
    }

    async Task Send()
    {
        Preferences.Flush();
        (_underway, _waiting) = (_waiting, 0);
        bool isConfirmed = false;
        try { isConfirmed = await TournamentAPI.SubmitScore(_underway, ScoreType.Add); }
        catch (Exception failure) { Log.Exception(failure, "Sending the points of the tournament"); }
        if (!isConfirmed) _waiting += _underway;
        _underway = 0;
        Keep();
        Preferences.Flush();
        await Clock.DelayReal(_pause);
        if (isConfirmed && manager) TournamentReports.SendScore(_waiting);
    }

    /// <summary>Notes the points that nobody has confirmed, so that they aren't lost if the program ends.</summary>
    void Keep() => Preferences.SetInt(TournamentManager.ScoreKey, _waiting + _underway);
}
