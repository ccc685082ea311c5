/*
 * Plays whole games in the wardrobe and checks what its shelves, labels, button and stand show
 * while the player looks around. Most tests begin with StartInWardrobe, go on through Choose,
 * OpenPart or Take, which press the controls on the screen, and then read the state of Screen.
 * What takes time is given it through World.WaitUntil, World.Run or World.AssertStays. Drag and
 * AssertIsNotForSale are shared by the tests that move something by hand or meet something that
 * has no price.
 */
namespace Quenvar.Tests;

/// <summary>How one finds one's way in the wardrobe, and what it says.</summary>
public sealed class WardrobeShelfTests : WardrobeRun
{
    [Theory]
    [InlineData("SailorHat", "+2% INCOME, +3% SPEED")]
    [InlineData("HarryHat", "+2 CAPACITY")]
    [InlineData("King", "+100% CAPACITY, +100% INCOME, +100% SPEED")]
    [InlineData("Tshirt1", "")]
    public void The_wardrobe_tells_what_a_thing_adds(string id, string labels)
    {
        StartInWardrobe();
        Choose(id);
        // The labels are compared as one string, so their order counts too. Hidden containers are
        // left out and line breaks become spaces; Tshirt1 adds nothing, so no container is active
        // and the string is empty.
        World.WaitUntil(() => ReadLabels() == labels, 2);

        static string ReadLabels() => string.Join(", ",
            from label in Screen.wardrobeStatsShower.wardrobeStatsContainers
            where label.container.Object.Active
            select label.text.Text.ReplaceLineEndings(" "));
    }

    [Fact]
    public void The_king_is_greeted_but_nobody_can_buy_him_yet()
    {
        StartInWardrobe();
        Choose("King");
        Assert.True(Screen.wardrobeKingFxController.fxObj.Active);
        // The button is pressed before it is read: it has to say the same after somebody has tried
        // to buy.
        Press(Screen.seller.firstButton);
        AssertIsNotForSale();
        Choose("MainCharacter");
        Assert.False(Screen.wardrobeKingFxController.fxObj.Active);
    }

    [Fact]
    public void The_players_pet_stands_beside_him_before_the_mirror()
    {
        StartInWardrobe(diamonds: 20);
        Take("Dog2");
        CloseWardrobe();
        // Leaving and coming back makes the wardrobe set up its pet from what the player has with
        // him, not from the card that was just pressed.
        OpenWardrobe();
        Assert.True(Screen.basicPetChanger.petContainers["Dog2"].Active);
    }

    [Fact]
    public void What_is_worn_has_a_tick_on_its_shelf()
    {
        StartInWardrobe();
        OpenPart(SubTabType.TopCloth);
        // Nothing was chosen before this, so the tick belongs to the shirt that a new game starts
        // with.
        Assert.True(Screen.slots["Tshirt1"].card.Tick.Ground.Object.Active);
    }

    [Fact]
    public void Whoever_takes_something_off_sees_himself_without_it()
    {
        StartInWardrobe();
        Choose("UnSelectTopCloth");
        // This reads the figure before the mirror, so the wardrobe can stay open. NotSame leaves
        // open what takes the place of the shirt.
        Assert.NotSame(Costumes.Of("Tshirt1"), Screen.basicSkinChanger.clothSwitcher.figure.Outfit[BodySlot.Top]);
    }

    [Fact]
    public void What_the_configuration_does_not_sell_is_announced_for_later()
    {
        StartInWardrobe();
        LaundryRemoteConfig.Current.wardrobeItemCosts["KingHat"] = new() { firstCostType = CostType.NotForSale };
        Choose("KingHat");
        AssertIsNotForSale();
    }

    [Fact]
    public void Whoever_opens_a_shelf_and_at_once_another_part_of_it_stays_there()
    {
        StartInWardrobe();
        Choose("Skirt2");
        // Choose presses the shelf, the part and the card without a pause. A selection that came
        // late from opening the shelf would replace the skirt, so the slot has to hold for a whole
        // second.
        World.AssertStays(() => Screen.SelectedSlot == Screen.slots["Skirt2"], 1);
    }

    [Fact]
    public void Shelves_of_several_pages_are_turned_by_arrows_and_by_hand()
    {
        StartInWardrobe();
        OpenPart(SubTabType.Hat);
        var shelf = Scenes.FindFirst<ScrollSnapper>()!;
        // The places that follow are measured from this one. Turning to the right makes X smaller,
        // by more than 1000 for one page.
        float first = ReadPlace();
        Press(shelf.rightArrow.Find<UiButton>()!);
        // The right arrow must be gone after one turn, which holds because the hats fill two
        // pages.
        World.WaitUntil(() => ReadPlace() < first - 1000 && !shelf.rightArrow.Active, 2);
        World.Run(0.5f); // one page after the other
        Press(shelf.leftArrow.Find<UiButton>()!);
        World.WaitUntil(() => ReadPlace() > first - 3 && !shelf.leftArrow.Active, 2);
        World.Run(0.5f);
        var hand = shelf.Find<UiRect>()!.ScreenCentre;
        Drag(hand, new(-200, 0));
        // The hand moved 200 pixels, yet the shelf must move more than 1000: it has to snap to the
        // next page, not just follow the hand.
        World.WaitUntil(() => ReadPlace() < first - 1000, 2);

        float ReadPlace() => shelf.container.Object.LocalPosition.X;
    }

    /// <summary>Where it says that he can.</summary>
    [Fact]
    public void Who_stands_on_show_is_turned_by_hand()
    {
        StartInWardrobe();
        var table = Screen.container.petRotator;
        var front = table.Object.Forward;
        Drag(table.onboardingObj!.Find<UiRect>()!.ScreenCentre, new(300, 0));
        // The dot product of two directions is the cosine of the angle between them, so at most
        // 0.5 means that the drag has turned him by 60 degrees or more.
        Assert.InRange(Vector3.Dot(front, table.Object.Forward), -1, 0.5f);
        Assert.False(Scenes.FindByName("Stand side")!.FindAllInChildren<UiImage>().Exists(image => image.Picture == Icons.Hand));
    }

    [Theory, InlineData("SailorHat"), InlineData("Dog2")]
    public void What_is_chosen_is_seen_from_the_front(string id)
    {
        StartInWardrobe();
        OpenPart(Screen.slots[id].FindInParents<SubTab>()!.subTabType);
        var stand = Screen.container.ShownStand.Object;
        // Without this wait he might face the front already and the test would prove nothing.
        // Nobody touches the stand meanwhile; it has up to 20 seconds to turn away, and after the
        // choice one second to come round.
        World.WaitUntil(() => stand.Forward.Z > 0.9f, 20); // one sees his back
        Choose(id);
        World.WaitUntil(() => stand.Forward.Z < -0.99f, 1);
    }

    [Theory, InlineData(1920, 1080), InlineData(720, 1280)]
    public void Whoever_is_dressed_is_seen_beside_the_shelves(int width, int height)
    {
        Start();
        // The size is set before the wardrobe opens, so that it is laid out for it, once wide and
        // once tall.
        Quenvar.Engine.Screen.Resize(width, height);
        WalkTheFirstStep();
        OpenWardrobe();
        var shelves = Scenes.FindByName("Paper")!.Find<UiRect>()!;
        // Two heights above the place where the figure stands, one low and one near the head,
        // stand for the whole of it.
        foreach (float share in new[] { 0.2f, 1.6f })
        {
            var seen = CameraRig.WorldToScreen(Screen.basicSkinChanger.clothSwitcher.figure.Position + Vector3.UnitY * share);
            Assert.True(seen.X > 0 && seen.X < width && seen.Y > 0 && seen.Y < height);
            var onSheet = shelves.FromScreen(new(seen.X, seen.Y));
            // The point is measured from the middle of the sheet and is covered only if it lies
            // within half the width and half the height. On a sheet of 800 by 600, a point at
            // (500, 0) is beside it and passes.
            Assert.False(MathF.Abs(onSheet.X) < shelves.Width / 2 && MathF.Abs(onSheet.Y) < shelves.Height / 2);
        }
    }

    static void AssertIsNotForSale() => Assert.Equal(("COMING SOON", false),
        (Screen.seller.firstButton.parts.Button.Text.Text, Screen.seller.firstButton.parts.Button.Control.IsInteractable));

    /// <summary>Drags something within some frames and lets go.</summary>
    void Drag(Vector2 from, Vector2 way)
    {
        // Eleven frames, from the starting point to the full way: a drag of (-200, 0) moves 20
        // pixels a frame. The step after letting go gives the world a frame in which to notice it.
        for (int i = 0; i <= 10; i++)
        {
            World.HoldPointer(from + way * i / 10);
            World.Step();
        }
        World.ReleasePointer();
        World.Step();
    }
}
