/*
 * Keeps a sheet with a sound source on a layer of its own and switches just the sheet on and off,
 * while the component itself sits on the layer. Build has to come first, since it sets the sheet
 * that the rest reads, and it leaves the sheet hidden. Show hands Hide to Ui as a closer, and Hide
 * takes it back, whether a button or the closer called it.
 */
namespace Quenvar.Playthrough;

/// <summary>One window with one button. The zone shows it; the button or Escape closes it.</summary>
sealed class GalleryWindow : Component
{
    const float GrowSeconds = 0.5f;

    SceneObject _sheet = null!;
    double _shownAt;

    public bool IsShown => _sheet.Active;

    /// <summary>Seconds since it was last shown.</summary>
    public float ShownSeconds => (float)(Clock.RealTime - _shownAt);

    public static GalleryWindow Build()
    {
        var canvas = Elements.AddLayer("window", 400);
        var window = canvas.Object.Add<GalleryWindow>();
        canvas.Object.Add<SoundSource>();
        var panel = Panels.AddSheet(canvas.Object, "HELLO", Style.Purple, 800, 620);
        window._sheet = panel.Sheet.Object;
        Elements.AddText(panel.Body.Object, "This zone was filled by standing still.", Style.Body, wraps: true).Fill(0, 160, 0, 0);
        var button = Buttons.AddLabelled(panel.Body.Object, Style.Green, "FINE");
        button.Ground.Place(Anchor.Bottom, 0, 0, 420, 136);
        button.Control.onClick.Add(() => window.Hide());
        panel.Close.onClick.Add(() => window.Hide());
        window._sheet.Active = false;
        return window;
    }

    public void Show()
    {
        _sheet.Active = true;
        _shownAt = Clock.RealTime;
        // Set back on each showing, so the sheet grows from a hundredth of its size every time and
        // not just the first.
        _sheet.LocalScale = new(0.01f);
        _sheet.ScaleTo(1, GrowSeconds).Ease(Ease.OutBack);
        Ui.AddCloser(Hide);
    }

    public bool Hide()
    {
        Ui.RemoveCloser(Hide);
        Find<SoundSource>()!.PlayOneShot(SoundTable.FindSound("Click"));
        _sheet.Active = false;
        return true;
    }
}
