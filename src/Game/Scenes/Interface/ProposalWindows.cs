/*
 * Builds the adoption window for the stray dog and the LaundryPurchaseProposer that holds it.
 * Create makes the proposer's object first and hands it to AddAdoption as parent, so the window
 * hangs below its owner. AddAdoption lays out picture, text, bonuses and button by fixed offsets,
 * then adds the popup last, once the parts it refers to exist.
 */
using _Game.Scripts;
using PlovikStudio.Managers;
using Quenvar.Art;
using Quenvar.Content;
using Quenvar.Engine;

namespace Quenvar.Places;

/// <summary>Builds the windows that offer something from the store, and who opens them.</summary>
static class ProposalWindows
{
    const float Width = 880, Inner = Width - 2 * Style.PanelPadding, ButtonHeight = 140, BonusHeight = 96;

    public static LaundryPurchaseProposer Create() =>
        Scenes.Create("Proposals").Add<LaundryPurchaseProposer>(it => it.petProposalPopup = AddAdoption(it.Object));

    /// <summary>The dog, what he does for whoever takes him, and the price.</summary>
    static PetProposalPopup AddAdoption(SceneObject parent)
    {
        var layer = Looks.Layer("Adoption", Windows.PopupOrder, parent).Object;
        var overlay = Windows.Overlay(layer);
        var sheet = Panels.Sheet(layer, "TAKE ME HOME?", Style.Purple, Width, 1060);
        var body = sheet.Body.Object;
        Panels.Showcase(body, Pets.Stray.Portrait, 420).Ground.Place(Spot.Top, 0, -230, Inner, 460);
        Looks.Text(body, "Somebody forgot him in the rain. He would follow you wherever you go.", Style.Body.In(Style.SoftInk), wraps: true)
            .Place(Spot.Top, 0, -525, Inner - 60, 100);
        // Read once, while the window is built: the configs must be there by then, and both texts
        // keep these figures afterwards.
        var bonus = GameManager.configs.wardrobeItemProperties[Pets.Stray.Id];
        AddBonus(-1, Icons.Cloth, $"Carry {bonus.extraStackCapacityNonPercent} more");
        AddBonus(1, Icons.Money, $"Earn {bonus.extraIncome}% more");
        var key = Keys.Plain(body, Style.Green, name: "Adopt");
        key.Press.Place(Spot.Bottom, 0, ButtonHeight / 2, Inner, ButtonHeight);
        var price = Looks.Text(key.Face.Object, "", Style.OnButton.At(52).Edged(Style.Green.Lip));
        price.Fill();
        var wait = Looks.Text(key.Face.Object, "...", Style.OnButton.At(52).Edged(Style.Green.Lip));
        wait.Fill();
        // Price and dots fill the same face of the button, so one has to be hidden while the other
        // shows.
        wait.Object.Active = false;
        return layer.Add<PetProposalPopup>(popup =>
        {
            popup.overlay = overlay;
            popup.popupContent = sheet.Sheet.Rect;
            popup.closeButton = sheet.Close;
            popup.buyButton = key.Press;
            popup.costText = price;
            popup.activityIndicator = wait.Object;
        });

        void AddBonus(int side, Picture icon, string text)
        {
            // The two chips share one row. With an Inner of 800 and a Gap of 20, each is 390 wide
            // and centred 205 from the middle, which leaves 20 between them and ends flush at 400.
            var chip = Looks.Well(body).Place(Spot.Top, side * (Inner + Style.Gap) / 4, -645, (Inner - Style.Gap) / 2, BonusHeight);
            Looks.Icon(chip.Object, icon).Place(Spot.Left, 56, 0, 72, 72);
            Looks.Text(chip.Object, text, Style.Heading.At(36), Align.Left).Fill(108, 0, 12);
        }
    }
}
