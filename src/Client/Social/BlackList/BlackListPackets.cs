using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Blocks or unblocks a player.</summary>
public sealed class BlackListChangeRequest(int target_character_no, bool enable) : RequestPacket
{
    public int target_character_no = target_character_no;
    public bool enable = enable;

    public override void Body(Codec c)
    {
        c.I32(ref target_character_no);
        c.Bool(ref enable);
    }
}

public sealed class BlackListChangeResponsePacket : ResultResponsePacket;

/// <summary>Reports the behaviour of a player to the game's operators.</summary>
public sealed class BlackReportRequest(int target_character_no, string comment, string? chat_text, int type) : RequestPacket
{
    public int target_character_no = target_character_no;
    public string? comment = comment;
    public string? chat_text = chat_text;
    public int type = type;

    public override void Body(Codec c)
    {
        c.I32(ref target_character_no);
        c.Str16(ref comment);
        c.Str16(ref chat_text);
        c.I32(ref type);
    }
}

public sealed class BlackReportResponsePacket : ResultResponsePacket;

static class BlackListPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<BlackListGetRequest, BlackListGetResponsePacket>(PACKET_TYPE_BLACKLIST_LOAD);
        PacketRegistry.Add<BlackListChangeRequest, BlackListChangeResponsePacket>(PACKET_TYPE_BLACKLIST_CHANGE);
        PacketRegistry.Add<BlackReportRequest, BlackReportResponsePacket>(PACKET_TYPE_BLACKREPORT);
    }
}
