/*
 * Makes laundry customers and hired workers out of shared parts. A customer gets several looks, a
 * stack, a wish bubble, a brain and last the road controller that its template returns; a worker
 * gets one figure, a stack and a brain, and its Character is returned. Both pass through AddStack,
 * which needs the hands of a figure, so the figure comes first. The worker templates reach the
 * worker records through TeachWorkers, and both kinds of worker draw on the one counter s_hired.
 */
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Characters;
using PlovikStudio.ArcadeIdleSystem.Items;
using Quenvar.Art;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>How customers and workers are made.</summary>
static class PeopleProps
{
    /// <summary>More than one, so that a new customer always comes in another figure than the last one of the same object.</summary>
    const int LookCount = 2;

    const float ArmLength = 0.4f, BubbleHeight = 2.35f;

    /// <summary>
    /// Counts the workers made, both kinds together, to choose their figures: if a dirty worker is
    /// made first he gets figure 0, and a clean one after him gets figure 1.
    /// </summary>
    static int s_hired;

    public static readonly Template<LaundryCustomerRoadController> Customer = new("Customer", MakeCustomer);

    static readonly Template<Character>
        DirtyWorker = new("Worker for dirty clothes", made => MakeWorker(made, Characters.WorkerDirty, Currencies.DirtyCloth)),
        CleanWorker = new("Worker for clean clothes", made => MakeWorker(made, Characters.WorkerClean, Currencies.CleanCloth));

    /// <summary>
    /// A reset of the statics sets the count back to 0, so that figures are handed out from the
    /// first one again.
    /// </summary>
    static PeopleProps() => Statics.OnReset(() => s_hired = 0);

    /// <summary>Lets workers be hired.</summary>
    public static void TeachWorkers()
    {
        // Writes into the shared records. The templates are static, so a second call just sets the
        // same ones again.
        Characters.WorkerDirty.characterTemplate = DirtyWorker;
        Characters.WorkerClean.characterTemplate = CleanWorker;
    }

    static LaundryCustomerRoadController MakeCustomer(SceneObject customer)
    {
        // Agent, spline follower and road controller all start disabled, so none of them moves a
        // new customer until it is turned on.
        customer.Add<NavAgent>(agent => agent.Enabled = false);
        customer.Add<Character>(it =>
        {
            it.characterItem = Characters.Customer;
            it.characterType = CharacterType.AI;
            it.aiBrainType = AIBrainType.Customer;
        });
        customer.Add<SplineFollower>(follower => follower.Enabled = false);
        var anchor = AddLooks(customer);
        AddStack<CustomerStacker>(customer, anchor, stack =>
        {
            stack.collectibleCurrencies = [Currencies.DirtyCloth, Currencies.CleanCloth];
            stack.spawnItem = Pieces.DirtyCloth;
            stack.isRandomCapacity = true;
            stack.mainItemIcon = Currencies.CleanCloth.icon;
        });
        var count = AddBubble(customer);
        customer.Add<LaundryCustomerBrain>(brain => brain.customerCount = count);
        return customer.Add<LaundryCustomerRoadController>(road =>
        {
            road.speed = Characters.Customer.movementSpeed;
            road.Enabled = false;
        });
    }

    /// <summary>Returns where the first look carries things.</summary>
    static SceneObject AddLooks(SceneObject customer)
    {
        var looks = new List<CharacterModelContainer>();
        var place = Scenes.Create("Looks", customer);
        for (int i = 0; i < LookCount; i++)
        {
            var figure = Figure.Below(place, Cast.Customer(i), $"Look {i + 1}");
            // Look 0 alone starts active. The selector gets the whole list, in which each figure
            // stands beside its own hands, so that it knows where each look carries things.
            figure.Object.Active = i == 0;
            figure.Object.Add<CustomerAnimatorController>();
            figure.Object.Add<CharacterSkinSystem>(skin => skin.figure = figure);
            looks.Add(new(figure.Object, figure.Hands));
        }
        place.Add<CustomerModelSelector>(selector => selector.models = looks);
        // Reads the first look by index, so LookCount must be at least 1.
        return looks[0].stackerTrans!;
    }

    static CustomerCount AddBubble(SceneObject customer)
    {
        // Set inside the callback below. The bubble starts inactive, yet its count is returned, so
        // the brain can hold it before it is ever shown.
        CustomerCount? count = null;
        Scenes.CreateInactive("Wish", customer, made =>
        {
            made.LocalPosition = new(0, BubbleHeight, 0);
            var panel = made.Add<WorldPanel>(it =>
            {
                it.IsBillboard = true;
                it.Size = new(210, 150);
                it.Unit = 0.006f;
            });
            var bubble = Labels.Bubble(panel.Content, Style.Blue);
            bubble.Whole.Fill();
            var icon = Looks.Icon(bubble.Face.Object, Currencies.CleanCloth.icon, 92).Place(Spot.Left, 58, 0, 92, 92);
            var text = Looks.Text(bubble.Face.Object, "", Style.Heading.At(76)).Place(Spot.Right, -54, 0, 90, 90);
            count = made.Add<CustomerCount>(it =>
            {
                it.icon = icon;
                it.text = text;
            });
        });
        return count!;
    }

    /// <summary>
    /// The kind gives the record and the role, and the currency limits what the stack collects, so
    /// the two have to be passed as a matching pair.
    /// </summary>
    static Character MakeWorker(SceneObject worker, WorkerItem kind, Currency carried)
    {
        worker.Add<NavAgent>();
        worker.Add<WorkerPositionSaver>(saver => saver.roomType = RoomType.Laundry);
        var figure = Figure.Below(worker, Cast.Worker(s_hired++));
        figure.Object.Add<WorkerAnimationController>();
        AddStack<LaundryWorkerStacker>(worker, figure.Hands, stack => stack.collectibleCurrencies = [carried]);
        worker.Add<LaundryWorkerBrain>(brain =>
        {
            brain.workableRooms = [RoomType.Laundry];
            brain.sleepingParticle = Snore.Build(figure.Sign);
        });
        return worker.Add<Character>(it =>
        {
            it.characterItem = kind;
            it.characterType = CharacterType.AI;
            it.aiBrainType = kind.role;
        });
    }

    /// <summary>
    /// Puts the reach trigger on a child of the carrier, but the root of the load below the hands,
    /// so that goods go where the hands go.
    /// </summary>
    static void AddStack<T>(SceneObject carrier, SceneObject hands, Action<T> setFields) where T : IdleStack, new() =>
        Scenes.Create("Stack", carrier, made =>
        {
            var reach = made.Add<CapsuleCollider>(it =>
            {
                it.Center = new(0, 0.9f, 0);
                it.Radius = ArmLength;
                it.Height = 1.8f;
                it.IsTrigger = true;
            });
            made.Add<T>(stack =>
            {
                stack.col = reach;
                stack.rootTransform = Scenes.Create("Load", hands);
                // Runs last, so that a caller can still replace the collider and the root set
                // above.
                setFields(stack);
            });
        });
}
