namespace Quenvar.Desktop;

/// <summary>The models on the graphics card: sent when first drawn, removed when nothing has shown them for a while.</summary>
sealed class GpuModels : IDisposable
{
    const int TidyEvery = 600, KeepFor = 3600;

    readonly Dictionary<MeshData, GpuModel> _models = [];
    int _frame;

    public GpuModel Of(MeshData mesh)
    {
        if (!_models.TryGetValue(mesh, out var model)) _models[mesh] = model = new(mesh);
        model.UsedIn = _frame;
        return model;
    }

    /// <summary>Call after each frame.</summary>
    public void Tidy()
    {
        if (++_frame % TidyEvery != 0) return;
        foreach (var (mesh, model) in _models)
        {
            if (_frame - model.UsedIn < KeepFor) continue;
            model.Dispose();
            _models.Remove(mesh);
        }
    }

    public void Dispose()
    {
        foreach (var model in _models.Values) model.Dispose();
    }
}
