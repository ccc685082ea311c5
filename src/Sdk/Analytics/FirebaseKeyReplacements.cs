namespace _Game.Scripts;

/// <summary>What the names of split events are shortened to, in this order, as the analytics suite takes only short ones.</summary>
public static class FirebaseKeyReplacements
{
    public static readonly OrderedDictionary<string, string> Replacements = new()
    {
        ["proposal"] = "prpsl",
        ["show"] = "shw",
        ["c_extra_worker_hire"] = "xtr_wrkr_hre",
        ["nc_premium_pack_no_ads"] = "nc_pp_na",
        ["nc_premium_pack_2_no_ads"] = "nc_pp2_na",
        ["nc_marbie_and_ben_pack_no_ads"] = "mr_bn_pck_na",
        ["nc_marbie_and_ben_pack"] = "mr_bn_pck",
        ["session_start"] = "ss_strt",
        ["hire_popup_close"] = "hre_ppup_cls",
        ["rewarded_grant"] = "rwr_grnt",
        ["pre_inter"] = "pre_int",
        ["post_inter"] = "pst_int",
        ["nc_marbie_pack_no_ads"] = "mrbie_pck_n_ad",
        ["no_level"] = "n_lvl",
        ["rewarded"] = "rwr",
        ["money"] = "mny",
    };
}
