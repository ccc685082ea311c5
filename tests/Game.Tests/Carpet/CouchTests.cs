using System.Runtime.CompilerServices;
using static _Game.Scripts.CouchCleanableSpot;

namespace Quenvar.Tests;

/// <summary>The line for couches in a whole game, from the purchase of its room on.</summary>
public sealed class CouchTests : GameRun
{
    readonly CouchBot _bot = new();

    public CouchTests()
    {
        Start();
        PlayUntil(() => _bot.IsAtWork && CouchPath.CurrentCouch, 40);
    }

    static CouchPathHandler CouchPath => Scenes.FindFirst<CouchPathHandler>()!;

    static Couch Couch => CouchPath.CurrentCouch!;

    [Fact]
    public void Each_cleaned_couch_pays_and_is_followed_by_the_next()
    {
        var first = Couch;
        int paid = IdleInventory.TotalCarpetMoney;
        for (int i = 0; i < 4; i++)
        {
            var couch = Couch;
            PlayUntil(() => couch.CouchState == CouchStates.Clean, 40);
            PlayUntil(() => Couch != couch && Couch.CouchState == CouchStates.Dirty, 12);
            paid += LaundryRemoteConfig.Current.couchCleaningConfigs.givenMoneyOnCleaning[couch.CouchKey]
                * LaundryRemoteConfig.Current.carpetMoneyValue;
            Assert.Equal(paid, IdleInventory.TotalCarpetMoney + CouchPath.currencyStorage.totalMoneyInside);
        }
        Assert.IsType<SingleCouch>(first);
        World.WaitUntil(() => !first.Object.IsActiveInScene || first == Couch, 5);
    }

    [Fact]
    public void Arrows_lead_through_the_first_couch()
    {
        var (arrow, goals) = (GameManager.Instance.arrowLooker, new List<SceneObject>());
        PlayUntil(() =>
        {
            if (arrow.Object.Active && arrow.target != goals.LastOrDefault()) goals.Add(arrow.target!);
            return Couch.CouchState == CouchStates.Clean;
        }, 60);
        Assert.Equal([nameof(CouchFoamingMachine), nameof(SingleCouch), nameof(CouchWateringMachine), nameof(SingleCouch)],
            goals.Select(goal => goal.FindInParents<CouchMachine>() is var machine && machine ? machine.GetType().Name : Couch.GetType().Name));
        World.WaitUntil(() => !arrow.Object.Active, 1);
    }

    [Fact]
    public void A_couch_without_a_price_pays_nothing_and_the_next_one_comes_all_the_same()
    {
        World.ExpectError("single_couch");
        LaundryRemoteConfig.Current.couchCleaningConfigs.givenMoneyOnCleaning.Clear();
        var couch = Couch;
        PlayUntil(() => couch.CouchState == CouchStates.Clean, 40);
        PlayUntil(() => Couch != couch && Couch.CouchState == CouchStates.Dirty, 12);
        Assert.Equal(0, CouchPath.currencyStorage.totalMoneyInside);
    }

    [Fact]
    public void A_couch_waits_half_rinsed_while_the_player_is_elsewhere()
    {
        PlayUntil(() => Couch.CouchState == CouchStates.Foamed, 40);
        PlayUntil(() => Couch.GetProgressState(States.Watered) > 0.3f, 40);
        var brain = SceneController.Instance.GetPlayerBrain<CarpetPlayerBrain>();
        float speedAtWork = brain.ForwardSpeed;
        brain.playerCouchCleaningHandler.UnequipMachine(CouchMachine.MachineTypes.CouchWateringMachine);
        Assert.True(brain.ForwardSpeed > speedAtWork);
        var (key, spots) = (Couch.CouchKey, Couch.cleanableSpots.Select(spot => spot.state).ToList());
        Visit(SceneType.SceneSelection, SceneType.Carpet);
        Assert.Equal((key, CouchStates.Foamed), (Couch.CouchKey, Couch.CouchState));
        Assert.Equal(spots, Couch.cleanableSpots.Select(spot => spot.state));
        var couch = Couch;
        PlayUntil(() => couch.CouchState == CouchStates.Clean, 40);
    }

    [Fact]
    public void Couches_keep_coming_after_a_restart()
    {
        Restart();
        WaitAndVisit(SceneType.Carpet);
        World.WaitUntil(() => CouchPath.CurrentCouch && Couch.CouchState == CouchStates.Dirty, 15);
    }

    [Fact]
    public void Couch_machines_find_the_nearest_spot_before_them_that_needs_them()
    {
        PlayUntil(() => Couch.CouchState == CouchStates.Dirty, 20);
        var (couch, spots) = (Couch, Couch.cleanableSpots);
        var before = couch.PlaceOf(spots[1]) - new Vector3(0, 0, 2);
        Assert.Equal(spots[1], Find(before, Vector3.UnitZ));
        Assert.Null(Find(before, -Vector3.UnitZ));
        Assert.Null(Find(before - new Vector3(0, 0, 9), Vector3.UnitZ));
        Assert.Equal(spots[2], Find(couch.PlaceOf(spots[2]), Vector3.Zero));

        couch.SetFoamed(spots[1]);
        Assert.NotEqual(spots[1], Find(before, Vector3.UnitZ));
        Assert.Equal(spots[1], Find(before, Vector3.UnitZ, States.Foamed));

        CouchCleanableSpot? Find(Vector3 from, Vector3 direction, States state = States.Dirty) =>
            couch.TryGettingSpot(from, direction, state, out var spot) ? spot : null;
    }

    [Fact]
    public void Whoever_leaves_while_the_first_couch_arrives_can_walk_elsewhere()
    {
        PlayUntil(() => !InputManager.Instance.activityHandler.IsActive, 10);
        Visit(SceneType.SceneSelection);
        Assert.True(InputManager.Instance.activityHandler.IsActive);
    }

    [Fact]
    public void Only_one_machine_is_in_hand_and_all_are_back_when_the_player_leaves()
    {
        var hands = SceneController.Instance.GetPlayerBrain<CarpetPlayerBrain>().playerCouchCleaningHandler;
        var (foamer, washer) = (Scenes.FindFirst<CouchFoamingMachine>()!, Scenes.FindFirst<CouchWateringMachine>()!);
        var home = foamer.Object.Parent;
        hands.EquipMachine(foamer.MachineType);
        Assert.True(foamer.IsEquipped && !washer.IsEquipped);
        hands.EquipMachine(washer.MachineType);
        Assert.True(!foamer.IsEquipped && washer.IsEquipped);
        Assert.Equal(home, foamer.Object.Parent);
        hands.EquipMachine(foamer.MachineType);
        Visit(SceneType.SceneSelection);
        Assert.False(hands.IsAnyMachineEquipped());
    }

    void PlayUntil(Func<bool> isOver, float seconds, [CallerArgumentExpression(nameof(isOver))] string awaited = "") =>
        PlayUntil(_bot, () => Scenes.FindFirst<CouchPathHandler>() && isOver(), seconds, awaited);
}
