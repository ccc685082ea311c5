/*
 * Clears the saves with keepProtected and restarts: the game must think it is opened for the first
 * time, yet still find the number stored through SaveEditorData.
 */
namespace Quenvar.Tests;

public sealed class DebugManagerTests : GameRun
{
    [Fact]
    public void Clearing_can_spare_the_panels_own_numbers()
    {
        StartAndWalk();
        DebugManager.Instance.SaveEditorData("speed", 3);
        PersistManager.Instance.SaveDataInstantly();
        DebugManager.Instance.ClearES3Data(keepProtected: true);
        RestartAndWalk();
        Assert.True(PersistManager.Instance.IsFirstOpen);
        Assert.Equal(3, DebugManager.Instance.GetEditorData("speed", 0));
    }
}
