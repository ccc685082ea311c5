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

    public void Set(int newScore, Rgba newColor)
    {
        SetScore(newScore);
        SetColor(newColor);
    }

    public void SetScore(int newScore)
    {
        score = newScore;
        leftBox.FindInChildren<UiText>(true)!.Text = rightBox.FindInChildren<UiText>(true)!.Text = $"{score}{scoreSuffix}";
    }

    public void SetColor(Rgba newColor)
    {
        color = newColor;
        leftBox.FindInChildren<MeshView>(true)!.Tint = rightBox.FindInChildren<MeshView>(true)!.Tint = color;
    }

    protected override void OnStart() => SetColor(color);

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Object.Tag == Player.ObjectTag) feedbacks?.PlayFeedbacksHapticEnabled();
    }
}
