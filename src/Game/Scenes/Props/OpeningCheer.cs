using System.Numerics;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using Quenvar.Art;

namespace Quenvar.Places;

/// <summary>Dust and confetti where something bought pops up. One serves a whole business; it hears of every purchase by itself.</summary>
sealed class OpeningCheer : Component
{
    /// <summary>Buildings come out of the ground a moment after they are paid.</summary>
    const float Delay = 0.4f;

    static readonly ParticleLook
        Confetti = new(Spark.Confetti)
        {
            Colours = [0xFF5C95, 0xFFC21F, 0x3FB4F5, 0x45C46B, 0x8E6BE8, 0xFF7A5C], Size = 0.42f, EndSize = 0.34f, Life = 1.9f, Speed = 8,
            Scatter = 3.8f, Radius = 0.6f, Gravity = 11, Spin = 2,
        },
        Dust = Sparks.Dust with { Colour = 0xFFFFFF, Size = 0.3f, EndSize = 0.85f, Life = 0.6f, Speed = 0.3f, Scatter = 4, Radius = 0.9f };

    ParticleBurst _confetti = null!, _dust = null!;

    public static void Add(SceneObject business) => business.Marker("Opening cheer", Vector3.Zero).Add<OpeningCheer>(cheer =>
    {
        cheer._dust = cheer.Object.Marker("Dust", new(0, 0.3f, 0)).AddBurst(Dust, 24);
        cheer._confetti = cheer.Object.Marker("Confetti", new(0, 1, 0)).AddBurst(Confetti, 60);
    });

    protected override void OnEnable() => BuildingEvents.onBuildingUnlocked += Celebrate;

    protected override void OnDisable() => BuildingEvents.onBuildingUnlocked -= Celebrate;

    void Celebrate(IBuilding bought)
    {
        if (bought is not Component building || !building.Object.ActiveInScene) return;
        CoroutineExecuter.InvokeDelayed(this, Delay, () =>
        {
            Object.Position = building.Position;
            _dust.Play();
            _confetti.Play();
        });
    }
}
