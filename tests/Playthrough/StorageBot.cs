using System.Numerics;
using PlovikStudio.ArcadeIdleSystem.Configs;
using Quenvar.Engine;
using Quenvar.Gallery;

namespace Quenvar.Playthrough;

/// <summary>Collects the money pile, then stands in the buy zone, in turns.</summary>
sealed class StorageBot : Bot
{
    const float Stay = 4;

    static readonly Vector3[] Round = [new(0, 0, -3), new(2.6f, 0, -2.6f), new(0, 0, -3), new(-2.6f, 0, -2.6f)];

    int _next;
    float _stood, _money, _bought;

    public override IEnumerable<(string Name, float Value)> Figures => [("money", _money), ("bought", _bought)];

    public override void Play(PlayerHands hands)
    {
        var walker = Scenes.FindFirst<GalleryWalker>();
        if (!walker) return;
        (_money, _bought) = (IdleInventory.TotalMoney, Scenes.FindFirst<GalleryShop>()!.IsUnlocked ? 1 : 0);
        if (!Walk(hands, walker.Object, Round[_next])) return;
        _stood += Clock.Delta;
        if (_stood < Stay) return;
        (_stood, _next) = (0, (_next + 1) % Round.Length);
    }
}
