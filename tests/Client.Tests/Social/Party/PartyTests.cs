public sealed class PartyTests : FieldTest
{
    const int Friend = 7, Stranger = 8;

    [Theory]
    [InlineData(999, 1099)]
    [InlineData(1499, 1100)]
    [InlineData(1500, 2200)]
    [InlineData(2500, 2200)]
    [InlineData(12345, 13200)]
    [InlineData(13500, 15400)]
    public void PartyRecruitmentPowerLimitSlightlyExceedsLeaderPower(int own, int most) => Assert.Equal(most, PartyCreateContentViewWrapper.GetMaxCombatPower(own));

    [Fact]
    public void OwnPartyRecruitmentIsIdentifiedByLeaderNotBySeatNumber()
    {
        PartyAcceptInfo[] recruits = [new() { leader_no = own.playerNo, seatNo = own.seatId, comment = "mine" }, new() { leader_no = Stranger, seatNo = own.seatId }];
        server.Answer<PartyInfoRequest>(_ => new PartyInfoResponse
        {
            leaderNo = own.playerNo, memberInfoS = [new() { playerNo = own.playerNo }, new() { playerNo = Friend }],
        });
        server.Answer<PartyListAcceptRequest>(_ => new PartyListAcceptResponse { infoS = recruits });
        var party = new SceneObject("party").Add<PartyManager>();
        party.GetPartyInfoExec();
        Settle();
        party.GetPartyAcceptInfo();
        Settle();
        Assert.Equal("mine", party.myPartyAcceptInfo?.comment);
        Assert.Equal([true, false], recruits.Select(party.isMyRecruit));

        // A party that the server no longer lists has been disbanded.
        recruits = recruits[1..];
        party.GetPartyAcceptInfo();
        Settle();
        Assert.False(party.recruitFlag);
        Assert.Equal([true, true, false], ((int[])[own.playerNo, Friend, Stranger]).Select(party.IsPartyMember));
    }
}
