namespace Quenvar.Interface;

/// <summary>The green button of the window in front, which a key presses, too.</summary>
static class MainButton
{
    /// <summary>Does nothing if none can be pressed, or if one has to choose between several, as in a list.</summary>
    public static void TryPress()
    {
        var buttons = Scenes.FindAll<UiButton>().FindAll(static button => button.Rect.Canvas);
        int front = buttons.Select(static button => button.Rect.Canvas!.SortingOrder).DefaultIfEmpty().Max();
        if (buttons.FindAll(button => button.Rect.Canvas!.SortingOrder == front && button.IsUsable && IsGreen(button)) is [var only]) only.TryPress();
    }

    static bool IsGreen(UiButton button)
    {
        var ground = button.Find<UiImage>();
        return ground && ground.Box?.Bottom == Style.Green.Bottom;
    }
}
