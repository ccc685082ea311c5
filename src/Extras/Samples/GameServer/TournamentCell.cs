/*
 * Shows a tournament and keeps its two buttons in step with whether the player has entered it.
 * Configure fills the texts, turns both buttons off and, if the tournament can be entered, starts
 * Join, which sets the buttons once the server has answered.
 */
using Nakama;
using Quenvar.Extras;

namespace ZandrelSDK;

/// <summary>A cell for one tournament. To show one that can be entered is to enter it.</summary>
public sealed class TournamentCell : CellItem<Tournament>
{
    public UiText txtId = null!, txtTitle = null!, txtDescription = null!, txtStartDate = null!, txtEndDate = null!;
    public UiButton btnJoin = null!, btnSubmitScore = null!;

    public override void Configure(Tournament item, int index)
    {
        base.Configure(item, index);
        txtId.Text = item.Id;
        txtTitle.Text = RemoveTags(item.Title);
        txtDescription.Text = RemoveTags(item.Description);
        txtStartDate.Text = $"Start Date: {item.StartDateUtc:MM/dd/yyyy}";
        txtEndDate.Text = $"End Date: {item.EndDateUtc:MM/dd/yyyy}";
        // A reused cell still has the last tournament's buttons; both stay off until Join ends, or
        // for good if the tournament can't be entered.
        Show(canJoin: false, isJoined: false);
        if (item.CanEnter) _ = SampleServerRequests.Use(server => Join(server, item));
    }

    async Task Join(INakamaAdapter server, Tournament item)
    {
        bool isJoined = false;
        try
        {
            // If this throws, isJoined stays false, the buttons are still set below, and the
            // exception goes on to Use, which logs it.
            isJoined = await server.JoinTournament(item.Id);
        }
        finally
        {
            // If entering has failed, the player can try it by hand.
            if (this && Item == item) Show(!isJoined, isJoined);
        }
    }

    void Show(bool canJoin, bool isJoined)
    {
        btnJoin.IsInteractable = canJoin;
        btnJoin.FindInChildren<UiText>(includesInactive: true)!.Text = isJoined ? "Joined" : "Join";
        btnSubmitScore.IsInteractable = isJoined;
    }
}
