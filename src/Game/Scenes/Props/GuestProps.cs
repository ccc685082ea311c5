/*
 * Holds templates for two guests, a star and a super worker, each built by its own method from the
 * parts in PeopleProps. Both methods put the figure on before the stack, which needs a place to
 * carry things, and make what the brain refers to before the brain itself. The star's method
 * returns the Character, the super worker's returns the brain.
 */
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Characters;
using Quenvar.Art;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>How those are made who come to the laundry for a while.</summary>
static class GuestProps
{
    public static readonly Template<Character> Vip = new("Star", MakeVip);

    public static readonly Template<AISuperWorkerBrain> SuperWorker = new("Super worker", MakeSuperWorker);

    /// <summary>
    /// Static fields are set in the order they stand, so this is still null while Vip is created;
    /// MakeVip may run only after that.
    /// </summary>
    static readonly Outfit[] Stars = [Guests.Maverick, Guests.Starlet, Guests.Headliner];

    static Character MakeVip(SceneObject star)
    {
        star.Add<NavAgent>();
        var anchor = PeopleProps.AddLooks(star, Stars, figure => figure.Object.Add<CustomerAnimatorController>());
        PeopleProps.AddStack<PickyCustomerStacker>(star, anchor, stack =>
        {
            stack.collectibleCurrencies = [Currencies.DirtyCloth, Currencies.CleanCloth];
            stack.spawnItem = Pieces.DirtyCloth;
            stack.mainItemIcon = Currencies.CleanCloth.icon;
        });
        var count = PeopleProps.AddBubble(star);
        var offer = Scenes.Create("Offer", star);
        var zone = OfferWindows.Add(offer, new("vip", "vip", "STAR", "A star needs clean clothes!", "", Icons.Shirt));
        // The zone is built first and then hidden with its parent; the brain keeps hold of it.
        offer.Active = false;
        star.Add<LaundryVipCustomerBrain>(brain =>
        {
            brain.customerCount = count;
            brain.rewardPopupZone = zone;
        });
        return PeopleProps.AddCharacter(star, Characters.Vip, AIBrainType.VipCustomer);
    }

    static AISuperWorkerBrain MakeSuperWorker(SceneObject worker)
    {
        // Unlike the star's agent, this one starts disabled.
        worker.Add<NavAgent>(agent => agent.Enabled = false);
        PeopleProps.AddCharacter(worker, Characters.SuperWorker, AIBrainType.SuperWorker);
        var figure = Figure.Below(worker, Guests.SuperWorker);
        figure.Object.Add<WorkerAnimationController>();
        PeopleProps.AddStack<SuperWorkerStacker>(worker, figure.Hands, stack => stack.collectibleCurrencies = [Currencies.DirtyCloth, Currencies.CleanCloth]);
        return worker.Add<AISuperWorkerBrain>(brain => brain.sleepingParticle = Snore.Build(figure.Sign));
    }
}
