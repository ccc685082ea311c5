/*
 * Checks that DataSaveManager gathers one value from each subscribed saver and lets it find that
 * value again under its key.
 */
namespace Quenvar.Tests;

public sealed class DataSaveManagerTests : WorldWithWallet
{
    [Fact]
    public void What_savers_leave_behind_with_a_scene_is_handed_back_to_them()
    {
        int asked = 0;
        Saver[] savers = [new("a", () => ++asked), new("b", () => 5), new("bad", () => throw new InvalidOperationException()), new("late", () => 7)];
        // The first saver subscribes twice; were it asked twice, it would get 2 back.
        foreach (var saver in savers.Append(savers[0])) saver.Subscribe();
        DataSaveManager.Instance.SaveWholeData();
        DataSaveManager.Instance.LoadDataForSubscribers();
        // What was gathered before "bad" threw is kept, while "late", next in line, gets nothing.
        Assert.Equal([1, 5, null, null], savers.Select(saver => saver.Restored));
    }

    sealed class Saver(string key, Func<object?> value) : ISaver
    {
        public object? Restored;

        public KeyValuePair<string, object?> SaveQuitData() => new(key, value());
        public void LoadQuitData() => Restored = DataSaveManager.Instance.savingObjects.GetValueOrDefault(key);
        public void Subscribe() => DataSaveManager.Instance.Subscribe(this);
        public void UnSubscribe() => DataSaveManager.Instance.UnSubscribe(this);
    }
}
