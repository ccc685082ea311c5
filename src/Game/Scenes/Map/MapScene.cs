using _Game.Scripts;
using PlovikStudio.Ads.InterstitialSystem;
using Quenvar.Art;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>The map that leads from one business to the next: a small town on an island. The plan says where things stand.</summary>
public static class MapScene
{
    const float DoorSize = 2.4f;

    public static IEnumerable<float> Build(SceneRoot scene)
    {
        var map = Premises.Create(Businesses.Map);
        MapTown.Build(map);
        yield return 0.4f;
        MapLife.Build(map);
        yield return 0.7f;
        AddMoney(map);
        var exits = MapPlan.Lots.Where(lot => lot.Business is not null).Select(lot => AddDoor(map, lot)).ToList();
        Premises.Open<MapSelectionSceneController>(map, Businesses.Map, controller =>
        {
            controller.ambientMusicHandler = new MapSelectionMusicHandler(SoundSetup.AddMusic(controller.Object));
            controller.interstitialHandler = new MapSceneInterstitialHandler();
            controller.mapBuildingKeys = exits;
        });
        yield return 1;
    }

    /// <summary>Whoever stops before an open house goes in.</summary>
    static BuildingSpawnPoints AddDoor(SceneObject map, Lot lot)
    {
        var business = lot.Business!.Value;
        ZoneProps.AddOpener(map.Marker($"{lot.Key} door", lot.Door), Icons.Washer, () => SceneManager.Instance.ChangeScene(business), DoorSize);
        return new(lot.Key, business, map.Marker($"{lot.Key} exit", lot.Exit));
    }

    /// <summary>The places where money will lie, each with a few notes to show it.</summary>
    static void AddMoney(SceneObject map) => Scenes.Create("Money", map, money =>
    {
        foreach (var place in MapPlan.Pickups.Append(MapPlan.Prize))
        {
            var spot = money.Marker("Spot", place);
            spot.Add<FloorMark>(mat =>
            {
                mat.Size = new(1.8f);
                mat.Corner = 0.9f;
                mat.Dash = 0;
                mat.Line = 0.07f;
                mat.Plate = ((Rgba)0xBDE8C4).Fade(0.8f);
                mat.Frame = Rgba.White;
            });
            spot.Put(Money.Medium.Lidless, yaw: 20, scale: 0.75f, name: "Notes");
            if (place == MapPlan.Prize) spot.Put(Money.Medium.Lidless, 0, Money.Step * 4, yaw: -15, scale: 0.75f, name: "Notes");
        }
    });
}
