/*
 * Clicks on houses in town and watches where the player goes. The constructor enters the town
 * before each test, ClickOn turns a place on the town's plan into a tap on the screen, and the
 * tests then wait for him to arrive or assert that he stays. The cases in which he stays cover
 * dragging, steering, an open window and a disabled joystick. Clicking on a house for sale takes
 * two steps, first the walk to its price and then the payment.
 */
namespace Quenvar.Tests;

/// <summary>Whoever clicks on a house in town is led to its door, unless he has something else to do.</summary>
public sealed class HouseClickTests : BusinessRun
{
    static readonly TownPlot CarWash = TownPlan.Plots.Single(static plot => plot.Business == Businesses.CarWash);

    public HouseClickTests() : base(SceneType.SceneSelection) => Enter();

    static Vector3 PlayerPlace => GameManager.Instance.playerMovement.Position;

    [Fact]
    public void He_walks_to_its_door_as_fast_as_ever()
    {
        ClickOn(CarWash.Place);
        World.Run(0.5f); // he sets out
        float usualSpeed = SceneController.Instance.PlayerBrain.ForwardSpeed;
        // Measured while he is under way and allowed to differ by a tenth, so walking by click is
        // neither slower nor faster than walking by stick.
        Assert.Equal(usualSpeed, GameManager.Instance.playerMovement.AppliedMovementVector.Length(), usualSpeed * 0.1f);
        World.WaitUntil(() => Vector3.Distance(PlayerPlace, Businesses.Town.Origin + CarWash.Door) < 0.5f, 10);
    }

    [Fact]
    public void A_click_on_the_sign_before_it_leads_into_an_open_house()
    {
        ClickOn(TownPlan.Plots[0].Door);
        World.WaitUntil(() => SceneController.activeSceneType == SceneType.Laundry, 20);
    }

    [Fact]
    public void He_stays_when_the_pointer_was_dragged()
    {
        var seen = CameraRig.WorldToScreen(Businesses.Town.Origin + CarWash.Place);
        World.HoldPointer(new(seen.X, seen.Y));
        World.Step(2);
        // The pointer moves sideways while it is held, which makes this a drag and no click. The
        // distance grows with the screen's scale, so it counts as the same drag on any screen.
        World.HoldPointer(new(seen.X + 60 * Screen.Scale, seen.Y));
        World.Step(2);
        World.ReleasePointer();
        World.Run(0.5f); // he comes to a stop
        AssertStaysWhereHeIs();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void He_reads_its_price_first_and_only_pays_after_another_click_and_if_he_can_pay_all(bool hasEnough)
    {
        var house = CurrentScene.Find(Buildings.CarpetHouse);
        // Gives him either the whole price or half of it. The half matters below: he could pay a
        // part, but must not.
        IdleInventory.EarnMoney(house.persistData.cost.amount / (hasEnough ? 1 : 2));
        house.MakeAvailable();
        World.WaitUntil(static () => QuietMoment.IsNowForNewcomers, 10);
        var place = TownPlan.Plots.Single(static plot => plot.Business == Businesses.Carpet).Place;
        ClickOn(place);
        // The first click only brings him into the zone. That it notices him proves he has
        // arrived, so the three seconds without payment are not merely spent walking.
        World.WaitUntil(() => house.dropZone!.FindInChildren<ZoneName>()!.Notices(GameManager.Instance.playerCharacter.collider), 10);
        World.AssertStays(() => house.persistData.cost.paidAmount == 0, 3);
        ClickOn(place);
        // With half the price the second click takes nothing at all, so paidAmount stays at zero
        // instead of rising to what he has.
        if (hasEnough) World.WaitUntil(() => house.IsUnlocked, 5);
        else World.AssertStays(() => house.persistData.cost.paidAmount == 0, 3);
    }

    [Fact]
    public void Whoever_stands_at_the_door_while_it_is_for_sale_reads_its_name_below_the_price()
    {
        var house = CurrentScene.Find(Buildings.CarpetHouse);
        house.MakeAvailable();
        World.WaitUntil(static () => QuietMoment.IsNowForNewcomers, 10);
        GameManager.Instance.playerMovement.agent.PlaceAt(
            Businesses.Town.Origin + TownPlan.Plots.Single(static plot => plot.Business == Businesses.Carpet).Door);
        World.Run(1);
        var name = Assert.Single(Scenes.FindAll<ZoneNameTag>());
        // Compares places on the screen and only across, with ten pixels to spare: the tag has to
        // be centred on the zone, however far below it hangs.
        Assert.Equal(CameraRig.WorldToScreen(house.dropZone!.Position).X, CameraRig.WorldToScreen(name.Position).X, 10f);
    }

    [Fact]
    public void Whoever_stands_at_its_very_door_is_let_in()
    {
        // Puts him at the house itself instead of its door, from where a short push upwards has to
        // be enough to get in.
        GameManager.Instance.playerMovement.agent.PlaceAt(Businesses.Town.Origin + TownPlan.Plots[0].Place);
        World.Stick = new(0, 1);
        World.Run(0.2f); // he only runs against the door
        World.Stick = default;
        World.WaitUntil(static () => SceneController.activeSceneType == SceneType.Laundry, 10);
    }

    [Fact]
    public void He_stops_as_soon_as_he_is_steered()
    {
        ClickOn(CarWash.Place);
        World.Run(0.5f); // he sets out
        // The stick is let go again before the check, so he must have given up the walk for good
        // and not just have paused it.
        World.Stick = Vector2.UnitX;
        World.Run(0.2f);
        World.Stick = default;
        World.Run(0.2f); // he comes to a stop
        AssertStaysWhereHeIs();
    }

    [Fact]
    public void He_stays_when_the_click_hits_a_window()
    {
        Ui.AddCloser(static () => true);
        ClickOn(CarWash.Place);
        AssertStaysWhereHeIs();
    }

    [Fact]
    public void He_stays_while_something_is_shown_to_him()
    {
        InputManager.Instance.SetJoystickActive(isActive: false, 1);
        ClickOn(CarWash.Place);
        // The click falls into the time without joystick. He must still stand after it is active
        // again, so the click is dropped and not kept for later.
        World.Run(0.2f);
        InputManager.Instance.SetJoystickActive(isActive: true, 1);
        AssertStaysWhereHeIs();
    }

    /// <summary>
    /// Takes a place relative to the town's origin, as the plots give it, and taps where the camera
    /// shows it at this moment.
    /// </summary>
    void ClickOn(Vector3 place)
    {
        var seen = CameraRig.WorldToScreen(Businesses.Town.Origin + place);
        World.Tap(new Vector2(seen.X, seen.Y));
    }

    void AssertStaysWhereHeIs()
    {
        // The place must stay exactly the same for a second, so a player who was walking needs
        // time to come to a stop before this is called.
        var place = PlayerPlace;
        World.AssertStays(() => PlayerPlace == place, 1);
    }
}
