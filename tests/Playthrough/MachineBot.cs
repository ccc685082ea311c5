/*
 * Steers the walker along fixed waypoints to one washing machine and taps through its popup. Play
 * decides anew on each call: a tap under way blocks everything, a showing popup comes before
 * walking, and both waits share _stood.
 */
using System.Numerics;
using PlovikStudio.ArcadeIdleSystem.Buildings;
using PlovikStudio.UIElements;
using Quenvar.Content;
using Quenvar.Engine;
using Quenvar.Gallery;

namespace Quenvar.Playthrough;

/// <summary>Walks to the machine that is for sale, buys it and then all its levels.</summary>
sealed class MachineBot : Bot
{
    static readonly Vector3[] Way = [new(0, 0, -1), new(5.4f, 0, -0.8f), new(5.4f, 0, 3), new(0, 0, 3.7f), new(-1.9f, 0, 4.4f)];

    const float Stay = 3;

    int _next;
    float _stood;

    public override IEnumerable<(string Name, float Value)> Figures =>
        [("bought", Find().IsUnlocked ? 1 : 0), ("level", Find().persistData.currentLevel)];

    public override void Play(PlayerHands hands)
    {
        var walker = Scenes.FindFirst<GalleryWalker>();
        if (hands.IsTapping) return;
        if (walker && Find().buildingUpgradePopup!.popup.state == Popup.State.Showing)
        {
            _stood += Clock.Delta;
            // The wait restarts only if the tap succeeds; otherwise the next call tries again.
            if (_stood > Stay && hands.Tap(Find().persistData.IsMaxLevel ? "Close" : "Button")) _stood = 0;
            return;
        }
        // The last waypoint, index 4, is never left.
        if (!walker || !Walk(hands, walker.Object, Way[_next]) || _next == Way.Length - 1) return;
        _stood += Clock.Delta;
        if (_stood < Stay) return;
        (_stood, _next) = (0, _next + 1);
    }

    /// <summary>
    /// Single throws unless exactly one machine matches.
    /// </summary>
    static WashMachine Find() => Scenes.FindAll<WashMachine>().Single(machine => machine.buildingItem == Buildings.WashingMachine1);
}
