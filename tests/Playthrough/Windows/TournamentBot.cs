namespace Quenvar.Playthrough;

/// <summary>Plays the laundry, joins the tournament when it is offered, looks at the board, plays on and comes back to it for the rest.</summary>
/// <param name="hasLearnt">Knows the laundry already, so that the tournament comes at once.</param>
/// <param name="goesDown">The service is gone once he has joined.</param>
sealed class TournamentBot(bool hasLearnt = false, bool goesDown = false) : Bot
{
    const string PlayerName = "Bub blé";
    const float ReadSeconds = 2, WatchSeconds = 12, PlayedMinutes = 5;

    readonly LaundryBot _worker = new(note: static (_, _) => { });
    IEnumerator? _steps;
    Task<UserRankModel>? _rankRequest;
    RankModel? _row;
    double _nextStepTime;
    int _pointsBefore;

    public override IEnumerable<(string Name, float Value)> Figures =>
        [("rank", _row?.rank ?? 0), ("points_earned", ScoreCounter.Instance.ForwardedPoints - _pointsBefore), ("points_confirmed", _row?.score ?? 0)];

    public override void Play(PlayerHands hands)
    {
        if (!SceneController.Instance || hands.IsTapping || Clock.RealTime < _nextStepTime) return;
        if ((_steps ??= Steps(hands)).MoveNext() && _steps.Current is float pause) _nextStepTime = Clock.RealTime + pause;
    }

    IEnumerator Steps(PlayerHands hands)
    {
        if (hasLearnt) LaundryLesson.Remember();
        while (!PersistManager.Instance.HasVistrelShowed)
        {
            if (!hasLearnt) _worker.Play(hands); // otherwise he waits: it comes to whoever stands still
            yield return null;
        }
        hands.Stick = default;
        yield return ReadSeconds;
        hands.Tap("TournamentButton");
        yield return ReadSeconds;
        hands.Tap("NameField");
        yield return 0.5f;
        foreach (char letter in PlayerName)
        {
            hands.Type($"{letter}");
            yield return 0.2f;
        }
        hands.Tap("JoinButton");
        _pointsBefore = ScoreCounter.Instance.ForwardedPoints;
        yield return WatchSeconds;
        var board = TournamentManager.Instance.leaderBoardPanel;
        hands.Tap(board.closeButton.Rect.ScreenCentre);
        yield return ReadSeconds;
        if (goesDown)
        {
            Settings.Current.Services.Tournament.Failing = true;
            Settings.Current.Services.Tournament.DelaySeconds = ReadSeconds;
            while (true)
            {
                hands.Tap("TournamentButton");
                yield return 1f;
            }
        }
        while (Clock.RealTime < PlayedMinutes * 60)
        {
            _worker.Play(hands);
            yield return null;
        }
        hands.Stick = default;
        hands.Tap("TournamentButton");
        while (true)
        {
            if (_rankRequest is { IsCompleted: true }) _row = _rankRequest.Result.result ?? _row;
            _rankRequest = TournamentAPI.GetUserLeaderboard();
            yield return ReadSeconds;
        }
    }
}
