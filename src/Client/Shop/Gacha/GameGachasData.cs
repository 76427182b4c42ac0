/// <summary>Table of the prize draws that are paid with items.</summary>
public sealed class GameGachasData : DataParseAllDicAbstract<int, GameGachasElement>
{
    public override bool Create(byte[]? bytes) => Create("GameGachas", bytes, reader => reader.ReadInt(), ReadElement, gacha => gacha.id);

    public GameGachasElement? Find(int id) => FindInternal(id);

    public List<GameGachasElement> FindShopNoElements(int shopNo) => [.. values.Where(gacha => gacha.shopNo == shopNo)];

    public List<GameGachasElement> FindFromTimeLimitResourceId(int id) => [.. values.Where(gacha => gacha.timeLimitResourceId == id)];
}

public sealed class GameGachasElement : ITableRecord
{
    /// <summary>Inventories to which the prizes can be sent.</summary>
    public enum SEND_LOCATION : byte
    {
        INVALID, GM_MAIL, BAG_GARAGE,
    }

    public int id;
    public string name = "";

    /// <summary>ID of the box that contains the prizes.</summary>
    public int box_id;

    /// <summary>
    /// Item with which the prize draw is paid; the following values are the numbers of pieces that a single draw and a set of draws cost.
    /// </summary>
    public int cost_item;
    public short cost_amount;
    public byte set_count;
    public short set_cost_amount;
    public string title = "";
    public int shopNo;
    public bool petGachaFlg;
    public SEND_LOCATION sendLocation;

    /// <summary>ID of the time-limited resource that the account needs to make this prize draw.</summary>
    public int timeLimitResourceId;

    public bool isSendLocationInvalid => sendLocation == SEND_LOCATION.INVALID;
    public bool isSendLocationGmMail => sendLocation == SEND_LOCATION.GM_MAIL;
    public bool isSendLocationBagGarage => sendLocation == SEND_LOCATION.BAG_GARAGE;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Str8(ref name, id, column: 1);
        c.I32(ref box_id, "GameGachaPrizes");
        c.I32(ref cost_item, "Items");
        c.I16(ref cost_amount);
        c.U8(ref set_count);
        c.I16(ref set_cost_amount);
        c.Str8(ref title, id, column: 2);
        c.I32(ref shopNo);
        c.Bool(ref petGachaFlg);
        c.U8(ref sendLocation);
        c.I32(ref timeLimitResourceId, "TimeLimitResource");
    }
}
