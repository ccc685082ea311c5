/*
 * Builds the windows for hiring, for training and for a building's next level. Hiring and training
 * open a window sized for a number of rows and fill it through AddHire and AddUpgrade, which get a
 * StaffRow from AddRow and tie it to a view with Fill. From then on, each reload of the view
 * redraws its row through Show. Rows for the shoe room are built at once, but StaffOfRoom keeps
 * them hidden and the sheet low until the room is unlocked. Upgrade has no rows and refreshes
 * itself whenever its popup is about to show.
 */
using PlovikStudio.ArcadeIdleSystem.UI;

namespace Quenvar.Places;

/// <summary>The windows in which workers are hired and everybody is trained, and the one that sells a machine's next level.</summary>
static class StaffWindows
{
    const float Width = 980, RowHeight = 190, Head = 160;

    /// <param name="parent">Where it goes.</param>
    /// <param name="shoeRoom">Has staff of its own once it is open.</param>
    public static PopupParts CreateHiring(SceneObject? parent = null, Building? shoeRoom = null)
    {
        // The number has to match the rows added below, because the sheet's height is reckoned
        // from it and not from the list. Rows of the shoe room are left out here, as StaffOfRoom
        // sets the height for them.
        var window = Open("Staff", "STAFF", Style.Green, rows: 4, parent);
        window.Popup.isHr = true;
        var list = Panels.List(window.Sheet.Body.Object).Column.Object;
        AddHire(list, Characters.WorkerDirty, "Loader", "Feeds the machines");
        AddHire(list, Characters.WorkerClean, "Folder", "Fills the rail");
        AddUpgrade(list, Characters.WorkerDirty, CharacterLevelUpgradeType.CollectCapacity, Icons.Cloth, "Strong arms", "All workers carry more");
        AddUpgrade(list, Characters.WorkerDirty, CharacterLevelUpgradeType.MovementSpeed, Icons.Shoe, "Quick feet", "All workers walk faster");
        if (shoeRoom) AddShoeStaff(list, shoeRoom, window.Sheet.Sheet.Rect);
        return window;
    }

    /// <summary>The window grows with its list.</summary>
    static void AddShoeStaff(SceneObject list, Building room, UiRect sheet)
    {
        // The new rows are told apart by their position alone. With one child for each row, this
        // is 4 and the count afterwards 7, so children 4 to 6 are handed over, and the two heights
        // are those for 4 and 7 rows. Anything else put into the list would be counted as a row
        // too.
        int before = list.ChildCount;
        AddHire(list, Characters.WorkerShoe, "Shoe carrier", "Looks after all shoes");
        AddUpgrade(list, Characters.WorkerShoe, CharacterLevelUpgradeType.CollectCapacity, Icons.ShoeBoxes, "Shoe boxes", "Carriers take more pairs");
        AddUpgrade(list, Characters.WorkerShoe, CharacterLevelUpgradeType.MovementSpeed, Icons.Shoe, "Own sneakers", "Carriers walk faster");
        // It sits on the room's object, so it does not depend on the window being shown.
        room.Object.Add<StaffOfRoom>(it =>
        {
            it.room = room;
            it.rows = [.. Enumerable.Range(before, list.ChildCount - before).Select(list.Child)];
            it.sheet = sheet;
            it.heights = (Height(before), Height(list.ChildCount));
        });
    }

    /// <summary>
    /// Three rows, each for the player; AddUpgrade marks them as such by comparing the kind.
    /// </summary>
    public static PopupParts CreatePlayerTraining(SceneObject? parent = null)
    {
        var window = Open("Lockers", "LOCKERS", Style.Blue, rows: 3, parent);
        var list = Panels.List(window.Sheet.Body.Object).Column.Object;
        AddUpgrade(list, Characters.Player, CharacterLevelUpgradeType.CollectCapacity, Icons.Cloth, "My arms", "Carry more, get more");
        AddUpgrade(list, Characters.Player, CharacterLevelUpgradeType.MovementSpeed, Icons.Shoe, "My shoes", "Walk faster");
        AddUpgrade(list, Characters.Player, CharacterLevelUpgradeType.StackDuration, Icons.Hand, "My hands", "Grab and drop faster");
        return window;
    }

    /// <summary>On an object of its own below the building, which switches it.</summary>
    public static BuildingUpgradePopup Upgrade(Building building, SceneObject place)
    {
        // The title is read once, while building. Level and description start empty and wait for
        // UpdateUI, which runs each time the popup is about to show.
        var window = Windows.Popup("Upgrade", building.buildingItem.title.ToUpperInvariant(), Style.Yellow, 820, 840, place);
        var body = window.Sheet.Body.Object;
        var level = Elements.Text(body, "", Style.Heading.At(58)).Place(Anchor.Top, 0, -300, 600, 90);
        var description = Elements.Text(body, "", Style.Heading, wraps: true).Place(Anchor.Top, 0, -392, 700, 100);
        var button = Buttons.Labelled(body, Style.Green, "", size: 52);
        button.Ground.Place(Anchor.Bottom, 0, 110, 420, 140);
        return place.Add<BuildingUpgradePopup>(it =>
        {
            it.popup = window.Popup;
            it.building = building;
            it.levelText = level;
            it.descriptionText = description;
            // Spreads the stars evenly around the middle: three get the places -1, 0 and 1, four
            // get -1.5 to 1.5. The division has to be in floats, since 3 / 2 in whole numbers is 1
            // and would push four stars off to the right.
            it.makeStars = count => [.. Enumerable.Range(0, count).Select(i => AddStar(body, i - (count - 1) / 2f))];
            it.price = new(button);
            it.upgradeButton = button.Control.Object.Add<AnimatedButton>(press => press.tmpText = button.Text);
            button.Control.onClick.Add(it.UpgradeButtonClick);
            window.Popup.onWillShow += it.UpdateUI;
        });
    }

    /// <param name="body">What it belongs to.</param>
    /// <param name="place">In stars from the middle, around which they form an arch.</param>
    static SceneObject AddStar(SceneObject body, float place)
    {
        // The middle star, place 0, is at height -106. At places -1 and 1 the stars stand 200 to
        // the side and 24 lower, at -130, which bends the row into an arch.
        var star = Elements.Holder(body, "Star").Place(Anchor.Top, place * 200, -106 - MathF.Abs(place) * 24, 170, 170);
        var empty = Elements.Icon(star.Object, Icons.Star, 170);
        empty.Alpha = 0.25f;
        empty.Place(Anchor.Middle, 0, 0, 170, 170);
        // Added last and a little larger than the faint star, so it covers that one fully while it
        // is shown.
        Elements.Icon(star.Object, Icons.Star, 180).Place(Anchor.Middle, 0, 0, 180, 180);
        return star.Object;
    }

    public static PopupParts Open(string name, string title, Tone tone, int rows, SceneObject? parent) =>
        Windows.Popup(name, title, tone, Width, Height(rows), parent);

    /// <summary>
    /// Each row counts with one gap, and Head stands for what is not rows. Four rows give 160 + 4 *
    /// 190 = 920, plus four times Style.Gap.
    /// </summary>
    static float Height(int rows) => Head + rows * (RowHeight + Style.Gap);

    static void AddHire(SceneObject list, CharacterItem kind, string title, string says)
    {
        var row = AddRow(list, kind.icon, title, says);
        // Lies over the buttons and, by taking the pointer, blocks them while it is shown. Its
        // middle is 206 from the right and it is 380 wide, so it covers from 16 to 396, which is
        // more than the 358 that AddRow gives to the buttons.
        var cover = Elements.Box(row.Card, new BoxLook(Style.Card) { Radius = Style.ButtonRadius }, "Pause")
            .Place(Anchor.Right, -206, 0, 380, RowHeight - 24);
        cover.TakesPointer = true;
        AddClock(cover.Object);
        Elements.Text(cover.Object, "Hire again in", Style.Body.In(Style.SoftInk), Align.Left).Place(Anchor.TopLeft, 255, -40, 220, 40);
        var time = Elements.Text(cover.Object, "", Style.Heading, Align.Left, wraps: true).Fill(150, 20, 10, 56);
        row.Card.Add<HireItemView>(view =>
        {
            // The item is ignored, because the lock hangs on the kind. NeedsRoom is asked anew at
            // each reload, so the text goes with the first reload after there is room.
            row.Fill(view, _ => NeedsRoom(kind) ? "Make the laundry larger first" : "");
            view.characterItem = kind;
            view.hireCoolDownImage = cover.Object.Add<HireCoolDownImage>(image => image.text = time);
        });
    }

    static void AddClock(SceneObject cover)
    {
        const float size = 96;
        var face = Elements.Box(cover, new BoxLook(Rgba.White, Rgba.White, Style.Red.Bottom) { Radius = Style.Pill, Border = 9 }.Raised(), "Clock")
            .Place(Anchor.Left, 72, 0, size, size);
        var hour = AddHand(24, 9);
        var minute = AddHand(34, 6);
        // Comes after the hands, to cover the feet on which they turn.
        Elements.Box(face.Object, new BoxLook(Style.Red.Bottom) { Radius = Style.Pill }, "Pin").Place(Anchor.Middle, 0, 0, 12, 12);
        face.Object.Add<ClockAnimator>(clock => (clock.hourHand, clock.minuteHand) = (hour, minute));

        UiRect AddHand(float length, float width)
        {
            var hand = Elements.Box(face.Object, new BoxLook(Rgba.White) { Radius = Style.Pill }, "Hand");
            hand.Color = Style.Blue.Lip;
            // A hand has to turn about its foot, which Place then puts at the middle of the face.
            // With the pivot in its own middle it would spin like a propeller.
            hand.Rect.Pivot = Anchor.Bottom;
            hand.Place(Anchor.Middle, 0, 0, width, length);
            hand.Object.Add<EnvColorChanger>(it => it.image2 = hand);
            return hand.Rect;
        }
    }

    static void AddUpgrade(SceneObject list, CharacterItem kind, CharacterLevelUpgradeType type, Picture icon, string title, string says)
    {
        var row = AddRow(list, icon, title, says);
        row.Card.Add<UpgradeItemView>(view =>
        {
            // A totalCount of 0 locks the row, and Show then draws no steps for it either.
            row.Fill(view, static item => item.totalCount == 0 ? "Hire somebody first" : "");
            view.isPlayer = kind == Characters.Player;
            view.characterItem = kind;
            view.upgradeType = type;
        });
    }

    /// <summary>More can be hired once there is more floor to work on.</summary>
    static bool NeedsRoom(CharacterItem kind) =>
        IdleInventory.GetCharacterShopItem(kind) is { IsLimitReached: true, isConditionProvided: false, IsReallyMax: false };

    /// <summary>Something for sale, for money or for a card.</summary>
    public static StaffRow AddRow(SceneObject list, Picture? icon, string title, string description)
    {
        // The end of the row is 230 + 12 + 116 = 358 wide, with the price button flush right and
        // the card button flush left. Offsets are half a button's width because Place sets the
        // middle.
        const float price = 230, card = 116, gap = 12;
        var row = ListEntries.Row(list, icon, title, description, RowHeight, price + gap + card);
        var buy = Buttons.Labelled(row.End.Object, Style.Green, "");
        buy.Ground.Place(Anchor.Right, -price / 2, 0, price, 122);
        var reward = Buttons.Labelled(row.End.Object, Style.Blue, "", Icons.Video, 50);
        reward.Text.Object.Active = false;
        reward.Ground.Place(Anchor.Left, card / 2, 0, card, 122);
        // Takes the same place as the reward button. The view gets it as its activityIndicator.
        var waiting = CardWaits.Small(row.End.Object).Place(Anchor.Left, card / 2, 6, card, 110);
        return new(row, buy, reward, waiting.Object);
    }

    /// <summary>A row as it stands, before it is known what it sells.</summary>
    public sealed record StaffRow(RowParts Parts, ButtonParts Buy, ButtonParts Reward, SceneObject Waiting)
    {
        /// <summary>
        /// Caught while the row is new, because Show writes the reason of a lock over the
        /// description and needs the first text to put it back.
        /// </summary>
        readonly string _says = Parts.Description.Text;
        /// <summary>
        /// Made at the first reload with a totalCount above 0 and then kept, so the number of steps
        /// stays what it was at that moment.
        /// </summary>
        StepsParts? _steps;

        public SceneObject Card => Parts.Card.Object;

        /// <param name="view">What the row sells.</param>
        /// <param name="tellLock">What has to happen first, or nothing if it is on sale.</param>
        public void Fill<T>(IdleItemView<T> view, Func<IdleViewItem, string> tellLock) where T : IdleViewItem
        {
            // Call this once for a row: it adds handlers and does not replace them, so after a
            // second call one click would be handled twice.
            view.titleText = Parts.Title;
            view.priceText = Buy.Text;
            view.activityIndicator = Waiting;
            view.buyButton = Buy.Control.Object.Add<AnimatedButton>();
            view.rewardButton = Reward.Control.Object.Add<AnimatedButton>();
            Buy.Control.onClick.Add(view.BuyButtonClick);
            Reward.Control.onClick.Add(view.RewardButtonClick);
            // The lock is worked out afresh at each reload and never stored.
            view.onReload += item => Show(item, tellLock(item));
        }

        /// <summary>Tells apart what is too dear from what is locked, and says what unlocks it.</summary>
        void Show(IdleViewItem item, string reason)
        {
            bool isLocked = reason != "";
            // With a totalCount of 0 there is nothing to count, so no steps are made.
            if (item.totalCount > 0) (_steps ??= Gauges.CountedSteps(Parts.Foot.Object, item.totalCount)).Show(item.level, Style.Green);
            Parts.Description.Text = isLocked ? reason : _says;
            // An open row keeps the text that already stands on its buy button. That text is the
            // view's priceText, so the view has to write it before it raises onReload.
            var price = new PriceTag(Style.Green, null, isLocked ? "LOCKED" : Buy.Text.Text);
            // A locked row or one at its maximum does not count as too dear, even if it cannot be
            // bought; only a price out of reach does.
            new PriceParts(Buy).Show(price, isTooDear: !isLocked && !item.IsMax && !item.CanBuy);
        }
    }
}

/// <summary>Rows that sell nothing before a room is open; their window grows with them. Looks when all buildings know what was bought.</summary>
sealed class StaffOfRoom : Component
{
    /// <summary>
    /// This and the fields below have to be filled before OnStart, which uses them at once.
    /// </summary>
    public Building room = null!;
    public SceneObject[] rows = [];
    public UiRect sheet = null!;

    /// <summary>Of the sheet, before and after.</summary>
    public (float Closed, float Open) heights;

    protected override void OnStart()
    {
        // The present state is shown first. Only a room that is still closed needs the handler;
        // one that is already open has nothing left to wait for.
        Show(room.IsUnlocked);
        if (!room.IsUnlocked) room.onUnlocked.Add(() => Show(true));
    }

    void Show(bool isOpen)
    {
        foreach (var row in rows) row.Active = isOpen;
        // Changes together with the rows: hidden rows under the open height would leave an empty
        // stretch at the foot, and shown rows under the closed height would not fit.
        sheet.Height = isOpen ? heights.Open : heights.Closed;
    }
}
