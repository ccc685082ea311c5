namespace _Game.Scripts;

/// <summary>
/// Shows the first customer of the shoe self-service when its room has opened. Owned by the controller; others follow when he leaves.
/// </summary>
public sealed class SelfCustomerTutorial
{
    const float ShowDelay = 2, ShowSeconds = 5, BlendSeconds = 0.8f;
    const int CameraPriority = 8;

    /// <summary>The room of the shoe self-service.</summary>
    public Building targetBuilding = null!;

    public CameraHandler cameras = null!;
    public CameraShot tutorialCam = null!;

    /// <summary>Where the first customer appears: near enough for a short visit of the camera.</summary>
    public SceneObject tutorialSpawnPoint = null!;

    SelfCustomerController _selfCustomerController = null!;

    WiredEvent Opened => targetBuilding.Find<BaseOpener>()!.onFinishOpenings;

    /// <summary>Prepares to show the first customer. False if the room is open already: then there is nothing to show.</summary>
    public bool ResolveDependencies(SelfCustomerController controller)
    {
        _selfCustomerController = controller;
        tutorialCam.Object.Active = false;
        if (targetBuilding.IsUnlocked) return false;
        Opened.Add(StartTutorial);
        return true;
    }

    public void StartTutorial()
    {
        Opened.Remove(StartTutorial);
        CoroutineExecuter.InvokeDelayed(_selfCustomerController, ShowDelay, () => _selfCustomerController.StartRoutine(CameraTutorialCoroutine()));
    }

    public IEnumerator CameraTutorialCoroutine()
    {
        tutorialCam.Follow = _selfCustomerController.SpawnTutorialCustomer().Object;
        tutorialCam.Object.Active = true;
        cameras.SetBlendTime(BlendSeconds);
        var request = cameras.CustomShowObject(tutorialCam, CameraPriority);
        while (!request.IsBlendStarted) yield return null;
        yield return Wait.Seconds(ShowSeconds);
        cameras.CompleteShowObjectParams(request);
    }
}
