using PlovikStudio.ArcadeIdleSystem.Utils;

namespace Quenvar.Laundry;

/// <summary>
/// Lets the player see whom he has hired: the workers' manager hands each newcomer over, who then
/// appears near him, and a camera looks at those who come with a pack.
/// </summary>
public sealed class HirePresenter : Component
{
    const float FocusSeconds = 3;

    /// <summary>Distance of the camera that shows a newcomer.</summary>
    const float CameraDistance = 12;

    public CameraHandler cameras = null!;
    public RaycastPositioner positioner = null!;

    /// <summary>The player, near whom newcomers appear.</summary>
    public SceneObject player = null!;

    /// <summary>Knows which worker came last.</summary>
    public WorkerManager workers = null!;

    SceneObject? _followed;

    /// <summary>Puts a newcomer beside the player. If there is no room, the worker stays where he began.</summary>
    public void PlaceBesidePlayer(AIWorkerBrain worker)
    {
        positioner.TryPositioningAroundNoOverlap(player, (isFound, spot) =>
        {
            if (isFound && Navigation.PathExists(player.Position, spot)) worker.Agent.PlaceAt(spot);
        });
    }

    protected override void OnEnable() => AdditionalWorkerHandler.onWorkersHired += ShowNewcomer;

    protected override void OnDisable() => AdditionalWorkerHandler.onWorkersHired -= ShowNewcomer;

    /// <summary>Shows the first worker who came with a pack, or a new one if he is gone.</summary>
    void ShowNewcomer()
    {
        if (!_followed) _followed = workers.LastSpawnedWorker;
        if (!_followed) return;
        var view = cameras.GetSampleCamera(_followed);
        view.FollowOffset = new Vector3(0, 1, 0) - view.Object.Forward * CameraDistance;
        cameras.ShowObject(view, FocusSeconds, onComplete: () => Scenes.Destroy(view.Object));
    }
}
