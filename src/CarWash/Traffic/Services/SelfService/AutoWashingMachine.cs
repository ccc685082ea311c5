using _Game.Scripts.CarWashSystems.CarSystem;
using Quenvar.Art.CarWash;

namespace _Game.Scripts;

/// <summary>The gantry that washes a car by itself: foam on the way there, water on the way back. Its bay starts it.</summary>
public sealed class AutoWashingMachine
{
    static readonly Wait PhaseWait = Wait.Seconds(0.35f);

    /// <summary>The gantry, with both ends of its way.</summary>
    public SceneObject autoCleanerRoot = null!;

    public Vector3 startLocalPos, endLocalPos;
    public ScrubberParts scrubber = null!;

    /// <summary>The coin on the machine, which turns while it works.</summary>
    public Turning coin = null!;

    public SoundSource machineAudioSource = null!;
    public SoundClip? bubbleSound, waterSound;

    public bool IsActive { get; private set; }

    /// <summary>Share of the present wash that is done, from 0 to 1.</summary>
    public float Progress { get; private set; }

    public IEnumerator Wash(CarTextureHandler car, ProgressUI bar)
    {
        IsActive = coin.IsWorking = true;
        Progress = 0;
        SetWork(bubbleSound, foams: true);
        yield return PhaseWait;
        car.SetFoamed(showsAtOnce: false);
        yield return Move(car, startLocalPos, endLocalPos, share => ShowProgress(bar, share / 2));
        SetWork(sound: null);
        yield return PhaseWait;
        SetWork(waterSound, rinses: true);
        car.SetCleared(showsAtOnce: false);
        yield return PhaseWait;
        yield return Move(car, endLocalPos, startLocalPos, share => ShowProgress(bar, (1 + share) / 2));
        SetWork(sound: null);
        car.SetCleared(showsAtOnce: true);
        IsActive = coin.IsWorking = false;
    }

    /// <summary>Moves the gantry along the car, and tells at each step which share of the way is done.</summary>
    IEnumerator Move(CarTextureHandler car, Vector3 from, Vector3 to, Action<float> onMoved) =>
        TimedMove.Run(LaundryRemoteConfig.Current.carWashConfigs.autoWashDuration, share =>
        {
            float oldPlace = autoCleanerRoot.LocalPosition.Z;
            autoCleanerRoot.LocalPosition = Vector3.Lerp(from, to, Eases.At(Ease.InOutSine, share));
            car.Brush(oldPlace, autoCleanerRoot.LocalPosition.Z);
            onMoved(share);
        });

    void ShowProgress(ProgressUI bar, float progress)
    {
        Progress = progress;
        bar.SetProgressBar(progress);
    }

    void SetWork(SoundClip? sound, bool foams = false, bool rinses = false)
    {
        scrubber.SetFlowing(foams, rinses);
        machineAudioSource.Clip = sound;
        machineAudioSource.Play();
    }
}
