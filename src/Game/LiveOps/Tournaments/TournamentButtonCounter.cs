namespace _Game.Scripts;

/// <summary>Says how long the tournament lasts, or that it is over. Looks for one while it is shown, as another can follow.</summary>
public sealed class TournamentButtonCounter : Component
{
    static readonly Wait CheckWait = Wait.Seconds(0.3f);

    public TimeCounter counter = null!;
    public UiText text = null!;

    /// <summary>The time is written with words, because there is room for them.</summary>
    public bool hasLongFormat;

    /// <summary>Objects that invite the player to go on, which are of no use after the end.</summary>
    public List<SceneObject> closeObjs = [];

    protected override void OnCreate()
    {
        counter.onTextChangeDt.Add(Show);
        counter.onTimerComplete.Add(End);
    }

    protected override void OnEnable() => StartRoutine(FollowTournaments());

    IEnumerator FollowTournaments()
    {
        while (true)
        {
            var manager = TournamentManager.Instance;
            if (manager && manager.isInit && counter.targetTime != PersistManager.Instance.TournamentEndTime) Begin();
            yield return CheckWait;
        }
    }

    void Begin()
    {
        foreach (var invitation in closeObjs) invitation.Active = true;
        counter.targetTime = PersistManager.Instance.TournamentEndTime;
        counter.StartTimer();
    }

    void Show(TimeSpan left) =>
        text.Text = hasLongFormat ? $"{FormatCount(left.Days, "DAY")} {FormatCount(left.Hours, "HOUR")}" : $"{left.Days}d {left.Hours}h";

    static string FormatCount(int number, string word) => number == 1 ? $"1 {word}" : $"{number} {word}S";

    void End()
    {
        text.Text = hasLongFormat ? "TOURNAMENT ENDED, SEE YOU NEXT TIME!" : "FINISHED!";
        if (hasLongFormat)
            foreach (var invitation in closeObjs) invitation.Active = false;
    }
}
