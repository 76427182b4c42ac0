/// <summary>Colour of a chat channel, and its bit in the mask of visible channels.</summary>
public sealed record ChatTypeInfo(ChatType type, Color color, int maslBit, bool isSystem)
{
    static readonly ChatTypeInfo[] kChatTypeInfos =
    [
        Make(ChatType.SYSTEM, 0xFFFF00, 0x0001, isSystem: true),
        Make(ChatType.SAY, 0xFFFFFF, 0x0002),
        Make(ChatType.SHOUT, 0xFFA500, 0x0004),
        Make(ChatType.PARTY, 0x00FF00, 0x0008),
        Make(ChatType.WHIS, 0xFF94C1, 0x0010),
        Make(ChatType.GAME_MASTER, 0xFFFF00, 0x0020, isSystem: true),
        Make(ChatType.GUILD, 0x4CCCFF, 0x0040),
        Make(ChatType.ALLIANCE, 0x9ACD32, 0x0080),
        Make(ChatType.ANNOUNCE, 0xFFFF00, 0x0200, isSystem: true),
        Make(ChatType.CHAT_ROOM, 0xFFCC99, 0x0800),
        Make(ChatType.WORLD, 0xFF833F, 0x1000),
    ];

    public static ChatTypeInfo? GetChatTypeInfo(ChatType type) => Array.Find(kChatTypeInfos, info => info.type == type);

    static ChatTypeInfo Make(ChatType type, uint rgb, int bit, bool isSystem = false) =>
        new(type, Color.Rgb(rgb), bit, isSystem);
}
