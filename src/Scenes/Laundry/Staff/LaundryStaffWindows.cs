/*
 * Builds two windows of sale rows: one hires workers and trains them, the other trains the player.
 * Rows come from LaundryJobs, filtered by room or by kind of character, and each gets a view
 * component that SetUpRow ties to its texts and buttons. From then on the view's onReload redraws
 * the row's lock, steps and price. Shoe staff rows are appended last and handed to RoomStaffRows,
 * which hides them and keeps the sheet low until the shoe room is open.
 */
using PlovikStudio.ArcadeIdleSystem.UI;

namespace Quenvar.SceneBuilders;

/// <summary>Builds the windows in which the laundry's workers are hired and everybody is trained.</summary>
static class LaundryStaffWindows
{
    /// <param name="shoeRoom">The shoe room, which has staff of its own once it is open.</param>
    public static PopupParts AddHiringWindow(SceneObject? parent = null, Building? shoeRoom = null)
    {
        // Counts only the laundry's rows, even if there is a shoe room; RoomStaffRows sets the
        // sheet's height for the others.
        var window = SaleRowBuilder.AddWindow("Staff", "STAFF", Style.Green, CountRows(RoomType.Laundry), parent);
        window.Popup.isHr = true;
        var list = Panels.AddList(window.Sheet.Body.Object).Column.Object;
        AddStaffRows(list, RoomType.Laundry);
        // Has to follow the laundry's rows, as the shoe rows are told apart by their position in
        // the list.
        if (shoeRoom) AddShoeStaffRows(list, shoeRoom, window.Sheet.Sheet.Rect);
        return window;
    }

    public static PopupParts AddUpgradeWindow(SceneObject? parent = null)
    {
        var window = SaleRowBuilder.AddWindow("Lockers", "LOCKERS", Style.Blue, FindUpgrades(Characters.Player).Length, parent);
        AddUpgradeRows(Panels.AddList(window.Sheet.Body.Object).Column.Object, Characters.Player);
        return window;
    }

    static LaundryJob[] FindJobs(RoomType room) => Array.FindAll(LaundryJobs.All, job => job.Room == room);

    static LaundryUpgrade[] FindUpgrades(CharacterItem kind) => Array.FindAll(LaundryJobs.Upgrades, upgrade => upgrade.Kind == kind);

    /// <summary>
    /// Has to agree with AddStaffRows: one row for each job and one for each upgrade of its kind.
    /// Two jobs with 3 and 2 upgrades make (1 + 3) + (1 + 2) = 7 rows.
    /// </summary>
    static int CountRows(RoomType room) => FindJobs(room).Sum(job => 1 + FindUpgrades(job.Kind).Length);

    /// <summary>Adds rows for the workers who can be hired for a room, and for what they can learn.</summary>
    static void AddStaffRows(SceneObject list, RoomType room)
    {
        // Two passes put all hiring rows above all training rows; a single loop would mix them.
        foreach (var job in FindJobs(room)) AddHireRow(list, job);
        foreach (var job in FindJobs(room)) AddUpgradeRows(list, job.Kind);
    }

    /// <summary>Adds the rows of the shoe room's staff. The window grows with its list.</summary>
    static void AddShoeStaffRows(SceneObject list, Building room, UiRect sheet)
    {
        // Taken before the shoe rows are added, as it marks where they begin. With 7 rows before
        // and 11 after, children 7 to 10 belong to the shoe room, and the sheet's two heights are
        // those for 7 and for 11 rows.
        int earlierRowCount = list.ChildCount;
        AddStaffRows(list, RoomType.Shoe);
        room.Object.Add<RoomStaffRows>(it =>
        {
            it.room = room;
            it.rows = [.. Enumerable.Range(earlierRowCount, list.ChildCount - earlierRowCount).Select(list.Child)];
            it.sheet = sheet;
            it.heights = (SaleRowBuilder.HeightOf(earlierRowCount), SaleRowBuilder.HeightOf(list.ChildCount));
        });
    }

    static void AddHireRow(SceneObject list, LaundryJob job)
    {
        var row = SaleRowBuilder.Add(list, job.Kind.icon, job.Title, job.Description);
        // Lies over the right side of the row, where the hiring can't be used during the pause. It
        // takes the pointer, so clicks don't reach what is below it.
        var cover = Elements.AddBox(row.RowObject, new BoxLook(Style.Card) { Radius = Style.ButtonRadius }, "Pause")
            .Place(Anchor.Right, -206, 0, 380, 166);
        cover.TakesPointer = true;
        AddClock(cover.Object);
        Elements.AddText(cover.Object, "Hire again in", Style.Body.In(Style.SoftInk), TextAlignment.Left).Place(Anchor.TopLeft, 255, -40, 220, 40);
        var countdown = Elements.AddText(cover.Object, "", Style.Heading, TextAlignment.Left, wraps: true).Fill(150, 20, 10, 56);
        row.RowObject.Add<HireItemView>(view =>
        {
            // Ignores the item it is given and asks the inventory about the kind anew at each
            // reload, so the lock goes once there is more floor.
            SetUpRow(row, view, _ => NeedsMoreFloor(job.Kind) ? "Make the laundry larger first" : "");
            view.characterItem = job.Kind;
            view.hireCoolDownImage = cover.Object.Add<HireCoolDownImage>(image => image.text = countdown);
        });
    }

    static void AddClock(SceneObject cover)
    {
        const float size = 96;
        var face = Elements.AddBox(cover,
            new BoxLook(Rgba.White, Rgba.White, Style.Red.Bottom) { Radius = Style.PillRadius, BorderWidth = 9 }.Raised(), "Clock")
            .Place(Anchor.Left, 72, 0, size, size);
        var hourHand = AddHand(24, 9);
        var minuteHand = AddHand(34, 6);
        Elements.AddBox(face.Object, new BoxLook(Style.Red.Bottom) { Radius = Style.PillRadius }, "Pin").Place(Anchor.Middle, 0, 0, 12, 12);
        face.Object.Add<ClockAnimator>(clock => (clock.hourHand, clock.minuteHand) = (hourHand, minuteHand));

        UiRect AddHand(float length, float width)
        {
            var hand = Elements.AddBox(face.Object, new BoxLook(Rgba.White) { Radius = Style.PillRadius }, "Hand");
            hand.Colour = Style.Blue.Lip;
            // With its pivot at the bottom and no offset from the middle, a hand turns around the
            // face's centre. The face has a radius of 48, so lengths of 24 and 34 stay within it.
            hand.Rect.Pivot = Anchor.Bottom;
            hand.Place(Anchor.Middle, 0, 0, width, length);
            hand.Object.Add<EnvColorChanger>(it => it.image2 = hand);
            return hand.Rect;
        }
    }

    static void AddUpgradeRows(SceneObject list, CharacterItem kind)
    {
        foreach (var upgrade in FindUpgrades(kind)) AddUpgradeRow(list, upgrade);
    }

    static void AddUpgradeRow(SceneObject list, LaundryUpgrade upgrade)
    {
        var row = SaleRowBuilder.Add(list, upgrade.Icon, upgrade.Title, upgrade.Description);
        row.RowObject.Add<UpgradeItemView>(view =>
        {
            // A total of 0 means that there is nobody to train yet, which locks the row.
            SetUpRow(row, view, static item => item.totalCount == 0 ? "Hire somebody first" : "");
            view.isPlayer = upgrade.Kind == Characters.Player;
            view.characterItem = upgrade.Kind;
            view.upgradeType = upgrade.Type;
        });
    }

    /// <summary>Whether more of a kind can only be hired once there is more floor to work on.</summary>
    static bool NeedsMoreFloor(CharacterItem kind) =>
        IdleInventory.GetCharacterShopItem(kind) is { IsLimitReached: true, isConditionProvided: false, IsReallyMax: false };

    /// <param name="row">The row as it was built.</param>
    /// <param name="view">The component that knows what the row sells.</param>
    /// <param name="tellLock">Says what has to happen first; an empty text if it is on sale.</param>
    static void SetUpRow<T>(SaleRowParts row, IdleItemView<T> view, Func<IdleViewItem, string> tellLock) where T : IdleViewItem
    {
        // Kept before the first reload, because Show writes the reason for a lock into the same
        // text and has to bring the description back later.
        string description = row.Parts.Description.Text;
        StepsParts? steps = null;
        view.titleText = row.Parts.Title;
        view.priceText = row.BuyButton.Text;
        view.buyButton = row.BuyButton.Control.Object.Add<AnimatedButton>();
        view.rewardButton = row.AdButton.Control.Object.Add<AnimatedButton>();
        row.BuyButton.Control.onClick.Add(view.BuyButtonClick);
        row.AdButton.Control.onClick.Add(view.RewardButtonClick);
        // Show runs after the view was given its texts and buttons, and only when the view
        // reloads; nothing is drawn here.
        view.onReload += Show;

        // Tells apart what is too dear from what is locked, and says what unlocks it.
        void Show(T item)
        {
            string reason = tellLock(item);
            bool isLocked = reason != "";
            if (item.totalCount > 0)
            {
                // The steps are made at the first reload with a total above 0, and only once.
                // Later reloads change just the level shown, not the number of steps.
                steps ??= Gauges.AddCountedSteps(row.Parts.Foot.Object, item.totalCount);
                steps.Show(item.level, Style.Green);
            }
            row.Parts.Description.Text = isLocked ? reason : description;
            // Reads the price from the button's own text, which is also the view's priceText, so
            // the view has to write it before it raises onReload.
            var price = new PriceTag(Style.Green, Icon: null, isLocked ? "LOCKED" : row.BuyButton.Text.Text);
            // A row counts as too dear only if it is neither locked nor at its maximum and still
            // can't be bought. A locked row that can't be bought thus shows LOCKED without looking
            // too dear.
            new PriceButtonParts(row.BuyButton).Show(price, isTooDear: !isLocked && !item.IsMax && !item.CanBuy);
        }
    }
}
