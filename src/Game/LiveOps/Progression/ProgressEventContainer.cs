namespace PlovikStudio.Ads;

/// <summary>What is counted for the attribution service. Saves hold names and numbers.</summary>
public enum ProgressEventType { Rewarded, Interstitial, TimeSpent }

/// <summary>The name of an event, and the count at which it is sent; -1 for every step.</summary>
public readonly record struct ProgressEventBlock(string androidKey, int target);

/// <summary>Counts one kind of progress and reports its milestones, each once. Saved by its owner.</summary>
public sealed class ProgressEventContainer
{
    const int EveryStep = -1;

    public ProgressEventType progressEventType;
    public List<ProgressEventBlock> adjustRewardBlockList = [];
    public int progress;

    public void IncreaseValue()
    {
        progress++;
        foreach (var block in adjustRewardBlockList.FindAll(block => block.target == progress || block.target == EveryStep))
        {
            AnalyticsManager.Instance.SendAdjustProgressEvent(block.androidKey);
            if (block.target != EveryStep) adjustRewardBlockList.Remove(block);
        }
    }
}
