using _Game.Scripts.BuildingSystem;

namespace Quenvar.Tests;

/// <summary>The room in the laundry that leads into the wardrobe.</summary>
public sealed class ChangingRoomTests : WardrobeRun
{
    static bool IsInWardrobe => SkinChangeController.Instance.isOpened;

    /// <summary>He is back in the changing room after each visit, which must not lead him in again.</summary>
    [Fact]
    public void The_changing_room_does_not_open_again_until_its_guest_has_left_it()
    {
        var room = StartWithChangingRoom();
        GoInside(room);
        CloseWardrobe();
        World.AssertStays(() => !IsInWardrobe, 5);
        GameManager.Instance.playerMovement.Position = room - new Vector3(0, 0, 4);
        World.Run(1); // until the room has noticed
        GoInside(room);
    }

    [Fact]
    public void The_player_can_walk_into_the_changing_room_as_soon_as_it_opens()
    {
        var room = StartWithChangingRoom();
        Assert.False(Scenes.FindFirst<DressingRoom>()!.defaultWall.Active, "A plant stands in the way.");
        WalkUntil(room, () => IsInWardrobe, 30);
    }

    [Fact]
    public void The_dummy_beside_the_changing_room_wears_what_the_player_wears()
    {
        StartWithChangingRoom();
        Wardrobe.EquipItem(WardrobeItems.Find("Singlet")!);
        AssertDummyWears("Singlet");
        RestartAndWalk();
        AssertDummyWears("Singlet");

        static void AssertDummyWears(string id) =>
            Assert.Same(Costumes.Of(id), Scenes.FindFirst<WardrobeCloner>()!.to.figure.Outfit[BodySlot.Top]);
    }

    [Fact]
    public void Where_the_configuration_has_no_changing_room_a_plant_takes_its_place()
    {
        Start();
        WaitForConfiguration();
        LaundryRemoteConfig.Current.isDressingRoomActive = false;
        WalkTheFirstStep();
        CurrentScene.Unlock(Buildings.LaundryExpansion);
        var room = Scenes.FindFirst<DressingRoom>()!;
        World.AssertStays(() => room.defaultWall.Active && !room.dressingRoomTransform.Active && !room.dressingRoomZone.Object.Active, 1);
    }

    [Fact]
    public void Whoever_leaves_from_the_changing_room_finds_no_wardrobe_in_town()
    {
        var room = StartWithChangingRoom();
        GameManager.Instance.playerMovement.Position = room;
        World.Run(0.4f); // not long enough for it to open
        Visit(SceneType.SceneSelection);
        Assert.False(IsInWardrobe);
    }

    void GoInside(Vector3 room)
    {
        WalkUntil(room, () => IsInWardrobe, 30);
        World.Run(3); // until he stands before the mirror
    }

    /// <summary>Returns where the changing room is entered.</summary>
    Vector3 StartWithChangingRoom()
    {
        StartAndWalk();
        CurrentScene.Unlock(Buildings.LaundryExpansion);
        World.Run(3); // the room opens
        return Scenes.FindFirst<DressingRoomZone>()!.Position;
    }
}
