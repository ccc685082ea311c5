namespace Quenvar.Art;

/// <summary>Tells small movements whether anybody can see them, so that they cost nothing elsewhere.</summary>
public static class Visibility
{
    /// <summary>How far outside the picture still counts, as a share of its size: things are larger than their middle.</summary>
    const float MarginShare = 0.2f;

    static int s_frame = -1;
    static Lens s_lens;

    static Visibility() => Statics.OnReset(() => s_frame = -1);

    public static bool IsInSight(Vector3 place)
    {
        if (s_frame != Clock.Frame)
        {
            s_frame = Clock.Frame;
            s_lens = ViewPoint.Current.Through(Screen.Width / (float)Screen.Height);
        }
        var at = s_lens.ToViewport(place);
        return at.Z > 0 && at.X is > -MarginShare and < 1 + MarginShare && at.Y is > -MarginShare and < 1 + MarginShare;
    }
}
