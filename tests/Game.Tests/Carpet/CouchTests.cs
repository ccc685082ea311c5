/*
 * Plays the line for couches in a whole game and checks pay, order, arrows, bars, foam, speed,
 * camera and what happens when the player leaves. The constructor starts the game and lets a bot
 * play until it is at work and a couch is there; xUnit builds the class anew for each case, so
 * each begins at that point. PlayUntil lets the bot go on until a condition holds, and CleanCouch
 * plays one couch to its end and waits for the next. The static properties look things up on each
 * read, so a test that follows one couch keeps it in a variable.
 */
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

    /// <summary>
    /// Looked up on each read, because a visit to another scene or a restart replaces it. Where
    /// there is no line for couches this is null.
    /// </summary>
    static CouchPathHandler CouchPath => Scenes.FindFirst<CouchPathHandler>()!;

    /// <summary>
    /// Moves on to the next couch by itself once one is clean.
    /// </summary>
    static Couch Couch => CouchPath.CurrentCouch!;

    static CarpetPlayerBrain Brain => SceneController.Instance.GetPlayerBrain<CarpetPlayerBrain>();

    static PlayerCouchCleaningHandler Hands => Brain.playerCouchCleaningHandler;

    static CouchFoamingMachine Foamer => Scenes.FindFirst<CouchFoamingMachine>()!;

    static CouchWateringMachine Washer => Scenes.FindFirst<CouchWateringMachine>()!;

    /// <summary>
    /// What is on the account together with what still lies at the line, so it does not matter
    /// whether the player has collected the notes.
    /// </summary>
    static int Money => IdleInventory.TotalCarpetMoney + CouchPath.currencyStorage.totalMoneyInside;

    [Fact]
    public void Each_cleaned_couch_pays_and_is_followed_by_the_next()
    {
        Assert.IsType<SingleCouch>(Couch);
        int paid = IdleInventory.TotalCarpetMoney;
        for (int i = 0; i < 4; i++)
        {
            // The price has to be read first: after CleanCouch the property already gives the next
            // couch.
            paid += PriceOf(Couch);
            CleanCouch();
            Assert.Equal(paid, Money);
        }
    }

    [Fact]
    public void Couches_of_all_kinds_come_before_any_kind_comes_again()
    {
        CleanCouch(); // the first one is always a single one
        var kinds = new List<string>();
        for (int i = 0; i < 3; i++)
        {
            // Noted before the cleaning, as the current couch is another one afterwards.
            kinds.Add(Couch.CouchKey);
            CleanCouch();
        }
        Assert.Distinct(kinds);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_couch_is_paid_and_followed_by_the_next_though_the_player_leaves_as_soon_as_it_is_clean(bool isFirst)
    {
        if (!isFirst) CleanCouch(); // after that the line runs by itself
        // The expected sum is worked out while the couch is still dirty. Only the money at the
        // line is compared, since nobody collects it here.
        var (couch, money) = (Couch, CouchPath.currencyStorage.totalMoneyInside + PriceOf(Couch));
        PlayUntil(() => couch.CouchState == CouchStates.Clean, 60);
        // Leaves at the moment when the couch turns clean, before the line has had time to pay and
        // to bring the next one.
        Visit(SceneType.SceneSelection, SceneType.Carpet);
        Assert.Equal(money, CouchPath.currencyStorage.totalMoneyInside);
        WaitForDirtyCouch();
    }

    [Fact]
    public void A_machine_is_heard_until_a_couch_needs_it_no_more()
    {
        PlayUntil(() => Couch.GetProgressState(States.Foamed) > 0.3f, 60);
        Assert.True(Audio.IsPlaying("couch_foaming_machine"));
        PlayUntil(() => Couch.CouchState == CouchStates.Foamed, 40);
        // One step for the machine to notice that the couch has changed its state.
        World.Step();
        Assert.False(Audio.IsPlaying("couch_foaming_machine"));
    }

    [Fact]
    public void A_clean_couch_is_taken_away()
    {
        CleanCouch();
        // The next couch has already come, so one left means that the clean one is gone.
        World.WaitUntil(() => Scenes.FindAll<Couch>().Count == 1, 5);
    }

    [Fact]
    public void Arrows_lead_through_the_first_couch()
    {
        var (arrow, goals, last) = (GameManager.Instance.arrowLooker, new List<string>(), (SceneObject?)null);
        // The condition also keeps the record: it is asked again and again, and notes a goal only
        // when the arrow has turned to another one.
        PlayUntil(() =>
        {
            if (arrow.Object.Active && arrow.target != last) goals.Add(Describe(last = arrow.target!));
            return Couch.CouchState == CouchStates.Clean;
        }, 60);
        Assert.Equal([nameof(CouchFoamingMachine), nameof(SingleCouch), nameof(CouchWateringMachine), nameof(SingleCouch)], goals);
        World.WaitUntil(() => !arrow.Object.Active, 1);

        // The goal may be a part of a machine, so the machine is looked for among its parents. Any
        // other goal is written down under the kind of the current couch.
        static string Describe(SceneObject goal) =>
            goal.FindInParents<CouchMachine>() is var machine && machine ? machine.GetType().Name : Couch.GetType().Name;
    }

    [Theory, InlineData(States.Foamed), InlineData(States.Watered)]
    public void Whoever_puts_his_machine_back_before_the_first_couch_is_done_is_led_to_it_again(States work)
    {
        PlayUntil(() => Couch.GetProgressState(work) > 0.3f, 60);
        // The bot's last direction would otherwise stay on the stick, and the player would walk
        // on.
        World.Stick = default;
        Hands.UnequipAllMachines();
        // The work that was broken off decides which machine he is led to: foaming to the foamer,
        // rinsing to the washer.
        CouchMachine machine = work == States.Foamed ? Foamer : Washer;
        World.WaitUntil(() => GameManager.Instance.arrowLooker.target == machine.Object, 1);
        Hands.EquipMachine(machine.MachineType);
        // The arrow may point at some part of the couch, so the couch is looked for among the
        // goal's parents.
        World.WaitUntil(() => GameManager.Instance.arrowLooker.target!.FindInParents<Couch>() == Couch, 1);
    }

    [Fact]
    public void Whoever_puts_his_machine_back_as_soon_as_the_first_couch_is_foamed_is_led_to_the_next_one()
    {
        // Waits for the full share and not for the couch's state, so that the machine is put back
        // as early as possible.
        PlayUntil(() => Couch.GetProgressState(States.Foamed) == 1, 60);
        World.Stick = default;
        Hands.UnequipAllMachines();
        World.WaitUntil(() => GameManager.Instance.arrowLooker.target == Washer.Object, 3);
    }

    [Fact]
    public void One_bar_shows_how_far_a_couch_is_foamed_and_the_next_one_how_far_it_is_rinsed()
    {
        var (foaming, rinsing) = (Couch.foamingProgressUI, Couch.wateringProgressUI);
        PlayUntil(() => Couch.GetProgressState(States.Foamed) > 0.5f, 40);
        Assert.Equal((true, false), (foaming.content.Active, rinsing.content.Active));
        // The range is wide because the work is a little past one half and the bar may lag behind
        // it.
        Assert.InRange(foaming.fillBarImage.FillShare, 0.3f, 0.7f);

        PlayUntil(() => Couch.GetProgressState(States.Watered) > 0.5f, 40);
        Assert.Equal((false, true), (foaming.content.Active, rinsing.content.Active));
        Assert.InRange(rinsing.fillBarImage.FillShare, 0.3f, 0.7f);
        PlayUntil(() => Couch.CouchState == CouchStates.Clean, 40);
        World.WaitUntil(() => !rinsing.content.Active, 1);
    }

    [Fact]
    public void A_couch_is_covered_with_foam_which_takes_the_dirt_along()
    {
        var couch = Couch;
        Assert.Equal(0, CountLumps());
        PlayUntil(() => couch.GetProgressState(States.Foamed) > 0.5f, 40);
        // At half the work at least half as many lumps as spots have to be there. The division
        // drops the rest, so 25 spots ask for 12.
        Assert.InRange(CountLumps(), couch.cleanableSpots.Length / 2, int.MaxValue);
        PlayUntil(() => couch.GetProgressState(States.Watered) > 0.5f, 40);
        // The dirt is measured during the rinsing, when it has to be partly gone.
        Assert.InRange(couch.couchShaderUpdater.couchView.DirtShare, 0.2f, 0.8f);

        PlayUntil(() => couch.CouchState == CouchStates.Clean, 40);
        World.Run(1); // until it has shrunk
        Assert.Equal(0, CountLumps());
        Assert.InRange(couch.couchShaderUpdater.couchView.DirtShare, 0, 0.05f);
        // The couch changes its size for a moment when it is clean and has to end at its full
        // size.
        Assert.Equal(1, couch.Object.LocalScale.X, 0.01f);

        // Lumps are the meshes named "Foam" below the couch's first child.
        int CountLumps() => couch.Object.Child(0).FindAllInChildren<MeshView>().Count(static lump => lump.Object.Name == "Foam");
    }

    [Fact]
    public void At_a_couch_the_player_is_slower_and_seen_from_nearby_until_it_needs_his_machine_no_more()
    {
        PlayUntil(() => Couch.CouchState == CouchStates.Dirty, 20);
        var camera = GameManager.Instance.cameraHandler.MainVCam;
        // Taken before the work begins, as the measure for both later comparisons.
        var (view, speed) = (camera.FollowOffset!.Value, Brain.ForwardSpeed);
        PlayUntil(() => Couch.GetProgressState(States.Foamed) > 0.5f, 40);
        // At least a tenth slower than before.
        Assert.InRange(Brain.ForwardSpeed, 0.1f, speed * 0.9f);
        Assert.NotEqual(view, camera.FollowOffset);
        PlayUntil(() => Couch.CouchState == CouchStates.Foamed, 40);
        // The speed has to be back at once, though the couch still has to be rinsed: the foamer
        // has nothing more to do there.
        Assert.Equal(speed, Brain.ForwardSpeed);
        World.Stick = default;
        // The camera glides back, so it gets two seconds to arrive.
        World.WaitUntil(() => Vector3.Distance(view, camera.FollowOffset!.Value) < 0.01f, 2);
    }

    [Fact]
    public void Arms_hold_a_machine_until_it_is_put_back()
    {
        Hands.EquipMachine(CouchMachine.MachineTypes.CouchFoamMachine);
        Assert.True(AreArmsHolding());
        Hands.UnequipAllMachines();
        Assert.False(AreArmsHolding());

        // Asks the animator for the flag by which the arms hold a machine.
        static bool AreArmsHolding() =>
            GameManager.Instance.playerCharacter.CharacterSwitcher.CharacterAnimatorController!.GetAnimBool(NameHash.Of("UsingCouchCleaner"));
    }

    [Fact]
    public void A_couch_without_a_price_pays_nothing_and_the_next_one_comes_all_the_same()
    {
        // The missing price is reported as an error with the couch's key, so the test announces it
        // beforehand.
        World.ExpectError("single_couch");
        LaundryRemoteConfig.Current.couchCleaningConfigs.givenMoneyOnCleaning.Clear();
        // Returns only when the next couch is there and dirty, which is the second half of what is
        // tested.
        CleanCouch();
        Assert.Equal(0, CouchPath.currencyStorage.totalMoneyInside);
    }

    [Fact]
    public void Whoever_puts_his_machine_back_during_the_work_is_as_fast_as_before()
    {
        PlayUntil(() => Couch.GetProgressState(States.Watered) > 0.3f, 60);
        float speedAtWork = Brain.ForwardSpeed;
        Hands.UnequipMachine(CouchMachine.MachineTypes.CouchWateringMachine);
        // Measured right after the machine is put back, without a step away from the couch. The
        // upper bound is only there to leave the range open.
        Assert.InRange(Brain.ForwardSpeed, speedAtWork * 1.1f, 100);
    }

    [Fact]
    public void A_couch_waits_half_rinsed_while_the_player_is_elsewhere()
    {
        PlayUntil(() => Couch.GetProgressState(States.Watered) > 0.3f, 60);
        Hands.UnequipAllMachines();
        // The states are copied into a list before he leaves, to be compared with the couch found
        // on the return.
        var (key, spots) = (Couch.CouchKey, Couch.cleanableSpots.Select(static spot => spot.state).ToList());
        Visit(SceneType.SceneSelection, SceneType.Carpet);
        // Still Foamed, since that state lasts until the rinsing is complete.
        Assert.Equal((key, CouchStates.Foamed), (Couch.CouchKey, Couch.CouchState));
        Assert.Equal(spots, Couch.cleanableSpots.Select(static spot => spot.state));

        // The interrupted couch has to pay its full price once, no more and no less.
        int money = Money + PriceOf(Couch);
        CleanCouch();
        Assert.Equal(money, Money);
    }

    [Fact]
    public void Couches_keep_coming_after_a_restart()
    {
        Restart();
        WaitAndVisit(SceneType.Carpet);
        WaitForDirtyCouch();
    }

    [Fact]
    public void A_couch_is_done_when_as_little_is_left_as_the_configuration_forgives()
    {
        // The constructor has already led the player into the shop, so the game starts again to
        // have the shares set before he enters.
        Restart();
        WaitForConfiguration();
        // The shares that may be left: with 0.5 half of the spots have to be foamed, and with 0.25
        // three quarters have to be rinsed.
        var configs = LaundryRemoteConfig.Current.couchCleaningConfigs;
        (configs.couchFoamingCompleteness, configs.couchWateringCompleteness) = (0.5f, 0.25f);
        WaitAndVisit(SceneType.Carpet);
        WaitForDirtyCouch();
        // The upper limit leaves a tenth of room, as only whole spots can be worked.
        Assert.InRange(Finish(Couch.SetFoamed, States.Foamed), 0.5f, 0.6f);
        World.WaitUntil(() => Couch.CouchState == CouchStates.Foamed, 2);
        Assert.InRange(Finish(Couch.SetWatered, States.Watered), 0.75f, 0.85f);

        // The share of spots that it takes.
        static float Finish(Action<CouchCleanableSpot> work, States done)
        {
            // Works spot after spot until all of them are done. The game finishes the rest itself
            // once enough is worked, so of 20 spots 10 by hand give 0.5.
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
        // Two units before the spot, so that looking along Z leads straight to it.
        var before = couch.PlaceOf(spots[1]) - new Vector3(0, 0, 2);
        Assert.Equal(spots[1], Find(before, Vector3.UnitZ));
        Assert.Null(Find(before, -Vector3.UnitZ));
        // Eleven units away, which is out of reach even in the right direction.
        Assert.Null(Find(before - new Vector3(0, 0, 9), Vector3.UnitZ));
        // Without a direction the nearest spot counts, here the one at which the search starts.
        Assert.Equal(spots[2], Find(couch.PlaceOf(spots[2]), Vector3.Zero));

        // A foamed spot is no longer found by a search for dirt, but by one for foam.
        couch.SetFoamed(spots[1]);
        Assert.NotEqual(spots[1], Find(before, Vector3.UnitZ));
        Assert.Equal(spots[1], Find(before, Vector3.UnitZ, States.Foamed));

        CouchCleanableSpot? Find(Vector3 from, Vector3 direction, States state = States.Dirty) =>
            couch.TryGettingSpot(from, direction, state, out var spot) ? spot : null;
    }

    [Fact]
    public void Whoever_leaves_while_the_first_couch_arrives_can_walk_elsewhere()
    {
        // The player cannot steer while the first couch comes in, and the test waits for just that
        // moment.
        PlayUntil(() => !InputManager.Instance.activityHandler.IsActive, 10);
        Visit(SceneType.SceneSelection);
        // Leaving has to give the controls back, or he could not walk in the next scene.
        Assert.True(InputManager.Instance.activityHandler.IsActive);
    }

    [Fact]
    public void Whoever_takes_another_machine_puts_the_first_one_back()
    {
        // Where the foamer hangs before it is taken, and where it has to be again when the washer
        // replaces it.
        var home = Foamer.Object.Parent;
        Hands.EquipMachine(Foamer.MachineType);
        Assert.Equal((true, false), (Foamer.IsEquipped, Washer.IsEquipped));
        Hands.EquipMachine(Washer.MachineType);
        Assert.Equal((false, true), (Foamer.IsEquipped, Washer.IsEquipped));
        Assert.Equal(home, Foamer.Object.Parent);
    }

    /// <summary>Even where the machine barely reaches the couch, next to the stands, and half a step before.</summary>
    [Fact]
    public void Whoever_pauses_anywhere_at_a_couch_keeps_the_machine_with_which_he_cleans_it()
    {
        // The time is long because the bot may have to clean several other couches before a triple
        // one comes.
        PlayUntil(() => Couch is TripleCouch && Couch.CouchState == CouchStates.Dirty, 200);
        var (couch, body) = (Couch, GameManager.Instance.playerMovement.agent);
        World.Stick = default;
        // In this order, as a couch can only be rinsed once it is foamed.
        foreach (var (machine, done) in new (CouchMachine, CouchStates)[] { (Foamer, CouchStates.Foamed), (Washer, CouchStates.Clean) })
        {
            body.PlaceAt(machine.FindInParents<StandZone>()!.Position);
            World.WaitUntil(() => machine.IsEquipped, 1);
            // Seven places along the couch, from -1.2 to 1.2. The limit is a little higher, so
            // that rounding does not cost the last one.
            for (float x = -1.2f; x < 1.3f; x += 0.4f)
            {
                // Moves away from the couch by 0.05 at a time until the machine no longer reaches
                // it, so z ends at the first place without work.
                float z = -1.2f;
                while (IsWorkingAt(x, z)) z -= 0.05f;
                // From there once 0.3 further off, and once 0.05 nearer, where the machine only
                // just reaches.
                foreach (float step in new[] { -0.3f, 0.05f })
                {
                    body.PlaceAt(couch.Position with { Y = 0 } + new Vector3(x, 0, z + step));
                    World.AssertStays(() => machine.IsEquipped, 1.2f);
                }
            }
            // Shows that he really cleaned at these places and did not merely stand there with the
            // machine.
            Assert.Equal(done, couch.CouchState);
        }

        // Also moves the player to the place. Three steps later the slower pace tells that the
        // machine is at work.
        bool IsWorkingAt(float x, float z)
        {
            body.PlaceAt(couch.Position with { Y = 0 } + new Vector3(x, 0, z));
            World.Step(3);
            return Brain.speedMultiplier3 < 1;
        }
    }

    [Fact]
    public void Whoever_changes_his_clothes_puts_his_machine_back()
    {
        Hands.EquipMachine(Washer.MachineType);
        GameManager.Instance.playerCharacter.CharacterSwitcher.ConvertCharacter(SkinTypes.Ottoman);
        Assert.Equal((false, false), (Washer.IsEquipped, Hands.IsAnyMachineEquipped()));
    }

    [Fact]
    public void Machines_stay_in_the_shop()
    {
        // Kept before he leaves, because it is these hands that have to be empty afterwards.
        var hands = Hands;
        hands.EquipMachine(Foamer.MachineType);
        Visit(SceneType.SceneSelection);
        Assert.False(hands.IsAnyMachineEquipped());
    }

    /// <summary>
    /// Number of notes times the worth of one, as for carpets.
    /// </summary>
    static int PriceOf(Couch couch) =>
        LaundryRemoteConfig.Current.couchCleaningConfigs.givenMoneyOnCleaning[couch.CouchKey] * LaundryRemoteConfig.Current.carpetMoneyValue;

    /// <summary>Until the next one has come.</summary>
    void CleanCouch()
    {
        // Kept here, because the second wait has to tell this couch from its successor.
        var couch = Couch;
        PlayUntil(() => couch.CouchState == CouchStates.Clean, 60);
        PlayUntil(() => Couch != couch && Couch.CouchState == CouchStates.Dirty, 12);
    }

    /// <summary>
    /// Without the bot: the player does nothing while the line has to bring the couch by itself.
    /// </summary>
    void WaitForDirtyCouch() => World.WaitUntil(() => CouchPath.CurrentCouch && Couch.CouchState == CouchStates.Dirty, 15);

    /// <summary>
    /// Conditions read the current couch, so they are asked only where there is a line for couches.
    /// The compiler fills in the text of the caller's condition, which is passed on so that it
    /// names what was awaited and not the lambda built here.
    /// </summary>
    void PlayUntil(Func<bool> isOver, float seconds, [CallerArgumentExpression(nameof(isOver))] string awaited = "") =>
        PlayUntil(_bot, () => Scenes.FindFirst<CouchPathHandler>() && isOver(), seconds, awaited);
}
