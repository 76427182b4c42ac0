using GELM.Dungeon;
using static DungeonElement;

namespace LocalServer;

/// <summary>Lets players defend what others come for, and tells how each defence went.</summary>
public sealed class Defences : Feature
{
    /// <summary>A leader may wait for others for this many seconds.</summary>
    const int LongestWait = 1800;

    public Defences(Server server) : base(server)
    {
        server.Get<Rooms>().AddKind(PvpRoomMode.Defense, Make);
        // There are no data to prepare, and no limit of turns.
        OnPlayer<DefenseDataInitRequest>((player, _) => player.Session.Send(new DefenseDataInitResponse { result = ServerApiResult.GAMEAPIRESULT_OK }));
        OnPlayer<DefenseStatusGetRequest>((player, _) => player.Session.Send(new DefenseStatusGetResponse()));
        OnPlayer<DefenseResultRequestPacket>((player, _) =>
        {
            var result = (player.Field.Room as DefenceRoom)?.ResultOf(player.Character);
            player.Session.Send(new DefenseResultResponsePacket
            {
                result = result is null ? ServerApiResult.GAMEAPIRESULT_INVAILD_STATE : ServerApiResult.GAMEAPIRESULT_OK, info = result ?? default,
            });
        });
        OnPlayer<DefenseMobDropItemIdListRequest>((player, request) => player.Session.Send(new DefenseMobDropItemIdListResponsePacket
        {
            dropItemIdList = [.. Server.Tables.defenseMonsterData.Find(request.defense_id).Where(row => !row.isTarget)
                .SelectMany(row => Server.Tables.monsterDropData.Find(row.mobNo)).Select(drop => drop.itemNo).Distinct()],
        }));
        AddBoards();
    }

    Room? Make(Player player, PvpMakeRoomRequest request)
    {
        if (Server.Tables.defenseData.Find(request.mission_no) is not { } defence || !Server.Get<Dungeons>().IsOpenTo(player, defence))
            return null;
        var asked = RoomWishes.Of(request, Server);
        var limits = Dungeons.LimitsOf(defence);
        var style = META.StyleOf(defence.joinGroupType) ?? META.ParseRoomComment(asked.Comment).recruitStyle;
        var isAlone = defence.joinCapacity <= 1 || style == RecruitStyle.Single;
        return new DefenceRoom(Server, defence, new()
        {
            Field = defence.startFieldNo, MasterNo = defence.id, Maker = player.Character, Rule = FieldVsRule.Defense,
            Places = isAlone ? 1 : defence.joinCapacity, Wait = isAlone ? 0 : Math.Clamp(request.waitTime_sec, 0, LongestWait),
            Duration = (int)defence.limitTime.TotalSeconds, TimeToRise = Server.Tables.constData.pvDeathWaitSec,
            Price = Dungeons.PriceOf(Server, defence, defence.joinCost), PriceOfMaker = Dungeons.PriceOf(Server, defence, defence.createCost),
            IsFor = guest => Server.Get<Dungeons>().IsFor(guest, defence, isGuest: true), KeepsEquipment = defence.hasEntryApproveEquip,
            Wishes = limits with
            {
                Comment = asked.Comment, Password = asked.Password, Style = style, Power = (Math.Max(limits.Power.min, asked.Power.min), limits.Power.max),
            },
        });
    }

    // Who held out best in a week: the players together, and for some defences their guild or alliance.

    const int MostRows = 100;

    readonly Dictionary<int, Board> _boards = [], _groupBoards = [];
    Teams _teams = null!;

    PlayGroups PlayGroups => Server.Get<PlayGroups>();

    /// <summary>Lets a result count for the week, if it is the best one of those who had it.</summary>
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
            _boards[defence.id] = new(Server, $"defence {defence.id}", () => Server.EventTime.WeekNo, place =>
            {
                if (!isOfGroups)
                    Pay(defence, place, _teams.MembersOf(place.Owner));
            });
            if (isOfGroups)
                _groupBoards[defence.id] = new(Server, $"defence {defence.id} guilds", () => Server.EventTime.WeekNo,
                    place => Pay(defence, place, PlayGroups.MembersOf(place.Owner, defence.joinGroupType)));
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

    // Where guilds or alliances are ranked, each stands there with those who did best for it.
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
