/*
 * Checks that the money on a pile reaches the wallet exactly once, however collecting it ends.
 * AddPile makes a pile, AddNotes lays notes on it, TakeLastItem begins a collect, and End breaks
 * it off in one of the ways in Ending. Money may lie on the pile, be in the air, be held by
 * DataSaveManager after SaveWholeData, or be in the wallet, and the tests compare the sums as it
 * moves between these. Reopen ends the game, which pays what is still lying about.
 */
using PlovikStudio.ArcadeIdleSystem.Utils;

namespace Quenvar.Tests;

public sealed class MoneyPileTests : WorldWithStorages
{
    const int NoteCount = 100, NoteValue = 5, AllMoney = NoteCount * NoteValue;

    /// <summary>
    /// SceneLeftAtOnce and SceneLeft end alike; they differ in how long the collect has run before,
    /// 0.1 or 0.7 seconds. WalkedAway does nothing to the pile.
    /// </summary>
    public enum Ending { WalkedAway, PileHidden, PileDestroyed, SceneLeftAtOnce, SceneLeft, Quit }

    [Theory]
    [InlineData(Ending.WalkedAway)]
    [InlineData(Ending.PileHidden)]
    [InlineData(Ending.PileDestroyed)]
    [InlineData(Ending.SceneLeftAtOnce)]
    [InlineData(Ending.SceneLeft)]
    [InlineData(Ending.Quit)]
    public void Every_note_is_paid_once_however_a_collect_ends(Ending ending)
    {
        var pile = AddPile();
        AddNotes(pile, NoteCount);
        pile.TakeLastItem();
        bool isLate = ending != Ending.SceneLeftAtOnce;
        World.Run(isLate ? 0.7f : 0.1f);
        int paid = IdleInventory.TotalMoney;
        // Less than all 500 proves that the collect is really broken off midway. After 0.1 seconds
        // it may not have paid anything yet.
        Assert.InRange(paid, isLate ? 1 : 0, AllMoney - 1);
        AddNotes(pile, 1); // comes while the rest is still in the air
        End(ending, pile);
        // The late note isn't part of the collect. It is paid, making 505, only when its pile is
        // gone for good; otherwise it stays there and the wallet gets 500.
        bool paysLastNote = ending is Ending.PileDestroyed or Ending.Quit;
        int expected = paysLastNote ? AllMoney + NoteValue : AllMoney;
        // Notes in the air must be credited as soon as the collect is broken off. After walking
        // away they just fly on, so that case is checked later.
        if (ending != Ending.WalkedAway) Assert.Equal(expected, Wallet.state.currencyTotals[Currencies.Money]); // at once
        if (ending == Ending.Quit) return;
        World.RunUntilPaid();
        Assert.Equal((expected, paysLastNote ? 0 : NoteValue), (IdleInventory.TotalMoney, pile.totalMoneyInside));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Money_that_was_left_lying_waits_for_the_player_or_is_paid_at_the_end(bool comesBack)
    {
        var pile = AddPile();
        AddNotes(pile, 200);
        // At most 60 notes lie there, yet the pile keeps the full 1000, so some of them stand for
        // more than NoteValue.
        Assert.Equal((60, 200 * NoteValue), (pile.items.Count, pile.totalMoneyInside));
        DataSaveManager.Instance.SaveWholeData();
        pile.TakeLastItem(); // he still stands there while the doors close
        AddNotes(pile, 1);
        Scenes.Destroy(pile.Object);
        // The 1000 went to the saved data, so the destroyed pile owes only the note that came
        // afterwards.
        Assert.Equal(NoteValue, IdleInventory.TotalMoney);
        if (comesBack)
        {
            pile = AddPile();
            DataSaveManager.Instance.LoadDataForSubscribers();
            Assert.Equal((60, 200 * NoteValue), (pile.items.Count, pile.totalMoneyInside));
        }
        Reopen();
        // Whether the 1000 lies on a new pile or still in the saved data, the end pays it once:
        // 1000 + 5.
        Assert.Equal(201 * NoteValue, IdleInventory.TotalMoney);
    }

    /// <summary>More than there is room for, so that each note that lies there stands for an odd part of it.</summary>
    [Fact]
    public void A_heap_of_money_is_paid_to_the_last_coin()
    {
        var pile = AddPile();
        AddNotes(pile, 201);
        pile.TakeLastItem();
        World.RunUntilPaid();
        // 1005 on 60 notes would be 16.75 each, so equal whole parts can't add up to it.
        Assert.Equal(201 * NoteValue, IdleInventory.TotalMoney);
    }

    [Fact]
    public void Money_that_comes_while_the_player_arrives_lies_there_with_the_rest()
    {
        var pile = AddPile();
        AddNotes(pile, 10);
        DataSaveManager.Instance.SaveWholeData();
        Scenes.Destroy(pile.Object);
        pile = AddPile();
        AddNotes(pile, 1);
        DataSaveManager.Instance.LoadDataForSubscribers();
        // Loading has to add the 50 to the 5 that lie there already, not replace them.
        Assert.Equal(11 * NoteValue, pile.totalMoneyInside);
    }

    [Fact]
    public void Money_that_is_left_lying_twice_is_paid_once()
    {
        AddNotes(AddPile(), NoteCount);
        // The second save must replace the first, or 1000 would be paid.
        for (int visit = 0; visit < 2; visit++) DataSaveManager.Instance.SaveWholeData();
        Reopen();
        Assert.Equal(AllMoney, IdleInventory.TotalMoney);
    }

    [Theory]
    [InlineData(Ending.PileHidden)]
    [InlineData(Ending.SceneLeft)]
    [InlineData(Ending.Quit)]
    public void Collecting_again_while_notes_still_fly_loses_none_of_them(Ending ending)
    {
        var pile = AddPile();
        AddNotes(pile, 30);
        pile.TakeLastItem();
        World.Run(1); // until all have left the pile
        AddNotes(pile, 1);
        pile.TakeLastItem();
        // Some of the first 30 notes are still in the air when the second collect begins.
        Assert.InRange(IdleInventory.TotalMoney, 1, 30 * NoteValue - 1);
        End(ending, pile);
        Assert.Equal(31 * NoteValue, IdleInventory.TotalMoney);
    }

    [Fact]
    public void Money_on_a_pile_that_is_switched_off_is_paid_at_the_end()
    {
        var pile = AddPile();
        AddNotes(pile, NoteCount);
        pile.Object.Active = false;
        // Count includes the pile though it is switched off and nothing has been paid yet.
        Assert.Equal(AllMoney, Wallet.Count().GetCurrencyAmountBy(Currencies.Money));
        Reopen();
        Assert.Equal(AllMoney, IdleInventory.TotalMoney);
    }

    [Fact]
    public void Money_that_was_left_lying_waits_in_the_business_where_it_was_earned()
    {
        // The first round leaves money in each business, the second looks for it.
        for (int visit = 0; visit < 2; visit++)
            foreach (var business in Businesses.All)
            {
                var root = BusinessBuilder.Create(business);
                var pile = Scenes.Create("Pile", root, made => made.Add<CurrencyStorage>(it => it.currencies = [Currencies.Money]));
                World.Step();
                DataSaveManager.Instance.LoadDataForSubscribers();
                // Each business gets its own number of notes, so a mix-up would show: the second
                // one has 2 notes, which is 0 on the first visit and 10 on the next.
                int notes = Array.IndexOf(Businesses.All, business) + 1;
                Assert.Equal(visit * notes * NoteValue, pile.totalMoneyInside);
                if (visit == 0) AddNotes(pile, notes);
                DataSaveManager.Instance.SaveWholeData();
                Scenes.DestroyNow(root);
            }
    }

    [Fact]
    public void A_desk_that_is_switched_off_while_paying_still_pays_all()
    {
        var pile = AddPile();
        // The routine lays the notes over time, and the pile goes away four steps later; notes
        // that it hasn't laid by then have to be paid as well.
        pile.StartRoutine(pile.GenerateItems(Pieces.MoneyNote, pile.Object, 10, ProduceMethod.JumpOut, FlightSeconds, NoteValue));
        World.Step(4);
        Scenes.Destroy(pile.Object);
        World.Step();
        Assert.Equal(10 * NoteValue, IdleInventory.TotalMoney);
    }

    [Theory]
    [InlineData(8)]
    [InlineData(17)]
    [InlineData(100)]
    [InlineData(135)]
    public void Every_note_can_be_seen_alone_or_in_a_bundle(int notes)
    {
        var pile = Scenes.Create("Pile", null, made =>
        {
            var look = MoneyPileBuilder.Build(made);
            return made.Add<CurrencyStorage>(it =>
            {
                it.slots = look.Slots;
                it.currencies = [Currencies.Money];
                it.modelLayerContainer = new()
                {
                    littleLayers = look.Little, mediumLayers = look.Medium, bigLayers = look.Big, hugeLayers = look.Huge,
                };
            });
        });
        AddNotes(pile, notes);
        var bundles = pile.modelLayerContainer;
        // Bundles hide the single notes that they stand for, at 9, 45 and 135 notes each. 17 notes
        // may thus show as one little bundle and 8 single ones.
        Assert.Equal(notes, pile.items.Count(note => IsSeen(note.model!))
            + 9 * bundles.littleLayers.Count(IsSeen) + 45 * bundles.mediumLayers.Count(IsSeen) + 135 * bundles.bigLayers.Count(IsSeen));

        static bool IsSeen(MeshView view) => view.Enabled && view.Object.IsActiveInScene;
    }

    void End(Ending ending, CurrencyStorage pile)
    {
        switch (ending)
        {
            case Ending.PileHidden:
                pile.Object.Active = false;
                break;
            case Ending.PileDestroyed:
                Scenes.Destroy(pile.Object);
                World.Step();
                break;
            case Ending.SceneLeft or Ending.SceneLeftAtOnce:
                // The pile itself stays; handing its money to the saved data is what leaving a
                // scene means here.
                DataSaveManager.Instance.SaveWholeData();
                break;
            case Ending.Quit:
                Reopen();
                break;
        }
    }

    CurrencyStorage AddPile()
    {
        var canvas = Scenes.Create("Canvas").Add<UiCanvas>();
        var pile = AddStorage<CurrencyStorage>(0, slots: 4, setFields: it =>
        {
            it.currencies = [Currencies.Money];
            it.canvas = canvas;
            it.coinText = canvas.Object;
            it.moneyUI = new("Note", made => made.Add<UiImage>());
        });
        // Lets the pile start before a test lays notes on it or loads saved ones.
        World.Step();
        return pile;
    }

    static void AddNotes(CurrencyStorage pile, int notes)
    {
        for (int i = 0; i < notes; i++)
        {
            var note = Pool.Take(Pieces.MoneyNote);
            // Set before the note is handed over, as the pile adds it to totalMoneyInside.
            note.value = NoteValue;
            pile.AddItemInstantly(note);
        }
    }
}
