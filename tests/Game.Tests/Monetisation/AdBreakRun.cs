namespace Quenvar.Tests;

/// <summary>A whole game in which ad breaks may come, as the ad service is told to behave.</summary>
public abstract class AdBreakRun : GameRun
{
    /// <summary>In place of an answer: there is no service.</summary>
    protected const string NoAdService = "absent";

    protected static Popup PresentPopup => GameManager.Instance.interPopupController.Popup;

    protected static bool IsPlayUninterrupted => InputManager.Instance.IsPlayerFree && Clock.TimeScale == 1 && !Ui.HasWindow;

    protected void StartWithAds(string answer = "watched")
    {
        string script = answer == NoAdService ? """ "present": false """ : $""" "answers": ["{answer}", "{answer}"] """;
        StartWithBreaks($$"""{ "services": { "ads": { {{script}} } } }""");
        if (answer == NoAdService) World.ExpectError("The service is not there.");
    }

    /// <summary>Not for the first time, so that he is spared nothing.</summary>
    protected void StartWithBreaks(string settings)
    {
        StartInLaundry(settings);
        Initialize.AppOpenCount = 2;
        PersistManager.Instance.CanShowInter = true;
    }
}
