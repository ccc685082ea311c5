/*
 * Sends the player round a fixed ring of four places and moves on only once he has stood at one
 * for its number of seconds. Play keeps the ring's state in _next and _stood and also notes the
 * biggest load seen on the stack, which Figures then reports beside the money and the building.
 */
using System.Numerics;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.Managers;
using Quenvar.Engine;
using Quenvar.Gallery;

namespace Quenvar.Playthrough;

/// <summary>Loads up at the basket, gives everything away, collects the money and stands in the buy zone, round and round.</summary>
sealed class StorageBot : Bot
{
    static readonly (Vector3 Place, float Stay)[] Round =
    [
        (StorageRoom.Basket + new Vector3(0, 0, -1.6f), 6), (StorageRoom.Sorter + new Vector3(0, 0, -1.3f), 5),
        (StorageRoom.Money + new Vector3(0, 0, 1.2f), 2), (StorageRoom.Shop, 3),
    ];

    int _next, _mostCarried;
    float _stood;

    public override IEnumerable<(string Name, float Value)> Figures =>
    [
        ("money", IdleInventory.TotalMoney), ("most_carried", _mostCarried), ("bought", Scenes.FindFirst<Building>()!.IsUnlocked ? 1 : 0),
    ];

    public override void Play(PlayerHands hands)
    {
        var stack = Scenes.FindFirst<LaundryIdleStack>();
        if (!GameManager.Instance || !stack) return;
        _mostCarried = Math.Max(_mostCarried, stack.allResItems.Count);
        var (place, stay) = Round[_next];
        if (!Walk(hands, GameManager.Instance.PlayerTransform, place)) return;
        // Time adds up only in frames in which Walk reports that he is there; after the last
        // place, index 3, the modulo leads back to 0.
        _stood += Clock.Delta;
        if (_stood < stay) return;
        (_stood, _next) = (0, (_next + 1) % Round.Length);
    }
}
