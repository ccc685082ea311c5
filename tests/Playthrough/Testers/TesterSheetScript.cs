/*
 * Builds a script that goes through the code pad, the options, the editor, the overlays and the
 * mediation sheet. The order matters: most steps look up the pad or sheet that an earlier one has
 * opened, and fail with an exception if it isn't there.
 */
using Quenvar.DevTools;
using static Quenvar.Playthrough.ScriptSteps;

namespace Quenvar.Playthrough;

/// <summary>Opens one of the testers' sheets after the other.</summary>
static class TesterSheetScript
{
    public static ScriptBot Create() => new(1.5f,
        Tap("TesterButton"), _ => Enter(), LookOn, _ => Scroll("OptionsPanel", 0.5f), _ => Scroll("OptionsPanel", 1),
        _ => SROptions.Current!.OpenEventPanel(), _ => Buy(), _ => SROptions.Current!.OpenOldDebug(),
        Tap("Pattern"), _ => Scroll("EditorPanel", 0.5f), _ => Scroll("EditorPanel", 1),
        _ => ShowOverlays(), LookOn, _ => SROptions.Current!.OpenApplovinMediationDebug(), LookOn, _ => LowerQuality(), LookOn);

    static void Enter()
    {
        var pad = Scenes.FindFirst<CodePad>()!;
        // Enters a code of zeros only, as long as the pad asks for.
        for (int i = 0; i < CodePad.DigitCount; i++) pad.Press(0);
    }

    static void Scroll(string sheet, float progress) => Scenes.FindByName(sheet)!.FindInChildren<UiScroll>()!.Progress = progress;

    static void Buy()
    {
        // Needs a building that is still locked, as the first such one is bought; the sheet is
        // hidden afterwards.
        Scenes.FindAll<PlovikStudio.ArcadeIdleSystem.Buildings.Building>().Find(building => !building.IsUnlocked)!.UnlockBuildingWithSave();
        Scenes.FindByName("OptionsPanel")!.Active = false;
    }

    /// <summary>Seen in a window only.</summary>
    static void LowerQuality()
    {
        var quality = Scenes.FindFirst<QualityController>(includesInactive: true)!;
        for (int i = 0; i < 12; i++) quality.DecreaseDpi();
        for (int i = 0; i < 4; i++) quality.DecreaseMipMap();
        quality.DecreaseResolutionByValue();
    }

    static void ShowOverlays()
    {
        var panel = Scenes.FindFirst<EditorPanel>(includesInactive: true)!;
        panel.ToggleStatsShower();
        panel.ToggleDebug();
        panel.ToggleFrames();
        // Comes after the toggles, as they are called on this panel.
        panel.CloseButtonTapped();
        TesterTools.Instance.console.Toggle();
    }
}
