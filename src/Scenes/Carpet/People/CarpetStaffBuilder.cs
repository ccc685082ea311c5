/*
 * Adds the manager of the carrying workers, their starting places and the template they are made
 * from. The manager also gets two lists, the storages to take carpets from and those to bring them
 * to, gathered by searching the whole shop once it is built.
 */
using _Game.Scripts.Carpet.CarpetWorker;

namespace Quenvar.SceneBuilders;

/// <summary>Adds the workers who carry carpets for the player.</summary>
static class CarpetStaffBuilder
{
    static readonly Template<CarpetWorkerBrain> Worker = new("Carrier", Make);

    /// <summary>Adds the staff. They go wherever the player may take or put down carpets.</summary>
    public static void Add(SceneObject shop) => Scenes.Create("Staff", shop, made => made.Add<CarpetWorkerManager>(it =>
    {
        it.workerTemplate = Worker;
        it.spawnPoints = [.. CarpetPlan.StaffPlaces.Select(place => made.AddEmpty("Place", place, new(0, CarpetPlan.StaffYawDegrees, 0)))];
        // Waits for the whole scene, since storages of stations built after the staff would
        // otherwise be missing from the lists.
        shop.Scene.WhenBuilt(() =>
        {
            // Leaves out money and cash desks, such as the output of the pick-up counter.
            it.outputStorages = shop.FindAllInChildren<OutputStorage>(includesInactive: true).FindAll(static storage =>
                storage is not CurrencyStorage && !storage.isCashDesk && !storage.isSelfMachine);
            // Skips inputs closed to the player, such as the checkout's piles, which customers
            // fill.
            it.inputStorages = shop.FindAllInChildren<InputStorage>(includesInactive: true).FindAll(static storage =>
                !storage.unAcceptableCharacterTypes.Contains(CharacterType.Player) && !storage.isSelfMachine);
        });
    }));

    static CarpetWorkerBrain Make(SceneObject worker)
    {
        worker.Add<GroundAgent>(agent => agent.Acceleration = Characters.CarpetWorker.acceleration);
        PeopleProps.AddCharacter(worker, Characters.CarpetWorker, AIBrainType.CarpetWorker);
        // The figure comes before the stack and the snoring, which need its hands and its sign.
        var figure = Figure.BuildBelow(worker, Townspeople.MakeWorker(GameRandom.Cosmetic.Int(0, 5)));
        figure.Object.Add<WorkerAnimationController>();
        PeopleProps.AddStack<CarpetWorkerStacker>(worker, figure.Hands, stack =>
            stack.collectibleCurrencies = [.. Characters.CarpetWorker.carries]);
        return worker.Add<CarpetWorkerBrain>(brain => brain.sleepingFx = Snore.AddAbove(figure.Sign));
    }
}
