/*
 * Hangs the salon's house, furniture, pets and payment sign on one scene object and returns the
 * PetGroomingBuilding that sells it. Add makes the house and its shutters first, because AddRoom
 * hands the shutters to the PetGroomingMapRoom; the building with its key, price, sign and lock
 * comes last. Places are relative to the salon or to the station something hangs on, so a change
 * of TownPlan.SalonPlace moves everything along.
 */
using _Game.Scripts.BuildingSystem;
using Quenvar.Art.Town;

namespace Quenvar.SceneBuilders;

/// <summary>
/// Builds the town's pet salon, for sale once people wash for themselves in the laundry. Who buys it sees pets being groomed before it.
/// </summary>
static class TownSalonBuilder
{
    public const string Title = "Pet salon", SignTitle = "Pets to look at";

    const float PetSpeed = 1.5f;

    /// <summary>Place of the sign on the lawn before the house, seen from the house.</summary>
    public static readonly Vector3 SignPlace = new(0, 0, -4.7f);

    static readonly Vector3 TubPlace = new(-3.2f, 0, -4.3f), BrushesPlace = new(3.3f, 0, -4.5f);

    /// <summary>
    /// AddRoom makes a roaming point of each place and also starts the two strollers at places 0
    /// and 2, so at least three places must remain.
    /// </summary>
    static readonly Vector3[] Stroll = [new(-4.1f, 0, -5.3f), new(1.2f, 0, -5.2f), new(-1.3f, 0, -4), new(4.2f, 0, -5.4f), new(0, 0, -5.3f)];

    public static PetGroomingBuilding Add(SceneObject town) => Scenes.Create("Pet salon", town, salon =>
    {
        salon.LocalPosition = TownPlan.SalonPlace;
        var shutters = FacadeModels.AddShutters(TownGroundBuilder.AddHouse(salon, Buildings.PetSalonId, HouseModels.Pets, default));
        AddRoom(salon, shutters);
        return salon.Add<PetGroomingBuilding>(building =>
        {
            building.buildingKey = building.paymentHolder.saveID = Buildings.PetSalonId;
            // The text of the lock below takes its title from the same building, so both have to
            // change together.
            building.prerequisiteBuildingKey = Buildings.SelfService.id;
            building.cameras = BusinessBuilder.Shared.cameraHandler;
            building.paymentHolder.unlockCost.Add(new(Currencies.Money.id, Buildings.PetSalonPrice));
            building.paymentZone = PaymentProps.AddPaymentZone(
                AddLargeEmpty(salon, "Sign", SignPlace, TownGroundBuilder.SignScale).AddEmpty("Zone", default), SignTitle, Currencies.Money);
            building.lockGroupTransform = AddLargeEmpty(salon, "Lock", TownGroundBuilder.LockPlace, TownGroundBuilder.LockScale);
            building.lockGroupSettings = PaymentProps.MakeLockSettings($"{LockGroup.Advise(Buildings.SelfService.title)}\nin the laundry");
        });
    });

    /// <summary>Adds an empty object that enlarges what hangs on it, so that it can be made out from high above the town.</summary>
    static SceneObject AddLargeEmpty(SceneObject salon, string name, Vector3 place, float scale)
    {
        // The scale also stretches the local places of children: a table at x = 1.1 on the
        // brushes, scaled by 1.2, stands 1.32 from their middle.
        var made = salon.AddEmpty(name, place);
        made.LocalScale = new(scale);
        return made;
    }

    static void AddRoom(SceneObject salon, SceneObject shutters) => salon.Add<PetGroomingMapRoom>(room =>
    {
        var (tub, brushes) = (AddLargeEmpty(salon, "Tub", TubPlace, 1.2f), AddLargeEmpty(salon, "Brushes", BrushesPlace, 1.2f));
        tub.Put(SalonModels.Tub, yawDegrees: 180).Tint(0xFF9EBB).BlockGround(1.7f, 1.1f);
        AddPet(tub, PetLooks.Fluffy, new(0, SalonModels.TubFloorHeight, 0), 150);
        foreach (int side in Sides.Both)
        {
            // A side of -1 gives a table at x = -1.1 with a tabby turned to 150 degrees, a side of
            // 1 one at 1.1 with a corgi turned to 210.
            float x = side * 1.1f;
            brushes.Put(SalonModels.Table, x).Tint(Palette.Teal).BlockGround(1.2f, 0.8f);
            AddPet(brushes, side < 0 ? PetLooks.Tabby : PetLooks.Corgi, new(x, SalonModels.TableTopHeight, 0), 180 + side * 30);
        }
        brushes.Put(SalonModels.Post);
        // The joint is an object of its own, so turning it carries the brush along and leaves the
        // child's own tilt alone.
        room.movingArm = brushes.AddEmpty("Arm", new(0, SalonModels.ArmHeight, 0));
        room.movingArm.AddEmpty("Brush", default, new(0, 0, -135)).Put(SalonModels.Arm).Tint(Palette.Rose); // the arm hangs askew in its joint
        // AddLamp also enters the lamp's head in room.movingLights and returns only the post. Each
        // lamp's x is 1.3 more than that of its station, -3.2 + 1.3 = -1.9 and 3.3 + 1.3 = 4.6, so
        // a station that moves should take its lamp along.
        room.furniture = [tub, brushes, AddLamp(room, salon, -1.9f), AddLamp(room, salon, 4.6f)];
        room.shutters = shutters;
        room.petRoamingPoints = [.. Stroll.Select(place => salon.AddEmpty("Point", place))];
        room.petOfferMovements = [AddStroller(salon, PetLooks.Tuxedo, Stroll[0]), AddStroller(salon, PetLooks.Corgi, Stroll[2])];
    });

    static SceneObject AddLamp(PetGroomingMapRoom room, SceneObject salon, float x)
    {
        var post = salon.AddEmpty("Lamp", new(x, 0, -3.4f), new(0, 180, 0));
        post.Put(SalonModels.LampPost);
        var head = post.AddEmpty("Head", new(0, SalonModels.LampHeight, 0), new(-40, 0, 0));
        head.Put(SalonModels.Lamp).Tint(0x9D84EE);
        room.movingLights.Add(head);
        return post;
    }

    static void AddPet(SceneObject parent, PetLook look, Vector3 place, float yawDegrees) =>
        PetFigure.Build(parent.AddEmpty("Pet", place, new(0, yawDegrees, 0)), look);

    /// <summary>
    /// Unlike the pets from AddPet, a stroller gets a GroundAgent to walk with, which is added
    /// first because PetOfferMovement needs the reference.
    /// </summary>
    static PetOfferMovement AddStroller(SceneObject salon, PetLook look, Vector3 place)
    {
        var pet = salon.AddEmpty("Stroller", place);
        PetFigure.Build(pet, look);
        var agent = pet.Add<GroundAgent>(it => it.Speed = PetSpeed);
        return pet.Add<PetOfferMovement>(it => it.agent = agent);
    }
}
