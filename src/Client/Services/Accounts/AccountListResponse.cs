public sealed class AccountListResponse : ResponsePacket
{
    public int inResult;

    /// <summary>
    /// Format version of the response: 0 if no lists follow; from version 2 on, job IDs above 255 are transmitted completely.
    /// </summary>
    public byte version;

    public int[]? accountNos;
    public CharacterData[]? characterDatas;

    public override void Body(Codec c)
    {
        c.I32(ref inResult);
        c.U8(ref version);
        if (version == 0)
            return;
        c.List8(ref accountNos, (c, ref no) => c.I32(ref no));
        c.List16(ref characterDatas, (c, ref character) =>
        {
            c.I32(ref character.accountNo);
            c.I32(ref character.no);
            c.Str16(ref character.name);
            c.I32(ref character.lv);
            c.U8(ref character.job);
        });
        if (version >= 2)
            c.Each(characterDatas, (c, ref character) => c.I32(ref character.job));
    }

    public record struct CharacterData
    {
        public int accountNo;
        public int no;
        public string name;
        public int lv;
        public int job;
    }
}
