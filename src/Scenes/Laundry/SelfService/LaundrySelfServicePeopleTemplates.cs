namespace Quenvar.SceneBuilders;

/// <summary>Makes the people who wash for themselves, and the one who wakes them.</summary>
static class LaundrySelfServicePeopleTemplates
{
    /// <summary>Distance from which somebody can wake a sleeper.</summary>
    const float SlapReach = 1.2f;

    /// <summary>Priority of the tutorial's camera, above all cameras that only follow the player.</summary>
    const int TutorialCameraPriority = 10;

    public static readonly Template<LaundrySelfServiceRoadController> Customer = new("Self-service customer", MakeCustomer);

    /// <summary>Makes the very first customer, with a camera of his own, which the player follows until he stands at his machine.</summary>
    public static readonly Template<LaundrySelfServiceRoadController> FirstCustomer = new("First self-service customer", made =>
    {
        var customer = MakeCustomer(made);
        customer.tutorialCam = CameraBuilder.AddCamera(made);
        customer.tutorialCam.Follow = made;
        customer.tutorialCam.Priority = TutorialCameraPriority;
        customer.tutorialCam.Object.Add<CameraReleaser>();
        return customer;
    });

    /// <summary>Makes the helper who wakes people. He still needs an offer and the roads on which customers come.</summary>
    public static readonly Template<SlapperBrain> Slapper = new("Slapper", MakeSlapper);

    /// <summary>Makes somebody who washes pieces of one kind into another at a machine of his own.</summary>
    public static Template<ShoeSelfCustomerBrain> MakeShoeCustomerTemplate(Currency dirty, Currency clean) => new("Shoe customer", made =>
    {
        made.Add<GroundAgent>(agent => agent.Speed = Characters.Customer.movementSpeed);
        PeopleProps.AddCharacter(made, Characters.Customer, AIBrainType.ShoeSelfCustomer);
        var hands = PeopleProps.AddChangingFigures<CustomerAnimatorController>(made);
        PeopleProps.AddStack<ShoeSelfCustomerStacker>(made, hands, stack =>
        {
            stack.collectibleCurrencies = [dirty, clean];
            stack.spawnItem = dirty.template;
            stack.isRandomCapacity = true;
            stack.minCapacity = stack.maxCapacity = LaundryRules.ShoeSelfServiceLoad;
        });
        return made.Add<ShoeSelfCustomerBrain>();
    });

    static LaundrySelfServiceRoadController MakeCustomer(SceneObject customer)
    {
        PeopleProps.AddCharacter(customer, Characters.SelfCustomer, AIBrainType.SelfCustomer);
        customer.Add<SplineFollower>(follower => follower.Enabled = false);
        var hand = SlapHandBuilder.Build(customer);
        var slap = customer.Add<SlapHandler>(it =>
        {
            it.slapParticle = customer.AddEmpty("Stars", new(0, 1.6f, 0)).Add<ParticleEmitter>(burst => burst.Look = ParticleLooks.Gleam);
            it.slapAudio = customer.Add<SoundSource>(sound => sound.Clip = SoundTable.FindSound("Slap"));
        });
        var hands = PeopleProps.AddChangingFigures<LaundrySelfServiceCustomerAc>(customer, animator =>
        {
            animator.slapAnimator = hand;
            animator.slapHandler = slap;
        });
        PeopleProps.AddStack<CustomerStacker>(customer, hands, stack =>
        {
            stack.collectibleCurrencies = [Currencies.DirtyCloth, Currencies.CleanCloth];
            stack.spawnItem = Pieces.DirtyCloth;
            stack.isRandomCapacity = true;
            (stack.minCapacity, stack.maxCapacity) = LaundryRules.SelfServiceLoad;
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
        sign.Tag = SelfServiceSlapper.SlapTag;
        sign.Add<SphereCollider>(it =>
        {
            it.Radius = SlapReach;
            it.IsTrigger = true;
        });
        Snore.AddAbove(sign.AddEmpty("Head", new(0, Figure.SignHeight, 0))).Active = true;
    });

    static SlapperBrain MakeSlapper(SceneObject slapper)
    {
        slapper.Add<GroundAgent>(agent => agent.Enabled = false);
        slapper.Add<PhysicsBody>();
        slapper.Add<CapsuleCollider>(it =>
        {
            it.Centre = new(0, 0.9f, 0);
            it.Radius = 0.3f;
            it.Height = 1.8f;
        });
        Figure.BuildBelow(slapper, SpecialPeopleOutfits.Slapper).Object.Add<WorkerAnimationController>();
        slapper.Add<SlapperCharacter>(it =>
        {
            it.characterItem = Characters.Slapper;
            it.characterType = CharacterType.Helper;
        });
        return slapper.Add<SlapperBrain>();
    }
}
