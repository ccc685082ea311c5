/*
 * Holds the table of what can be opened alone by name, together with the small steps from which
 * many of its scripts are put together. An entry pairs an action that starts the game or loads a
 * scene with a factory for the bot that plays there. The Start methods change settings or flags
 * around the start. The other helpers act on a running game, so they count on the scene and the
 * objects that earlier steps have brought about. Find hands out one entry, and Print lists them
 * all.
 */
using _Game.Scripts.Carpet;
using _Game.Scripts.CarWashSystems.CarwashSceneChangeSystem;
using PlovikStudio.ArcadeIdleSystem.UI;
using PlovikStudio.ArcadeIdleSystem.Utils;
using PlovikStudio.Utilities.AppRating;
using Quenvar.Places;

namespace Quenvar.Playthrough;

/// <summary>Something that can be opened alone: how it starts, who plays it, and for how many minutes of game time unless told otherwise.</summary>
sealed record Exhibit(string Name, string Shows, Action Start, Func<Bot> MakeBot, float Minutes = 1);

/// <summary>All that can be opened by name.</summary>
static class Exhibits
{
    /// <summary>Cheap, dear and very dear.</summary>
    static readonly int[] Prices = [20, 700, 9000];

    /// <summary>
    /// Every entry keeps its start and its bot as delegates, so filling the table starts no game
    /// and makes no bot. A script is a list of steps, and an empty step changes nothing itself: it
    /// lets the game go on between two others. Some lists are worked out when the bot is made:
    /// curtains turns five rooms into fifteen steps, as each gets one for standing before it, one
    /// for unlocking it and an empty one. Names have to differ, since Find stops at the first
    /// match.
    /// </summary>
    static readonly Exhibit[] All =
    [
        new("start", "the game from its first picture on, then from business to business", GameProgram.Start, () => new StartBot()),
        new("all", "the whole game from its first minute on, played by a sensible person who goes where there is something to buy or to claim",
            GameProgram.Start, () => new WholeGameBot(), Minutes: 180),
        new("gallery", "one of everything the engine does, in a small room",
            () => Scenes.LoadInstead("gallery", GalleryRoom.Build), () => new GalleryBot()),
        new("laundry", "the laundry, played by somebody who buys the cheapest thing on offer", GameProgram.Start, () => new LaundryBot()),
        new("laundry_free", "the same by somebody who also takes all that costs only a card", GameProgram.Start,
            () => new LaundryBot(takesGifts: true)),
        new("laundry_lucky", "the same by somebody who gets everything without a card", StartWithoutCards, () => new LaundryBot(takesGifts: true)),
        new("services", "the laundry with a server that is down every other minute, and what arrives there",
            GameProgram.Start, () => new ServiceBot(), Minutes: 11),
        new("server_first", "what players read before a server hears of them", StartWithServer,
            () => new OnlookerBot(), Minutes: 0.2f),
        new("server_dialogs", "what a server may have to say", GameProgram.Start, ServerDialogs.Create),
        new("quests", "the laundry, played by somebody who claims the reward of every quest", GameProgram.Start, () => new QuestBot(), Minutes: 35),
        new("quest_window", "the quests, some of them done", GameProgram.Start, () => new ScriptBot(3,
            _ => FinishQuests(), hands => hands.Tap("QuestButton"), _ => { },
            hands => hands.Tap("ClaimQuest"), _ => { }, hands => hands.Tap("ClaimDay"), _ => { }, _ => { })),
        new("quest_abroad", "a quest that leads into the carpet shop, and its reward back in the laundry", GameProgram.Start, () => new ScriptBot(7,
            _ => SendToCarpets(),
            _ => PresentScene.Unlock(Buildings.CarpetArea1),
            _ => SceneManager.Instance.ChangeScene(SceneType.Laundry),
            hands => hands.Tap("QuestButton"), hands => hands.Tap("ClaimQuest"), _ => { })),
        new("rims", "every button and timer of the laundry's screen at once", GameProgram.Start, () => new ScriptBot(5,
            _ => FillRims(), _ => { }, _ => { }, _ => { })),
        new("rims_styles", "the same in the square and the curved style of the screen, and back again", GameProgram.Start, () => new ScriptBot(3,
            _ => FillRims(), _ => { }, _ => ShowStyle(style => style.OpenNewUIsSquared()), _ => { },
            _ => ShowStyle(style => style.OpenNewUIsCurved()), _ => { }, _ => ShowStyle(style => style.OpenOldUIs()), _ => { })),
        new("rims_tablet", "the same on a tablet, and the wardrobe there", StartOnTablet, () => new ScriptBot(2,
            _ => FillRims(), _ => { }, hands => hands.Tap("ClothesButton"), _ => { }, _ => { })),
        new("banner", "the same above a banner, which a server may switch on", GameProgram.Start, () => new ScriptBot(5,
            _ => FillRims(), _ => ShowBanner(), _ => { }, _ => { })),
        new("themes", "the laundry in pink, at Halloween and back again", GameProgram.Start, () => new ScriptBot(1.5f, _ => FinishQuests(),
            _ => GameManager.Instance.environmentController.ChangeEnvWithAnim(EnvironmentTypes.Barbie, 0.6f, false), _ => { }, _ => { },
            hands => hands.Tap("HalloweenButton"), _ => { }, _ => { }, hands => hands.Tap("HalloweenButton"), _ => { }, _ => { })),
        new("laundry_income", "what each purchase adds to the laundry's income, as a table", GameProgram.Start, () => new LaundryIncomeBot(),
            Minutes: 400),
        new("laundry_full", "the laundry with all that can be bought at work", GameProgram.Start, () => new FullLaundryBot()),
        new("laundry_plan", "the same, seen from above", GameProgram.Start, () => new FullLaundryBot(isSeenWhole: true)),
        new("room_opens", "how the shoe room opens and its roof flies away", GameProgram.Start, () => new ScriptBot(0.5f,
            _ => PlayerMovement.Current.agent.PlaceAt(new(-6, 0, -4.2f)), _ => PresentScene.Unlock(Buildings.ShoeRoom)), Minutes: 0.3f),
        new("room_shoes", "the shoe room with everything at work", GameProgram.Start, () => new RoomVisitorBot(Buildings.ShoeRoom)),
        new("room_shoes_alone", "the part of it where people wash their shoes themselves", GameProgram.Start,
            () => new RoomVisitorBot(Buildings.ShoeExpansion)),
        new("room_self_service", "the room where people wash for themselves, and somebody who wakes them", GameProgram.Start,
            () => new RoomVisitorBot(Buildings.SelfService)),
        new("room_lounge", "the last room of all, behind the laundry", GameProgram.Start, () => new RoomVisitorBot(Buildings.NextRoom)),
        new("curtains", "what goes when a room is bought, from one door to the next", GameProgram.Start, () => new ScriptBot(2.5f,
            [.. new[] { Buildings.SelfService, Buildings.ShoeRoom, Buildings.ShoeExpansion, Buildings.LaundryExpansion, Buildings.NextRoom }
                .SelectMany(static room => (Action<PlayerHands>[])[_ => StandBefore(room), _ => PresentScene.Unlock(room), _ => { }])])),
        new("lounge_early", "the lounge's curtain, before which one reads what it waits for", GameProgram.Start, () => new ScriptBot(2.5f,
            _ => PresentScene.Unlock(Buildings.LaundryExpansion), _ => { }, _ => StandBefore(Buildings.NextRoom), _ => { }, _ => { },
            _ => StandBefore(Buildings.LaundryExpansion), _ => { })),
        new("lounge_offer", "how the lounge comes on sale, far from the player", GameProgram.Start, () => new ScriptBot(1,
            _ => PresentScene.Unlock(Buildings.LaundryExpansion), _ => PresentScene.Find(Buildings.NextRoom).MakeAvailable())),
        new("carpet", "the carpet shop, played by somebody who washes carpets and buys the cheapest thing on offer", GameProgram.Start,
            () => new CarpetBot(), Minutes: 45),
        new("carpet_income", "what each purchase adds to the income of the carpet shop, as a table", GameProgram.Start,
            () => new CarpetIncomeBot(), Minutes: 750),
        new("carpet_rich", "the same by somebody who can buy all rooms at once", GameProgram.Start, () => new CarpetBot(money: 20000)),
        new("carpet_full", "the carpet shop with all that can be bought, and somebody who washes", GameProgram.Start, () => new FullCarpetShopBot()),
        new("carpet_return", "carpets in all states of the work, a walk to town, and the same carpets again", GameProgram.Start,
            CarpetReturn.Create, Minutes: 2),
        new("carpet_busy", "a carpet that has to wait at the counter while another lies on the only station", GameProgram.Start, () => new ScriptBot(1,
            _ => SceneManager.Instance.ChangeScene(SceneType.Carpet), _ => { }, _ => { }, _ => PresentScene.Unlock(Buildings.CarpetArea1), _ => { },
            _ => FillStation(), _ => { }, _ => { })),
        new("carpet_upgrades", "the window of the carpet shop in which it gets better", GameProgram.Start, () => new ScriptBot(2,
            _ => SceneManager.Instance.ChangeScene(SceneType.Carpet), _ => { }, _ => CarpetManager.Instance.carpetUpgradePanel.Open(),
            _ => IdleInventory.EarnMoney(500, Currencies.CarpetMoney), hands => hands.Tap("Buy"), _ => { }, _ => { })),
        new("couches", "the line on which couches are cleaned, from its purchase on", GameProgram.Start, () => new CouchBot()),
        new("carpet_gold", "what is on offer in the carpet shop, and the golden carpet", GameProgram.Start, () => new GoldenBot()),
        new("carpet_rider", "somebody on a flying carpet with every machine of the carpet shop in hand", GameProgram.Start, () => new ScriptBot(1.5f,
            [_ => SceneManager.Instance.ChangeScene(SceneType.Carpet), _ => { },
            _ => PlayerCharacter.Current.CharacterSwitcher.ConvertCharacter(SkinTypes.Ottoman),
            .. Enum.GetValues<CarpetCleaningMachineType>().Select(machine => (Action<PlayerHands>)(_ => TakeMachine(machine)))]), Minutes: 0.33f),
        new("way_to_carpets", "from the third washing machine over the map into the carpet shop", GameProgram.Start, () => new WayToCarpetsBot()),
        new("way_to_car_wash", "from the third carpet station over the map into the car wash, to the first washed car, out and in again",
            GameProgram.Start, () => new WayToCarWashBot(), Minutes: 2),
        new("shoe_lesson", "somebody who buys the shoe room and follows the arrows", GameProgram.Start, () => new ShoeLessonBot()),
        new("purchases", "how a cheap, a dear and a very dear purchase are celebrated, here and in other businesses", GameProgram.Start,
            () => new ScriptBot(1, [.. Prices.Select(Buy), .. BuyIn(SceneType.Carpet), .. BuyIn(SceneType.Carwash)])),
        new("signs", "a laundry that is half bought, walked through from sign to sign", GameProgram.Start, () => new SignTourBot()),
        new("mats_laundry", "what the mats on the laundry's floor are called", GameProgram.Start, () => new MatTourBot(SceneType.Laundry)),
        new("mats_carpet", "the same in the carpet shop", GameProgram.Start, () => new MatTourBot(SceneType.Carpet)),
        new("mats_carwash", "the same in the car wash", GameProgram.Start, () => new MatTourBot(SceneType.Carwash)),
        new("mats_town", "the same in town", GameProgram.Start, () => new MatTourBot(SceneType.SceneSelection)),
        new("carwash", "the car wash, played by somebody who works there", GameProgram.Start, () => new CarWashBot()),
        new("carwash_income", "what each purchase adds to the income of the car wash, as a table", GameProgram.Start,
            () => new CarWashIncomeBot(), Minutes: 600),
        new("carwash_free", "the same by somebody who uses every free card at once, on people, boosts or levels", GameProgram.Start,
            () => new CarWashBot(takesGifts: true)),
        new("better_machine", "the offer of a better washing machine, paid with a ticket", GameProgram.Start, () => new ScriptBot(2,
            _ => SceneManager.Instance.ChangeScene(SceneType.Carwash), _ => { }, _ => { }, _ => IdleInventory.EarnMoney(1, Currencies.Ticket),
            _ => Scenes.FindFirst<PremiumMachineOffer>()!.OpenPopup(), _ => { }, hands => hands.Tap("TicketButton"), _ => { })),
        new("carwash_staff", "the windows of the car wash in which staff is hired and tools get better", GameProgram.Start, () => new ScriptBot(2,
            _ => SceneManager.Instance.ChangeScene(SceneType.Carwash), _ => { }, _ => IdleInventory.EarnMoney(640, Currencies.CarwashMoney),
            _ => CarWashSceneController.Current.CarWashWorkerManager.CarWashHrPopup.Open(), _ => { }, PressEscape, LetGo,
            _ => CarWashSceneController.Current.PlayerUpgradeController.playerUpgradePopup.Open(), hands => hands.Tap("Buy"), PressEscape, LetGo,
            _ => Scenes.FindFirst<BarrierWorkerPopup>()!.Open(), _ => { }, PressEscape, LetGo)),
        new("carwash_offer", "somebody who comes to a barrier and would like to open it", GameProgram.Start, OfferTour.Create),
        new("carwash_boosts", "all that helps for a while in the car wash", GameProgram.Start, BoostTour.Create),
        new("carwash_shop", "the shop of the car wash, and what some of its packs bring about", GameProgram.Start, CarWashShopTour.Create),
        new("carwash_lessons", "somebody who follows the arrows through all lessons of the car wash", GameProgram.Start,
            () => new CarWashLessonBot(), Minutes: 3),
        new("club", "the club behind the car wash: its first keys, its film, its party", GameProgram.Start, () => new ClubBot(), Minutes: 1.5f),
        new("carwash_right", "the right end of the full car wash: repair shop and rest stop, where drivers queue or wait in their cars",
            GameProgram.Start, () => new ScriptBot(2,
                _ => SceneManager.Instance.ChangeScene(SceneType.Carwash), _ => { }, _ => SelfRunningCarWash.OpenAll(),
                _ => SceneManager.Instance.ChangeScene(SceneType.SceneSelection), _ => { },
                _ => SceneManager.Instance.ChangeScene(SceneType.Carwash), _ => { },
                _ => Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding(), // or its windows would cover the yard
                _ => StandInYard(8), _ => { }, _ => { }, _ => { }, _ => StandInYard(18), _ => { }, _ => { }, _ => { }, _ => StandInYard(27), _ => { }),
            Minutes: 2),
        new("carwash_full", "the car wash with all that can be bought at work", GameProgram.Start, () => new FullCarWashBot()),
        new("tour_carpets", "the finished carpet shop from room to room", GameProgram.Start,
            () => new TourBot(Businesses.Carpet, isWhole: true, new(0, 0, -1), new(0, 0, 9), new(0, 0, 17), new(0, 0, 21.5f)), Minutes: 0.7f),
        new("tour_yard", "the finished car wash from end to end", GameProgram.Start, () => new TourBot(Businesses.CarWash, isWhole: true,
            new(-21, 0, -5), new(-8, 0, -5.5f), new(4, 0, -6), new(19, 0, -5)), Minutes: 0.7f),
        new("tour_new_yard", "the car wash on its first day", GameProgram.Start, () => new TourBot(Businesses.CarWash, isWhole: false,
            new(-21, 0, -5), new(-8, 0, -5.5f), new(4, 0, -6), new(19, 0, -5)), Minutes: 0.7f),
        new("map", "the town between the businesses, and somebody who lives there: he buys houses, picks up money and walks about",
            GameProgram.Start, () => new MapBot(), Minutes: 5),
        new("town", "the town as it opens: the carpet shop for sale, then for nothing, then all houses with money before them",
            GameProgram.Start, () => new ScriptBot(5,
                _ => SellCarpets(isFree: false), _ => { }, _ => SceneManager.Instance.ChangeScene(SceneType.Laundry),
                _ => SellCarpets(isFree: true), _ => { }, _ => OpenHouses(),
                _ => SceneManager.Instance.ChangeScene(SceneType.SceneSelection), _ => { })),
        new("map_clicks", "the same by somebody who clicks on the houses", GameProgram.Start, () => new ScriptBot(2,
            [_ => SceneManager.Instance.ChangeScene(SceneType.SceneSelection), _ => { }, _ => { },
            .. MapPlan.Lots.Reverse().Select(lot => (Action<PlayerHands>)(hands => ClickOn(hands, Businesses.Map.Origin + lot.Place))),
            _ => { }]), Minutes: 0.3f),
        new("taxi", "the town's taxi, and somebody who stands in its way", GameProgram.Start, () => new ScriptBot(2,
            _ => SceneManager.Instance.ChangeScene(SceneType.SceneSelection), _ => { }, _ => { },
            _ => PlayerMovement.Current.agent.PlaceAt(Businesses.Map.Origin + new Vector3(7.5f, 0, -16.8f))), Minutes: 0.6f),
        new("pets", "all pets, one after the other, on a walk through the town", GameProgram.Start, () => new PetBot()),
        new("adoption", "a stray dog comes in the rain, is taken home and follows", GameProgram.Start, () => new AdoptionBot()),
        new("groomers", "the pet salon in town: locked, on offer, bought, at work", GameProgram.Start, () => new SalonBot()),
        Model("storage_crowd", "two thousand items in forty storages with sixty carriers", StorageCrowd.Build),
        Model("shoes", "the shoe room: rack, machine, desk, and shoes in hands and on feet", ShowRoom.BuildShoes),
        Model("pairs", "shoes in four looks, dirty, clean, carried and worn", ShowRoom.BuildPairs),
        Model("self_service", "washing machines for people who wash for themselves", ShowRoom.BuildSelfService),
        Model("salon", "tub and table for pets", ShowRoom.BuildSalon),
        Model("gifts", "what is on offer for a while", ShowRoom.BuildGifts),
        Model("rides", "hoverboard, broom and flying carpet with their riders", ShowRoom.BuildRides),
        new("riding", "the player on everything that he can ride in the laundry", GameProgram.Start, () => new ScriptBot(4,
            _ => Ride(RewardOfferType.Hoverboard), _ => Ride(RewardOfferType.Broom), _ => Ride(RewardOfferType.FlyingCarpet))),
        Model("guests", "three stars and their red carpet", ShowRoom.BuildGuests),
        Model("stray", "a dog that waits for somebody in the rain", ShowRoom.BuildStray),
        new("wardrobe", "the wardrobe, visited by somebody who buys and wears one thing after the other", GameProgram.Start, () => new WardrobeBot()),
        Model("costumes", "all there is to wear, and who wears it", FittingRoom.Build),
        Model("carpet_seats", "three couches before, under and after foam", CarpetShopGallery.BuildSeats),
        Model("carpet_machines", "all machines that clean carpets, at work", CarpetShopGallery.BuildMachines),
        Model("carpet_golden", "the carpet of gold", CarpetShopGallery.BuildGolden),
        Model("carpets", "six carpets that are foamed and rinsed, or mended and painted", CarpetRoom.Build),
        Model("cars", "cars from near: dirty, foamed and clean, or dented, mended and painted", CarRoom.Build),
        new("popup", "a popup that is closed and opened again", InterfaceRoom.OpenPopup, () => new PopupBot()),
        new("panel", "a screen that fades in", InterfaceRoom.OpenPanel, () => new OnlookerBot()),
        new("hud", "counters, flying money and the stick", InterfaceRoom.OpenHud, () => new HudBot()),
        new("sounds", "every sound and then all the music, by name; --window --minutes 22 to hear them all", Jukebox.Open, () => new OnlookerBot()),
        new("settings", "the settings, with everything in them pressed", GameProgram.Start, () => new ScriptBot(0.7f,
            PressEscape, LetGo, hands => hands.Tap("Switch"), hands => hands.Tap("Privacy and terms"), _ => { },
            PressEscape, LetGo, PressEscape, LetGo)),
        new("claim", "the two popups that give a diamond", GameProgram.Start, () => new ScriptBot(1.6f,
            _ => MenuManager.Instance.ClaimPopup.Show(), hands => hands.Tap("Claim"), _ => MenuManager.Instance.DetergentClaimPopup.Show(), _ => { },
            hands => hands.Tap("Claim"))),
        new("card", "the card that stands for an advertisement", GameProgram.Start, () => new ScriptBot(1.5f,
            _ => new BreakCards().Show(5, true, () => { }, _ => { }), PressEscape, LetGo, hands => hands.Tap("KEEP WATCHING"),
            PressEscape, LetGo, hands => hands.Tap("LEAVE"))),
        new("store", "the dialog of the store", GameProgram.Start, () => new ScriptBot(3,
            _ => AskForTickets(isSoldOut: false), hands => hands.Tap("TAKE IT"),
            _ => AskForTickets(isSoldOut: true), hands => hands.Tap("See you tomorrow"))),
        new("proposals", "what the store may propose, one after the other", GameProgram.Start, () => new ScriptBot(3,
            [.. ((string[])["c_extra_worker", "ticket_1", "premium_pack_2", "no_ads", "nc_worker_speed", "fairy_pack"])
                .Select(offer => (Action<PlayerHands>)(_ => GameManager.Instance.laundryPurchaseProposer.ForceShowingProposal(offer, "zone")))])),
        new("bundle", "a large pack together with the end of all breaks", GameProgram.Start, () => new ScriptBot(3,
            _ => GameManager.Instance.iapui.noAdsBundle.Open(), _ => { },
            hands => hands.Tap("Buy premium_pack_2"), hands => hands.Tap("TAKE IT"), _ => { }, _ => { })),
        new("helping_hands", "workers who come with a pack and get quicker", GameProgram.Start, () => new ScriptBot(2,
            _ => WorkerBoostOffer.onWorkerBoostBought.Raise(), _ => ExtraWorkerOffer.onExtraWorkerBought.Raise(), _ => { }, _ => { }, _ => { })),
        new("break", "a present for a break, refused and taken, then a break that is only announced", GameProgram.Start, () => new ScriptBot(2.5f,
            _ => Break(InterCondition.GooglePlay), hands => hands.Tap("Refuse"),
            _ => Break(InterCondition.GooglePlay), hands => hands.Tap("TakeBreak"),
            PressEscape, LetGo, _ => Break(InterCondition.NonePlatform), _ => { }, PressEscape, LetGo, _ => { }, hands => hands.Tap("Claim"))),
        new("prompts", "news of versions and the question for a rating", GameProgram.Start, () => new ScriptBot(1.5f,
            [.. Enumerable.Range(0, 6).Select(popup => (Action<PlayerHands>)(_ => ShowPrompt(popup)))])),
        new("notices", "what players are told about files that can't be written or understood", GameProgram.Start, () => new ScriptBot(1.5f,
            _ => Show("FailingSaves"), hands => hands.Tap("PLAY ON"), _ => Show("SettingsMistake"), hands => hands.Tap("PLAY ON"),
            _ => SaveStore.LostFiles.AddRange(["PersistData.damaged", "PersistData.backup.damaged", "V3_Buildings.damaged"]),
            hands => hands.Tap("PLAY ON"))),
        new("away", "what waits for a player who was away for three hours", GameProgram.Start, () => new ScriptBot(2,
            _ => ComeBackLate(), hands => hands.Tap("COLLECT"))),
        new("full_row", "more customers than places before the desk, seen for the first time", GameProgram.Start, () => new ScriptBot(1, _ =>
        {
            // The lesson is marked as done without being played. Both values are set in the
            // script's single step, when the start has already been called.
            PersistManager.Instance.IsOnboardingDone = true;
            Initialize.AppOpenCount = 2;
        })),
        new("collect_all", "a button that collects all money at once", GameProgram.Start, () => new ScriptBot(6,
            _ => FillPile(), hands => hands.Tap("CollectAll"), hands => hands.Tap("RewardButton"), _ => { })),
        new("locked", "the end of a start without the saves' password", StartLocked, () => new OnlookerBot()),
        new("offline", "a connection that is lost and comes back", GameProgram.Start, () => new ScriptBot(3,
            _ => SetNetwork(Network.None), _ => SetNetwork(Network.LocalNetwork))),
        new("mystery_box", "a mystery box that is spun", GameProgram.Start, GiftBots.Spin),
        new("daily_rewards", "the presents of a week", GameProgram.Start, GiftBots.Claim),
        new("older_garden", "the laundry in its older surroundings, and back in the newer ones", GameProgram.Start, () => new ScriptBot(2,
            _ => new EnvSetCheats().OpenOld(), _ => { }, _ => new EnvSetCheats().OpenNew(), _ => { })),
        new("present", "the present of the day on the pavement, which jumps up when somebody comes", GameProgram.Start, GiftBots.Approach),
        new("super_worker", "a super worker who puts on his cape and sets out", GameProgram.Start, GiftBots.HireSuperWorker),
        new("money_bag", "a bag of money that grows and is taken", GameProgram.Start, GiftBots.TakeBag),
        new("offers", "all that can be had for a while in the laundry, at once", GameProgram.Start, GiftBots.ShowOffers),
        new("star", "a star who is received on the red carpet and pays", GameProgram.Start,
            () => new GuestBot(RewardedPopupKeys.Vip, GuestBot.SendStar)),
        new("star_shoes", "the same before the shoe room", GameProgram.Start, () => new GuestBot(RewardedPopupKeys.Vip, GuestBot.SendStarWithShoes)),
        new("cashier", "a cashier who is tried, goes back and is hired", GameProgram.Start,
            () => new GuestBot(RewardedPopupKeys.Cashier, GuestBot.ShortenTrial)),
        new("slapper", "somebody who is hired to wake people in the self-service", GameProgram.Start,
            () => new GuestBot(RewardedPopupKeys.SlapMaster, GuestBot.OpenSelfService)),
        new("free_worker", "a worker who is offered on the screen", GameProgram.Start, GiftBots.Hire),
        new("offer", "an offer for watching the card or for tickets", TreasureRoom.Open, () => new ScriptBot(1.5f,
            _ => OpenOffer(), _ => IdleInventory.EarnMoney(3, Currencies.Ticket), hands => hands.Tap("TicketButton"))),
        new("treasures", "money that lies about, an offer and a door", TreasureRoom.Open, () => new TreasureBot()),
        new("payments", "buildings that are paid in several currencies", PaymentRoom.Open, () => new PaymentBot()),
        new("loading", "the picture of start-up", InterfaceRoom.OpenLoading, () => new OnlookerBot()),
        new("doors", "the doors between two scenes", InterfaceRoom.OpenDoors, () => new DoorsBot()),
        new("garage", "the door before the car wash", InterfaceRoom.OpenGarage, () => new DoorsBot()),
        new("staff", "hiring and training workers", GameProgram.Start, () => new ScriptBot(3,
            _ => Show("Staff"), _ => IdleInventory.EarnMoney(200, Currencies.Money),
            _ => Scenes.FindFirst<HireItemView>()!.RewardButtonClick(), _ => { }, _ => { }, _ => { })),
        new("hired", "new workers, who appear before the player and set to work", GameProgram.Start, () => new ScriptBot(0.5f,
            [_ => { }, _ => { }, .. Enumerable.Repeat<Action<PlayerHands>>(static _ => IdleInventory.GetNewCharacter(Characters.WorkerDirty), 3)])),
        new("idle_staff", "more staff in the laundry than there is work, and where it sleeps", GameProgram.Start, () => new ScriptBot(0.5f,
            [_ => PersistManager.Instance.IsOnboardingDone = true, .. Enumerable.Repeat<Action<PlayerHands>>(static _ =>
            {
                // The same step stands in the list five times and hires one worker of each kind,
                // ten in all. It holds no state, so one delegate can be repeated.
                IdleInventory.GetNewCharacter(Characters.WorkerDirty);
                IdleInventory.GetNewCharacter(Characters.WorkerClean);
            }, 5)]), Minutes: 3),
        new("lockers", "training the player", GameProgram.Start, () => new ScriptBot(3, _ => Show("Lockers"))),
        new("window_shop", "the shop, scrolled from section to section", GameProgram.Start, () => new ScriptBot(3600, _ => ShopBot.Browse())),
        new("windows_laundry", "every window that opens in the laundry, opened and closed again while all is at work", GameProgram.Start,
            () => new WindowTourBot(new FullLaundryBot()), Minutes: 3),
        new("windows_carpet", "the same in the carpet shop", GameProgram.Start, () => new WindowTourBot(new FullCarpetShopBot()), Minutes: 3),
        new("windows_carwash", "the same in the car wash", GameProgram.Start, () => new WindowTourBot(new FullCarWashBot()), Minutes: 3),
        new("shop", "everything in the shop, taken once", GameProgram.Start, () => new ShopBot(), Minutes: 5),
        new("tournament", "the practice cup, from its button to the board and up its ranks", StartWithCup, () => new TournamentBot(), Minutes: 6),
        new("tournament_door", "the same by somebody who has learnt the laundry, up to the first look at the board", StartWithCup,
            () => new TournamentBot(hasLearnt: true), Minutes: 0.5f),
        new("tournament_down", "the same when the service is out of reach: a word at the button, and play goes on", StartWithCup,
            () => new TournamentBot(hasLearnt: true, goesDown: true), Minutes: 0.6f),
        new("street", "a street with sixty customers and twenty workers", StreetRoom.OpenRush, () => new StreetBot()),
        new("sleepers", "people who fall asleep at their machines, and who wakes them", SleeperRoom.Open, () => new SleeperBot()),
        new("street_jam", "the same with hundreds of customers in one heap", StreetRoom.OpenJam, () => new StreetBot()),
        new("testers", "the testers' tools: every option in every business, and the reset at the end", TesterBot.Start,
            () => new TesterBot(), Minutes: 12),
        new("tester_sheets", "the sheets and overlays of the testers", TesterBot.Start, TesterTour.Create, Minutes: 0.52f),
        new("levels", "a way through a bath, level after level: soap, gates, things in the way and steps at the end",
            () => LevelStage.Open(CoursePlan.Sorted), () => new LevelBot()),
        new("slide", "a level in which one is carried along and only moves sideways", () => LevelStage.Open(CoursePlan.Slide), () => new LevelBot()),
        new("samples", "the service layer's sample screens: every row of the demonstration, then the game server's lists", SampleScenes.Open,
            () => new SampleBot(), Minutes: 1.4f),
        new("guide", "a new player who is led through the laundry by a line and arrows", GameProgram.Start, () => new GuideBot(hasLine: true)),
        new("guide_camera", "the same, led by arrows and a camera that looks ahead",
            GameProgram.Start, () => new GuideBot(hasLine: false, ArrowOnboardingState.NewModel)),
        new("guide_screen", "the same, led by an arrow on the screen", GameProgram.Start,
            () => new GuideBot(hasLine: true, ArrowOnboardingState.Sprite)),
    ];

    /// <summary>Something to look at in a scene of its own.</summary>
    static Exhibit Model(string name, string shows, SceneBuilder build) =>
        new(name, shows, () => Scenes.LoadInstead(name, build), () => new OnlookerBot());

    /// <summary>
    /// Switches the tournament on through the settings file and then starts the game. The file
    /// comes first, so that the start can already find the setting. WriteAllText replaces the whole
    /// file, so whatever else stood in it is gone afterwards.
    /// </summary>
    static void StartWithCup()
    {
        File.WriteAllText(Path.Combine(Folders.Data, "settings.json"), """{"services":{"tournament":{"present":true}}}""");
        GameProgram.Start();
    }

    /// <summary>
    /// Goes past GameProgram.Start straight to a scene of its own, which is why it loads the
    /// settings itself, before that scene is built.
    /// </summary>
    static void StartLocked()
    {
        // The screen names their file.
        Settings.Load();
        Scenes.LoadInstead("locked", LockedScene.Build);
    }

    /// <summary>
    /// Gives the screen ten inches in the settings file and starts the game after that. The old
    /// content of the file is lost, so no setting of an earlier run gets through to this one, and
    /// the size stays in the file until something writes it anew.
    /// </summary>
    static void StartOnTablet()
    {
        File.WriteAllText(Path.Combine(Folders.Data, "settings.json"), """{"screenInches":10}""");
        GameProgram.Start();
    }

    /// <summary>
    /// Writes a server address into the settings before the start. The address names the own
    /// machine, so requests to it stay there, and the file is replaced whole as in StartWithCup.
    /// </summary>
    static void StartWithServer()
    {
        File.WriteAllText(Path.Combine(Folders.Data, "settings.json"), """{"zandrel":{"address":"http://localhost:9"}}""");
        GameProgram.Start();
    }

    /// <summary>
    /// Here the start comes first and the change second, the other way round than with the settings
    /// file: the flag is a static member that is set directly in the running game.
    /// </summary>
    static void StartWithoutCards()
    {
        GameProgram.Start();
        AdsManager.isSkippingRewardedAd = true;
    }

    /// <summary>
    /// Makes a step that tells of a purchase at this price. Nothing is bought and no money is taken
    /// here; only the announcement is made. Since the price is a parameter, Prices.Select(Buy)
    /// gives one step each for 20, 700 and 9000.
    /// </summary>
    static Action<PlayerHands> Buy(int price) => _ => PurchaseEvents.Announce(price);

    /// <summary>
    /// Makes seven steps: the change of scene, three empty ones while the business opens, and one
    /// purchase for each price. Without the empty ones the first announcement could fall into the
    /// change of scene. The purchases exhibit has three steps in the laundry and seven for each of
    /// two businesses, seventeen in all.
    /// </summary>
    static Action<PlayerHands>[] BuyIn(SceneType business) =>
        [_ => SceneManager.Instance.ChangeScene(business), _ => { }, _ => { }, _ => { }, .. Prices.Select(Buy)];

    /// <summary>
    /// Opens the store's dialog for 10 tickets. The answer goes to an empty callback, so pressing
    /// TAKE IT adds no tickets here. The script has to tap the button that goes with isSoldOut:
    /// TAKE IT when it is false, See you tomorrow when it is true.
    /// </summary>
    static void AskForTickets(bool isSoldOut) =>
        new StoreDialogs().Ask(new("tickets", ProductKind.Consumable, 1.99m, "10 tickets"), isSoldOut, _ => { });

    /// <summary>
    /// Presses the key and leaves it down. LetGo has to follow before the next PressEscape, since a
    /// key that is still held can't be pressed anew; the scripts therefore name them in pairs.
    /// </summary>
    static void PressEscape(PlayerHands hands) => hands.Hold(Key.Escape);

    static void LetGo(PlayerHands hands) => hands.Hold(Key.Escape, false);

    /// <summary>
    /// Asks for an interstitial under the given condition, which must stand in the configuration
    /// before the request, as that takes no argument. The script uses GooglePlay for the break that
    /// can be refused or taken, and NonePlatform for the one that is only announced.
    /// </summary>
    static void Break(InterCondition condition)
    {
        // Set anew on each call, so that a second break doesn't depend on what the first one left
        // behind.
        PersistManager.Instance.CanShowInter = true;
        GameManager.configs.InterContainer.interCondition = condition;
        AdsManager.Instance.TryShowingInterstitialAds();
    }

    /// <summary>
    /// Puts the player on a ride with something in his hands. It is meant for the laundry, whose
    /// player brain it asks for.
    /// </summary>
    static void Ride(RewardOfferType type)
    {
        // Searched from the player's root down, so that it is his stack and not that of a worker.
        var stack = GameManager.Instance.playerRootTransform.FindInChildren<LaundryIdleStack>()!;
        // Two shoes are added per call and none are taken away here, so the three rides of the
        // script offer him six in all.
        for (int i = 0; i < 2; i++) stack.AddOneItem(Pool.Take(Pieces.DirtyShoes, stack.rootTransform), false, true);
        GameManager.Instance.GetPlayerBrain<LaundryPlayerBrain>(SceneType.Laundry).UseRideable(type, isInfinite: false);
    }

    /// <summary>
    /// Puts the player on the building's drop zone at once, without a walk. The building must be in
    /// the present scene and have such a zone. The lounge_early script also uses this on the
    /// laundry expansion after unlocking it, so the zone has to outlast the purchase.
    /// </summary>
    static void StandBefore(BuildingItem building) => PlayerMovement.Current.agent.PlaceAt(PresentScene.Find(building).dropZone!.Position);

    /// <summary>As if all that comes before had been done.</summary>
    static void StandInYard(float x) =>
        PlayerMovement.Current.agent.PlaceAt(Businesses.CarWash.Origin + new Vector3(x, 0, -6));

    /// <summary>
    /// Prepares a quest that can be fulfilled in another business, and sends the player there. The
    /// script's later steps finish it: they unlock CarpetArea1, return to the laundry and claim the
    /// reward.
    /// </summary>
    static void SendToCarpets()
    {
        PersistManager.Instance.IsOnboardingDone = true;
        PlovikStudio.ArcadeIdleSystem.Tutorial.Tutorial.onLaundryBoardingDone.Raise();
        var tracker = QuestTracker.Instance;
        // Looks for the quest by the id of the very building that the script's next step unlocks.
        // The configuration has to hold such a quest, since the lines below use it without a
        // check.
        var quest = GameManager.configs.quests.Find(quest => quest.itemId == Buildings.CarpetArea1.id)!;
        tracker.QuestProgressions[quest].hasSelected = true;
        // Puts this quest into the first row, in place of what stood there.
        tracker.normalQuestController.questUis[0].ResetProps(quest);
        SceneManager.Instance.ChangeScene(SceneType.Carpet);
    }

    /// <summary>
    /// Enters the town with the carpet shop for sale or for nothing. The configuration is changed
    /// before the scene, so that the town can find it as it opens. To show the other case, the
    /// script goes back to the laundry in between and enters anew.
    /// </summary>
    static void SellCarpets(bool isFree)
    {
        // A new object replaces the whole condition, so its other members fall back to their
        // defaults.
        GameManager.configs.CarpetRoomOpeningCondition = new() { isFree = isFree };
        // Builds the keys map_carpet_money and map_carwash_money, whose entries must exist. Both
        // are switched on whether the shop is free or not.
        foreach (string shop in new[] { "carpet", "carwash" }) GameManager.configs.oneTimePrizeConfigs[$"map_{shop}_money"].isActive = true;
        SceneManager.Instance.ChangeScene(SceneType.SceneSelection);
    }

    /// <summary>
    /// Unlocks two houses while the town is the scene, since they are searched for there, and then
    /// leaves it. The script's next step comes back, so that the town is entered anew.
    /// </summary>
    static void OpenHouses()
    {
        // This house is searched for among inactive objects too, while the search for the salon
        // below doesn't ask for them.
        Scenes.FindFirst<CarwashBuilding>(inactive: true)!.SetUnlocked();
        Scenes.FindFirst<PetGroomingBuilding>()!.SetUnlocked();
        SceneManager.Instance.ChangeScene(SceneType.Laundry);
    }

    /// <summary>
    /// Makes quests progress without play, for scripts that show finished quests or a screen after
    /// the lesson. The lesson is marked as done and its event raised before any progress is
    /// reported.
    /// </summary>
    static void FinishQuests()
    {
        PersistManager.Instance.IsOnboardingDone = true;
        PlovikStudio.ArcadeIdleSystem.Tutorial.Tutorial.onLaundryBoardingDone.Raise();
        QuestTracker.Instance.UpdateQuest(QuestType.ServeCustomer, 42, Characters.Customer.id, "");
        QuestTracker.Instance.UpdateQuest(QuestType.CollectItem, 60, Currencies.DirtyCloth.id, "");
    }

    /// <summary>
    /// Adds an EnvSetCheats to a new object and runs the given action on it while the object is
    /// being built. Every call makes another object, so the script that goes through three styles
    /// makes three.
    /// </summary>
    static void ShowStyle(Action<EnvSetCheats> press) => Scenes.Create("Styles", build: made => press(made.Add<EnvSetCheats>()));

    /// <summary>
    /// Fills the laundry's screen with all that it can show at once. FinishQuests goes first, so
    /// that the lesson counts as done before buttons, tickets and money are asked for. It needs the
    /// laundry's scene, as the two buttons found below are used without a check.
    /// </summary>
    static void FillRims()
    {
        FinishQuests();
        Scenes.FindFirst<IAPUI>()!.SetNoAdsButton(true);
        Scenes.FindFirst<RewardedButton>()!.ActivateButtonAnim();
        IdleInventory.EarnMoney(3, Currencies.Ticket);
        FillPile();
        // Takes in timers that are hidden at the moment, which a search for active ones alone
        // would miss.
        foreach (var timer in Scenes.FindAll<TimerUI>(inactive: true)) timer.StartTimer(90, null);
    }

    /// <summary>
    /// Shows the banner of the simulated advertisements, and then the parent of the button that
    /// goes with it. The cast holds only while the simulated service is in use, and Stage must
    /// exist by then; otherwise the step throws.
    /// </summary>
    static void ShowBanner()
    {
        ((SimulatedAds)OutsideServices.Current.Ads!).Stage!.SetBanner(true, () => { });
        AdsManager.Instance.bannerButton.parentRect.Object.Active = true;
    }

    /// <summary>
    /// Makes a jam: the only station gets a carpet, then one more is put on the counter.
    /// CarpetArea1 has to be unlocked beforehand, which the script does two steps earlier.
    /// </summary>
    static void FillStation()
    {
        ((CarpetArea)PresentScene.Find(Buildings.CarpetArea1)).PreLoadCarpet();
        // The counter is reached through the check-out's input storage; carpets wait there until
        // they are carried to a station.
        var counter = Scenes.FindFirst<CarpetCheckout>()!.checkOutInputStorage.checkOutOutputStorage;
        counter.TryAdd(Pool.Take(Pieces.DirtyCarpets[0]), 0);
        PlayerMovement.Current.agent.PlaceAt(counter.trigger!.Position);
    }

    /// <summary>
    /// Puts a machine into the player's hands and in use. It needs the carpet shop's player brain,
    /// so the script enters the shop first. The rider's script calls it for each value of the enum,
    /// None included.
    /// </summary>
    static void TakeMachine(CarpetCleaningMachineType type) =>
        GameManager.Instance.GetPlayerBrain<CarpetPlayerBrain>(SceneType.Carpet).CarpetCleaningMachineSelector.ChangeMachine(type, isInUse: true);

    /// <summary>
    /// Opens a window by its object's name. Inactive ones are included, as a closed window may be
    /// hidden. The name has to match exactly, as with Staff or Lockers; for an unknown one the
    /// search finds nothing and the call throws.
    /// </summary>
    static void Show(string window) => Scenes.FindAll<Popup>(inactive: true).Find(popup => popup.Object.Name == window)!.Show();

    /// <summary>
    /// Pretends that the player left three hours ago. The game has already started by then, so
    /// LoadQuitDate is called by hand, after the date has been changed.
    /// </summary>
    static void ComeBackLate()
    {
        // The date is kept as text: ToBinary packs it into one whole number, which the string then
        // holds. At 15:00 it stands for 12:00.
        PersistManager.Instance.QuitDate = $"{Clock.Now.AddHours(-3).ToBinary()}";
        Scenes.FindFirst<OfflineEarning>()!.LoadQuitDate();
    }

    /// <summary>
    /// Fills the first of the storages that belong to the collect-all offer, so that its button has
    /// something to collect.
    /// </summary>
    static void FillPile()
    {
        var pile = Scenes.FindFirst<GetAllMoneyOffer>()!.cStorages[0];
        // The pile itself runs the routine that brings the 120 notes, so later steps may find only
        // a part of them there.
        pile.StartRoutine(pile.GenerateItems(Pieces.Note, pile.Object, 120, ProduceMethod.JumpOut, 0.3f, 5));
    }

    /// <summary>
    /// Opens the offer's popup without the player walking to it. The zone may be inactive, so it is
    /// searched for among hidden objects and switched on before its popup is shown.
    /// </summary>
    static void OpenOffer()
    {
        var offer = Scenes.FindFirst<RewardPopupZone>(inactive: true)!;
        offer.Object.Active = true;
        offer.popup.Show();
    }

    /// <summary>
    /// Taps the screen where a place in the world is seen. The point is worked out when the step
    /// runs and not when the script is made, as it depends on where the camera stands by then. Only
    /// X and Y of the result make up the point on the screen.
    /// </summary>
    static void ClickOn(PlayerHands hands, Vector3 place)
    {
        var seen = CameraRig.WorldToScreen(place);
        hands.Tap(new Vector2(seen.X, seen.Y));
    }

    /// <summary>
    /// Changes the connection that the game sees. The cast needs the simulated reachability to be
    /// in use. The script sets None and then LocalNetwork, for the loss and the return.
    /// </summary>
    static void SetNetwork(Network network) => ((SimulatedReachability)OutsideServices.Current.Reachability!).Network = network;

    /// <summary>
    /// Shows one prompt alone, chosen by its place in a joined list. The script calls it with 0 to
    /// 5, so the two sources together must hold at least six popups, or the index throws.
    /// </summary>
    static void ShowPrompt(int number)
    {
        // The version popups come first and the rating ones after them: with four of the first
        // kind, number 4 would be the first of the second.
        var popups = Scenes.FindFirst<AppVersionChecker>()!.Object.FindAllInChildren<Popup>(inactive: true)
            .Concat(Scenes.FindFirst<AppRater>(inactive: true)!.Object.FindAllInChildren<Popup>(inactive: true)).ToList();
        // Hides all of them, even the one about to be shown, so that the one from the step before
        // is gone. This is only tidying up, so it asks for no animation and no notice.
        foreach (var other in popups) other.Hide(animated: false, withoutNotify: true);
        // The last popup comes from the rating, whose objects may be inactive; a popup under an
        // inactive parent would stay unseen.
        popups[^1].Object.Parent!.Active = true;
        popups[number].Show();
    }

    /// <summary>
    /// Compares names exactly, so Carpet doesn't find carpet, and gives null when nothing matches.
    /// It searches the table alone, and the run that Print adds at the end is no entry of it.
    /// </summary>
    public static Exhibit? Find(string name) => Array.Find(All, exhibit => exhibit.Name == name);

    public static void Print(TextWriter writer)
    {
        // Pads the name to 20 columns: hud gets 17 spaces and room_self_service 3. A longer name
        // wouldn't be cut, but one of 20 letters or more would run into its text.
        foreach (var exhibit in All) writer.WriteLine($"{exhibit.Name,-20}{exhibit.Shows}");
        writer.WriteLine($"{KillRun.Name,-20}{KillRun.Shows}");
    }
}
