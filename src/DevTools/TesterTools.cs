namespace Quenvar.DevTools;

/// <summary>
/// The way to the testers' tools: a button on the screen and F12. The code is asked for once a run. Made on testers' computers only; the panels are
/// built when they first open.
/// </summary>
public sealed class TesterTools : Singleton<TesterTools>
{
    /// <summary>Makes the sheet that asks for the code.</summary>
    public Template<CodePad> padTemplate = null!;

    public Template<ToolSheet> panelTemplate = null!, mediationTemplate = null!;

    public Template<DebuggerEventPanel> eventLogTemplate = null!;

    /// <summary>Builds the testers' second panel, which is opened from the first one and starts hidden.</summary>
    public Func<EditorPanel> buildEditor = null!;

    /// <summary>The testers' second panel; there from the moment the first one opens.</summary>
    public EditorPanel? editor;

    public LogConsole console = null!;
    public FrameMonitor frames = null!;

    CodePad? _pad;
    ToolSheet? _panel, _mediation;
    bool _isCodeAccepted;

    public string EntryCode { get; set; } = "";

    /// <summary>Copies a text into the clipboard, which keeps what it has if there is nothing to copy.</summary>
    public static void Copy(string? text)
    {
        if (text is { Length: > 0 } && App.Host is { } host) host.Clipboard = text;
    }

    /// <summary>Opens the panel, or the question for the code before it, or closes either.</summary>
    public void Toggle()
    {
        if (_pad && _pad.Object.Active) _pad.Object.Active = false;
        else if (!_isCodeAccepted) AskForCode();
        else if (_panel && _panel.Object.Active) HidePanel();
        else ShowPanel();
    }

    public void HidePanel()
    {
        if (_panel) _panel.Object.Active = false;
    }

    public void ShowMediation()
    {
        if (!_mediation) _mediation = mediationTemplate.Create(Object);
        _mediation.Object.Active = true;
        HidePanel();
    }

    protected override void OnFrame()
    {
        if (Input.IsPressed(Key.F12)) Toggle();
    }

    void ShowPanel()
    {
        if (!editor) editor = buildEditor();
        // All sheets share one place.
        editor.Hide();
        if (_mediation) _mediation.Object.Active = false;
        if (_panel) _panel.Object.Active = true;
        else _panel = panelTemplate.Create(Object);
    }

    void AskForCode()
    {
        if (_pad) _pad.Object.Active = true;
        else
        {
            _pad = padTemplate.Create(Object);
            _pad.onCodeWritten += OnCodeWritten;
        }
    }

    void OnCodeWritten(string code)
    {
        if (code != EntryCode) return;
        _isCodeAccepted = true;
        _pad!.Object.Active = false;
        ShowPanel();
    }
}
