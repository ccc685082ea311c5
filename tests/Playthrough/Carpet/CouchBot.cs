using System.Numerics;
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Buildings;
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
    const float Before = 1.5f, Swing = 0.6f;

    readonly Guide _guide = new();
    CouchPathHandler? _line;
    bool _hasAsked;
    int _cleaned;
    Couch? _couch;

    public override IEnumerable<(string Name, float Value)> Figures => [("couches_cleaned", _cleaned)];

    public override void Play(PlayerHands hands)
    {
        hands.Stick = default;
        if (!GameManager.Instance || !SceneController.Instance || SceneManager.Instance.isSceneChanging) return;
        if (SceneController.activeSceneType != SceneType.Carpet)
        {
            if (!_hasAsked) SceneManager.Instance.ChangeScene(SceneType.Carpet);
            _hasAsked = true;
            return;
        }
        if (_line == null)
        {
            _line = Scenes.FindFirst<CouchPathHandler>()!;
            GameManager.Instance.PlayerMovement.agent.PlaceAt(_line.Object.ToWorld(CarpetPlan.CouchRoomSign));
            _line.CouchBuilding.UnlockBuildingWithSave();
        }
        Clean(hands);
    }

    void Clean(PlayerHands hands)
    {
        var couch = _line!.CurrentCouch;
        if (couch != _couch && couch)
        {
            _couch = couch;
            couch.onCouchCleaned += Count;
        }
        if (!couch || couch.CouchState is CouchStates.OnRoad or CouchStates.Clean) return;
        var machine = Scenes.FindAll<CouchMachine>().Find(it => it.MachineType == (CouchMachine.MachineTypes)(couch.CouchState - CouchStates.Dirty))!;
        if (!machine.IsEquipped)
        {
            _guide.Lead(hands, machine.FindInParents<CouchCleaningZone>()!.Object.Parent!.Position);
            return;
        }
        var waiting = couch.CouchState == CouchStates.Dirty ? CouchCleanableSpot.States.Dirty : CouchCleanableSpot.States.Foamed;
        var me = GameManager.Instance.PlayerTransform.Position;
        var next = couch.cleanableSpots.Where(spot => spot.state == waiting).MinBy(spot => MathF.Abs(couch.PlaceOf(spot).X - me.X));
        if (next != null) _guide.Lead(hands, couch.PlaceOf(next) with { Y = 0, Z = couch.Position.Z - Before });
    }

    void Count(Couch couch)
    {
        couch.onCouchCleaned -= Count;
        _couch = null;
        _cleaned++;
    }
}
