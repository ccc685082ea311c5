namespace _Game.Scripts;

/// <summary>Greys an element with everything on it while a purchase is under way. Its owner calls it.</summary>
public sealed class UIColorDarker : Component
{
    static readonly Rgba DarkTint = new(89, 89, 89, 204);

    public List<UiGraphic> allCanvasRenderers = [];
    public UiButton? button;

    /// <summary>Lists everything below the element, and the element last. For whoever builds it.</summary>
    public void GetAllCanvasRenderers()
    {
        allCanvasRenderers = this.GetAllDescendants<UiGraphic>();
        var own = Find<UiGraphic>();
        if (own) allCanvasRenderers.Add(own);
        button = Find<UiButton>();
    }

    public void AddCanvasRenderers(UiGraphic[] renderers) => allCanvasRenderers.AddRange(renderers);

    public void RemoveCanvasRenderers(UiGraphic[] renderers)
    {
        foreach (var renderer in renderers) allCanvasRenderers.Remove(renderer);
    }

    /// <summary>Greys the element or gives it its colours back. Buttons that are switched off meanwhile don't turn to stone on top of it.</summary>
    public void SetDark(bool isDark)
    {
        if (button) button.LooksDisabledWhenOff = !isDark;
        foreach (var renderer in allCanvasRenderers)
        {
            renderer.Tint = isDark ? DarkTint : Rgba.White;
            var below = renderer.Find<UiButton>();
            if (below) below.LooksDisabledWhenOff = !isDark;
        }
    }
}
