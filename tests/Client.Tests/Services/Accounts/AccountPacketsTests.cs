using static PacketBytes;

public class AccountPacketsTests : GameTest
{
    [Fact]
    public void AuthRequestNamesDeviceAccountAndBuild()
    {
        const string bytes = "02 016D 026F73 0163 0003646576 026964 0002746F 0161 00000001 03 0005 00000007 03312E30";
        var request = Read<AuthRequest>(bytes);
        Assert.Equal(
            (2, "m", "os", "c", "dev", "id", "to", "a"),
            (request.outCarrierNumber, request._device_name, request._os_version, request._app_code, request.device_uid,
                request._unique_id, request._token, request._app_name));
        Assert.Equal(
            (1, ProxyWebSiteCode.Eng, AuthPlatformType.PC, 7, "1.0"),
            (request._sim_carrier_id, request.proxyWebSiteCode, request._auth_pratform_type, request._priority_account_no, request._app_version));
        Assert.Equal(bytes.Replace(" ", ""), Write(request));
    }

    [Fact]
    public void AuthResponseIsReadCompletely()
    {
        const string bytes = "10 02 01 01 00000003 00000004 0000018BCFE56800 00000005 0161 0162 01";
        var reply = Read<AuthResponse>(bytes);
        Assert.Equal((16, 2, true, true, 3, 4), (reply.inResult, reply.inBanLevelNo, reply.gmFlag, reply.isBanAccountMove, reply.banLostHour, reply.banTradeLostHour));
        Assert.Equal(new DateTime(2023, 11, 14, 22, 13, 20, DateTimeKind.Utc), reply.banStartTime);
        Assert.Equal((5, "a", "b", true), (reply.banLevel, reply.accountCreateTime, reply.tosAgreeTime, reply.isInspection));
        Assert.Equal(bytes.Replace(" ", ""), Write(reply));
    }

    [Theory]
    [InlineData("03 00", 0)]
    [InlineData("03 00 00 00 00000001 00000009", 9)]
    public void ShortAuthResponseUsesDefaultValues(string bytes, int tradeHours)
    {
        var reply = Read<AuthResponse>(bytes);
        Assert.Equal((AuthResponse.RESULT_MAINTENANCE, tradeHours, 0), (reply.inResult, reply.banTradeLostHour, reply.banLevel));
        Assert.Equal((default, null, null), (reply.banStartTime, reply.accountCreateTime, reply.tosAgreeTime));
    }

    [Theory]
    [InlineData("00000010 01 01 00000005 0001 00000005 00000006 000141 00000007 FF", 255)]
    [InlineData("00000010 02 01 00000005 0001 00000005 00000006 000141 00000007 23 00000123", 0x123)]
    public void AccountListReadsLargeJobIdsFromVersion2On(string bytes, int job)
    {
        var reply = Read<AccountListResponse>(bytes);
        Assert.Equal([5], reply.accountNos!);
        Assert.Equal([new() { accountNo = 5, no = 6, name = "A", lv = 7, job = job }], reply.characterDatas!);
        Assert.Equal(bytes.Replace(" ", ""), Write(reply));
    }

    [Fact]
    public void AccountListOfVersion0HasNoLists()
    {
        var reply = Read<AccountListResponse>("00000010 00 05");
        Assert.Equal((16, null, null), (reply.inResult, reply.accountNos, reply.characterDatas));
    }

    [Fact]
    public void NegativeCharacterCountInAccountListIsRefused() =>
        Assert.Throws<InvalidDataException>(() => Read<AccountListResponse>("00000010 01 00 FFFF 00000000"));

    [Fact]
    public void RefreshedTokenIsUsedOnlyByNewLoginRequest()
    {
        AccountInfo.SetDravonoId("player");
        AccountInfo.SetDravonoToken("old");
        var request = new AuthRequest(AccountInfo.inst, null);
        AccountInfo.SetDravonoToken("new");
        Assert.Equal(("player", "old", "new"), (request._unique_id, request._token, AccountInfo.inst.token));
    }
}
