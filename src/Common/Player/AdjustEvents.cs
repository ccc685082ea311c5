namespace PlovikStudio.Utilities;

/// <summary>Which milestones were already reported to the attribution service; each is reported once for an installation.</summary>
public sealed class AdjustEvents
{
    public bool didSentNextRoom10K, didSentNextRoom30K, didSentNextRoom50K, didSentNextRoom70K;

    public AdjustLtvEvent
        adLtv010 = new(), adLtv020 = new(), adLtv030 = new(), adLtv040 = new(), adLtv050 = new(), adLtv060 = new(),
        adLtv070 = new(), adLtv080 = new(), adLtv090 = new(), adLtv100 = new(), adLtv110 = new(), adLtv120 = new();
}

/// <summary>A milestone of earnings from ads.</summary>
public sealed class AdjustLtvEvent
{
    public bool didSent;
    public double adRevenueTotal;
}
