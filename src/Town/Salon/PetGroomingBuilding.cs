using _Game.Scripts.BuildingSystem;
using Building = _Game.Scripts.BuildingSystem.Building;

namespace _Game.Scripts;

/// <summary>
/// The pet salon. A lock hangs over it until another building is bought; at the next visit the camera shows how the lock goes and the sign comes.
/// </summary>
public sealed class PetGroomingBuilding : Building, IHasLockGroup
{
    const float FocusDelay = 3, FocusSeconds = 1.6f;
    const int CameraPriority = 25;

    static readonly SavedValue<bool> SavedShow = new("is_petgroom_scene_change_shown_with_camera", false);

    public SceneObject lockGroupTransform = null!;
    public LockGroupSettings lockGroupSettings = new();

    /// <summary>Key of the building that has to be bought first, in whatever scene.</summary>
    public string prerequisiteBuildingKey = "";

    public SceneObject LockGroupTransform => lockGroupTransform;
    public LockGroupSettings LockGroupSettings => lockGroupSettings;
    public LockGroup? LockGroup { get; private set; }

    public bool IsPrerequisiteUnlocked => BuildingUniqueKeyConnection.IsBuildingUnlocked(prerequisiteBuildingKey);

    public bool IsShownWithCamera => SavedShow.Load();

    public void SaveCameraShow() => SavedShow.Save(true);

    public override void Resolve()
    {
        base.Resolve();
        if (IsUnlocked) return;
        if (!IsPrerequisiteUnlocked) HangLock();
        else if (IsShownWithCamera) Offer();
        else
        {
            HangLock();
            paymentZone.SetClosed();
            var camera = cameras.GetSampleCamera(lockGroupTransform);
            CoroutineExecuter.InvokeDelayedInGame(this, FocusDelay, () => ShowWith(camera));
        }
    }

    protected override void OnCreate() => Resolve();

    void HangLock() => LockGroup = LockGroup.Hang(lockGroupTransform, lockGroupSettings);

    void ShowWith(CameraShot camera)
    {
        SaveCameraShow();
        cameras.ShowObject(camera, FocusSeconds, CameraPriority, onCameraBlendComplete: Introduce, isUnasked: true);
    }

    void Introduce()
    {
        LockGroup!.TweenClose();
        Offer();
        SoundManager.Instance.PlaySound(SoundType.MakeAvailable);
    }

    void Offer()
    {
        SetAvailable();
        paymentZone.TweenOpen();
    }
}
