/*
 * Steers the player through a running laundry with a simulated stick and checks how his position,
 * speed, animation and load respond. A test begins with Enter, or with Start and Arrive where
 * something has to be set up in between, and then reads the player and his animator through
 * GameManager. Walk measures speed as distance in a fixed time, so that two walks can be compared,
 * and FillHands gives him something to carry.
 */
using PlovikStudio.ArcadeIdleSystem.Characters;

namespace Quenvar.Tests;

/// <summary>The player's body in the laundry.</summary>
public sealed class PlayerTests() : BusinessRun(SceneType.Laundry)
{
    static PlayerMovement Player => GameManager.Instance.playerMovement;

    /// <summary>
    /// Looked up again at each read, so a test that has visited another scene asks the animator in
    /// use now, not one it remembered.
    /// </summary>
    static CharacterAnimatorController Body => GameManager.Instance.playerCharacter.CharacterSwitcher.CharacterAnimatorController!;

    [Theory, InlineData(1), InlineData(-1)]
    public void The_player_looks_where_he_walks(float direction)
    {
        Enter();
        World.Stick = new(direction, 0);
        World.Run(0.5f);
        Assert.Equal(direction, Player.Object.Forward.X, 0.01f);
        Assert.Equal(1, Body.GetAnimFloat(CharacterAnimatorController.Magnitude), 0.1f);
        World.Stick = default;
        World.WaitUntil(() => Body.GetAnimFloat(CharacterAnimatorController.Magnitude) < 0.1f, 0.5f);
    }

    [Fact]
    public void The_player_is_faster_with_what_he_learns()
    {
        Enter();
        float usual = Walk(1);
        Assert.True(IdleInventory.UpgradeCharacterLevel(Characters.Player, 0, CharacterLevelUpgradeType.MovementSpeed, isFree: true));
        // The gain has to be at least 3 percent and at most half. Walking back keeps him on ground
        // that the first walk has covered.
        Assert.InRange(Walk(-1), usual * 1.03f, usual * 1.5f);
    }

    [Fact]
    public void The_player_is_faster_in_good_shoes_also_after_a_visit_elsewhere()
    {
        Enter();
        float usual = Walk(1);
        InventoryController.Instance.SetBonus(new() { extraMovementSpeed = 50 }, isOn: true);
        Visit(SceneType.SceneSelection, SceneType.Laundry);
        WaitForDoors();
        // A bonus of 50 counts as 50 percent: 2 metres would become 3, with 0.15 to spare either
        // way.
        Assert.Equal(usual * 1.5f, Walk(-1), 0.15f);
    }

    [Fact]
    public void The_player_comes_back_to_where_he_was()
    {
        Enter();
        Walk(1);
        var left = Player.Position;
        Visit(SceneType.SceneSelection, SceneType.Laundry);
        Assert.InRange(Vector3.Distance(left, Player.Position), 0, 0.1f);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_player_leaves_trails_unless_the_configuration_wants_none(bool hasTrails)
    {
        Start();
        // Registered between Start and Arrive, so that the handler is in place before the laundry
        // opens and its trails are set up.
        LaundryRemoteConfig.OnRemoteConfigReady += (_, _) => LaundryRemoteConfig.Current.hasPlayerTrails = hasTrails;
        Arrive();
        Assert.Equal(hasTrails, SceneController.Instance.PlayerBrain.trails!.Active);
    }

    [Fact]
    public void Arms_are_held_out_as_long_as_there_is_something_in_them()
    {
        Enter();
        var hands = FillHands();
        Assert.True(Body.GetCarrying());
        hands.Clear();
        Assert.False(Body.GetCarrying());
    }

    [Fact]
    public void Clothes_from_the_laundry_are_not_seen_in_town_and_there_again_afterwards()
    {
        Enter();
        var hands = FillHands();
        Visit(SceneType.SceneSelection);
        Assert.False(Body.GetCarrying());
        Visit(SceneType.Laundry);
        // The stack was fetched before both visits, so this also checks that the same stack still
        // holds its cloth.
        Assert.Equal((true, true), (hands.IsHolding, Body.GetCarrying()));
    }

    [Fact]
    public void Wings_beat_faster_on_the_way_and_with_what_their_owner_learns()
    {
        Enter();
        var clothes = GameManager.Instance.playerCharacter.CharacterSwitcher;
        clothes.ConvertCharacter(SkinTypes.Fairy);
        float resting = ReadSpeed();
        World.Stick = new(1, 0);
        float flying = ReadSpeed();
        // The stick is released before the upgrade, so the next reading is taken at rest and
        // differs from the first one only by what was learnt.
        World.Stick = default;
        Assert.True(IdleInventory.UpgradeCharacterLevel(Characters.Player, 0, CharacterLevelUpgradeType.MovementSpeed, isFree: true));
        float learnt = ReadSpeed();
        Assert.True(resting < learnt && learnt < flying, $"{resting}, {learnt}, {flying}");

        float ReadSpeed()
        {
            World.Run(0.5f); // until the wings have followed
            return clothes.fairyWingController!.animator.GetFloat(Figure.WingSpeed);
        }
    }

    [Fact]
    public void No_zone_pulls_a_player_who_walks()
    {
        Enter();
        World.Stick = new(1, 0);
        World.Run(0.2f);
        var place = Player.Position;
        Player.MoveTowardsZone(place - Vector3.UnitX);
        // No frame runs between reading the place and this check, so a difference could only come
        // from MoveTowardsZone. The stick is still held, which is what must keep the pull away.
        Assert.Equal(place, Player.Position);
    }

    [Fact]
    public void Whoever_buys_what_comes_up_where_he_stands_is_led_aside()
    {
        Enter();
        var building = Scenes.FindAll<Building>().Find(static it => !it.IsUnlocked && it.dropZone && it.moveCharacterOnUnlock)!;
        // With no requirements left, SetAvailable can put the building on offer without buying
        // others first.
        building.requireBuildings.Clear();
        building.SetAvailable();
        IdleInventory.EarnMoney(100_000);
        building.moveCharacterOnUnlock!.Position += Vector3.UnitX; // from the middle of the zone
        WalkUntil(building.dropZone!.Position, () => building.IsUnlocked, 20);
        World.WaitUntil(() => Vector3.Distance(Player.Position.Flat(), building.moveCharacterOnUnlock!.Position.Flat()) < 0.1f, 1);
    }

    static IdleStack FillHands()
    {
        var hands = (IdleStack)SceneController.Instance.PlayerBrain.Stacker!;
        // Arms that were already out would make the later checks pass without the cloth.
        Assert.False(Body.GetCarrying());
        hands.AddOneItem(Pool.Take(Pieces.DirtyCloth), isAnimated: false, beyondCapacity: false);
        return hands;
    }

    /// <summary>Metres that the player gets to one side in half a second.</summary>
    float Walk(float direction)
    {
        var begun = Player.Position;
        World.Stick = new(direction, 0);
        World.Run(0.5f);
        World.Stick = default;
        // Taken before the pause below, so the way he still makes while stopping is not counted,
        // and the next walk starts from rest.
        float metres = Vector3.Distance(begun, Player.Position);
        World.Run(0.5f); // until he stands
        return metres;
    }
}
