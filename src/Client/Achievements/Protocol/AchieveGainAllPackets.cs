/// <summary>Claims the rewards of all achievements at once.</summary>
public sealed class AchieveGainAllRequest : RequestPacket
{
    bool _takesAll = true;

    public override void Body(Codec c) => c.Bool(ref _takesAll);
}

public sealed class AchieveGainAllResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public MinimumItemInfo[]? gain_itemS = [];
    public int gain_money, gain_exp, gain_job_exp, gain_shop_coin, gain_gacha_coin;
    public InventoryType gainInventoryType;
    public int[]? failed_item_nos = [];

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.List8(ref gain_itemS, (c, ref item) =>
        {
            c.I32(ref item.item_no);
            c.U16(ref item.item_amount);
        });
        if (c.More())
        {
            c.I32(ref gain_money);
            c.I32(ref gain_exp);
            c.I32(ref gain_job_exp);
        }
        if (c.More())
        {
            c.I32(ref gain_shop_coin);
            c.I32(ref gain_gacha_coin);
        }
        if (!c.More())
            return;
        c.U8(ref gainInventoryType);
        c.List32(ref failed_item_nos, (c, ref no) => c.I32(ref no));
    }
}
