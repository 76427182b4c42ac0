using static ServerApiResult;
using static TotalRankingElement.RankingType;

namespace LocalServer;

public sealed class RankingTests : ServerTest
{
    const int Monsters = 2701, Broom = 2701, Pouch = 6036001;

    readonly Peer _suli;
    readonly int _rowanNo, _suliNo;
    Peer _rowan;

    public RankingTests() : base(isGame: true)
    {
        // Sets the clock to a Saturday evening.
        running.Now = new(2027, 1, 2, 23, 0, 0, TimeSpan.Zero);
        _rowan = Peer.SignedIn(running);
        _suli = Peer.SignedIn(running);
        _rowanNo = _rowan.Create("Rowan");
        _suliNo = _suli.Create("Suli");
        _rowan.Enter(_rowanNo);
        _suli.Enter(_suliNo);
    }

    [Fact]
    public void WeeklyRankingWinnerGetsPrizeAndVisibleTitle()
    {
        Hunt(_suliNo, 3);
        Hunt(_rowanNo, 5);
        Assert.Equal("Rowan 1 5, Suli 2 3", Board(isLast: false));
        Assert.Equal(GAMEAPIRESULT_INVAILD_PARAMETER, Wear(Broom));
        running.Run();
        Assert.Empty(Prizes(_rowanNo));

        // The server is not running when the week ends.
        running.Now += TimeSpan.FromHours(6);
        running.Kill();
        ComeBack();
        using var other = Peer.SignedIn(running, _suli.Account);
        other.Enter();
        running.Run();
        running.Run();
        Assert.Equal([(Pouch, 3)], Prizes(_rowanNo));
        // Suli was last in the ranking, and gets no prize.
        Assert.Empty(Prizes(_suliNo));
        Assert.Equal(("", "Rowan 1 5, Suli 2 3"), (Board(isLast: false), Board(isLast: true)));

        Assert.Contains(Broom, _rowan.Ask<SoloRankingTrophyInfoResponsePacket>(new SoloRankingTrophyInfoRequestPacket(_rowanNo)).trophyId!);
        other.TakeAll();
        Assert.Equal(GAMEAPIRESULT_OK, Wear(Broom));
        other.Wait<ChrInfoResponsePacket>(info => info.inPlayerNo == _rowanNo && info.soloRankingTrophyId == Broom);
        Assert.Equal(Broom, other.Ask<GetCharacterProfileRespons>(new GetCharacterProfileRequest(_rowanNo)).info.solo_ranking_trophy_id);
    }

    [Fact]
    public void DeletedCharacterLeavesRankingAndNextOneMovesUp()
    {
        using var bram = Peer.SignedIn(running);
        var no = bram.Create("Bram");
        Hunt(_suliNo, 3);
        Hunt(_rowanNo, 5);
        Hunt(no, 9);
        Assert.Equal(PacketResult.PACKET_RES_OK, bram.Ask<CharaDelResponse>(new CharaDelRequest(no)).result);
        Assert.Equal("Rowan 1 5, Suli 2 3", Board(isLast: false));
        running.Now += TimeSpan.FromHours(6);
        running.Run();
        Assert.Equal([(Pouch, 3)], Prizes(_rowanNo));
    }

    /// <summary>Some items are not used with the usual request.</summary>
    [Fact]
    public void EveryWayToUseItemCountsForRanking()
    {
        const int plumsEaten = 2726, plum = 1010060, parcel = 101010201, ribbon = 101010101, mirror = 101010102, kite = 101010103;
        var rowan = Server.World.Players.Single(player => player.Character.No == _rowanNo);
        rowan.Character.Dp = 1;
        rowan.Character.DpTime = Server.Now;
        Give(plum);
        _rowan.Ask("HealAdventurePoint", plum);
        Assert.Equal([(_rowanNo, 1)], _rowan.Slate(plumsEaten));

        Server.Tables.soloRankingData.Find(plumsEaten)!.data = [];
        _rowan.Ask<OpenSomeSetBoxsResponsePacket>(new OpenSomeSetBoxsPacket(Give(parcel, 2), 2));
        _rowan.Ask<ChangeNameByItemResponse>(new ChangeNameByItemRequest(Give(ribbon), "Briar"));
        _rowan.Ask<ChrGenderChangeResponse>(new ChrGenderChangeRequestPacket(Give(mirror)));
        var other = _rowan.Create("Moss");
        _rowan.Ask<CharaDelResponse>(new CharaDelRequest(other));
        _rowan.Ask<DeleteChrResurrectionResponse>(new DeleteChrResurrectionRequest(other, Give(kite)));
        Assert.Equal([(_rowanNo, 6)], _rowan.Slate(plumsEaten));

        long Give(int item, int count = 1)
        {
            rowan.Bag.Add(Server.Tables.itemData.Find(item)!, count);
            return rowan.Bag.Free(item)[0].Uid;
        }
    }

    [Fact]
    public void RankingScoreRewardIsGivenOnceWhenReached()
    {
        Hunt(_rowanNo, 199);
        Assert.Equal(0, Letters(_rowanNo));
        Hunt(_rowanNo, 1);
        Hunt(_rowanNo, 1);
        Assert.Equal(1, Letters(_rowanNo));
    }

    [Fact]
    public void CombatPowerRankingIncludesOfflinePlayers()
    {
        Server.Characters.Find(_suliNo)!.Level = 9;
        Server.World.Find(_suliNo)!.ShowStatus();
        _suli.Dispose();
        running.Run(seconds: 120);
        ComeBack();
        Assert.Null(Server.World.Find(_suliNo));
        Assert.Equal("Suli 1, Rowan 2", Strongest());
        Assert.Equal(2, _rowan.Ask<InspectionRankingBoardMyRankResponsePacket>(new InspectionRankingBoardMyRankRequestPacket(_rowanNo)).rank);

        Server.Characters.Find(_suliNo)!.HidesPower = true;
        Assert.Equal("Rowan 1", Strongest());
    }

    [Fact]
    public void HidingCombatPowerRemovesPlayerFromRankingImmediately()
    {
        const int power = 2709;
        running.Run();
        Assert.Equal(2, _suli.Slate(power).Length);
        _rowan.Ask<InspectionDisplayResponsePacket>(new InspectionDisplayRequestPacket(false));
        running.Run();
        Assert.Equal(_suliNo, Assert.Single(_suli.Slate(power)).character);
    }

    [Fact]
    public void EqualStrengthArenaDoesNotChangeCombatPowerRanking()
    {
        const int arena = 30405, runeOfTheRam = 3048011;
        var suli = Server.World.Find(_suliNo)!;
        suli.Character.Level = 9;
        suli.Bag.Add(Server.Tables.itemData.Find(runeOfTheRam)!, 1);
        var rune = suli.Bag.Free(runeOfTheRam)[0].Uid;
        Assert.Equal(GAMEAPIRESULT_OK, _suli.Ask<CrystalCaseCrystallizeResponse>(new CrystalCaseCrystallizeRequest(rune, 1, 0)).result);
        suli.ShowStatus();
        var power = Server.Get<Powers>().Of(suli.Character);
        suli.Character.Field = arena;
        suli.ShowStatus();
        Assert.NotEqual(power.Value, suli.Status.inspection);
        Assert.Equal(power, Server.Get<Powers>().Of(suli.Character));
        _suli.Dispose();
        running.Run(seconds: 120);
        Assert.Null(Server.World.Find(_suliNo));
        Assert.Equal((arena, power), (suli.Character.Field, Server.Get<Powers>().Of(suli.Character)));
    }

    [Fact]
    public void CombatPowerRankingListsAtMostThousandPlayers()
    {
        var account = Server.Characters.Find(_suliNo)!.Account;
        Server.Database.Transact(() =>
        {
            for (var i = 0; i < 1100; i++)
                Server.Characters.Add(new() { Account = account, Name = $"Kite {i}" });
        });
        var rows = _rowan.Ask<InspectionRankingBoardOrderResponsePacket>(new InspectionRankingBoardOrderRequestPacket()).rankingInfo!;
        Assert.Equal((1000, 1000), (rows.Length, rows[^1].rank));
        Assert.All(rows, row => Assert.InRange(row.level, 1, 1));
    }

    [Fact]
    public void EveryRankingCountsScoresAndEveryTitleCanBeWon()
    {
        var tables = Server.Tables;
        var rankings = tables.soloRankingData.values.Concat<TotalRankingElement>(tables.guildRankingData.values).ToArray();
        Assert.NotEmpty(rankings);
        Assert.All(rankings, ranking => Assert.True(Rankings.Kinds.ContainsKey(ranking.rankingType), $"Nobody counts {ranking.rankingType}, by which {ranking.id} ranks."));
        Assert.All(tables.soloRankingTrophyData.values, title => Assert.True(tables.soloRankingData.Find(title.rankingId) is not null
            || tables.technicalBattleData.Find(title.rankingId) is not null || title.rankingId == Leagues.TitlesNo, $"Nobody can win {Server.Named("SoloRankingTrophy", title.id, title.name)}."));
        // Clients count the days of a ranking period from its first day, so the ranking must begin at the same time of day as its periods.
        Assert.All(rankings, ranking => Assert.True(ranking.divisionTime == ranking.startDate.TimeOfDay, $"Ranking {ranking.id} begins at another time of day than its periods."));
    }

    void ComeBack()
    {
        _rowan.Dispose();
        _rowan = Peer.SignedIn(running, _rowan.Account);
        _rowan.Enter();
    }

    void Hunt(int character, int monsters) =>
        Server.Get<Rankings>().Count(Server.Characters.Find(character)!, AllMonsterExpeditionCount, what: 1, monsters);

    string Board(bool isLast) => string.Join(", ", _rowan.Ask<SoloRankingV2RankInfoResponsePacket>(new SoloRankingV2RankInfoRequestPacket(Monsters, isLast)).rankS!
        .Select(row => $"{Server.Characters.Find(row.character_no)!.Name} {row.rank} {row.score}"));

    string Strongest() => string.Join(", ", _rowan.Ask<InspectionRankingBoardOrderResponsePacket>(new InspectionRankingBoardOrderRequestPacket()).rankingInfo!
        .Select(row => $"{row.characterName} {row.rank}"));

    ServerApiResult Wear(int trophy) => _rowan.Ask<SoloRankingChangeTrophyResponsePacket>(new SoloRankingChangeTrophyRequestPacket(trophy)).result;

    // Counts only letters about this ranking, because other rankings send their prizes at the same time.
    (int, int)[] Prizes(int character) => [.. Server.Database.List(
        "SELECT json_extract(record, '$.ItemNo'), json_extract(record, '$.ItemCount') FROM letters WHERE receiver = $1 AND json_extract(record, '$.Text') LIKE '%for monsters,%'",
        row => (row.GetInt32(0), row.GetInt32(1)), character)];

    int Letters(int character) => (int)Server.Database.Find<long>(
        "SELECT COUNT(*) FROM letters WHERE receiver = $1 AND json_extract(record, '$.ItemNo') = 1010060", character);
}
