/*
 * Links the buildings into the order in which they are offered, and gives most purchases a camera
 * view. Connect names the chain, Follow makes each link, and AddView builds the camera. The list
 * must hold at least six machines, with the free one first, since indexes 1 to 5 are offered here.
 */
using System.Numerics;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>What is offered after what.</summary>
static class LaundryOffers
{
    const float Lens = 32, OpeningSeconds = 0.9f;

    static readonly Vector3 ViewOffset = new(0, 17, -17);

    /// <summary>Nothing takes the controls away after the staff room: that is bought in the first minute.</summary>
    public static void Connect(Building staffRoom, Building lockerRoom, Building band, Building expansion, List<WashMachine> machines)
    {
        Follow(staffRoom, [lockerRoom, machines[1]], isShown: false);
        Follow(machines[1], [band]);
        Follow(band, [machines[2]]);
        Follow(machines[2], [expansion]);
        Follow(expansion, [machines[3]]);
        Follow(machines[3], [machines[4]]);
        Follow(machines[4], [machines[5]]);
    }

    static void Follow(Building bought, List<Building> offered, bool isShown = true)
    {
        // The link is kept at both ends: the bought building names what follows, and each of those
        // requires it. Changing one end alone would leave them at odds.
        bought.nextBuildings = offered;
        foreach (var building in offered) building.requireBuildings.Add(bought);
        if (isShown) bought.buildingFeedbacks = bought.Object.Add<BuildingFeedbacks>(it =>
        {
            it.availableCams = [AddView(bought.Object)];
            it.dontLookAt = true;
            it.delay = OpeningSeconds;
        });
    }

    static CameraShot AddView(SceneObject parent)
    {
        CameraShot? view = null;
        Scenes.Create("View", parent, made =>
        {
            // Looks down at 45 degrees, which fits an offset as far up as back (17 and 17): the
            // building stays in the middle.
            made.Rotation = Angles.ToQuaternion(new(45, 0, 0));
            view = made.Add<CameraShot>(shot =>
            {
                shot.FollowOffset = ViewOffset;
                shot.FieldOfView = Lens;
            });
        });
        return view!;
    }
}
