namespace _Game.Scripts;

/// <summary>Makes scenery see-through while what the camera looks at is in its trigger. Finds what it fades on its first frame.</summary>
public sealed class Fader : Component
{
    /// <summary>Tag of the collider that marks what the camera looks at.</summary>
    public const string CameraTag = "FollowerCam";

    const float Faint = 0.1f, Low = 0.2f, Seconds = 0.7f, SlowSeconds = 1;

    /// <summary>The scenery that is faded; unless set, all below the fader itself.</summary>
    public SceneObject? container;

    readonly List<MeshView> _renderers = [];

    public void SetRendererAlphas(float alpha) => Fade(alpha, Seconds);

    public void SetRendererAlpha1() => Fade(1, SlowSeconds);

    public void SetRendererAlpha0() => Fade(Low, SlowSeconds);

    protected override void OnStart()
    {
        foreach (var view in (container ? container : Object).FindAllInChildren<MeshView>(inactive: true))
            if (view.FindInChildren<ParticleBurst>(inactive: true) == null && view.FindInChildren<WorldPanel>(inactive: true) == null)
                _renderers.Add(view);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Object.Tag == CameraTag) SetRendererAlphas(Faint);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.Object.Tag == CameraTag) SetRendererAlphas(1);
    }

    void Fade(float alpha, float seconds)
    {
        Tweens.Kill(this);
        foreach (var view in _renderers)
            Tween.To(this, () => view.Tint.A / 255f, opacity => view.Tint = view.Tint.Fade(opacity), alpha, seconds);
    }
}
