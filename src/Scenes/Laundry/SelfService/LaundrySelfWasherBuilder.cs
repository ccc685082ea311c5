using Quenvar.Art.Laundry;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the machines at which people wash their clothes themselves.</summary>
static class LaundrySelfWasherBuilder
{
    static readonly Vector3 MoneyBesideMachine = new(-1.7f, 0, 0.1f);

    /// <summary>
    /// Adds a coin washer, facing +z. Its customer stands there, too, and garments vanish in it; what he pays falls at its -x side.
    /// </summary>
    public static SelfWashMachine Add(
        BuildingItem item, Vector3 place, uint colour, float yawDegrees = 0, Vector3? zonePlace = null, SceneObject? parent = null) =>
        BuildingProps.Add<SelfWashMachine>(item, place, yawDegrees, (machine, content) =>
        {
            machine.washer = SelfWasherView.Build(content.AddEmpty("Washer", default), colour);
            var drumSlots = WorkTableBuilder.AddSlots(content, 2, 2, 0.3f, -0.1f);
            machine.inputStorage = AddDrumStorage<InputStorage>(content.AddEmpty("Input", default), drumSlots, Currencies.DirtyCloth);
            machine.outputStorage = AddDrumStorage<OutputStorage>(content.AddEmpty("Output", default), drumSlots, Currencies.CleanCloth);
            machine.resourcesSpawnPoint = machine.craftingPoint = drumSlots[0];
            machine.progressUI = ProgressBarProps.AddSmallBar(content, new(0, 2.1f, 0));
            machine.currencyStorage = StorageProps.AddMoneyPile(content.AddEmpty("Money", MoneyBesideMachine));
            machine.onUnlocked.Add(machine.OnSelfUnlock);
            machine.AddStepAsidePlace();
            content.BlockGround(1.5f, 1.3f);
        }, zonePlace, parent);

    static T AddDrumStorage<T>(SceneObject host, List<SceneObject> slots, Currency currency) where T : Storage, new()
    {
        var storage = StorageProps.Add<T>(host, slots, currency, 0, new(1), it =>
        {
            it.isSelfMachine = true;
            it.overrideQuitSave = true; // whose garments they are isn't remembered, and they would keep the next customer out
            it.maxText = null;
        });
        storage.trigger!.Object.LocalPosition = new(0, 0, LaundrySelfServicePlan.StandingDistance);
        return storage;
    }
}
