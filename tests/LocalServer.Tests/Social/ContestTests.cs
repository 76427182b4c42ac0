using System.Text.Json;
using static ServerApiResult;

namespace LocalServer;

public sealed class ContestTests : ServerTest
{
    const int Wings = 5140061, GoldenButton = 5190011, Coat = 5120011;

    static readonly DateTimeOffset End = new(2027, 3, 1, 12, 0, 0, TimeSpan.Zero);

    readonly Peer suli, mirel;
    readonly int rowanNo, suliNo, mirelNo;
    Peer rowan;

    public ContestTests() : base(isGame: true)
    {
        running.Now = End.AddHours(-1);
        rowan = Peer.SignedIn(running);
        suli = Peer.SignedIn(running);
        mirel = Peer.SignedIn(running);
        rowanNo = rowan.Create("Rowan");
        suliNo = suli.Create("Suli");
        mirelNo = mirel.Create("Mirel");
        rowan.Enter(rowanNo);
        suli.Enter(suliNo);
        mirel.Enter(mirelNo);
    }

    [Fact]
    public void HeartsDecideAndEachAccountHasOneForEachLook()
    {
        Assert.Equal(GAMEAPIRESULT_AVATAR_NICE_NOT_FOUND_ENTRY_INFO, Vote(mirel, rowanNo));
        Enter(rowan);
        Enter(suli);
        Assert.Equal("Rowan 1 0, Suli 2 0", Ranking());
        Assert.Equal(GAMEAPIRESULT_OK, Vote(mirel, suliNo));
        Assert.Equal(GAMEAPIRESULT_AVATAR_NICE_ALREADY_VOTE, Vote(mirel, suliNo));
        Assert.Equal(GAMEAPIRESULT_AVATAR_NICE_NOT_VOTE_SAME_ACCOUNT_NO, Vote(suli, suliNo));
        Assert.Equal("Suli 1 1, Rowan 2 0", Ranking());
        Assert.True(mirel.Ask<AvatarNiceIsVoteCheckResponse>(new AvatarNiceIsVoteCheckRequest(suliNo)).isVote);
        Assert.False(mirel.Ask<AvatarNiceIsVoteCheckResponse>(new AvatarNiceIsVoteCheckRequest(rowanNo)).isVote);

        // Entering again with another costume keeps them.
        var player = Server.World.Find(rowanNo)!;
        player.Bag.Add(Server.Tables.itemData.Find(Coat)!, 1);
        var coat = Server.Items.In((int)InventoryType.BAG, player.Character).Find(item => item.No == Coat)!.Uid;
        rowan.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(coat, EquipPutOnRequestPacket.EquipPoint.Auto, 0));
        Assert.Equal(GAMEAPIRESULT_OK, Vote(mirel, rowanNo));
        Assert.DoesNotContain(Coat, Entry(rowanNo).avatarItemNoS!);
        Assert.Equal(1, Enter(rowan).entryNo);
        var entry = Entry(rowanNo);
        Assert.Contains(Coat, entry.avatarItemNoS!);
        Assert.Equal([mirelNo], entry.votedCharacterNoS!);
        // Both stand on the slate of the month.
        Assert.Equal([(suliNo, 1), (rowanNo, 1)], mirel.Slate(ranking: 2731));
    }

    [Fact]
    public void TheBestGetTheirLettersOnceHoweverTheServerStops()
    {
        Enter(rowan);
        Enter(suli);
        Vote(mirel, rowanNo);
        running.Now = End.AddSeconds(-1);
        Pass();
        Assert.Empty(Rewards(rowanNo));

        // It stops before the end, and starts when all is over.
        running.Now = End.AddSeconds(1);
        Crash();
        Pass();
        Assert.Equal([(Wings, 1), (GoldenButton, 3)], Rewards(rowanNo));
        Assert.Equal([(GoldenButton, 2)], Rewards(suliNo));
        // A medal is for those whom somebody likes.
        Assert.Equal([1, 0], new[] { rowanNo, suliNo }.Select(no => Server.Get<Contests>().LastRank(Server.Characters.Find(no)!)));
        Crash();
        Pass();
        Assert.Equal(2, Rewards(rowanNo).Length);
        Assert.Equal((30, 20), (CoinsOf(rowanNo), CoinsOf(suliNo)));

        var past = rowan.Ask<AvatarNicePastRankingResponse>(new AvatarNicePastRankingRequestPacket(1, 0, 10));
        Assert.Equal((GAMEAPIRESULT_OK, "Rowan", 1), (past.result, past.dataS![0].characterName, past.dataS[0].rankingPoint));
        Assert.True(rowan.Ask<AvatarNiceGetEntryStatusResponse>(new AvatarNiceGetEntryStatusRequest(suliNo, past.rankingId, 0)).data.isEntry);
        Assert.Empty(rowan.Ask<AvatarNiceRankingV2Response>(new AvatarNiceRankingV2RequestPacket(0, 100, false)).dataS!);
    }

    [Fact]
    public void OnlyWhoeverTakesPartSendsThePictureOfHisEntry()
    {
        var entry = Enter(rowan);
        var name = AvatarNiceEntryData.PictureName(entry.rankingId, entry.entryNo);
        Assert.False(Upload(suli, suliNo, name));
        Assert.False(Upload(rowan, rowanNo, AvatarNiceEntryData.PictureName(entry.rankingId, entry.entryNo + 1)));
        Assert.True(Upload(rowan, rowanNo, name));
        var folder = suli.Ask<GetCharacterProfileRespons>(new GetCharacterProfileRequest(rowanNo)).info.cdn_dir;
        Assert.Equal(128, Picture.Read(running.Fetch($"pictures/{folder}/{name}"))!.Width);

        // A picture of the character itself lies elsewhere, and both are found there.
        Assert.True(Upload(rowan, rowanNo, "profile.png"));
        var next = suli.Ask<GetCharacterProfileRespons>(new GetCharacterProfileRequest(rowanNo)).info.cdn_dir;
        Assert.NotEqual(folder, next);
        Assert.NotEmpty(running.Fetch($"pictures/{next}/{name}"));
        Assert.NotEmpty(running.Fetch($"pictures/{next}/profile.png"));
    }

    int CoinsOf(int character) => Server.Accounts.Of(Server.Characters.Find(character)!).GivenCoins;

    static AvatarNiceRankingEntryResponse Enter(Peer peer)
    {
        var reply = peer.Ask<AvatarNiceRankingEntryResponse>(new AvatarNiceRankingEntryRequest());
        Assert.Equal(GAMEAPIRESULT_OK, reply.result);
        return reply;
    }

    static ServerApiResult Vote(Peer peer, int character) => peer.Ask<AvatarNiceVoteResponse>(new AvatarNiceVoteRequest(character)).result;

    AvatarNiceEntryData Entry(int character) => mirel.Ask<AvatarNiceGetEntryStatusResponse>(new AvatarNiceGetEntryStatusRequest(character, 0, 0)).data;

    string Ranking() => string.Join(", ", mirel.Ask<AvatarNiceRankingV2Response>(new AvatarNiceRankingV2RequestPacket(0, 100, false)).dataS!
        .Select(row => $"{row.characterName} {row.rankingRank} {row.rankingPoint}"));

    // The server ends without a warning; the player comes back.
    void Crash()
    {
        running.Kill();
        rowan.Dispose();
        rowan = Peer.SignedIn(running, rowan.Account);
        rowan.Enter();
    }

    void Pass()
    {
        for (var second = 0; second < 5; second++)
            Server.Step(1);
    }

    (int, int)[] Rewards(int character) => [.. Server.Database
        .List("SELECT json_extract(record, '$.ItemNo'), json_extract(record, '$.ItemCount') FROM letters WHERE receiver = $1 ORDER BY no",
            row => (row.GetInt32(0), row.GetInt32(1)), character)
        .Where(thing => thing.Item1 is Wings or GoldenButton)];

    bool Upload(Peer peer, int character, string name)
    {
        var (_, text) = running.Ask("ImageUpload/post/", ("dravono_id", peer.Account.id), ("dravono_token", peer.Account.token),
            ("character_no", $"{character}"), ("image_name", name), ("attachment", Convert.ToBase64String(Picture.Write(new Texture(128, 128)))));
        return JsonDocument.Parse(text).RootElement.GetProperty("result").GetBoolean();
    }
}
