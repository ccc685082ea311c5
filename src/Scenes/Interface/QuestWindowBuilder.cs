/*
 * Create adds the quest screen and fills the first of its columns with two sections, the quests of
 * the day and the quest chain. AddSection lays out each section, whose rows, texts and buttons are
 * built once and handed as references to a controller that the tracker keeps. AddRow and
 * AddDailyRow differ in what stands at the end of a row and share SetFields for the rest. Handlers
 * are attached only once the component that they call exists, so the order of building matters.
 */
namespace Quenvar.SceneBuilders;

/// <summary>Builds the window of the quests: those of the day with their common reward, and the chain below.</summary>
static class QuestWindowBuilder
{
    const float Width = 1000, Height = 1700, WideHeight = 1060, Gap = 16, SlimRowHeight = 118, RowHeight = 186, RowWidth = 850, ListWidth = 912;
    const int DailyRowCount = 3, ChainRowCount = 4;

    /// <summary>Cover of quests whose reward has been claimed.</summary>
    static readonly BoxLook ClaimedCover = new(Style.Paper.WithOpacity(0.55f)) { Radius = Style.CardRadius };

    /// <summary>Builds the window and the button that opens it, and gives both to the tracker.</summary>
    public static QuestController Create(ButtonCorners corners, QuestTracker tracker)
    {
        var (fader, sheet) = Windows.AddScreen("Quests", "QUESTS", Style.Red, Width, Height);
        sheet.Sheet.Rect.AnchoredPosition = new(0, -78);
        var columns = Windows.AddColumns(sheet.Body.Object, fader.Object, sheet, new(Width, Height), WideHeight, Gap);
        var column = columns.first.Object;
        tracker.dailyQuestController = AddDailyQuests(column);
        tracker.normalQuestController = AddQuestChain(column);
        // The split is made at the section of the chain, so both sections must already stand in
        // the column.
        columns.SplitAt(tracker.normalQuestController.Object);
        var controller = fader.Object.Add<QuestController>(it => it.panelFader = fader);
        // A press should run the controller's ClosePanel alone, so the fader's own Close comes off
        // first; with both attached, one press would run the two of them.
        sheet.Close.onClick.Remove(fader.Close);
        sheet.Close.onClick.Add(controller.ClosePanel);
        var tile = HudButtonBuilder.Add(corners, ButtonType.Quest, Icons.Checklist, "QUESTS");
        tile.Control.onClick.Add(controller.OpenPanel);
        tracker.questionMarkGo = tile.Badge.Ground.Object;
        return controller;
    }

    static DailyQuestController AddDailyQuests(SceneObject column) => AddSection(column, "Today", section =>
    {
        var heading = Labels.AddHeading(section, "TODAY", " ");
        heading.Line.Width = ListWidth;
        heading.Time.Ground.Place(Anchor.Right, -220, 0, 440, 56);
        var prize = Elements.AddCard(section, 0xFFF3C4, Style.Yellow.Top).Named("Prize");
        prize.Rect.Size = new(ListWidth, 138);
        var icon = Elements.AddIcon(prize.Object, picture: null).Place(Anchor.Left, 84, 3, 112, 112);
        var amount = Elements.AddText(prize.Object, "", Style.Heading.Sized(48), TextAlignment.Left).Place(Anchor.Left, 260, 3, 210, 70);
        Elements.AddText(prize.Object, "for any two of these", Style.Body.In(Style.SoftInk), TextAlignment.Left).Place(Anchor.Left, 480, 3, 310, 60);
        var claim = Buttons.AddLabelled(prize.Object, Style.Green, "CLAIM", size: 44);
        claim.Ground.Place(Anchor.Right, -138, 3, 236, 108);
        // Lies over the claim button, because it is added later and is larger: 264 by 124 against
        // 236 by 108, about nearly the same middle. Taking the pointer keeps presses from reaching
        // the button beneath.
        var claimed = Elements.AddBox(prize.Object, new BoxLook(0xFFF3C4), "Claimed").Place(Anchor.Right, -138, 2, 264, 124);
        claimed.TakesPointer = true;
        Elements.AddText(claimed.Object, $"{Symbols.Check}", new TextStyle(84, Style.Green.Bottom)).Fill();
        var button = claim.Control.Named("ClaimDay").Object.Add<AnimatedButton>(it => it.freezePosition = true);
        // The list is filled at once, so AddDailyRow runs three times. A lazy query would build
        // new rows on each walk, and the handlers below would go onto other rows than the
        // controller holds.
        List<QuestUI> rows = [.. Enumerable.Range(0, DailyRowCount).Select(_ => AddDailyRow(section))];
        var done = AddDoneText(section, "You have done them all!");
        var today = section.Add<DailyQuestController>(it =>
        {
            it.timer = heading.Time.Text;
            it.questUis = rows;
            it.claimUI = claimed.Object;
            it.allQuestsDoneGo = done;
            it.rewardAndTimer = [prize.Object, heading.Time.Ground.Object];
            it.rewardImage = icon;
            it.rewardValue = amount;
            it.claimButton = button;
        });
        foreach (var row in rows) row.onClaimButtonTapped.Add(today.IncreaseValue);
        claim.Control.onClick.Add(today.ClaimValue);
        return today;
    });

    /// <summary>
    /// The chain has no timer and no common prize; each of its rows has a claim button of its own,
    /// wired in AddRow.
    /// </summary>
    static NormalQuestController AddQuestChain(SceneObject column) => AddSection(column, "Chain", section =>
    {
        Labels.AddHeading(section, "YOUR BUSINESS").Line.Width = ListWidth;
        List<QuestUI> rows = [.. Enumerable.Range(0, ChainRowCount).Select(_ => AddRow(section))];
        var done = AddDoneText(section, "All done! The town is proud of you.");
        return section.Add<NormalQuestController>(it =>
        {
            it.questUis = rows;
            it.allQuestsDoneGo = done;
        });
    });

    /// <summary>
    /// Creates an object under the column, stacks its children at a fixed width with a height that
    /// follows them, then lets fill add them and passes on the component that fill returns.
    /// </summary>
    static T AddSection<T>(SceneObject column, string name, Func<SceneObject, T> fill) where T : Component => Scenes.Create(name, column, section =>
    {
        var rows = section.Add<UiColumn>(it =>
        {
            it.Spacing = Gap;
            it.Alignment = Anchor.Top;
        });
        rows.Rect.Width = ListWidth;
        rows.Rect.FitsHeight = true;
        return fill(section);
    });

    /// <summary>
    /// Adds a row of the chain. Its end holds two things in one place, a well with the reward and a
    /// claim button, handed over apart as progressGo and claimRewardGo so that one can stand in for
    /// the other.
    /// </summary>
    static QuestUI AddRow(SceneObject section)
    {
        var parts = ListEntries.AddRow(section, picture: null, title: "", height: RowHeight);
        parts.Card.Rect.Width = RowWidth;
        var tick = Labels.AddTick(parts.Plate.Object).Ground.Place(Anchor.TopRight, -10, -10, 58, 58);
        var well = Elements.AddWell(parts.End.Object).Fill(0, 10, 0, 10);
        var reward = Elements.AddLabel(well.Object, "", Icons.Money, Style.Heading.Sized(42));
        reward.Row.Fill(10, 0, 10);
        var claim = Buttons.AddLabelled(parts.End.Object, Style.Green, "CLAIM", Icons.Money, 40);
        claim.Ground.Fill();
        var row = parts.Card.Object.Add<QuestUI>(it =>
        {
            SetFields(it, parts, tick.Object);
            it.rewardIcon = reward.Icon;
            it.rewardValue = reward.Text;
            it.progressGo = well.Object;
            it.claimRewardGo = claim.Ground.Object;
            it.claimButton = claim.Control;
            it.claimIcon = claim.Icon;
            it.claimValue = claim.Text;
        });
        claim.Control.Named("ClaimQuest").onClick.Add(row.ClaimReward);
        return row;
    }

    /// <summary>
    /// Adds a row of the day, which has neither a reward nor a claim button; its narrow end holds
    /// only the tick. The veil joins the card after the other parts, so it covers them.
    /// </summary>
    static DailyQuestUI AddDailyRow(SceneObject section)
    {
        var parts = ListEntries.AddRow(section, picture: null, title: "", height: SlimRowHeight, endWidth: 110);
        parts.Card.Rect.Width = ListWidth;
        var tick = Elements.AddText(parts.End.Object, $"{Symbols.Check}", new TextStyle(70, Style.Green.Bottom)).Fill();
        var veil = Elements.AddBox(parts.Card.Object, ClaimedCover, "Claimed").Fill();
        return parts.Card.Object.Add<DailyQuestUI>(it =>
        {
            SetFields(it, parts, tick.Object);
            it.claimedUI = veil.Object;
        });
    }

    /// <summary>Hands the row's parts to its component. The number counts, so it stands apart from the goal.</summary>
    static void SetFields(QuestUI row, RowParts parts, SceneObject tick)
    {
        var gauge = Gauges.AddBar(parts.Foot.Object, Style.Yellow, "", 48);
        gauge.Ground.Fill();
        // The card must have a box, since Value throws if there is none.
        var look = parts.Card.Box!.Value;
        row.row = parts.Card.Rect;
        row.icon = parts.Icon;
        row.fillImage = gauge.Fill;
        row.bg = parts.Card;
        row.description = parts.Title;
        row.value = gauge.Text;
        row.valueStatic = Elements.AddText(gauge.Ground.Object, "", new(gauge.Text.TypeSize, gauge.Text.Look), TextAlignment.Left);
        // The number ends at the middle of the bar and the goal begins there, so going from 9 to
        // 10 doesn't push the goal aside.
        SetHalf(row.value, 0, 0.5f);
        SetHalf(row.valueStatic, 0.5f, 1);
        row.value.Alignment = TextAlignment.Right;
        row.tick = tick;
        row.disableSprite = look;
        // A copy of the usual look, so radius and border width stay the same when a row changes
        // between the two.
        row.enableSprite = look with { Top = 0xF1FFDF, Bottom = 0xF1FFDF, Edge = Style.Green.Top };
    }

    /// <summary>
    /// Fill comes first, since it would otherwise undo the anchors. From 0.5 to 1 gives the right
    /// half of the parent, whatever its width.
    /// </summary>
    static void SetHalf(UiText text, float from, float to)
    {
        text.Fill();
        text.Rect.AnchorMin = new(from, 0);
        text.Rect.AnchorMax = new(to, 1);
    }

    /// <summary>
    /// Adds a line that starts switched off. Width and Active are set on the parent of the small
    /// print's row, so that the whole entry goes, not just its text.
    /// </summary>
    static SceneObject AddDoneText(SceneObject section, string text)
    {
        var line = Labels.AddSmallPrint(section, text).Row.Object.Parent!;
        line.Find<UiRect>()!.Width = ListWidth;
        line.Active = false;
        return line;
    }
}
