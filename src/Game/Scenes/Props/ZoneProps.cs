/*
 * Builds a buy zone from a trigger and a sign on the ground, and returns the DropZone that holds
 * the sign's icon, price and bar.
 */
using System.Numerics;
using PlovikStudio.ArcadeIdleSystem.Zones;
using Quenvar.Art;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>Puts zones into a scene.</summary>
static class ZoneProps
{
    const float BuySeconds = 0.4f, Height = 2;

    /// <summary>A buy zone; its building binds the record that it shows.</summary>
    public static DropZone AddBuyZone(SceneObject parent, Vector3 place, float width = 2.2f, float depth = 2.2f)
    {
        // Set inside the callback, which has to run before Create returns.
        DropZone? zone = null;
        Scenes.Create("Buy zone", parent, made =>
        {
            made.LocalPosition = place;
            // The centre lies at half the height, 1, so the box reaches from the ground up to 2.
            made.Add<BoxCollider>(box => (box.Center, box.Size, box.IsTrigger) = (new(0, Height / 2, 0), new(width, Height, depth), true));
            var content = made.Marker("Content", Vector3.Zero);
            var (icon, price, bar) = ZoneSign.Build(content, width, depth, Icons.Money, " ").Parts;
            zone = made.Add<DropZone>(it =>
            {
                it.actionStartDuration = BuySeconds;
                it.zoneUI = new() { type = ZoneUI.Type.Grounded, contentGroup = content, iconImage = icon, costText = price, fillBarImage = bar };
            });
        });
        return zone!;
    }
}
