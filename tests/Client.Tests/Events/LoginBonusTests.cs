using static LoginBonusUtil;

public class LoginBonusTests : FieldTest
{
    const int Tea = 11;

    public LoginBonusTests()
    {
        GlobalResources.instance.itemData.Fill(new ItemElement { itemNo = Tea, jpName = "Dew tea", maxStack = 99 });
        GlobalResources.instance.loginBonussData.Fill([.. Enumerable.Range(1, 30).Reverse().Select(day => new LoginBonussElement
        {
            day = day, item_no = day == 2 ? Tea : 0, item_num = 3, gain_shop_coin = 20, gain_gacha_ticket = 1, gain_gacha_ticket_2nd = 4,
        })]);
    }

    [Theory]
    [InlineData(0, 1, false, 0)]
    [InlineData(7, 7, false, 7)]
    [InlineData(30, 30, false, 2)]
    [InlineData(31, 1, true, 3)]
    [InlineData(60, 30, true, 4)]
    public void DailyGiftCalendarRepeatsAfterLastDay(int gifts, int day, bool isAgain, int inChain) =>
        Assert.Equal((day, isAgain, inChain), (GetTotalGainCount(gifts), Is2ndCycle(gifts), GetGainCount(gifts)));

    [Fact]
    public void DailyGiftCalendarShowsOneGiftPerDay()
    {
        var calendar = GlobalResources.instance.loginBonussData;
        Assert.Equal((LoginBonusExtractionKind.Item, 3), Shown(2, false));
        Assert.Equal((LoginBonusExtractionKind.MagicStone, 20), Shown(3, false));
        Assert.Equal((LoginBonusExtractionKind.GachaTicket, 4), Shown(3, true));
        Assert.Equal((LoginBonusExtractionKind.None, 0), Shown(31, false));

        (LoginBonusExtractionKind, int) Shown(int day, bool isAgain)
        {
            var gift = ExtractionLoginBonusData(calendar.Find(day), isAgain);
            return (gift.kind, gift.count);
        }
    }
}
