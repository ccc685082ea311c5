using SkiaSharp;

namespace Quenvar.Engine;

/// <summary>Fetches pictures that somebody put on a web server.</summary>
public static class PictureDownload
{
    const int LongestWait = 10, MostBytes = 8 << 20, MostPixels = 1024;

    static readonly HttpClient Client = new(new SocketsHttpHandler { UseCookies = false })
    {
        Timeout = TimeSpan.FromSeconds(LongestWait), MaxResponseContentBufferSize = MostBytes,
    };

    /// <summary>Answers once, on the main thread: with the picture, or without one and why. One that is known by now is there at once.</summary>
    public static void Start(string address, Action<Picture?, string> answered)
    {
        if (Web.IsSafe(address) && Pictures.Named(address) is { Source: not null } known) answered(known, "");
        else MainThread.Run(() => Fetch(address, answered));
    }

    static async Task Fetch(string address, Action<Picture?, string> answered)
    {
        PixelSource? source = null;
        string problem = "";
        try
        {
            if (!Web.IsSafe(address)) problem = "This is no address of an encrypted server.";
            else source = Decode(await Client.GetByteArrayAsync(address));
            if (source is null && problem == "") problem = "This is no picture.";
        }
        catch (Exception failure) when (failure is HttpRequestException or TaskCanceledException)
        {
            problem = failure.Message;
        }
        MainThread.Post(() => answered(source is null ? null : Pictures.Add(address, source), problem));
    }

    static PixelSource? Decode(byte[] file)
    {
        using var codec = SKCodec.Create(new MemoryStream(file));
        if (codec is null || codec.Info.Width > MostPixels || codec.Info.Height > MostPixels) return null;
        using var bitmap = SKBitmap.Decode(codec);
        if (bitmap is null) return null;
        var pixels = Array.ConvertAll(bitmap.Pixels, pixel => new Rgba(pixel.Red, pixel.Green, pixel.Blue, pixel.Alpha));
        return new(bitmap.Width, bitmap.Height, () => pixels);
    }
}
