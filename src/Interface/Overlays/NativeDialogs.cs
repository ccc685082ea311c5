namespace Quenvar.Interface;

/// <summary>Shows what the native side has to say. What comes from a server is shown as plain text. Set as presenter of the native side.</summary>
public sealed class NativeDialogs : INativePresenter
{
    public void Show(NativeDialog dialog, Action pressed) => _ = new Dialog(dialog, pressed);

    sealed class Dialog(NativeDialog dialog, Action pressed) : ScreenOverlay(_ => pressed())
    {
        const int SortingOrder = 1001;
        const float Width = 900, InnerWidth = Width - 2 * Style.PanelPadding, RowHeight = 130, Gap = 24;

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
            bool canUpdate = dialog.OffersStorePage && Settings.Current.StorePage.Length > 0;
            int rows = 1 + dialog.Links.Length + (canUpdate ? 1 : 0);
            float footHeight = 60 + rows * (RowHeight + Gap);
            string text = Clean(dialog.Text, MaxTextCharacters);
            _textHeight = TextLayouts.Of(text, new TextLayoutOptions(LetterStyle.Size) { Wraps = true, Width = InnerWidth - 40 }).Size.Y + 40;
            float height = Math.Clamp(_textHeight, 160, 900) + footHeight + 160;
            var sheet = Panels.AddSheet(layer, Clean(dialog.Title, MaxTitleCharacters), dialog.QuitsGame ? Style.Red : Style.Blue, Width, height);
            sheet.Close.Object.Active = false;
            var body = sheet.Body.Object;
            var list = Panels.AddList(body);
            list.Column.Heights = ChildSize.Fit;
            _textScroll = list.Scroll;
            _textScroll.Fill(20, footHeight, 20, 10);
            Elements.AddText(list.Column.Object, text, LetterStyle, wraps: true).MinSize = 0;
            float nextHeight = 50;
            AddButton(dialog.QuitsGame ? Style.White : Style.Green, dialog.Button.Length > 0 ? dialog.Button : "OK", () => Close(true));
            if (canUpdate) AddButton(Style.Green, "Update", () => App.OpenAddress(Settings.Current.StorePage));
            foreach (var (caption, address) in dialog.Links) AddButton(Style.White, caption, () => App.OpenAddress(address));
            return layer;

            void AddButton(Tone tone, string caption, Action press)
            {
                caption = Clean(caption, MaxCaptionCharacters);
                var button = Buttons.AddPlain(body, tone, name: caption);
                button.Control.Place(Anchor.Bottom, 0, nextHeight + RowHeight / 2, InnerWidth, RowHeight);
                var style = tone == Style.White ? Style.Heading : Style.OnButton.Sized(48).Edged(tone.Lip);
                Elements.AddText(button.Face.Object, caption, style).Fill(20, 0, 20);
                button.Control.onClick.Add(press);
                nextHeight += RowHeight + Gap;
            }
        }

        static string Clean(string text, int maxCharacters) =>
            Markup.RemoveTags(text.Length > maxCharacters ? $"{text.AsSpan(0, maxCharacters)}..." : text);

        /// <summary>Does nothing: the player can't get past this dialog by key.</summary>
        protected override void Leave() { }

        protected override void Animate(float seconds)
        {
            if (Input.WheelNotches != 0) _textScroll.Progress -= Input.WheelNotches * WheelDistance / _textHeight;
        }
    }
}
