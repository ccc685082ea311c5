namespace Quenvar.Engine;

/// <summary>
/// Something an image can show, known by its name. Where its pixels come from is told by its source; the painter fetches them once.
/// </summary>
public sealed class Picture
{
    internal Picture(string name) => Name = name;

    public string Name { get; }

    /// <summary>Number of the picture's cell in the sheet that holds all pictures; none until it is first shown.</summary>
    public int? Cell { get; internal set; }

    /// <summary>Where the pixels come from. Null until somebody adds a source; such a picture shows nothing.</summary>
    public PictureSource? Source { get; internal set; }

    /// <summary>Width of the picture divided by its height.</summary>
    public float Aspect => Source is { } source && source.Height > 0 ? source.Width / (float)source.Height : 1;
}

/// <summary>Where a picture's pixels come from.</summary>
public abstract record PictureSource(int Width, int Height);

/// <summary>Pixels made in code, row by row from the top left; painted once, when the picture is first drawn.</summary>
public sealed record PixelSource(int Width, int Height, Func<Rgba[]> Paint) : PictureSource(Width, Height);

/// <summary>A photograph of models; the camera fits their size. Yaw and pitch tell from which side, seen from +z with +x at the right.</summary>
public sealed record PhotographSource(float YawRadians, float PitchRadians, Func<MeshData[]> MakeModels) : PictureSource(1, 1);
