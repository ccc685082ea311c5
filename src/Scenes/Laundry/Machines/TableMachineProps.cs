using Quenvar.Art.Laundry;

namespace Quenvar.SceneBuilders;

/// <summary>Builds machines that stand between two tables: one for what comes in, one for what goes out.</summary>
static class TableMachineProps
{
    /// <summary>
    /// Where a machine's next level is sold, seen from the machine: beside the washer's front corner, flat enough that the next row doesn't hide it.
    /// </summary>
    static readonly Vector3 UpgradePlace = new(-0.1f, 0, 1.05f);

    /// <summary>Place of the fan, seen from the washer: between the ironing band and the table for clean clothes, behind both.</summary>
    static readonly Vector3 FanPlace = new(-2.1f, 0, -0.62f);

    /// <summary>x of the washer and of its ironing band, and the middle of the ground that both take.</summary>
    const float WasherX = 1.6f, BandX = -0.8f, BlockedX = 0.4f;

    /// <summary>Adds a machine of any model, with the table where its work comes in on its +x side. All face +z.</summary>
    /// <param name="item">Row of the machine in the table of buildings.</param>
    /// <param name="place">Place of the machine on the floor.</param>
    /// <param name="zonePlace">Where the machine is bought, seen from it; none for what is there from the start.</param>
    /// <param name="inputDistance">Distance from the machine's middle to the first table.</param>
    /// <param name="outputDistance">Distance from the machine's middle to the second table.</param>
    /// <param name="build">Adds the model below the second object, and the places where work vanishes and comes out.</param>
    public static T Add<T>(
        BuildingItem item, Vector3 place, float yawDegrees, Vector3? zonePlace, SceneObject? parent,
        float inputDistance, float outputDistance, Action<T, SceneObject> build) where T : Machine, new() =>
        BuildingProps.Add<T>(item, place, yawDegrees, (machine, content) =>
        {
            var work = item.craftItem
                ?? throw new InvalidOperationException($"The row of {item} doesn't say what the machine takes and what it makes.");
            machine.inputStorage = WorkTableProps.Add<InputStorage>(content.AddEmpty("Input", new(inputDistance, 0, 0)), work.resourceCurrency);
            machine.outputStorage = WorkTableProps.Add<OutputStorage>(content.AddEmpty("Output", new(-outputDistance, 0, 0)), work.yieldCurrency);
            machine.audioSource = content.Add<SoundSource>(source =>
            {
                source.Clip = SoundTable.FindLoop("washing_machine");
                source.IsLoop = true;
            });
            build(machine, content);
            BuildingProps.AddUpgradeZone(machine, UpgradePlace, BuildingProps.FlatZoneSize);
        }, zonePlace, parent);

    /// <summary>Adds a washing machine and its ironing band.</summary>
    public static WashMachine AddWasher(
        BuildingItem item, Vector3 place, float yawDegrees = 0, Vector3? zonePlace = null, SceneObject? parent = null) =>
        Add<WashMachine>(item, place, yawDegrees, zonePlace, parent, 3.5f, 3.4f, (machine, content) =>
        {
            var band = IroningBandView.Build(content.AddEmpty("Band", new(BandX, 0, 0)));
            AddDrum(machine, content, WasherX, band);
            machine.inputStorage.onAddItem.Add(machine.StartTransporting);
            content.Add<GroundBlocker>(blocker =>
            {
                blocker.Centre = new(BlockedX, 0, 0);
                blocker.Size = new(5.2f, IroningBandView.Depth);
            });
            machine.vipItem = Pieces.CleanVipCloth;
            machine.jumpPoint = machine.craftingPoint;
            machine.spline = content.AddEmpty("Way", Vector3.Zero)
                .Add<Spline>(path => path.Points.AddRange([band.StartPoint, band.IroningPoint, band.EndPoint]));
            machine.transformCp = band.IroningPoint;
            AddFan(content.AddEmpty("Fan", FanPlace), machine);
        });

    /// <summary>Adds a machine that does all its work in its drum: enough for whatever only makes one piece of another, such as a dryer.</summary>
    public static Machine AddPlainMachine(BuildingItem item, Vector3 place, float yawDegrees = 0, Vector3? zonePlace = null,
        SceneObject? parent = null) =>
        Add<Machine>(item, place, yawDegrees, zonePlace, parent, 2.9f, 2.9f, (machine, content) =>
        {
            AddDrum(machine, content, 0);
            content.BlockGround(1.6f, 1.4f);
        });

    static void AddDrum(Machine machine, SceneObject content, float x, IroningBandView? band = null)
    {
        var washer = WasherView.Build(content.AddEmpty("Washer", new(x, 0, 0)));
        machine.resourcesSpawnPoint = machine.craftingPoint = content.AddEmpty("Mouth", new(x, 0.9f, 0.5f));
        content.Add<WashingMachineAnimator>(animator =>
        {
            animator.washer = washer;
            animator.band = band;
        });
    }

    static void AddFan(SceneObject host, Machine machine)
    {
        host.Put(FanModels.Post).Tint(Palette.Teal);
        var blades = host.AddEmpty("Blades", new(0, FanModels.HubHeight, 0.16f));
        blades.Put(FanModels.Blades).Tint(Palette.Yellow);
        var wind = host.AddEmpty("Wind", new(0, FanModels.HubHeight - 0.1f, 0.3f));
        blades.Add<Fan>(it =>
        {
            it.inputStorage = machine.inputStorage;
            it.OutputStorage = machine.outputStorage;
            it.winds = [wind.AddStream(ParticleLooks.Steam with { Size = 0.06f, EndSize = 0.22f, LifeSeconds = 0.6f }, 3)];
        });
    }
}
