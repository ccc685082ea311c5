using System.Diagnostics;

namespace Quenvar.Desktop;

/// <summary>
/// Makes the pictures of the interface while the game goes on: models and silhouettes on other threads, photographs here, one at a time, so that a
/// window that opens for the first time doesn't hold up its frame. Owned by the <see cref="InterfaceTextures"/>.
/// </summary>
sealed class PictureMaker(string cacheFolder)
{
    /// <summary>What an order has come to: the image or, on the way there, the models to photograph.</summary>
    readonly record struct Work(PictureCell? Image, MeshData[] Models);

    sealed record Order(Picture Picture, PictureSource Source, Task<Work> Work);

    readonly PictureCache _cache = new(cacheFolder);
    readonly List<Order> _orders = [];
    Photographer? _photographer;

    public void Begin(Picture picture)
    {
        var source = picture.Source!;
        _orders.Add(new(picture, source, Task.Run(() => FindImageOrModels(picture.Name, source))));
    }

    /// <summary>The next picture that is ready before the time is over; null if there is none.</summary>
    /// <param name="startTimestamp">When the frame's time for pictures began, as the stopwatch tells it.</param>
    /// <param name="seconds">How much time there is.</param>
    public (Picture Picture, PictureCell Image)? Take(long startTimestamp, float seconds)
    {
        while (_orders.Count > 0)
        {
            double secondsLeft = seconds - Stopwatch.GetElapsedTime(startTimestamp).TotalSeconds;
            if (secondsLeft <= 0) return null;
            int readyIndex = _orders.FindIndex(static order => order.Work.IsCompleted);
            if (readyIndex < 0)
            {
                _ = Task.WaitAny([.. _orders.Select(static order => order.Work)], TimeSpan.FromSeconds(secondsLeft));
                continue;
            }
            var order = _orders[readyIndex];
            _orders.RemoveAt(readyIndex);
            if (order.Picture.Source != order.Source) continue; // there is a newer one
            if (order.Work.Result.Image is { } image) return (order.Picture, image);
            _orders.Add(order with { Work = Photograph(order.Picture.Name, (order.Source as PhotographSource)!, order.Work.Result.Models) });
        }
        return null;
    }

    Work FindImageOrModels(string name, PictureSource source)
    {
        try
        {
            if (source is PixelSource pixels) return new(PictureCell.Of(pixels), []);
            if (_cache.Find(name) is { } kept) return new(kept, []);
            return new(null, ((PhotographSource)source).MakeModels());
        }
        catch (Exception error)
        {
            Log.Exception(error, $"making the picture {name}");
            return new(PictureCell.Of(new byte[PictureCell.ColourBytes]), []);
        }
    }

    async Task<Work> Photograph(string name, PhotographSource source, MeshData[] models)
    {
        _photographer ??= new();
        var image = await _photographer.Photograph(source, models).ConfigureAwait(false);
        _ = _cache.Keep(name, image);
        return new(image, []);
    }
}
