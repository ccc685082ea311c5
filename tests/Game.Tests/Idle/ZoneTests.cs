/*
 * Checks the zones that react to a visitor standing in them, the opening and closing of their
 * parts, and the price signs beside them. AddZoneWithVisitor puts a zone with a wait of one second
 * around a Visitor, whose moving and busy flags the tests set by hand. AddSign builds a sign over
 * a list of offers, which it looks through from time to time. So the tests change flags or offers,
 * let the world run and then read the zone or the sign.
 */
using PlovikStudio.ArcadeIdleSystem.Utils;

namespace Quenvar.Tests;

public sealed class ZoneTests : WorldWithStorages
{
    /// <summary>
    /// Does nothing by itself: the zone learns of a step only through IsMoving, and the body stays
    /// where it is.
    /// </summary>
    sealed class Visitor : Component, IZoneInteractor
    {
        public bool IsMoving { get; set; }
        public bool IsBusy { get; set; }
        public bool IsSnappable => false;
        public SceneObject Transform => Object;
        public void MoveTowardsZone(Vector3 position) { }
    }

    sealed record Offer(int? Price, bool CanPay, bool CanPayPart = false) : IForSale;

    /// <summary>
    /// A component, unlike Offer, so that it belongs to a scene object that can be switched off.
    /// </summary>
    sealed class Row : Component, IForSale
    {
        public int? Price => 80;
        public bool CanPay => false;
    }

    /// <summary>Seconds of standing, moving and standing again in a zone that wants one second.</summary>
    [Theory]
    [InlineData(false, 0.6f, 0.6f, true)]
    [InlineData(false, 0.3f, 0.5f, false)]
    [InlineData(true, 0.6f, 0.6f, false)]
    [InlineData(true, 0.6f, 1.1f, true)]
    public void Moving_pauses_a_zone_and_starts_a_buy_zone_anew(bool isBuyZone, float firstSeconds, float secondSeconds, bool isReady)
    {
        // A plain Zone adds up the times of standing: 0.6 + 0.6 is enough for its second, 0.3 +
        // 0.5 is not. A DropZone begins again at zero after a step, so 0.6 is too short the second
        // time and 1.1 is enough.
        var (zone, visitor) = isBuyZone ? AddZoneWithVisitor<DropZone>() : AddZoneWithVisitor<Zone>();
        int completed = 0;
        zone.onZoneWaitComplete.Add(() => completed++);
        World.Run(firstSeconds);
        visitor.IsMoving = true;
        World.Run(0.2f);
        visitor.IsMoving = false;
        World.Run(secondSeconds);
        Assert.Equal((isReady, isReady ? 1 : 0), (zone.IsReady, completed));
        // Switching a zone off has to clear its progress, or it would be ready or half done when
        // shown again.
        zone.Object.Active = false;
        Assert.Equal((false, false, 0f), (zone.isReady, zone.isEntered, zone.timer));
    }

    [Fact]
    public void Whoever_reads_a_window_does_not_wait_for_another_one_meanwhile()
    {
        var (zone, _) = AddZoneWithVisitor<WaitZone>();
        // A registered closer counts as an open window. The delegate is kept in a variable so that
        // the same one can be removed again.
        Func<bool> close = static () => true;
        Ui.AddCloser(close);
        World.AssertStays(() => !zone.IsReady, 1.5f);
        Ui.RemoveCloser(close);
        // Allows for the whole second of waiting and a little more.
        World.WaitUntil(() => zone.IsReady, 1.2f);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_is_busy_neither_pays_nor_gets_a_window(bool isBuyZone)
    {
        var (zone, visitor) = isBuyZone ? AddZoneWithVisitor<DropZone>() : AddZoneWithVisitor<WaitZone>();
        visitor.IsBusy = true;
        // 1.5 seconds is longer than the wait, so a zone that ignored the flag would be ready by
        // then.
        World.AssertStays(() => !zone.IsReady, 1.5f);
        visitor.IsBusy = false;
        World.WaitUntil(() => zone.IsReady, 1.2f);
    }

    /// <summary>He may have been put there, or the zone appeared around him.</summary>
    [Fact]
    public void A_window_opens_for_nobody_before_he_has_made_a_step()
    {
        // An offer needs a step from the visitor first; a door, with isOffer off, opens without
        // one.
        var (zone, visitor) = AddZoneWithVisitor<WaitZone>(isWalkingIn: false, isOffer: true);
        World.AssertStays(() => !zone.IsReady, 2);
        visitor.IsMoving = true;
        World.Run(0.1f);
        // He has to stand still again, since a zone makes no progress while he moves.
        visitor.IsMoving = false;
        World.WaitUntil(() => zone.IsReady, 1.2f);
    }

    /// <summary>A door that was closed may open to whoever knocks again.</summary>
    [Theory, InlineData(false, 1), InlineData(true, 2)]
    public void A_window_opens_once_for_whoever_only_turns_round_before_it(bool isDoor, int openings)
    {
        var (zone, visitor) = AddZoneWithVisitor<WaitZone>(isOffer: !isDoor);
        int opened = 0;
        zone.onZoneWaitComplete.Add(() => opened++);
        // Long enough for the first opening. After the step, an offer stays shut for a visitor who
        // has not left, while a door completes its wait a second time.
        World.Run(1.5f);
        visitor.IsMoving = true;
        World.Run(0.2f);
        visitor.IsMoving = false;
        World.Run(1.5f);
        Assert.Equal(openings, opened);
    }

    /// <summary>The house may have been bought a moment ago, by somebody who stands before it.</summary>
    [Fact]
    public void A_door_lets_in_whoever_stands_there_before_it_opens()
    {
        var (zone, _) = AddZoneWithVisitor<WaitZone>(isWalkingIn: false);
        World.WaitUntil(() => zone.IsReady, 2);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_part_of_a_zone_opens_to_its_own_size_whatever_closed_it(bool isOfBuilding)
    {
        var zone = Scenes.Create("Zone").Add<Zone>();
        // A scale other than 1 shows whether opening goes back to the part's own size.
        var part = Scenes.Create("Part", zone.Object, made => made.LocalScale = new(2));
        // The first pause lets the closing of 0.3 seconds finish. The second cuts into it, when
        // the part may be at some size in between, which must not be taken for its own.
        foreach (float pause in new[] { 1, 0.1f })
        {
            if (isOfBuilding) ItemAnimation.HideObjects(hasRandomDelay: true, 0.3f, null, [part]);
            else zone.TweenZoneClosed(part, 0.3f);
            World.Run(pause);
            if (isOfBuilding) ItemAnimation.ShowObjects(hasRandomDelay: true, 0.3f, null, OpenerMethod.ScaleUpDown, null, null, [part]);
            else zone.TweenZoneOpen(part, 0.3f);
            World.Run(1); // longer than it takes to open
            Assert.Equal((true, new Vector3(2)), (part.Active, part.LocalScale));
        }
    }

    [Fact]
    public void A_sign_names_the_cheapest_of_all_things_that_are_left()
    {
        // An offer without a price is passed over. Removing the 80 and then the 900 leaves only
        // that one, and the sign goes blank.
        var sign = AddSign(new(null, CanPay: false), new(900, CanPay: false), new(80, CanPay: true));
        AssertShows("$80");
        sign.offers.RemoveAt(2);
        AssertShows("$900");
        sign.offers.RemoveAt(1);
        AssertShows("");

        // Waits up to half a second, because the sign does not change its text at the moment the
        // list changes.
        void AssertShows(string price) => World.WaitUntil(() => sign.sign.Price.Text == price, 0.5f, $"{price} instead of {sign.sign.Price.Text}");
    }

    [Fact]
    public void A_sign_does_not_name_what_belongs_to_a_room_that_is_still_closed()
    {
        var sign = AddSign(new Offer(900, CanPay: false));
        var closed = Scenes.Create("Row", null, made => made.Add<Row>());
        sign.offers.Add(closed);
        // The cheaper row is in the list all along, but it counts only while its object is active.
        closed.Object.Active = false;
        World.WaitUntil(() => sign.sign.Price.Text == "$900", 0.5f);
        closed.Object.Active = true;
        World.WaitUntil(() => sign.sign.Price.Text == "$80", 0.5f);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_sign_pulses_while_something_can_be_paid(bool canPay)
    {
        var sign = AddSign(new Offer(80, canPay));
        World.Run(0.5f); // until it has looked
        var before = sign.sign.Plate.PlateColour;
        // Pulsing is seen as a change of the plate's colour; without a payable offer it must stay
        // the same for the whole half second.
        Assert.Equal(canPay, World.RunUntil(() => sign.sign.Plate.PlateColour != before, 0.5f));
    }

    [Fact]
    public void A_sign_that_takes_a_part_of_its_price_looks_unlike_one_at_which_nothing_can_be_had()
    {
        // Neither offer can be paid in full, so CanPayPart alone must make the difference in
        // colour.
        var (open, closed) = (AddSign(new Offer(80, CanPay: false, CanPayPart: true)), AddSign(new Offer(80, CanPay: false)));
        World.Run(0.5f); // until they have looked
        Assert.NotEqual(closed.sign.Plate.PlateColour, open.sign.Plate.PlateColour);
    }

    static PriceSign AddSign(params Offer[] offers)
    {
        var host = Scenes.Create("Sign");
        return host.Add<PriceSign>(it =>
        {
            // The zone and the sign share one host, and both are set before the first look at the
            // offers.
            it.zone = host.Add<Zone>();
            it.sign = ZoneSignBuilder.Build(host, 2, 2, null, hasPrice: true);
            it.offers = [.. offers];
        });
    }

    (Zone, Visitor) AddZoneWithVisitor<T>(bool isWalkingIn = true, bool isOffer = false) where T : Zone, new()
    {
        // The trigger reaches one unit to each side of the origin, where the visitor is made too,
        // so he is inside from the first moment.
        var host = Scenes.Create("Zone", null, made => made.Add<BoxCollider>(box =>
        {
            box.Size = new(2);
            box.IsTrigger = true;
        })).Object;
        Zone zone = host.Add<T>();
        zone.actionStartDuration = 1;
        zone.isOffer = isOffer;
        var visitor = Scenes.Create("Visitor", null, made =>
        {
            made.Add<PhysicsBody>();
            made.Add<SphereCollider>();
            made.Add<Visitor>();
        }).Find<Visitor>()!;
        // For the first 0.05 seconds he passes for somebody walking in, or for somebody who was
        // simply put there. Afterwards he stands in either case, and the wait can begin.
        visitor.IsMoving = isWalkingIn;
        World.Run(0.05f);
        visitor.IsMoving = false;
        return (zone, visitor);
    }
}
