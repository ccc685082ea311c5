using System.Numerics;
using Quenvar.Engine;
using static System.MathF;

namespace Quenvar.Art;

/// <summary>How a pet looks: its breed and three colours.</summary>
public sealed record PetLook(Breed Breed, uint Coat, uint Markings, uint Collar);

/// <summary>What an animal does when it has stood for a while.</summary>
public enum PetRest { Sit, Stand, Lie }

/// <summary>
/// An animal on four legs. It trots by how its object moves, rests after a while and wags its tail. Moved after every frame,
/// bent when a picture is drawn; whoever owns the pet makes it with <see cref="On"/>.
/// </summary>
public sealed class PetFigure : Component, IJoints
{
    enum Joint { Body, Head, Eyes, Tail, FirstLeg, Ground = FirstLeg + 4 }

    const float Patience = 2.5f, TopPace = 3.6f;

    /// <summary>How far the trunk of a lying animal sinks, as a share of its legs.</summary>
    const float Sinks = 0.62f;

    static readonly MeshData Shade = Clay.Model(static clay => clay.At(0, 0.3f, 0).Blob(0.05f, 0.05f, 0.05f), false)
        .WithFootprints(new Footprint(new(-0.12f, 0, -0.26f), new(0.12f, 0.26f, 0.3f), 1));

    readonly Matrix4x4[] _places = new Matrix4x4[(int)Joint.Ground + 1];
    readonly Motion _motion = new();
    PetLook _look = null!;
    float _phase, _sits, _lies, _gallops;
    int _version, _objectVersion;
    bool _isBent;

    public PetRest Rest { get; set; }

    /// <summary>It gallops instead of trotting.</summary>
    public bool IsRunning { get; set; }

    int IJoints.PoseVersion
    {
        get
        {
            Bend();
            return _version;
        }
    }

    /// <summary>Turns an object into a pet.</summary>
    public static PetFigure On(SceneObject model, PetLook look)
    {
        var pet = model.Add<PetFigure>(pet => pet._look = look);
        var breed = look.Breed;
        pet.Show(breed.Body.Mesh, Joint.Body);
        pet.Show(breed.Head.Mesh, Joint.Head);
        pet.Show(breed.Eyes.Mesh, Joint.Eyes);
        pet.Show(breed.Tail.Mesh, Joint.Tail);
        for (int leg = 0; leg < 4; leg++) pet.Show(breed.Leg.Mesh, Joint.FirstLeg + leg);
        pet.Show(Shade, Joint.Ground);
        return pet;
    }

    ref readonly Matrix4x4 IJoints.PlaceOf(int joint)
    {
        Bend();
        return ref _places[joint];
    }

    protected override void OnEnable() => _motion.Restart();

    protected override void OnLateFrame()
    {
        float delta = Clock.Delta;
        _motion.Step(Position, Object.Forward, Object.Scale.Y, delta);
        float cycle = Max(4 * _look.Breed.Hip.Y * Sin(Swing), _motion.Speed / TopPace);
        _phase = (_phase + _motion.Speed * delta / cycle) % 1;
        bool rests = _motion.StillFor > Patience;
        _sits = Numbers.MoveTowards(_sits, rests && Rest == PetRest.Sit ? 1 : 0, delta * 4);
        _lies = Numbers.MoveTowards(_lies, rests && Rest == PetRest.Lie ? 1 : 0, delta * 3);
        _gallops = Numbers.MoveTowards(_gallops, IsRunning ? 1 : 0, delta * 5);
        _isBent = false;
    }

    /// <summary>How far the legs turn to either side, in radians.</summary>
    float Swing => Math.Clamp(_motion.Speed * 0.6f, 0, 0.65f) + 0.01f;

    void Bend()
    {
        int version = Object.PoseVersion;
        if (_isBent && version == _objectVersion) return;
        _isBent = true;
        _objectVersion = version;
        _version++;
        var breed = _look.Breed;
        float clock = _motion.Clock, pace = Math.Clamp(_motion.Speed, 0, 1), breath = Sin(clock * 2.4f) * 0.01f;
        float sits = Numbers.Smooth(_sits), lies = Numbers.Smooth(_lies), down = breed.Hip.Y * Sinks * lies;
        float bob = Abs(Sin(_phase * Tau)) * 0.03f * pace;
        var root = Matrix4x4.CreateRotationZ(-_motion.Lean.X) * Object.Matrix;

        // Sitting turns the trunk about the shoulders, so that only the rump goes down.
        var shoulder = breed.Hip with { X = 0 };
        var trunk = Matrix4x4.CreateTranslation(-shoulder) * Matrix4x4.CreateRotationX(-0.5f * sits + Sin(_phase * Tau) * 0.16f * pace * _gallops)
            * Matrix4x4.CreateTranslation(shoulder + Vector3.UnitY * (bob - down)) * root;
        _places[(int)Joint.Body] = Matrix4x4.CreateScale(1 + breath, 1 + breath, 1) * Matrix4x4.CreateRotationZ(Sin(_phase * Tau) * 0.05f * pace)
            * Matrix4x4.CreateTranslation(0, breed.Rump.Y - 0.06f, 0) * trunk;
        _places[(int)Joint.Tail] = Matrix4x4.CreateRotationZ(Sin(clock * breed.Wag) * 0.35f) * Matrix4x4.CreateTranslation(breed.Rump) * trunk;
        var head = Matrix4x4.CreateRotationZ(Sin(clock * 0.9f) * 0.12f) * Matrix4x4.CreateRotationX(-0.2f + Sin(_phase * 2 * Tau) * 0.05f * pace)
            * Matrix4x4.CreateRotationY(Sin(clock * 0.6f) * 0.35f * (1 - pace))
            * Matrix4x4.CreateTranslation(breed.Neck + new Vector3(0, bob + breath - down + sits * 0.05f, sits * -0.05f)) * root;
        _places[(int)Joint.Head] = head;
        _places[(int)Joint.Eyes] = Matrix4x4.CreateScale(1, clock % 4.1f < 0.12f ? 0.15f : 1, 1) * head;
        for (int leg = 0; leg < 4; leg++)
        {
            int side = leg % 2 == 0 ? 1 : -1, end = leg < 2 ? 1 : -1;
            float late = float.Lerp(side == end ? 0 : 0.5f, (end < 0 ? 0.5f : 0) + side * 0.05f, _gallops), fold = end < 0 ? Max(sits, lies) : lies;
            float step = (_phase + late) * Tau, lift = Max(0, -Sin(step)) * 0.05f * pace - fold * breed.Hip.Y * Sinks;
            var hip = breed.Hip * new Vector3(side, 1, end) + new Vector3(fold * side * 0.03f, lift, fold * 0.02f);
            _places[(int)Joint.FirstLeg + leg] = Matrix4x4.CreateRotationX(-Cos(step) * Swing * pace - fold * 1.35f)
                * Matrix4x4.CreateTranslation(hip) * root;
        }
        _places[(int)Joint.Ground] = Object.Matrix;
    }

    void Show(MeshData mesh, Joint joint)
    {
        var view = Object.Add<MeshView>();
        view.Follow(this, (int)joint);
        view.Override(Material.BaseColor, (Rgba)_look.Markings, 0);
        view.Override(Material.BaseColor, (Rgba)_look.Collar, 1);
        view.Override(Material.BaseColor, (Rgba)_look.Coat, 3);
        view.Mesh = mesh;
    }
}
