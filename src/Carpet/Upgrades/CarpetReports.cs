namespace Quenvar.Carpet;

/// <summary>What analytics hears of the carpet shop.</summary>
public static class CarpetReports
{
    extension(AnalyticsManager analytics)
    {
        /// <summary>Reports that something has improved in the carpet shop.</summary>
        public void SendCarpetUpgradeEvent(CarpetUpgradeType type, CostType cost, int level)
        {
            string word = type == CarpetUpgradeType.MovementSpeed ? "speed" : $"{type}",
                name = $"carpet:you:{word}:{cost}:level_{level}".ToLowerInvariant();
            analytics.SendClearly(name, name.Replace(':', '_').AbCarpetEvent());
        }
    }
}
