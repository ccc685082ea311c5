/*
 * Builds the end of the laundry's work: the shelf for clean clothes, the cash desk with its money
 * pile, and the queue of customers before them. AddDesk must come before AddQueue, which needs the
 * desk, and the basket's storage must exist by then, too. Shelf and queue are both set out from
 * FirstPlace, so moving that point moves the two together.
 */
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using PlovikStudio.ArcadeIdleSystem.Storages;
using Quenvar.Art;
using Quenvar.Art.Laundry;
using Quenvar.Content;
using Quenvar.Engine;
using static Quenvar.Places.LaundryPlan;

namespace Quenvar.Places;

/// <summary>Where clean clothes leave and money comes in: the shelf at the end of the rails, the queue, the cash desk and its pile.</summary>
static class LaundryDesk
{
    const int Capacity = 90;

    static readonly Rgba PlaceColour = 0xFFE9A8;

    /// <summary>Only the front place of the queue touches it.</summary>
    public static OutputStorage AddShelf(SceneObject laundry) => Scenes.Create("Shelf", laundry, made =>
    {
        made.LocalPosition = Shelf;
        made.LocalEulerAngles = new(0, 180, 0);
        made.Add<NavBlocker>(blocker => blocker.Size = new(PickUpShelf.Width, PickUpShelf.Depth));
        var shelf = StorageProps.Add<OutputStorage>(made, PickUpShelf.Build(made), Currencies.CleanCloth, Capacity, new(0.8f, 1),
            it => it.isCashDesk = true);
        // Set in world space, since the shelf itself is turned by 180 degrees. The trigger lies
        // 0.4 beyond the front place, on the side away from the queue, so the second place is
        // QueueGap + 0.4 from it.
        shelf.trigger!.Object.Position = laundry.ToWorld(FirstPlace with { X = FirstPlace.X + 0.4f });
        return shelf;
    });

    public static CashDesk AddDesk(SceneObject laundry)
    {
        var pile = StorageProps.AddMoneyPile(laundry.Marker("Money", Earnings));
        var desk = MachineProps.AddCashDesk(Desk, pile, 180, laundry);
        desk.Object.Add<NavBlocker>(blocker => blocker.Size = new(CashCounter.Width, CashCounter.Depth));
        return desk;
    }

    public static CustomerManager AddQueue(SceneObject laundry, CashDesk desk, Storage basket) => Scenes.Create("Queue", laundry, made =>
    {
        made.LocalPosition = FirstPlace;
        var row = Scenes.Create("Row", made);
        // The front place comes first, at 0; the others follow at -QueueGap, -2 * QueueGap and so
        // on.
        for (int i = 0; i < QueuePlaces; i++)
            Grounds.WaitingPlace(row.Marker($"Place {i + 1}", new(-i * QueueGap, 0, 0)).Marker("Mark", default), PlaceColour, 0.45f);
        return made.Add<CustomerManager>(it =>
        {
            it.cashDeskTransformsParent = row;
            // The queue's object stands at FirstPlace, which is taken off here so that the marker
            // ends up at Exit.
            it.lastPoint = made.Marker("Exit", Exit - FirstPlace);
            it.lookAtTarget = desk.Object;
            it.cashDesk = desk;
            it.getPayment = true;
            it.playCashierSound = true;
            it.showTooManyCustomersWithCamera = false;
            it.usePointMark = false;
            it.customerTemplate = PeopleProps.Customer;
            it.cleanItem = Currencies.CleanCloth;
            it.basket = basket;
        });
    });
}
