/*
 * Follows what is chosen or bought in the wardrobe out into the game, and often on to the next
 * day. Most tests open the wardrobe, act through Choose, Take or the button below the shelf, close
 * it again, and then read the player's outfit, skin, pet and diamonds outside. The figure before
 * the mirror and the one outside are checked separately, because trying something on must not
 * change the second. RestartAndWalk shows what was saved.
 */
using PlovikStudio.Ads.InterstitialSystem;

namespace Quenvar.Tests;

/// <summary>What is bought and chosen in the wardrobe is worn outside.</summary>
public sealed class WardrobeTests : WardrobeRun
{
    [Fact]
    public void Whoever_tries_on_a_hat_wears_it_only_before_the_mirror()
    {
        StartInWardrobe(diamonds: 10);
        Choose("HarryHat");
        Assert.Same(Costumes.Of("HarryHat"), Screen.basicSkinChanger.clothSwitcher.figure.Outfit[BodySlot.Hat]);
        // Choose has put the hat on the mirror's figure without the button being pressed. Closing
        // must therefore leave the ten diamonds untouched and the head outside without this hat.
        CloseWardrobe();
        Assert.NotSame(Costumes.Of("HarryHat"), Outfit[BodySlot.Hat]);
        Assert.Equal(10, IdleInventory.TotalDiamond);
    }

    /// <summary>
    /// The exit button and the Escape key must both restore what opening the wardrobe has stopped.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_game_outside_rests_until_the_wardrobe_is_closed(bool byKey)
    {
        StartInWardrobe();
        Assert.Equal((false, false), (InterstitialHandler.ActivityHandler.IsActive, GameManager.Instance.canvasFader.isOpened));
        Assert.True(GameManager.Instance.isUiPopupsFreeze);
        CloseWardrobe(byKey);
        Assert.Equal((true, true), (InterstitialHandler.ActivityHandler.IsActive, GameManager.Instance.canvasFader.isOpened));
        Assert.False(GameManager.Instance.isUiPopupsFreeze);
        Assert.False(Ui.HasWindow);
        // The wardrobe's own sound must have ended and the ambient channel must be back at 0, or
        // the game outside would go on sounding wrong.
        Assert.Equal((false, 0), (Audio.IsPlaying("Wardrobe"), Audio.Mixer.Get("AmbientFx")));
    }

    [Fact]
    public void A_hat_that_was_bought_is_worn_everywhere_and_the_next_day()
    {
        StartInWardrobe(diamonds: 10);
        Take("HarryHat");
        // The hat costs the ten diamonds exactly, and Take also puts it on, hence the tick.
        Assert.Equal((0, true), (IdleInventory.TotalDiamond, Screen.slots["HarryHat"].card.Tick.Ground.Object.Active));
        CloseWardrobe();
        AssertWears("HarryHat", BodySlot.Hat);
        Visit(SceneType.SceneSelection);
        AssertWears("HarryHat", BodySlot.Hat);
        RestartAndWalk();
        AssertWears("HarryHat", BodySlot.Hat);
        // The shirt was never touched; it shows that saving a hat doesn't lose what is worn in the
        // other slots.
        AssertWears("Tshirt1", BodySlot.Top);
    }

    [Fact]
    public void What_is_taken_off_is_still_the_players_and_costs_nothing_any_more()
    {
        StartInWardrobe(diamonds: 10);
        Take("HarryHat");
        // The hat is still the chosen card and is worn now, so the same button takes it off this
        // time.
        Press(Screen.seller.firstButton);
        CloseWardrobe();
        Assert.Null(Outfit[BodySlot.Hat]);
        OpenWardrobe();
        // The purse has been empty since the first purchase. Take can put the hat on again only
        // because it is still owned.
        Take("HarryHat");
        CloseWardrobe();
        AssertWears("HarryHat", BodySlot.Hat);
    }

    [Fact]
    public void Whoever_buys_a_figure_and_a_pet_comes_out_as_it_and_with_it()
    {
        StartInWardrobe(diamonds: 30);
        Take("StickmanBlue");
        Take("Dog2");
        CloseWardrobe();
        // Thirty diamonds pay for the figure and the pet together, so a total of 0 shows that both
        // were paid for.
        Assert.Equal((0, SkinTypes.BlueStickMan, "Dog2"), (IdleInventory.TotalDiamond, Skin, GameManager.Instance.petController.currentPet?.id));
    }

    [Fact]
    public void Whoever_leaves_his_pet_in_the_wardrobe_is_without_one_the_next_day_too()
    {
        StartInWardrobe(diamonds: 20);
        Take("Dog2");
        // Choosing the empty card is enough to part with the pet; the button isn't pressed.
        Choose("UnSelectPet");
        Assert.True(Screen.slots["UnSelectPet"].card.Tick.Ground.Object.Active);
        CloseWardrobe(byKey: true);
        AssertIsWithoutPet();
        RestartAndWalk();
        AssertIsWithoutPet();
        OpenWardrobe();
        Assert.DoesNotContain(Screen.basicPetChanger.petContainers.Values, pet => pet.Active);

        // This looks at the pets' objects themselves, so that none can be left walking about
        // though nobody counts it as the current one.
        static void AssertIsWithoutPet() => Assert.DoesNotContain(GameManager.Instance.petController.pets, pet => pet.brain.Object.Active);
    }

    /// <summary>He is one character in two colours; those that can't wear clothes find the shelves of those locked.</summary>
    [Fact]
    public void A_figure_is_tried_on_in_its_other_colour_and_bought_in_that()
    {
        StartInWardrobe(diamonds: 20);
        Choose("StickmanBlue");
        OpenPart(SubTabType.SecondColor);
        // Nobody pressed the orange card: opening the part for the second colour has to carry the
        // choice over to the same figure there.
        Assert.Same(Screen.slots["StickmanOrange"], Screen.SelectedSlot);
        Assert.Equal(PlayerSkins.Of(SkinTypes.OrangeStickMan), Screen.basicSkinChanger.clothSwitcher.figure.Outfit);
        Press(Screen.seller.firstButton);
        // The twenty diamonds go on the colour that was shown when the button was pressed. The
        // blue one, which was chosen first, isn't owned along with it.
        Assert.Equal((0, true, false),
            (IdleInventory.TotalDiamond, Owns("StickmanOrange"), Owns("StickmanBlue")));
        AssertClothesAreLocked(true);
        OpenPart(SubTabType.MainColor);
        Assert.Same(Screen.slots["StickmanBlue"], Screen.SelectedSlot);
        Choose("MainCharacter");
        // The main character can wear clothes, so putting him on again opens the shelves that the
        // stickman had locked.
        Press(Screen.seller.firstButton);
        AssertClothesAreLocked(false);
    }

    [Fact]
    public void Whoever_takes_everything_off_stands_in_underclothes()
    {
        StartInWardrobe();
        // The ids of the empty cards are built from the names of the parts, such as UnSelectHat,
        // so renaming a value of the enum breaks this loop.
        foreach (var tab in new[] { SubTabType.Hat, SubTabType.TopCloth, SubTabType.BottomCloth, SubTabType.Shoe }) Choose($"UnSelect{tab}");
        CloseWardrobe();
        Assert.Null(Outfit[BodySlot.Hat]);
        // A head may be bare, but these three slots must be filled with something even after their
        // clothes were taken off.
        Assert.All([BodySlot.Top, BodySlot.Bottom, BodySlot.Shoes], slot => Assert.NotNull(Outfit[slot]));
        Assert.NotSame(Costumes.Of("Tshirt1"), Outfit[BodySlot.Top]);
        RestartAndWalk();
        Assert.NotSame(Costumes.Of("Tshirt1"), Outfit[BodySlot.Top]);
    }

    [Fact]
    public void Clothes_do_what_their_labels_promise_until_they_are_taken_off()
    {
        StartAndWalk();
        var (speed, load, income) = Measure();
        OpenWardrobe();
        // The clothes go straight to the controller, without cards or diamonds, as the test is
        // about their effect and not about buying them.
        foreach (string id in new[] { "Singlet", "HarryHat", "Skirt2" }) Wardrobe.EquipItem(WardrobeItems.Find(id)!);
        CloseWardrobe();
        var (newSpeed, newLoad, newIncome) = Measure();
        Assert.Equal(speed * 1.05f, newSpeed, 0.01f);
        // HarryHat adds 2 to the load. Income is measured on an amount of 100, so 4 more means 4
        // percent: 100 becomes 104 if nothing else raises it.
        Assert.Equal((load + 2, income + 4), (newLoad, newIncome));
        OpenWardrobe();
        // They are taken off in another order than they were put on, and the old values must come
        // back all the same.
        foreach (var part in new[] { SubTabType.BottomCloth, SubTabType.Hat, SubTabType.TopCloth }) Wardrobe.DeEquipItem(part);
        CloseWardrobe();
        (newSpeed, newLoad, newIncome) = Measure();
        Assert.Equal(speed, newSpeed, 0.01f);
        Assert.Equal((load, income), (newLoad, newIncome));

        (float Speed, int Load, int Income) Measure()
        {
            // He has to walk for a moment to have a speed at all. The vector is read before the
            // world takes another step, so letting go of the stick doesn't show in it yet. This
            // needs the wardrobe closed.
            World.Stick = new(0, -1);
            World.Run(0.2f);
            World.Stick = default;
            var manager = GameManager.Instance;
            var stack = manager.playerRootTransform.FindInChildren<LaundryIdleStack>()!;
            return (manager.playerMovement.AppliedMovementVector.Length(), stack.CollectCapacity, IdleInventory.GetBoostedIncomeAmount(100));
        }
    }

    [Fact]
    public void Music_that_is_hurried_outside_is_calm_in_the_wardrobe()
    {
        StartAndWalk();
        var hurry = SoundManager.Instance.MusicPitchEffect.activationHandler;
        hurry.RequestActivation(1);
        OpenWardrobe();
        // The request from outside is still there but must not count while the wardrobe is open.
        // After closing it counts again without being made anew.
        Assert.False(hurry.IsActive);
        CloseWardrobe();
        Assert.True(hurry.IsActive);
    }

    [Fact]
    public void Whoever_gets_the_stray_dog_in_the_wardrobe_leaves_none_waiting()
    {
        StartAndWalk();
        CurrentScene.Unlock(Buildings.SecondRail);
        // The laundry is left and entered again after the purchase, and it is then that the stray
        // dog is found waiting.
        Visit(SceneType.SceneSelection, SceneType.Laundry);
        // Kept from before the wardrobe opens, so that the same object is looked at after the dog
        // was bought.
        var waiting = Scenes.FindFirst<PetOfferHandler>()!.parent;
        Assert.True(waiting.Active);
        IdleInventory.EarnMoney(35, Currencies.Diamond);
        OpenWardrobe();
        Choose(Content.Pets.Stray.Id);
        Press(Screen.seller.firstButton);
        CloseWardrobe();
        World.WaitUntil(() => !waiting.Active, 2);
    }

    [Fact]
    public void Whoever_asks_for_the_wardrobe_while_he_leaves_it_is_back_in_the_game()
    {
        StartInWardrobe();
        // CloseWardrobe would wait until the wardrobe counts as closed. Here the new request has
        // to come earlier, as soon as the canvas of the game is back.
        Press(SkinChangeController.Instance.skinChangePanel.exitButton.Find<UiButton>()!);
        World.WaitUntil(() => GameManager.Instance.canvasFader.isOpened, 3);
        SkinChangeController.Instance.GoToWardrobe();
        World.Run(2); // it would be open again by then
        Assert.False(SkinChangeController.Instance.isOpened || Ui.HasWindow);
        AssertCanWalk();
    }
}
