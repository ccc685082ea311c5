namespace Quenvar.Art;

/// <summary>Cuts a bar into equal pieces, one for each step. Lies over the bar; its owner says how many there are.</summary>
public sealed class BarNotches : Component
{
    const float NotchWidth = 8;

    readonly List<UiImage> _notches = [];

    public void Show(int pieces)
    {
        for (int i = 1; i < pieces; i++)
        {
            if (_notches.Count < i) _notches.Add(Elements.AddBox(Object, new BoxLook(Style.Card), "Notch"));
            _notches[i - 1].Place(new(i / (float)pieces, 0.5f), 0, 0, NotchWidth, Find<UiRect>()!.Size.Y);
        }
        for (int i = 0; i < _notches.Count; i++) _notches[i].Object.Active = i < pieces - 1;
    }
}
