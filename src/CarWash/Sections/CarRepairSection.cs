/*
 * Opens the repair part in two stages, so that the first bay opens in view of the camera. After
 * the purchase TweenActivation swaps the parts and enlists ShowFirstBay in the action queue. When
 * the queue runs it, the camera goes to the bay, and OpenFirstBay raises onUnlocked and completes
 * the action.
 */
using _Game.Scripts.ActionQueueSystem.Interfaces;
using _Game.Scripts.CarWashSystems.Sections.Abstracts;

namespace _Game.Scripts.CarWashSystems.Sections;

/// <summary>The part of the yard where cars are repaired. Its first bay opens when the camera looks at it.</summary>
public sealed class CarRepairSection : ServiceSection, IHasActionElement
{
    const float PopSeconds = 0.35f, FocusSeconds = 1.6f;

    /// <summary>Distance and lens of the camera that shows the opening: from far away, through a narrow lens.</summary>
    const float CameraDistance = 35, CameraFieldOfViewDegrees = 32;

    const int QueuePriority = 2, CameraPriority = 25;

    static readonly Wait PopWait = Wait.Seconds(PopSeconds);

    public CarRepairService initialCarRepairService = null!;
    public CameraHandler cameras = null!;

    public ActionElement ActionElement { get; } = new();

    public Component Component => initialCarRepairService;

    string IHasActionElement.Name => $"{Name}  section action";

    protected override void BindServices()
    {
        // Hands over the section instead of the building, so the OnUnlocked that the bay can see
        // is the one raised in OpenFirstBay, not the building's own at the purchase.
        initialCarRepairService.BuildingLoaded(this);
        ActionElement.ResolveDependencies(this, SceneController.Instance.actionQueueHandler);
    }

    protected override IEnumerator TweenActivation()
    {
        foreach (var part in lockedTransforms) part.PopOut(PopSeconds, Ease.OutQuad);
        yield return PopWait;
        foreach (var part in unlockedTransforms) part.PopIn(PopSeconds);
        yield return PopWait;
        ActionElement.EnlistToActionQueue(ShowFirstBay, QueuePriority);
        nitroKeySpawner.SpawnKey();
    }

    void ShowFirstBay()
    {
        // Serves this one showing: onComplete destroys its object, so nothing may keep it.
        var camera = cameras.GetSampleCamera(initialCarRepairService.Object);
        camera.Distance = CameraDistance;
        camera.FieldOfViewDegrees = CameraFieldOfViewDegrees;
        cameras.ShowObject(
            camera, FocusSeconds, CameraPriority, onComplete: () => Scenes.Destroy(camera.Object), onCameraBlendComplete: OpenFirstBay);
    }

    void OpenFirstBay()
    {
        onUnlocked.Raise();
        ActionElement.CompleteAction();
    }
}
