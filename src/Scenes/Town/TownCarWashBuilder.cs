/*
 * Builds the car wash's house with two ways to buy it: a store purchase and a payment in the
 * game's money. Add sets up the house, then the store building, then the money building as its
 * child, and lets AddRoom make the door and what shows before and after the purchase.
 * CarwashSceneChangeConfigSetter comes last, because it ties all of these together with the lock
 * and the entrance. The money building is what the caller gets back.
 */
using _Game.Scripts.BuildingSystem;
using _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;
using Quenvar.Art.CarWash;
using Quenvar.Art.Town;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the car wash's house in town. It is shut until it is bought; then a clean car stands before it.</summary>
static class TownCarWashBuilder
{
    const float BuySeconds = 1;
    const uint OpenForecourtColour = 0x9FE3F2;

    /// <summary>Place of the sign, seen from the house. One pays beside the door, so that nobody is sent in at once.</summary>
    static readonly Vector3 SignPlace = new(3.6f, 0, -5);

    public static IBuilding Add(SceneObject town, TownPlot plot)
    {
        var house = TownGroundBuilder.AddHouse(town, plot.Business.Key, plot.Model, plot.Place);
        var item = plot.Business.House!;
        // The entrance hangs from the town and not from either building, and carries the sign with
        // both ways to pay. It is handed over below as one object.
        var entrance = Scenes.Create("Entrance", town, made => made.LocalPosition = plot.Place + SignPlace);
        var sign = entrance.AddEmpty("Sign", default);
        // Both zones are children of the sign, so this one scale enlarges them alike.
        sign.LocalScale = new(TownGroundBuilder.SignScale);
        var store = Scenes.Create("In the store", town, made => made.Add<NonconsumableBuilding>(it =>
        {
            made.LocalPosition = plot.Place;
            it.buildingKey = item.id;
            it.productIdContainer = BusinessBuilder.Shared.offerPrizeSettings.Of("nc_carwash").basicProductContainer!;
            it.waitZone = PaymentProps.AddSnapZone<CarwashBuildingBuyZone, NonconsumableBuilding>(
                sign.AddEmpty("Store", default), item.title, Icons.Cart, BuySeconds);
            it.waitZone.proposer = BusinessBuilder.Shared.laundryPurchaseProposer;
            it.activityIndicator = Scenes.CreateInactive("Waiting", made, _ => { });
        }));
        // As a child of the store it stands at the plot's place without a position of its own.
        // AddRoom relies on this when it places the door.
        var building = Scenes.Create("For money", store.Object, made => made.Add<CarwashBuilding>(it =>
        {
            // The store above uses the same id as its key, so both ways to buy stand for the same
            // house. Change them together.
            it.buildingKey = it.paymentHolder.saveID = item.id;
            it.paymentHolder.unlockCost.Add(new(item.cost.currency!.id, item.cost.amount));
            it.paymentZone = PaymentProps.AddPaymentZone(
                sign.AddEmpty("Zone", default), item.title, PaymentProps.GetCurrencies(CarWashEntrance.Configs.inGameOpeningCost, item.cost.currency));
            it.cameras = BusinessBuilder.Shared.cameraHandler;
        }));
        var room = AddRoom(building.Object, house, plot);
        var notice = town.AddEmpty("Lock", plot.Place + TownGroundBuilder.LockPlace);
        var text = TownGroundBuilder.AddLock(notice).text;
        building.Object.Add<CarwashSceneChangeConfigSetter>(it =>
        {
            it.currencyBuilding = building;
            it.nonconsumableBuilding = store;
            it.lockedZone = notice;
            it.lockText = text;
            it.carwashEntrance = entrance;
            it._sceneChangeRoom = room;
            it.cameras = BusinessBuilder.Shared.cameraHandler;
        });
        return building;
    }

    /// <summary>
    /// Takes two parents: the door hangs from the building, which isn't turned, while forecourts,
    /// shutters, car and cones hang from the house, which AddHouse turns by 180 degrees.
    /// </summary>
    static CarwashSceneChangeRoom AddRoom(SceneObject building, SceneObject house, TownPlot plot)
    {
        var door = building.AddEmpty("Door", plot.Door - plot.Place);
        return Scenes.Create("Way in", building, made => made.Add<CarwashSceneChangeRoom>(it =>
        {
            it._waitZone = MapScene.AddDoormat(door, plot.Business.House!);
            // Both forecourts lie at the same spot and height, so they are meant to show one at a
            // time.
            it.lockedGround = TownGroundBuilder.AddForecourt(house, TownGroundBuilder.ClosedForecourtColour);
            it.unlockedGround = TownGroundBuilder.AddForecourt(house, OpenForecourtColour);
            it.lockedTransforms = [.. FacadeModels.AddShutters(house).Children];
            // The house's turn mirrors x and z: the cones at x -2.1 and -4.1 stand at 2.1 and 4.1
            // in the town's direction, on either side of the sign's 3.6.
            it.unlockedTransforms = [AddCar(house), house.Put(CarWashModels.Cone, -2.1f, 0, 4.3f), house.Put(CarWashModels.Cone, -4.1f, 0, 4.3f)];
        }));
    }

    static SceneObject AddCar(SceneObject house)
    {
        // Through the same turn, x 3.2 becomes -3.2 seen from the town, so the car stands on the
        // other side of the house's middle from the sign.
        var car = house.AddEmpty("Car", new(3.2f, 0, FacadeModels.Depth / 2 + 1.3f), new(0, 90, 0));
        CarView.Build(car, CarModels.Small, Palette.Rose).ShowLook(CarView.CleanLook);
        return car.BlockGround(1.8f, 3.4f);
    }
}
