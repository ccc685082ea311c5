/*
 * Scripts that crowd the laundry's screen or change its look, with pauses to watch the result.
 * FillScreen is the first step of those that need many buttons at once: it finishes quests, brings
 * up offers, hands out tickets and starts the timers. Press serves the changes of style and
 * garden.
 */
using static Quenvar.Playthrough.ScriptSteps;

namespace Quenvar.Playthrough;

/// <summary>How the laundry and its screen can look.</summary>
static class ScreenScripts
{
    public static ScriptBot ShowAllButtons() => new(5, FillScreen, LookOn, LookOn, LookOn);

    public static ScriptBot ChangeStyles() => new(3,
        FillScreen, LookOn, Press(style => style.OpenNewUIsSquared()), LookOn, Press(style => style.OpenNewUIsCurved()), LookOn,
        Press(style => style.OpenOldUIs()), LookOn);

    public static ScriptBot OpenWardrobe() => new(2, FillScreen, LookOn, Tap("ClothesButton"), LookOn, LookOn);

    /// <summary>
    /// The cast needs SimulatedAds as the current ad service; another one would throw here.
    /// </summary>
    public static ScriptBot ShowBanner() => new(5, FillScreen, _ =>
    {
        ((SimulatedAds)OutsideServices.Current.Ads!).Presenter!.SetBanner(isShown: true, () => { });
        AdsManager.Instance.bannerButton.parentRect.Object.Active = true;
    }, LookOn, LookOn);

    public static ScriptBot ChangeThemes() => new(1.5f,
        _ => QuestScripts.FinishQuests(),
        _ => GameManager.Instance.environmentController.ChangeEnvWithAnim(EnvironmentTypes.Barbie, 0.6f, isInstant: false), LookOn, LookOn,
        Tap("HalloweenButton"), LookOn, LookOn, Tap("HalloweenButton"), LookOn, LookOn);

    public static ScriptBot ShowOlderGarden() => new(2, Press(garden => garden.OpenOld()), LookOn, Press(garden => garden.OpenNew()), LookOn);

    /// <summary>
    /// Makes a new EnvSetCheats whenever the step runs, and gives it the shared environment before
    /// the chosen method is called on it.
    /// </summary>
    static Action<PlayerHands> Press(Action<EnvSetCheats> button) =>
        _ =>
            button(Scenes.Create("Styles", null,
                made => made.Add<EnvSetCheats>(it => it.environment = BusinessBuilder.Shared.environmentController)));

    static void FillScreen(PlayerHands hands)
    {
        QuestScripts.FinishQuests();
        Scenes.FindFirst<IAPUI>()!.SetNoAdsButton(true);
        Scenes.FindFirst<RewardedButton>()!.ActivateButtonAnim();
        IdleInventory.EarnMoney(3, Currencies.Ticket);
        LaundryScripts.FillPile();
        // Timers that are hidden at this moment are started as well.
        foreach (var timer in Scenes.FindAll<TimerUI>(includesInactive: true)) timer.StartTimer(90, null);
    }
}
