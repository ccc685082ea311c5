/*
 * Lets a FullLaundryBot play first in each frame, then overrules its stick to stay in one room.
 * The goal is a stuck customer if there is one, else a pile of more than 40, else the room's own
 * ground. Until the room is unlocked and its ground found, he stands still.
 */
namespace Quenvar.Playthrough;

/// <summary>Spends his time in one room of the finished laundry: collects what lies there and wakes whoever sleeps at a machine.</summary>
/// <param name="room">Opened like all others.</param>
sealed class RoomVisitorBot(BuildingItem room) : Bot
{
    const int MuchMoney = 40, FramesBeforeClosing = 30;

    readonly FullLaundryBot _laundry = new();
    readonly PathGuide _guide = new();
    RoomGround? _ground;
    int _woken;

    public override bool HasSetOut => _laundry.HasSetOut;

    public override IEnumerable<(string Name, float Value)> Figures => [.. _laundry.Figures, ("woken", _woken)];

    public override void Play(PlayerHands hands)
    {
        _laundry.Play(hands);
        hands.Stick = default;
        // Held for one frame in thirty while a window is open, so the key is released between two
        // presses.
        hands.Hold(Key.Escape, held: Ui.HasWindow && Clock.Frame % FramesBeforeClosing == 0);
        if (!_ground) _ground = FindGround();
        if (!_ground) return;
        var sleeper = Scenes.FindAll<LaundrySelfCustomerBrain>().Find(customer => customer.isStuck && IsHere(customer));
        var pile = Scenes.FindAll<CurrencyStorage>().Find(pile => pile.totalMoneyInside > MuchMoney && IsHere(pile));
        _guide.Lead(hands, sleeper ? sleeper.Position - Vector3.UnitZ : pile ? pile.Position : _ground.Position);
    }

    RoomGround? FindGround()
    {
        var building = Scenes.FindAll<Building>().Find(building => building.buildingItem == room);
        if (!building || !building.IsUnlocked) return null;
        // Tries made while the room is still locked return above, so waiting for it adds no
        // handlers.
        LaundrySelfCustomerBrain.onHelped += _ => _woken++;
        return building.FindInChildren<RoomGround>();
    }

    bool IsHere(Component component) => _ground!.Holds(new(component.Position.X, component.Position.Z), 0);
}
