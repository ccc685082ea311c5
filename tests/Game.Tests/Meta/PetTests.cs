namespace Quenvar.Tests;

public class PetTests : GameRun
{
    const string Dog = "Dog2";

    static PetController Pets => GameManager.Instance.petController;

    static PetGroomingBuilding Salon => Scenes.FindFirst<PetGroomingBuilding>()!;

    static PetOfferHandler StrayDog => Scenes.FindFirst<PetOfferHandler>()!;

    static float DistanceToPet => Vector3.Distance(Pets.GetPetMovementController(Dog)!.Position, PlayerMovement.Current.Position);

    /// <summary>It keeps up with a running player, strolls near one who stands, comes along to other places, and is there the next day.</summary>
    [Fact]
    public void A_pet_stays_with_its_owner()
    {
        StartAndWalk();
        foreach (string id in new[] { "Dog3", Dog }) Pets.Activate(id);
        Assert.Single(Pets.pets, pet => pet.brain.Object.Active);
        World.Stick = new(0, -1);
        World.Run(3);
        Assert.InRange(DistanceToPet, 0, 2.5f);
        World.Stick = default;
        World.Run(12);
        Assert.InRange(DistanceToPet, 0.8f, 4);
        AssertStrollsAndRests();
        // Something may have been built between both.
        Pets.GetPetMovementController(Dog)!.agent.PlaceAt(new(500, 0, 0));
        World.Stick = new(0, 1);
        World.WaitUntil(() => DistanceToPet < 2.5f, 1);
        World.Stick = default;

        Visit(SceneType.SceneSelection);
        Assert.InRange(DistanceToPet, 0, 4);

        RestartAndWalk();
        Assert.Equal(Dog, Pets.currentPet?.id);
        Assert.InRange(DistanceToPet, 0, 2.5f);
    }

    /// <summary>Within half a minute it has strolled twice, at leisure, and rested in between.</summary>
    void AssertStrollsAndRests()
    {
        var pet = Pets.GetPetMovementController(Dog)!;
        var (last, restSeconds, strolls) = (pet.Position, 0f, 0);
        World.WaitUntil(() =>
        {
            float way = Vector3.Distance(last, pet.Position);
            Assert.InRange(way, 0, 2 * Clock.Delta);
            if (way > 0 && restSeconds > 1) strolls++;
            restSeconds = way > 0 ? 0 : restSeconds + Clock.Delta;
            last = pet.Position;
            return strolls == 2;
        }, 30);
    }

    /// <summary>Whoever leaves while the dog is still on his way finds him waiting; once he is taken home, nobody waits there any more.</summary>
    [Fact]
    public void A_stray_dog_waits_until_he_is_taken_home()
    {
        StartAndWalk(GenerousStore);
        var proposal = GameManager.Instance.laundryPurchaseProposer.petProposalPopup;
        Assert.False(StrayDog.parent.Active);
        Initialize.AppOpenCount = 2;
        CurrentScene.Unlock(Buildings.SecondRail);
        World.WaitUntil(() => StrayDog.parent.Active, 30);
        Visit(SceneType.SceneSelection, SceneType.Laundry);
        Assert.True(StrayDog.parent.Active && GameManager.Instance.canvasFader.isOpened);
        Assert.Equal(Popup.State.Hidden, proposal.state);

        WalkUntil(StrayDog.petProposalZone.Position, () => proposal.state == Popup.State.Showing, 30);
        World.RunUntilWindowsRest();
        Press(proposal.buyButton);
        World.WaitUntil(() => Pets.currentPet?.id == Content.Pets.Stray.Id, 5);
        Assert.InRange(Vector3.Distance(Pets.GetPetMovementController(Content.Pets.Stray.Id)!.Position, StrayDog.targetZone.Position), 0, 0.5f);
        World.WaitUntil(() => !StrayDog.parent.Active, 2);
        Assert.Equal(Popup.State.Hidden, proposal.state);
        CrashAndRestart();
        WalkTheFirstStep();
        Assert.Equal(Content.Pets.Stray.Id, Pets.currentPet?.id);
        Visit(SceneType.SceneSelection, SceneType.Laundry);
        Assert.False(StrayDog.parent.Active);
    }

    /// <summary>He comes all the way on foot, in the rain, and everybody sees him arrive.</summary>
    [Fact]
    public void After_the_stray_dogs_story_the_player_is_asked_and_can_go_on()
    {
        StartAndWalk(GenerousStore);
        var proposal = GameManager.Instance.laundryPurchaseProposer.petProposalPopup;
        Initialize.AppOpenCount = 2;
        CurrentScene.Unlock(Buildings.SecondRail);
        var game = GameManager.Instance;
        World.WaitUntil(() => game.cinematicEffect.canvasGroup.Object.Active, 60);
        var (dog, rain) = (StrayDog.petOfferMovement, StrayDog.rainParticleSystem);
        Assert.InRange(Vector3.Distance(dog.Position, StrayDog.startZone.Position), 0, 0.5f);
        Assert.Equal((false, true, true), (game.canvasFader.isOpened, rain.IsEmitting, StrayDog.sadFx.IsPlaying));
        var last = dog.Position;
        World.WaitUntil(() =>
        {
            Assert.InRange(Vector3.Distance(last, dog.Position), 0, 0.5f);
            Assert.InRange(rain.Position.X - dog.Position.X, -0.2f, 0.2f);
            last = dog.Position;
            return dog.Object.Parent == StrayDog.targetZone;
        }, 10);
        var seen = CameraRig.WorldToScreen(dog.Position);
        Assert.InRange(seen.X / Screen.Width, 0.3f, 0.7f);
        Assert.InRange(seen.Y / Screen.Height, 0.1f, 0.7f);
        World.WaitUntil(() => proposal.state == Popup.State.Showing, 5);
        World.RunUntilWindowsRest();
        Assert.False(StrayDog.sadFx.IsPlaying);
        Press(proposal.closeButton!);
        World.RunUntilWindowsRest();
        Assert.Equal((true, false, 0), (game.canvasFader.isOpened, game.cinematicEffect.canvasGroup.Object.Active, Audio.Mixer.Get("AmbientFx")));
        AssertCanWalk();
    }

    /// <summary>He may be bought in the wardrobe while the stray is on his way.</summary>
    [Theory]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public void No_stray_dog_comes_to_his_owner_or_where_the_configuration_wants_none(bool isWanted, bool isOwned)
    {
        Start();
        WaitForConfiguration();
        LaundryRemoteConfig.Current.petOfferConfigs = new() { isActive = isWanted, revealDelay = 1 };
        WalkTheFirstStep();
        Initialize.AppOpenCount = 2;
        CurrentScene.Unlock(Buildings.SecondRail);
        if (isOwned) InventoryController.Instance.wearingData.MarkBought(Content.Pets.Stray.Id);
        World.AssertStays(() => !StrayDog.parent.Active, 10);
    }

    [Fact]
    public void A_stray_dog_who_cannot_get_on_does_not_keep_the_player_from_playing()
    {
        StartAndWalk();
        LaundryRemoteConfig.Current.petOfferConfigs.revealDelay = 1;
        Initialize.AppOpenCount = 2;
        CurrentScene.Unlock(Buildings.SecondRail);
        World.WaitUntil(() => GameManager.Instance.cinematicEffect.canvasGroup.Object.Active, 30);
        StrayDog.petOfferMovement.agent.Speed = 0;
        World.WaitUntil(() => GameManager.Instance.laundryPurchaseProposer.petProposalPopup.state == Popup.State.Showing, 12);
    }

    /// <summary>They may have come with something else, or for diamonds.</summary>
    [Theory]
    [InlineData("nc_adopt_me", false, "Dog3")]
    [InlineData("barbie_pack", false, "Barbie", "BarbiePet")]
    [InlineData("barbie_and_ken_pack", true, "Barbie", "BarbiePet")]
    public void No_pet_or_costume_is_offered_to_its_owner(string offer, bool isOffered, params string[] owned)
    {
        StartAndWalk();
        foreach (string id in owned) InventoryController.Instance.wearingData.MarkBought(id);
        var proposer = GameManager.Instance.laundryPurchaseProposer;
        proposer.ForceShowingProposal(offer, "zone");
        Assert.Equal(isOffered, proposer.IsShowingProposal);
    }

    /// <summary>Locked, then shown by the camera once its condition is met, then for sale, and never again once it is paid.</summary>
    [Fact]
    public void The_pet_salon_comes_on_offer_once_and_is_sold_once()
    {
        StartAndWalk();
        Visit(SceneType.SceneSelection);
        Assert.Equal((true, false), (Salon.LockGroup!.Object.Active, Salon.paymentZone.Object.Active));

        IdleInventory.persistentBuildings[Salon.prerequisiteBuildingKey].unlocked = true;
        ReturnToTown();
        Assert.Equal((true, false), (Salon.LockGroup!.Object.Active, Salon.paymentZone.Object.Active));
        World.WaitUntil(() => Salon.paymentZone.Object.Active && !Salon.LockGroup.Object.Active, 10);
        ReturnToTown();
        Assert.Equal((false, true), ((bool)Salon.LockGroup, Salon.paymentZone.Object.Active));

        var room = Scenes.FindFirst<PetGroomingMapRoom>()!;
        Assert.DoesNotContain(room.furniture, piece => piece.Active);
        Salon.paymentHolder.Pay("money", 18_000);
        Salon.paymentHolder.Save();
        World.WaitUntil(() => room.furniture.All(piece => piece.Active) && !room.shutters.Active, 1);
        WaitForStroll();
        ReturnToTown();
        Assert.Equal((true, false), (Salon.IsUnlocked, Salon.paymentZone.Object.Active));
        WaitForStroll();

        void WaitForStroll()
        {
            var pets = Scenes.FindFirst<PetGroomingMapRoom>()!.petOfferMovements;
            var before = pets.ConvertAll(pet => pet.Position);
            World.WaitUntil(() => pets.Zip(before).All(pair => Vector3.Distance(pair.First.Position, pair.Second) > 1), 5);
        }
    }

    void ReturnToTown() => Visit(SceneType.Laundry, SceneType.SceneSelection);
}
