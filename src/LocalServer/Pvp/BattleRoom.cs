using PlayerType = PvRuleElement.PlayerType;
using TeamKind = PvRuleElement.TeamType;
using static GameConstants;

namespace LocalServer;

/// <summary>
/// A battle between players, with rules from the tables. It ends when a team has enough victories, or when the time is up.
/// </summary>
public sealed partial class BattleRoom(Server server, PvRuleElement rule, RoomTerms terms)
    : SidedRoom(server, PvpRoomMode.Pvp, TermsOf(server, terms))
{
    const int LeastGuilds = 2, LeastOfGuilds = 10;

    /// <summary>ID of the table row from which the battle was opened automatically; 0 if a player opened it.</summary>
    public int AutoRoom { get; init; }

    /// <summary>IDs of the allowed weapons and armour; empty if all are allowed.</summary>
    int[] AllowedClothes => (AutoRoom > 0 ? Server.Tables.pvPRoomAutoMakeData.Find(AutoRoom)?.entryApproveEquipItemNos : null) ?? rule.entryApproveEquipItemNos;

    bool IsOfGuilds => Terms.Rule.IsGvG();

    public override bool IsFull => IsOfGuilds ? Seats.Count >= PvCreateUtility.GVG_MAX_ENTRY : base.IsFull;

    /// <summary>
    /// ID of the party or guild that decides a character's team; 0 without one. In battles without parties or guilds, it is the character's
    /// own ID.
    /// </summary>
    public static long GroupOf(Character character, TeamKind kind, Server server) => kind switch
    {
        TeamKind.PARTY => server.Get<Parties>().Of(character)?.No ?? 0,
        TeamKind.GUILD => server.Get<Guilds>().Of(character)?.Id ?? 0,
        _ => character.No,
    };

    /// <summary>
    /// Whether a character is inside a battle. A character that has joined a battle but not entered it can still join another one.
    /// </summary>
    public static bool Fights(Character character, Server server) => server.Get<Rooms>().Of(character) is BattleRoom battle && battle.IsInside(character);

    /// <summary>Whether the rules transform the player into a creature, so that all players are equally strong.</summary>
    public bool Disguises(Character character) => IsPlaying && SideOf(character) switch
    {
        TeamType.Empty => false,
        var side => (side == First ? rule.team1playerType : rule.team2playerType) != PlayerType.None,
    };

    /// <summary>ID of the shortcut bar that the rules give to a character; 0 if the character uses its own.</summary>
    public int BarOf(Character character) => !IsPlaying ? 0 : SideOf(character) switch
    {
        TeamType.Empty => 0,
        var side => side == First ? rule.team1ShortcutNo : rule.team2ShortcutNo,
    };

    public override bool Welcomes(Character character)
    {
        if (!base.Welcomes(character) || !Wardrobe.WearsOnly(character, AllowedClothes, Server) || Fights(character, Server))
            return false;
        if (rule.teamType == TeamKind.FREE)
            return true;
        var group = GroupOf(character, rule.teamType, Server);
        if (group == 0)
            return false;
        return SideOfGroup(group) is { } side ? Seats.Count(seat => seat.Side == side) < PlacesOfSide : FreeSide is not null;
    }

    public override bool KeepsEquipment => rule.keepsStatus || AllowedClothes.Length > 0;

    // Players may have changed their gear after joining the room, so the gear is checked again on entering. The level limit is not checked
    // again: players who have levelled up in the meantime may still enter.
    protected override bool Admits(Character character) => base.Admits(character)
        && (!Has(character) || IsInside(character)
            || (Terms.Wishes with { Level = default }).Fit(character, Server) && Wardrobe.WearsOnly(character, AllowedClothes, Server));

    public override bool IsListed(Character asker, PvpListRequest request)
    {
        if (request.is_inspection)
            return base.IsListed(asker, request);
        var isMeant = request.search_teamType == TeamKind.SEACH_ALL || request.search_teamType == rule.teamType;
        return isMeant && !request.is_count_mode && (IsWaiting || IsPlaying && Terms.Wishes.CanBeWatched);
    }

    public override bool MayStart(Character character)
    {
        var isReady = IsOfGuilds ? Seats.Count >= LeastOfGuilds && Seats.DistinctBy(seat => seat.Side).Count() >= LeastGuilds : IsFull;
        return isReady && IsWaiting && character == Leader && base.MayStart(character);
    }

    protected override TeamType SideFor(Character character) => rule.teamType == TeamKind.FREE ? base.SideFor(character)
        : SideOfGroup(GroupOf(character, rule.teamType, Server)) ?? FreeSide ?? TeamType.Pc;

    protected override bool MaySidesChange => rule.teamType == TeamKind.FREE;

    protected override void OnStart()
    {
        base.OnStart();
        // Ends transformations by skills and items before the rules of the battle transform the players. If they ended during the battle,
        // they would also end the transformation by the rules.
        foreach (var player in Players.Where(player => Disguises(player.Character) || BarOf(player.Character) > 0))
            player.TakeOwnShape();
        // Tells players at the start if their battle brings no points, because they have met these opponents too often today.
        if (Terms.Rule.IsRankingRule())
        {
            Server.Presence.Notify(Seats.Where(seat => !Opponents.Count(seat.Character, OpponentsOf(seat), Server)).Select(seat => seat.Character.No),
                "notify_league_friendly");
        }
    }

    protected override TeamType? Best => BestBy(team => (team.all_kill_count, -team.all_dead_count));

    protected override void Conclude()
    {
        Winner = Best;
        if (Terms.Rule.IsRankingRule())
            CountPoints();
        foreach (var seat in Faithful)
        {
            if (Winner is not null)
                Reward(seat.Character, player => Deeds.Note(player, seat.Side == Winner ? AchieveType.PvpWin : AchieveType.PvpLose, Terms.MasterNo));
            Reward(seat.Character, Deeds.NoteContest);
        }
        Finish(TimeForResult);
    }

    TeamType? First => Seats.Count > 0 ? Seats.Min(seat => seat.Side) : null;

    int PlacesOfSide => IsOfGuilds ? Terms.Places : Terms.Places / 2;

    TeamType? FreeSide => Enumerable.Range((int)TeamType.Pc, Terms.Sides).Select(side => (TeamType?)side).FirstOrDefault(side => Seats.All(seat => seat.Side != side));

    TeamType? SideOfGroup(long group) => Seats.FirstOrDefault(seat => GroupOf(seat.Character, rule.teamType, Server) == group)?.Side;

    static RoomTerms TermsOf(Server server, RoomTerms terms)
    {
        var fieldRule = server.Tables.fieldData.Find(terms.Field)!.field_rule;
        return terms with
        {
            Rule = fieldRule, LeastPlayers = 2,
            Sides = fieldRule.IsFreeForAll() ? terms.Places : fieldRule.IsGvG() ? PvCreateUtility.GVG_MAX_ENTRY : 2,
            PatienceBefore = Math.Max(terms.Wait, Patience), PatienceLater = Patience,
            TimeToRise = server.Tables.constData.pvDeathWaitSec,
        };
    }
}
