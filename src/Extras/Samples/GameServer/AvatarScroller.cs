/*
 * Fetches the addresses of the pictures, turns each into a model and hands the models to cells. A
 * tap comes back through OnCellClick, which remembers the model, tells the caller of FetchAvatars
 * and redraws. The IsSelected flags and _selected describe the same choice, and ReloadData brings
 * them into line.
 */
namespace ZandrelSDK;

/// <summary>A picture that the player can take for himself.</summary>
public sealed class AvatarViewModel
{
    public int Index { get; init; }
    public string Url { get; init; } = "";
    public bool IsSelected { get; set; }
}

/// <summary>Lists all pictures for players, of which one is chosen.</summary>
public sealed class AvatarScroller : ScrollDataSource<List<AvatarViewModel>>, ICellDelegate<CellItem<AvatarViewModel>>
{
    AvatarViewModel? _selected;
    Action<AvatarViewModel>? _onSelected;

    public Task<bool> FetchAvatars(string currentAvatarUrl, Action<AvatarViewModel>? onSelected)
    {
        _onSelected = onSelected;
        return Load(async () =>
        {
            var reply = await Zandrel.GetAvatars() ?? throw new IOException("There was no answer.");
            List<AvatarViewModel> models =
                [.. reply.avatars.Select((url, i) => new AvatarViewModel { Url = url, Index = i, IsSelected = url == currentAvatarUrl })];
            // Null if no address matches. If entries 0 and 2 both do, 2 is kept and ReloadData
            // unmarks 0.
            _selected = models.FindLast(model => model.IsSelected);
            return models;
        });
    }

    public override int GetItemCount() => data.Count;

    public override void SetCell(Component cell, int index)
    {
        if (cell is not AvatarCell avatarCell) return;
        avatarCell.Delegate = this;
        avatarCell.Configure(data[index], index);
    }

    /// <summary>Shows the pictures anew and marks the one that is chosen, and no other.</summary>
    public override void ReloadData()
    {
        // Null equals no index, so without a flagged choice the loop clears every mark.
        int? chosen = _selected is { IsSelected: true } ? _selected.Index : null;
        foreach (var model in data)
        {
            model.IsSelected = model.Index == chosen;
            if (model.IsSelected) _selected = model;
        }
        base.ReloadData();
    }

    public void OnCellClick(CellItem<AvatarViewModel> cell)
    {
        // A second tap on the chosen picture neither calls back nor redraws.
        if (cell.Item == _selected) return;
        _selected = cell.Item;
        _onSelected.Raise(cell.Item!);
        ReloadData();
    }
}
