using ClothItem = PlovikStudio.ArcadeIdleSystem.Items.ClothItem;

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
    public void A_piece_has_its_own_size_also_in_a_pile_that_is_just_opening()
    {
        var pile = Scenes.Create("pile", build: host =>
        {
            host.LocalScale = Vector3.Zero;
            host.LocalEulerAngles = new(0, 90, 0);
        });
        Assert.Equal(0, Vector3.Distance(new(2, 1, 4), Pool.Take(Note, pile).itemSize), 0.01f);
    }

    [Fact]
    public void A_piece_keeps_worth_and_place_while_its_pile_is_switched_off_and_on()
    {
        var pile = Scenes.Create("pile");
        var note = Pool.Take(Note, pile);
        (note.value, note.isVip, note.Object.LocalPosition) = (50, true, Vector3.UnitY);
        pile.Active = false;
        pile.Active = true;
        Assert.Equal((50, true, Vector3.UnitY), (note.value, note.isVip, note.Object.LocalPosition));
    }

    [Fact]
    public void A_piece_that_is_taken_again_is_as_good_as_new()
    {
        var note = Pool.Take(Note);
        (note.value, note.isVip, note.Object.LocalScale) = (50, true, Vector3.Zero);
        Pool.Return(note);
        Assert.Same(note, Pool.Take(Note));
        Assert.Equal((3, false, new Vector3(2)), (note.value, note.isVip, note.Object.LocalScale));
    }

    [Fact]
    public void A_kind_of_piece_takes_the_room_that_the_configuration_says()
    {
        LaundryRemoteConfig.Current.itemVolumes[ItemTypes.Shoe] = 7;
        var shoes = new Currency();
        Pool.Take(new Template<ResourceItem>("shoes", host => host.Add<ResourceItem>(it => (it.currency, it.itemType) = (shoes, ItemTypes.Shoe))));
        Assert.Equal(7, shoes.capacity);
    }

    [Fact]
    public void Shoes_keep_their_look_while_their_shelf_is_switched_off_and_on()
    {
        var shelf = Scenes.Create("shelf");
        var look = Scenes.Create("shoes", shelf, host => host.Add<ModelSelector>(it =>
        {
            it.hasRandomSelection = true;
            for (int i = 0; i < 9; i++) it.models.Add(new($"{i}", Scenes.Create("model", host)));
        }));
        string? first = look.CurrentKey;
        for (int i = 0; i < 5; i++)
        {
            shelf.Active = false;
            shelf.Active = true;
            Assert.Equal(first, look.CurrentKey);
        }
    }

    [Fact]
    public void What_a_machine_makes_of_a_garment_has_its_cut_and_colour()
    {
        ResourceItem dirty = TakeGarment(), clean = TakeGarment();
        dirty.clothController!.Garment = (ClothItem.Polo, 5);
        clean.Likeness = dirty.Likeness;
        Assert.Equal((ClothItem.Polo, 5), clean.clothController!.Garment);

        static ResourceItem TakeGarment() => Pool.Take(new Template<ResourceItem>("garment", host =>
        {
            host.Add<ClothController>(it =>
            {
                foreach (var cut in new[] { ClothItem.Pants, ClothItem.Polo })
                    it.clothes.Add(Scenes.Create($"{cut}", host).Add<ClothModel>(model => model.clothItem = cut));
            });
            return host.Add<ResourceItem>(static it => it.currency = Currencies.Money);
        }));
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
