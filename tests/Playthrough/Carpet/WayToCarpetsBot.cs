/*
 * Leads a player from the laundry over the town into the carpet shop. Play chooses by the active
 * scene: BuyMachines in the laundry, BuyShop in town, and nothing but the report of arrival in the
 * shop. Both share _nextStepTime, which spaces the purchases and then holds him before the bought
 * house.
 */
using PlovikStudio.ArcadeIdleSystem.Tutorial;

namespace Quenvar.Playthrough;

/// <summary>Follows the hand to town, buys the carpet shop there and goes in.</summary>
/// <param name="needsMachines">The laundry is new: its first three washing machines and the price of the shop are given.</param>
sealed class WayToCarpetsBot(bool needsMachines = true) : Bot
{
    const float PauseSeconds = 4;

    static readonly BuildingItem[] BuildingsToBuy =
        [Buildings.StaffRoom, Buildings.SecondWashingMachine, Buildings.SecondRail, Buildings.ThirdWashingMachine];

    readonly PathGuide _guide = new();
    double _nextStepTime;
    /// <summary>
    /// Without machines to buy it starts at the end of the list, which skips the gift of money and
    /// goes straight to the button.
    /// </summary>
    int _bought = needsMachines ? 0 : BuildingsToBuy.Length;

    public bool HasArrived { get; private set; }

    public override IEnumerable<(string Name, float Value)> Figures => [("arrived", HasArrived ? 1 : 0)];

    public override void Play(PlayerHands hands)
    {
        hands.Stick = default;
        if (!CanPlay) return;
        HasArrived = SceneController.activeSceneType == SceneType.Carpet;
        if (SceneController.activeSceneType == SceneType.Laundry) BuyMachines(hands);
        else if (SceneController.activeSceneType == SceneType.SceneSelection) BuyShop(hands);
    }

    void BuyMachines(PlayerHands hands)
    {
        if (_bought == 0)
        {
            LaundryLesson.End();
            IdleInventory.EarnMoney(Buildings.CarpetHouse.cost.amount, Currencies.Money);
        }
        if (Clock.GameTime < _nextStepTime) return;
        _nextStepTime = Clock.GameTime + PauseSeconds;
        // The four purchases fall 4 seconds apart, and the button is tapped from the fifth step
        // on, again after each pause until the scene changes.
        if (_bought == BuildingsToBuy.Length) hands.Tap(nameof(SceneChangeButton));
        else CurrentScene.Unlock(BuildingsToBuy[_bought]);
        _bought = Math.Min(_bought + 1, BuildingsToBuy.Length);
    }

    void BuyShop(PlayerHands hands)
    {
        var house = Scenes.FindAll<SceneBuilding>().Find(building => building.buildingItem == Buildings.CarpetHouse)!;
        // Pushed on while the house is locked, so the 4 seconds count from its unlocking.
        if (!house.IsUnlocked) _nextStepTime = Clock.GameTime + PauseSeconds;
        if (!house.IsUnlocked && house.IsAvailable) _guide.Lead(hands, house.dropZone!.Position);
        else if (house.IsUnlocked && Clock.GameTime > _nextStepTime) _guide.Lead(hands, house.Object.FindInChildren<WaitZone>()!.Position);
    }
}
