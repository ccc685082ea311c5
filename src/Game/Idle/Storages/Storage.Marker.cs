/*
 * Shows a sign over a storage that is full and not empty, growing it from nothing to the scale
 * noted at creation.
 */
using System.Numerics;
using Quenvar.Engine;

namespace PlovikStudio.ArcadeIdleSystem.Storages;

// The sign above a full storage.
public abstract partial class Storage
{
    const float MaxTextHeight = 1, MaxTextBack = 1.5f, MaxTextSeconds = 0.25f;

    /// <summary>This far beyond its capacity the sign moves behind the heap.</summary>
    const int HeapedFrom = 3;

    Vector3 _maxTextScale;

    void PrepareMaxText()
    {
        if (!maxText) return;
        _maxTextScale = maxText.LocalScale;
        maxText.Active = false;
    }

    void UpdateMaxText()
    {
        if (!maxText) return;
        // A capacity of 0 is full even without items, and the position below needs one.
        if (!IsFull || items.Count == 0)
        {
            maxText.Active = false;
            return;
        }
        // With a capacity of 10, 13 items are not heaped, 14 are.
        bool isHeaped = items.Count > capacity + HeapedFrom;
        maxText.Position = (isHeaped ? items[0].Position - new Vector3(0, 0, MaxTextBack) : items[^1].Position) + new Vector3(0, MaxTextHeight, 0);
        // A sign already showing only moves; its growth isn't restarted.
        if (maxText.Active) return;
        maxText.Active = true;
        Tweens.Kill(maxText);
        maxText.ScaleTo(_maxTextScale, MaxTextSeconds).From(Vector3.Zero).Ease(Ease.OutBack);
    }
}
