using Quenvar.DevTools;

namespace Quenvar.Playthrough;

/// <summary>A tester in a busy laundry who uses every option in every business, looks whether all goes on, and begins anew.</summary>
sealed class TesterBot : Bot
{
    /// <summary>In seconds, as a busy window has few frames.</summary>
    const float Moment = 0.2f, LongMoment = 1.5f, Watching = 60;

    /// <summary>Used for the tour itself, or at its end.</summary>
    static readonly string[] Last = [nameof(SROptions.TargetScene), nameof(SROptions.ChangeScene), nameof(SROptions.Reset)];

    readonly FullLaundryBot _business = new();
    IEnumerator? _steps;
    double _next;
    int _used, _buttons, _servedBefore, _served;

    public override IEnumerable<(string Name, float Value)> Figures =>
    [
        ("options_used", _used), ("editor_buttons_used", _buttons), ("customers_served", _servedBefore),
        ("served_after_all_options", _served), ("reset", SROptions.isReset ? 1 : 0),
    ];

    static SceneObject? Panel => Scenes.FindByName("OptionsPanel");

    int Served => (int)_business.Figures.FirstOrDefault(figure => figure.Name == "customers_served").Value;

    /// <summary>Starts the game on a computer that is listed as a tester's.</summary>
    public static void Start()
    {
        File.WriteAllText(Path.Combine(Folders.Data, "settings.json"), $$"""{ "testers": { "bot": "{{InstallId.Value}}" } }""");
        GameProgram.Start();
        App.IsDebugBuild = true;
    }

    public override void Play(PlayerHands hands)
    {
        if (!SceneController.Instance || Scenes.FindByName("SplashPicture")) return;
        if (SceneController.activeSceneType == SceneType.Laundry) _business.Play(hands);
        if (App.Overlay is not null || SceneManager.Instance.isSceneChanging || Clock.RealTime < _next) return;
        _steps ??= Steps(hands);
        if (_steps.MoveNext() && _steps.Current is float pause) _next = Clock.RealTime + pause;
    }

    IEnumerator Steps(PlayerHands hands)
    {
        yield return Watching;
        _servedBefore = Served;
        yield return Open(hands);
        foreach (char digit in "0000")
        {
            hands.Tap($"Digit{digit}");
            yield return Moment;
        }
        foreach (var business in Businesses.All)
        {
            for (var change = GoTo(hands, business.Type); change.MoveNext();) yield return change.Current;
            foreach (var option in DebugOption.Read(SROptions.Current!).SelectMany(category => category))
                if (!Last.Contains(option.Name))
                    for (var use = Use(hands, option); use.MoveNext();) yield return use.Current;
            for (var editor = UseEditor(hands); editor.MoveNext();) yield return editor.Current;
        }
        for (var back = GoTo(hands, SceneType.Laundry); back.MoveNext();) yield return back.Current;
        int before = Served;
        for (var settle = CloseWindows(hands); settle.MoveNext();) yield return settle.Current;
        yield return Watching;
        _served = Served - before;
        for (var open = Reopen(hands); open.MoveNext();) yield return open.Current;
        for (int press = 0; press < 2; press++)
        {
            Press(Panel!, nameof(SROptions.Reset));
            yield return Moment;
        }
        _used++;
        while (true) yield return LongMoment;
    }

    IEnumerator GoTo(PlayerHands hands, SceneType business)
    {
        if (SceneController.activeSceneType == business) yield break;
        for (var open = Reopen(hands); open.MoveNext();) yield return open.Current;
        while (SROptions.Current!.TargetScene != business)
        {
            Press(Entry(Panel!, nameof(SROptions.TargetScene)), "More");
            yield return null;
        }
        Press(Panel!, nameof(SROptions.ChangeScene));
        _used += 2;
        while (SceneController.activeSceneType != business) yield return Moment;
        yield return LongMoment;
    }

    IEnumerator Use(PlayerHands hands, DebugOption option)
    {
        for (var open = Reopen(hands); open.MoveNext();) yield return open.Current;
        _used++;
        if (option.Kind is null) Press(Panel!, option.Name);
        else if (Entry(Panel!, option.Name) is var entry && option.Kind == typeof(bool))
        {
            if (entry.FindInChildren<UiToggle>() is var toggle && toggle) toggle.Value = !toggle.Value;
            yield return Moment;
            if (toggle) toggle.Value = !toggle.Value;
        }
        else if (option.Kind == typeof(string))
        {
            var field = entry.FindInChildren<UiTextField>()!;
            field.Text = "";
            Ui.Selected = field.Object;
            hands.Type("ticket_1");
            yield return Moment;
            Ui.Selected = null;
        }
        else Press(entry, "More");
        yield return Moment;
        if (Clock.TimeScale == 0 && option.Name == nameof(SROptions.ToggleTime)) Press(Panel!, option.Name);
        for (var close = CloseWindows(hands); close.MoveNext();) yield return close.Current;
    }

    /// <summary>All but what clears saves, which comes once.</summary>
    IEnumerator UseEditor(PlayerHands hands)
    {
        for (var open = Reopen(hands); open.MoveNext();) yield return open.Current;
        Press(Panel!, nameof(SROptions.OpenOldDebug));
        yield return Moment;
        var editor = TesterTools.Instance.editor!;
        var buttons = editor.Object.FindAllInChildren<UiButton>()
            .Where(button => !button.Find<SecondPress>() && button.Name is not ("Close" or "Lock" or "Undo")).ToList();
        foreach (var button in buttons)
        {
            button.TryPress();
            _buttons++;
            yield return Moment;
        }
        editor.CloseButtonTapped();
    }

    static IEnumerator Reopen(PlayerHands hands)
    {
        while (!Panel)
        {
            yield return Open(hands);
            hands.Hold(Key.F12, false);
            yield return null;
        }
    }

    static float Open(PlayerHands hands)
    {
        hands.Hold(Key.F12);
        Later.InRealTime(0, () => hands.Hold(Key.F12, false));
        return Moment;
    }

    /// <summary>Whatever an option has brought about that takes the screen.</summary>
    static IEnumerator CloseWindows(PlayerHands hands)
    {
        for (int tries = 0; Ui.HasWindow && tries < 20; tries++)
        {
            hands.Hold(Key.Escape);
            yield return null;
            hands.Hold(Key.Escape, false);
            yield return LongMoment / 2;
        }
    }

    static SceneObject Entry(SceneObject sheet, string name) => sheet.FindAllInChildren<UiRect>().Find(entry => entry.Name == name)!.Object;

    static void Press(SceneObject sheet, string name)
    {
        if (!Entry(sheet, name).Find<UiButton>()!.TryPress()) Log.Error($"{name} can't be pressed.");
    }
}
