using static DungeonElement;

namespace LocalServer;

// Weekly rankings of defence battles. They list teams with their players; for some battles there is also a ranking of guilds or alliances.
public partial class Defences
{
    const int MostRows = 100;

    readonly Dictionary<int, Board> _boards = [], _groupBoards = [];
    Teams _teams = null!;

    PlayGroups PlayGroups => Server.Get<PlayGroups>();

    /// <summary>Records a score in this week's ranking, if it is the team's best one.</summary>
    public void Offer(DefenseElement defence, Character[] members, int score)
    {
        if (members is not [var first, ..] || !_boards.TryGetValue(defence.id, out var board))
            return;
        board.Offer(_teams.NoOf(members, _boards.Values), score);
        if (_groupBoards.TryGetValue(defence.id, out var groups) && PlayGroups.NoOf(first, defence.joinGroupType) is > 0 and var group)
            groups.Offer(group, score);
    }

    void AddBoards()
    {
        _teams = new(Server, "defence_teams");
        foreach (var defence in Server.Tables.defenseData.FindAll(defence => defence.isShowRanking))
        {
            var isOfGroups = defence.joinGroupType is JoinGroupType.Guild or JoinGroupType.Alliance;
            _boards[defence.id] = new Board(Server, $"defence {defence.id}", () => Server.EventTime.WeekNo, place =>
            {
                if (!isOfGroups)
                    Pay(defence, place, _teams.MembersOf(place.Owner));
            }).OfTeams(_teams);
            if (isOfGroups)
                _groupBoards[defence.id] = new Board(Server, $"defence {defence.id} guilds", () => Server.EventTime.WeekNo,
                    place => Pay(defence, place, PlayGroups.MembersOf(place.Owner, defence.joinGroupType))).Of(defence.joinGroupType, _teams);
        }
        OnPlayer<DefenseRankingRequestPacket>((player, request) => player.Session.Send(Ranking(player.Character, request.defense_id, request.is_last_week)));
        OnPlayer<DefenseRankingDetailRequestPacket>((player, request) => player.Session.Send(new DefenseRankingDetailResponsePacket
        {
            dataS = [.. PlacesOf(_boards, request.defense_id, request.is_last_week).Where(place => place.Owner == request.data_no)
                .SelectMany(place => _teams.MembersOf(place.Owner)).Select(InfoOf)],
        }));
        OnPlayer<DefenseGuildRankingRequestPacket>((player, request) => player.Session.Send(new DefenseGuildRankingResponsePacket
        {
            dataS = [.. GroupsIn(request.defense_id, request.is_last_week, JoinGroupType.Guild).Take(MostRows)
                .Select(row => new DefenseGuildRanking { score = (int)row.place.Score, guildNo = (int)row.place.Owner, guildName = row.name })],
        }));
        OnPlayer<DefenseAllianceRankingRequestPacket>((player, request) => player.Session.Send(new DefenseAllianceRankingResponsePacket
        {
            dataS = [.. GroupsIn(request.defense_id, request.is_last_week, JoinGroupType.Alliance).Take(MostRows)
                .Select(row => new DefenseAllianceRanking { score = (int)row.place.Score, allianceNo = (int)row.place.Owner, allianceName = row.name })],
        }));
    }

    static IReadOnlyList<BoardPlace> PlacesOf(Dictionary<int, Board> boards, int defence, bool isLast) =>
        boards.TryGetValue(defence, out var board) ? board.Places(isLast) : [];

    DefenseRankingResponsePacket Ranking(Character asker, int defence, bool isLast)
    {
        var rows = Groups(defence, isLast).ToArray();
        var own = Array.Find(rows, row => row.members.Contains(asker));
        return new()
        {
            dataS = [.. rows.Take(MostRows).Select(row => RowOf(row.place, row.members))],
            isExistMyRankData = own.members is not null, myRankData = own.members is null ? default : RowOf(own.place, own.members),
            bestScore = asker.DefenceScores.GetValueOrDefault(defence),
        };
    }

    // In rankings of guilds or alliances, each row shows the members of the group's best team.
    IEnumerable<(BoardPlace place, Character[] members)> Groups(int defence, bool isLast)
    {
        var teams = PlacesOf(_boards, defence, isLast).Select(place => (place, members: _teams.MembersOf(place.Owner))).Where(row => row.members.Length > 0).ToArray();
        if (!_groupBoards.ContainsKey(defence))
            return teams;
        var kind = Server.Tables.defenseData.Find(defence)!.joinGroupType;
        return GroupsIn(defence, isLast, kind).Select(row =>
        {
            var best = Array.Find(teams, team => PlayGroups.NoOf(team.members[0], kind) == row.place.Owner);
            return best.members is null ? (row.place with { Owner = 0 }, []) : (best.place with { Place = row.place.Place }, best.members);
        });
    }

    IEnumerable<(BoardPlace place, string name)> GroupsIn(int defence, bool isLast, JoinGroupType kind) =>
        Server.Tables.defenseData.Find(defence)?.joinGroupType != kind ? []
        : PlacesOf(_groupBoards, defence, isLast).Select(place => (place, name: PlayGroups.NameOf(place.Owner, kind)!)).Where(row => row.name is not null);

    static DefenseRanking RowOf(BoardPlace place, Character[] members) =>
        new() { firstCharaInfo = members is [var first, ..] ? InfoOf(first) : default, score = (int)place.Score, rankingRank = place.Place, dataNo = (int)place.Owner };

    static DefenseRanking.CharaInfo InfoOf(Character member) => new() { character_no = member.No, job_no = member.Job, level = member.Level, name = member.Name };

    void Pay(DefenseElement defence, BoardPlace place, Character[] winners)
    {
        var things = Server.Tables.defenseRankingRewardData.Find(defence.id).Where(prize => prize.IsFor(place.Place)).SelectMany(prize => prize.items).ToArray();
        foreach (var winner in things.Length > 0 ? winners : [])
            Server.Get<Letters>().Send(winner, Texts.DefencePlaceTitle, Texts.DefencePlace(place.Place),
                things.Select(thing => new Item { No = thing.no, Count = thing.count, GotAt = Server.Now }));
    }
}
