namespace _Game.Scripts;

/// <summary>
/// Leads the player through the first couch, right after he has bought the room: the camera shows how it comes, arrows show what to do, and the
/// camera shows how it leaves. Owned by the line, which runs it; nothing of it is saved.
/// </summary>
public sealed class CouchTutorial
{
    const float StartDelay = 2, BlendSeconds = 0.8f, LastLookSeconds = 0.35f, MachineArrowHeight = 1, CouchArrowHeight = 2;
    const int CameraPriority = 8;

    public TutorialArrowController arrowController = null!;
    public CouchFoamingMachine couchFoamingMachine = null!;
    public CouchWateringMachine couchWateringMachine = null!;

    /// <summary>The camera that follows the couch.</summary>
    public CameraShot tutorialCam = null!;

    public CameraHandler cameras = null!;

    CouchPathHandler _couchPathHandler = null!;
    BaseOpener _opener = null!;

    public void ResolveDependencies(CouchPathHandler couchPathHandler)
    {
        tutorialCam.Object.Active = false;
        _couchPathHandler = couchPathHandler;
        _opener = couchPathHandler.CouchBuilding.Find<BaseOpener>()!;
        if (!couchPathHandler.CouchBuilding.IsUnlocked) _opener.onFinishOpenings.Add(StartTutorial);
    }

    public void StartTutorial()
    {
        _opener.onFinishOpenings.Remove(StartTutorial);
        CoroutineExecuter.InvokeDelayed(_couchPathHandler, StartDelay, () => _couchPathHandler.StartRoutine(RunTutorial()));
    }

    IEnumerator RunTutorial()
    {
        yield return _couchPathHandler.PrepareTutorialCouch();
        var couch = _couchPathHandler.CurrentCouch!;

        var arrival = ShowWithCamera(couch);
        yield return Wait.Until(() => arrival.IsBlendStarted);
        yield return _couchPathHandler.SendFirstCouch();
        cameras.CompleteShowObjectParams(arrival);

        yield return LeadThroughWork(couch, couchFoamingMachine, CouchStates.Foamed, showsCouch: true);
        yield return LeadThroughWork(couch, couchWateringMachine, CouchStates.Clean, showsCouch: false);

        var departure = ShowWithCamera(couch);
        yield return Wait.Until(() => departure.IsBlendStarted);
        yield return _couchPathHandler.CarryCouchToExitTutorial();
        yield return Wait.Seconds(LastLookSeconds);
        cameras.CompleteShowObjectParams(departure);
        yield return _couchPathHandler.CompleteCouchExit();
        Pool.Return(couch);
    }

    CameraHandler.ShowObjectParams ShowWithCamera(Couch couch)
    {
        tutorialCam.Object.Active = true;
        tutorialCam.Follow = couch.Object;
        cameras.SetBlendTime(BlendSeconds);
        return cameras.CustomShowObject(tutorialCam, CameraPriority);
    }

    /// <summary>
    /// Points at a machine until the player has it in hand, and then at the couch until that is done. Whoever puts the machine back before is led to it
    /// again.
    /// </summary>
    IEnumerator LeadThroughWork(Couch couch, CouchMachine machine, CouchStates goal, bool showsCouch)
    {
        for (bool isFirst = true; !IsDone(); isFirst = false)
        {
            if (!machine.IsEquipped) yield return LeadTo(machine.Object, MachineArrowHeight, isFirst, () => machine.IsEquipped || IsDone());
            yield return LeadTo(couch.Object, CouchArrowHeight, isFirst && showsCouch, () => !machine.IsEquipped || IsDone());
        }

        bool IsDone() => couch.CouchState == goal;
    }

    IEnumerator LeadTo(SceneObject target, float arrowHeight, bool showWithCamera, Func<bool> isDone)
    {
        arrowController.Forget(target);
        arrowController.StartTutorialTarget(target, arrowHeight, showWithCamera);
        yield return Wait.Until(isDone);
        arrowController.FinishForTargetTutorial(target);
    }
}
