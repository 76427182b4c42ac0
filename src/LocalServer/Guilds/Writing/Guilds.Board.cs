using static ServerApiResult;

namespace LocalServer;

// The board on which members write. Only they read it.
public sealed partial class Guilds
{
    const int MostEntries = 200;

    void Board()
    {
        OnPlayer<GuildMessagePostRequest>((player, request) => Answer<GuildMessagePostResponse>(player,
            Write(player.Character, Clean(request.message, Server.Tables.constData.guildBoardTextMax))));
        OnPlayer<GuildMessageDeleteRequest>((player, request) => Answer<GuildMessageDeleteResponse>(player, Erase(player.Character, request.message_no)));
        OnPlayer<GuildMessageListRequest>((player, request) =>
        {
            var board = Of(player.Character)?.Board ?? [];
            var start = Math.Max(request.limit_start, 0);
            var count = Math.Clamp(request.row_count, 0, MostEntries);
            player.Session.Send(new GuildMessageListResponse
            {
                infoS = [.. board.Skip(start).Take(count).Select(entry => new GuildMessageElement
                {
                    message_no = entry.No, charactor_no = entry.Writer, name = Server.Characters.Find(entry.Writer)?.Name ?? "", message = entry.Text,
                    update_date = entry.At.UtcDateTime,
                })],
                isNext = count > 0 && board.Count > start + count,
            });
        });
    }

    ServerApiResult Write(Character writer, string text)
    {
        if (Of(writer) is not { } guild)
            return GAMEAPIRESULT_NOT_IN_PARTY_OR_GUILD;
        if (string.IsNullOrWhiteSpace(text))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        guild.LastEntry = guild.LastEntry == short.MaxValue ? (short)1 : (short)(guild.LastEntry + 1);
        guild.Board.Insert(0, new(guild.LastEntry, writer.No, text, Server.Now));
        if (guild.Board.Count > MostEntries)
            guild.Board.RemoveAt(MostEntries);
        Save(guild);
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Erase(Character own, int no)
    {
        if (LedBy(own) is not { } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        if (guild.Board.RemoveAll(entry => entry.No == no) == 0)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        Save(guild);
        return GAMEAPIRESULT_OK;
    }
}
