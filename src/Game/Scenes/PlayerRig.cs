using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Characters;
using PlovikStudio.Managers.Scene;
using Quenvar.Art;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>
/// Builds the player: what moves over the ground, below it a holder with a brain for each scene that can be entered, and the one body that
/// goes from holder to holder.
/// </summary>
static class PlayerRig
{
    const float ArmLength = 0.55f;

    static readonly Piece Glove = new(clay => clay.Paint(0xFF5A7A).Blob(0.17f, 0.17f, 0.17f).At(0, 0.06f, 0).Paint(0xFFFFFF).Blob(0.15f, 0.06f, 0.15f));

    public static PlayerHandler Create()
    {
        PlayerHandler? handler = null;
        Scenes.Create("Player", build: root =>
        {
            var movement = Scenes.Create("Movement", root, made =>
            {
                var agent = made.Add<NavAgent>(it => it.Enabled = false);
                made.Add<PlayerMovement>(it => (it.agent, it.Enabled) = (agent, false));
                made.Add<PlayerPositionSaver>(it => it.defaultScenePositions = [new(SceneType.Laundry, LaundryPlan.Start), new(SceneType.SceneSelection, default)]);
            });
            PlayerCharacter? body = null;
            Scenes.Create("Body", movement, made => body = AddBody(made));
            handler = root.Add<PlayerHandler>(made => made.players =
            [
                Holder<LaundryPlayerBrain>(movement, SceneType.Laundry, holder => AddLaundryStack(holder, body!)),
                Holder<CarpetPlayerBrain>(movement, SceneType.Carpet),
                Holder<CarwashPlayerBrain>(movement, SceneType.Carwash),
                Holder<MapPlayerBrain>(movement, SceneType.SceneSelection),
            ]);
        });
        return handler!;
    }

    static PlayerContainer Holder<T>(SceneObject movement, SceneType sceneType, Action<SceneObject>? addStack = null) where T : PlayerBrain, new()
    {
        DummyPlayer? player = null;
        Scenes.Create(typeof(T).Name, movement, made =>
        {
            made.Add<T>(brain => brain.characterItem = Characters.You);
            player = made.Add<DummyPlayer>();
            addStack?.Invoke(made);
        });
        return new(player!, sceneType);
    }

    static void AddLaundryStack(SceneObject holder, PlayerCharacter body) => Scenes.Create("Stack", holder, made =>
    {
        var reach = made.Add<CapsuleCollider>(it => (it.Center, it.Radius, it.Height, it.IsTrigger) = (new(0, 0.9f, 0), ArmLength, 1.8f, true));
        var sound = made.Add<SoundSource>(it => it.Clip = SoundTable.FindSound("Pop"));
        made.Add<LaundryIdleStack>(stack =>
        {
            stack.collectibleCurrencies = [Currencies.DirtyCloth, Currencies.CleanCloth];
            (stack.playerCharacter, stack.col, stack.stackSound) = (body, reach, sound);
            stack.rootTransform = Scenes.Create("Load", made);
            stack.maxMarker = StorageProps.MaxSign(made);
            stack.maxMarker.Active = false;
        });
    });

    static PlayerCharacter AddBody(SceneObject body)
    {
        var model = Scenes.Create("Model", body);
        var figure = Figure.Below(model, Cast.MainCharacter);
        figure.Object.Add<PlayerAnimatorController>();
        body.Add<Body>();
        var collider = body.Add<CapsuleCollider>(it => (it.Center, it.Radius, it.Height) = (new(0, 0.9f, 0), 0.3f, 1.8f));
        var switcher = body.Add<CharacterSwitcher>(it =>
        {
            (it.figure, it.gloveModel) = (figure, AddGloves(figure));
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
            (character.characterItem, character.characterModel) = (Characters.You, model);
            (character.characterSwitcher, character.collider, character.stackerRootController) = (switcher, collider, load);
        });
    }

    static SceneObject AddGloves(Figure figure) => Scenes.CreateInactive("Gloves", figure.Object, gloves =>
    {
        foreach (var hand in new[] { Bone.LeftHand, Bone.RightHand })
        {
            var view = gloves.Add<MeshView>();
            view.Follow(figure, (int)hand);
            view.Mesh = Glove.Mesh;
        }
    });
}
