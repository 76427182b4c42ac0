using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Stores the chat of guilds and alliances for members who were offline. Alliances are stored under negative IDs, to distinguish them from
/// guilds.
/// </summary>
public sealed class GuildTalk : Feature
{
    const int MostLines = 500;

    public GuildTalk(Server server) : base(server)
    {
        server.Database.Run("""
            CREATE TABLE IF NOT EXISTS guild_talk (no INTEGER PRIMARY KEY AUTOINCREMENT, guild INTEGER NOT NULL, speaker INTEGER NOT NULL, name TEXT NOT NULL,
                text TEXT NOT NULL, at INTEGER NOT NULL)
            """);
        server.Database.Run("CREATE INDEX IF NOT EXISTS guild_talk_guilds ON guild_talk (guild, no)");
        OnPlayer<ChatLogGetRequestPacket>((player, request) => player.Session.Send(Read(player.Character, request)));
        server.Get<Guilds>().Ending += guild => Forget(guild.No);
        server.Get<Alliances>().Ending += alliance => Forget(-alliance.No);
    }

    public void Keep(Guild guild, Character speaker, string text) => Keep(guild.No, speaker, text);

    public void Keep(Alliance alliance, Character speaker, string text) => Keep(-alliance.No, speaker, text);

    void Keep(long group, Character speaker, string text)
    {
        Server.Database.Run("INSERT INTO guild_talk (guild, speaker, name, text, at) VALUES ($1, $2, $3, $4, $5)",
            group, speaker.No, speaker.Name, text, Server.Now.ToUnixTimeMilliseconds());
        Server.Database.Run("DELETE FROM guild_talk WHERE guild = $1 AND no <= (SELECT no FROM guild_talk WHERE guild = $1 ORDER BY no DESC LIMIT 1 OFFSET $2)",
            group, MostLines);
    }

    void Forget(long group) => Server.Database.Run("DELETE FROM guild_talk WHERE guild = $1", group);

    // Returns the stored chat, latest message first. Only members may read it.
    ChatLogGetResponsePacket Read(Character reader, ChatLogGetRequestPacket request)
    {
        long? group = request.chatType switch
        {
            ChatType.GUILD => Server.Get<Guilds>().Of(reader)?.No,
            ChatType.ALLIANCE => -Server.Get<Alliances>().Of(reader)?.No,
            _ => null,
        };
        if (group is not { } own || Math.Abs(own) != request.organizationNo)
            return new() { result = GAMEAPIRESULT_NOT_IN_PARTY_OR_GUILD };
        var count = Math.Clamp(request.dataCount, 0, MostLines);
        var lines = Server.Database.List("SELECT no, speaker, name, text, at FROM guild_talk WHERE guild = $1 AND ($2 = 0 OR no < $2) ORDER BY no DESC LIMIT $3",
            row => new ChatLogHistoryInfo
            {
                chatHistoryNo = row.GetInt64(0), characterNo = row.GetInt32(1), characterName = row.GetString(2), message = row.GetString(3),
                createDate = DateTimeOffset.FromUnixTimeMilliseconds(row.GetInt64(4)).UtcDateTime,
            }, own, request.loadStartHistoryNo, count + 1);
        return new() { result = GAMEAPIRESULT_OK, isDataContinue = lines.Count > count, chatHistoryInfo = [.. lines.Take(count)] };
    }
}
