/*
 * Builds a card with a hint and a countdown, and tells how it ended. Show picks the hint and
 * creates a Card, which hands the callback to its base, ScreenOverlay. Build lays the card out and
 * keeps in fields the pieces that Move later animates. The close key ends the card with false,
 * lasting the full length ends it with true.
 */
using Quenvar.Art;
using Quenvar.Engine;
using Quenvar.Services;

namespace PlovikStudio.Ads;

/// <summary>
/// Shows the card that stands for an advertisement: a hint from the laundry to look at for a few seconds. Set as stage of the simulated
/// service.
/// </summary>
public sealed class BreakCards : IAdStage
{
    static readonly (Picture Picture, string Title, string Text)[] Hints =
    [
        (Icons.BlueWasher, "DID YOU KNOW?", "Machines wait for you. Laundry that is done stays fresh until you fetch it."),
        (Icons.Runner, "DID YOU KNOW?", "Hired hands carry while you do something else. Train them and they run!"),
        (Icons.Money, "DID YOU KNOW?", "Money on the desk isn't lost. Walk past it and it flies into your pocket."),
        (Icons.Crown, "DID YOU KNOW?", "New clothes don't only look good. Some of them make you faster."),
        (Icons.Tickets, "DID YOU KNOW?", "In a hurry? Tickets pay for offers without any waiting."),
    ];

    int _next;

    /// <summary>
    /// The remainder starts the hints over: with five of them, the sixth call shows the first
    /// again.
    /// </summary>
    public void Show(float seconds, Action<bool> closed) => _ = new Card(Hints[_next++ % Hints.Length], seconds, closed);

    sealed class Card((Picture Picture, string Title, string Text) hint, float length, Action<bool> closed) : ScreenOverlay(closed)
    {
        const int Order = 1000;
        const float RayTurn = 14, Beat = 2.4f, Bob = 16, Lean = 4;
        const int Bubbles = 14;

        readonly UiRect[] _bubbles = new UiRect[Bubbles];
        UiRect _picture = null!, _rays = null!;
        UiImage _fill = null!;
        UiText _countdown = null!;
        float _passed;

        protected override SceneObject Build()
        {
            var layer = Looks.Layer("BreakCard", Order).Object;
            Looks.Box(layer, new BoxLook(0x9BE4FF, 0x4AA0F2, 0x4AA0F2), "Sky").Fill(-10, -10, -10, -10).TakesPointer = true;
            _rays = Panels.Rays(layer, 0.36f).Place(Spot.Middle, 0, 170, 2800, 2800).Rect;
            var skin = new BoxLook(Rgba.White.Fade(0.14f), Rgba.White.Fade(0.36f), Rgba.White.Fade(0.7f)) { Radius = Style.Pill, Border = 4 };
            for (int i = 0; i < Bubbles; i++) _bubbles[i] = Looks.Box(layer, skin, "Bubble").Rect;
            _picture = Looks.Icon(layer, hint.Picture, 560).Place(Spot.Middle, 0, 250, 560, 560).Rect;
            Looks.Text(layer, hint.Title, Style.Outlined(92, Style.Ink, 0.09f, 0.06f)).Place(Spot.Middle, 0, 690, 960, 120);
            var sheet = Looks.Box(layer, Panels.Paper.Raised(16, 30, 0.35f), "Sheet")
                .Place(Spot.Middle, 0, -300, 900, 300);
            Looks.Text(sheet.Object, hint.Text, Style.Heading.At(44), wraps: true).Fill(60, 30, 60, 30);
            var gauge = Gauges.Bar(layer, Style.Yellow, "", 84, isStriped: true);
            gauge.Ground.Place(Spot.Middle, 0, -590, 780, 84);
            _fill = gauge.Fill;
            _countdown = gauge.Text;
            Keys.Close(layer).Place(Spot.TopRight, -90, -90, 104, 108).onClick.Add(() => Close(false));
            // Sets the countdown, the gauge and the bubbles' places at once, so it has to come
            // after all the fields are filled.
            Move(0);
            return layer;
        }

        protected override void Move(float seconds)
        {
            // Every position below is worked out from this sum and not from the last position, so
            // uneven frames don't add up to drift.
            _passed += seconds;
            _fill.FillAmount = _passed / length;
            // Rounds up and stops at 1, so 0 is never shown: with a length of 5, 0 seconds passed
            // gives 5 and 4.2 gives 1.
            _countdown.Text = $"YOUR REWARD IN {Math.Max(1, (int)MathF.Ceiling(length - _passed))}";
            float beat = MathF.Sin(_passed * Beat);
            _rays.Turn = _passed * RayTurn;
            // The absolute value makes the picture hop up from 250 to 266 and never sink below its
            // place in Build, while it leans to both sides.
            _picture.AnchoredPosition = new(0, 250 + MathF.Abs(beat) * Bob);
            _picture.Turn = beat * Lean;
            var screen = UiCanvas.ScreenSize;
            for (int i = 0; i < Bubbles; i++)
            {
                // The index stands in for chance, so each bubble keeps its size and speed from
                // frame to frame. Bubble 3 is 50 + 21 = 71 wide and rises 70 + 39 = 109 a second.
                // The remainder brings it back to -100 once it reaches 100 above the screen's
                // height.
                float size = 50 + i * 37 % 90, height = (i * 431 + _passed * (70 + i * 13 % 60)) % (screen.Y + 200) - 100;
                // Multiples of 0.618 without their whole part scatter the bubbles across the
                // width: 0, 0.618, 0.236, 0.854 and so on. The sine sways each by up to 18 to
                // either side.
                _bubbles[i].Place(Spot.BottomLeft, (i * 0.618f % 1) * screen.X + MathF.Sin(_passed + i) * 18, height, size, size);
            }
            if (_passed >= length) Close(true);
        }
    }
}
