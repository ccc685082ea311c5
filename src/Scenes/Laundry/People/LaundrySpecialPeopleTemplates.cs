/*
 * Holds the recipes for passing guests and hired helpers: VIPs with clothes or shoes, the super
 * worker and the cashier. MakeVip serves both VIP templates and builds an offer window into the
 * person, switched off at first. The super worker and the cashier come out without the objects
 * around them, such as room controller or post, which the offer builders set during or after
 * Create. BusinessBuilder.Shared must already know the player, as the VIPs and the super worker
 * take him from it.
 */
namespace Quenvar.SceneBuilders;

/// <summary>Makes those who come to the laundry for a while.</summary>
static class LaundrySpecialPeopleTemplates
{
    /// <summary>Place and turn of a VIP's offer, seen from the VIP.</summary>
    static readonly Vector3 SignPlace = new(-1.6f, 0.05f, 0), SignAngles = new(0, 180, 0);

    const float GazeEasing = 6;

    static readonly Outfit[] VipOutfits = [SpecialPeopleOutfits.Maverick, SpecialPeopleOutfits.Starlet, SpecialPeopleOutfits.Headliner];

    /// <summary>
    /// The piece is passed apart from the currency, so a VIP's cloth has a template of its own
    /// while his stack takes ordinary dirty cloth.
    /// </summary>
    public static readonly Template<Character>
        Vip = new("Star", made => MakeVip<Character>(made, Characters.Vip, Pieces.DirtyVipCloth, Currencies.DirtyCloth, LaundryRules.PieceTakenHome)),
        ShoeVip = new("Star with shoes", made =>
        {
            made.Add<ShoeChanger>(shoes => shoes.cleanPair = Currencies.CleanShoes);
            return MakeVip<ShoeCharacter>(made, Characters.ShoeVip, Pieces.DirtyShoes, Currencies.DirtyShoes, Currencies.CleanShoes);
        });

    public static readonly Template<AISuperWorkerBrain> SuperWorker = new("Super worker", MakeSuperWorker);

    /// <summary>Makes the cashier, who still needs an offer, a place to wait and a post.</summary>
    public static readonly Template<AICashierBrain> Cashier = new("Cashier", cashier =>
    {
        cashier.Add<GroundAgent>(agent => agent.Enabled = false);
        Figure.BuildBelow(cashier, Townspeople.Cashier).Object.Add<WorkerAnimationController>();
        // The character is added directly and marked as a helper, so no AIBrainType is given as in
        // the other recipes.
        cashier.Add<Character>(it =>
        {
            it.characterItem = Characters.Cashier;
            it.characterType = CharacterType.Helper;
        });
        return cashier.Add<AICashierBrain>();
    });

    static Character MakeVip<T>(SceneObject vip, CharacterItem kind, Template<ResourceItem> piece, Currency brought, Currency awaited)
        where T : Character, new()
    {
        vip.Add<GroundAgent>();
        var hands = PeopleProps.AddChangingFigures(vip, VipOutfits, figure => figure.Object.Add<CustomerAnimatorController>());
        PeopleProps.AddStack<PickyCustomerStacker>(vip, hands, stack =>
        {
            stack.collectibleCurrencies = [brought, awaited];
            stack.spawnItem = piece;
            stack.mainItemIcon = awaited.icon;
        });
        var wishBubble = LaundryPeopleTemplates.AddWishBubble(vip);
        var offer = Scenes.Create("Offer", vip);
        var zone = RewardOfferWindows.Add(offer, new(RewardedPopupKeys.Vip, "vip", "STAR", "A star wants to be your customer!", "", Icons.Star))
            .EnlargeAmount();
        zone.changeRewardedCount = false;
        zone.AddSign(Icons.Star, SignPlace).Object.LocalEulerAngles = SignAngles;
        // The window and its sign are complete by now, and the brain below gets the zone, so the
        // offer can be shown later without building more.
        offer.Active = false;
        // The gaze sits on the object with the model selector, found upwards from the hands, so
        // the figures must be added first. Turning it leaves the VIP's own object and his offer
        // sign as they are. It starts disabled and is handed to the brain.
        var gaze = hands.FindInParents<CustomerModelSelector>()!.Object.Add<FaceTarget>(it =>
        {
            it.targetType = TargetType.Transform;
            it.player = BusinessBuilder.Shared.playerMovement;
            it.staysUpright = true;
            it.lerpSpeed = GazeEasing;
            it.Enabled = false;
        });
        vip.Add<LaundryVipCustomerBrain>(brain =>
        {
            brain.gaze = gaze;
            brain.playerCharacter = BusinessBuilder.Shared.playerCharacter;
            brain.customerCount = wishBubble;
            brain.rewardPopupZone = zone;
        });
        return PeopleProps.AddCharacter<T>(vip, kind, AIBrainType.VipCustomer);
    }

    static AISuperWorkerBrain MakeSuperWorker(SceneObject worker)
    {
        worker.Add<GroundAgent>(agent => agent.Enabled = false);
        PeopleProps.AddCharacter(worker, Characters.SuperWorker, AIBrainType.SuperWorker);
        // The back piece is left out of the figure and added below as a removable part, so that
        // the cloak can be shown by itself.
        var figure = Figure.BuildBelow(worker, SpecialPeopleOutfits.SuperWorker.Without(BodySlot.Back));
        figure.Object.Add<WorkerAnimationController>();
        var cloak = figure.Object.Add<CloakEnabler>(it =>
            it.openingObjects = [figure.AddRemovable(SpecialPeopleOutfits.SuperWorker[BodySlot.Back]!)]);
        var moments = figure.Object.Add<AnimatorTriggerer>();
        moments.trigger.Add(() => cloak.SetEnable(isShown: true));
        figure.ClipPlayer.OnEvent += name =>
        {
            // The cape appears through a chain: the clip raises CapeOn, this calls Trigger, and
            // the trigger runs SetEnable. Other clip events have no effect here.
            if (name == FigureClips.CapeOn) moments.Trigger();
        };
        PeopleProps.AddStack<SuperWorkerStacker>(worker, figure.Hands, stack => stack.collectibleCurrencies = Characters.LaundryPieces);
        return worker.Add<AISuperWorkerBrain>(brain =>
        {
            brain.sleepingParticle = Snore.AddAbove(figure.Sign);
            brain.playerLocation = BusinessBuilder.Shared.playerLocation;
        });
    }
}
