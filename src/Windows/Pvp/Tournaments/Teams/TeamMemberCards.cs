using System.Collections;

namespace GELM.OfficialTournament;

/// <summary>The players of a team as cards, the leader first and with a star.</summary>
static class TeamMemberCards
{
    /// <summary>Fetches who they are, one after the other.</summary>
    /// <param name="list">Where the cards stand, in place of those of before.</param>
    /// <param name="data">Knows the players.</param>
    /// <param name="players">Their numbers.</param>
    /// <param name="leaderNo">Who leads them; 0 for nobody.</param>
    /// <param name="create">Makes a card.</param>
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

    /// <summary>A card that can be pressed, with a button for the profile.</summary>
    /// <param name="onClick">What a press does.</param>
    /// <param name="openProfile">Opens the profile.</param>
    /// <param name="action">What the press is called, on a button of its own; none mostly.</param>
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
