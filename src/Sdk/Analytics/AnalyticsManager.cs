namespace _Game.Scripts;

/// <summary>
/// Where every feature reports what the player did.
/// Created in the splash scene, because start-up needs it before the other managers are there; it survives the loads.
/// </summary>
public sealed class AnalyticsManager : Singleton<AnalyticsManager>
{
    /// <summary>Shortens ids for the analytics suite, in this order.</summary>
    static readonly (string From, string To)[] IdAbbreviations =
    [
        ("machine", "mch"), ("washing", "wsh"), ("selfwash", "self"), ("dirty_basket", "basket"), ("checkout", "cht"), ("next_room", "nx_rm"),
        ("nc_premium_pack_2_no_ads", "nc_pp2_na"), ("nc_marbie_and_ben_pack", "nc_ben_pack"), ("notification", "noti"), ("right", "rgt"),
        ("left", "lft"), ("level", "lvl"),
    ];

    /// <summary>Names of the event that a business is learnt, where it hasn't the usual one.</summary>
    static readonly Dictionary<SceneType, string> TutorialDoneNames = new() { [SceneType.Carpet] = "c_tutorial_done" };

    /// <summary>The player takes part in a tournament, which marks the names of events.</summary>
    public bool isJoinedToTournament;

    /// <summary>The screen can be recorded. Whether and when it is, is up to the configuration.</summary>
    public bool smartLookInitialized;

    /// <summary>The room of the player, under which many events are filed. The managers bring theirs.</summary>
    public PlayerLocation playerLocation = new();

    public EventPusher EventPusher { get; } = new();

    /// <summary>Decides about what is told once a run.</summary>
    public WardrobeEventFilter WardrobeRules { get; } = new();

    public void ResolveDependencies() => EventPusher.ResolveDependencies();

    /// <summary>Sends a key with parameters to the analytics suite, unless told otherwise, and the key alone as a design event.</summary>
    public void SendEvent(string key, Dictionary<string, object?>? parameters = null, bool isSuiteEvent = true, bool isItemNameInKey = false)
    {
        if (isSuiteEvent)
        {
            TrySendSmartLookEvent(key);
            EventPusher.PushFirebaseEvent(key, parameters ?? []);
        }
        key = AddTournamentMark(key, ':');
        if (isItemNameInKey && parameters != null && parameters.TryGetValue("item_name", out var item)) key += $":{item}";
        EventPusher.PushGAEvent(key);
    }

    /// <summary>Sends a whole name whose parts are separated by colons; the analytics suite gets as much of it as it takes.</summary>
    public void SendEvent(string name)
    {
        name = AddTournamentMark(name, ':');
        SendClearly(name, name.Replace(':', '_'));
    }

    /// <summary>Sends one event under two finished names.</summary>
    public void SendClearly(string name, string suiteName)
    {
        EventPusher.PushGAEvent(AddTournamentMark(name));
        if (suiteName.Length > 0) PushSuiteEvent(suiteName);
    }

    /// <summary>The player has learnt a business.</summary>
    public void SendTutorialDoneEvent(SceneType scene) => PushSuiteEvent(TutorialDoneNames.GetValueOrDefault(scene, "tutorial_done"));

    /// <summary>A step of the carpet shop's tutorial.</summary>
    public void SendCarpetTutorialEvent(string step) => SendClearly($"carpet:tutorial:other:other:{step}", "");

    /// <summary>A business, or with "global" the whole game, is finished.</summary>
    public void SendGameEndEvent(string venue) => SendClearly($"global:other:other:game_finish:{venue}", $"global_other_other_game_finish_{venue}");

    /// <summary>Reports that a save had to be repaired.</summary>
    public void SendBugFixEvent(string itemName) => SendEvent("bug_fix", new() { ["item_name"] = itemName });

    /// <summary>Shortens an id in place.</summary>
    public static void CheckAbbreviation(ref string text)
    {
        if (text == "dailyreward")
        {
            text = "drw";
            return;
        }
        foreach (var (from, to) in IdAbbreviations) text = text.Replace(from, to);
    }

    /// <summary>The event's name for the analytics suite; null where it counts no such event.</summary>
    public static string? ConvertToAbbreviation(
        string category, string id, string unlockType, CostType costType, int? level, string? result, EventOutcome? state)
    {
        CheckAbbreviation(ref id);
        if (category == "iap" && !string.IsNullOrEmpty(result))
            return result.Contains("success") ? $"iap_{id}_success" : result.Contains("fail") ? $"iap_{id}_fail" : null;
        string how = unlockType switch
        {
            "produceduration" => "pdr", "stackduration" => "sdr", "movementspeed" => "mvs",
            "capacity" => "cpt", "stackcapacity" => "scp", "collectcapacity" => "ccpt", _ => unlockType,
        };
        string cost = costType switch
        {
            CostType.Currency => "mny", CostType.Rewarded => "rwr", CostType.Both => "bth", CostType.Iap => "iap",
            CostType.CurrencyDiamond => "dmd", CostType.Time => "time", _ => $"{costType}".ToLowerInvariant(),
        };
        string end =
            level is not null ? $"lvl_{level}"
            : !string.IsNullOrEmpty(result) ? result
            : state is null ? "n_lvl"
            : $"{state}".ToLowerInvariant();
        return string.Join('_', category, id.AbRewardedEvent(), how, cost, end);
    }

    public void SendEvent(
        string category, string id, string unlockType, CostType costType, int? level,
        string? result = null, bool includeRevenue = false, EventOutcome? state = null)
    {
        string cost = costType switch
        {
            CostType.Currency => "money", CostType.CurrencyDiamond => "diamond", _ => $"{costType}".ToLowerInvariant(),
        };
        id = id == "nc_premium_pack_no_ads" ? "nc_prmum_pck_no_ads" : id.ToLowerInvariant();
        string end =
            level is not null ? $"level_{level}"
            : state is not null ? $"{state}".ToLowerInvariant()
            : string.IsNullOrEmpty(result) ? "no_level"
            : result;
        string name = string.Join(':', category, id, unlockType, cost, end);
        EventPusher.PushGAEvent(AddTournamentMark(name));

        bool isCurrencyPack = costType == CostType.Iap && state == EventOutcome.Buy && (id.Contains("ticket") || id.Contains("diamond"));
        string? shortName = isCurrencyPack ? $"buy_iap_{id}" : ConvertToAbbreviation(category, id, unlockType, costType, level, result, state);
        if (string.IsNullOrEmpty(shortName)) return;
        TrySendSmartLookEvent(shortName);
        if (includeRevenue) EventPusher.PushFirebaseEventWithRevenue(shortName, PersistManager.Instance.AdRevenueTotal);
        else EventPusher.PushFirebaseEvent(EventPusher.Shorten(shortName));
    }

    /// <summary>Sends five words as one name, shortened for the analytics suite.</summary>
    public void SendSplitEvent(string first, string second, string third, string fourth, string fifth)
    {
        EventPusher.PushGAEvent(string.Join(':', first, second, third, fourth, fifth).ToLowerInvariant());
        string name = string.Join('_', first, second, third, fourth, fifth).ToLowerInvariant();
        foreach (var (from, to) in FirebaseKeyReplacements.Replacements) name = name.Replace(from, to);
        EventPusher.PushFirebaseEvent(EventPusher.Shorten(name));
    }

    public void SendBuildingEvent(
        string eventCategory, string id, string unlockType, CostType costType,
        int? level = null, bool includeRevenue = false, EventOutcome? outcome = null) =>
        SendEvent(eventCategory, id, unlockType, costType, level, outcome is null ? null : $"{outcome}".ToLowerInvariant(), includeRevenue);

    /// <summary>Tells the attribution service that a milestone was reached, if there is a token for it.</summary>
    public void SendAdjustEvents(int number) => TrySendAdjustEvent(AdjustHelper.GetToken(number));

    /// <summary>Tells the attribution service that a count was reached, by the name of its event.</summary>
    public void SendAdjustProgressEvent(string name) => TrySendAdjustEvent(AdjustHelper.GetToken(name));

    /// <summary>Tells the attribution service that a part of a business was bought, by the name of its event.</summary>
    public void SendBuildingAdjustEvent(string name) => TrySendAdjustEvent(AdjustHelper.GetToken(name));

    /// <summary>Lets an event count for the start of a recording of the screen. The one that starts it is marked there.</summary>
    public void TrySendSmartLookEvent(string name)
    {
        if (!smartLookInitialized || !LaundryRemoteConfig.Current.isSmartLookActive || SmartLookManager.HasRecordingStarted) return;
        SmartLookManager.Instance.OnEventProgressed(name);
        if (SmartLookManager.HasRecordingStarted) OutsideServices.Current.SessionRecording?.Send(name);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SavedRecords.onRepaired += SendBugFixEvent;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        SavedRecords.onRepaired -= SendBugFixEvent;
    }

    void TrySendAdjustEvent(string token)
    {
        if (token.Length > 0) EventPusher.PushAdjustEvent(token);
    }

    /// <summary>Changes the name of an event as long as the player takes part in a tournament.</summary>
    string AddTournamentMark(string name, char separator = '_') =>
        isJoinedToTournament ? $"t{LaundryRemoteConfig.Current.tournamentId}{separator}{name}" : name;

    void PushSuiteEvent(string suiteName)
    {
        suiteName = EventPusher.Shorten(suiteName);
        EventPusher.PushFirebaseEvent(suiteName);
        TrySendSmartLookEvent(suiteName);
    }
}
