using static DungeonElement;

namespace LocalServer;

// Weekly rankings of skill battles: for players, parties, guilds or alliances, depending on the battle.
public partial class SkillBattles
{
    const int MostRows = 100;

    readonly Dictionary<int, Board> _boards = [];

    // Rankings of the players who contributed to the scores of guilds and alliances, by battle ID.
    readonly Dictionary<int, Board> _fighters = [];
    Teams _teams = null!;

    PlayGroups Groups => Server.Get<PlayGroups>();

    /// <summary>Records a result in this week's ranking, if it is the best one of its players.</summary>
    public void Offer(TechnicalBattleElement battle, Character[] members, long score)
    {
        if (_boards.TryGetValue(battle.id, out var board) && OwnerOf(battle, members) is > 0 and var owner)
            board.Offer(owner, score);
        if (_fighters.TryGetValue(battle.id, out var shares))
            Array.ForEach(members, member => shares.Offer(member.No, score));
    }

    void AddBoards()
    {
        _teams = new(Server, "battle_teams");
        foreach (var battle in Server.Tables.technicalBattleData.FindAll(battle => battle.isShowRanking))
            _boards[battle.id] = new Board(Server, $"skill battle {battle.id}", () => Server.EventTime.WeekNo, place => Pay(battle, place), battle.isTimed)
                .Of(battle.joinGroupType, _teams);
        foreach (var battle in _boards.Keys.Select(BattleOf).Where(battle => battle.joinGroupType is JoinGroupType.Guild or JoinGroupType.Alliance))
            _fighters[battle.id] = new Board(Server, $"skill battle {battle.id} fighters", () => Server.EventTime.WeekNo, _ => { }, battle.isTimed).OfCharacters();
        OnPlayer<TechnicalBattleGuildMemberListRequest>((player, request) => player.Session.Send(new TechnicalBattleGuildMemberListResponsePacket
        {
            infoS = FightersOf(request.tech_id, request.guild_no, request.is_last_week),
        }));
        OnPlayer<TechnicalBattleAllianceMemberListRequest>((player, request) => player.Session.Send(new TechnicalBattleAllianceMemberListResponsePacket
        {
            infoS = FightersOf(request.tech_id, request.alliance_no, request.is_last_week),
        }));
        OnPlayer<TechnicalBattleRankingRequestPacket>((player, request) => player.Session.Send(Ranking(request.tech_id, request.is_last_week)));
        OnPlayer<TechnicalBattleBestRankingListRequest>((player, request) => player.Session.Send(new TechnicalBattleBestRankingListResponsePacket
        {
            infoS = [.. _boards.Where(board => (int)BattleOf(board.Key).joinGroupType == request.course)
                .Select(board => (board.Key, score: BestOf(player.Character, BattleOf(board.Key), board.Value.Places(request.is_last_week)))).Where(row => row.score > 0)
                .Select(row => new TechnicalBattleBestRankingInfo { id = row.Key, min = Grown(row.score), max = Grown(row.score) })],
        }));
        OnPlayer<TechnicalBattleClearListRequestPacket>((player, _) => player.Session.Send(new TechnicalBattleClearListResponsePacket
        {
            infoS = [.. player.Character.BattleScores.Select(best => new TechnicalBattleClearInfo { id = best.Key, points = Grown(best.Value) })],
        }));
    }

    TechnicalBattleMemberListResponse.MemberInfo[] FightersOf(int battle, int group, bool isLast)
    {
        if (!_fighters.TryGetValue(battle, out var shares))
            return [];
        var members = MembersOf(BattleOf(battle), group).ToDictionary(member => (long)member.No);
        return [.. shares.Places(isLast).Select(place => members.GetValueOrDefault(place.Owner)).OfType<Character>().Take(MostRows)
            .Select(fighter => new TechnicalBattleMemberListResponse.MemberInfo
            {
                character_no = fighter.No, character_level = fighter.Level, job_no = fighter.Job, name = fighter.Name,
            })];
    }

    TechnicalBattleElement BattleOf(int no) => Server.Tables.technicalBattleData.Find(no)!;

    TechnicalBattleRankingResponsePacket Ranking(int no, bool isLast)
    {
        var ranking = new TechnicalBattleRankingResponsePacket();
        if (!_boards.TryGetValue(no, out var board))
            return ranking;
        var places = board.Places(isLast).Take(MostRows).Select(place => (place, members: MembersOf(BattleOf(no), place.Owner))).Where(row => row.members.Length > 0).ToArray();
        switch (BattleOf(no).joinGroupType)
        {
            case JoinGroupType.Single:
                ranking.single_dataS = [.. places.Select(row => new TechnicalBattleRankingSingle
                {
                    character_no = row.members[0].No, job_no = row.members[0].Job, level = row.members[0].Level, name = row.members[0].Name, points = Grown(row.place.Score),
                })];
                break;
            case JoinGroupType.Party:
                ranking.multi_dataS = [.. places.Select(row => new TechnicalBattleRankingMulti
                {
                    memberS = [.. row.members.Select(member => new TechnicalBattleRankingMulti.Info
                    {
                        character_no = member.No, job_no = member.Job, level = member.Level, name = member.Name,
                    })],
                    points = Grown(row.place.Score),
                })];
                break;
            case JoinGroupType.Guild:
                ranking.guild_dataS = [.. places.Select(row => new TechnicalBattleRankingGuild
                {
                    guild_no = (int)row.place.Owner, guild_name = Groups.NameOf(row.place.Owner, JoinGroupType.Guild), points = Grown(row.place.Score),
                })];
                break;
            case JoinGroupType.Alliance:
                ranking.alliance_dataS = [.. places.Select(row => new TechnicalBattleRankingAlliance
                {
                    alliance_no = (int)row.place.Owner, alliance_name = Groups.NameOf(row.place.Owner, JoinGroupType.Alliance), points = Grown(row.place.Score),
                })];
                break;
        }
        return ranking;
    }

    long BestOf(Character character, TechnicalBattleElement battle, IReadOnlyList<BoardPlace> places) =>
        places.FirstOrDefault(place => MembersOf(battle, place.Owner).Contains(character))?.Score ?? 0;

    Character[] MembersOf(TechnicalBattleElement battle, long owner) => battle.joinGroupType switch
    {
        JoinGroupType.Party => _teams.MembersOf(owner),
        JoinGroupType.Guild or JoinGroupType.Alliance => Groups.MembersOf(owner, battle.joinGroupType),
        _ => Server.Characters.Find((int)owner) is { } character ? [character] : [],
    };

    long OwnerOf(TechnicalBattleElement battle, Character[] members) => members is not [var first, ..] ? 0 : battle.joinGroupType switch
    {
        JoinGroupType.Party => _teams.NoOf(members, _boards.Values),
        JoinGroupType.Guild or JoinGroupType.Alliance => Groups.NoOf(first, battle.joinGroupType),
        _ => first.No,
    };

    void Pay(TechnicalBattleElement battle, BoardPlace place)
    {
        var things = (Server.Tables.technicalBattleRankingRewardData.Find(battle.id)?.rewardList ?? []).Where(prize => prize.isValid && prize.IsFor(place.Place)).ToArray();
        var rankings = Server.Get<Rankings>();
        if (things.Length == 0 && rankings.TitlesOf(battle.id, place.Place).Length == 0)
            return;
        foreach (var winner in MembersOf(battle, place.Owner))
        {
            var text = rankings.AwardTitles(winner, battle.id, place.Place, Texts.SkillBattlePlace(place.Place));
            Server.Get<Letters>().Send(winner, Texts.SkillBattlePlaceTitle, text + "\n\n" + Texts.Tempo,
                things.Select(prize => new Item { No = prize.itemId, Count = prize.itemCnt, GotAt = Server.Now }));
        }
    }

    static GrownScore Grown(long score) => new() { score_int = (int)Math.Min(score, int.MaxValue), score_long = score };
}
