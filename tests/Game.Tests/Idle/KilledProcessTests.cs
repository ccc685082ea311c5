using System.Diagnostics;

namespace Quenvar.Tests;

/// <summary>Kills a real process again and again while it earns, buys and saves, and looks at what it left.</summary>
public sealed class KilledProcessTests : SaveWorld
{
    const int Kills = 5, FirstMoney = 1_000_000, Price = 7;
    const string Rail = "band";

    /// <summary>The program to be killed. It says how many diamonds are on the disk for sure.</summary>
    internal static void EarnUntilKilled(string folder)
    {
        using var world = new HeadlessWorld(folder: folder);
        SaveStore.TryClaim();
        SaveStore.WritesInBackground = true;
        var wallet = EconomyWorld.Open();
        if (!IdleInventory.persistentBuildings.TryGetValue(Rail, out var rail))
        {
            IdleInventory.persistentBuildings[Rail] = rail = new(true, false, Buildings.SecondRail);
            IdleInventory.EarnMoney(FirstMoney);
        }
        for (int i = 0; i < 10_000; i++)
        {
            IdleInventory.EarnMoney(1, Currencies.Diamond);
            rail.cost.paidAmount += IdleInventory.SpendMoney(Price);
            wallet.CacheBuildingPersistData();
            if (i % 4 != 0) continue;
            SaveStore.WaitForDisk();
            Console.WriteLine($"saved {IdleInventory.TotalDiamond} ");
        }
    }

    [Fact]
    public void A_killed_process_leaves_a_valid_state()
    {
        var warnings = new List<string>();
        Log.OnLine += Note;
        var random = new Random(1);
        for (int kill = 0; kill < Kills; kill++)
        {
            int saved = RunAndKill(random.Next(60));
            Restart();
            // What takes its place together is finished by whoever has the folder next.
            Assert.True(SaveStore.TryClaim());
            SaveClaim.Release();
            EconomyWorld.Open();
            Assert.Empty(warnings);
            Assert.InRange(IdleInventory.TotalDiamond, saved, int.MaxValue);
            int missing = FirstMoney - IdleInventory.TotalMoney;
            Assert.InRange(IdleInventory.persistentBuildings[Rail].cost.paidAmount, missing, missing + (kill + 1) * Price);
        }
        Log.OnLine -= Note;

        void Note(LogLine line) => warnings.Add(line.Text);
    }

    /// <summary>Lets it save at least once and then live for some milliseconds more.</summary>
    static int RunAndKill(int milliseconds)
    {
        var start = new ProcessStartInfo("dotnet", ["exec", typeof(KilledProcessTests).Assembly.Location, Folders.Data])
            { RedirectStandardOutput = true };
        using var process = Process.Start(start)!;
        string heard = "";
        while (process.StandardOutput.ReadLine() is { } line && !(heard = line).StartsWith("saved")) { }
        Thread.Sleep(milliseconds);
        process.Kill();
        heard += "\n" + process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return heard.Split('\n').Where(line => line.StartsWith("saved") && line.EndsWith(' ')).Max(line => int.Parse(line[6..]));
    }
}
