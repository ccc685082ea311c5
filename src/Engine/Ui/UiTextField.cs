using System.Text;

namespace Quenvar.Engine;

/// <summary>
/// One line to write in. Pressing it selects it; pressing anything else, Enter or Escape leaves it. Meanwhile the keys that one writes with are its
/// own. Shows itself through a text, a hint and a caret, if it has them.
/// </summary>
public sealed class UiTextField : UiControl
{
    const float RepeatDelay = 0.4f, RepeatPause = 0.04f;

    static readonly Key[] RepeatingKeys = [Key.Left, Key.Right, Key.Backspace, Key.Delete];

    /// <summary>Raised with the new text at every change by the player.</summary>
    public readonly WiredEvent<string> onValueChanged = new();

    public readonly WiredEvent<string> onSelect = new(), onDeselect = new();

    string _text = "";
    int _caretIndex, _maxCharacters = int.MaxValue;
    double _nextRepeatTime;

    /// <summary>What is written in the field. Setting it tells the listeners if this is a change.</summary>
    public string Text
    {
        get => _text;
        set
        {
            string before = _text;
            SetQuietly(value);
            if (_text != before) onValueChanged.Raise(_text);
        }
    }

    /// <summary>The most characters that the field takes.</summary>
    public int MaxCharacters
    {
        get => _maxCharacters;
        set
        {
            _maxCharacters = value;
            Text = _text;
        }
    }

    /// <summary>The text element that shows what is written; aligned left.</summary>
    public UiText? ShownText { get; set; }

    /// <summary>The object that shows while nothing is written nor about to be.</summary>
    public SceneObject? Hint { get; set; }

    /// <summary>The mark that shows where one writes while the field is selected. It lies below the shown text, held at its left edge.</summary>
    public UiRect? Caret { get; set; }

    public bool IsSelected => Ui.Selected == Object;

    /// <summary>Changes the text without telling the listeners, for those who correct it. What stands behind the caret stays there.</summary>
    public void SetQuietly(string value)
    {
        int behind = _text.Length - _caretIndex;
        _text = value[..ClampIndex(value, _maxCharacters)];
        _caretIndex = ClampIndex(_text, Math.Max(0, _text.Length - behind));
        Show();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Show();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (IsSelected) Ui.Selected = null;
    }

    internal void Enter()
    {
        _caretIndex = _text.Length;
        Show();
        onSelect.Raise(_text);
    }

    internal void Leave()
    {
        Show();
        onDeselect.Raise(_text);
    }

    /// <summary>Takes the keys of this frame.</summary>
    internal void TakeKeys()
    {
        bool isDone = Input.IsPressedToWrite(Key.Escape) || (Input.IsPressedToWrite(Key.Enter) && !Input.IsHeldToWrite(Key.Alt));
        if (isDone || !IsUsable)
        {
            Ui.Selected = null;
            return;
        }
        foreach (var character in Input.Typed.EnumerateRunes())
            if (!Rune.IsControl(character) && _text.Length + character.Utf16SequenceLength <= _maxCharacters)
                Replace(_caretIndex, _caretIndex, $"{character}");
        foreach (var key in RepeatingKeys)
            if (TakePress(key)) Edit(key);
        if (Input.IsPressedToWrite(Key.Home)) MoveCaret(0);
        if (Input.IsPressedToWrite(Key.End)) MoveCaret(_text.Length);
    }

    protected override void Use()
    {
        if (!ShownText) return;
        float x = ShownText.Rect.FromScreen(Input.PointerPosition).X - ShownText.Rect.Area.X;
        int index = 0;
        while (index < _text.Length && x > MiddleOfCharacter(index)) index = FindIndexAfter(index);
        MoveCaret(index);

        float MiddleOfCharacter(int at) => (MeasureWidthUpTo(at) + MeasureWidthUpTo(FindIndexAfter(at))) / 2;
    }

    void Edit(Key key)
    {
        if (key == Key.Left) MoveCaret(FindIndexBefore(_caretIndex));
        else if (key == Key.Right) MoveCaret(FindIndexAfter(_caretIndex));
        else if (key == Key.Backspace) Replace(FindIndexBefore(_caretIndex), _caretIndex, "");
        else Replace(_caretIndex, FindIndexAfter(_caretIndex), "");
    }

    void Replace(int start, int end, string replacement)
    {
        string behind = _text[end..];
        if (start == end && replacement == "") return;
        _caretIndex = end;
        Text = _text[..start] + replacement + behind;
    }

    /// <summary>Whether a key acts in this frame: at once, and again and again if it stays down.</summary>
    bool TakePress(Key key)
    {
        bool isNew = Input.IsPressedToWrite(key);
        if (!isNew && (!Input.IsHeldToWrite(key) || Clock.RealTime < _nextRepeatTime)) return false;
        _nextRepeatTime = Clock.RealTime + (isNew ? RepeatDelay : RepeatPause);
        return true;
    }

    void MoveCaret(int index)
    {
        _caretIndex = index;
        Show();
    }

    void Show()
    {
        if (ShownText) ShownText.Text = Markup.Escape(_text);
        if (Hint) Hint.Active = _text == "" && !IsSelected;
        if (!Caret) return;
        Caret.Object.Active = IsSelected;
        Caret.AnchoredPosition = Caret.AnchoredPosition with { X = MeasureWidthUpTo(_caretIndex) };
    }

    float MeasureWidthUpTo(int index) => ShownText && index > 0 ? TextLayouts.MeasureWidth(_text[..index], ShownText.Layout.TypeSize) : 0;

    /// <summary>The index behind the next character, which may be two signs that stay together.</summary>
    int FindIndexAfter(int index)
    {
        index = Math.Min(index + 1, _text.Length);
        return index < _text.Length && char.IsLowSurrogate(_text[index]) ? index + 1 : index;
    }

    int FindIndexBefore(int index) => ClampIndex(_text, index - 1);

    static int ClampIndex(string text, int index)
    {
        index = Math.Clamp(index, 0, text.Length);
        return index > 0 && index < text.Length && char.IsLowSurrogate(text[index]) ? index - 1 : index;
    }
}
