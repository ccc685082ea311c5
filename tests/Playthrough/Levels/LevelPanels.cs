/*
 * Shows progress, lives, the hint at the beginning and the panels at the end of a level. Create
 * builds it all once and makes the component the listener of its three panels. From then on, calls
 * about the level's course hide or display panels, and a tapped button goes from its panel to the
 * listener and on to LevelManager, which restarts or moves on. Progress and lives have no event
 * here and are read from the walker in each frame.
 */
namespace Quenvar.Playthrough;

/// <summary>What lies over a level: the way still to go, and the word at its end.</summary>
sealed class LevelPanels : Component, ITutorialPanel, ILevelFailedPanel, ILevelSucceededPanel
{
    public LevelProgressBar bar = null!;
    public LevelSucceededPanel succeeded = null!;
    public LevelFailedPanel failed = null!;
    public UiText score = null!, lives = null!;

    /// <summary>Says how to begin, until somebody does.</summary>
    public TutorialPanel tutorial = null!;

    /// <summary>
    /// The number last written to the sign. It starts at 0 while the sign is empty, so the first
    /// frame with a living walker fills it in.
    /// </summary>
    int _lives;

    public static LevelPanels Create()
    {
        var layer = Elements.AddLayer("Levels", Windows.HudSortingOrder + 1).Object;
        var bar = AddBar(layer);
        var (won, wonSheet, wonButton) = AddPanel<LevelSucceededPanel>("Succeeded", "WELL DONE!", Style.Green, "NEXT LEVEL");
        won.levelText = Elements.AddText(wonSheet, "", Style.Heading).AtHead(176, 60);
        // The button tells the panel, and the panel tells its listener, which is set further down.
        wonButton.onClick.Add(won.NextButtonTapped);
        var score = Elements.AddText(wonSheet, "", Style.Outlined(140, Style.Ink, 0.07f, 0.05f)).AtHead(20, 160);
        var (lost, lostSheet, lostButton) = AddPanel<LevelFailedPanel>("Failed", "WATCH OUT!", Style.Red, "TRY AGAIN");
        lost.levelText = Elements.AddText(lostSheet, "", Style.Heading).AtHead(90, 80);
        lostButton.onClick.Add(lost.TryAgainButtonTapped);
        var hint = Elements.AddHolder(layer, "Tutorial").Place(Anchor.Bottom, 0, 260, 900, 160);
        Elements.AddText(hint.Object, "DRAG TO WALK", Style.Outlined(84, Style.Ink, 0.08f, 0.05f)).Fill();
        var lives = Elements.AddText(layer, "", Style.Outlined(56, Style.Ink, 0.1f, 0.05f).In(Style.Red.Top))
            .Place(Anchor.TopLeft, 340, -170, 300, 70);
        // Added last, when all that it refers to exists. The panels get their listener in the same
        // step, before any button can be tapped.
        return layer.Add<LevelPanels>(it =>
        {
            it.lives = lives;
            it.tutorial = hint.Object.Add<TutorialPanel>(panel => panel.listener = it);
            it.bar = bar;
            it.succeeded = won;
            it.failed = lost;
            won.listener = it;
            lost.listener = it;
            it.score = score;
        });
    }

    public void OnLevelLoad()
    {
        succeeded.Hide();
        failed.Hide();
        bar.UpdateLevelIndex(LevelManager.Instance.DisplayLevelIndex);
        tutorial.Display();
    }

    public void OnLevelStart() => tutorial.Hide();

    public void OnLevelSuccess()
    {
        // Needs a walker who has finished his climb; before that ReachedStep is null.
        var step = LevelManager.Instance.CurrentLevel!.player!.Find<CourseRules>()!.ReachedStep!;
        score.Text = $"{step.score}{step.scoreSuffix}";
        score.Colour = step.color;
        succeeded.UpdateLevelText($"Level {LevelManager.Instance.DisplayLevelIndex}");
        succeeded.Display();
    }

    public void OnLevelFail()
    {
        failed.UpdateLevelText($"Level {LevelManager.Instance.DisplayLevelIndex} is wet and slippery.");
        failed.Display();
    }

    public void LevelFailedPanelTryAgainButtonTapped(LevelFailedPanel panel) => LevelManager.Instance.RestartCurrentLevel();

    public void LevelSucceededPanelNextButtonTapped(LevelSucceededPanel panel) => LevelManager.Instance.LoadNextLevel();

    protected override void OnFrame()
    {
        var level = LevelManager.Instance.CurrentLevel;
        // Between levels there may be no level or no walker yet, and the signs then keep what they
        // last showed.
        if (!level || !level.player) return;
        // The share of the lane walked so far: 24 of 48 is one half.
        bar.UpdateProgressBar(level.player.Position.Z / CoursePlan.Length);
        int left = Math.Max(0, (int)level.player.Find<UnitHealth>()!.HP);
        // Writes the text only when the number differs, and remembers it in the same expression.
        if (left != _lives) lives.Text = new(Symbols.Star, _lives = left);
    }

    static LevelProgressBar AddBar(SceneObject layer)
    {
        var holder = Elements.AddHolder(layer, "Progress").Place(Anchor.TopLeft, 340, -90, 560, 90);
        var slider = InputElements.AddSlider(holder.Object, Style.Green).Place(Anchor.Middle, 0, 0, 440, 44);
        // A slider would otherwise react to dragging; here it only displays, and the pointer is
        // left to the game.
        slider.Object.Add<UiGroup>(group => group.TakesPointer = false);
        UiText left = AddNumber(-1), right = AddNumber(1);
        return holder.Object.Add<LevelProgressBar>(it =>
        {
            it.slider = slider;
            it.currentLevelIndexText = left;
            it.nextLevelIndexText = right;
        });

        UiText AddNumber(int side)
        {
            var tone = side < 0 ? Style.Blue : Style.Yellow;
            // The discs stand 250 from the middle and are 88 wide, so they begin at 206 and cover
            // the ends of the slider at 220.
            var disc = Elements.AddBox(holder.Object, (tone.Box with { Radius = Style.PillRadius, LipHeight = 8 }).Raised(5, 8), "Number")
                .Place(Anchor.Middle, side * 250, 0, 88, 92);
            return Elements.AddText(disc.Object, "", Style.OnButton.Edged(tone.Lip)).Fill(bottom: 8);
        }
    }

    /// <summary>Leaves the upper half of the window to whoever is cheering there.</summary>
    static (T Panel, SceneObject Body, UiButton Button) AddPanel<T>(string name, string title, Tone tone, string caption) where T : Panel, new()
    {
        var layer = Elements.AddLayer(name, Windows.WindowSortingOrder).Object;
        var sheet = Panels.AddSheet(layer, title, tone, 860, 560);
        sheet.Sheet.Place(Anchor.Bottom, 0, 330, 860, 560);
        // Without the cross, the sheet's own button is the way out, so the level is sure to be
        // restarted or followed by the next.
        sheet.Close.Object.Active = false;
        var button = Buttons.AddLabelled(sheet.Body.Object, Style.Green, caption);
        button.Ground.Place(Anchor.Bottom, 0, 90, 480, 136);
        // Stays hidden until the panel is displayed.
        layer.Active = false;
        // LevelBot taps these buttons by name, as SucceededButton and FailedButton, so a changed
        // panel name must be changed there too.
        return (layer.Add<T>(), sheet.Body.Object, button.Control.Named(name + "Button"));
    }
}
