using System.Collections;

namespace GELM.OfficialTournament;

/// <summary>Cards for the players of a team. The leader comes first and has a star.</summary>
static class TeamMemberCards
{
    /// <summary>Loads the players' profiles one by one and shows their cards.</summary>
    /// <param name="list">Parent object of the cards. Former cards are removed.</param>
    /// <param name="data">Data of the tournament, including player profiles.</param>
    /// <param name="players">IDs of the players.</param>
    /// <param name="leaderNo">ID of the team's leader; 0 for none.</param>
    /// <param name="create">Creates a card.</param>
    public static IEnumerator Show(SceneObject list, TournamentData data, IEnumerable<int> players, int leaderNo, Func<PlayerListCellViewController> create)
    {
        list.ClearCopies();
        foreach (var no in players.OrderBy(no => no != leaderNo))
        {
            GetCharacterProfileRespons? profile = null;
            yield return data.CharacterProfile(reply => profile = reply, no);
            if (profile is null)
                continue;
            var card = create();
            card.Object.SetParent(list, keepWorld: false);
            if (no == leaderNo)
            {
                card.contentView.degreeIconImage.Enabled = true;
                card.contentView.degreeIconImage.Sprite = Sprites.Get("Icon", "StarIcon");
            }
            yield return card.UpdateContents(profile, waitIconLoad: false);
        }
    }

    /// <summary>Creates a card that can be clicked, with a button that opens the profile.</summary>
    /// <param name="onClick">Called when the card is clicked.</param>
    /// <param name="openProfile">Opens the profile.</param>
    /// <param name="action">Label of an additional button for the action; null for no such button.</param>
    public static PlayerListCommandCellViewController CreateWithProfile(Action<PlayerListCellViewController> onClick, Action<PlayerListCellViewController> openProfile,
        string? action = null)
    {
        var card = PlayerListCommandCellViewController.Create();
        card.onClick.Add(onClick);
        var profile = StringTable.GetStringTable(StringTable.TableData.OfficialPvPRequestUI2);
        card.SetCommand(action is null ? [profile] : [profile, action], (index, cell) => (index == 0 ? openProfile : onClick)(cell));
        return card;
    }
}
