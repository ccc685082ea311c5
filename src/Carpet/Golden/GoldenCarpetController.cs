namespace _Game.Scripts;

/// <summary>
/// Takes the player to the golden carpet and back. There he breaks it up with the water machine and picks up money;
/// then he stands where he was, with what he had in hand.
/// </summary>
public sealed class GoldenCarpetController : Component
{
    const float FadeSeconds = 1, BlendSeconds = 0.8f;
    const int ShownCameraPriority = 999;

    /// <summary>The room of the golden carpet.</summary>
    public SceneObject container = null!;
    public CameraShot roomCamera = null!;

    /// <summary>Where the player arrives in the room of the golden carpet.</summary>
    public SceneObject point = null!;

    public List<GoldenCarpetPart> goldenCarpetParts = [];

    /// <summary>Goes along with the player and picks up what lies around him.</summary>
    public PlayerFollower playerFollower = null!;

    public GoldenCarpetMoneySpawner goldenCarpetMoneySpawner = null!;
    public CarpetPlayerBrain player = null!;
    public CameraFader cameraFader = null!;
    public CameraHandler cameras = null!;

    Vector3 _lastPosition;
    CarpetCleaningMachineType _lastSelectedMachineType;
    int _destroyedPartCount;

    public void GoToGoldenCarpet()
    {
        GlobalButtonController.Instance.SceneChangeButton.activityHandler.SetDisabled(InstanceId);
        container.Active = true;
        goldenCarpetMoneySpawner.Promise();
        foreach (var part in goldenCarpetParts) part.Reset();
        Fade(() =>
        {
            _lastPosition = player.Movement.Position;
            _lastSelectedMachineType = player.CarpetCleaningMachineSelector.currentCleaningMachineType;
            MovePlayer(point.Position);
            playerFollower.player = player.Movement.Object;
            playerFollower.Object.Active = true;
            roomCamera.Priority = ShownCameraPriority;
            player.playerCouchCleaningHandler.UnequipAllMachines();
            player.CarpetCleaningMachineSelector.ChangeMachine(CarpetCleaningMachineType.WaterCleanerMachine, isInUse: false);
        });
    }

    public void ComeBackFromGoldenCarpet() => Fade(PutPlayerBack);

    protected override void OnCreate()
    {
        foreach (var part in goldenCarpetParts) part.onCarpetPartDestroyed += OnPartDestroyed;
        goldenCarpetMoneySpawner.allMoniesCollected += ComeBackFromGoldenCarpet;
        container.Active = false;
        SceneManager.WhenLeft(OnShopLeft);
    }

    /// <summary>Gives the button back that leads to town: it outlives the carpet shop.</summary>
    protected override void OnDestroy() => GlobalButtonController.Instance.SceneChangeButton.activityHandler.SetEnabled(InstanceId);

    /// <summary>Puts the player back before his place is remembered: when he returns, the room of the golden carpet is closed.</summary>
    void OnShopLeft(SceneType left)
    {
        if (roomCamera.Priority == ShownCameraPriority) PutPlayerBack();
    }

    void PutPlayerBack()
    {
        playerFollower.Object.Active = false;
        container.Active = false;
        GlobalButtonController.Instance.SceneChangeButton.activityHandler.SetEnabled(InstanceId);
        MovePlayer(_lastPosition);
        roomCamera.Priority = -ShownCameraPriority;
        player.CarpetCleaningMachineSelector.ChangeMachine(_lastSelectedMachineType, isInUse: false);
    }

    void OnPartDestroyed()
    {
        _destroyedPartCount++;
        if (_destroyedPartCount < goldenCarpetParts.Count) return;
        _destroyedPartCount = 0;
        goldenCarpetMoneySpawner.Spawn();
    }

    /// <summary>Darkens the picture, in which the camera jumps; afterwards it glides again.</summary>
    void Fade(Action onDark) => StartRoutine(cameraFader.FadeInTurn(FadeSeconds, () =>
    {
        if (!this) return; // the shop was left meanwhile
        cameras.SetBlendTime(0);
        onDark();
    }, () => cameras.SetBlendTime(BlendSeconds)));

    /// <summary>Puts the player somewhere else, without letting what trails behind him stretch from here to there.</summary>
    void MovePlayer(Vector3 place)
    {
        var trails = new[] { player.trails, player.speedTrail };
        var shown = Array.FindAll(trails, static trail => trail && trail.Active);
        foreach (var trail in shown) trail!.Active = false;
        Tweens.Kill(player.Movement); // he may be stepping aside from what he has just bought
        player.Movement.agent.PlaceAt(place);
        foreach (var trail in shown) trail!.Active = true;
    }
}
