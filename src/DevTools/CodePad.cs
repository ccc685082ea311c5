/*
 * Gathers presses and typed input in one text field, whose change callback hands the text over and
 * empties the field once it holds four characters.
 */
namespace Quenvar.DevTools;

/// <summary>Takes four digits from keys on the screen or the keyboard.</summary>
public sealed class CodePad : ToolSheet
{
    public const int DigitCount = 4;

    public UiTextField field = null!;

    public event Action<string>? onCodeWritten;

    public void Press(int digit)
    {
        Ui.Selected = field.Object;
        field.Text += digit;
    }

    public void Clear()
    {
        field.Text = "";
        Ui.Selected = field.Object;
    }

    protected override void OnCreate() => field.onValueChanged.Add(OnTextChanged);

    protected override void OnEnable()
    {
        base.OnEnable();
        Clear();
    }

    void OnTextChanged(string text)
    {
        if (text.Length < DigitCount) return;
        // Emptied before the event, so handlers find a blank field; text still holds the digits.
        field.SetQuietly("");
        onCodeWritten.Raise(text);
    }
}
