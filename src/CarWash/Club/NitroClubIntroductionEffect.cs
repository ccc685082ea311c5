using _Game.Scripts.ActionQueueSystem.Interfaces;
using _Game.Scripts.CarWashSystems.CarSystem;

namespace _Game.Scripts;

/// <summary>Where along the drive the engine is heard.</summary>
/// <param name="time">Share of the drive, from 0 to 1.</param>
public sealed record EnginePlayPoint(float time)
{
    public bool isPlayed;
}

/// <summary>
/// A short film about the club, once for each save: a car drives past it and halfway back, with the camera beside it. The first key starts it; at its
/// end the club is on offer. Owned by the club, which resolves it and runs it.
/// </summary>
public sealed class NitroClubIntroductionEffect : IHasActionElement, IUniqueKeyContainer
{
    const float DriveSeconds = 7, ReturnSeconds = 3.5f, ReturnShare = 0.5f;
    const float ArrivalDelay = 3;
    const int CameraPriority = 3;

    static readonly Wait PauseWait = Wait.Seconds(1);

    /// <summary>Camera of the film, which rides on a curve of its own.</summary>
    public CameraShot _virtualCamera = null!;

    /// <summary>How much the camera sees along the shorter side of the window, in degrees: the car fits into a narrow one, too.</summary>
    public float fieldOfViewDegrees;

    public SplineFollower cameraTrack = null!;

    /// <summary>Moves the car of the film along its curve.</summary>
    public SplineFollower splineController = null!;

    /// <summary>Makes the car of the film, which costs too much for all the visits on which nobody sees it.</summary>
    public Action makeCar = null!;

    public SoundSource nitroAudioSource = null!, engineSound = null!;
    public List<EnginePlayPoint> enginePlayPoints = [];
    public CinematicEffect cinematicEffect = null!;
    public CameraHandler cameras = null!;

    /// <summary>Hides counters and buttons during the film.</summary>
    public UiFader canvasFader = null!;

    /// <summary>z at which the street of the film begins. No other cars are seen on it meanwhile.</summary>
    public float streetFrontZ;

    /// <summary>The car wash's cars, some of which would drive through the film.</summary>
    public CarTracker cars = null!;

    NitroClub _nitroClub = null!;

    public ActionElement ActionElement { get; private set; } = new();
    public Component Component => _nitroClub;
    public string UniqueID => "nitro_club_action";
    public string Name => UniqueID;

    /// <summary>Whether the film has been shown, at least in part.</summary>
    public bool IsShown => SavedShow.Load();

    SavedValue<bool> SavedShow => new(UniqueID, false);

    public void Resolve(NitroClub club)
    {
        _nitroClub = club;
        if (IsShown) return;
        bool hasKeys = IdleInventory.Instance.state.GetCurrencyAmountBy(club.progressBar.nitroKeyCurrency) > 0;
        if (hasKeys) CoroutineExecuter.InvokeDelayedInGame(club, ArrivalDelay, Activate); // he left before the film could begin
        else club.progressBar.onKeyCollected += Activate;
    }

    public void Activate()
    {
        _nitroClub.progressBar.onKeyCollected -= Activate;
        _nitroClub.StartRoutine(PathCoroutine());
    }

    public IEnumerator PathCoroutine()
    {
        yield return AwaitTurn();
        SavedShow.Save(true);
        makeCar();
        splineController.Object.Active = true;
        foreach (var point in enginePlayPoints) point.isPlayed = false;
        DriveTo(0);
        _virtualCamera.FieldOfViewDegrees = GetVerticalDegrees();
        var request = cameras.CustomShowObject(_virtualCamera, CameraPriority);
        while (!request.IsBlendStarted) yield return null;
        BeginShow();
        yield return Wait.Seconds(cameras.GetBlendTime());

        yield return TimedMove.Run(DriveSeconds, DriveTo);
        yield return PauseWait;
        yield return TimedMove.Run(ReturnSeconds, share => Place(1 - ReturnShare * share));

        _nitroClub.paymentHolder.SetAvailable();
        EndShow();
        yield return PauseWait;
        splineController.Object.Active = false;
        ShowTraffic(upTo: float.PositiveInfinity);
        cameras.CompleteShowObjectParams(request);
        ActionElement.CompleteAction();
    }

    /// <summary>Waits until nothing else is shown.</summary>
    IEnumerator AwaitTurn()
    {
        bool isStarted = false;
        ActionElement = new();
        ActionElement.ResolveDependencies(this, SceneController.Instance.actionQueueHandler);
        ActionElement.EnlistToActionQueue(() => isStarted = true);
        while (!isStarted) yield return null;
    }

    /// <summary>How much the camera has to see from top to bottom, where its angle is meant for the shorter side of the window.</summary>
    float GetVerticalDegrees()
    {
        float heightPerShorterSide = MathF.Max(1, (float)Screen.Height / Screen.Width);
        float half = MathF.Tan(fieldOfViewDegrees * Angles.RadiansPerDegree / 2) * heightPerShorterSide;
        return 2 * MathF.Atan(half) / Angles.RadiansPerDegree;
    }

    void BeginShow()
    {
        cinematicEffect.Activate();
        SoundManager.Instance.PlaySadFx(nitroAudioSource);
        canvasFader.ActivityHandler.SetDisabled(_nitroClub.InstanceId);
    }

    void EndShow()
    {
        SoundManager.Instance.StopSadFx(nitroAudioSource);
        cinematicEffect.Deactivate();
        canvasFader.ActivityHandler.SetEnabled(_nitroClub.InstanceId);
    }

    /// <summary>Drives the car to a share of its way. The engine is heard on the way out only.</summary>
    void DriveTo(float share)
    {
        Place(share);
        foreach (var point in enginePlayPoints)
        {
            if (point.isPlayed || point.time >= share) continue;
            point.isPlayed = true;
            engineSound.PlayOneShot(engineSound.Clip);
        }
    }

    void Place(float share)
    {
        cameraTrack.Distance = share * cameraTrack.Spline!.Length;
        splineController.Distance = share * splineController.Spline!.Length;
        ShowTraffic(streetFrontZ);
    }

    void ShowTraffic(float upTo)
    {
        foreach (var car in cars.cars) car.IsShown = car.Position.Z < upTo;
    }
}
