namespace Quenvar.Common;

/// <summary>How things of a business come and go.</summary>
public static class PopTweens
{
    /// <summary>Grows an object to the size that it was given in the scene.</summary>
    public static void PopIn(this SceneObject place, float seconds) => place.PopIn(AuthoredPose.GetOrAdd(place).Scale, seconds);

    public static void PopIn(this SceneObject place, Vector3 size, float seconds)
    {
        Tweens.Kill(place);
        place.Active = true;
        place.ScaleTo(size, seconds).From(Vector3.Zero).Ease(Ease.OutBack);
    }

    /// <summary>Shrinks an object to nothing and switches it off then.</summary>
    public static void PopOut(this SceneObject place, float seconds, Ease ease = Ease.InBack)
    {
        AuthoredPose.GetOrAdd(place);
        Tweens.Kill(place);
        place.ScaleTo(0, seconds).Ease(ease).OnComplete(() => place.Active = false);
    }
}
