using static System.MathF;

namespace Quenvar.Art;

/// <summary>What an animal does when it has stood for a while.</summary>
public enum PetRest { Sit, Stand, Lie }

/// <summary>
/// An animal on four legs. It trots by how its object moves, rests after a while and wags its tail.
/// Moved after every frame, bent when a picture is drawn; whoever owns the pet makes it with <see cref="Build"/>.
/// </summary>
public sealed class PetFigure : Component, IJointedModel
{
    const float RestDelay = 2.5f, MaxCyclesPerSecond = 3.6f;

    static readonly MeshData Shade = SoftShape.Model(static shape => shape.At(0, 0.3f, 0).Blob(0.05f, 0.05f, 0.05f), stands: false)
        .WithFootprints(new Footprint(new(-0.12f, 0, -0.26f), new(0.12f, 0.26f, 0.3f), 1));

    readonly Matrix4x4[] _places = new Matrix4x4[PetPose.JointCount];
    readonly FigureMotion _motion = new();
    PetLook _look = null!;
    float _cycleShare, _sitShare, _lieShare, _gallopShare;
    int _version, _objectVersion;
    bool _isBent;

    public PetRest RestingPose { get; set; }

    /// <summary>The animal gallops instead of trotting.</summary>
    public bool IsRunning { get; set; }

    int IJointedModel.PoseVersion
    {
        get
        {
            Bend();
            return _version;
        }
    }

    /// <summary>Turns an object into a pet.</summary>
    public static PetFigure Build(SceneObject model, PetLook look)
    {
        var pet = model.Add<PetFigure>(pet => pet._look = look);
        foreach (var (mesh, joint) in PetPose.PartsOf(look.Breed)) pet.Show(mesh, joint);
        pet.Show(Shade, PetJoint.Ground);
        return pet;
    }

    ref readonly Matrix4x4 IJointedModel.PlaceOf(int joint)
    {
        Bend();
        return ref _places[joint];
    }

    protected override void OnEnable() => _motion.Restart();

    protected override void OnLateFrame()
    {
        float delta = Clock.Delta;
        _motion.Advance(Position, Object.Forward, Object.Scale.Y, delta);
        float cycle = Max(4 * _look.Breed.Hip.Y * Sin(Pose.LegSwingRadians), _motion.Speed / MaxCyclesPerSecond);
        _cycleShare = (_cycleShare + _motion.Speed * delta / cycle) % 1;
        bool rests = _motion.StillSeconds > RestDelay;
        _sitShare = Numbers.MoveTowards(_sitShare, rests && RestingPose == PetRest.Sit ? 1 : 0, delta * 4);
        _lieShare = Numbers.MoveTowards(_lieShare, rests && RestingPose == PetRest.Lie ? 1 : 0, delta * 3);
        _gallopShare = Numbers.MoveTowards(_gallopShare, IsRunning ? 1 : 0, delta * 5);
        _isBent = false;
    }

    PetPose Pose => new(_motion.LivedSeconds, _cycleShare, _motion.Speed, _sitShare, _lieShare, _gallopShare);

    void Bend()
    {
        int version = Object.PoseVersion;
        if (_isBent && version == _objectVersion) return;
        _isBent = true;
        _objectVersion = version;
        _version++;
        Pose.Bend(_look.Breed, Matrix4x4.CreateRotationZ(-_motion.LeanRadians.X) * Object.Matrix, _places);
        _places[(int)PetJoint.Ground] = Object.Matrix;
    }

    void Show(MeshData mesh, PetJoint joint)
    {
        var view = Object.Add<MeshView>();
        view.Follow(this, (int)joint);
        view.Override(Material.BaseColor, (Rgba)_look.Markings, 0);
        view.Override(Material.BaseColor, (Rgba)_look.Collar, 1);
        view.Override(Material.BaseColor, (Rgba)_look.Coat, 3);
        view.Mesh = mesh;
    }
}
