namespace Quenvar.Interface;

/// <summary>The button of the window in front that a key presses, too: the green one or, if none can be pressed, the blue one.</summary>
static class MainButton
{
    /// <summary>
    /// Presses the button if the key was pressed. With Alt that belongs to the program's window, which fills the screen or leaves it. Does nothing if
    /// one has to choose between several of a colour, as in a list.
    /// </summary>
    public static void HearKey()
    {
        if (!Input.IsPressed(Key.Enter) || Input.IsHeld(Key.Alt)) return;
        var buttons = Scenes.FindAll<UiButton>().FindAll(static button => button.Rect.Canvas);
        int front = buttons.Select(static button => button.Rect.Canvas!.SortingOrder).DefaultIfEmpty().Max();
        var usable = buttons.FindAll(button => button.Rect.Canvas!.SortingOrder == front && button.IsUsable && Ui.CanReach(button));
        var choices = usable.FindAll(static button => HasTone(button, Style.Green));
        if (choices.Count == 0) choices = usable.FindAll(static button => HasTone(button, Style.Blue));
        if (choices is [var only]) only.TryPress();
    }

    static bool HasTone(UiButton button, Tone tone)
    {
        var ground = button.Find<UiImage>();
        return ground && ground.Box?.Bottom == tone.Bottom;
    }
}
