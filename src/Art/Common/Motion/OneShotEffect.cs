namespace Quenvar.Art;

/// <summary>
/// Switches its object off once the emitter on it is done, so that the next activation plays it anew. Looks once a frame while it plays.
/// </summary>
public sealed class OneShotEffect : Component
{
    ParticleEmitter _burst = null!;

    /// <summary>Adds a child that plays an effect each time it is switched on; it waits switched off.</summary>
    public static SceneObject AddTo(SceneObject parent, ParticleLook look, int count, float height) =>
        Scenes.CreateInactive("Effect", parent, made =>
        {
            made.LocalPosition = new(0, height, 0);
            made.Add<ParticleEmitter>(burst =>
            {
                burst.Look = look;
                burst.StartCount = count;
                burst.PlaysAtOnce = true;
            });
            made.Add<OneShotEffect>();
        });

    protected override void OnCreate() => _burst = Find<ParticleEmitter>()!;

    protected override void OnFrame()
    {
        if (!_burst.IsPlaying) Object.Active = false;
    }
}
