using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Messages of guild members: entries on a message board that only members can read, and notifications that the master and deputies send to
/// all members.
/// </summary>
public sealed class GuildBoard : Feature
{
    const int MostEntries = 200, MostInNews = 200;

    readonly Guilds _guilds;

    public GuildBoard(Server server) : base(server)
    {
        _guilds = server.Get<Guilds>();
        OnPlayer<PushNotificationGuildMessageRequestPacket>(Tell);
        OnPlayer<GuildMessagePostRequest>((player, request) => Answer<GuildMessagePostResponse>(player,
            Write(player.Character, _guilds.Clean(request.message, Server.Tables.constData.guildBoardTextMax, permitNewLine: true))));
        OnPlayer<GuildMessageDeleteRequest>((player, request) => Answer<GuildMessageDeleteResponse>(player, Erase(player.Character, request.message_no)));
        OnPlayer<GuildMessageListRequest>((player, request) =>
        {
            var board = _guilds.Of(player.Character)?.Board ?? [];
            var start = Math.Max(request.limit_start, 0);
            var count = Math.Clamp(request.row_count, 0, MostEntries);
            player.Session.Send(new GuildMessageListResponse
            {
                infoS = [.. board.Skip(start).Take(count).Select(entry => new GuildMessageElement
                {
                    message_no = entry.No, charactor_no = entry.Writer, name = Server.Characters.Find(entry.Writer)?.Name ?? entry.Name, message = entry.Text,
                    update_date = entry.At.UtcDateTime,
                })],
                isNext = count > 0 && board.Count > start + count,
            });
        });
    }

    // The master and deputies can send a notification to all members, in whichever map they are, and to the members of allied guilds.
    void Tell(Player player, PushNotificationGuildMessageRequestPacket request)
    {
        if (_guilds.LedBy(player.Character) is not { } own || _guilds.Find(request.guildId) is not { } guild || request.message.Length is 0 or > MostInNews
            || guild != own && !(Server.Get<Alliances>().Of(own) is { } alliance && alliance.Find(guild) is not null))
        {
            Server.Requests.General.Refuse(player.Session, request);
            return;
        }
        foreach (var (_, reader) in _guilds.MembersOf(guild).Where(entry => entry.character != player.Character))
            Server.Get<Friends>().Write(player.Character, reader, request.message);
        player.Session.Send(new PushNotificationGuildMessageResponsePacket());
    }

    ServerApiResult Write(Character writer, string text)
    {
        if (_guilds.Of(writer) is not { } guild)
            return GAMEAPIRESULT_NOT_IN_PARTY_OR_GUILD;
        if (string.IsNullOrWhiteSpace(text))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        guild.LastEntry = guild.LastEntry == short.MaxValue ? (short)1 : (short)(guild.LastEntry + 1);
        guild.Board.Insert(0, new(guild.LastEntry, writer.No, writer.Name, text, Server.Now));
        // Removes the oldest entry of the member who has written most, so that nobody can push out what others have written.
        if (guild.Board.Count > MostEntries)
            guild.Board.Remove(guild.Board.AsEnumerable().Reverse().GroupBy(entry => entry.Writer).MaxBy(own => own.Count())!.First());
        _guilds.Save(guild);
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Erase(Character own, int no)
    {
        if (_guilds.LedBy(own) is not { } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        // Succeeds even if the entry does not exist any more, because another leader may have just deleted it.
        guild.Board.RemoveAll(entry => entry.No == no);
        _guilds.Save(guild);
        return GAMEAPIRESULT_OK;
    }
}
