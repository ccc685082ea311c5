namespace Quenvar.World;

/// <summary>Light puffs behind the player while he walks, in each business the trail of his brain there. Looks every frame whether he does.</summary>
public sealed class FootstepPuffs : Component
{
    static readonly ParticleLook PuffLook = ParticleLooks.Dust with
    {
        Colour = Rgba.White.WithOpacity(0.55f), Size = 0.12f, EndSize = 0.3f, Speed = 0.25f, ScatterSpeed = 0.2f, Radius = 0.12f,
    };

    PlayerBrain _brain = null!;
    ParticleEmitter _puffs = null!;

    public static SceneObject Add(PlayerBrain brain) => Scenes.Create("Footsteps", brain.Object, made =>
    {
        made.LocalPosition = new(0, 0.1f, 0);
        var puffs = made.AddStream(PuffLook, 7);
        made.Add<FootstepPuffs>(it =>
        {
            it._brain = brain;
            it._puffs = puffs;
        });
    });

    protected override void OnFrame() => _puffs.SetFlowing(_brain.IsMoving);
}
