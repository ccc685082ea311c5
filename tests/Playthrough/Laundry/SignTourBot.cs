namespace Quenvar.Playthrough;

/// <summary>Walks from sign to sign in a laundry that is half bought, with money for some of them.</summary>
sealed class SignTourBot : Bot
{
    const int Money = 1100;
    const float StaySeconds = 2;

    static readonly BuildingItem[] Bought = [Buildings.StaffRoom, Buildings.LockerRoom, Buildings.WashingMachine1];

    readonly PathGuide _guide = new();
    List<Building>? _left;
    double _leaveAt;

    public override void Play(PlayerHands hands)
    {
        if (PersistManager.Instance && !PersistManager.Instance.IsOnboardingDone) PersistManager.Instance.IsOnboardingDone = true;
        if (!CanPlay || !Scenes.FindFirst<CustomerManager>()) return;
        if (_left is null)
        {
            var buildings = Scenes.FindAll<Building>();
            foreach (var item in Bought) buildings.Find(building => building.buildingItem == item)!.UnlockBuildingWithSave();
            IdleInventory.EarnMoney(Money);
            _left = buildings.FindAll(building => !building.IsUnlocked && building.dropZone);
            _left.Sort((one, other) => one.buildingItem.cost.amount - other.buildingItem.cost.amount);
            if (_left.Find(building => !building.IsAvailable && building.dropZone!.showLockImage) is var locked && locked) _left.Insert(0, locked);
        }
        hands.Stick = default;
        if (Scenes.FindAll<Popup>().Find(popup => popup.state == Popup.State.Showing) is var window && window) window.Hide();
        else if (_left.Count == 0 || (!_left[0].IsAvailable && !_left[0].dropZone!.showLockImage)) return;
        else if (_left[0].IsUnlocked) _left.RemoveAt(0);
        else if (!_guide.Lead(hands, _left[0].dropZone!.Position)) _leaveAt = Clock.RealTime + StaySeconds;
        else if (Clock.RealTime > _leaveAt) _left.RemoveAt(0);
    }
}
