/*
 * Runs a costume contest with three players, Rowan, Suli and Mirel, on a clock that the tests set
 * themselves. The constructor puts the time one hour before End and enters all three characters,
 * and the tests then enter the contest, vote and read the ranking through small request helpers.
 * To close a contest, a test moves running.Now past End and calls running.Run, after which prizes
 * can be read with Rewards and CoinsOf. Crash restarts the server to show that results are stored
 * and not paid again.
 */
using System.Text.Json;
using static ServerApiResult;

namespace LocalServer;

public sealed class ContestTests : ServerTest
{
    const int Wings = 5140061, GoldenButton = 5190011, Coat = 5120011;

    static readonly DateTimeOffset End = new(2027, 3, 1, 12, 0, 0, TimeSpan.Zero);

    readonly Peer _suli, _mirel;
    readonly int _rowanNo, _suliNo, _mirelNo;
    /// <summary>
    /// Not readonly, because Crash replaces it. Only Rowan is signed in again there, so after a
    /// crash the tests send requests through this peer alone.
    /// </summary>
    Peer _rowan;

    public ContestTests() : base(isGame: true)
    {
        running.Now = End.AddHours(-1);
        _rowan = Peer.SignedIn(running);
        _suli = Peer.SignedIn(running);
        _mirel = Peer.SignedIn(running);
        _rowanNo = _rowan.Create("Rowan");
        _suliNo = _suli.Create("Suli");
        _mirelNo = _mirel.Create("Mirel");
        _rowan.Enter(_rowanNo);
        _suli.Enter(_suliNo);
        _mirel.Enter(_mirelNo);
    }

    [Fact]
    public void CostumeContestAllowsOneVotePerAccountAndEntry()
    {
        Assert.Equal(GAMEAPIRESULT_AVATAR_NICE_NOT_FOUND_ENTRY_INFO, Vote(_mirel, _rowanNo));
        Enter(_rowan);
        Enter(_suli);
        // Without votes the order of entering decides, so Rowan is first. One vote is enough to
        // put Suli ahead below.
        Assert.Equal("Rowan 1 0, Suli 2 0", Ranking());
        Assert.Equal(GAMEAPIRESULT_OK, Vote(_mirel, _suliNo));
        Assert.Equal(GAMEAPIRESULT_AVATAR_NICE_ALREADY_VOTE, Vote(_mirel, _suliNo));
        // Suli has not voted yet, so the refusal is about voting for an entry of the own account.
        Assert.Equal(GAMEAPIRESULT_AVATAR_NICE_NOT_VOTE_SAME_ACCOUNT_NO, Vote(_suli, _suliNo));
        Assert.Equal("Suli 1 1, Rowan 2 0", Ranking());
        Assert.True(_mirel.Ask<AvatarNiceIsVoteCheckResponse>(new AvatarNiceIsVoteCheckRequest(_suliNo)).isVote);
        Assert.False(_mirel.Ask<AvatarNiceIsVoteCheckResponse>(new AvatarNiceIsVoteCheckRequest(_rowanNo)).isVote);

        // If a player enters the contest again with another costume, the votes are kept.
        var player = Server.World.Find(_rowanNo)!;
        player.Bag.Add(Server.Tables.itemData.Find(Coat)!, 1);
        // The request to put on the coat needs the uid of the item, which exists only once the
        // coat is in the bag.
        var coat = Server.Items.In((int)InventoryType.BAG, player.Character).Find(item => item.No == Coat)!.Uid;
        _rowan.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(coat, EquipPutOnRequestPacket.EquipPoint.Auto, 0));
        // Mirel has already voted for Suli. The limit counts per entry, so a vote for another one
        // is accepted.
        Assert.Equal(GAMEAPIRESULT_OK, Vote(_mirel, _rowanNo));
        // The entry keeps the costume worn when entering. Putting on the coat changes nothing
        // until Rowan enters again, which updates entry 1 instead of adding a third.
        Assert.DoesNotContain(Coat, Entry(_rowanNo).avatarItemNoS!);
        Assert.Equal(1, Enter(_rowan).entryNo);
        var entry = Entry(_rowanNo);
        Assert.Contains(Coat, entry.avatarItemNoS!);
        Assert.Equal([_mirelNo], entry.votedCharacterNoS!);
        // The monthly ranking lists both players with their votes.
        Assert.Equal([(_suliNo, 1), (_rowanNo, 1)], _mirel.Slate(ranking: 2731));
    }

    [Fact]
    public void CostumeContestPrizesArePaidOnceDespiteServerCrashes()
    {
        Enter(_rowan);
        Enter(_suli);
        Vote(_mirel, _rowanNo);
        // One second before the end, a run of the server must not pay anything yet.
        running.Now = End.AddSeconds(-1);
        running.Run();
        Assert.Empty(Rewards(_rowanNo));

        // The server stops before the contest ends, and is started again afterwards.
        running.Now = End.AddSeconds(1);
        Crash();
        running.Run();
        Assert.Equal([(Wings, 1), (GoldenButton, 3)], Rewards(_rowanNo));
        Assert.Equal([(GoldenButton, 2)], Rewards(_suliNo));
        // Only players who got votes receive a medal.
        Assert.Equal([1, 0], new[] { _rowanNo, _suliNo }.Select(no => Server.Get<Contests>().LastRank(Server.Characters.Find(no)!)));
        Crash();
        running.Run();
        // A second payment would show as four reward letters for Rowan, and as 60 and 40 coins
        // instead of 30 and 20.
        Assert.Equal(2, Rewards(_rowanNo).Length);
        Assert.Equal((30, 20), (CoinsOf(_rowanNo), CoinsOf(_suliNo)));

        var past = _rowan.Ask<AvatarNicePastRankingResponse>(new AvatarNicePastRankingRequestPacket(1, 0, 10));
        Assert.Equal((GAMEAPIRESULT_OK, "Rowan", 1), (past.result, past.dataS![0].characterName, past.dataS[0].rankingPoint));
        Assert.True(_rowan.Ask<AvatarNiceGetEntryStatusResponse>(new AvatarNiceGetEntryStatusRequest(_suliNo, past.rankingId, 0)).data.isEntry);
        // The ended contest moved to the past ranking, so the current one starts without entries.
        Assert.Empty(_rowan.Ask<AvatarNiceRankingV2Response>(new AvatarNiceRankingV2RequestPacket(0, 100, false)).dataS!);
    }

    [Fact]
    public void DeletedCharacterLeavesRunningContestButNotPastOnes()
    {
        Enter(_suli);
        Enter(_mirel);
        Enter(_rowan);
        // This vote would put Suli first. It must disappear from the ranking together with the
        // deleted character.
        Vote(_rowan, _suliNo);
        Delete(_suli, _suliNo);
        // The ranks close up: Rowan entered third and is now second, which also decides the prize
        // below.
        Assert.Equal("Mirel 1 0, Rowan 2 0", Ranking());
        running.Now = End.AddSeconds(1);
        running.Run();
        Assert.Equal([(GoldenButton, 2)], Rewards(_rowanNo));
        Delete(_rowan, _rowanNo);
        var past = _mirel.Ask<AvatarNicePastRankingResponse>(new AvatarNicePastRankingRequestPacket(1, 0, 10)).dataS!;
        // Rowan was deleted only after the contest had ended, so the name stays in the past
        // ranking.
        Assert.Equal(["Mirel", "Rowan"], past.Select(row => row.characterName));
    }

    [Fact]
    public void OnlyContestantCanUploadPictureOfContestEntry()
    {
        var entry = Enter(_rowan);
        var name = AvatarNiceEntryData.PictureName(entry.rankingId, entry.entryNo);
        Assert.False(Upload(_suli, _suliNo, name));
        // Even the contestant may use only the picture name of the own entry, so the next entry
        // number is refused.
        Assert.False(Upload(_rowan, _rowanNo, AvatarNiceEntryData.PictureName(entry.rankingId, entry.entryNo + 1)));
        Assert.True(Upload(_rowan, _rowanNo, name));
        var folder = _suli.Ask<GetCharacterProfileRespons>(new GetCharacterProfileRequest(_rowanNo)).info.cdn_dir;
        // The width matches the texture of 128 by 128 that Upload sends, so the picture came back
        // readable and in its size.
        Assert.Equal(128, Picture.Read(running.Fetch($"pictures/{folder}/{name}"))!.Width);

        // Uploading a new picture of the character changes the web address of its pictures. The old and the new picture can both be loaded
        // from the new address.
        Assert.True(Upload(_rowan, _rowanNo, "profile.png"));
        var next = _suli.Ask<GetCharacterProfileRespons>(new GetCharacterProfileRequest(_rowanNo)).info.cdn_dir;
        Assert.NotEqual(folder, next);
        Assert.NotEmpty(running.Fetch($"pictures/{next}/{name}"));
        Assert.NotEmpty(running.Fetch($"pictures/{next}/profile.png"));
    }

    int CoinsOf(int character) => Server.Accounts.Of(Server.Characters.Find(character)!).GivenCoins;

    /// <summary>
    /// Checks the result right here, so that no test goes on with a refused entry. The reply
    /// carries the rankingId and entryNo that picture names are made of.
    /// </summary>
    static AvatarNiceRankingEntryResponse Enter(Peer peer)
    {
        var reply = peer.Ask<AvatarNiceRankingEntryResponse>(new AvatarNiceRankingEntryRequest());
        Assert.Equal(GAMEAPIRESULT_OK, reply.result);
        return reply;
    }

    static ServerApiResult Vote(Peer peer, int character) => peer.Ask<AvatarNiceVoteResponse>(new AvatarNiceVoteRequest(character)).result;

    /// <summary>
    /// The zero stands where the prize test passes the rankingId of a past contest. With it, the
    /// entry of the running contest is returned.
    /// </summary>
    AvatarNiceEntryData Entry(int character) => _mirel.Ask<AvatarNiceGetEntryStatusResponse>(new AvatarNiceGetEntryStatusRequest(character, 0, 0)).data;

    static void Delete(Peer peer, int character)
    {
        // The character leaves the game before it is deleted. Afterwards this peer has no
        // character in the game, so the tests go on with another one.
        peer.Ask<MobfieldOutResponse>(new MobfieldOutRequest());
        Assert.Equal(PacketResult.PACKET_RES_OK, peer.Ask<CharaDelResponse>(new CharaDelRequest(character)).result);
    }

    /// <summary>
    /// Lists each row as name, rank and votes, so "Suli 1 1" means first place with one vote.
    /// </summary>
    string Ranking() => string.Join(", ", _mirel.Ask<AvatarNiceRankingV2Response>(new AvatarNiceRankingV2RequestPacket(0, 100, false)).dataS!
        .Select(row => $"{row.characterName} {row.rankingRank} {row.rankingPoint}"));

    // Kills the server, starts it again and logs in.
    void Crash()
    {
        running.Kill();
        _rowan.Dispose();
        // The account is still read from the disposed peer, so the same player returns on a new
        // connection.
        _rowan = Peer.SignedIn(running, _rowan.Account);
        _rowan.Enter();
    }
    (int, int)[] Rewards(int character) => [.. Server.Database
        .List("SELECT json_extract(record, '$.ItemNo'), json_extract(record, '$.ItemCount') FROM letters WHERE receiver = $1 ORDER BY no",
            row => (row.GetInt32(0), row.GetInt32(1)), character)
        .Where(thing => thing.Item1 is Wings or GoldenButton)];

    bool Upload(Peer peer, int character, string name)
    {
        // Signs the upload with the peer's own id and token, while the character number and
        // picture name are free to choose. That lets a test try names that do not belong to the
        // player.
        var (_, text) = running.Ask("ImageUpload/post/", ("dravono_id", peer.Account.id), ("dravono_token", peer.Account.token),
            ("character_no", $"{character}"), ("image_name", name), ("attachment", Convert.ToBase64String(Picture.Write(new Texture(128, 128)))));
        // A refused upload is expected to answer with a result of false. An answer without that
        // field throws and fails the test, so it is not mistaken for a refusal.
        return JsonDocument.Parse(text).RootElement.GetProperty("result").GetBoolean();
    }
}
