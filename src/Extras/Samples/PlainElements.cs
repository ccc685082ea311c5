namespace Quenvar.Extras;

/// <summary>Plain elements for the service layer's own panels, where looks matter less than the number of lines.</summary>
public static class PlainElements
{
    public static readonly Rgba TitleColor = 0xFF6400, SubtitleColor = Rgba.White, HighlightColor = 0xFFEB04;

    const float TitleSize = 15, TextSize = 12, LineHeightScale = 1.4f, Margin = 5;

    /// <summary>Stacks elements below a title, or without one if it is empty. Fills its parent.</summary>
    public static UiColumn CreateBoxWithElements(SceneObject parent, string title, params UiPart[] elements)
    {
        var box = Elements.AddPart<UiColumn>(parent, "Box", column =>
        {
            column.Spacing = Margin;
            column.Padding = new(Margin);
            column.Widths = ChildSize.Fill;
        }).Fill();
        if (title.Length > 0) CreateTitleLabel(box.Object, title).Named("title-label");
        foreach (var element in elements) element.Object.Parent = box.Object;
        return box;
    }

    public static UiText CreateTitleLabel(SceneObject parent, string title) => CreateLabel(parent, title, TitleSize, TitleColor);

    public static UiText CreateSubtitleLabel(SceneObject parent, string subtitle) => CreateLabel(parent, subtitle, TextSize, SubtitleColor);

    public static UiButton CreateButton(SceneObject parent, string title, Action action)
    {
        var button = Buttons.AddLabelled(parent, Style.Blue, title, size: TitleSize);
        button.Control.onClick.Add(action);
        return button.Control;
    }

    public static UiButton CreateClickableLabel(SceneObject parent, string text, Action? action)
    {
        var label = CreateLabel(parent, text, TextSize, HighlightColor).Named("clickable-label");
        label.TakesPointer = true;
        var press = label.Object.Add<UiButton>();
        if (action is not null) press.onClick.Add(action);
        return press;
    }

    public static void MakeRounded(UiImage element, float radius) => element.Box = (element.Box ?? default) with { Radius = radius };

    /// <summary>Takes an element out of its line or puts it back.</summary>
    public static void SetVisible(UiPart element, bool visible) => element.Object.Active = visible;

    /// <summary>Sizes the first text inside a box, if there is one.</summary>
    public static void SetFontSize(UiPart helpBox, float size)
    {
        var text = helpBox.FindInChildren<UiText>(includesInactive: true);
        if (text) text.TypeSize = size;
    }

    static UiText CreateLabel(SceneObject parent, string text, float size, Rgba color)
    {
        var label = Elements.AddText(parent, text, new(size, color), TextAlignment.Left);
        label.MinTypeSize = 0;
        label.Rect.Height = size * LineHeightScale + Margin;
        return label;
    }
}
