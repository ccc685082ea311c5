/*
 * Tests how bugs, vacuum and spray work together at the bug station. EnterWithBugs opens the room
 * with its first carpet. Some tests then let the player catch bugs with the vacuum, others call
 * OnVacuumEnd on them to skip the chase. Once the bugs are gone the carpet is sprayed and moves to
 * the output, and PreLoadCarpet brings the next.
 */
namespace Quenvar.Tests;

/// <summary>The station for carpets that are full of bugs.</summary>
public sealed class BugCarpetTests : CarpetRun
{
    [Fact]
    public void A_bug_that_was_being_sucked_up_is_gone_when_the_vacuum_is_put_back()
    {
        EnterWithBugs();
        GameManager.Instance.playerMovement.agent.PlaceAt(BugStation.Position);
        TakeMachine(CarpetCleaningMachineType.BugVacuum);
        // A locked bug is in the vacuum's grip, so the machine is put back in the middle of a
        // catch.
        World.WaitUntil(() => Scenes.FindAll<Bug>().Exists(static bug => bug.MovementLock), 20);
        TakeMachine(CarpetCleaningMachineType.None);
        Assert.Equal(BugStation.currentBugCount, Scenes.FindAll<Bug>().Count);
        // At least one must be missing from the total, which shows that the half-caught bug counts
        // as caught.
        Assert.InRange(BugStation.currentBugCount, 0, BugStation.totalBugCount - 1);
    }

    /// <summary>They are the same ones, which were caught before.</summary>
    [Fact]
    public void Bugs_of_the_next_carpet_can_be_caught_too()
    {
        EnterWithBugs();
        foreach (var bug in Scenes.FindAll<Bug>())
        {
            bug.OnVacuumStarted();
            bug.OnVacuumEnd();
        }
        BugStation.PreLoadCarpet();
        World.WaitUntil(() => BugStation.bugCarpetStates == BugCarpetStates.Buggy, 5);
        GameManager.Instance.playerMovement.agent.PlaceAt(BugStation.Position);
        TakeMachine(CarpetCleaningMachineType.BugVacuum);
        World.WaitUntil(() => BugStation.currentBugCount < BugStation.totalBugCount, 30);
    }

    [Fact]
    public void The_next_carpet_is_as_full_of_bugs_and_as_dirty_as_the_last_one()
    {
        EnterWithBugs();
        foreach (var bug in Scenes.FindAll<Bug>()) bug.OnVacuumEnd();
        // Sprays at each step, for slightly longer than configured, so that the length of the
        // steps cannot leave the carpet unfinished.
        World.Run(LaundryRemoteConfig.Current.carpetSprayDuration + 0.1f, BugStation.Spray);
        World.WaitUntil(() => BugStation.outputStorage.items.Count == 1, 5);
        BugStation.outputStorage.TakeLastItem();
        Assert.True(BugStation.inputStorage.Object.Active);
        BugStation.PreLoadCarpet();
        World.WaitUntil(() => BugStation.WantedMachine == CarpetCleaningMachineType.BugVacuum, 5);
        Assert.Equal((BugStation.totalBugCount, 0), (BugStation.currentBugCount, BugStation.currentSprayTime));
    }

    [Fact]
    public void A_carpet_without_any_bugs_can_be_sprayed_at_once()
    {
        Enter();
        // Must be set before the room opens, because its first carpet comes with it.
        LaundryRemoteConfig.Current.carpetBugCount = 0;
        CurrentScene.Unlock(Buildings.BugRoom);
        World.WaitUntil(static () => BugStation.WantedMachine == CarpetCleaningMachineType.BugSprayer, 30);
    }

    void EnterWithBugs()
    {
        Enter();
        OpenRoomWithCarpet(Buildings.BugRoom, BugStation);
    }
}
