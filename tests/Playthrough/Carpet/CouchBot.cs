using System.Numerics;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using PlovikStudio.ArcadeIdleSystem.Items;
using PlovikStudio.Managers;
using PlovikStudio.Managers.Scene;
using Quenvar.Art.Carpet;
using Quenvar.Content;
using Quenvar.Engine;
using Quenvar.Places;

namespace Quenvar.Playthrough;

/// <summary>Buys the couch room and cleans whatever comes.</summary>
sealed class CouchBot : Bot
{
    static readonly BuildingItem[] Before = [Buildings.BugRoom, Buildings.RepairRoom, Buildings.CarpetSelfService];

    readonly CouchHand _couches = new();
    CouchPathHandler? _line;
    int _firstVisit;

    public override IEnumerable<(string Name, float Value)> Figures => [("couches_cleaned", _couches.Cleaned)];

    public override void Play(PlayerHands hands)
    {
        hands.Stick = default;
        if (!GameManager.Instance || !SceneController.Instance || SceneManager.Instance.isSceneChanging) return;
        if (SceneController.activeSceneType != SceneType.Carpet || _firstVisit == 0)
        {
            if (SceneController.activeSceneType == SceneType.Carpet)
            {
                // Rooms that are bought in the first visit stand open in the second.
                _firstVisit = SceneController.Instance.InstanceId;
                foreach (var room in Before) Find(room).UnlockBuildingWithSave();
            }
            SceneManager.Instance.ChangeScene(SceneType.Carpet);
            return;
        }
        if (SceneController.Instance.InstanceId == _firstVisit) return;
        if (_line == null)
        {
            _line = Scenes.FindFirst<CouchPathHandler>()!;
            GameManager.Instance.PlayerMovement.agent.PlaceAt(_line.Object.ToWorld(CarpetPlan.CouchRoomSign));
            _line.CouchBuilding.UnlockBuildingWithSave();
        }
        _couches.Look();
        _couches.Work(hands);
    }

    static Building Find(BuildingItem item) => Scenes.FindAll<Building>(inactive: true).Find(building => building.buildingItem == item)!;
}
