namespace _Game.Scripts;

/// <summary>
/// A helper who works the player's room for a while, much faster than anybody hired, and may heap storages up beyond their capacity.
/// Whoever offers it calls <see cref="OnSpawn"/> when it is shown and <see cref="OnUnlock"/> when it is accepted.
/// </summary>
public sealed class AISuperWorkerBrain : AIWorkerBrain, ISpawnedRewarded
{
    const float WorkingRadius = 1;

    public RoomType currentRoom;

    public PlayerLocation playerLocation = null!;

    /// <summary>Seconds for which the helper works; from the configuration unless somebody changes it for the work at hand.</summary>
    public float workDuration = 60;

    public UiText? timeText;

    /// <summary>Shows how long the helper still works.</summary>
    public TimerUI? timerUI;

    /// <summary>Called when the time is over and the helper's hands are empty: he may be offered again.</summary>
    public Action? onWorkFinished;

    Vector3 _initialPosition;
    Quaternion _initialRotation;
    float _workedSeconds, _dressingSeconds;
    bool _canOverfillStorages = true;

    public bool IsWorking { get; private set; }

    /// <summary>Seconds for which the helper goes on working.</summary>
    public float SecondsLeft => IsWorking ? MathF.Max(0, workDuration - _workedSeconds) : 0;

    public override void ResolveDependencies()
    {
        base.ResolveDependencies();
        Agent.Speed = LaundryRemoteConfig.Current.superWorkerMoveSpeed;
        _canOverfillStorages = LaundryRemoteConfig.Current.superworkerBypassStorages;
        ChangeWorkDuration(LaundryRemoteConfig.Current.superWorkerTimer);
        _initialPosition = Object.LocalPosition;
        _initialRotation = Object.LocalRotation;
        SetStackEnabled(false);
    }

    /// <summary>Lets the helper stand there, facing the camera, and wait to be accepted.</summary>
    public void OnSpawn()
    {
        SetStackEnabled(false);
        if (IdleStack.IsHolding) ReportFullHands();
        Rotation = Rotations.LookRotation(-Vector3.UnitZ, Rotation);
    }

    public void OnUnlock()
    {
        var body = Find<CapsuleCollider>();
        if (body) body.Radius = WorkingRadius;
        collectLock = false;
        _workedSeconds = 0;
        if (!IsWorking)
        {
            _dressingSeconds = FigureClips.DressSeconds;
            CharacterAnimatorController!.SetAnimTrigger(FigureClips.Dress);
        }
        // He may be called again while he works.
        HasTask = false;
        IsWorking = true;
        // What he carries belongs to his present room. Where customers wash for themselves there is nothing for him to do.
        if (!IdleStack.IsHolding) currentRoom = playerLocation.Current == RoomType.Shoe ? RoomType.Shoe : RoomType.Laundry;
        workableRooms = [currentRoom];
        Agent.Enabled = true;
        SetStackEnabled(true);
        Storages.UpdateStorageLists(currentRoom, startsAnew: true);
        if (timerUI) timerUI.StartTimer(workDuration, null);
    }

    /// <summary>Sets for how many seconds the helper works. If he is at work, the time begins anew.</summary>
    public void ChangeWorkDuration(float seconds)
    {
        workDuration = seconds;
        _workedSeconds = 0;
        if (timeText) timeText.Text = $"{seconds / 60:##.#} MIN";
        if (IsWorking && timerUI) timerUI.StartTimer(seconds, null);
    }

    public override void OnBuildingUnlock(object? building)
    {
        if (IsWorking) Storages.UpdateStorageLists(currentRoom, startsAnew: true);
    }

    /// <summary>Does nothing: boosts are for workers who stay.</summary>
    public override void SubscribeBoostActivation() { }

    public override void UnsubscribeBoostActivation() { }

    protected override List<InputStorage> GetAvailableInputStorages() => Storages.GetAvailableInputStorages(evenFull: _canOverfillStorages);

    protected override void OnDisable()
    {
        base.OnDisable();
        EndWork();
    }

    protected override void OnFrame()
    {
        if (!IsWorking) return;
        if (_dressingSeconds > 0)
        {
            _dressingSeconds -= Clock.Delta;
            return;
        }
        _workedSeconds += Clock.Delta;
        // What he carries is brought to its place first.
        collectLock = _workedSeconds >= workDuration;
        if (collectLock && !IdleStack.IsHolding)
        {
            EndWork();
            onWorkFinished.Raise();
        }
        else base.OnFrame();
    }

    void EndWork()
    {
        if (!IsWorking) return;
        IsWorking = HasTask = false;
        if (timerUI) timerUI.StopTimer();
        // Longer work was a prize, and that was for once.
        ChangeWorkDuration(LaundryRemoteConfig.Current.superWorkerTimer);
        Sleep.SetSleeping(false);
        SetStackEnabled(false);
        Agent.Enabled = false;
        Object.LocalPosition = _initialPosition;
        Object.LocalRotation = _initialRotation;
    }

    void SetStackEnabled(bool isEnabled) => IdleStack.Enabled = IdleStack.col.Enabled = isEnabled;

    /// <summary>Reports to analytics that the helper still carries something at the end, when his hands should be empty.</summary>
    void ReportFullHands()
    {
        var clothes = roomController.roomsPerRoomType[RoomType.Laundry].uniqueCurrencies;
        string room = playerLocation.Current == RoomType.Laundry ? "laundry_room" : "shoe_room";
        string piece = clothes.Contains(IdleStack.allResItems[0].currency) ? "cloth" : "shoe";
        AnalyticsManager.Instance.SendEvent($"bug:super_worker:{room}:{piece}");
    }
}
