/// <summary>How the lines of a channel look, and its place in the filter.</summary>
public sealed record ChatTypeInfo(ChatType type, Color color, int maslBit, bool isSystem)
{
    static readonly ChatTypeInfo[] kChatTypeInfos =
    [
        Make(ChatType.SYSTEM, "FFFF00", 0x0001, isSystem: true),
        Make(ChatType.SAY, "FFFFFF", 0x0002),
        Make(ChatType.SHOUT, "FFA500", 0x0004),
        Make(ChatType.PARTY, "00FF00", 0x0008),
        Make(ChatType.WHIS, "FF94C1", 0x0010),
        Make(ChatType.GAME_MASTER, "FFFF00", 0x0020, isSystem: true),
        Make(ChatType.GUILD, "4CCCFF", 0x0040),
        Make(ChatType.ALLIANCE, "9ACD32", 0x0080),
        Make(ChatType.ANNOUNCE, "FFFF00", 0x0200, isSystem: true),
        Make(ChatType.CHAT_ROOM, "FFCC99", 0x0800),
        Make(ChatType.WORLD, "FF833F", 0x1000),
    ];

    public static ChatTypeInfo? GetChatTypeInfo(ChatType type) => Array.Find(kChatTypeInfos, info => info.type == type);

    static ChatTypeInfo Make(ChatType type, string rgb, int bit, bool isSystem = false) =>
        new(type, HtmlColor.TryParse("#" + rgb, out var color) ? color : Color.White, bit, isSystem);
}
