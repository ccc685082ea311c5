namespace _Game.Scripts;

/// <summary>A row of the board, which slides out and in again when it changes. The board tells it what to show.</summary>
public sealed class TournamentLeaderboardContainer : Component
{
    const float SlideSeconds = 0.2f, OthersRankTypeSize = 50;

    static readonly Vector2 OthersRankCircleSize = new(66.1759f, 65.481f);

    /// <summary>The player whom the row shows; null while it is empty.</summary>
    public RankModel? leaderBoardPlayerData;

    public UiImage bg = null!;
    public BoxLook normalBg, playerBg;
    public UiText nameTmp = null!, scoreTmp = null!, rankText = null!;

    /// <summary>The row doesn't always show the same place, so its number is written.</summary>
    public bool isRankChangeable;

    /// <summary>The part of the row that slides.</summary>
    public SceneObject container = null!;

    public UiRect rankCircle = null!;

    /// <summary>How far the row slides, in units of the interface.</summary>
    public float offset;

    /// <summary>Shows a player in this row. It only moves if his place or score has changed.</summary>
    public void ControlPlayerData(RankModel row)
    {
        var shown = leaderBoardPlayerData;
        if (shown is not null && shown.rank == row.rank && shown.score == row.score) return;
        leaderBoardPlayerData = row;
        if (shown is not null) Animate(ChangeVisuals);
        else Appear();
    }

    public void InitPlayerData(RankModel row) => leaderBoardPlayerData = row;

    /// <summary>Lets the row slide in with what it holds.</summary>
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
                rankCircle.Size = OthersRankCircleSize;
                rankText.MinTypeSize = 0;
                rankText.TypeSize = OthersRankTypeSize;
            }
        }
        // Markup goes last, because without accents other letters can become a tag.
        nameTmp.Text = Markup.RemoveTags((row.username ?? "").ToUpperInvariant().RemoveDiacritics().ReplaceLineEndings(" "));
        scoreTmp.Text = row.score.ToKiloFormat();
        bg.Box = isOwn ? playerBg : normalBg;
    }

    /// <summary>Puts the row out of sight.</summary>
    public void CloseContainer() => container.LocalPosition = new(-offset, 0, 0);

    public void AnimateOpen()
    {
        container.LocalPosition = new(offset, 0, 0);
        container.LocalMoveTo(default(Vector3), SlideSeconds).Ease(Ease.OutQuad);
    }

    /// <summary>Lets the row slide out and in again; what changes in between isn't seen.</summary>
    public void Animate(Action onHide)
    {
        Tweens.Complete(container);
        Tweens.Kill(container); // the end of one motion may have begun another
        container.LocalPosition = default;
        Tweens.Sequence(container)
            .Append(container.LocalMoveTo(new(-offset, 0, 0), SlideSeconds).Ease(Ease.InQuad))
            .Call(onHide).Call(AnimateOpen);
    }
}
