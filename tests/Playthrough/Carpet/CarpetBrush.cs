using Quenvar.Art.Carpet;

namespace Quenvar.Playthrough;

/// <summary>Cleans carpets without anybody who holds a machine.</summary>
static class CarpetBrush
{
    /// <summary>Works on a carpet from its left edge on.</summary>
    public static void StrokeFromLeft(CarpetStation station, float share)
    {
        var (width, depth) = (CarpetModels.Size.X / 2, CarpetModels.Size.Y / 2);
        for (float z = -depth; z <= depth; z += 0.2f)
            station.cloth.Stroke(station.Object.ToWorld(new(-width, 0, z)), station.Object.ToWorld(new(width * (share * 2 - 1), 0, z)), 0.2f);
    }
}
