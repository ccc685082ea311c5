using PlovikStudio.Managers;
using PlovikStudio.UIElements;
using Quenvar.Game;

namespace Quenvar.Tests;

/// <summary>Files that can't be read or written: nothing of the player's is lost, and he hears of it.</summary>
public sealed class FileNoticeTests : GameRun
{
    const string RightSettings = """{ "savePassword": "sesame" }""";

    [Fact]
    public void An_encrypted_game_is_not_touched_until_its_password_is_there()
    {
        Start(RightSettings);
        WalkTheFirstStep();
        Restart(RightSettings);
        var before = ReadSaves();
        Assert.NotEmpty(before);
        foreach (string settings in new[] { """{ "savePassword": "open" }""", "{}", """{ "savePassword": "sesame",, }""" })
        {
            Restart(settings);
            World.Run(3);
            Assert.True(Scenes.FindByName("Locked"));
            Assert.Equal(before, ReadSaves());
        }
        Restart(RightSettings);
        WalkTheFirstStep();
        Assert.False(PersistManager.Instance.IsFirstOpen);
    }

    [Fact]
    public void A_player_whose_game_cannot_be_saved_hears_it_once()
    {
        Start();
        WalkTheFirstStep();
        var popup = Scenes.FindFirst<FileNotices>()!.failingSaves;
        SaveStore.FailNextWrite();
        PersistManager.Instance.SaveDataInstantly(); // the second try succeeds
        World.Run(1);
        Assert.Equal(Popup.State.Hidden, popup.state);

        string blocked = Path.Combine(Folders.Saves, "PersistData.tmp");
        Directory.CreateDirectory(blocked);
        World.Expect("Saving \"PersistData\": UnauthorizedAccessException");
        for (int i = 0; i < 2; i++)
        {
            PersistManager.Instance.SaveDataInstantly();
            World.Run(1);
            Assert.Equal(i == 0, popup.state == Popup.State.Showing);
            popup.Hide();
            World.Run(1);
        }
        Directory.Delete(blocked);
    }

    static Dictionary<string, string> ReadSaves() =>
        Directory.GetFiles(Folders.Saves).ToDictionary(path => Path.GetFileName(path), path => Convert.ToHexString(File.ReadAllBytes(path)));
}
