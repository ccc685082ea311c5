namespace _Game.Scripts;

/// <summary>The row of numbered blocks behind a level. Whoever ends the level asks it where the player is to land.</summary>
public sealed class HighScorePlatform : Component
{
    /// <summary>Priority of the platform's camera where no other one follows the player.</summary>
    const int UsualPriority = 11;

    /// <summary>From orange to red, the long way round.</summary>
    static readonly Rgba[] Hues =
    [
        0xFF9A3D, 0xFFA53B, 0xFFB03A, 0xFFBB39, 0xFFC63A, 0xFFD13C, 0xFFDC40, 0xF6E045, 0xE4E04A, 0xD0DE4F, 0xBADB55, 0xA3D75B,
        0x8BD362, 0x74CF6A, 0x5FCB75, 0x4DC884, 0x40C696, 0x38C4A9, 0x35C2BC, 0x36C0CE, 0x3BBDDF, 0x43B6EC, 0x4CADF4, 0x55A2F8,
        0x5F97F9, 0x6A8CF7, 0x7682F4, 0x8279F0, 0x8E71EC, 0x9A6BE8, 0xA767E4, 0xB464E0, 0xC163DB, 0xCE63D4, 0xDA64CA, 0xE566BE,
        0xEE67B0, 0xF467A0, 0xF86590, 0xF9617F, 0xF85C6E, 0xF5555D,
    ];

    public CameraShot virtualCam = null!;

    /// <summary>The lowest score, at least 1; others are rounded to its multiples.</summary>
    public int minScore = 1;

    public int maxScore = 10;
    public float speedFactor = 1;
    public List<HighScoreBlock> blocks = [];

    /// <summary>Colours for whoever builds the blocks. They are hardly opaque: blocks need an alpha of 255.</summary>
    public List<Rgba> colors = [.. Hues.Select(static hue => hue with { A = 1 })];

    /// <summary>Shows whoever comes, from the platform's own camera. The score changes nothing.</summary>
    public void StartAction(SceneObject target, float score)
    {
        virtualCam.Follow = virtualCam.LookAt = target;
        var marked = Scenes.FindByTag(Fader.CameraTag);
        var follower = marked ? marked.Find<CameraShot>() : null;
        virtualCam.Priority = follower ? follower.Priority + 1 : UsualPriority;
    }

    public HighScoreBlock? FindScoreBlock(int score) => blocks.Find(block => block.score == score);

    /// <summary>The block for a score, if there is one, and a measure of the way there.</summary>
    public (HighScoreBlock? Block, float Travel) CalculateDestinationExact(SceneObject from, float score)
    {
        double multiple = ((double)score).RoundToNearest(minScore);
        int rounded = Math.Clamp((int)multiple, minScore, maxScore);
        var block = FindScoreBlock(rounded);
        float distance = block ? (from.Position - block.Position).Length() : rounded;
        return (block, Math.Clamp(speedFactor * distance / minScore, 0, 2 * minScore));
    }
}
