/*
 * Checks the buttons and counters at the edge of the screen: which of them a place shows, when
 * they carry a mark, and how the player is shown the way to the town. The tests start the game,
 * mostly with StartInLaundry, often end the laundry lesson with LaundryLesson.End, and then move
 * between scenes. The hint towards the town darkens the screen and takes the player's freedom, so
 * its tests watch the overlay and InputManager.IsPlayerFree together. StartJustTooPoorForUpgrades
 * prepares the tests of the upgrade mark by leaving the player one coin short.
 */
namespace Quenvar.Tests;

/// <summary>Marks and hints on the buttons at the screen's rim, in the whole game.</summary>
public sealed class RimButtonTests : GameRun
{
    /// <summary>
    /// Looked up anew at each use, so it follows the current GlobalButtonController after a
    /// restart.
    /// </summary>
    static SceneChangeButton MapButton => GlobalButtonController.Instance.SceneChangeButton;

    [Fact]
    public void Each_place_has_its_counters_which_lead_to_the_shop_where_there_is_one()
    {
        StartInLaundry();
        LaundryLesson.End();
        var shop = IapController.Instance.IAPShop;
        foreach (var scene in new[] { SceneType.SceneSelection, SceneType.Carpet, SceneType.Laundry })
        {
            Visit(scene);
            WaitForDoors();
            var place = Business.Of(scene);
            var counters = CurrencyUIController.Instance.currencyUis.FindAll(counter => counter.Object.IsActiveInScene);
            // Both sides are sorted, so the set of currencies counts and not the order of the
            // counters on the screen.
            Assert.Equal(place.ShownCurrencies.Order(), counters.Select(counter => counter.currencyType).Order());
            Assert.Equal(place.HasShop, GameManager.Instance.iapui.corners[ButtonType.Shop].IsActiveInScene);
            // Any counter may be pressed, even where there is no shop; there the press must leave
            // the shop panel closed.
            Press(counters[0].FindInChildren<UiButton>()!);
            World.RunUntilWindowsRest();
            Assert.Equal(place.HasShop, shop.panelFader.panel.Active);
            // Closed in places without a shop too, so that the next round starts from a closed
            // panel.
            shop.Close();
            World.RunUntilWindowsRest();
        }
    }

    [Theory]
    [InlineData(SceneType.Carpet)]
    [InlineData(SceneType.Carwash)]
    public void The_upgrade_button_has_a_mark_while_the_player_can_afford_to_improve_himself(SceneType business)
    {
        var (mark, money) = StartJustTooPoorForUpgrades(business);
        // The balance moves between one below the threshold and the threshold itself. The second
        // round begins by checking that spending the coin took the mark away again.
        for (int round = 0; round < 2; round++)
        {
            Assert.False(mark.questionMark.Active);
            IdleInventory.EarnMoney(1, money);
            Assert.True(mark.questionMark.Active);
            IdleInventory.SpendMoney(1, money);
        }
    }

    [Theory]
    [InlineData(SceneType.Carpet, SceneType.Carwash)]
    [InlineData(SceneType.Carwash, SceneType.Carpet)]
    public void The_mark_on_the_upgrade_button_stays_in_its_business(SceneType business, SceneType other)
    {
        var (mark, money) = StartJustTooPoorForUpgrades(business);
        IdleInventory.EarnMoney(1, money);
        // The coin just earned makes the upgrade affordable, yet the mark must be off while the
        // player is in the other business, even after he opens the upgrades there and earns more.
        Visit(other);
        OpenUpgrades();
        IdleInventory.EarnMoney(1, money);
        Assert.False(mark.questionMark.Active);
        Visit(business);
        // Coming back must bring the mark again, since the money was never spent.
        Assert.True(mark.questionMark.Active);
    }

    [Fact]
    public void The_configuration_says_in_which_corner_a_button_stands()
    {
        Start();
        World.WaitUntil(() => LaundryRemoteConfig.isFetchedConfigs, 5);
        // Set after the fetch but before the game is up, because the buttons take their corners on
        // the way there.
        LaundryRemoteConfig.Current.buttonPositions[ButtonType.Shop] = ButtonPositionState.TopLeft;
        WaitForGame();
        var corners = GameManager.Instance.iapui.corners;
        // The same lookup answers for a corner and for a button, so the shop button's parent can
        // be compared with the corner itself.
        Assert.Same(corners[ButtonPositionState.TopLeft], corners[ButtonType.Shop].Parent);
    }

    [Fact]
    public void The_way_to_the_town_can_be_shown_in_the_dark_which_ends_with_a_press_on_its_button()
    {
        StartInLaundry();
        // The switch is set before the onboarding starts, which needs it to know that it shall
        // darken the screen.
        LaundryRemoteConfig.Current.isSceneChangeTutorialOverlay = true;
        LaundryLesson.End();
        GameManager.StartMapOnboarding();
        var hint = MapButton.MiniMapSelectionOnboarding;
        // Darkness and the loss of freedom belong together, so both are awaited at once.
        World.WaitUntil(() => hint.overlay.Object.Active && !InputManager.Instance.IsPlayerFree, 5);
        Assert.True(hint.onboardingHand.Object.Active);
        World.RunUntilWindowsRest();
        GoToTown();
        // Reaching the town must undo all of it: the player is free again, and overlay and hand
        // are gone.
        Assert.Equal((true, false, false), (InputManager.Instance.IsPlayerFree, hint.overlay.Object.Active, hint.onboardingHand.Object.Active));
    }

    [Fact]
    public void Whoever_goes_to_town_before_he_is_shown_the_way_is_not_left_in_the_dark()
    {
        StartInLaundry();
        LaundryRemoteConfig.Current.isSceneChangeTutorialOverlay = true;
        LaundryLesson.End();
        World.WaitUntil(() => MapButton.Find<UiButton>()!.IsUsable, 5);
        GameManager.StartMapOnboarding();
        // He leaves at once, before the hint has appeared. The 5 seconds watched afterwards would
        // catch an overlay that comes late, when its button no longer serves a purpose.
        GoToTown();
        World.AssertStays(() => !MapButton.MiniMapSelectionOnboarding.overlay.Object.Active, 5);
        Assert.True(InputManager.Instance.IsPlayerFree);
    }

    [Fact]
    public void The_dark_around_the_way_to_the_town_lasts_only_as_long_as_its_button_is_there()
    {
        StartInLaundry();
        LaundryRemoteConfig.Current.isSceneChangeTutorialOverlay = true;
        GameManager.StartMapOnboarding();
        World.AssertStays(() => InputManager.Instance.IsPlayerFree, 5); // he is learning the laundry
        LaundryLesson.End();
        // The onboarding was already started and has been waiting for the lesson, so it takes hold
        // within a second of the lesson's end.
        World.WaitUntil(() => !InputManager.Instance.IsPlayerFree, 1);
        // The button is switched off under its own id as the reason; the dark must not outlast it,
        // or the player would be held with nothing to press.
        MapButton.activityHandler.SetDisabled(MapButton.InstanceId);
        World.WaitUntil(() => InputManager.Instance.IsPlayerFree && !MapButton.MiniMapSelectionOnboarding.overlay.Object.Active, 1);
    }

    [Fact]
    public void Windows_open_above_the_dark_around_the_way_to_the_town()
    {
        StartInLaundry();
        LaundryRemoteConfig.Current.isSceneChangeTutorialOverlay = true;
        LaundryLesson.End();
        GameManager.StartMapOnboarding();
        World.WaitUntil(static () => MapButton.MiniMapSelectionOnboarding.overlay.Object.Active, 5);
        AfkController.SetAfk(); // which stops the time that the way to town needs
        World.RunUntilWindowsRest();
        // Being visible is not enough: the popup's button must be reachable, which it would not be
        // with the overlay above it.
        Assert.True(Ui.CanReach(MenuManager.Instance.ClaimPopup.Object.FindInChildren<UiButton>()!));
    }

    [Fact]
    public void The_mystery_box_counts_down_on_the_screen_the_next_day_too()
    {
        StartInLaundry();
        Assert.False(MenuManager.Instance.MysteryTimer.content.IsActiveInScene);
        LaundryLesson.End();
        Assert.True(MenuManager.Instance.MysteryTimer.content.IsActiveInScene);
        // The lesson stays finished across the restart, so the timer must be there without ending
        // it again.
        RestartAndWalk();
        Assert.True(MenuManager.Instance.MysteryTimer.content.IsActiveInScene);
    }

    [Fact]
    public void The_button_to_the_town_has_a_mark_until_it_was_used_once()
    {
        StartInLaundry();
        LaundryLesson.End();
        World.WaitUntil(() => MapButton.Find<UiButton>()!.IsUsable, 5);
        Assert.True(MapButton.SceneChangerExclamationAnimator.questionMark.Active);
        GoToTown();
        Restart();
        // The mark is looked at back in the laundry, where it was seen at first, so the one visit
        // to the town is what took it away.
        WaitAndVisit(SceneType.Laundry);
        Assert.False(MapButton.SceneChangerExclamationAnimator.questionMark.Active);
    }

    void GoToTown()
    {
        Press(MapButton);
        // The scene's type alone does not tell that the journey is over, so the doors must have
        // finished too.
        World.WaitUntil(() => SceneController.activeSceneType == SceneType.SceneSelection && !SceneManager.Instance.IsBetweenScenes, 20);
    }

    (AffordableUpgradeAnimator Mark, Currency Money) StartJustTooPoorForUpgrades(SceneType business)
    {
        Start();
        WaitAndVisit(business);
        // The upgrade room is opened before the mark is used, as both tests are about improvements
        // that can already be bought.
        OpenUpgrades();
        var button = GlobalButtonController.Instance.UpgradeButton;
        // The two businesses have separate marks on the same button.
        var mark = business == SceneType.Carpet ? button.UpgradeExclamationAnimator : button.CarwashUpgradeExclamationAnimator;
        var money = Business.Of(business).Money;
        // Fills the balance to one below the threshold. With a threshold of 100 and 30 in hand it
        // earns 100 - 30 - 1 = 69, which makes 99, so a single coin more sets the mark. The
        // balance has to start below the threshold.
        IdleInventory.EarnMoney(mark.moneyToAnimate1 - IdleInventory.Instance.state.GetCurrencyAmountBy(money) - 1, money);
        return (mark, money);
    }

    /// <summary>Buys the room in which the player improves himself.</summary>
    void OpenUpgrades()
    {
        // Goes by the scene the player is in, and takes every scene but Carpet for the car wash,
        // so call it from one of these two businesses.
        CurrentScene.Unlock(SceneController.activeSceneType == SceneType.Carpet ? Buildings.UpgradeRoom : Buildings.CarWashUpgrade);
        World.Step();
    }
}
