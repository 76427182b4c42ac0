/*
 * Compares event messages with bytes written by hand as hexadecimal text, most significant byte
 * first. Requests are written and responses read, so a field of the wrong size or in the wrong
 * place shifts all that follows it.
 */
using static PacketBytes;

public class EventPacketsTests : GameTest
{
    [Fact]
    public void DungeonItemRequestIncludesSlotCount()
    {
        var request = new ChallengeItemGainRequest(5, to_garage: true, new() { item_no = 1001, slot_amount = 3 }, 2);
        Assert.Equal("00000005" + "01" + "0002" + "000003E9" + "00" + "03", Write(request));
    }

    [Fact]
    public void DungeonBoxMessageTellsWhichBoxesAreOpen()
    {
        var boxes = Read<ChallengeItemListResponse>("0002 00000001 0000 01 0000  00000002 0003 02 0001 000003E9 FFFF 00000004 00 05 06").infoS!;
        // The state byte is 01 for a box that is ready and 02 for one that is also opened.
        Assert.Equal([(true, false), (true, true)], boxes.Select(box => (box.is_readied, box.is_opened)));
        var item = boxes[1].itemS![0];
        // The amount FFFF is read as a signed number, which gives -1.
        Assert.Equal((1001, -1, 4, 5, 6), (item.item_no, item.item_amount, item.build_lv, item.slot_capcity, item.slot_amount));
    }

    [Theory]
    [InlineData("FFFF", 0)]
    [InlineData("0001 00000007 01", 1)]
    public void NegativeCampaignCountMeansNoCampaigns(string bytes, int count) =>
        Assert.Equal(count, Read<GetCampaignListResponsePacket>(bytes).CampaignInfoList!.Count);

    [Fact]
    public void TeamEventWithoutStartTimeHasAlreadyStarted()
    {
        // Just one time is sent, 0E8D or 3725, and RestStartTime stays 0. Texts start with their
        // length, so 024142 is "AB".
        var teams = Read<LumoTeamGetTeamDetailResponse>("00000E8D 0001 00FF 024142 01020304 00000009 0161 0162");
        var team = teams.InfoS![0];
        Assert.Equal((3725, 0, GameConstants.TeamType.Mob, "AB", 9, "a", "b"),
            (teams.RestTime, teams.RestStartTime, team.TeamType, team.Name, team.Score, team.ViewIconPath, team.PlayerIconPath));
    }
}
