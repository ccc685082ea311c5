using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.Managers;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>Walks from sign to sign in a laundry that is half bought, with money for some of them.</summary>
sealed class SignTour : Bot
{
    const int Money = 700;

    static readonly BuildingItem[] Bought = [Buildings.StaffRoom, Buildings.WashingMachine1, Buildings.Band, Buildings.WashingMachine2];

    readonly Guide _guide = new();
    List<Building>? _signs;
    double _leaveAt;

    public override void Play(PlayerHands hands)
    {
        if (!SceneController.Instance || SceneManager.Instance.isSceneChanging || !Scenes.FindFirst<CustomerManager>()) return;
        if (_signs is null)
        {
            PersistManager.Instance.IsOnboardingDone = true;
            var buildings = Scenes.FindAll<Building>();
            foreach (var item in Bought) buildings.Find(building => building.buildingItem == item)!.UnlockBuildingWithSave();
            IdleInventory.EarnMoney(Money);
            _signs = buildings.FindAll(building => !building.IsUnlocked && building.IsAvailable);
        }
        if (_signs.Count == 0) return;
        if (!_guide.Lead(hands, _signs[0].dropZone!.Position)) _leaveAt = Clock.RealTime + 3;
        else if (Clock.RealTime > _leaveAt) _signs.RemoveAt(0);
    }
}
