/*
 * Builds the mystery box, from its offer to the prize panel, the week of daily gifts, and the HUD
 * buttons for both; SetIcons gives the reward pictures to the controller. For the box, paying at
 * the offer's zone shows a popup with a reel, SPIN starts the reel, and a separate panel lets the
 * prize be claimed or the box be spun again. The daily gifts are a screen of day cards whose
 * controller handles claiming and closing. Components are made first and their buttons hooked up
 * afterwards, since the handlers are methods of those components. The daily button needs the
 * controller that CreateDailyRewards returns.
 */
namespace Quenvar.SceneBuilders;

/// <summary>Builds the windows of the mystery box and of the daily rewards, and the buttons that lead to them.</summary>
static class GiftWindows
{
    const float BoxWidth = 960, BoxHeight = 1230, WeekWidth = 1000, ButtonHeight = 130;

    static readonly RewardOfferWords BoxOffer =
        new("mystery_box", "mystery_box", "MYSTERY BOX", "What is in it?", "Money, diamonds, a ride? Spin for it!", Icons.Mystery);

    static readonly List<QualityLevelProp> Qualities =
    [
        new(QualityLevel.Low, 0xCFE3F5), new(QualityLevel.Moderate, 0x9BE37C), new(QualityLevel.Good, 0x6CC4FF), new(QualityLevel.Best, 0xFFC93A),
        new(QualityLevel.Premium, 0xC39BFF),
    ];

    /// <summary>Sets the icons that rewards have everywhere.</summary>
    public static void SetIcons(IapController controller)
    {
        // Rewards have four levels, and the highest two look alike.
        controller.moneyLevelSprites = controller.moneyLevelSprites2 = [.. Currencies.Money.heaps, Currencies.Money.heaps[^1]];
        // The chained assignment evaluates the list once, so both fields get the same one. It has
        // an entry for each of the four levels, with the chest standing twice, so that the highest
        // level finds a picture too.
        controller.diamondLevelSprites = controller.diamondLevelSprites2 = [Icons.Diamond, Icons.Diamonds, Icons.DiamondChest, Icons.DiamondChest];
        controller.ticketLevelSprites = controller.ticketLevelSprites2 = [Icons.Ticket, Icons.Tickets, Icons.TicketFan, Icons.TicketFan];
        // There is a single picture here, so a level can't be used as an index into it as with the
        // lists above.
        controller.superWorkerLevelSprites = [Icons.SuperWorker];
        controller.closedRewardIcons = [Icons.Gift];
        controller.hoverboardSprite = Icons.Hoverboard;
        controller.broomSprite = Icons.Broom;
        controller.flyingCarpetSprite = Icons.FlyingCarpet;
        controller.bundleSprite = Icons.Crown;
    }

    /// <summary>Lets the mystery box be paid for at an object that its owner shows and hides, and opens the strip then.</summary>
    public static MysteryBoxPopup AddMysteryBox(SceneObject owner, MysteryBox? box = null, RewardOfferManager? offers = null)
    {
        // The offer has a popup of its own, apart from the one with the reel. The two meet in
        // onRewardComplete, hooked up below, which shows the reel once the offer has been paid.
        var zone = RewardOfferWindows.Add(owner, BoxOffer);
        // On a layer of its own: the offer may go while the strip runs.
        var (popup, sheet) = Windows.AddPopup("Mystery box", BoxOffer.Title, Style.Purple, BoxWidth, BoxHeight);
        // It is paid for, so the only way out is the prize.
        sheet.Close.Object.Active = false;
        // Hiding the button isn't enough: the popup holds a reference to it too, which is cleared
        // so that it has no close button to work with.
        popup.closeButton = null;
        var body = sheet.Body.Object;
        Panels.AddShowcase(body, Icons.Mystery, 330).Ground.AtHead(0, 430);
        var reel = GiftElements.AddReel(body);
        reel.Frame.AtHead(464, 330);
        Elements.AddText(body, "One of these is in the box.", Style.Heading).AtHead(826, 56);
        var spin = Buttons.AddLabelled(body, Style.Green, "SPIN", size: 52);
        spin.Ground.AtFoot(20, ButtonHeight, 120);
        // Covers SPIN with a rim to spare: it reaches from -10 to 170 above the foot, and the
        // button from 20 to 150. As it takes the pointer, SPIN can't be pressed a second time
        // while this is on.
        var luck = Elements.AddBox(body, new BoxLook(Style.Paper), "Luck").AtFoot(-10, ButtonHeight + 50, 100);
        luck.TakesPointer = true;
        Elements.AddText(luck.Object, "GOOD LUCK!", Style.Heading.Sized(52)).Fill();
        // Whoever can't wait clicks anywhere.
        var anywhere = Elements.AddBox(sheet.Sheet.Object, default, "Anywhere").Fill(-2000, -2000, -2000, -2000);
        anywhere.TakesPointer = true;
        // ToList matters, because Select is lazy: each further pass over it would add the prize
        // cards to the reel again.
        var places = reel.Places.Select(AddPrizeCard).ToList();
        // Hangs on the popup's object and not on the sheet, and begins switched off until there is
        // a prize to show.
        var claim = AddClaimPanel(popup.Object);
        claim.Object.Active = false;
        var boxPopup = sheet.Sheet.Object.Add<MysteryBoxPopup>(it =>
        {
            it.qualityLevelPropsList = Qualities;
            it.mysteryRewardUiContainers = places;
            // Whole-number division finds the middle: of 7 places it takes index 3, the fourth.
            // With an even count it would be the later of the two in the middle.
            it.middleReward = places[places.Count / 2];
            it.popUp = popup;
            it.rewardPopupZone = zone;
            // Both covers go to the popup together, which can so switch them on and off with the
            // spin.
            it.activityIndics = [luck.Object, anywhere.Object];
            it.mysteryBox = box;
            // The player is read while the popup is being built, so BusinessBuilder.Shared must
            // already have its character.
            it.player = BusinessBuilder.Shared.playerCharacter;
            it.claimPopup = claim;
        });
        spin.Control.Named("Spin").onClick.Add(() => boxPopup.SpinSlowly(startsStep: false));
        anywhere.Object.Add<UiButton>().onClick.Add(boxPopup.Hurry);
        claim.claimButton.Named("TakePrize").onClick.Add(boxPopup.OnClaimButtonTapped);
        claim.tryAgainButton.onClick.Add(boxPopup.OnTryAgainButtonTapped);
        zone.onRewardComplete.Add(popup.Show);
        // The reopener is added when a manager of offers was passed, and sits on that manager's
        // object. It gets the reel's popup and the offer's, to work with both.
        if (offers)
            offers.Object.Add<MysteryBoxReopener>(it =>
            {
                it.popup = popup;
                it.offer = zone.popup;
            });
        return boxPopup;
    }

    /// <summary>Adds the countdown to the next box, as a button on the screen. The laundry says where the box is opened.</summary>
    public static MysteryTimer AddMysteryBoxButton(ButtonCorners corners)
    {
        // The caption begins empty because it is the timer's durationText. This button doesn't
        // wait for the tutorial, unlike what the default may give others.
        var tile = HudButtonBuilder.Add(corners, ButtonType.MysteryBox, Icons.Mystery, "", waitsForTutorial: false);
        var timer = tile.Control.Object.Add<MysteryTimer>(it =>
        {
            it.durationText = tile.Caption;
            it.button = tile.Control;
            it.content = tile.Control.Object;
        });
        tile.Control.onClick.Add(timer.OnButtonClicked);
        return timer;
    }

    public static DailyRewardController CreateDailyRewards(SceneObject? parent = null)
    {
        var (fader, sheet) = Windows.AddScreen("Daily rewards", "DAILY GIFTS", Style.Red, WeekWidth, 940, parent);
        var body = sheet.Body.Object;
        var days = GiftElements.AddWeek(body);
        Elements.AddText(body, "A new one every day. Miss a day and go on where you were.", Style.Small).AtFoot(176, 44);
        var claim = Buttons.AddLabelled(body, Style.Green, "Claim", Icons.Gift, 52);
        claim.Ground.Place(Anchor.Bottom, 0, 80, 560, 140);
        // Each day's card gets a component with its number and its picture. ToList keeps the lazy
        // Select from adding these components once more whenever the cards are gone through.
        var cards = days.Select(day => day.Card.Object.Add<DailyReward>(it =>
        {
            it.day = day.Number;
            it.card = day;
            it.scaler = day.Icon.Object.Add<ConditionalImageScaler>(scaler =>
            {
                // The scaler begins disabled and is handed to the card, which has to enable it. It
                // is set up for the money heap, to be drawn at 1.25 times its size.
                scaler.Enabled = false;
                scaler.image = day.Icon;
                scaler.conditionSprite = Icons.MoneyHeap;
                scaler.scaledScale = new(1.25f);
            });
        })).ToList();
        var controller = fader.Object.Add<DailyRewardController>(it =>
        {
            it.dailyRewards = cards;
            it.panelFader = fader;
            it.claimButton = claim.Control;
            it.claimText = claim.Text;
            // The counter sits on the claim button's own text, which is also the controller's
            // claimText. Caption and countdown thus share one label, and whichever is written last
            // is seen.
            it.counter = claim.Text.Object.Add<TimeCounter>(left => left.hasHours = left.hasMinutes = left.hasSeconds = true);
        });
        claim.Control.Named("TakeGift").onClick.Add(controller.OnClaimButtonClicked);
        // Swaps the window's own handler for the controller's, so that closing goes through the
        // controller. Remove finds the handler because delegates to the same method of the same
        // object are equal; a lambda in its place wouldn't be found.
        sheet.Close.onClick.Remove(fader.Close);
        sheet.Close.onClick.Add(controller.Close);
        return controller;
    }

    /// <summary>Adds the button on the screen that leads to the daily rewards.</summary>
    public static void AddDailyRewardButton(ButtonCorners corners, DailyRewardController controller)
    {
        // Without a waitsForTutorial argument, this button follows the default of
        // HudButtonBuilder.
        var tile = HudButtonBuilder.Add(corners, ButtonType.DailyReward, Icons.Gift, "GIFTS");
        tile.Control.Object.Add<DailyRewardShowingStateController>(it => it.rewardShowingState = RewardShowingStates.UI);
        tile.Control.Object.Add<DailyRewardExclamationAnimator>(it => it.questionMark = tile.Badge.Ground.Object);
        tile.Control.onClick.Add(controller.Open);
    }

    /// <summary>
    /// Two components share the work: the prize sits on the card, and the container on the reel's
    /// place around it. The popup is given the containers and reaches the prize through
    /// mysteryRewardUI.
    /// </summary>
    static MysteryRewardUIContainer AddPrizeCard(UiRect holder)
    {
        var card = GiftElements.AddPrize(holder.Object);
        var prize = card.Card.Object.Add<MysteryRewardUI>(it =>
        {
            it.bg = card.Card;
            it.icon = card.Icon;
            it.valueText = card.Text;
        });
        return holder.Object.Add<MysteryRewardUIContainer>(it => it.mysteryRewardUI = prize);
    }

    /// <summary>
    /// Picture and text begin empty, to be filled once the prize is known. The buttons are handed
    /// out without handlers, because these belong to the MysteryBoxPopup, which is made after this
    /// panel; AddMysteryBox adds them.
    /// </summary>
    static MysteryClaimPanel AddClaimPanel(SceneObject layer)
    {
        const float width = 780, height = 900;
        var sheet = Elements.AddBox(layer, Panels.SheetLook.Raised(20, 40, 0.43f), "Prize").Place(Anchor.Middle, 0, 0, width, height);
        sheet.TakesPointer = true;
        Panels.AddRibbon(sheet.Object, "YOU WON!", Style.Yellow, width - 300).Ground.Place(Anchor.Top, 0, -8, width - 300, 124);
        var showcase = Panels.AddShowcase(sheet.Object, picture: null, size: 300);
        showcase.Ground.AtHead(92, 430, Style.PanelPadding);
        showcase.Icon.Place(Anchor.Middle, 0, 34, 300, 300);
        var value = Elements.AddText(showcase.Ground.Object, "", Style.Outlined(50, Style.Ink), wraps: true).AtFoot(8, 110, 20);
        var claim = Buttons.AddLabelled(sheet.Object, Style.Green, "CLAIM", size: 52);
        claim.Ground.AtFoot(44, ButtonHeight, Style.PanelPadding);
        var again = Buttons.AddLabelled(sheet.Object, Style.Blue, "SPIN AGAIN", Icons.Video, 48);
        // CLAIM begins at 44 and is 130 high, so it ends at 174, and 204 leaves a gap of 30
        // between the two. A change of ButtonHeight has to be followed here.
        again.Ground.AtFoot(204, ButtonHeight, Style.PanelPadding);
        return sheet.Object.Add<MysteryClaimPanel>(it =>
        {
            it.icon = showcase.Icon;
            it.value = value;
            it.claimButton = claim.Control;
            it.tryAgainButton = again.Control;
        });
    }
}
