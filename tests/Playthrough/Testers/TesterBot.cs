/*
 * Runs one long tour of the testers' options as an iterator, while another bot keeps the laundry
 * going whenever that scene is active. Play moves Steps on by one step at a time and takes a float
 * that it yields as a pause in seconds, and null as "go on at the next call". Steps visits each
 * business through GoTo, tries each option through Use and the editor's buttons through UseEditor,
 * and presses Reset last. The helpers open the panel anew before they need it, as windows are
 * closed after each option.
 */
using Quenvar.DevTools;

namespace Quenvar.Playthrough;

/// <summary>A tester in a busy laundry who uses every option in every business, looks whether all goes on, and begins anew.</summary>
sealed class TesterBot : Bot
{
    /// <summary>In seconds, as a busy window has few frames.</summary>
    const float MomentSeconds = 0.2f, LongMomentSeconds = 1.5f, WatchSeconds = 60;

    /// <summary>Used for the tour itself, or at its end.</summary>
    static readonly string[] OptionsForTheEnd = [nameof(SROptions.TargetScene), nameof(SROptions.ChangeScene), nameof(SROptions.Reset)];

    readonly FullLaundryBot _business = new();
    IEnumerator? _steps;
    double _nextStepTime;
    int _usedOptions, _usedButtons, _servedBefore, _servedAfter;

    public override IEnumerable<(string Name, float Value)> Figures =>
    [
        ("options_used", _usedOptions), ("editor_buttons_used", _usedButtons), ("customers_served", _servedBefore),
        ("served_after_all_options", _servedAfter), ("reset", SROptions.isReset ? 1 : 0),
    ];

    static SceneObject? Panel => Scenes.FindByName("OptionsPanel");

    /// <summary>
    /// Looked up by name among the other bot's figures; a name that isn't there gives 0 by way of
    /// the default tuple.
    /// </summary>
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
        if (!CurrentScene.IsShown) return;
        if (SceneController.activeSceneType == SceneType.Laundry) _business.Play(hands);
        // Pauses are measured in real time because an option can stop the game's clock, and a
        // pause in game time would then never end. The laundry bot above isn't held up by them.
        if (App.Overlay is not null || SceneManager.Instance.isSceneChanging || Clock.RealTime < _nextStepTime) return;
        _steps ??= Steps(hands);
        if (_steps.MoveNext() && _steps.Current is float pause) _nextStepTime = Clock.RealTime + pause;
    }

    IEnumerator Steps(PlayerHands hands)
    {
        yield return WatchSeconds;
        _servedBefore = Served;
        // Open presses the key as it is called and returns the pause, so this yields a float and
        // not an iterator.
        yield return Open(hands);
        foreach (char digit in "0000")
        {
            hands.Tap($"Digit{digit}");
            yield return MomentSeconds;
        }
        foreach (var business in Businesses.All)
        {
            // Play moves only the outermost iterator, so inner ones are unrolled by hand. An
            // iterator that was itself yielded would be no float, and its steps would be passed
            // over.
            for (var change = GoTo(hands, business.Type); change.MoveNext();) yield return change.Current;
            foreach (var option in DebugOption.FindOptions(SROptions.Current!).SelectMany(category => category))
                if (!OptionsForTheEnd.Contains(option.Name))
                    for (var use = Use(hands, option); use.MoveNext();) yield return use.Current;
            for (var editor = UseEditor(hands); editor.MoveNext();) yield return editor.Current;
        }
        for (var back = GoTo(hands, SceneType.Laundry); back.MoveNext();) yield return back.Current;
        // Taken only once he is back in the laundry, so that the difference below covers the
        // closing of windows and the watch after it, and not the tour.
        int before = Served;
        for (var settle = CloseWindows(hands); settle.MoveNext();) yield return settle.Current;
        yield return WatchSeconds;
        _servedAfter = Served - before;
        for (var open = Reopen(hands); open.MoveNext();) yield return open.Current;
        // Reset takes two presses with a pause between them, which count as one option below.
        for (int press = 0; press < 2; press++)
        {
            Press(Panel!, nameof(SROptions.Reset));
            yield return MomentSeconds;
        }
        _usedOptions++;
        while (true) yield return LongMomentSeconds;
    }

    /// <summary>
    /// Ends at once if the business is already active, and then counts no option. Otherwise it
    /// presses "More" until the target is the one wanted, changes the scene and waits for it to
    /// become active.
    /// </summary>
    IEnumerator GoTo(PlayerHands hands, SceneType business)
    {
        if (SceneController.activeSceneType == business) yield break;
        for (var open = Reopen(hands); open.MoveNext();) yield return open.Current;
        while (SROptions.Current!.TargetScene != business)
        {
            Press(FindEntry(Panel!, nameof(SROptions.TargetScene)), "More");
            // Lets a frame go by before the target is looked at again.
            yield return null;
        }
        Press(Panel!, nameof(SROptions.ChangeScene));
        // TargetScene and ChangeScene, which the loop over the options leaves out.
        _usedOptions += 2;
        while (SceneController.activeSceneType != business) yield return MomentSeconds;
        yield return LongMomentSeconds;
    }

    IEnumerator Use(PlayerHands hands, DebugOption option)
    {
        for (var open = Reopen(hands); open.MoveNext();) yield return open.Current;
        _usedOptions++;
        // An option without a kind is pressed itself. The var pattern in the next condition always
        // matches and only brings entry into scope for the branches below.
        if (option.Kind is null) Press(Panel!, option.Name);
        else if (FindEntry(Panel!, option.Name) is var entry && option.Kind == typeof(bool))
        {
            // Flipped, and flipped back after 0.2 seconds, so that the option ends as it was
            // before.
            if (entry.FindInChildren<UiToggle>() is var toggle && toggle) toggle.IsOn = !toggle.IsOn;
            yield return MomentSeconds;
            if (toggle) toggle.IsOn = !toggle.IsOn;
        }
        else if (option.Kind == typeof(string))
        {
            var field = entry.FindInChildren<UiTextField>()!;
            // Emptied and selected first, as the typed text goes to the selected field.
            field.Text = "";
            Ui.Selected = field.Object;
            hands.Type("ticket_1");
            yield return MomentSeconds;
            Ui.Selected = null;
        }
        else Press(entry, "More");
        yield return MomentSeconds;
        // If this option has just stopped the time, a second press lets it run again; otherwise
        // the businesses would stand still for the rest of the tour.
        if (Clock.TimeScale == 0 && option.Name == nameof(SROptions.ToggleTime)) Press(Panel!, option.Name);
        for (var close = CloseWindows(hands); close.MoveNext();) yield return close.Current;
    }

    /// <summary>Presses all buttons of the editor but those that clear saves, which comes once.</summary>
    IEnumerator UseEditor(PlayerHands hands)
    {
        for (var open = Reopen(hands); open.MoveNext();) yield return open.Current;
        Press(Panel!, nameof(SROptions.OpenOldDebug));
        yield return MomentSeconds;
        var editor = TesterTools.Instance.editor!;
        // The list is complete before the first press, so buttons that appear or vanish through a
        // press don't disturb the loop.
        var buttons = editor.Object.FindAllInChildren<UiButton>()
            .Where(button => !button.Find<SecondPress>() && button.Name is not ("Close" or "Lock" or "Undo")).ToList();
        foreach (var button in buttons)
        {
            button.TryPress();
            _usedButtons++;
            yield return MomentSeconds;
        }
        editor.CloseButtonTapped();
    }

    /// <summary>
    /// Yields nothing if the panel is there already. Otherwise each round presses F12, waits, lets
    /// go and gives a frame, so that the next round is a new press.
    /// </summary>
    static IEnumerator Reopen(PlayerHands hands)
    {
        while (!Panel)
        {
            yield return Open(hands);
            hands.Hold(Key.F12, held: false);
            yield return null;
        }
    }

    static float Open(PlayerHands hands)
    {
        hands.Hold(Key.F12);
        // The release is put off through Later, so that the key is still down when this method
        // returns.
        Later.InRealTime(0, () => hands.Hold(Key.F12, held: false));
        return MomentSeconds;
    }

    /// <summary>Closes whatever an option has brought about that takes the screen.</summary>
    static IEnumerator CloseWindows(PlayerHands hands)
    {
        // The limit keeps a window that won't close from stopping the tour: 20 tries of 0.75
        // seconds make about 15 seconds.
        for (int tries = 0; Ui.HasWindow && tries < 20; tries++)
        {
            hands.Hold(Key.Escape);
            yield return null;
            hands.Hold(Key.Escape, held: false);
            yield return LongMomentSeconds / 2;
        }
    }

    /// <summary>
    /// Takes the first match by exact name and throws if there is none.
    /// </summary>
    static SceneObject FindEntry(SceneObject sheet, string name) => sheet.FindAllInChildren<UiRect>().Find(entry => entry.Name == name)!.Object;

    static void Press(SceneObject sheet, string name)
    {
        // A refused press is logged, and the tour goes on.
        if (!FindEntry(sheet, name).Find<UiButton>()!.TryPress()) Log.Error($"{name} can't be pressed.");
    }
}
