/*
 * Opens the hiring window without being asked and lets a lock over the repairers' row fade away.
 * StartTutorial saves and completes the step first and only then enlists the show in the action
 * queue. ShowRow runs OpenDelay after the queue's callback, and the start of the window's closing
 * ends the action through OnClosingStarted.
 */
using _Game.Scripts.ActionQueueSystem.Interfaces;
using _Game.Scripts.CarWashSystems.UserInterfaces;

namespace _Game.Scripts;

/// <summary>The step that shows that repairers can be hired now: the window opens by itself, and a lock goes from their row.</summary>
public sealed class HireRepairWorker() : CarWashTutorialStep("hire_repair_worker"), IHasActionElement
{
    const float OpenDelay = 3, UnlockDelay = 1, FadeSeconds = 0.45f;

    /// <summary>Makes the lock that goes from the row in this step.</summary>
    public Template<UiGroup> fakeLockPrefab = null!;

    public CarwashUpgradeRect repairWorkerHireRect = null!;
    public CarWashHrPopup hiringWindow = null!;

    public ActionElement ActionElement { get; } = new();
    public Component Component => Onboarding;

    string IHasActionElement.Name => Key + "tut offer action";

    public override void ResolveDependencies(CarWashOnboarding onboarding)
    {
        base.ResolveDependencies(onboarding);
        IsCompleted = IsSaved;
        ActionElement.ResolveDependencies(this, SceneController.Instance.actionQueueHandler);
    }

    public override void StartTutorial()
    {
        if (IsCompleted) return;
        // Saved before anything is shown, so a player who leaves during the wait doesn't get the
        // step again.
        Save();
        Complete();
        ActionElement.EnlistToActionQueue(() => CoroutineExecuter.InvokeDelayedInGame(Onboarding, OpenDelay, ShowRow));
    }

    void ShowRow()
    {
        var fakeLock = Pool.Take(fakeLockPrefab, repairWorkerHireRect.Object);
        hiringWindow.Open();
        // The fade starts 1 second after opening and takes 0.45, so the lock returns to the pool
        // after about 1.45.
        fakeLock.FadeTo(0, FadeSeconds).From(1).Delay(UnlockDelay).OnComplete(() =>
        {
            Pool.Return(fakeLock);
            SoundManager.Instance.PlaySound(SoundType.CleaningComplete);
        });
        hiringWindow.onClosingStarted += OnClosingStarted;
    }

    void OnClosingStarted()
    {
        // Without this, each later closing of the window would complete the action again.
        hiringWindow.onClosingStarted -= OnClosingStarted;
        ActionElement.CompleteAction();
    }
}
