namespace Quenvar.Interface;

/// <summary>Shows what the native side has to say. What comes from a server is shown as plain text. Set as stage of the native controller.</summary>
public sealed class NativeDialogs : INativeStage
{
    public void Show(NativeDialog dialog, Action pressed) => _ = new Dialog(dialog, pressed);

    sealed class Dialog(NativeDialog dialog, Action pressed) : ScreenOverlay(_ => pressed())
    {
        const int Order = 1001;
        const float Width = 900, Inner = Width - 2 * Style.PanelPadding, Row = 130, Gap = 24;

        /// <summary>How far each notch of the wheel moves the text.</summary>
        const float WheelStep = 160;

        /// <summary>Most letters that are shown of a text, a title and a button's caption. A server may send megabytes.</summary>
        const int LongestText = 50_000, LongestTitle = 40, LongestCaption = 60;

        static readonly TextStyle Letters = Style.Body.At(38);

        UiScroll _text = null!;
        float _length;

        protected override SceneObject Build()
        {
            var layer = Elements.Layer("NativeDialog", Order).Object;
            Panels.Shade(layer);
            bool canUpdate = dialog.IsUpdate && Settings.Current.StorePage.Length > 0;
            int rows = 1 + dialog.Links.Length + (canUpdate ? 1 : 0);
            float foot = 60 + rows * (Row + Gap);
            string text = Clean(dialog.Text, LongestText);
            _length = TextLayouts.Of(text, new TextForm(Letters.Size) { Wraps = true, Width = Inner - 40 }).Size.Y + 40;
            float height = Math.Clamp(_length, 160, 900) + foot + 160;
            var sheet = Panels.Sheet(layer, Clean(dialog.Title, LongestTitle), dialog.IsTheEnd ? Style.Red : Style.Blue, Width, height);
            sheet.Close.Object.Active = false;
            var body = sheet.Body.Object;
            var list = Panels.List(body);
            list.Column.Heights = ChildSize.Fit;
            _text = list.Scroll;
            _text.Fill(20, foot, 20, 10);
            Elements.Text(list.Column.Object, text, Letters, wraps: true).LeastSize = 0;
            float next = 50;
            AddButton(dialog.IsTheEnd ? Style.White : Style.Green, dialog.Button.Length > 0 ? dialog.Button : "OK", () => Close(true));
            if (canUpdate) AddButton(Style.Green, "Update", () => App.OpenAddress(Settings.Current.StorePage));
            foreach (var (caption, address) in dialog.Links) AddButton(Style.White, caption, () => App.OpenAddress(address));
            return layer;

            void AddButton(Tone tone, string caption, Action press)
            {
                caption = Clean(caption, LongestCaption);
                var button = Buttons.Plain(body, tone, name: caption);
                button.Control.Place(Anchor.Bottom, 0, next + Row / 2, Inner, Row);
                Elements.Text(button.Face.Object, caption, tone == Style.White ? Style.Heading : Style.OnButton.At(48).Edged(tone.Lip))
                    .Fill(20, 0, 20);
                button.Control.onClick.Add(press);
                next += Row + Gap;
            }
        }

        static string Clean(string text, int longest) => Markup.Remove(text.Length > longest ? $"{text.AsSpan(0, longest)}..." : text);

        /// <summary>Does nothing: the player can't get past this dialog by key.</summary>
        protected override void Leave() { }

        protected override void Move(float seconds)
        {
            if (Input.Wheel != 0) _text.Progress -= Input.Wheel * WheelStep / _length;
        }
    }
}
