namespace Quenvar.SceneBuilders;

/// <summary>Builds what a potion does: bubbles round whoever has drunk it, and a coloured rim round the screen.</summary>
static class PotionProps
{
    /// <summary>Bubbles that rise round the player, and from the bottle, too.</summary>
    public static readonly ParticleLook Fizz = new(ParticleShape.Bubble)
    {
        Colours = [0xFFB3D6, 0xFF7FB8, Palette.White], Size = 0.1f, EndSize = 0.26f, LifeSeconds = 1.3f, Speed = 0.9f, ScatterSpeed = 0.3f,
        Radius = 0.35f, Gravity = -0.4f,
    };

    static readonly Rgba RimColour = 0xFF5FA8;

    static readonly ParticleLook Trail = new(ParticleShape.Bubble)
    {
        Colours = [0xFFB3D6, 0xC9A2FF, Palette.White], Size = 0.32f, EndSize = 0.06f, LifeSeconds = 0.9f, Speed = 0.6f, ScatterSpeed = 0.6f,
        Radius = 0.4f, Gravity = -0.6f,
    };

    /// <summary>Hangs on the player, who outlasts the yard: from a new template on each visit, used ones would gather there.</summary>
    static readonly Template<PotionParticle> Bubbles = new("Potion particles", made =>
    {
        var fizz = made.AddEmpty("Fizz", new(0, 1, 0)).AddBurst(Fizz, 16, 6);
        var trail = made.AddEmpty("Trail", new(0, 0.5f, 0)).AddBurst(Trail, 0, 22);
        return made.Add<PotionParticle>(it =>
        {
            it.potionParticle = fizz;
            it.bubbleParticle = trail;
            it.player = BusinessBuilder.Shared.playerMovement;
        });
    });

    /// <summary>By how many per cent the player gets faster at least, in whatever he does.</summary>
    public static int MinGainPercent
    {
        get
        {
            var (speed, washing, repair) = PotionScales.Configured;
            float min = MathF.Min(speed, MathF.Min(washing, repair));
            return (int)MathF.Round((min - 1) * 100);
        }
    }

    public static PotionEffect MakeEffect() => new()
    {
        player = CarWashPlayerBuilder.Player,
        cameraZoomer = CarWashCameraBuilder.Zoomer,
        sound = SoundTable.FindSound("PotionDrink"),
        potionParticlePrefab = Bubbles,
        potionCanvasFXPrefab = new("Potion rim", made =>
        {
            made.Add<UiCanvas>(layer => layer.SortingOrder = Windows.HudSortingOrder - 1);
            var edges = new List<UiImage>();
            foreach (var anchor in (ReadOnlySpan<Vector2>)[Anchor.Left, Anchor.Right, Anchor.Top, Anchor.Bottom])
                edges.Add(AddEdge(made, anchor));
            var group = made.Add<UiGroup>();
            return made.Add<PotionCanvasFX>(it =>
            {
                it.canvasGroup = group;
                it.edges = [.. edges];
            });
        }),
    };

    /// <summary>Adds the glow along one edge of the screen, beyond which it lies.</summary>
    static UiImage AddEdge(SceneObject layer, Vector2 anchor)
    {
        const float width = 40;
        var edge = Elements.AddBox(layer, new BoxLook(RimColour).Shadow(0, 0, RimColour.WithOpacity(0.75f)), "Edge");
        bool isUpright = anchor.Y == 0.5f;
        edge.Rect.AnchorMin = isUpright ? new(anchor.X, 0) : new(0, anchor.Y);
        edge.Rect.AnchorMax = isUpright ? new(anchor.X, 1) : new(1, anchor.Y);
        var aside = (anchor - Anchor.Middle) * 2 * width;
        var half = isUpright ? new Vector2(width / 2, 0) : new Vector2(0, width / 2);
        edge.Rect.OffsetMin = aside - half;
        edge.Rect.OffsetMax = aside + half;
        return edge;
    }
}
