namespace Quenvar.Tests;

public class LogTests
{
    [Fact]
    public void The_last_run_keeps_its_file_and_a_full_one_grows_no_more()
    {
        string folder = Directory.CreateTempSubdirectory("quenvar-").FullName, path = Path.Combine(folder, "log", "game.txt");
        Log.WriteToFile(path);
        Log.Info("first run", "its details");
        Log.WriteToFile(path);
        Log.Info("second run");
        string megabyte = new('x', 1 << 20);
        for (int i = 0; i < 6; i++) Log.Info(megabyte);

        Assert.Contains("first run", File.ReadAllText(path + ".last"));
        Assert.Contains("its details", File.ReadAllText(path + ".last"));
        string written = File.ReadAllText(path);
        Assert.Contains("second run", written);
        Assert.EndsWith("The log is full.", written.TrimEnd());
        Assert.InRange(written.Length, 4 << 20, 5 << 20);
        Directory.Delete(folder, true);
    }
}
