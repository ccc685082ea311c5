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

    static int Money => IdleInventory.TotalCarpetMoney + CouchPath.currencyStorage.totalMoneyInside;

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
            paid += PriceOf(couch);
            Assert.Equal(paid, Money);
        }
        Assert.IsType<SingleCouch>(first);
        World.WaitUntil(() => !first.Object.IsActiveInScene || first == Couch, 5);
        World.WaitUntil(() => Scenes.FindAll<Couch>().Count == 1, 5);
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
    public void One_sees_how_far_the_work_on_a_couch_is_and_all_is_as_before_once_it_is_clean()
    {
        PlayUntil(() => Couch.CouchState == CouchStates.Dirty, 20);
        var (couch, brain) = (Couch, SceneController.Instance.GetPlayerBrain<CarpetPlayerBrain>());
        var (foaming, rinsing, camera) = (couch.foamingProgressUI, couch.wateringProgressUI, CameraHandler.Current.MainVCam);
        var (view, speed) = (camera.FollowOffset, brain.ForwardSpeed);
        Assert.Equal((0, true, false), (CountLumps(), foaming.content.Active, rinsing.content.Active));

        PlayUntil(() => couch.GetProgressState(States.Foamed) > 0.5f, 40);
        Assert.True(CountLumps() >= couch.cleanableSpots.Length / 2);
        Assert.InRange(foaming.fillBarImage.FillShare, 0.3f, 0.7f);
        Assert.True(brain.ForwardSpeed < speed && AreArmsHolding());
        Assert.NotEqual(view, camera.FollowOffset);
        PlayUntil(() => couch.CouchState == CouchStates.Foamed, 40);
        Assert.Equal((speed, false, true), (brain.ForwardSpeed, foaming.content.Active, rinsing.content.Active));

        PlayUntil(() => couch.GetProgressState(States.Watered) > 0.5f, 40);
        Assert.InRange(rinsing.fillBarImage.FillShare, 0.3f, 0.7f);
        Assert.InRange(couch.couchShaderUpdater.couchView.DirtShare, 0.2f, 0.8f);
        PlayUntil(() => couch.CouchState == CouchStates.Clean, 40);
        World.Stick = default;
        World.Run(1);
        Assert.Equal((0, false, speed), (CountLumps(), rinsing.content.Active, brain.ForwardSpeed));
        Assert.InRange(couch.couchShaderUpdater.couchView.DirtShare, 0, 0.05f);
        Assert.Equal(1, couch.Object.LocalScale.X, 0.01f);
        brain.playerCouchCleaningHandler.UnequipAllMachines();
        Assert.False(AreArmsHolding());
        World.WaitUntil(() => Vector3.Distance(view!.Value, camera.FollowOffset!.Value) < 0.01f, 2);

        int CountLumps() => couch.Object.Child(0).FindAllInChildren<MeshView>().Count(static lump => lump.Object.Name == "Foam");

        bool AreArmsHolding() => brain.Character.CharacterSwitcher.CharacterAnimatorController.GetAnimBool(NameHash.Of("UsingCouchCleaner"));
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
        var (couch, money) = (Couch, Money);
        PlayUntil(() => couch.CouchState == CouchStates.Clean, 40);
        PlayUntil(() => Couch != couch && Couch.CouchState == CouchStates.Dirty, 12);
        Assert.Equal(money + PriceOf(couch), Money);
    }

    [Fact]
    public void Couches_keep_coming_after_a_restart_and_are_done_when_as_little_is_left_as_the_configuration_forgives()
    {
        Restart();
        WaitForConfiguration();
        var configs = LaundryRemoteConfig.Current.couchCleaningConfigs;
        (configs.couchFoamingCompleteness, configs.couchWateringCompleteness) = (0.5f, 0.25f);
        WaitAndVisit(SceneType.Carpet);
        World.WaitUntil(() => CouchPath.CurrentCouch && Couch.CouchState == CouchStates.Dirty, 15);
        Assert.InRange(Finish(Couch.SetFoamed, States.Foamed), 0.5f, 0.6f);
        World.WaitUntil(() => Couch.CouchState == CouchStates.Foamed, 2);
        Assert.InRange(Finish(Couch.SetWatered, States.Watered), 0.75f, 0.85f);

        // The share of spots that it takes.
        static float Finish(Action<CouchCleanableSpot> work, States done)
        {
            var (spots, worked) = (Couch.cleanableSpots, 0);
            while (Array.Exists(spots, spot => spot.state != done)) work(spots[worked++]);
            return worked / (float)spots.Length;
        }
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
        PlayerCharacter.Current.CharacterSwitcher.ConvertCharacter(SkinTypes.Ottoman);
        Assert.False(washer.IsEquipped || hands.IsAnyMachineEquipped());
        hands.EquipMachine(foamer.MachineType);
        Visit(SceneType.SceneSelection);
        Assert.False(hands.IsAnyMachineEquipped());
    }

    static int PriceOf(Couch couch) =>
        LaundryRemoteConfig.Current.couchCleaningConfigs.givenMoneyOnCleaning[couch.CouchKey] * LaundryRemoteConfig.Current.carpetMoneyValue;

    void PlayUntil(Func<bool> isOver, float seconds, [CallerArgumentExpression(nameof(isOver))] string awaited = "") =>
        PlayUntil(_bot, () => Scenes.FindFirst<CouchPathHandler>() && isOver(), seconds, awaited);
}
