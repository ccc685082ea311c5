/*
 * Steers a running game to check the pet that follows the player and the stray dog that is offered
 * to him. Tests of the pet begin with StartWithPet, which activates Dog directly. Those of the
 * stray begin either with StartStrayDogsStory, which stops once the cinematic is on, or with
 * StartWithWaitingDog, which leaves the laundry and returns so that he already sits there.
 * TakeDogHome builds on that second state. The static properties look their objects up anew at
 * every read, so they can be used again after a restart or a change of scene.
 */
namespace Quenvar.Tests;

public class PetTests : GameRun
{
    const string Dog = "Dog2";

    static PetController Pets => GameManager.Instance.petController;

    static PetProposalPopup Proposal => GameManager.Instance.laundryPurchaseProposer.petProposalPopup;

    static PetOfferHandler StrayDog => Scenes.FindFirst<PetOfferHandler>()!;

    /// <summary>
    /// Measures Dog alone, so that pet must have been activated first. Tests of the stray work out
    /// their own distances.
    /// </summary>
    static float DistanceToPet => Vector3.Distance(Pets.GetPetMovementController(Dog)!.Position, GameManager.Instance.playerMovement.Position);

    [Fact]
    public void A_pet_keeps_up_with_its_owner_and_strolls_near_him_when_he_stands()
    {
        StartWithPet();
        World.Stick = new(0, -1);
        World.Run(3);
        Assert.InRange(DistanceToPet, 0, 2.5f);
        World.Stick = default;
        World.Run(12);
        // The lower bound shows that the pet does not stand on top of him. The upper one is wider
        // than the 2.5 of the walk, because strolling leads it away from him.
        Assert.InRange(DistanceToPet, 0.8f, 4);
        AssertStrollsAndRests();
    }

    [Fact]
    public void A_pet_that_was_shut_off_from_its_owner_is_soon_with_him_again()
    {
        StartWithPet();
        // Strolling at the two units a second that AssertStrollsAndRests allows would cover only
        // two units within the one second given below, so the pet has to come back by quicker
        // means.
        Pets.GetPetMovementController(Dog)!.agent.PlaceAt(new(500, 0, 0));
        World.Stick = new(0, 1);
        World.WaitUntil(() => DistanceToPet < 2.5f, 1);
    }

    [Fact]
    public void A_pet_comes_along_to_other_places_and_is_there_the_next_day()
    {
        StartWithPet();
        Visit(SceneType.SceneSelection);
        Assert.InRange(DistanceToPet, 0, 4);
        // Nothing activates the pet after this, so its id has to come from what was saved.
        RestartAndWalk();
        Assert.Equal(Dog, Pets.currentPet?.id);
        Assert.InRange(DistanceToPet, 0, 2.5f);
    }

    [Fact]
    public void A_player_has_one_pet_with_him_the_last_that_he_chose()
    {
        StartAndWalk();
        // The order matters: Dog comes last and has to displace Dog3. Two active pets would fail
        // the check below just as none would.
        foreach (string id in new[] { "Dog3", Dog }) Pets.Activate(id);
        Assert.Single(Pets.pets, pet => pet.brain.Object.Active);
        Assert.Equal(Dog, Pets.currentPet?.id);
    }

    /// <summary>Within half a minute it has strolled twice, at leisure, and rested in between.</summary>
    void AssertStrollsAndRests()
    {
        var pet = Pets.GetPetMovementController(Dog)!;
        var (last, restSeconds, strolls) = (pet.Position, 0f, 0);
        // The condition keeps state between its calls, so it counts on being asked once per step.
        // A stroll counts at its first movement after more than a second of rest: with restSeconds
        // at 1.2 a movement raises strolls and sets the rest to 0, so the following steps of the
        // same stroll add nothing.
        World.WaitUntil(() =>
        {
            float way = Vector3.Distance(last, pet.Position);
            // Two units a second is the most it may move, which also rules out a jump: a step of
            // 0.02 seconds allows 0.04.
            Assert.InRange(way, 0, 2 * Clock.Delta);
            if (way > 0 && restSeconds > 1) strolls++;
            restSeconds = way > 0 ? 0 : restSeconds + Clock.Delta;
            last = pet.Position;
            return strolls == 2;
        }, 30);
    }

    /// <summary>He may leave while the dog is still on his way.</summary>
    [Fact]
    public void Whoever_leaves_the_stray_dog_finds_him_waiting()
    {
        StartWithWaitingDog();
        // Coming back must neither replay the story nor ask at once. The popup opens only when the
        // player walks to the proposal zone.
        Assert.True(GameManager.Instance.canvasFader.isOpened);
        Assert.Equal(Popup.State.Hidden, Proposal.state);
        WalkUntil(StrayDog.petProposalZone.Position, () => Proposal.state == Popup.State.Showing, 30);
    }

    [Fact]
    public void Whoever_takes_the_stray_dog_home_has_him_at_his_side()
    {
        StartWithWaitingDog();
        TakeDogHome();
        // The bought pet has to appear where the stray sat, so that one seems to turn into the
        // other. The stray himself may take two more seconds to vanish.
        Assert.InRange(Vector3.Distance(Pets.GetPetMovementController(Content.Pets.Stray.Id)!.Position, StrayDog.targetZone.Position), 0, 0.5f);
        World.WaitUntil(() => !StrayDog.parent.Active, 2);
        Assert.Equal(Popup.State.Hidden, Proposal.state);
    }

    [Fact]
    public void A_stray_dog_who_was_taken_home_stays_there_and_waits_no_more()
    {
        StartWithWaitingDog();
        TakeDogHome();
        // The crash follows the purchase directly, so the new pet must have been stored by then.
        CrashAndRestart();
        WalkTheFirstStep();
        Assert.Equal(Content.Pets.Stray.Id, Pets.currentPet?.id);
        Visit(SceneType.SceneSelection, SceneType.Laundry);
        Assert.False(StrayDog.parent.Active);
    }

    /// <summary>On foot and in the rain, before the eyes of a player who sees nothing else meanwhile.</summary>
    [Fact]
    public void The_stray_dog_comes_all_the_way_into_the_picture()
    {
        StartStrayDogsStory();
        // Both are fetched once, since every read of StrayDog searches the scene again.
        var (dog, rain) = (StrayDog.petOfferMovement, StrayDog.rainParticleSystem);
        Assert.InRange(Vector3.Distance(dog.Position, StrayDog.startZone.Position), 0, 0.5f);
        Assert.Equal((false, true, true), (GameManager.Instance.canvasFader.isOpened, rain.IsEmitting, StrayDog.sadFx.IsPlaying));
        var last = dog.Position;
        World.WaitUntil(() =>
        {
            // Half a unit per step at most, so he has to walk the way and cannot be put at its
            // end.
            Assert.InRange(Vector3.Distance(last, dog.Position), 0, 0.5f);
            Assert.InRange(rain.Position.X - dog.Position.X, -0.2f, 0.2f);
            last = dog.Position;
            // Arrival is told by his new parent, not by his position.
            return dog.Object.Parent == StrayDog.targetZone;
        }, 10);
        // Dividing by the size of the screen makes the bounds hold for any resolution: 0.5 is the
        // middle.
        var seen = CameraRig.WorldToScreen(dog.Position);
        Assert.InRange(seen.X / Screen.Width, 0.3f, 0.7f);
        Assert.InRange(seen.Y / Screen.Height, 0.1f, 0.7f);
    }

    [Fact]
    public void After_the_stray_dogs_story_the_player_is_asked_and_can_go_on()
    {
        StartStrayDogsStory();
        World.WaitUntil(() => Proposal.state == Popup.State.Showing, 15);
        World.RunUntilWindowsRest();
        Assert.False(StrayDog.sadFx.IsPlaying);
        Press(Proposal.closeButton!);
        World.RunUntilWindowsRest();
        var game = GameManager.Instance;
        Assert.Equal((true, false, 0), (game.canvasFader.isOpened, game.cinematicEffect.canvasGroup.Object.Active, Audio.Mixer.Get("AmbientFx")));
        Assert.True(StrayDog.scenery.Active, "What would have hidden the dog is gone for good.");
        AssertCanWalk();
    }

    [Fact]
    public void Whoever_leaves_during_the_stray_dogs_story_sees_the_town_whole()
    {
        StartStrayDogsStory();
        World.Run(1); // into the middle of it
        Visit(SceneType.SceneSelection);
        World.RunUntilWindowsRest();
        var game = GameManager.Instance;
        Assert.Equal((false, true), (game.cinematicEffect.canvasGroup.Object.Active, game.canvasFader.isOpened));
    }

    /// <summary>He may be bought in the wardrobe while the stray is on his way.</summary>
    [Theory]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void No_stray_dog_comes_to_his_owner_or_where_the_configuration_wants_none(bool isWanted, bool isOwned)
    {
        Start();
        WaitForConfiguration();
        // Set once the configuration is there and before the dog's conditions are met. The short
        // delay makes the ten seconds of watching at the end long enough to catch him.
        LaundryRemoteConfig.Current.petOfferConfigs = new() { isActive = isWanted, revealDelay = 1 };
        WalkTheFirstStep();
        // The same two conditions bring the dog in StartWithWaitingDog, so here only the arguments
        // can keep him away: one case has him owned though wanted, the other unwanted though not
        // owned.
        Initialize.AppOpenCount = 2;
        CurrentScene.Unlock(Buildings.SecondRail);
        if (isOwned) InventoryController.Instance.wearingData.MarkBought(Content.Pets.Stray.Id);
        World.AssertStays(() => !StrayDog.parent.Active, 10);
    }

    [Fact]
    public void A_stray_dog_who_cannot_get_on_does_not_keep_the_player_from_playing()
    {
        StartStrayDogsStory();
        // Without speed he cannot reach his place, so the question must come after a time even if
        // he does not arrive.
        StrayDog.petOfferMovement.agent.Speed = 0;
        World.WaitUntil(() => Proposal.state == Popup.State.Showing, 12);
    }

    void StartWithPet()
    {
        StartAndWalk();
        Pets.Activate(Dog);
    }

    void StartStrayDogsStory()
    {
        StartAndWalk(GenerousStore);
        // Has to be shortened before the unlocking below, which sets the story going.
        LaundryRemoteConfig.Current.petOfferConfigs.revealDelay = 1;
        Initialize.AppOpenCount = 2;
        CurrentScene.Unlock(Buildings.SecondRail);
        World.WaitUntil(() => GameManager.Instance.cinematicEffect.canvasGroup.Object.Active, 30);
    }

    void StartWithWaitingDog()
    {
        StartAndWalk(GenerousStore);
        Assert.False(StrayDog.parent.Active);
        Initialize.AppOpenCount = 2;
        CurrentScene.Unlock(Buildings.SecondRail);
        // The configured delay is left as it is here, hence the long limit.
        World.WaitUntil(() => StrayDog.parent.Active, 30);
        Visit(SceneType.SceneSelection, SceneType.Laundry);
        Assert.True(StrayDog.parent.Active);
    }

    void TakeDogHome()
    {
        WalkUntil(StrayDog.petProposalZone.Position, () => Proposal.state == Popup.State.Showing, 30);
        World.RunUntilWindowsRest();
        Press(Proposal.buyButton);
        // The purchase is not finished when the button returns, so the pet may come a little
        // later.
        World.WaitUntil(() => Pets.currentPet?.id == Content.Pets.Stray.Id, 5);
    }
}
