namespace Quenvar.SceneBuilders;

/// <summary>Builds the corner before the laundry where a stray dog hopes for a home, and the way on which he comes.</summary>
static class LaundryStrayBuilder
{
    const float DogSpeed = 2.4f, StandingSeconds = 0.5f;

    /// <summary>How the dog sits: his face is seen by the player as well as at the end of his story.</summary>
    const float SeatYawDegrees = 255;

    /// <summary>Place of the zone beside the dog, where nobody hides him; seen from the corner.</summary>
    static readonly Vector3 ZonePlace = new(1.7f, 0, 0);

    /// <param name="laundry">The business.</param>
    /// <param name="pavement">Holds what stands between the dog and the camera that shows him.</param>
    public static void Add(SceneObject laundry, SceneObject pavement)
    {
        pavement.PutAt(FurnitureModels.Bench, LaundryPlan.StreetBenchPlace, 180).Tint(Palette.Yellow).BlockGround(2, 0.7f);
        var corner = laundry.AddEmpty("Stray", LaundryPlan.StrayCornerPlace);
        var box = corner.Put(StrayCornerModels.Box, yawDegrees: 180, name: "Box").BlockGround(1.5f, 1.2f).Find<GroundBlocker>()!;
        box.Enabled = false; // until he sits in it
        corner.Put(StrayCornerModels.Umbrella, yawDegrees: 180, name: "Umbrella");
        StrayCornerModels.AddPuddle(corner, -1.6f, 0.3f, 20, 0.8f);
        StrayCornerModels.AddPuddle(corner, 0.5f, -1, 200, 0.6f);
        var rain = StrayCornerModels.AddRain(corner, flows: false);
        var seat = corner.AddEmpty("Seat", new(0, StrayCornerModels.SeatHeight, 0), new(0, SeatYawDegrees, 0));
        var dog = AddDog(corner);
        var zone = PaymentProps.AddSnapZone<PetProposalZone, PetOfferHandler>(
            corner.AddEmpty("Adoption", ZonePlace), "Stray dog", Pets.Stray.Portrait, StandingSeconds);
        laundry.AddEmpty("Stray dog's story", default).Add<PetOfferHandler>(story =>
        {
            story.parent = corner;
            story.scenery = pavement;
            story.rainParticleSystem = rain;
            story.petOfferMovement = dog;
            story.box = box;
            story.petProposalZone = zone;
            story.startZone = laundry.AddEmpty("Stray comes from here", LaundryPlan.StrayStart);
            story.targetZone = seat;
            story.sadFx = story.Object.Add<SoundSource>(source =>
            {
                source.Clip = SoundTable.FindMusic("Rain");
                source.Group = SoundGroup.SadEffect;
                source.IsLoop = true;
            });
            story.proposer = BusinessBuilder.Shared.laundryPurchaseProposer;
            story.petController = BusinessBuilder.Shared.petController;
            story.cameras = BusinessBuilder.Shared.cameraHandler;
            story.cinematicEffect = BusinessBuilder.Shared.cinematicEffect;
            story.canvasFader = BusinessBuilder.Shared.canvasFader;
        });
    }

    static PetOfferMovement AddDog(SceneObject corner)
    {
        var dog = corner.AddEmpty("Dog", default);
        PetFigure.Build(dog, Pets.Stray.Look);
        var agent = dog.Add<GroundAgent>(it => it.Speed = DogSpeed);
        return dog.Add<PetOfferMovement>(it => it.agent = agent);
    }
}
