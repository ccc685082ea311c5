namespace _Game.Scripts;

/// <summary>
/// A stray dog comes along the street in the rain and asks for a home, some time after a building was bought, when that disturbs nobody; from
/// then on he waits in his corner. Begins at the creation of the scene. Who leaves during his story finds him waiting the next time.
/// </summary>
public sealed class PetOfferHandler : Component, IZoneResolver
{
    /// <summary>Most seconds that the dog's walk keeps the player from playing.</summary>
    const float MaxWalkSeconds = 8;

    const float FastDelay = 3;

    const float TurnSeconds = 0.4f, ClearingSeconds = 0.6f, CameraDistance = 9;

    /// <summary>At the end one sees the dog's face from near: distance of the camera, and how long it goes there and stays.</summary>
    const float CloseUpDistance = 5, ApproachSeconds = 0.7f, CloseUpSeconds = 1.5f;
    const int CameraPriority = 99;

    static readonly Vector3 CameraAngles = new(25, 120, 0), AboveDog = new(0, 1.5f, 0), DogsHead = new(0, 0.6f, 0);

    /// <summary>Key of the offer that sells the dog.</summary>
    public string offerKey = Products.AdoptionKey;

    public ParticleEmitter rainParticleSystem = null!;
    public PetOfferMovement petOfferMovement = null!;
    public PetProposalZone petProposalZone = null!;

    /// <summary>Where the dog comes from, and where he stays.</summary>
    public SceneObject startZone = null!, targetZone = null!;

    /// <summary>Lets people walk round the dog's box once he is in it.</summary>
    public GroundBlocker box = null!;

    /// <summary>Plays the sad music of the story, in a group of its own.</summary>
    public SoundSource sadFx = null!;

    /// <summary>Holds all that is only there for the dog.</summary>
    public SceneObject parent = null!;

    /// <summary>Holds what would hide the dog from the camera that shows his story.</summary>
    public SceneObject scenery = null!;

    public LaundryPurchaseProposer proposer = null!;
    public PetController petController = null!;
    public CameraHandler cameras = null!;
    public CinematicEffect cinematicEffect = null!;

    /// <summary>Takes counters and buttons away while the story is told.</summary>
    public UiFader canvasFader = null!;

    PetProposalPopup Popup => proposer.petProposalPopup;

    static bool IsTaken => InventoryController.Instance.wearingData.HasBought(Pets.Stray.Id);

    static PetOfferConfigs Configs => LaundryRemoteConfig.Current.petOfferConfigs;

    public void Propose() => proposer.ForceShowingProposal(offerKey, IAPTriggerEventKeys.Zone);

    public void StartSequence() => StartRoutine(TellStory(Configs.revealDelay));

    /// <summary>Tells the dog's story soon, for whoever tries it out.</summary>
    public void StartSequenceFast() => StartRoutine(TellStory(FastDelay));

    protected override void OnCreate()
    {
        parent.Active = false;
        if (!Configs.isActive || IsTaken) return;
        petProposalZone.ResolveDependencies(this);
        petProposalZone.Object.Active = false;
        Popup.onPetOfferBought += OnPetOfferGranted;
        SkinChangePanel.onSkinChangePanelClosed += OnWardrobeClosed;
        if (BuildingUniqueKeyConnection.IsBuildingUnlocked(Configs.targetBuildingID))
        {
            PutInCorner();
            petProposalZone.TweenOpen();
        }
        else BuildingEvents.onBuildingUnlocked += OnBuildingUnlock;
    }

    protected override void OnDestroy()
    {
        BuildingEvents.onBuildingUnlocked -= OnBuildingUnlock;
        SkinChangePanel.onSkinChangePanelClosed -= OnWardrobeClosed;
        Popup.onPetOfferBought -= OnPetOfferGranted;
    }

    void OnBuildingUnlock(IBuilding building)
    {
        if (building.BuildingKey != Configs.targetBuildingID) return;
        BuildingEvents.onBuildingUnlocked -= OnBuildingUnlock;
        StartSequence();
    }

    IEnumerator TellStory(float delay)
    {
        yield return Wait.Seconds(delay);
        while (!QuietMoment.IsNow) yield return null;
        if (IsTaken) yield break;
        parent.Active = true;
        petOfferMovement.agent.PlaceAt(startZone.Position);
        var camera = AddCamera();
        var request = cameras.CustomShowObject(camera, CameraPriority);
        while (!request.IsBlendStarted) yield return null;
        scenery.Active = false;
        SoundManager.Instance.PlaySadFx(sadFx);
        cinematicEffect.Activate();
        canvasFader.ActivityHandler.SetDisabled(InstanceId);
        rainParticleSystem.Play();
        petOfferMovement.MoveIntoZone(targetZone);
        double end = Clock.GameTime + MaxWalkSeconds;
        while (petOfferMovement.IsMoving && Clock.GameTime < end)
        {
            rainParticleSystem.Object.Position = rainParticleSystem.Position with { X = petOfferMovement.Position.X };
            yield return null;
        }
        PutInCorner();
        yield return camera.MoveFollowOffsetTo(DogsHead - camera.Object.Forward * CloseUpDistance, ApproachSeconds).Ease(Ease.InOutSine);
        yield return Wait.Seconds(CloseUpSeconds);
        cameras.CompleteShowObjectParams(request);
        scenery.Active = true;
        petProposalZone.TweenOpen();
        SoundManager.Instance.StopSadFx(sadFx);
        cinematicEffect.Deactivate();
        canvasFader.ActivityHandler.SetEnabled(InstanceId);
        Propose();
    }

    /// <summary>Puts the dog into his corner, in the rain.</summary>
    void PutInCorner()
    {
        parent.Active = true;
        petOfferMovement.Object.Parent = targetZone;
        petOfferMovement.Object.LocalPosition = Vector3.Zero;
        petOfferMovement.Object.LocalRotateTo(Vector3.Zero, TurnSeconds);
        box.Enabled = true;
        rainParticleSystem.Object.Position = rainParticleSystem.Position with { X = targetZone.Position.X };
        if (!rainParticleSystem.IsEmitting) rainParticleSystem.Play();
    }

    /// <summary>Makes a camera that looks at the dog from the side on which he comes.</summary>
    CameraShot AddCamera()
    {
        var camera = cameras.GetSampleCamera(petOfferMovement.Object);
        camera.Object.EulerAngles = CameraAngles;
        camera.FollowOffset = AboveDog - camera.Object.Forward * CameraDistance;
        return camera;
    }

    /// <summary>Takes the stray away if the player has got him in the wardrobe, where he can be had, too.</summary>
    void OnWardrobeClosed()
    {
        if (IsTaken && parent.Active) OnPetOfferGranted();
    }

    /// <summary>Lets the player's own dog take the place of the stray.</summary>
    void OnPetOfferGranted()
    {
        Popup.onPetOfferBought -= OnPetOfferGranted;
        SkinChangePanel.onSkinChangePanelClosed -= OnWardrobeClosed;
        petController.GetPetMovementController(Pets.Stray.Id)!.agent.PlaceAt(petOfferMovement.Position);
        petOfferMovement.Object.Active = false;
        rainParticleSystem.Stop();
        petProposalZone.TweenClosed();
        CoroutineExecuter.InvokeDelayedInGame(this, ClearingSeconds, () => parent.Active = false);
    }
}
