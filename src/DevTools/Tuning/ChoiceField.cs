namespace Quenvar.DevTools;

/// <summary>One of a few names, chosen by arrows.</summary>
public sealed class ChoiceField : Component
{
    public UiText label = null!;

    IReadOnlyList<string> _names = [];

    /// <summary>Raised with the place of the name that a tester has chosen.</summary>
    public event Action<int>? onChosen;

    public int Index { get; private set; }

    public void Show(IReadOnlyList<string> names, int index)
    {
        _names = names;
        Index = Math.Clamp(index, 0, Math.Max(0, names.Count - 1));
        label.Text = names.Count > 0 ? names[Index] : "";
    }

    /// <summary>Goes on by one name; called by the arrows. After the last one comes the first.</summary>
    public void Step(int direction)
    {
        if (_names.Count == 0) return;
        Show(_names, (Index + direction + _names.Count) % _names.Count);
        onChosen.Raise(Index);
    }
}
