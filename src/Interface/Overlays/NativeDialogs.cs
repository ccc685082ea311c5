/*
 * Turns a native dialog into a sheet of text above a column of buttons, shown while the game is
 * suspended. The overlay base calls Build on its first Advance and Animate on later ones, so the
 * text scrolls by wheel without tweens or hooks. Only the first button closes the sheet; then the
 * layer is destroyed and the caller's action runs.
 */
namespace Quenvar.Interface;

/// <summary>Shows what the native side has to say. What comes from a server is shown as plain text. Set as presenter of the native side.</summary>
public sealed class NativeDialogs : INativePresenter
{
    /// <summary>
    /// Nothing needs to keep the new object: its base constructor hands it to App.Suspend.
    /// </summary>
    public void Show(NativeDialog dialog, Action pressed) => _ = new Dialog(dialog, pressed);

    /// <summary>
    /// The answer is dropped, as the only one ever given is true.
    /// </summary>
    sealed class Dialog(NativeDialog dialog, Action pressed) : ScreenOverlay(_ => pressed())
    {
        const int SortingOrder = 1001;
        const float Width = 900, InnerWidth = Width - 2 * Style.PanelPadding, HeadHeight = 160;
        const float TextMargin = 20, MinTextHeight = 160, MaxTextHeight = 900;
        const float RowHeight = 130, RowGap = 24, RowMargin = 20, FootMargin = 50, FootPadding = 60;

        /// <summary>How far each notch of the wheel moves the text.</summary>
        const float WheelDistance = 160;

        /// <summary>Most letters that are shown of a text, a title and a button's caption. A server may send megabytes.</summary>
        const int MaxTextCharacters = 50_000, MaxTitleCharacters = 40, MaxCaptionCharacters = 60;

        static readonly TextStyle LetterStyle = Style.Body.Sized(38);

        UiScroll _textScroll = null!;
        float _textHeight;

        protected override SceneObject Build()
        {
            var layer = Elements.AddLayer("NativeDialog", SortingOrder).Object;
            Panels.AddShade(layer);
            var buttons = ListButtons();
            // With one button this is 60 + 154 = 214, with three 522; the topmost button always
            // ends 34 below that.
            float footHeight = FootPadding + buttons.Count * (RowHeight + RowGap);
            string text = Clean(dialog.Text, MaxTextCharacters);
            // Measured before the sheet exists, because the sheet's height depends on it.
            var layout = TextLayouts.Of(text, new TextLayoutOptions(LetterStyle.Size) { Wraps = true, Width = InnerWidth - 2 * TextMargin });
            _textHeight = layout.Size.Y + 2 * TextMargin;

            // Long text scrolls instead of stretching the sheet: 2000 of text and one button give
            // 160 + 900 + 214 = 1274. The field keeps the unclamped height for the wheel.
            float height = HeadHeight + Math.Clamp(_textHeight, MinTextHeight, MaxTextHeight) + footHeight;
            var sheet = Panels.AddSheet(layer, Clean(dialog.Title, MaxTitleCharacters), dialog.QuitsGame ? Style.Red : Style.Blue, Width, height);
            sheet.Close.Object.Active = false;
            AddText(sheet.Body.Object, text, footHeight);
            for (int i = 0; i < buttons.Count; i++) AddButton(sheet.Body.Object, buttons[i], FootMargin + i * (RowHeight + RowGap));
            return layer;
        }

        /// <summary>Lists what can be pressed, the lowest button first.</summary>
        List<(Tone Tone, string Caption, Action Press)> ListButtons()
        {
            // White in a dialog that quits the game, which leaves Update as the only green button
            // for the Enter key. With two green ones that key does nothing.
            List<(Tone, string, Action)> buttons =
                [(dialog.QuitsGame ? Style.White : Style.Green, dialog.Button.Length > 0 ? dialog.Button : "OK", () => Close(true))];
            if (dialog.OffersStorePage && Settings.Current.StorePage.Length > 0)
                buttons.Add((Style.Green, "Update", () => App.OpenAddress(Settings.Current.StorePage)));
            // Opening an address leaves the dialog standing, so the player can still come back and
            // close it.
            foreach (var (caption, address) in dialog.Links) buttons.Add((Style.White, caption, () => App.OpenAddress(address)));
            return buttons;
        }

        void AddText(SceneObject body, string text, float footHeight)
        {
            var list = Panels.AddList(body);
            list.Column.Heights = ChildSize.Fit;
            _textScroll = list.Scroll;
            // The foot's height as lower margin keeps the text clear of the buttons.
            _textScroll.Fill(TextMargin, footHeight, TextMargin, TextMargin / 2);
            Elements.AddText(list.Column.Object, text, LetterStyle, wraps: true).MinTypeSize = 0;
        }

        static void AddButton(SceneObject body, (Tone Tone, string Caption, Action Press) wanted, float height)
        {
            string caption = Clean(wanted.Caption, MaxCaptionCharacters);
            var button = Buttons.AddPlain(body, wanted.Tone, name: caption);
            // The height given is the button's lower edge; half a row leads to its middle, so 50
            // becomes 115.
            button.Control.Place(Anchor.Bottom, 0, height + RowHeight / 2, InnerWidth, RowHeight);
            var style = wanted.Tone == Style.White ? Style.Heading : Style.OnButton.Sized(48).Edged(wanted.Tone.Lip);
            Elements.AddText(button.Face.Object, caption, style).Fill(RowMargin, 0, RowMargin);
            button.Control.onClick.Add(wanted.Press);
        }

        /// <summary>
        /// Cuts before removing tags, which bounds the work on huge texts; tags therefore count
        /// towards the limit.
        /// </summary>
        static string Clean(string text, int maxCharacters) =>
            Markup.RemoveTags(text.Length > maxCharacters ? $"{text.AsSpan(0, maxCharacters)}..." : text);

        /// <summary>Does nothing: the player can't get past this dialog without pressing a button.</summary>
        protected override void Leave() { }

        protected override void Animate(float seconds)
        {
            // Progress is a share of the whole, so the distance is divided by the text's height:
            // at 1600 a notch moves it by 0.1. The margins keep the divisor above zero even for
            // empty text.
            if (Input.WheelNotches != 0) _textScroll.Progress -= Input.WheelNotches * WheelDistance / _textHeight;
        }
    }
}
