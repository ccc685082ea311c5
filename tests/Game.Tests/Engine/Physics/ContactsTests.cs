/*
 * Tests which colliders are told that they enter, stay in or leave each other, and in what order.
 * AddCollider gives each object a box and a ContactRecorder, and all the recorders write to the
 * one list _heard, so the order across objects can be checked too. A test steps the world and
 * takes what was heard with TakeHeard, which also empties the list for the next step. The worlds
 * advance by one physics step at a time, so one Step is one round of contacts.
 */
namespace Quenvar.Tests;

public class ContactsTests
{
    /// <summary>Writes down what it hears, and may act on an enter.</summary>
    sealed class ContactRecorder : Component
    {
        /// <summary>
        /// AddCollider replaces this with the list of the test, which is how the recorders come to
        /// share one.
        /// </summary>
        public List<string> Heard = [];
        public Action? OnHearingEnter;

        protected override void OnTriggerEnter(Collider other)
        {
            Heard.Add($"{Name} enter {other.Name}");
            OnHearingEnter?.Invoke();
        }

        protected override void OnTriggerStay(Collider other) => Heard.Add($"{Name} stay {other.Name}");

        protected override void OnTriggerExit(Collider other) => Heard.Add($"{Name} exit {other.Name}");
    }

    readonly List<string> _heard = [];

    /// <summary>
    /// Adds a box of one metre, which is a trigger without a body unless told otherwise. Contacts
    /// need both, so who is to meet a plain zone has to ask for a body.
    /// </summary>
    SceneObject AddCollider(string name, Vector3 position, bool body = false, bool trigger = true, SceneObject? parent = null) =>
        Scenes.Create(name, parent, host =>
        {
            host.Position = position;
            if (body) host.Add<PhysicsBody>();
            host.Add<BoxCollider>(collider => collider.IsTrigger = trigger);
            host.Add<ContactRecorder>(ear => ear.Heard = _heard);
        });

    /// <summary>A zone of a metre around somebody who stands half a metre from its middle.</summary>
    (SceneObject Player, SceneObject Zone) AddPlayerAndZone()
    {
        var player = AddCollider("player", default, body: true, trigger: false);
        player.Find<ContactRecorder>()!.Enabled = false; // hears all the same
        return (player, AddCollider("zone", new(0.5f, 0, 0)));
    }

    string[] TakeHeard()
    {
        // Copies the list, since clearing it below would otherwise empty the result as well.
        string[] heard = [.. _heard];
        _heard.Clear();
        return heard;
    }

    [Fact]
    public void A_zone_that_pops_up_around_a_standing_player_enters_once_and_then_stays()
    {
        using var world = new HeadlessWorld(Clock.PhysicsStepSeconds);
        AddPlayerAndZone();
        world.Step();
        Assert.Equal(["player enter zone", "zone enter player"], TakeHeard());
        world.Step(2);
        // Two steps bring two rounds of stays, and no second enter.
        Assert.Equal(["player stay zone", "zone stay player", "player stay zone", "zone stay player"], TakeHeard());
    }

    [Fact]
    public void Nobody_touches_anything_while_time_stands_still()
    {
        using var world = new HeadlessWorld(Clock.PhysicsStepSeconds);
        AddPlayerAndZone();
        // With a time scale of 0 the frame passes without a physics step, so the overlap isn't
        // noticed.
        Clock.TimeScale = 0;
        world.Step();
        Assert.Empty(TakeHeard());
    }

    [Fact]
    public void A_zone_that_is_switched_off_and_on_is_entered_anew()
    {
        using var world = new HeadlessWorld(Clock.PhysicsStepSeconds);
        var (_, zone) = AddPlayerAndZone();
        world.Step();
        zone.Active = false;
        // Drops the enters and whatever was heard during the switching. What counts is that the
        // next step brings neither a stay nor an exit.
        TakeHeard();
        world.Step();
        Assert.Empty(TakeHeard());
        zone.Active = true;
        world.Step();
        Assert.Equal(["player enter zone", "zone enter player"], TakeHeard());
    }

    [Fact]
    public void Whoever_only_touches_a_zone_has_left_it()
    {
        using var world = new HeadlessWorld(Clock.PhysicsStepSeconds);
        var (player, _) = AddPlayerAndZone();
        world.Step();
        TakeHeard();
        // The player now covers x = -1 to 0 and the zone 0 to 1. They share a face but no space,
        // and that ends the contact.
        player.Position = new(-0.5f, 0, 0);
        world.Step();
        Assert.Equal(["player exit zone", "zone exit player"], TakeHeard());
    }

    [Fact]
    public void Only_a_trigger_and_a_body_make_a_contact()
    {
        using var world = new HeadlessWorld(Clock.PhysicsStepSeconds);
        AddCollider("wall", default, trigger: false);
        AddCollider("zone", default);
        AddCollider("box", default, body: true, trigger: false);
        world.Step();
        // The wall has no body for the zone and is no trigger for the box. Of the pair that is
        // left, the older collider hears first.
        Assert.Equal(["zone enter box", "box enter zone"], TakeHeard());
    }

    [Fact]
    public void Colliders_in_a_crowd_touch_everybody_but_each_other()
    {
        using var world = new HeadlessWorld(Clock.PhysicsStepSeconds);
        // Both are triggers with bodies in the same spot and would meet, but for this flag on both
        // of them.
        foreach (string name in new[] { "a", "b" }) AddCollider(name, default, body: true).Find<Collider>()!.IgnoresOthersAlike = true;
        AddCollider("zone", default);
        world.Step();
        Assert.Equal(["a enter zone", "zone enter a", "b enter zone", "zone enter b"], TakeHeard());
        // The flag concerns contacts alone: overlaps and rays still find all three.
        Assert.Equal(3, Physics.OverlapSphere(default, 0.1f, new Collider[8]));
        Assert.Equal(3, Physics.RayCast(new(0, 5, 0), -Vector3.UnitY, 9, new CastHit[8]));
    }

    [Fact]
    public void The_nearest_body_above_hears_for_its_colliders()
    {
        using var world = new HeadlessWorld(Clock.PhysicsStepSeconds);
        // The hand has no body of its own, so the player above it hears of the coin as well. The
        // magnet has one, so its contact ends there and the player hears nothing of the note. The
        // coin is told of the hand it touched, not of the player.
        var player = AddCollider("player", default, body: true);
        AddCollider("hand", new(10, 0, 0), parent: player);
        AddCollider("magnet", new(20, 0, 0), body: true, parent: player);
        AddCollider("coin", new(10, 0, 0));
        AddCollider("note", new(20, 0, 0));
        world.Step();
        Assert.Equal(
            ["hand enter coin", "player enter coin", "coin enter hand", "magnet enter note", "note enter magnet"], TakeHeard());
    }

    [Fact]
    public void A_collider_that_a_handler_switches_off_has_no_further_contacts()
    {
        using var world = new HeadlessWorld(Clock.PhysicsStepSeconds);
        var first = AddCollider("first", default);
        AddCollider("second", default);
        var player = AddCollider("player", default, body: true);
        // Switches the player off in the middle of a round. Neither his own half of this contact
        // nor the one with the second zone may follow.
        first.Find<ContactRecorder>()!.OnHearingEnter = () => player.Find<Collider>()!.Enabled = false;
        world.Step();
        Assert.Equal(["first enter player"], TakeHeard());
    }
}
