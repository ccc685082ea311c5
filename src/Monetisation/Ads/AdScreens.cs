namespace Quenvar.Monetisation;

/// <summary>Shows what stands for an ad: a hint from the laundry to look at for a few seconds. Set as presenter of the simulated service.</summary>
public sealed class AdScreens : IAdPresenter
{
    /// <summary>
    /// The title appears only on the full-screen card; banner and rectangle show just picture and
    /// text.
    /// </summary>
    static readonly (Picture Picture, string Title, string Text)[] Hints =
    [
        (Icons.BlueWasher, "DID YOU KNOW?", "Machines wait for you. Laundry that is done stays fresh until you fetch it."),
        (Icons.Runner, "DID YOU KNOW?", "Hired hands carry while you do something else. Train them and they run!"),
        (Icons.Money, "DID YOU KNOW?", "Money on the desk isn't lost. Walk past it and it flies into your pocket."),
        (Icons.Crown, "DID YOU KNOW?", "New clothes don't only look good. Some of them make you faster."),
        (Icons.Tickets, "DID YOU KNOW?", "In a hurry? Tickets pay for offers without any waiting."),
    ];

    static readonly BoxLook Sky = new(0x9BE4FF, 0x4AA0F2, 0x4AA0F2);

    /// <summary>Height of the banner at the lower edge, in units of the interface.</summary>
    public const float BannerHeight = 120;

    /// <summary>The buttons at the rim, which make room for the banner. Null where services are shown without the game.</summary>
    public ButtonCorners? buttons;

    SceneObject? _banner, _rectangle;
    int _nextHint;

    public void Show(float seconds, bool hasReward, Action clicked, Action<bool> closed) =>
        _ = new FullScreenAd(TakeHint(), seconds, hasReward, clicked, closed);

    /// <summary>Shows or hides the banner: one of the hints on a strip.</summary>
    public void SetBanner(bool isShown, Action clicked)
    {
        // An old banner goes first in either case, so a second call with true replaces it with the
        // next hint instead of stacking two.
        if (_banner) Scenes.Destroy(_banner);
        // Has to come before the return below, so that hiding the banner also brings the buttons
        // back down to 0.
        if (buttons) buttons.StandAbove(isShown ? BannerHeight : 0);
        if (!isShown) return;
        var hint = TakeHint();
        _banner = Elements.AddLayer("Banner", 2).Object;
        var strip = Elements.AddBox(_banner, Sky, "Strip").AtFoot(0, BannerHeight);
        TellClicks(strip, clicked);
        Elements.AddIcon(strip.Object, hint.Picture).Place(Anchor.Left, 80, 0, 96, 96);
        Elements.AddText(strip.Object, hint.Text, Style.OnButton.Sized(30), wraps: true).Fill(150, 8, 30, 8);
    }

    /// <summary>Shows or hides the rectangle: one of the hints, with more room than in the banner.</summary>
    public void SetRectangle(bool isShown, Action clicked)
    {
        if (_rectangle) Scenes.Destroy(_rectangle);
        if (!isShown) return;
        var hint = TakeHint();
        _rectangle = Elements.AddLayer("Rectangle", 2).Object;
        var sheet = Elements.AddBox(_rectangle, Sky with { Radius = Style.CardRadius }, "Sheet")
            .Place(Anchor.Bottom, 0, 290, 600, 500);
        TellClicks(sheet, clicked);
        Elements.AddIcon(sheet.Object, hint.Picture).Place(Anchor.Top, 0, -160, 240, 240);
        Elements.AddText(sheet.Object, hint.Text, Style.OnButton.Sized(34), wraps: true).AtFoot(24, 180, 40);
    }

    /// <summary>The next hint: all of them are shown in turn.</summary>
    (Picture Picture, string Title, string Text) TakeHint()
    {
        // The counter only grows and the remainder wraps it: with five hints, the sixth call has 5
        // % 5 = 0 and starts over.
        var hint = Hints[_nextHint % Hints.Length];
        _nextHint++;
        return hint;
    }

    static void TellClicks(UiImage ground, Action clicked)
    {
        ground.TakesPointer = true;
        ground.Object.Add<UiButton>().onClick.Add(clicked);
    }

    /// <summary>
    /// A card that fills the screen for wholeSeconds. _question.Active is its only pause flag:
    /// while the question shows, Animate does nothing, so neither the countdown nor the picture
    /// moves. With hasReward the close button merely opens or shuts the question; without it, the
    /// card closes at once.
    /// </summary>
    sealed class FullScreenAd(
        (Picture Picture, string Title, string Text) hint, float wholeSeconds, bool hasReward, Action clicked, Action<bool> closed)
        : ScreenOverlay(closed)
    {
        /// <summary>
        /// Far above the 2 that banner and rectangle use, so the card covers them.
        /// </summary>
        const int SortingOrder = 1000;
        const float RayDegreesPerSecond = 14, BeatRadiansPerSecond = 2.4f, BobHeight = 16, LeanDegrees = 4;
        const int BubbleCount = 14;

        readonly UiRect[] _bubbles = new UiRect[BubbleCount];
        UiRect _picture = null!, _rays = null!;
        UiImage _fill = null!;
        UiText _countdown = null!;
        SceneObject _hint = null!, _question = null!;
        float _passedSeconds;

        protected override SceneObject Build()
        {
            var layer = Elements.AddLayer("BreakCard", SortingOrder).Object;
            TellClicks(Elements.AddBox(layer, Sky, "Sky").Fill(-10, -10, -10, -10), clicked);
            _rays = Panels.AddRays(layer, 0.36f).Place(Anchor.Middle, 0, 170, 2800, 2800).Rect;
            var skin = new BoxLook(Rgba.White.WithOpacity(0.14f), Rgba.White.WithOpacity(0.36f), Rgba.White.WithOpacity(0.7f))
            {
                Radius = Style.PillRadius, BorderWidth = 4,
            };
            // Added without a place; MoveBubbles sets place and size on each call.
            for (int i = 0; i < BubbleCount; i++) _bubbles[i] = Elements.AddBox(layer, skin, "Bubble").Rect;
            _picture = Elements.AddIcon(layer, hint.Picture, 560).Place(Anchor.Middle, 0, 250, 560, 560).Rect;
            Elements.AddText(layer, hint.Title, Style.Outlined(92, Style.Ink, 0.09f, 0.06f)).Place(Anchor.Middle, 0, 690, 960, 120);
            BuildHint(layer);
            BuildQuestion(layer);
            Buttons.AddClose(layer).Place(Anchor.TopRight, -90, -90, 104, 108).onClick.Add(Leave);
            // Fills in the countdown and places the bubbles before the first frame. It must follow
            // BuildHint and BuildQuestion, which set the fields that Animate reads.
            Animate(0);
            return layer;
        }

        void BuildHint(SceneObject layer)
        {
            // Same place and size as the question's sheet, since Ask swaps the two.
            var whole = Elements.AddHolder(layer, "Hint").Place(Anchor.Middle, 0, -420, 900, 500);
            _hint = whole.Object;
            var sheet = Elements.AddBox(_hint, Panels.SheetLook.Raised(16, 30, 0.35f), "Sheet").AtHead(0, 300);
            Elements.AddText(sheet.Object, hint.Text, Style.Heading.Sized(44), wraps: true).Fill(60, 30, 60, 30);
            var gauge = Gauges.AddBar(_hint, Style.Yellow, "", 84, isStriped: true);
            gauge.Ground.AtFoot(40, 84, 60);
            // Bar and text are kept for Animate, which updates both from the passed time.
            _fill = gauge.Fill;
            _countdown = gauge.Text;
        }

        void BuildQuestion(SceneObject layer)
        {
            var sheet = Elements.AddBox(layer, Panels.SheetLook.Raised(16, 30, 0.35f), "Question").Place(Anchor.Middle, 0, -420, 900, 500);
            _question = sheet.Object;
            // Starts hidden; if it were active, Animate would return at once and the countdown
            // would never start.
            _question.Active = false;
            Elements.AddText(_question, "Leave now and there is no reward.", Style.Heading.Sized(46), wraps: true).AtHead(36, 110, 60);
            var stay = Buttons.AddLabelled(_question, Style.Green, "KEEP WATCHING", size: 48);
            stay.Ground.AtFoot(186, 130, Style.PanelPadding);
            stay.Control.Named("KEEP WATCHING").onClick.Add(() => Ask(false));
            var leave = Buttons.AddPlain(_question, Style.White, name: "LEAVE");
            leave.Ground.AtFoot(36, 130, Style.PanelPadding);
            Elements.AddText(leave.Face.Object, "Leave", Style.Heading).Fill();
            // The one way to give up a reward: the close button only toggles the question.
            leave.Control.onClick.Add(() => Close(false));
        }

        /// <summary>Asks at the first try to leave, while time stands still, so that nobody loses a reward by a slip of the hand.</summary>
        protected override void Leave()
        {
            // Pressing close again while the question shows takes it away, and the countdown goes
            // on where it stopped.
            if (hasReward) Ask(!_question.Active);
            else Close(false);
        }

        void Ask(bool isAsking)
        {
            _question.Active = isAsking;
            _hint.Active = !isAsking;
        }

        protected override void Animate(float seconds)
        {
            if (_question.Active) return;
            _passedSeconds += seconds;
            // Grows from 0 to 1 over the ad; wholeSeconds is the divisor and has to be above zero.
            _fill.FillShare = _passedSeconds / wholeSeconds;
            // Rounds up, so 3.8 seconds left read as 4. The lower bound of 1 keeps a 0 from
            // showing in the last frame, when the time has run out.
            _countdown.Text = $"{(hasReward ? "YOUR REWARD" : "BACK")} IN {Math.Max(1, (int)MathF.Ceiling(wholeSeconds - _passedSeconds))}";
            float beat = MathF.Sin(_passedSeconds * BeatRadiansPerSecond);
            _rays.TurnDegrees = _passedSeconds * RayDegreesPerSecond;
            // The absolute value makes the picture hop twice in each swing of about 2.6 seconds,
            // once while leaning to either side. The 250 repeats the height set in Build; change
            // both together.
            _picture.AnchoredPosition = new(0, 250 + MathF.Abs(beat) * BobHeight);
            _picture.TurnDegrees = beat * LeanDegrees;
            MoveBubbles();
            // Comes last, so the final frame is drawn in full before the card closes with true.
            if (_passedSeconds >= wholeSeconds) Close(true);
        }

        /// <summary>Lets the bubbles rise and sway. Sizes, speeds and places are spread by their numbers, so that no two look alike.</summary>
        void MoveBubbles()
        {
            const float swayWidth = 18;
            var screen = UiCanvas.ScreenSize;
            for (int i = 0; i < BubbleCount; i++)
            {
                // Multiplication and remainder go from left to right: bubble 3 gets 50 + 111 % 90
                // = 71 for its size and 70 + 39 = 109 units per second.
                float size = 50 + i * 37 % 90, unitsPerSecond = 70 + i * 13 % 60;
                // The remainder sends a bubble that has risen 100 units above the screen back to
                // 100 below its lower edge. On a screen 1920 high, bubble 3 starts at 1293 % 2120
                // - 100 = 1193.
                float height = (i * 431 + _passedSeconds * unitsPerSecond) % (screen.Y + 200) - 100;
                // The fraction of i * 0.618 picks the column: bubble 2 stands at 0.236 of the
                // width. Adding i inside the sine shifts the sway, so the bubbles don't swing in
                // step.
                float x = i * 0.618f % 1 * screen.X + MathF.Sin(_passedSeconds + i) * swayWidth;
                _bubbles[i].Place(Anchor.BottomLeft, x, height, size, size);
            }
        }
    }
}
