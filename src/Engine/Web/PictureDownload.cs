using SkiaSharp;

namespace Quenvar.Engine;

/// <summary>Fetches pictures that somebody put on a web server.</summary>
public static class PictureDownload
{
    const int MaxSidePixels = 1024;

    /// <summary>Fetches a picture and answers once, on the main thread: with it, or without one and why. A known one is there at once.</summary>
    public static void Start(string address, Action<Picture?, string> answered)
    {
        if (Web.IsSafe(address) && Pictures.Named(address) is { Source: not null } known) answered(known, "");
        else Fetch(address, answered);
    }

    static void Fetch(string address, Action<Picture?, string> answered)
    {
        PixelSource? source = null;
        Web.Send(new("GET", address) { ReadBytes = file => source = Decode(file) }, reply =>
        {
            if (source is not null) answered(Pictures.Add(address, source), "");
            else if (reply.IsSuccess) answered(null, "This is no picture.");
            else answered(null, reply.IsConnectionError ? reply.Problem : $"{reply.Status} {reply.Problem}");
        });
    }

    static PixelSource? Decode(byte[] file)
    {
        using var codec = SKCodec.Create(new MemoryStream(file));
        if (codec is null || codec.Info.Width > MaxSidePixels || codec.Info.Height > MaxSidePixels) return null;
        using var bitmap = SKBitmap.Decode(codec);
        if (bitmap is null) return null;
        var pixels = Array.ConvertAll(bitmap.Pixels, pixel => new Rgba(pixel.Red, pixel.Green, pixel.Blue, pixel.Alpha));
        return new(bitmap.Width, bitmap.Height, () => pixels);
    }
}
