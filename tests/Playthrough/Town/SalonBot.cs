namespace Quenvar.Playthrough;

/// <summary>Goes to town with enough money for the pet salon, buys it once it is on offer, and steps aside to watch.</summary>
sealed class SalonBot : Bot
{
    const int StartMoney = 30_000;

    /// <summary>Over the bridge, seen from the town's origin.</summary>
    static readonly Vector3[] Way = [new(0, 0, 5), new(0, 0, -16), new(7.5f, 0, -16)];

    static readonly Vector3 Sign = new(7.5f, 0, -12.9f);

    int _next;
    bool _hasLeftLaundry, _isBought;

    public override IEnumerable<(string Name, float Value)> Figures => [("bought", _isBought ? 1 : 0)];

    public override void Play(PlayerHands hands)
    {
        if (!CanPlay) return;
        var salon = Scenes.FindFirst<PetGroomingBuilding>();
        if (salon == null)
        {
            var selfService = Scenes.FindAll<Building>().Find(building => building.buildingItem == Buildings.SelfService);
            if (_hasLeftLaundry || selfService == null) return;
            _hasLeftLaundry = true;
            selfService.UnlockBuildingWithSave();
            IdleInventory.EarnMoney(StartMoney);
            SceneManager.Instance.ChangeScene(SceneType.SceneSelection);
            return;
        }
        _isBought = salon.IsUnlocked;
        var goal = _next < Way.Length ? Way[_next] : _isBought ? Way[^1] : Sign;
        if (Walk(hands, GameManager.Instance.playerMovement.Object, Businesses.Town.Origin + goal) && _next < Way.Length) _next++;
    }
}
