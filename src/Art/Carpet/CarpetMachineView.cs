namespace Quenvar.Art.Carpet;

/// <summary>
/// A machine that cleans carpets, pushed by whoever stands at its own place and faces +z. Its owner says whether it works: then its head moves
/// and something flies out of it. Moves each frame meanwhile.
/// </summary>
public sealed class CarpetMachineView : Component
{
    CarpetMachineModel _model = null!;
    SceneObject _whole = null!;
    ParticleEmitter _spray = null!;
    Quaternion _restingTurn;
    float _workedSeconds;

    /// <summary>The part of the machine that grows with upgrades. Before the first one it stands at scale 100.</summary>
    public SceneObject Head { get; private set; } = null!;

    /// <summary>Where the machine touches the carpet.</summary>
    public SceneObject CleaningSpot { get; private set; } = null!;

    /// <summary>The wheels that the machine stands on and the rug that it flies on. Machines that only ever stand have neither.</summary>
    public SceneObject? Wheels { get; private set; }
    public SceneObject? Rug { get; private set; }

    public bool IsWorking
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            _spray.SetFlowing(value);
            Enabled = true;
        }
    }

    public static CarpetMachineView Build(SceneObject host, CarpetCleaningMachineType type) => host.Add<CarpetMachineView>(cleaner =>
    {
        cleaner._model = CarpetMachineModels.Of(type);
        cleaner._whole = host.AddEmpty("Model", default);
        cleaner._whole.Put(cleaner._model.Body, name: "Body");
        cleaner.Head = cleaner._whole.Put(cleaner._model.Head, 0, cleaner._model.HeadPlace.Y, cleaner._model.HeadPlace.Z, 0,
            HundredfoldModels.RestScale, "Head");
        if (cleaner._model.Wheels is { } wheels)
        {
            cleaner.Wheels = cleaner._whole.Put(wheels, name: "Wheels");
            cleaner.Rug = cleaner._whole.Put(CarpetMachineModels.Rug, 0, 0, CarpetMachineModels.Reach * 0.75f, name: "Rug");
            cleaner.Rug.Active = false;
        }
        cleaner.CleaningSpot = host.AddEmpty("Spot", new(0, 0.05f, CarpetMachineModels.Reach));
        cleaner._spray = cleaner.CleaningSpot.AddStream(cleaner._model.Spray, 14);
        cleaner._restingTurn = cleaner.Head.LocalRotation;
    });

    protected override void OnFrame()
    {
        if (!IsWorking) Enabled = false;
        else if (Visibility.IsInSight(Position))
        {
            _workedSeconds += Clock.Delta;
            if (_model.HeadRadiansPerSecond != 0)
                Head.LocalRotation = _restingTurn
                    * Quaternion.CreateFromAxisAngle(_model.HeadAxis, _workedSeconds * _model.HeadRadiansPerSecond % MathF.Tau);
            else Head.LocalPosition = _model.HeadPlace + _model.HeadAxis * MathF.Abs(MathF.Sin(_workedSeconds * 16));
        }
    }
}
