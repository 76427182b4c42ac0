/// <summary>Table of the daily gifts.</summary>
public sealed class LoginBonussData : DataParseAllDicAbstract<int, LoginBonussElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadShort(), ReadElement, gift => gift.day);

    public LoginBonussElement? Find(int day) => FindInternal(day);

    public LoginBonussElement? GetFinalDay() => values.MaxBy(gift => gift.day);
}

/// <summary>
/// Gift for one day: an item, or else coins, or else tickets. After the last day the series starts again, with the second set of gifts.
/// </summary>
public sealed class LoginBonussElement : ITableRecord
{
    public int day, point;
    public int item_no, item_num, gain_shop_coin, gain_gacha_ticket;
    public int item_no_2nd, item_num_2nd, gain_shop_coin_2nd, gain_gacha_ticket_2nd;

    public void Fields(RecordCodec c)
    {
        c.I16(ref day);
        c.I32(ref point);
        c.I32(ref item_no, "Items");
        c.I32(ref item_num);
        c.I32(ref gain_shop_coin);
        c.I32(ref gain_gacha_ticket);
        c.I32(ref item_no_2nd, "Items");
        c.I32(ref item_num_2nd);
        c.I32(ref gain_shop_coin_2nd);
        c.I32(ref gain_gacha_ticket_2nd);
    }

    public void GetBonusDetailInfo(bool is2ndCycle, out int item_no, out int item_num, out int gain_shop_coin, out int gain_gacha_ticket)
    {
        item_no = is2ndCycle ? item_no_2nd : this.item_no;
        item_num = is2ndCycle ? item_num_2nd : this.item_num;
        gain_shop_coin = is2ndCycle ? gain_shop_coin_2nd : this.gain_shop_coin;
        gain_gacha_ticket = is2ndCycle ? gain_gacha_ticket_2nd : this.gain_gacha_ticket;
    }
}
