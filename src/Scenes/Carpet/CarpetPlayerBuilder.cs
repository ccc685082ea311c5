/*
 * Gives the player of the carpet shop a brain, cleaning machines and a stack to carry carpets.
 * AddBrain hangs the machines, switched off, under one tool host and stores that host and the
 * selector in the brain. AddHands must run later on the same holder: it finds that brain again,
 * hangs the stack's marker on its tool host and passes its selector on to the tool clearance. The
 * private helpers build a machine with its view, sound and target layer and, where it has a rug,
 * its flight.
 */
using _Game.Scripts.Carpet.CarpetMachines;
using Quenvar.Art.Carpet;

namespace Quenvar.SceneBuilders;

/// <summary>Equips the player for the carpet shop: with all machines, of which he has at most one in hand, and with a cart for carpets.</summary>
static class CarpetPlayerBuilder
{
    /// <summary>Puffs of wind behind a player who wears the fast boots.</summary>
    static readonly ParticleLook Wind = new(ParticleShape.Puff)
    {
        Colours = [0xFFF3B0, Palette.White], Size = 0.26f, EndSize = 0.05f, LifeSeconds = 0.45f, Speed = 0.1f, ScatterSpeed = 0.2f, Radius = 0.2f,
        Gravity = 0,
    };

    /// <summary>The player's brain in the carpet shop. Only to be asked for once the managers are there.</summary>
    public static CarpetPlayerBrain Player => BusinessBuilder.Shared.GetPlayerBrain<CarpetPlayerBrain>(SceneType.Carpet);

    public static PlayerBrain AddBrain(SceneObject holder)
    {
        var tools = holder.AddEmpty("Tools", default);
        tools.Add<AgentModelOffset>();
        // Each matcher ties a type to its machine and to the one layer that machine cleans. The
        // foamer gets the dirty layer and the water cleaner the foamed one, so swapped layer names
        // would set them to work on each other's stage.
        var selector = holder.Add<CarpetCleaningMachineSelector>(it => it.carpetMachineTypeMatchers =
        [
            Add<CarpetFoamerMachine>(tools, CarpetCleaningMachineType.FoamerMachine, "carpet_foamer", CarpetArea.DirtyLayerName),
            Add<CarpetWaterCleanerMachine>(tools, CarpetCleaningMachineType.WaterCleanerMachine, "carpet_water", CarpetArea.FoamedLayerName),
            Add<CarpetVacuumMachine>(tools, CarpetCleaningMachineType.BugVacuum, "carpet_vacuum", BugCarpetArea.CrawlingLayerName),
            Add<CarpetSprayMachine>(tools, CarpetCleaningMachineType.BugSprayer, "carpet_sprayer", BugCarpetArea.StainedLayerName),
            Add<CarpetRepairMachine>(tools, CarpetCleaningMachineType.RepairMachine, "carpet_repair", RepairCarpetArea.TornLayerName),
            Add<CarpetPaintMachine>(tools, CarpetCleaningMachineType.PaintMachine, "carpet_brush", RepairCarpetArea.MendedLayerName),
        ]);
        var brain = (CarpetPlayerBrain)PlayerBuilder.AddBrain<CarpetPlayerBrain>(holder);
        brain.carpetCleaningMachineSelector = selector;
        brain.toolHost = tools;
        brain.carpetUpgradeFxPopper.poppingUpgrades = [.. CarpetUpgrades.PlayerUpgrades];
        brain.carpetUpgradeFxPopper.fx = tools.AddEmpty("Upgraded", Vector3.UnitY)
            .AddBurst(ParticleLooks.Gleam with { Radius = 0.6f, Speed = 1.5f }, 24);
        brain.speedTrail = tools.AddEmpty("Wind", new(0, 0.4f, 0)).AddStream(Wind, 26, flows: true).Object;
        // The trail starts switched off, so no wind shows until something makes it active.
        brain.speedTrail.Active = false;
        return brain;
    }

    /// <summary>
    /// Needs the brain that AddBrain put on this holder, with its tool host and selector already
    /// set.
    /// </summary>
    public static void AddHands(SceneObject holder, PlayerCharacter character)
    {
        var stack = PlayerBuilder.AddStack<PlayerCarpetStack>(holder, character, [.. Currencies.DirtyCarpets, .. Currencies.CleanCarpets]);
        var cart = Scenes.CreateInactive("Cart", stack.rootTransform, made => CarpetCartBuilder.Build(made));
        // Lowers the cart by the height of its deck, so that the deck lies level with the root of
        // the stack.
        cart.LocalPosition = new(0, -CarpetCartBuilder.DeckHeight, 0);
        var brain = holder.Find<CarpetPlayerBrain>()!;
        stack.maxMarker!.SetParent(brain.toolHost);
        brain.speedBoostBoots = SpeedBootModels.AddTo(holder, character.characterSwitcher.figure);
        holder.Add<ToolClearance>(it =>
        {
            it.agent = character.Find<GroundAgent>()!;
            it.machines = brain.carpetCleaningMachineSelector;
            it.load = stack;
        });
        // Set anew at each OnStacked, from the number of items and not from whether the stack is
        // full: one item shows the cart, none hides it.
        stack.OnStacked += () => cart.Active = stack.allResItems.Count > 0; // it also counts as full without a free station
    }

    static CarpetMachineTypeMatcher Add<T>(SceneObject holder, CarpetCleaningMachineType type, string sound, string layer)
        where T : CarpetCleaningMachine, new()
    {
        var machine = Scenes.CreateInactive($"{type}", holder, made => made.Add<T>(it =>
        {
            // The view must be built first, because the test for a rug and the flight made from it
            // both read it.
            it.cleaner = CarpetMachineView.Build(made, type);
            if (it.cleaner.Rug) it.aladdinOptimizer = MakeRugFlight(it.cleaner);
            // This is a bit mask and not a layer number: layer 9, for example, gives 1 << 9 = 512.
            it.layersToClean = 1 << PhysicsLayers.GetOrAdd(layer);
            it.audioSource = made.Add<SoundSource>(source =>
            {
                source.Clip = SoundTable.FindLoop(sound);
                source.IsLoop = true;
            });
        }));
        return new(type, machine);
    }

    /// <summary>Lets a machine fly on its rug, from which it reaches a little further.</summary>
    static AladdinSprayVacuumOptimizer MakeRugFlight(CarpetMachineView cleaner) => new()
    {
        aladdinObj = cleaner.Rug!,
        normalObj = cleaner.Wheels!,
        cleaningPoint = cleaner.CleaningSpot,
        normalCleaningPoint = cleaner.CleaningSpot.LocalPosition,
        aladdinCleaningPoint = cleaner.CleaningSpot.LocalPosition + new Vector3(0, 0, 0.1f),
    };
}
