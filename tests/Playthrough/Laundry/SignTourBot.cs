/*
 * Buys a few buildings once, then visits the drop zones of the others from the cheapest to the
 * dearest, staying two seconds at each. A building leaves the list when it is unlocked or the stay
 * is over. While the first one is neither available nor shown with a lock, he waits.
 */
namespace Quenvar.Playthrough;

/// <summary>Walks from sign to sign in a laundry that is half bought, with money for some of them.</summary>
sealed class SignTourBot : Bot
{
    const int StartMoney = 450;
    const float StaySeconds = 2;

    static readonly BuildingItem[] Bought = [Buildings.StaffRoom, Buildings.LockerRoom, Buildings.SecondWashingMachine];

    readonly PathGuide _guide = new();
    List<Building>? _buildingsLeft;
    double _leaveAt;

    public override void Play(PlayerHands hands)
    {
        if (PersistManager.Instance) LaundryLesson.Remember();
        if (!CanPlay || !Scenes.FindFirst<CustomerManager>()) return;
        if (_buildingsLeft is null)
        {
            var buildings = Scenes.FindAll<Building>();
            foreach (var item in Bought) buildings.Find(building => building.buildingItem == item)!.UnlockBuildingWithSave();
            IdleInventory.EarnMoney(StartMoney);
            _buildingsLeft = buildings.FindAll(building => !building.IsUnlocked && building.dropZone);
            // The difference sorts upwards: 100 - 300 is negative, so the building for 100 comes
            // first.
            _buildingsLeft.Sort((one, other) => one.buildingItem.cost.amount - other.buildingItem.cost.amount);
            // Put in front after sorting, or the sort would move it back. It also keeps its place
            // by price, so it can be visited twice.
            if (_buildingsLeft.Find(building => !building.IsAvailable && building.dropZone!.showLockImage) is var locked && locked)
                _buildingsLeft.Insert(0, locked);
        }
        hands.Stick = default;
        if (PopupShopper.OpenWindow is var window && window) window.Hide();
        else if (_buildingsLeft.Count == 0 || (!_buildingsLeft[0].IsAvailable && !_buildingsLeft[0].dropZone!.showLockImage)) return;
        else if (_buildingsLeft[0].IsUnlocked) _buildingsLeft.RemoveAt(0);
        else if (!_guide.Lead(hands, _buildingsLeft[0].dropZone!.Position)) _leaveAt = Clock.RealTime + StaySeconds;
        else if (Clock.RealTime > _leaveAt) _buildingsLeft.RemoveAt(0);
    }
}
