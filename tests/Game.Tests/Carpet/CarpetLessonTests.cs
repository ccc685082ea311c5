/*
 * Drives the carpet shop's tutorial by reporting its events and completing its zones directly,
 * then reads ActiveTutorialCount, the zone locks and the guiding arrow. The first test goes
 * through the whole lesson with several events out of order, so each assertion depends on the
 * calls before it. The others cover a restart in mid-lesson and the way from the laundry to the
 * shop, which a bot plays.
 */
using _Game.Scripts.Carpet;

namespace Quenvar.Tests;

public sealed class CarpetLessonTests() : BusinessRun(SceneType.Carpet)
{
    static CarpetTutorial Lesson => (CarpetTutorial)EasyTutorial.Instance;

    static bool IsMapOpen => GlobalButtonController.Instance.SceneChangeButton.activityHandler.IsActive;

    [Fact]
    public void What_was_done_too_early_in_the_lesson_counts_when_its_step_comes()
    {
        Enter();
        var (foamer, washer) = (Lesson.foamerMachineZone, Lesson.waterCleanerZone);
        var hands = SceneController.Instance.GetPlayerBrain<CarpetPlayerBrain>().CarpetCleaningMachineSelector;
        foamer.OnZoneComplete();
        Assert.Equal(CarpetCleaningMachineType.None, hands.currentCleaningMachineType);

        Lesson.OnFirstMoneyTaken();
        Lesson.OnFirstCustomerServed();
        Lesson.OnFirstCarpetTaken();
        // The three early events leave the count at 1; the unlock below then lifts it to 4 in one
        // go.
        Assert.Equal(1, Lesson.ActiveTutorialCount);
        Assert.True(foamer.zoneLock);
        CurrentScene.Unlock(Buildings.CarpetArea1);
        Assert.Equal(4, Lesson.ActiveTutorialCount);

        foamer.OnZoneComplete();
        foamer.OnZoneComplete(); // back on its stand, so it still has to be taken
        // The machine was taken and put back, so filling the area brings only step 5; taking it
        // once more brings 6.
        Lesson.OnFirstCarpetAreaFilled();
        Assert.Equal(5, Lesson.ActiveTutorialCount);
        foamer.OnZoneComplete();
        Assert.Equal(6, Lesson.ActiveTutorialCount);
        Assert.True(washer.zoneLock);
        foamer.OnZoneComplete(); // back in passing: the arrow leads to it, and with it to the carpet again
        Assert.Equal(foamer.Object.Position, GameManager.Instance.arrowLooker.target!.Position);
        foamer.OnZoneComplete();
        Assert.Equal(Lesson.firstCarpetAreaDup.Position, GameManager.Instance.arrowLooker.target!.Position);
        Assert.Equal(6, Lesson.ActiveTutorialCount);
        Lesson.OnFoamingFinished();
        washer.OnZoneComplete();
        // Finished foaming and the washer taken are one step each, from 6 to 8.
        Assert.Equal(8, Lesson.ActiveTutorialCount);
        Lesson.OnCleanCarpetPickedUpByCustomer();
        Lesson.OnCarpetPickUpMoneyTaken();
        Lesson.OnCarpetWaterCleaningCompleted();
        // Pick-up and payment were reported before the washing was completed, yet the map stays
        // closed until the last event below.
        Assert.False(IsMapOpen);
        Lesson.OnCleanCarpetTakenFromCarpetArea();
        Assert.True(Lesson.IsTutorialCompleted && IsMapOpen);
    }

    [Fact]
    public void Whoever_leaves_the_carpet_lesson_in_the_middle_finds_everything_open()
    {
        Enter();
        Lesson.OnFirstMoneyTaken();
        // The restart comes after a single event, so the completed state below cannot stem from
        // playing the lesson to its end.
        Restart();
        Assert.True(World.RunUntil(() => SceneController.activeSceneType == SceneType.Carpet, 20));
        World.Run(1);
        Assert.True(Lesson.IsTutorialCompleted && IsMapOpen && !Lesson.foamerMachineZone.zoneLock);
    }

    [Fact]
    public void A_hand_leads_from_the_third_washing_machine_to_the_carpet_shop()
    {
        Start();
        var player = new WayToCarpetsBot();
        PlayUntil(player, () => player.HasArrived, 90);
        Assert.Equal(1, Preferences.GetInt("map_selection_onboarding"));
    }
}
