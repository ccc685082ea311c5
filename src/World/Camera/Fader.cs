namespace _Game.Scripts;

/// <summary>Makes scenery see-through while what the camera looks at is in its trigger. Finds what it fades on its first frame.</summary>
public sealed class Fader : Component
{
    /// <summary>Tag of the collider that marks what the camera looks at.</summary>
    public const string CameraTag = "FollowerCam";

    const float FaintOpacity = 0.1f, LowOpacity = 0.2f, FadeSeconds = 0.7f, SlowFadeSeconds = 1;

    /// <summary>The scenery that is faded; unless set, all below the fader itself.</summary>
    public SceneObject? container;

    readonly List<MeshView> _renderers = [];

    public void SetRendererAlphas(float alpha) => Fade(alpha, FadeSeconds);

    public void SetRendererAlpha1() => Fade(1, SlowFadeSeconds);

    /// <summary>Fades the scenery until it can only just be seen; it never goes altogether.</summary>
    public void SetRendererAlpha0() => Fade(LowOpacity, SlowFadeSeconds);

    protected override void OnStart()
    {
        foreach (var view in (container ? container : Object).FindAllInChildren<MeshView>(includesInactive: true))
            if (view.FindInChildren<ParticleEmitter>(includesInactive: true) == null
                && view.FindInChildren<WorldPanel>(includesInactive: true) == null)
                _renderers.Add(view);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Object.Tag == CameraTag) SetRendererAlphas(FaintOpacity);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.Object.Tag == CameraTag) SetRendererAlphas(1);
    }

    void Fade(float alpha, float seconds)
    {
        Tweens.Kill(this);
        foreach (var view in _renderers)
            Tween.To(this, () => view.Tint.A / 255f, opacity => view.Tint = view.Tint.WithOpacity(opacity), alpha, seconds);
    }
}
