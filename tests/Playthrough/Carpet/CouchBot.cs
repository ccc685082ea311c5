namespace Quenvar.Playthrough;

/// <summary>Buys the couch room and cleans whatever comes.</summary>
sealed class CouchBot : Bot
{
    static readonly BuildingItem[] EarlierRooms = [Buildings.BugRoom, Buildings.RepairRoom, Buildings.CarpetSelfService];

    readonly CouchCleaner _couches = new();
    CouchPathHandler? _line;
    SceneController? _sceneLeft;
    int _visits;

    /// <summary>The room is his, and the first couch on its way.</summary>
    public bool IsAtWork => _line;

    public override IEnumerable<(string Name, float Value)> Figures => [("couches_cleaned", _couches.CleanedCount)];

    public override void Play(PlayerHands hands)
    {
        hands.Stick = default;
        if (!CanPlay || SceneController.Instance == _sceneLeft) return;
        if (_visits < 2)
        {
            // The rooms before it are bought in the first visit: in the second they stand open already.
            if (_visits == 1) CurrentScene.Unlock(EarlierRooms);
            _visits++;
            _sceneLeft = SceneController.Instance;
            SceneManager.Instance.ChangeScene(SceneType.Carpet);
            return;
        }
        if (_line == null)
        {
            _line = Scenes.FindFirst<CouchPathHandler>()!;
            GameManager.Instance.playerMovement.agent.PlaceAt(_line.Object.ToWorld(CarpetPlan.CouchRoomZonePlace));
            _line.CouchBuilding.UnlockBuildingWithSave();
        }
        _couches.Update();
        _couches.Work(hands);
    }
}
