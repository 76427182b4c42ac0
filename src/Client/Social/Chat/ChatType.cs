/// <summary>Channels of the chat.</summary>
public enum ChatType
{
    SYSTEM = 0,
    SAY = 1,
    SHOUT = 2,
    PARTY = 3,
    WHIS = 4,
    GAME_MASTER = 5,
    GUILD = 7,
    ALLIANCE = 8,
    ANNOUNCE = 16,
    CHAT_ROOM = 17,
    WORLD = 18,

    /// <summary>Shares a text on a website outside of the game. These lines do not appear in the chat log.</summary>
    TWITTER = 33,
    ALL = 34,
}
