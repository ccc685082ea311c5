namespace _Game.Scripts;

/// <summary>A row of the board, which slides out and in again when it changes. The board tells it what to show.</summary>
public sealed class TournamentLeaderboardContainer : Component
{
    const float SlideSeconds = 0.2f, RankSize = 50;

    /// <summary>What it shows; null while it is empty.</summary>
    public RankModel? leaderBoardPlayerData;

    public UiImage bg = null!;
    public BoxLook normalBg, playerBg;
    public UiText nameTmp = null!, scoreTmp = null!, rankText = null!;

    /// <summary>Its place isn't always the same, so it is written.</summary>
    public bool isRankChangeable;

    /// <summary>What slides.</summary>
    public SceneObject container = null!;

    public UiRect rankCircle = null!;

    /// <summary>How far it slides.</summary>
    public float offset;

    /// <summary>Only what changes its place or score counts as a change.</summary>
    public void ControlPlayerData(RankModel row)
    {
        var shown = leaderBoardPlayerData;
        if (shown is not null && shown.rank == row.rank && shown.score == row.score) return;
        leaderBoardPlayerData = row;
        if (shown is not null) Animate(ChangeVisuals);
        else Appear();
    }

    public void InitPlayerData(RankModel row) => leaderBoardPlayerData = row;

    /// <summary>Slides in with what it holds.</summary>
    public void Appear()
    {
        ChangeVisuals();
        AnimateOpen();
    }

    public void ChangeVisuals()
    {
        if (leaderBoardPlayerData is not { } row) return;
        bool isOwn = row.userId == TournamentAPI.TournamentPlayer.userId;
        if (isRankChangeable)
        {
            rankText.Text = $"{row.rank}";
            if (!isOwn)
            {
                rankCircle.Size = new(66.1759f, 65.481f);
                rankText.LeastSize = 0;
                rankText.Size = RankSize;
            }
        }
        // Plain letters can make a tag of what was none.
        nameTmp.Text = Markup.Remove((row.username ?? "").ToUpperInvariant().RemoveDiacritics().ReplaceLineEndings(" "));
        scoreTmp.Text = row.score.ToKiloFormat();
        bg.Box = isOwn ? playerBg : normalBg;
    }

    /// <summary>Out of sight.</summary>
    public void CloseContainer() => container.LocalPosition = new(-offset, 0, 0);

    public void AnimateOpen()
    {
        container.LocalPosition = new(offset, 0, 0);
        container.LocalMoveTo(default(Vector3), SlideSeconds).Ease(Ease.OutQuad);
    }

    /// <summary>Out and in again; what changes meanwhile isn't seen.</summary>
    public void Animate(Action onHide)
    {
        Tweens.Complete(container);
        Tweens.Kill(container); // what its end has begun
        container.LocalPosition = default;
        Tweens.Sequence(container)
            .Append(container.LocalMoveTo(new(-offset, 0, 0), SlideSeconds).Ease(Ease.InQuad))
            .Call(onHide).Call(AnimateOpen);
    }
}
