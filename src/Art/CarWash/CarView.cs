namespace Quenvar.Art.CarWash;

/// <summary>
/// A car that can be soiled, foamed, washed, dented and painted anew. Its owner paints the layer of its surface; nothing here moves by itself.
/// </summary>
public sealed class CarView : Component
{
    public const int DirtyLook = 0, FoamedLook = 1, CleanLook = 2, ScratchedLook = 3;

    /// <summary>
    /// The look of a half painted car. Only cars that come broken know it; those never get dirty, so it shares the number of <see cref="DirtyLook"/>.
    /// </summary>
    public const int HalfPaintedLook = 0;

    const float DentDepth = 0.26f;

    static readonly Rgba Dust = 0xB08D64, Primer = 0xAEB4C4;

    static readonly SurfaceLook WornSurfaceLook = new(Primer.WithOpacity(0.25f), HoleShare: 0.14f);

    static readonly SurfaceLook[]
        SurfaceLooks = [new(Dust.WithOpacity(0.5f), StainShare: 0.22f), new(Rgba.Clear, FoamShare: 1), SurfaceLook.Plain, WornSurfaceLook],
        BrokenSurfaceLooks = [new(Primer.WithOpacity(0.55f), HoleShare: 0.3f), SurfaceLook.Plain, SurfaceLook.Plain, WornSurfaceLook];

    readonly SceneObject[] _plasters = new SceneObject[2];
    MeshView _paintwork = null!;

    public CarModel Model { get; private set; } = null!;

    /// <summary>Carries all of the car but its wheels.</summary>
    public SceneObject Body { get; private set; } = null!;

    /// <summary>What one sees of the car but its wheels. Hangs in <see cref="Body"/>, so that two can move it.</summary>
    public SceneObject Shell { get; private set; } = null!;

    public Surface Surface { get; private set; } = null!;

    /// <summary>The car's wheels, front ones first, to be taken off and changed.</summary>
    public SceneObject[] Wheels { get; private set; } = [];

    public Rgba PaintColour
    {
        get => _paintwork.Tint;
        set => _paintwork.Tint = value;
    }

    public static CarView Build(SceneObject host, CarModel model, Rgba paint, bool isBroken = false) => host.Add<CarView>(car =>
    {
        car.Model = model;
        car.Surface = new(new(2.1f, model.Length + 0.2f), isBroken ? BrokenSurfaceLooks : SurfaceLooks) { HoleColour = Primer };
        car.Body = host.AddEmpty("Body", Vector3.Zero);
        car.Shell = car.Body.AddEmpty("Shell", Vector3.Zero);
        car._paintwork = car.Shell.Show(model.Body);
        car._paintwork.Surface = car.Surface;
        car.PaintColour = paint;
        car.Wheels = car.AddWheels(model.Wheel);
        for (int i = 0; i < car._plasters.Length; i++)
        {
            var plaster = car._plasters[i] = car.Shell.Put(CarModels.Plaster, name: "Plaster");
            plaster.LocalPosition = model.Dents[i].Place;
            plaster.LocalRotation = model.Dents[i].Turn;
            plaster.Active = false;
        }
    });

    /// <summary>Adds another set of wheels in the same places, without air; its owner shows one or the other.</summary>
    public SceneObject[] AddFlatWheels() => AddWheels(Model.FlatWheel);

    /// <summary>Shows a look on the whole car at once.</summary>
    public void ShowLook(int look)
    {
        Surface.Layer.BrushLook = look;
        Surface.Layer.Fill();
    }

    /// <summary>Brings out the look that was chosen last along the car, from one place to another, both counted from its middle.</summary>
    public void SpreadLook(float from, float to) =>
        Surface.Layer.Stamp(new(0, (from + to) / 2), new(Surface.Layer.Size.X * 2, MathF.Abs(to - from) + 0.2f), softness: 0.1f);

    /// <summary>Pushes in bonnet, roof, bumper or right door; the first two wear a plaster until the worst is over.</summary>
    /// <param name="amount">1 for a whole dent, 0 for none; less makes a bump.</param>
    public void SetDent(int part, float amount)
    {
        Surface.Dent(part, Model.Dents[part].Place, amount * DentDepth);
        if (part < _plasters.Length) _plasters[part].Active = amount > 0.5f;
    }

    SceneObject[] AddWheels(MeshData wheel) => [.. Model.Wheels.Select(at => Object.PutAt(wheel, at.Place, at.YawDegrees, name: "Wheel"))];
}
