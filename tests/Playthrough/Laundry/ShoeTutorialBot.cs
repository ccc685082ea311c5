/*
 * Prepares the scene once, then walks to the shoe room's drop zone until the room is unlocked, and
 * from then on to whatever the arrow targets. Each different target goes into _goals, whose size
 * is the measure of progress. The ledger is updated in every playable frame after the preparation.
 */
namespace Quenvar.Playthrough;

/// <summary>Somebody who has just earned enough for the shoe room: buys it and then follows the arrows.</summary>
sealed class ShoeTutorialBot : Bot
{
    readonly PathGuide _guide = new();
    readonly HashSet<SceneObject> _goals = [];
    readonly DeskLedger _ledger = new(Currencies.CleanShoes);
    Building? _room;

    public override IEnumerable<(string Name, float Value)> Figures =>
        [("goals", _goals.Count), ("done", EasyTutorial.Instance.IsTutorialCompleted ? 1 : 0), ("served", _ledger.ServedCustomers)];

    /// <summary>How many goals the arrows have pointed at.</summary>
    public int GoalCount => _goals.Count;

    public override void Play(PlayerHands hands)
    {
        hands.Stick = default;
        if (!CanPlay) return;
        // Tried again each frame until a room comes back. The room is then kept, so money and
        // buildings are given only once.
        if (!_room) _room = Prepare();
        if (!_room) return;
        _ledger.Update();
        var arrow = GameManager.Instance.arrowLooker.target;
        if (!_room.IsUnlocked) _guide.Lead(hands, _room.dropZone!.Position);
        else if (arrow)
        {
            _goals.Add(arrow);
            _guide.Lead(hands, arrow.Position with { Y = 0 });
        }
    }

    /// <summary>Everything is there that must be bought before.</summary>
    static Building? Prepare()
    {
        var all = Scenes.FindAll<Building>();
        var room = all.Find(building => building.buildingItem == Buildings.ShoeRoom);
        // Leaves before anything is changed, so a try that comes too early has no effect.
        if (!room) return null;
        LaundryLesson.Remember();
        GameManager.Instance.arrowLooker.Object.Active = false;
        foreach (var item in new[] { Buildings.StaffRoom, Buildings.SecondWashingMachine, Buildings.SecondRail, Buildings.ThirdWashingMachine })
            all.Find(building => building.buildingItem == item)!.UnlockBuildingWithSave();
        IdleInventory.EarnMoney(Buildings.ShoeRoom.cost.amount);
        return room;
    }
}
