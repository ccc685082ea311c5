/*
 * Loads nine levels in a row from three one-letter templates: first the sorted list, then random
 * ones out of all.
 */
using _Game.Scripts;
using Quenvar.Engine;

namespace Quenvar.Tests;

public sealed class LevelTests : GameRun
{
    [Fact]
    public void Levels_follow_in_order_and_then_at_random_but_never_twice_in_a_row()
    {
        Start();
        WalkTheFirstStep();
        Template<Level>[] levels = [.. "ABC".Select(name => new Template<Level>($"{name}", made => made.Add<Level>()))];
        Assets.Add(new LevelSettings { allLevelPrefabs = [.. levels], sortedLevelPrefabs = [levels[1], levels[0]] });
        var manager = Scenes.Create("Levels", build: made => made.Add<LevelManager>()).Find<LevelManager>()!;
        World.Step();
        string seen = manager.CurrentLevel!.Name;
        for (int i = 0; i < 8; i++)
        {
            manager.LoadNextLevel();
            // The last letter of seen is the level before this one.
            Assert.NotEqual(seen[^1..], manager.CurrentLevel!.Name);
            seen += manager.CurrentLevel.Name;
        }
        // The sorted list holds levels[1] and levels[0], which are B and A.
        Assert.StartsWith("BA", seen);
        Assert.Single(Scenes.FindAll<Level>());
        // After eight further loads the index, counted from 0, is 8 and the displayed one 9.
        Assert.Equal((8, 9, true), (manager.levelData.currentLevelIndex, manager.levelData.displayLevelIndex, manager.levelData.isLevelRandomly));
    }
}
