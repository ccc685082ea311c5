/*
 * Makes customers who serve themselves, with cloth or with shoes, and the slapper who wakes
 * sleepers. The cloth customer follows a spline under a road controller and carries a hidden help
 * sign, which his brain holds; the shoe customer walks by a navigation agent instead. Character,
 * looks and stack come from PeopleProps, and looks come before the stack, which hangs its load on
 * the anchor they return. The sign's tag and trigger mark a sleeper for whoever looks for that
 * tag.
 */
using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Characters;
using PlovikStudio.ArcadeIdleSystem.Items;
using Quenvar.Art;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>How those are made who wash for themselves, and who wakes them.</summary>
static class SelfServiceProps
{
    /// <summary>How near one has to come to a sleeper.</summary>
    const float SlapReach = 1.2f;

    /// <summary>
    /// Returns the road controller, so whoever makes a customer gets the part that sends him along
    /// a road.
    /// </summary>
    public static readonly Template<LaundrySelfServiceRoadController> Customer = new("Self-service customer", MakeCustomer);

    /// <summary>Needs an offer and the roads on which customers come.</summary>
    public static readonly Template<SlapperBrain> Slapper = new("Slapper", MakeSlapper);

    /// <summary>Somebody who washes pieces of one kind into another at a machine of his own.</summary>
    public static Template<ShoeSelfCustomerBrain> ShoeCustomer(Currency dirty, Currency clean) => new("Shoe customer", made =>
    {
        // The agent has to be given the speed from the customer record here, since there is no
        // road controller to hold it.
        made.Add<NavAgent>(agent => agent.Speed = Characters.Customer.movementSpeed);
        PeopleProps.AddCharacter(made, Characters.Customer, AIBrainType.ShoeSelfCustomer);
        var anchor = PeopleProps.AddLooks<CustomerAnimatorController>(made);
        PeopleProps.AddStack<ShoeSelfCustomerStacker>(made, anchor, stack =>
        {
            stack.collectibleCurrencies = [dirty, clean];
            stack.spawnItem = dirty.template;
            stack.isRandomCapacity = true;
            // The capacity counts as random, but with both bounds at 3 there is just one value to
            // choose.
            stack.minCapacity = stack.maxCapacity = 3;
        });
        return made.Add<ShoeSelfCustomerBrain>();
    });

    static LaundrySelfServiceRoadController MakeCustomer(SceneObject customer)
    {
        PeopleProps.AddCharacter(customer, Characters.Customer, AIBrainType.SelfCustomer);
        customer.Add<SplineFollower>(follower => follower.Enabled = false);
        // Hand and slap handler are made before the looks, because the animator set up with the
        // looks keeps both.
        var hand = SlapHand.Build(customer);
        var slap = customer.Add<SlapHandler>(it =>
        {
            it.slapParticle = customer.Marker("Stars", new(0, 1.6f, 0)).Add<ParticleBurst>(burst => burst.Look = Sparks.Gleam);
            it.slapAudio = customer.Add<SoundSource>(sound => sound.Clip = SoundTable.FindSound("Slap"));
        });
        var anchor = PeopleProps.AddLooks<LaundrySelfServiceCustomerAc>(customer, looks =>
        {
            looks.slapAnimator = hand;
            looks.slapHandler = slap;
        });
        PeopleProps.AddStack<CustomerStacker>(customer, anchor, stack =>
        {
            stack.collectibleCurrencies = [Currencies.DirtyCloth, Currencies.CleanCloth];
            stack.spawnItem = Pieces.DirtyCloth;
            stack.isRandomCapacity = true;
            // These bounds let the load differ from customer to customer, from 3 pieces up towards
            // 5.
            stack.minCapacity = 3;
            stack.maxCapacity = 5;
        });
        var sign = AddHelpSign(customer);
        customer.Add<LaundrySelfCustomerBrain>(brain => brain.helpUI = sign);
        return customer.Add<LaundrySelfServiceRoadController>(road =>
        {
            road.speed = Characters.Customer.movementSpeed;
            road.Enabled = false;
        });
    }

    static SceneObject AddHelpSign(SceneObject customer) => Scenes.CreateInactive("Help", customer, sign =>
    {
        // The tag is a constant of SelfServiceSlapper, so both sides keep the same word if it
        // changes.
        sign.Tag = SelfServiceSlapper.Help;
        sign.Add<SphereCollider>(it =>
        {
            it.Radius = SlapReach;
            it.IsTrigger = true;
        });
        // The snore is switched on at once but stays unseen while the sign above it is inactive,
        // so activating the sign is enough to show it.
        Snore.Build(sign.Marker("Head", new(0, Figure.SignHeight, 0))).Active = true;
    });

    static SlapperBrain MakeSlapper(SceneObject slapper)
    {
        slapper.Add<NavAgent>(agent => agent.Enabled = false);
        slapper.Add<Body>();
        slapper.Add<CapsuleCollider>(it =>
        {
            // Half the height, so that the capsule stands on the ground. It is solid, not a
            // trigger like the one on the sign.
            it.Center = new(0, 0.9f, 0);
            it.Radius = 0.3f;
            it.Height = 1.8f;
        });
        Figure.Below(slapper, Guests.Slapper).Object.Add<WorkerAnimationController>();
        slapper.Add<SlapperCharacter>(it =>
        {
            it.characterItem = Characters.Slapper;
            it.characterType = CharacterType.Helper;
        });
        return slapper.Add<SlapperBrain>();
    }
}
