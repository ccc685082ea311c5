namespace Quenvar.Game;

/// <summary>
/// The player's points that the service hasn't confirmed. They outlast the program and are sent one request after the other.
/// Owned by the tournament's manager, which opens it once it knows whether the player takes part.
/// </summary>
sealed class UnconfirmedPoints(TournamentManager manager)
{
    const int MillisecondsPerSecond = 1000;

    int _waitingPoints, _pointsUnderWay;

    /// <summary>Milliseconds from one request to the next.</summary>
    int _pauseMilliseconds;

    bool _isSending;

    /// <summary>Whether points are sent. Until then they wait.</summary>
    public bool IsOpen { get; private set; }

    /// <param name="takesPart">Whether the player takes part. If not, the points that he has earned meanwhile are lost.</param>
    public void Open(bool takesPart)
    {
        if (!takesPart) _waitingPoints = 0;
        _waitingPoints += Preferences.GetInt(TournamentManager.ScoreKey);
        SaveUnconfirmedPoints();
        _pauseMilliseconds = LaundryRemoteConfig.Current.tournamentSubmitScoreApiRequestFrequency * MillisecondsPerSecond;
        IsOpen = true;
        if (takesPart && !manager.IsTournamentEnded) StartSending();
    }

    public void Add(int points)
    {
        _waitingPoints += points;
        if (!IsOpen) return;
        SaveUnconfirmedPoints();
        PendingSaves.Add(Preferences.Flush);
        StartSending();
    }

    void StartSending()
    {
        if (_isSending || _waitingPoints == 0) return;
        _isSending = true;
        MainThread.StartUnawaited(SendAll);
    }

    /// <summary>Sends the waiting points. Each request takes all that have come together, until none are left.</summary>
    async Task SendAll()
    {
        try
        {
            do await Send();
            while (manager && _waitingPoints > 0);
        }
        finally { _isSending = false; }
    }

    async Task Send()
    {
        Preferences.Flush();
        (_pointsUnderWay, _waitingPoints) = (_waitingPoints, 0);
        bool isConfirmed = false;
        try { isConfirmed = await TournamentAPI.SubmitScore(_pointsUnderWay, ScoreType.Add); }
        catch (Exception failure) { Log.Exception(failure, "Sending the points of the tournament"); }
        if (!isConfirmed) _waitingPoints += _pointsUnderWay;
        _pointsUnderWay = 0;
        SaveUnconfirmedPoints();
        Preferences.Flush();
        await Clock.DelayReal(_pauseMilliseconds);
        if (isConfirmed && manager) TournamentReports.SendScore(_waitingPoints);
    }

    /// <summary>Saves the points that nobody has confirmed, so that they aren't lost if the program ends.</summary>
    void SaveUnconfirmedPoints() => Preferences.SetInt(TournamentManager.ScoreKey, _waitingPoints + _pointsUnderWay);
}
