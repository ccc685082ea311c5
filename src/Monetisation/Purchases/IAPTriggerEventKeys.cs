namespace PlovikStudio.IAP;

/// <summary>What made a player ask for a purchase, as analytics names it.</summary>
public static class IAPTriggerEventKeys
{
    public const string
        Zone = "zone", Offer = "offer", PreInter = "pre_inter", PostInter = "post_inter", WorkerPopupClose = "hire_popup",
        SessionStart = "session_start", RewardedGrant = "rewarded_grant", Inventory = "inventory", DebugPanel = "debug_panel",
        CarWashShop = "cw_shop", BuildingOpen = "unlock", MapOpen = "map_open";
}
