using PlovikStudio.Managers;
using Quenvar.Content;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Offers the stray dog. Music steps back while he is talked about; once taken, he is the player's pet.</summary>
public sealed class PetProposalPopup : ProposalPopup
{
    const float QuietMusic = 0.8f;

    public event Action? onPetOfferBought;

    public override void OpenProposal()
    {
        SoundManager.Instance.PlaySound(SoundType.DogWhine);
        SoundManager.Instance.SetAmbientVolume(QuietMusic);
        base.OpenProposal();
    }

    public override void OnPurchaseSucceed()
    {
        GameManager.Instance.petController.Activate(Pets.Stray.Id);
        InventoryController.Instance.SaveData();
        InventoryController.Instance.UpdateProps();
        onPetOfferBought.Raise();
        base.OnPurchaseSucceed();
    }

    protected override void OnStart()
    {
        base.OnStart();
        onWillHide += () => SoundManager.Instance.SetAmbientVolume(1);
    }
}
