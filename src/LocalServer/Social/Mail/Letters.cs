using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Letters between characters, and letters from the game itself to them. Attached items are neither lost nor duplicated, even if the
/// receiver is offline or has no room.
/// </summary>
public sealed partial class Letters : Feature
{
    /// <summary>
    /// Maximum number of letters in one response. More would take so long on a slow line that the client gives up the connection. Older
    /// letters appear when newer ones are emptied or deleted.
    /// </summary>
    const int MostAtOnce = 1_000;

    readonly LetterStore _store;

    public Letters(Server server) : base(server)
    {
        _store = new(server.Database);
        OnPlayer<MailLoadRequest>((player, request) => player.Session.Send(new MailLoadResponse
        {
            group = request.group, infoS = ListOf(player.Character, request.group),
            isRestExist = _store.CountTo(player.Character, request.group) > MostAtOnce,
        }));
        OnPage<FriendMailRequestPacket, FriendMailResponsePacket>(MailGroup.Friend);
        OnPage<FriendSendMailRequestPacket, FriendSendMailResponsePacket>(MailGroup.Friend, isSent: true);
        OnPage<GuildMailRequestPacket, GuildMailResponsePacket>(MailGroup.Guild);
        OnPage<GuildSendMailRequestPacket, GuildSendMailResponsePacket>(MailGroup.Guild, isSent: true);
        OnPage<AllianceMailRequestPacket, AllianceMailResponsePacket>(MailGroup.Alliance);
        OnPage<AllianceSendMailRequestPacket, AllianceSendMailResponsePacket>(MailGroup.Alliance, isSent: true);

        OnPlayer<MailPostRequest>((player, request) => Answer<MailPostResponse>(player, Post(player, request)));
        OnPlayer<FriendMailMultiPostRequestPacket>((player, request) => Answer<FriendMailMultiPostResponsePacket>(player, Post(player.Character, request)));
        OnPlayer<GuildAllMailRequestPacket>((player, request) => Answer<GuilAllMailResponsePacket>(player, PostToGuild(player.Character, request)));
        OnPlayer<AllianceAllMailRequestPacket>((player, request) => Answer<AllianceAllMailResponsePacket>(player, PostToAlliance(player.Character, request)));

        OnPlayer<MailGainItemRequest>((player, request) => AnswerAndUpdate<MailGainItemResponse>(player, TakeOut(player, request)));
        OnPlayer<MailModifyRequest>((player, request) => Answer<MailModifyResponse>(player, Mark(player.Character, request)));
        OnPlayer<MailDeleteRequest>((player, request) => Answer<MailDeleteResponse>(player, Delete(player.Character, request)));
        OnDeleteSent<DeleteSendFriendMailRequestPacket, DeleteSendFriendMailResponsePacket>(MailGroup.Friend);
        OnDeleteSent<DeleteSendGuildMailRequestPacket, DeleteSendGuildMailResponsePacket>(MailGroup.Guild);
        OnDeleteSent<DeleteSendAllianceMailRequestPacket, DeleteSendAllianceMailResponsePacket>(MailGroup.Alliance);
        server.Presence.Came += Welcome;
        server.Presence.Arrived += player =>
        {
            if (player.IsBeginning)
                TellIfFull(player.Character);
        };
    }

    void OnPage<TRequest, TResponse>(MailGroup group, bool isSent = false) where TRequest : MailPageRequest where TResponse : MailPageResponse, new() =>
        OnPlayer<TRequest>((player, request) =>
        {
            var start = Math.Max(request.fromIndex, 0);
            var count = Math.Clamp(request.maxCount, 0, MostInBox);
            var letters = isSent ? _store.From(player.Character, group, start, count) : _store.To(player.Character, group, start, count);
            player.Session.Send(new TResponse { result = GAMEAPIRESULT_OK, mailInfos = [.. letters.Select(letter => Show(letter, isSent))] });
        });

    void OnDeleteSent<TRequest, TResponse>(MailGroup group) where TRequest : DeleteSendMailRequest where TResponse : ResultResponsePacket, new() =>
        OnPlayer<TRequest>((player, request) =>
        {
            // Nobody has more sent letters. Thousands of numbers would hold up all players.
            if (request.sendNos!.Length > MostInBox)
            {
                player.Session.Send(new TResponse { result = GAMEAPIRESULT_INVAILD_PARAMETER });
                return;
            }
            Server.Database.Transact(() =>
            {
                foreach (var no in request.sendNos)
                    _store.DeleteFrom(player.Character, group, no);
            });
            player.Session.Send(new TResponse { result = GAMEAPIRESULT_OK });
        });

    // Reverses the list of notices, because clients show it in reverse order.
    MailInfo[] ListOf(Character character, MailGroup group)
    {
        var letters = _store.LatestTo(character, group, MostAtOnce).Select(letter => Show(letter, isSent: false));
        return [.. group == MailGroup.GmNotice ? letters.Reverse() : letters];
    }

    static MailInfo Show(Letter letter, bool isSent) => new()
    {
        mail_no = letter.No, title = letter.Title, messsage = letter.Text, create_time = letter.WrittenAt.UtcDateTime,
        player_no = isSent ? letter.To : letter.From, player_name = isSent ? letter.Reader : letter.Writer,
        src_append_item_no = letter.ItemNo, appended_item_no = letter.ItemCount > 0 ? letter.ItemNo : 0, appended_item_count = letter.ItemCount,
        is_already_read = letter.IsRead, protected_flg = letter.IsProtected && !isSent, multi_post_flg = letter.IsForSeveral,
    };

    ServerApiResult Mark(Character own, MailModifyRequest request)
    {
        if (_store.Find(own, request.group, request.id) is not { } letter)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (request.protected_flg is true && !letter.IsProtected
            && _store.To(own, request.group).Count(other => other.IsProtected) >= Server.Tables.constData.mailProtectMax)
            return GAMEAPIRESULT_TOO_MANY_AMOUNT;
        letter.IsProtected = request.protected_flg ?? letter.IsProtected;
        letter.IsRead = request.already_flg ?? letter.IsRead;
        _store.Save(letter);
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Delete(Character own, MailDeleteRequest request)
    {
        if (_store.Find(own, request.group, request.id) is not { } letter)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (letter.IsProtected || letter.ItemCount > 0)
            return GAMEAPIRESULT_INVAILD_STATE;
        _store.DeleteFor(own, letter);
        return GAMEAPIRESULT_OK;
    }
}
