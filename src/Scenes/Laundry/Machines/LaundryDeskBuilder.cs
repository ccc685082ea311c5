using Quenvar.Art.Laundry;
using static Quenvar.SceneBuilders.LaundryPlan;

namespace Quenvar.SceneBuilders;

/// <summary>
/// Builds the place where clean clothes leave and money comes in: the shelf at the end of the rails, the queue, the cash desk and its pile.
/// </summary>
static class LaundryDeskBuilder
{
    /// <summary>Adds the shelf, which only the front place of the queue touches. Its last columns are for the clothes of stars.</summary>
    public static (OutputStorage Usual, OutputStorage Vip) AddShelves(SceneObject laundry)
    {
        var made = Scenes.Create("Shelf", laundry);
        made.LocalPosition = ShelfPlace;
        made.LocalEulerAngles = new(0, 180, 0);
        made.BlockGround(PickUpShelfBuilder.Width, PickUpShelfBuilder.Depth);
        var slots = PickUpShelfBuilder.Build(made);
        int usualCount = slots.Count - PickUpShelfBuilder.VipColumnCount;
        var vipShelf = Add(made.AddEmpty("Stars", Vector3.UnitY), slots[usualCount..], LaundryRules.VipShelfCapacity);
        vipShelf.RefuseCustomers().unAcceptableAIBrainTypesTypes.Remove(AIBrainType.VipCustomer);
        return (Add(made, slots[..usualCount], LaundryRules.ShelfCapacity), vipShelf);

        OutputStorage Add(SceneObject host, List<SceneObject> columns, int capacity)
        {
            var shelf = StorageProps.Add<OutputStorage>(host, columns, LaundryRules.PieceTakenHome, capacity, new(0.8f, 1), it => it.isCashDesk = true);
            shelf.trigger!.Object.Position = laundry.ToWorld(FirstQueuePlace with { X = FirstQueuePlace.X + 0.4f });
            return shelf;
        }
    }

    public static CashDesk AddCashDeskAndPile(SceneObject laundry)
    {
        var pile = StorageProps.AddMoneyPile(laundry.AddEmpty("Money", EarningsPlace));
        var desk = AddCashDesk(DeskPlace, pile, 180, laundry);
        desk.Object.BlockGround(CashDeskView.Width, CashDeskView.Depth);
        return desk;
    }

    /// <summary>Adds the cash desk. Its money falls on a pile that stands already.</summary>
    public static CashDesk AddCashDesk(Vector3 place, CurrencyStorage pile, float yawDegrees = 0, SceneObject? parent = null) =>
        BuildingProps.Add<CashDesk>(Buildings.CashDesk, place, yawDegrees, (desk, content) =>
        {
            desk.deskView = CashDeskView.Build(content);
            desk.outputStorage = pile;
            desk.resourcesSpawnPoint = content.AddEmpty("Drawer", new(0.85f, CashDeskView.TopHeight, 0));
            desk.audioSource = content.Add<SoundSource>(source => source.Clip = SoundTable.FindSound("CustomerPays"));
        }, parent: parent);

    /// <summary>Adds the customers, who come over the path on the left, fill the basket and queue at the desk.</summary>
    public static void AddCustomers(SceneObject laundry, CashDesk desk, Storage basket, (OutputStorage Usual, OutputStorage Vip) shelves)
    {
        var queue = CustomerRoadProps.AddQueue(laundry, FirstQueuePlace, QueuePlaceCount, ExitPlace, shelves.Usual, it =>
        {
            it.bendBeforeQueue = laundry.AddEmpty("Bend", BendBeforeQueue);
            it.cashDesk = desk;
            it.getPayment = true;
            it.playCashierSound = true;
            it.customerTemplate = LaundryPeopleTemplates.Customer;
            it.cleanItem = LaundryRules.PieceTakenHome;
            it.basket = basket;
        });
        CustomerRoadProps.AddRoad(laundry, LaundryPlan.Road, FirstCustomerDistance, MaxCustomersOnRoad, queue);
        VipProps.Add(laundry, RoomType.Laundry, Characters.Vip, queue, LaundryPlan.Road[0], LaundryPlan.RedCarpetPlace).outputStorage = shelves.Vip;
    }
}
