namespace Quenvar.Tests;

public sealed class ResourceItemTests : WorldWithWallet
{
    static readonly Template<ResourceItem> Note = new("note", host =>
    {
        host.LocalScale = new(2);
        host.Add<MeshView>(view => view.Mesh = new Shape(1).Box(1, 0.5f, 2).Build());
        return host.Add<ResourceItem>(note =>
        {
            note.currency = Currencies.Money;
            note.isEconomyCurrency = true;
        });
    });

    [Fact]
    public void A_piece_is_reset_when_taken_from_the_pool_but_not_when_shown_again()
    {
        var pile = Scenes.Create("pile", build: host =>
        {
            host.LocalScale = Vector3.Zero;
            host.LocalEulerAngles = new(0, 90, 0);
        });
        var note = Pool.Take(Note, pile);
        Assert.True(Vector3.Distance(new(2, 1, 4), note.itemSize) < 0.01f, $"{note.itemSize}");
        note.value = 50;
        note.isVip = true;
        note.Object.LocalPosition = Vector3.UnitY;
        pile.Active = false;
        pile.Active = true;
        Assert.Equal((50, true, Vector3.UnitY), (note.value, note.isVip, note.Object.LocalPosition));

        note.Object.LocalScale = Vector3.Zero;
        Pool.Return(note);
        Assert.Same(note, Pool.Take(Note, pile));
        Assert.Equal((3, false, new Vector3(2)), (note.value, note.isVip, note.Object.LocalScale));
    }

    [Fact]
    public void A_folded_shirt_that_a_crowded_shelf_has_hidden_is_seen_again_once_it_is_taken()
    {
        MeshView folded = null!;
        var shirt = Pool.Take(new Template<ResourceItem>("shirt", host =>
        {
            Scenes.Create("Shirt", host, cut =>
            {
                Scenes.Create("Hanged", cut).Active = false;
                Scenes.Create("IronedShirt", cut, look => folded = look.Add<MeshView>());
            });
            return host.Add<ResourceItem>(static shirt => shirt.currency = Currencies.Money);
        }));
        shirt.HideFineMesh();
        Assert.False(folded.Enabled);
        shirt.ShowFineMesh();
        Assert.True(folded.Enabled);
    }
}
