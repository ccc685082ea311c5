using System.Collections;

namespace _Game.Scripts;

/// <summary>Picks the background of a row by how many of its children can be seen, whenever it is switched on.</summary>
public sealed class ShopImageSizeAdjuster : Component
{
    public int minChild = 1;

    /// <summary>For few children, for three, for more.</summary>
    public List<Picture> sprites = [];

    public UiImage image = null!;
    public SceneObject parent = null!;

    static readonly Wait UntilShown = Wait.Seconds(0.1f);

    protected override void OnEnable() => StartRoutine(Adjust());

    IEnumerator Adjust()
    {
        yield return UntilShown;
        int count = 0;
        foreach (var child in parent.Children)
            if (child.ActiveInScene) count++;
        int size = count >= 4 ? 2 : count == 3 && minChild < 3 ? 1 : 0;
        if (size < sprites.Count) image.Picture = sprites[size];
    }
}
