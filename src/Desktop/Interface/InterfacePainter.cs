namespace Quenvar.Desktop;

/// <summary>Draws all canvases: those over the window after the world, those in the world while that is drawn. One call for each canvas.</summary>
sealed class InterfacePainter(string cacheFolder)
{
    static readonly Comparison<(float Distance, WorldPanel Panel)> FarFirst = (a, b) => b.Distance.CompareTo(a.Distance);

    readonly CanvasPainter _canvasPainter = new(cacheFolder);
    readonly List<(float Distance, WorldPanel Panel)> _seenPanels = [];

    /// <summary>Takes new pictures for as many seconds as there are. Call it before anything is drawn.</summary>
    public void Prepare(float seconds)
    {
        foreach (var canvas in UiCanvas.Layers) _ = canvas.Marks; // tells which pictures are needed
        _canvasPainter.Prepare(seconds);
    }

    /// <summary>Draws the canvases over the window. Call it after the world was drawn.</summary>
    public void DrawScreen(int width, int height)
    {
        // Canvas units are counted from the lower left corner of the window.
        var view = Matrix4x4.CreateScale(2 * Screen.Scale / width, 2 * Screen.Scale / height, 0) * Matrix4x4.CreateTranslation(-1, -1, 0);
        foreach (var canvas in UiCanvas.Layers) _canvasPainter.Draw(canvas.Marks, view, isInWorld: false);
    }

    /// <summary>Draws the canvases that stand in the world, when the world painter calls for them.</summary>
    public void DrawPanels(Lens lens)
    {
        _seenPanels.Clear();
        foreach (var panel in WorldPanel.All)
            if (IsSeen(panel, lens, out float distance)) _seenPanels.Add((distance, panel));
        _seenPanels.Sort(FarFirst);
        foreach (var (_, panel) in _seenPanels) _canvasPainter.Draw(panel.Marks, panel.Matrix * lens.WorldToPicture, isInWorld: true);
    }

    static bool IsSeen(WorldPanel panel, in Lens lens, out float distance)
    {
        var place = lens.ToViewport(panel.Object.Position);
        distance = place.Z;
        if (distance <= 0) return false;
        // Contents may stick out of their panel, so there is room for twice its size.
        float reach = panel.Size.Length() * panel.UnitLength * MathF.Abs(panel.Object.Scale.X);
        float share = reach / (distance * MathF.Tan(lens.Eye.FieldOfViewDegrees * Angles.RadiansPerDegree / 2)
            * 2 * MathF.Min(1, lens.Projection.M22 / lens.Projection.M11));
        return place.X > -share && place.X < 1 + share && place.Y > -share && place.Y < 1 + share;
    }
}
