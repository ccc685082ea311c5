/*
 * Sets up the laundry once and lists the drop zones of all that is still locked. Each later frame
 * does one thing: hides a showing popup, walks towards the first sign on the list, or drops that
 * sign when the stay is over. With an empty list he does nothing more.
 */
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.Managers;
using PlovikStudio.UIElements;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Playthrough;

/// <summary>Walks from sign to sign in a laundry that is half bought, with money for some of them.</summary>
sealed class SignTour : Bot
{
    const int Money = 700;
    const float StaySeconds = 2;

    static readonly BuildingItem[] Bought = [Buildings.StaffRoom, Buildings.LockerRoom, Buildings.WashingMachine1, Buildings.Band];

    readonly Guide _guide = new();
    List<SceneObject>? _signs;
    /// <summary>
    /// Moved on in each frame in which Lead has not arrived: if that last happens at 10 s, he
    /// leaves after 12 s. Frames spent hiding a popup do not move it.
    /// </summary>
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
            _signs = buildings.FindAll(building => !building.IsUnlocked && building.dropZone).ConvertAll(building => building.dropZone!.Object);
        }
        if (Scenes.FindAll<Popup>().Find(popup => popup.state == Popup.State.Showing) is var window && window) window.Hide();
        else if (_signs.Count == 0) return;
        else if (!_guide.Lead(hands, _signs[0].Position)) _leaveAt = Clock.RealTime + StaySeconds;
        else if (Clock.RealTime > _leaveAt) _signs.RemoveAt(0);
    }
}
