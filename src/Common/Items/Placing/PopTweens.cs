namespace Quenvar.Common;

/// <summary>How things of a business come and go.</summary>
public static class PopTweens
{
    /// <summary>Grows an object to the size that it was given in the scene.</summary>
    public static void PopIn(this SceneObject sceneObject, float seconds) => sceneObject.PopIn(AuthoredPose.GetOrAdd(sceneObject).Scale, seconds);

    public static void PopIn(this SceneObject sceneObject, Vector3 size, float seconds)
    {
        Tweens.Kill(sceneObject);
        sceneObject.Active = true;
        sceneObject.ScaleTo(size, seconds).From(Vector3.Zero).Ease(Ease.OutBack);
    }

    /// <summary>Shrinks an object to nothing and switches it off then.</summary>
    public static void PopOut(this SceneObject sceneObject, float seconds, Ease ease = Ease.InBack)
    {
        AuthoredPose.GetOrAdd(sceneObject);
        Tweens.Kill(sceneObject);
        sceneObject.ScaleTo(0, seconds).Ease(ease).OnComplete(() => sceneObject.Active = false);
    }
}
