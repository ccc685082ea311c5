/*
 * Checks how pooled pieces are measured and reset, how scene state is saved and handed back, and
 * when a building counts as bought. The template Note feeds the pool, and Saver stands in for a
 * scene object that saves a value and notes what it gets back. The tests talk to the game's shared
 * managers directly, so the order of calls within a test matters.
 */
namespace Quenvar.Tests;

public sealed class PieceTests : EconomyWorld
{
    /// <summary>
    /// The box of 1 × 0.5 × 2 at scale 2 gives the item size of (2, 1, 4) that the test expects.
    /// </summary>
    static readonly Template<ResourceItem> Note = new("note", place =>
    {
        place.LocalScale = new(2);
        place.Add<MeshView>(view => view.Mesh = new Shape(1).Box(1, 0.5f, 2).Build());
        return place.Add<ResourceItem>(note =>
        {
            note.currency = Currencies.Money;
            note.isEconomyCurrency = true;
        });
    });

    [Fact]
    public void A_piece_starts_anew_when_taken_but_not_when_shown_again()
    {
        // With a parent shrunk to nothing and turned by 90 degrees, a size measured in world space
        // would come out as zero or with its sides swapped.
        var pile = Scenes.Create("pile", build: place =>
        {
            place.LocalScale = Vector3.Zero;
            place.LocalEulerAngles = new(0, 90, 0);
        });
        var note = Pool.Take(Note, pile);
        Assert.True(Vector3.Distance(new(2, 1, 4), note.itemSize) < 0.01f, $"{note.itemSize}");
        note.value = 50;
        note.isVip = true;
        note.Object.LocalPosition = Vector3.UnitY;
        pile.Active = false;
        pile.Active = true;
        Assert.Equal((50, true, Vector3.UnitY), (note.value, note.isVip, note.Object.LocalPosition));

        // Spoils the scale too, so that the second take has to restore the template's 2 along with
        // the value and the VIP mark.
        note.Object.LocalScale = Vector3.Zero;
        Pool.Return(note);
        Assert.Same(note, Pool.Take(Note, pile));
        Assert.Equal((3, false, new Vector3(2)), (note.value, note.isVip, note.Object.LocalScale));
    }

    sealed class Saver(string key, Func<object?> value) : ISaver
    {
        public object? Restored;

        public KeyValuePair<string, object?> SaveQuitData() => new(key, value());
        /// <summary>
        /// Reads the shared dictionary, so a key that was not saved gives null.
        /// </summary>
        public void LoadQuitData() => Restored = DataSaveManager.Instance.savingObjects.GetValueOrDefault(key);
        public void Subscribe() => DataSaveManager.Instance.Subscribe(this);
        public void UnSubscribe() => DataSaveManager.Instance.UnSubscribe(this);
    }

    [Fact]
    public void What_a_scene_leaves_behind_is_handed_back()
    {
        int asked = 0;
        Saver[] savers = [new("a", () => ++asked), new("b", () => 5), new("bad", () => throw new InvalidOperationException()), new("late", () => 7)];
        // The first saver subscribes twice but must be asked once: a second call would make its
        // value 2.
        foreach (var saver in savers.Append(savers[0])) saver.Subscribe();
        DataSaveManager.Instance.SaveWholeData();
        DataSaveManager.Instance.LoadDataForSubscribers();
        // "bad" throws while saving and "late" comes after it, so both get null, while the two
        // before them keep their values.
        Assert.Equal([1, 5, null, null], savers.Select(saver => saver.Restored));
    }

    [Fact]
    public void A_building_is_known_as_bought_by_its_record_or_by_what_was_noted()
    {
        Scenes.Create("GameManager", build: place => place.Add<GameManager>());
        ActivityTracker.Current.ResolveDependencies();
        ActivityTracker.Current.Save("building_band_unlocked", true);
        Assert.True(BuildingUniqueKeyConnection.IsBuildingUnlocked("band"));
        // A record outweighs the note: this one makes the answer false although the note still
        // says true. With neither, as for "unknown", the answer is false too.
        PlovikStudio.ArcadeIdleSystem.Configs.IdleInventory.persistentBuildings["band"] = new(true, false, Buildings.Rail3);
        Assert.False(BuildingUniqueKeyConnection.IsBuildingUnlocked("band"));
        Assert.False(BuildingUniqueKeyConnection.IsBuildingUnlocked("unknown"));
    }
}
