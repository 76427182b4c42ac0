/// <summary>Requests a page of the monster list that the server keeps for the player.</summary>
public sealed class MobBookListGetRequest(int offset, bool asc, int limit) : RequestPacket
{
    public int offset = offset;
    public bool asc = asc;
    public int limit = limit;

    public override void Body(Codec c)
    {
        c.I32(ref offset);
        c.Bool(ref asc);
        c.I32(ref limit);
    }
}

public sealed class MobBookListGetResponse : ResponsePacket
{
    public ServerApiResult result;
    public MobBookListData data = new();

    public override void Body(Codec c)
    {
        c.I32(ref result);
        if (result != ServerApiResult.GAMEAPIRESULT_OK)
            return;
        c.Bool(ref data.hasNext);
        c.List16(ref data.mobInfoS, (c, ref mob) =>
        {
            c.I32(ref mob.mob_no);
            c.I32(ref mob.item_no);
        });
        if (data.hasNext && c.More())
            c.I32(ref data.offset);
    }

    public struct MobBookListData()
    {
        public bool hasNext;
        public MobInfo[]? mobInfoS = [];

        /// <summary>First entry of the next page.</summary>
        public int offset;
    }

    public struct MobInfo
    {
        public int mob_no, item_no;
    }
}
