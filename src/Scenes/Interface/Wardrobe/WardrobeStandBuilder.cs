namespace Quenvar.SceneBuilders;

/// <summary>Builds the stand on which clothes are tried on, far from all businesses: two turntables before a sky, each with a camera.</summary>
static class WardrobeStandBuilder
{
    const float PetDistance = 4.8f, FieldOfViewDegrees = 25, PitchDegrees = 15.5f;

    /// <summary>How much lower the camera stands on tablets, where the shelves reach higher, as a share of its distance.</summary>
    const float TabletDropShare = 0.016f;

    static readonly Vector3 Place = new(300, 0, 0);

    static readonly MeshData Sky = MakeSky();

    public static WardrobeStandParts Create()
    {
        var stand = Scenes.CreateInactive("Wardrobe stand");
        stand.Position = Place;
        var sky = stand.AddEmpty("Sky", new(0, 0, 7), new(PitchDegrees, 0, 0));
        sky.Show(Sky);
        stand.Put(Portraits.Podium, 0);
        var petPodium = stand.Put(Portraits.Podium, PetDistance, scale: 0.8f);
        var characterTable = AddTurntable(stand, 0);
        var petTable = AddTurntable(stand, PetDistance);
        var figure = Figure.Build(characterTable.Object.AddEmpty("Figure", default), PlayerSkins.Of(SkinTypes.MainCharacter));
        var clothes = characterTable.Object.Add<ClothSwitcher>(it => it.figure = figure);
        var petFraming = AddCamera(stand, (new(PetDistance, 2, -8.4f), PitchDegrees), (new(PetDistance, 1.35f, -5.4f), 10));
        var models = Pets.All.ToDictionary(kind => kind.Id, kind =>
            Scenes.CreateInactive(kind.Id, petTable.Object, made => PetFigure.Build(made, kind.Look)).Object);
        var glitter = Scenes.CreateInactive("Glitter", stand);
        glitter.AddEmpty("Stream", new(0, 0.4f, 0)).AddStream(ParticleLooks.Gleam, 14);
        var character = characterTable.Object.Add<BasicSkinChanger>(it => it.clothSwitcher = clothes);
        var pet = petTable.Object.Add<BasicPetChanger>(it =>
        {
            it.petContainers = models;
            it.podium = petPodium;
            it.camera = petFraming.Camera;
        });
        var characterFraming = AddCamera(stand, (new(0, 3.4f, -14.2f), PitchDegrees), (new(0, 1.95f, -7.8f), 8));
        var kingFx = stand.Add<WardrobeKingFxController>(it => it.fxObj = glitter);
        return new(stand, sky, character, pet, characterTable, petTable, characterFraming, petFraming, kingFx);
    }

    static SimpleRotator AddTurntable(SceneObject stand, float x) =>
        stand.AddEmpty("Table", new(x, 0, 0), new(0, SimpleRotator.FrontDegrees, 0)).Add<SimpleRotator>();

    /// <summary>Adds a camera that looks down a little; on tall screens so far that the lower half of the picture is free for the shelves.</summary>
    static StandFraming AddCamera(SceneObject stand, (Vector3 Place, float PitchDegrees) tall, (Vector3 Place, float PitchDegrees) wide)
    {
        var host = stand.AddEmpty("Camera", tall.Place, new(tall.PitchDegrees, 0, 0));
        var camera = host.Add<CameraShot>(shot =>
        {
            shot.FieldOfViewDegrees = FieldOfViewDegrees;
            shot.Priority = -1000;
            shot.Follow = host;
            shot.FollowOffset = Vector3.Zero;
        });
        host.Add<TabletCameraHandler>(it =>
        {
            it.cam = camera;
            it.tabletFollow = new(0, tall.Place.Z * TabletDropShare, 0);
        });
        return new(camera, tall, wide);
    }

    /// <summary>Makes the sky: rays in two blues around whoever stands before it.</summary>
    static MeshData MakeSky()
    {
        const int rays = 32;
        const float reach = 26;
        var sky = new PlateShape();
        for (int i = 0; i < rays; i++)
        {
            float from = i * MathF.Tau / rays, to = (i + 1) * MathF.Tau / rays;
            sky.Paint(i % 2 == 0 ? 0x8FDDF2u : 0xB4EAF7u, 0, 0.85f)
                .Plate(0.02f, 0, 0, (0, 0), (MathF.Cos(to) * reach, MathF.Sin(to) * reach), (MathF.Cos(from) * reach, MathF.Sin(from) * reach));
        }
        return sky.Build(stands: false);
    }
}
