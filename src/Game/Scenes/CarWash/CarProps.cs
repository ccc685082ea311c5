/*
 * Makes the templates from which cars are spawned: one array for each kind of customer, with one
 * template in it for each of three car models. The arrays all come from Models, which builds the
 * look, collider, path walker and blocker first and the car component last; Dirty goes through it
 * too and adds a stream of dust. A counter shared by all kinds picks the paint, so the colours go
 * round whichever kind is made next. CarWashScene hands the arrays to the spawners.
 */
using System.Numerics;
using _Game.Scripts;
using _Game.Scripts.CarWashSystems.CarSystem;
using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;
using _Game.Scripts.CarWashSystems.RoadSystem;
using Quenvar.Art;
using Quenvar.Art.CarWash;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>How the cars are made that come to be served.</summary>
static class CarProps
{
    const float Width = 1.9f, Height = 1.6f, SignSize = 130;

    static readonly uint[] Paints = [0xFF6FA5, 0x2FB7A8, 0xF0475F, 0xFFC233, 0x8E6BE8, 0x3B8BFF, 0xFF8A3D];

    static readonly ParticleLook Dust = new(Spark.Puff) { Colour = ((Rgba)0xC9A57A).Fade(0.55f), Size = 0.35f, EndSize = 1.1f, Life = 0.9f, Speed = 0.7f,
        Scatter = 0.5f, Radius = 0.7f, Gravity = -0.3f };

    /// <summary>
    /// Counts cars of every kind and model together, and goes back to 0 when Statics resets.
    /// </summary>
    static int s_made;

    static CarProps() => Statics.OnReset(() => s_made = 0);

    /// <summary>
    /// The group goes on the whole bubble, so fading it takes the clock along.
    /// </summary>
    public static readonly Template<CarCanvas> NoPlaceSign = new("No place", made =>
    {
        var panel = made.Add<WorldPanel>(it =>
        {
            it.IsBillboard = true;
            it.Size = new(SignSize, SignSize + 30);
        });
        var bubble = Labels.Bubble(panel.Content, Style.Red);
        bubble.Whole.Fill();
        Looks.Icon(bubble.Face.Object, Icons.Clock).Place(Spot.Middle, 0, 0, SignSize * 0.72f, SignSize * 0.72f);
        return made.Add<CarCanvas>(sign => sign.noPlaceText = bubble.Whole.Object.Add<UiGroup>());
    });

    public static readonly Template<BasicCar>[] Basic = Dirty<BasicCar, CarWashingService>("Car to wash");
    public static readonly Template<AutoWashCar>[] Auto = Dirty<AutoWashCar, AutoWashingService>("Car that washes itself");
    public static readonly Template<RepairCar>[] Repair = Models<RepairCar, CarRepairService>("Broken car", static (_, _) => { }, isBroken: true);
    public static readonly Template<ToiletCar>[] Toilet = Models<ToiletCar, ToiletParkingService>("Car of a guest", static (car, _) => car.look.Show(CarLook.Clean));

    static Template<T>[] Dirty<T, TService>(string name) where T : DirtyCar<TService>, new() where TService : CarService =>
        Models<T, TService>(name, static (car, place) => car.dirtParticle = place.Marker("Dust", new(0, 0.4f, -1.2f)).AddStream(Dust, 14));

    static Template<T>[] Models<T, TService>(string name, Action<T, SceneObject> equip, bool isBroken = false)
        where T : ServedCar<TService>, new() where TService : CarService =>
        [.. new Func<CarModel>[] { () => CarModels.Small, () => CarModels.Van, () => CarModels.Sports }.Select(model => new Template<T>(name, place =>
        {
            // The remainder keeps the index inside Paints: with seven paints, car 6 gets the last
            // one and car 7 the first again.
            var look = CarLook.Build(place, model(), Paints[s_made++ % Paints.Length], isBroken);
            place.Add<BoxCollider>(box =>
            {
                box.IsInCrowd = true;
                // Half the height, 0.8, puts the underside of the box on the ground and its top at
                // 1.6.
                box.Center = new(0, Height / 2, 0);
                box.Size = new(Width, Height, look.Model.Length);
            });
            place.Add<Pathwalker>();
            place.Add<NavBlocker>(blocker =>
            {
                // Starts switched off, so a car blocks nothing until its blocker is enabled.
                blocker.Enabled = false;
                blocker.Size = new(Width, look.Model.Length);
            });
            return place.Add<T>(car =>
            {
                car.look = look;
                car.carBody = look.Body;
                car.carCanvasPrefab = NoPlaceSign;
                car.CarEngine.tires = look.Wheels;
                // Has to come after the fields are set, since the equip step for toilet guests
                // reads car.look.
                equip(car, place);
            });
        }))];
}
