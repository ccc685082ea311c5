/*
 * Prepares templates for four kinds of car, with one entry for each street model. MakeCar builds
 * what the kinds share, such as view, collider, ground blocker and tyre trails, and then calls the
 * kind's own step: dust for dirty cars, damage for broken ones, a driver for guests. A counter
 * shared by all kinds picks the paint and the drivers' looks, so these depend on the order in
 * which templates are first used.
 */
using _Game.Scripts.CarWashSystems.CarSystem;
using _Game.Scripts.CarWashSystems.CarSystem.CarTypes;
using _Game.Scripts.CarWashSystems.RoadSystem;
using _Game.Scripts.CarWashSystems.ToiletSystem;
using Quenvar.Art.CarWash;

namespace Quenvar.SceneBuilders;

/// <summary>Makes the cars that come to be served.</summary>
static class CarTemplates
{
    const float CarWidth = 1.9f, CarHeight = 1.6f, SignSize = 130, DriverSpeed = 3.2f;

    static readonly uint[] PaintColours = [Palette.Rose, Palette.Teal, 0xF0475F, 0xFFC233, Palette.Violet, Palette.Blue, 0xFF8A3D];

    /// <summary>
    /// Negative gravity lets dust and smoke rise, while sparks fall. Puffs grow as they age and
    /// sparks shrink, from 0.2 to 0.04.
    /// </summary>
    static readonly ParticleLook
        Dust = new(ParticleShape.Puff)
        {
            Colour = ((Rgba)0xC9A57A).WithOpacity(0.45f), Size = 0.25f, EndSize = 0.9f, LifeSeconds = 0.9f, Speed = 0.5f, ScatterSpeed = 0.4f,
            Radius = 0.5f,
            Gravity = -0.3f,
        },
        Sparks = new(ParticleShape.Star)
        {
            Colours = [0xFFE36B, 0xFF9A3D, Palette.White], Size = 0.2f, EndSize = 0.04f, LifeSeconds = 0.4f, Speed = 1.6f, ScatterSpeed = 1.4f,
            Radius = 0.08f, Gravity = 7,
        },
        Rubber = new(ParticleShape.Puff)
        {
            Colour = Rgba.White.WithOpacity(0.5f), Size = 0.15f, EndSize = 0.6f, LifeSeconds = 0.6f, Speed = 0.4f, ScatterSpeed = 0.2f,
            Radius = 0.05f, Gravity = 0,
        },
        Smoke = new(ParticleShape.Puff)
        {
            Colour = ((Rgba)0x6E7391).WithOpacity(0.7f), Size = 0.25f, EndSize = 0.9f, LifeSeconds = 1.3f, Speed = 1.3f, ScatterSpeed = 0.25f,
            Radius = 0.15f, Gravity = -0.4f,
        };

    /// <summary>
    /// Rises by one with each run of MakeCar, whatever the kind of car.
    /// </summary>
    static int s_madeCars;

    public static readonly Template<CarCanvas> NoPlaceSign = new("No place", made =>
    {
        var bubble = Labels.AddBubbleOver(made, Style.Red, SignSize, SignSize + 30);
        Elements.AddIcon(bubble.Face.Object, Icons.Clock).Place(Anchor.Middle, 0, 0, SignSize * 0.72f, SignSize * 0.72f);
        return made.Add<CarCanvas>(sign => sign.noPlaceText = bubble.Whole.Object.Add<UiGroup>());
    });

    /// <summary>
    /// Entries follow the order of CarModels.Street in all four arrays. A model's Value is read
    /// only when its template is made.
    /// </summary>
    public static readonly Template<BasicCar>[] Basic = MakeDirtyCars<BasicCar, CarWashingService>("Car to wash");
    public static readonly Template<AutoWashCar>[] Auto = MakeDirtyCars<AutoWashCar, AutoWashingService>("Car that washes itself");
    public static readonly Template<RepairCar>[] Repair = MakeCars<RepairCar, CarRepairService>("Broken car", AddDamage, isBroken: true);
    public static readonly Template<ToiletCar>[] Toilet = MakeCars<ToiletCar, ToiletParkingService>("Car of a guest", AddDriver);

    /// <summary>
    /// After a reset, paint and drivers are dealt out from the start again.
    /// </summary>
    static CarTemplates() => Statics.OnReset(() => s_madeCars = 0);

    static void AddDamage(RepairCar car, SceneObject host)
    {
        var model = car.carView.Model;
        // The sound wheels serve as the spare ones and are the same objects that MakeCar gives to
        // the engine. The flat ones are added beside them.
        car.spareTires = car.carView.Wheels;
        car.brokenTires = car.carView.AddFlatWheels();
        car.sparkParticles = [.. Sides.Both.Select(side =>
            host.AddEmpty("Sparks", new(side * model.HalfTrackWidth, 0.1f, -model.HalfWheelbase)).AddStream(Sparks, 24))];
        // Smoke and glitter hang on the body, not on the host, so they follow it when it moves by
        // itself. The model needs at least one dent, as the first one places the smoke.
        car.smokeParticle = car.carView.Body.AddEmpty("Smoke", model.Dents[0].Place).AddStream(Smoke, 10);
        car.glitterParticle = car.carView.Body.AddEmpty("Glitter", new(0, 1.4f, 0)).AddBurst(ParticleLooks.Gleam with { Radius = 1.5f }, 40);
    }

    static void AddDriver(ToiletCar car, SceneObject host)
    {
        // Guests come for the toilet and have no dirt to wash off, so their car shows the clean
        // look from the start.
        car.carView.ShowLook(CarView.CleanLook);
        car.driverSeat = host.AddEmpty("Seat", Vector3.Zero);
        car.toiletCustomer = Scenes.CreateInactive("Driver", host, driver =>
        {
            var agent = driver.Add<GroundAgent>(it => it.Speed = DriverSpeed);
            // MakeCar has already raised the counter, so the first car made gives customers 2 and
            // 3 and the next 4 and 5: no two templates share a number.
            var figures = PeopleProps.AddFigures(driver, Townspeople.MakeCustomer(s_madeCars * 2), Townspeople.MakeCustomer(s_madeCars * 2 + 1));
            return driver.Add<ToiletCustomer>(it =>
            {
                it.navmeshAgent = agent;
                // Read when the template is made, so the shared prefab container must be filled
                // before the first guest's car is needed.
                it.noPlacePrefab = BusinessBuilder.Shared.prefabContainer.ToiletNoPlacePrefab;
                it.toiletCustomerModelSelector.models = figures.ConvertAll(static figure => figure.Object);
            });
        });
    }

    static Template<T>[] MakeDirtyCars<T, TService>(string name) where T : DirtyCar<TService>, new() where TService : CarService =>
        MakeCars<T, TService>(name, static (car, host) => car.dirtParticle = host.AddEmpty("Dust", new(0, 0.2f, -1.8f)).AddStream(Dust, 10));

    /// <summary>Makes templates of a kind of car, one for each model, which is made when the first such car is.</summary>
    static Template<T>[] MakeCars<T, TService>(string name, Action<T, SceneObject> equip, bool isBroken = false)
        where T : ServedCar<TService>, new() where TService : CarService =>
        Array.ConvertAll(CarModels.Street, model => new Template<T>(name, host => MakeCar<T, TService>(host, model.Value, equip, isBroken)));

    static T MakeCar<T, TService>(SceneObject host, CarModel model, Action<T, SceneObject> equip, bool isBroken)
        where T : ServedCar<TService>, new() where TService : CarService
    {
        // Takes the colours in turn: with seven of them, the eighth car made has index 7 % 7 = 0
        // and is rose again.
        var view = CarView.Build(host, model, PaintColours[s_madeCars++ % PaintColours.Length], isBroken);
        host.Add<BoxCollider>(box =>
        {
            box.IgnoresOthersAlike = true;
            // Half the height up, so that the box stands on the ground and reaches from 0 to 1.6.
            box.Centre = new(0, CarHeight / 2, 0);
            box.Size = new(CarWidth, CarHeight, model.Length);
        });
        host.Add<Pathwalker>();
        host.Add<GroundBlocker>(blocker =>
        {
            // Starts switched off, so a new car doesn't block the ground until something enables
            // this. Its footprint equals the collider's.
            blocker.Enabled = false;
            blocker.Size = new(CarWidth, model.Length);
        });
        return host.Add<T>(car =>
        {
            car.carView = view;
            car.carBody = view.Body;
            // Taken from the model's own bounds, as real roofs differ from the fixed CarHeight of
            // the collider.
            car.roofHeight = model.Body.Bounds.Max.Y;
            car.carCanvasPrefab = NoPlaceSign;
            car.thanks = host.AddEmpty("Thanks", new(0, CarHeight + 0.2f, 0)).AddStream(ParticleLooks.Joy with { Size = 0.5f, EndSize = 0.75f }, 5);
            car.tireTrails = [.. Sides.Both.Select(side =>
                host.AddEmpty("Trail", new(side * model.HalfTrackWidth, 0.1f, -model.HalfWheelbase)).AddStream(Rubber, 30))];
            car.CarEngine.tires = view.Wheels;
            // Comes last because AddDamage and AddDriver read car.carView, which is set above.
            equip(car, host);
        });
    }
}
