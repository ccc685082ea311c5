using PlovikStudio.ArcadeIdleSystem.Tutorial;

namespace Quenvar.Playthrough;

/// <summary>Spares players the laundry's tutorial.</summary>
static class LaundryLesson
{
    /// <summary>
    /// As if the player had learnt the laundry before. Scenes that open later know it; what waits for the end of the tutorial by now goes on waiting.
    /// </summary>
    public static void Remember()
    {
        if (!PersistManager.Instance.IsOnboardingDone) PersistManager.Instance.IsOnboardingDone = true;
    }

    /// <summary>As if the player had learnt the laundry just now: buttons, gifts and offers that wait for it come.</summary>
    public static void End()
    {
        Remember();
        GameManager.Instance.onOnboardingDone.Raise();
        Tutorial.InvokeOnLaundryBoardingDone();
    }
}
