/// <summary>Chat line of another player, of a monster or of the server.</summary>
public sealed class ChatResponsePacket : ResponsePacket
{
    public bool inCharacterIsGm;
    public SeatNo inSeatNumber;
    public string? inName;
    public string? inMessage;
    public ChatType inChatType;
    public int inCharacterNo;
    public int inTargetCharacterNo;
    public LanguageType? inUseLanguageType;

    public override void Body(Codec c)
    {
        var rights = inCharacterIsGm ? 1 : 0;
        c.U8(ref rights);
        inCharacterIsGm = (rights & 1) != 0;
        c.Skip(1);
        c.SeatNoLo(ref inSeatNumber);
        c.Str8(ref inName);
        c.Str16(ref inMessage);
        c.U8(ref inChatType);
        if (c.More())
            c.I32(ref inCharacterNo);
        if (c.More())
            c.SeatNoHi(ref inSeatNumber);
        if (c.More())
            c.I32(ref inTargetCharacterNo);
        if (!c.More(inUseLanguageType is not null))
            return;
        var language = inUseLanguageType ?? default;
        c.I32(ref language);
        inUseLanguageType = language;
    }
}
