using Quenvar.Art.Laundry;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the place where dirty clothes come in.</summary>
static class LaundryDropOffBuilder
{
    static readonly Vector2 BasketSize = new(2.1f);

    /// <summary>
    /// Where one stands, seen from the basket: customers fill it from the left; whoever carries stands before it, but not so near the machine that he
    /// reaches both.
    /// </summary>
    static readonly (Vector3 Place, Vector2 Size) GroundOfCustomers = (new(-1.95f, 0, 0), new(1.2f, 1.6f)),
        GroundOfCarriers = (new(0.75f, 0, -1.95f), new(0.9f, 1.5f));

    public static Warehouse AddBasket(SceneObject laundry) =>
        BuildingProps.Add<Warehouse>(Buildings.Basket, LaundryPlan.BasketPlace, 0, (basket, content) =>
        {
            content.BlockGround(BasketSize.X, BasketSize.Y);
            var (input, output) = HandoverProps.Add(content, LaundryBasketBuilder.Build(content), Currencies.DirtyCloth,
                Buildings.Basket.outputCapacity, givers: GroundOfCustomers, takers: GroundOfCarriers);
            output.RefuseCustomers();
            StorageProps.ExtendTriggerOver(output, BasketSize);
            basket.inputStorage = input.AcceptOnlyCustomers();
            basket.queueSlot = content.Add<QueueSlot>();
        }, parent: laundry);
}
