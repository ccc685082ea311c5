using Quenvar.Extras;

namespace _Game.Scripts;

/// <summary>One of the numbered blocks behind a level. Hears its own contacts.</summary>
public sealed class HighScoreBlock : Component
{
    public string scoreSuffix = "x";
    public int score;
    public Rgba color;

    /// <summary>The visible halves, each with a model and a text.</summary>
    public SceneObject leftBox = null!, rightBox = null!;

    /// <summary>Played when the player lands here.</summary>
    public FeedbackPlayer? feedbacks;

    SceneObject[] Boxes => [leftBox, rightBox];

    public void Set(int newScore, Rgba newColor)
    {
        SetScore(newScore);
        SetColor(newColor);
    }

    public void SetScore(int newScore)
    {
        score = newScore;
        foreach (var box in Boxes) box.FindInChildren<UiText>(includesInactive: true)!.Text = $"{score}{scoreSuffix}";
    }

    public void SetColor(Rgba newColor)
    {
        color = newColor;
        foreach (var box in Boxes) box.FindInChildren<MeshView>(includesInactive: true)!.Tint = color;
    }

    protected override void OnStart() => SetColor(color);

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Object.Tag == Player.ObjectTag) feedbacks?.PlayFeedbacksHapticEnabled();
    }
}
