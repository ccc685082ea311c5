using Quenvar.Art.CarWash;
using Quenvar.Art.Town;
using static Quenvar.SceneBuilders.LaundryPlan;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the street before the laundry, on which cars go by.</summary>
static class LaundryStreetBuilder
{
    /// <summary>z of the lane that is seen from the house, and of the one on which cars come back.</summary>
    const float NearLaneZ = Front - 4.05f, FarLaneZ = Front - 6.6f;

    const float Speed = 5.5f, CornerCutDistance = 2;

    /// <summary>How much of the street is shown to somebody who stands at the front.</summary>
    const float ShownDepth = 2.9f;

    /// <summary>The cars, in the order in which they come.</summary>
    static readonly (CarModel Model, uint Paint)[] Cars =
        [(CarModels.Small, Palette.Yellow), (CarModels.Van, Palette.Teal), (CarModels.Sports, Palette.Red), (CarModels.Small, Palette.Rose)];

    /// <summary>The crossing: white stripes from kerb to kerb.</summary>
    static readonly MeshData Crossing = MakeCrossing();

    public static void Add(SceneObject hall)
    {
        foreach (float x in new[] { WayOutX, ShoePlan.WayOutX, ShoePlan.WayInX }) hall.Put(Crossing, x, 0, Front, name: "Crossing");
        hall.AddEmpty("Street in sight", new((Left + Right) / 2, 0, Front - ShownDepth / 2))
            .Add<RoomGround>(static it => it.Size = new(Right - Left, ShownDepth));
        for (int i = 0; i < Cars.Length; i++) AddPassingCar(hall, Cars[i].Model, Cars[i].Paint, i / (float)Cars.Length);
    }

    static MeshData MakeCrossing()
    {
        var stripes = new Paving().Paint(Palette.White);
        for (int i = 0; i < 5; i++) stripes.Lay(i * 0.56f - 1.28f, -7.7f, i * 0.56f - 0.96f, -3, -0.105f);
        return stripes.Build();
    }

    static void AddPassingCar(SceneObject hall, CarModel model, uint paint, float startShare) => Scenes.Create("Passing car", hall, car =>
    {
        const float left = ShoePlan.FarLeft - 16, right = Right + 16;
        CarView.Build(car, model, paint).ShowLook(CarView.CleanLook);
        RoundTrip.Send(car, Speed, startShare, CornerCutDistance,
            new(right, 0, NearLaneZ), new(left, 0, NearLaneZ), new(left, 0, FarLaneZ), new(right, 0, FarLaneZ));
    });
}
