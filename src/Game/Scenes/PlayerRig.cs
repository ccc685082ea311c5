/*
 * Builds the object tree of the player and returns its PlayerHandler. Create makes the root,
 * AddBody puts movement, collider, looks and load root on one body, and Holder hangs a child with
 * a brain below that body for laundry, carpet, carwash and map. The laundry holder also gets a
 * stack, which reads the figure from the finished character, so the body has to come first.
 * Results leave the build callbacks through captured variables, which relies on Scenes.Create
 * running its callback before it returns.
 */
using _Game.Scripts;
using PlovikStudio.Managers.Scene;
using Quenvar.Art;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>
/// Builds the player: one body with a model, and on it a holder with a brain for each scene that can be entered. Only the body itself may
/// carry a collider beside the body: zones count whatever does.
/// </summary>
static class PlayerRig
{
    /// <summary>
    /// Radius of the trigger that reaches for goods. The body's own capsule has 0.3, so the reach
    /// goes 0.25 beyond it all round.
    /// </summary>
    const float ArmLength = 0.55f;

    static readonly Piece Glove = new(clay => clay.Paint(0xFF5A7A).Blob(0.17f, 0.17f, 0.17f).At(0, 0.06f, 0).Paint(0xFFFFFF).Blob(0.15f, 0.06f, 0.15f));

    public static PlayerHandler Create()
    {
        PlayerHandler? handler = null;
        Scenes.Create("Player", build: root =>
        {
            var character = Scenes.Create("Body", root, AddBody);
            var body = character.Object;
            handler = root.Add<PlayerHandler>(made => made.players =
            [
                Holder<LaundryPlayerBrain>(body, SceneType.Laundry, holder => AddLaundryStack(holder, character)),
                Holder<CarpetPlayerBrain>(body, SceneType.Carpet),
                Holder<CarwashPlayerBrain>(body, SceneType.Carwash),
                Holder<MapPlayerBrain>(body, SceneType.SceneSelection),
            ]);
        });
        return handler!;
    }

    /// <summary>
    /// Makes a child of the body, named after the type of its brain, and pairs its DummyPlayer with
    /// the scene. The optional addStack runs last, when brain and player are already on the holder.
    /// </summary>
    static PlayerContainer Holder<T>(SceneObject body, SceneType sceneType, Action<SceneObject>? addStack = null) where T : PlayerBrain, new()
    {
        DummyPlayer? player = null;
        Scenes.Create(typeof(T).Name, body, made =>
        {
            made.Add<T>(brain => brain.characterItem = Characters.You);
            player = made.Add<DummyPlayer>();
            addStack?.Invoke(made);
        });
        return new(player!, sceneType);
    }

    static void AddLaundryStack(SceneObject holder, PlayerCharacter character) => Scenes.Create("Stack", holder, made =>
    {
        var reach = made.Add<CapsuleCollider>(it =>
        {
            // Half the height, so that the capsule stands on the ground: from 0.9 - 0.9 = 0 up to
            // 1.8.
            it.Center = new(0, 0.9f, 0);
            it.Radius = ArmLength;
            it.Height = 1.8f;
            it.IsTrigger = true;
        });
        var sound = made.Add<SoundSource>(it => it.Clip = SoundTable.FindSound("Pop"));
        made.Add<LaundryIdleStack>(stack =>
        {
            stack.collectibleCurrencies = [Currencies.DirtyCloth, Currencies.CleanCloth];
            stack.playerCharacter = character;
            stack.col = reach;
            stack.stackSound = sound;
            // This load hangs below the stack, not below the hands; its sway gets both the stack
            // and the figure that carries it.
            stack.rootTransform = Scenes.Create("Load", made, load => load.Add<LoadSway>(it =>
            {
                it.stack = stack;
                it.figure = character.characterSwitcher.figure;
            })).Object;
            stack.maxMarker = StorageProps.MaxSign(made);
            stack.maxMarker.Active = false;
        });
    });

    static PlayerCharacter AddBody(SceneObject body)
    {
        body.Tag = "IdlePlayer";
        body.Add<PlayerPositionSaver>(saver => saver.defaultScenePositions = [new(SceneType.Laundry, LaundryPlan.Start)]);
        var model = Scenes.Create("Model", body);
        var figure = Figure.Below(model, Cast.MainCharacter);
        figure.Object.Add<PlayerAnimatorController>();
        body.Add<Body>();
        // The movement below gets this agent, and both start disabled, so neither acts until it is
        // enabled.
        var agent = body.Add<NavAgent>(it => it.Enabled = false);
        body.Add<PlayerMovement>(it =>
        {
            it.agent = agent;
            it.Enabled = false;
        });
        var collider = body.Add<CapsuleCollider>(it =>
        {
            it.Center = new(0, 0.9f, 0);
            it.Radius = 0.3f;
            it.Height = 1.8f;
        });
        var switcher = model.Add<CharacterSwitcher>(it =>
        {
            it.figure = figure;
            it.gloveModel = AddGloves(figure);
            // The default skin gets no entry in the list. Each other skin gets one, and Ottoman
            // alone has the speed boost.
            foreach (var skin in Enum.GetValues<SkinTypes>())
                if (skin != SkinTypes.Default) it.characterPropsList.Add(new(skin, PlayerSkins.Of(skin), hasSpeedBoost: skin == SkinTypes.Ottoman));
        });
        Scenes.Create("Magnet", body, made => made.Add<CurrencyMagnet>(magnet => magnet.playerItem2 = Characters.You));
        var load = body.Add<StackerRootController>(it =>
        {
            it.mainStackRoot = Scenes.Create("Load", figure.Hands);
            it.rootContainers = [new(SceneType.Laundry, new SkinRootContainer(SkinTypes.MainCharacter, new RewardedRootContainer(RideableRewardedType.None, figure.Hands)))];
        });
        return body.Add<PlayerCharacter>(character =>
        {
            character.characterItem = Characters.You;
            character.characterModel = model;
            character.characterSwitcher = switcher;
            character.collider = collider;
            character.stackerRootController = load;
        });
    }

    static SceneObject AddGloves(Figure figure) => Scenes.CreateInactive("Gloves", figure.Object, gloves =>
    {
        // One view for each hand, both with the same mesh, each tied to its bone by number. Their
        // parent starts inactive, so the gloves stay hidden until it is activated.
        foreach (var hand in new[] { Bone.LeftHand, Bone.RightHand })
        {
            var view = gloves.Add<MeshView>();
            view.Follow(figure, (int)hand);
            view.Mesh = Glove.Mesh;
        }
    });
}
