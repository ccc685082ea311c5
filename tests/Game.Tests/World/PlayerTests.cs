using PlovikStudio.ArcadeIdleSystem.Characters;

namespace Quenvar.Tests;

/// <summary>The player's body in the laundry.</summary>
public sealed class PlayerTests() : BusinessRun(SceneType.Laundry)
{
    static PlayerMovement Player => PlayerMovement.Current;

    static CharacterAnimatorController Body => PlayerCharacter.Current.CharacterSwitcher.CharacterAnimatorController!;

    [Fact]
    public void The_player_looks_ahead_is_faster_with_what_he_learns_and_wears_and_comes_back_to_where_he_was()
    {
        Enter();
        Assert.True(SceneController.Instance.PlayerBrain.trails!.Active);
        float usual = Walk(1);
        Assert.Equal(usual, Walk(-1), 0.1f);
        Assert.True(IdleInventory.UpgradeCharacterLevel(Characters.Player, 0, CharacterLevelUpgradeType.MovementSpeed, isFree: true));
        float learnt = Walk(1);
        Assert.True(learnt > usual * 1.03f, $"{learnt} after {usual}");

        Walk(1);
        var left = Player.Position;
        InventoryController.Instance.SetBonus(new() { extraMovementSpeed = 50 }, isOn: true);
        Visit(SceneType.SceneSelection, SceneType.Laundry);
        WaitForDoors();
        Assert.InRange(Vector3.Distance(left, Player.Position), 0, 0.1f);
        Assert.Equal(learnt * 1.5f, Walk(-1), 0.15f);
    }

    [Fact]
    public void Arms_are_held_out_as_long_as_there_is_something_in_them_to_be_seen()
    {
        Start();
        LaundryRemoteConfig.OnRemoteConfigReady += (_, _) => LaundryRemoteConfig.Current.hasPlayerTrails = false;
        Arrive();
        Assert.False(SceneController.Instance.PlayerBrain.trails!.Active);
        var hands = (IdleStack)SceneController.Instance.PlayerBrain.Stacker!;
        Assert.False(Body.GetCarrying());
        hands.AddOneItem(Pool.Take(Pieces.DirtyCloth), isAnimated: false, beyondCapacity: false);
        Assert.True(Body.GetCarrying());
        Visit(SceneType.SceneSelection);
        Assert.False(Body.GetCarrying());
        Visit(SceneType.Laundry);
        Assert.Equal((true, true), (hands.IsHolding, Body.GetCarrying()));
        hands.Clear();
        Assert.False(Body.GetCarrying());
    }

    [Fact]
    public void Wings_beat_faster_on_the_way_and_with_what_their_owner_learns()
    {
        Enter();
        var clothes = PlayerCharacter.Current.CharacterSwitcher;
        clothes.ConvertCharacter(SkinTypes.Fairy);
        float resting = ReadSpeed();
        World.Stick = new(1, 0);
        float flying = ReadSpeed();
        World.Stick = default;
        Assert.True(IdleInventory.UpgradeCharacterLevel(Characters.Player, 0, CharacterLevelUpgradeType.MovementSpeed, isFree: true));
        float learnt = ReadSpeed();
        Assert.True(resting < learnt && learnt < flying, $"{resting}, {learnt}, {flying}");

        float ReadSpeed()
        {
            World.Run(0.5f);
            return clothes.fairyWingController!.animator.GetFloat(Figure.WingSpeed);
        }
    }

    /// <summary>Metres that the player gets to one side in half a second.</summary>
    float Walk(float direction)
    {
        var begun = Player.Position;
        World.Stick = new(direction, 0);
        World.Run(0.5f);
        World.Stick = default;
        Assert.Equal(direction, Player.Object.Forward.X, 0.01f);
        Assert.Equal(1, Body.GetAnimFloat(CharacterAnimatorController.Magnitude), 0.1f);
        float metres = Vector3.Distance(begun, Player.Position);
        World.Run(0.5f); // until he stands
        Assert.Equal(0, Body.GetAnimFloat(CharacterAnimatorController.Magnitude), 0.1f);
        return metres;
    }
}
