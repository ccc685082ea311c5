namespace PlovikStudio.ArcadeIdleSystem.Storages;

/// <summary>A bundle with its lid, and the same without for those that lie under others.</summary>
public readonly record struct MoneyLayerMeshMatcher(MeshData normal, MeshData topless);

/// <summary>The bundles that a pile of money shows instead of single notes. Set up with the pile, which tells it how many notes there are.</summary>
public sealed class ModelLayerContainer
{
    /// <summary>How many of the next smaller form merge into a little, medium, big and huge bundle.</summary>
    static readonly int[] MergeSizes = [9, 5, 3, 3];

    public List<MeshView> littleLayers = [], mediumLayers = [], bigLayers = [], hugeLayers = [];
    public List<MoneyLayerMeshMatcher> moneyLayerMeshMatchers = [];

    readonly Dictionary<MeshData, MeshData> _toplessByNormal = [], _normalByTopless = [];
    List<MeshView>[] _layers = [];

    public void Init()
    {
        _layers = [littleLayers, mediumLayers, bigLayers, hugeLayers];
        foreach (var (normal, topless) in moneyLayerMeshMatchers)
        {
            _toplessByNormal.Add(normal, topless);
            _normalByTopless.Add(topless, normal);
        }
    }

    public void SetLayerTopless(bool isTopless, MeshView layer)
    {
        var counterparts = isTopless ? _toplessByNormal : _normalByTopless;
        if (layer.Mesh is { } mesh && counterparts.TryGetValue(mesh, out var other)) layer.Mesh = other;
    }

    /// <summary>Shows as few and as large bundles as there are notes and models for. Returns how many notes they stand for.</summary>
    public int Show(int notes)
    {
        int count = notes, merged = 0;
        for (int size = 0; size < _layers.Length; size++)
        {
            int bundles = Math.Min(count / MergeSizes[size], _layers[size].Count), replaced = bundles * MergeSizes[size];
            if (size == 0) merged = replaced;
            else ShowRange(_layers[size - 1], replaced, count);
            count = bundles;
        }
        ShowRange(hugeLayers, 0, count);
        PutLidOnTop();
        return merged;
    }

    public void SetOpacity(float opacity)
    {
        foreach (var layers in _layers)
            foreach (var layer in layers) layer.Tint = Rgba.White.WithOpacity(opacity);
    }

    public void ResetLayers()
    {
        foreach (var layers in _layers)
            foreach (var layer in layers) layer.Object.Active = false;
    }

    void ShowRange(List<MeshView> layers, int from, int to)
    {
        for (int i = 0; i < layers.Count; i++)
        {
            layers[i].Object.Active = i >= from && i < to;
            SetLayerTopless(isTopless: true, layers[i]);
        }
    }

    /// <summary>Puts lids on the smallest bundles, which lie on the others.</summary>
    void PutLidOnTop()
    {
        foreach (var layers in _layers)
            for (int i = layers.Count - 1; i >= 0; i--)
            {
                if (!layers[i].Object.Active) continue;
                SetLayerTopless(isTopless: false, layers[i]);
                return;
            }
    }
}
