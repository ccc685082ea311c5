/*
 * Create makes the root, then the body, then the rides, and last one holder for each business
 * below the body. The body owns what the businesses share: model, collider, movement, skins and
 * the places for loads. A holder gets its own brain and hands from the Business, but its brain is
 * given the one common ride system. AddBrain, AddStack and AddHands are the helpers for filling a
 * holder. The rides come after the body because they hang on its model and extend its load places,
 * and before the holders because the brains refer to them.
 */
using Quenvar.Art.Carpet;

namespace Quenvar.SceneBuilders;

/// <summary>
/// Builds the player: one body with a model, and on it a holder with a brain for each business. Zones react to every
/// collider, so only the body and the reach of the hands carry one.
/// </summary>
static class PlayerBuilder
{
    /// <summary>
    /// Used for the idle stack and for the hands alike, so a change here alters the reach of both.
    /// </summary>
    const float ArmLength = 0.55f;

    /// <summary>
    /// One model serves both hands: AddGloves shows its mesh twice, each time following another
    /// bone.
    /// </summary>
    static readonly BoneModel Glove = new(shape => shape.Paint(0xFF5A7A).Blob(0.17f, 0.17f, 0.17f).At(0, 0.06f, 0)
        .Paint(Palette.White).Blob(0.15f, 0.06f, 0.15f));

    /// <summary>The player's brain that can ride, which is only done in the laundry. Only to be asked for once the managers are there.</summary>
    public static LaundryPlayerBrain LaundryBrain => BusinessBuilder.Shared.GetPlayerBrain<LaundryPlayerBrain>(SceneType.Laundry);

    /// <summary>
    /// The returned handler keeps its holders in the order of Businesses.All. The character itself
    /// isn't returned; other builders find it by searching the children.
    /// </summary>
    public static PlayerHandler Create() => Scenes.Create("Player", parent: null, root =>
    {
        var character = Scenes.Create("Body", root, AddBody);
        var rides = AddRides(character);
        return root.Add<PlayerHandler>(made => made.players = [.. Businesses.All.Select(business => AddHolder(business, character, rides))]);
    });

    /// <summary>
    /// The business picks the type of brain, but gets it back as a plain PlayerBrain, which is
    /// enough for AddHolder to set the rides.
    /// </summary>
    public static PlayerBrain AddBrain<T>(SceneObject holder) where T : PlayerBrain, new() =>
        holder.Add<T>(brain =>
        {
            brain.characterItem = Characters.Player;
            brain.trails = FootstepPuffs.Add(brain);
        });

    /// <summary>
    /// Pairs the holder's DummyPlayer with the type of its business, so that the handler can tell
    /// the holders apart.
    /// </summary>
    static PlayerContainer AddHolder(Business business, PlayerCharacter character, CharacterRideableSystem rides)
    {
        // The holder hangs below the body, so brain and hands go wherever the body is moved.
        var player = Scenes.Create($"{business.Type}Player", character.Object, made =>
        {
            // Each brain gets the same ride system, since there is only one model to put on a
            // ride.
            business.AddBrain(made).characterRideableSystem = rides;
            var player = made.Add<DummyPlayer>();
            business.AddHands(made, character);
            return player;
        });
        return new(player, business.Type);
    }

    /// <summary>
    /// Takes the same two arguments that AddHolder passes to a business's AddHands.
    /// </summary>
    public static void AddLaundryStack(SceneObject holder, PlayerCharacter character) =>
        AddStack<LaundryIdleStack>(holder, character, Characters.LaundryPieces);

    /// <summary>Adds what the player carries in one business.</summary>
    public static T AddStack<T>(SceneObject holder, PlayerCharacter character, List<Currency> kinds)
        where T : PlayerIdleStack, new() =>
        Scenes.Create("Stack", holder, made =>
        {
            // The collider is made before the stack, which keeps a reference to it. The reach and
            // the stack share one object.
            var reach = PeopleProps.AddReach(made, ArmLength);
            var sound = made.Add<SoundSource>(it => it.Clip = SoundTable.FindSound("Pop"));
            return made.Add<T>(stack =>
            {
                stack.collectibleCurrencies = kinds;
                stack.playerCharacter = character;
                stack.col = reach;
                stack.stackSound = sound;
                // What is carried gets an object of its own below the stack. Its sway needs both
                // the stack and the figure, so the figure has to be built before any hands are
                // added.
                stack.rootTransform = Scenes.Create("Load", made, load => load.Add<LoadSway>(it =>
                {
                    it.stack = stack;
                    it.figure = character.characterSwitcher.figure;
                })).Object;
                stack.maxMarker = StorageProps.AddMaxSign(made);
                // Nothing is carried yet, so the sign starts hidden.
                stack.maxMarker.Active = false;
            });
        });

    /// <summary>Adds the hands with which the player carries where his partners aren't storages.</summary>
    public static void AddHands<T>(SceneObject holder, List<Currency> kinds, Action<T>? setFields = null) where T : Stacker, new() =>
        Scenes.Create("Hands", holder, made =>
        {
            var reach = PeopleProps.AddReach(made, ArmLength);
            var sound = made.Add<SoundSource>(it => it.Clip = SoundTable.FindSound("Pop"));
            made.Add<PersistDataContainer>(it => it.characterItem = Characters.Player);
            made.Add<T>(stack =>
            {
                stack.collectibleCurrencies = kinds;
                stack.trigger = reach;
                stack.audioSource = sound;
                stack.rootTransform = Scenes.Create("Load", made);
                stack.maxMarker = StorageProps.AddMaxSign(made);
                // Runs last, so a caller can replace any of the fields set above, such as the
                // marker or the sound.
                setFields?.Invoke(stack);
            });
        });

    /// <summary>
    /// Builds from the inside out: the figure first, then the skins and load places that refer to
    /// it, and last the character that gathers them. AddRides later reads the model, the skins and
    /// the load places from that character, so they must be set here.
    /// </summary>
    static PlayerCharacter AddBody(SceneObject body)
    {
        body.Tag = PlayerCharacter.BodyTag;
        body.Add<PlayerPositionSaver>();
        var model = Scenes.Create("Model", body);
        var figure = Figure.BuildBelow(model, Townspeople.MainCharacter);
        figure.Object.Add<PlayerAnimatorController>();
        body.Add<PhysicsBody>();
        AddMovement(body);
        // With a height of 1.8 and its centre at 0.9, the capsule goes from 0 to 1.8, so it stands
        // on the body's origin.
        var collider = body.Add<CapsuleCollider>(it =>
        {
            it.Centre = new(0, 0.9f, 0);
            it.Radius = 0.3f;
            it.Height = 1.8f;
        });
        var skins = AddSkins(model, figure);
        Scenes.Create("Magnet", body, made => made.Add<CurrencyMagnet>(magnet => magnet.playerItem2 = Characters.Player));
        var loadRoots = AddLoadRoots(body, figure);
        return body.Add<PlayerCharacter>(character =>
        {
            character.characterItem = Characters.Player;
            character.characterModel = model;
            character.characterSwitcher = skins;
            character.collider = collider;
            character.stackerRootController = loadRoots;
        });
    }

    /// <summary>Adds what moves the player: he is steered, or finds the way alone.</summary>
    static void AddMovement(SceneObject body)
    {
        // Agent and movement both start switched off, so the player stays where he is until other
        // code enables them.
        var agent = body.Add<GroundAgent>(it =>
        {
            it.StaysInSight = it.PushesOthers = true;
            it.Enabled = false;
            it.Acceleration = 1000; // as when he is steered
            it.TurnDegreesPerSecond = 0; // his own rotator does that
        });
        body.Add<PlayerMovement>(it =>
        {
            it.agent = agent;
            it.Enabled = false;
        });
    }

    /// <summary>Adds what the player can turn into, and wear.</summary>
    static CharacterSwitcher AddSkins(SceneObject model, Figure figure)
    {
        // Sits on the model, below the player's root, where ManagersScene looks for it to give it
        // to the inventory.
        var clothes = model.Add<ClothSwitcher>(it => it.figure = figure);
        return model.Add<CharacterSwitcher>(it =>
        {
            it.figure = figure;
            it.clothSwitcher = clothes;
            it.gloveModel = AddGloves(figure);
            it.fairyWingController = figure.Object.Add<FairyWingController>(wings =>
            {
                wings.characterItem = Characters.Player;
                wings.animator = figure.ClipPlayer;
                // The wings' controller is there from the start but does nothing until it is
                // switched on.
                wings.Enabled = false;
            });
            // Goes through the whole enum, so a newly added skin gets an entry without a change
            // here. Default is left out, and the speed boost follows from whether the skin's row
            // has a carpet.
            foreach (var skin in Enum.GetValues<SkinTypes>())
                if (skin != SkinTypes.Default) it.characterPropsList.Add(new(skin, hasSpeedBoost: PlayerSkins.RowOf(skin).HasCarpet));
        });
    }

    /// <summary>Adds what says where the player holds what he carries: in the carpet shop on his cart. Rides and bare hands come later.</summary>
    static StackerRootController AddLoadRoots(SceneObject body, Figure figure) => body.Add<StackerRootController>(it =>
    {
        it.mainStackRoot = Scenes.Create("Load", figure.Hands);
        // Placed below the figure's parent, beside the figure and not in its hands, so a load on
        // the cart doesn't swing with the arms.
        var cart = figure.Object.Parent!.AddEmpty("Cart", new(0, CarpetCartBuilder.DeckHeight, 0));
        it.rootContainers = [MakeLoadRoots(SceneType.Carpet, new RewardedRootContainer(RideableRewardedType.None, cart))];
    });

    /// <summary>
    /// Files the places under a business and, within it, under the main character's skin. The ride
    /// then tells the places of one business apart.
    /// </summary>
    static SceneRootContainer MakeLoadRoots(SceneType business, params RewardedRootContainer[] roots) =>
        new(business, new SkinRootContainer(SkinTypes.MainCharacter, roots));

    /// <summary>Adds what the player can ride. It hangs below his model and rises with it; his load stands on the ride meanwhile.</summary>
    static CharacterRideableSystem AddRides(PlayerCharacter character)
    {
        var model = character.characterModel!;
        // The entry for no ride comes first and is the hands. Each ride adds one more, which makes
        // four: hands, hoverboard, broom and carpet.
        var roots = new List<RewardedRootContainer> { new(RideableRewardedType.None, character.characterSwitcher.figure.Hands) };
        var loadRoots = character.stackerRootController;
        var system = model.Add<CharacterRideableSystem>(made =>
        {
            Add(RewardOfferType.Hoverboard, RideableRewardedType.Hoverboard, Icons.Hoverboard);
            Add(RewardOfferType.Broom, RideableRewardedType.Broom, Icons.Broom);
            Add(RewardOfferType.FlyingCarpet, RideableRewardedType.Carpet, Icons.FlyingCarpet);

            // Does two things for a ride: it adds a load place to the list above, and it enters
            // the ride under its offer. An offer used twice would replace the earlier ride but
            // leave both load places in the list.
            void Add(RewardOfferType offer, RideableRewardedType kind, Picture icon)
            {
                var ride = Rides.Of(kind);
                roots.Add(new(kind, model.AddEmpty("Ride load", ride.LoadPlace)));
                made.rideables[offer] = new()
                {
                    prop = Rides.Put(model, ride), icon = icon, moveY = true, offset = ride.LiftHeight, rideableRewardedType = kind,
                    loadRoots = loadRoots,
                };
            }
        });
        // Has to wait until the rides have filled the list, because the list is copied here and
        // later additions would be missed. The laundry goes in front and the carpet shop's entry
        // from AddLoadRoots is kept behind it.
        loadRoots.rootContainers = [MakeLoadRoots(SceneType.Laundry, [.. roots]), .. loadRoots.rootContainers];
        return system;
    }

    /// <summary>
    /// Starts inactive, and the character switcher holds the object so that it can be shown later.
    /// </summary>
    static SceneObject AddGloves(Figure figure) => Scenes.CreateInactive("Gloves", figure.Object, gloves =>
    {
        foreach (var hand in new[] { Bone.LeftHand, Bone.RightHand })
        {
            var view = gloves.Add<MeshView>();
            // The bone is passed as a number, so the values of Bone must match the order of bones
            // in the figure.
            view.Follow(figure, (int)hand);
            view.Mesh = Glove.Mesh;
        }
    });
}
