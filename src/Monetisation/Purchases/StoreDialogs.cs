namespace Quenvar.Monetisation;

/// <summary>
/// Says that nothing is charged before something is "bought" for the first time, and later only what is sold out. Set as presenter of the simulated
/// store.
/// </summary>
public sealed class StoreDialogs : IStorePresenter
{
    /// <summary>Whoever has taken something once knows that he pays nothing, and needs no second question after that of an offer.</summary>
    static readonly SavedValue<bool> SavedConsent = new("store_explained", false);

    public void Ask(StoreProduct product, bool isSoldOut, Action<bool> answered)
    {
        if (!isSoldOut && SavedConsent.Load())
        {
            answered(true);
            return;
        }
        List<UiCanvas> hidden = [];
        _ = new Dialog(product, isSoldOut, hidden, isTaken =>
        {
            foreach (var layer in hidden) layer.Enabled = true;
            if (isTaken) SavedConsent.Save(true);
            answered(isTaken);
        });
    }

    /// <param name="hidden">Is filled with the layers that make way for the dialog.</param>
    sealed class Dialog(StoreProduct product, bool isSoldOut, List<UiCanvas> hidden, Action<bool> closed) : ScreenOverlay(closed)
    {
        const int SortingOrder = 1000;
        const float Width = 860, InnerWidth = Width - 2 * Style.PanelPadding;

        protected override SceneObject Build()
        {
            // The window that asks would stick out behind the dialog.
            hidden.AddRange(UiCanvas.Layers.Where(static layer => layer.SortingOrder > 0));
            foreach (var open in hidden) open.Enabled = false;
            var layer = Elements.AddLayer("StoreDialog", SortingOrder).Object;
            Panels.AddShade(layer);
            var sheet = Panels.AddSheet(layer, "TRY IT OUT", Style.Green, Width, 910);
            var body = sheet.Body.Object;
            Elements.AddText(body, product.Title, Style.Heading.Sized(50), wraps: true).Place(Anchor.Top, 0, -60, InnerWidth, 120);
            var price = Elements.AddWell(body).Place(Anchor.Top, 0, -200, InnerWidth, 120);
            Elements.AddText(price.Object, $"{product.PriceText}  <color=#3DBB4B>you pay nothing</color>", Style.Heading).Fill(20, 0, 20);
            string explanation = isSoldOut
                ? "You have chosen for today. Tomorrow you can choose again."
                : "This store is a demonstration. No money is taken and no account is needed: take what you like and see what it does.";
            Elements.AddText(body, explanation, Style.Body.In(Style.SoftInk), wraps: true).Place(Anchor.Top, 0, -350, InnerWidth - 20, 150);
            if (!isSoldOut) AddButton(Style.Green, "TAKE IT", 230, answer: true);
            AddButton(Style.White, isSoldOut ? "See you tomorrow" : "Not now", 74, answer: false);
            sheet.Close.onClick.Add(() => Close(false));
            return layer;

            void AddButton(Tone tone, string caption, float height, bool answer)
            {
                var button = Buttons.AddPlain(body, tone, name: caption);
                button.Control.Place(Anchor.Bottom, 0, height, InnerWidth, 130);
                Elements.AddText(button.Face.Object, caption, answer ? Style.OnButton.Sized(48).Edged(tone.Lip) : Style.Heading).Fill();
                button.Control.onClick.Add(() => Close(answer));
            }
        }

        protected override void Animate(float seconds) { }
    }
}
