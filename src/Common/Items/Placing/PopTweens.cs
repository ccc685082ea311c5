namespace Quenvar.Common;

/// <summary>How things of a business come and go.</summary>
public static class PopTweens
{
    /// <summary>Grows an object to the size that it was given in the scene.</summary>
    public static void PopIn(this SceneObject host, float seconds) => host.PopIn(AuthoredPose.GetOrAdd(host).Scale, seconds);

    public static void PopIn(this SceneObject host, Vector3 size, float seconds)
    {
        Tweens.Kill(host);
        host.Active = true;
        host.ScaleTo(size, seconds).From(Vector3.Zero).Ease(Ease.OutBack);
    }

    /// <summary>Shrinks an object to nothing and switches it off then.</summary>
    public static void PopOut(this SceneObject host, float seconds, Ease ease = Ease.InBack)
    {
        AuthoredPose.GetOrAdd(host);
        Tweens.Kill(host);
        host.ScaleTo(0, seconds).Ease(ease).OnComplete(() => host.Active = false);
    }
}
