using static ServerApiResult;

namespace LocalServer;

// Sending letters between players.
public sealed partial class Letters
{
    /// <summary>
    /// Maximum number of letters from players in a letter box, which is all that clients show. Letters from the town have no limit, because
    /// they may contain items.
    /// </summary>
    public const int MostInBox = 100;

    const int LongestTitle = 40, LongestText = 1000;

    /// <summary>Maximum number of unread letters from a player who is not a friend, so that strangers cannot fill a letter box.</summary>
    const int MostOfStranger = 10;

    ServerApiResult Post(Player player, MailPostRequest request)
    {
        var own = player.Character;
        if (request.group != MailGroup.Friend || !IsFit(request.title!, request.message!) || Server.Characters.Find(request.tgt_no) is not { } reader || reader == own)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (reader.BlackList.Contains(own.No))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (IsFull(reader))
            return GAMEAPIRESULT_TOO_MANY_AMOUNT;
        if (!own.Friends.Contains(reader.No) && UnreadOf(own, reader) >= MostOfStranger)
            return GAMEAPIRESULT_BAD_TIMING;
        Item? item = null;
        var refusal = request.item_uid == 0 ? GAMEAPIRESULT_OK : WhyNot(player, request.item_uid, request.item_count, out item);
        if (refusal != GAMEAPIRESULT_OK)
            return refusal;
        Server.Database.Transact(() =>
        {
            Put(Write(own, reader, request.title!, request.message!), item is null ? null : Server.Items.Split(item, request.item_count));
            player.Bag.ShowRoom();
        });
        TellOfLetter(reader);
        return GAMEAPIRESULT_OK;
    }

    // Receivers whose letter box is full, or who are no longer friends, do not get the letter. The sender is told their names.
    ServerApiResult Post(Character own, FriendMailMultiPostRequestPacket request)
    {
        var chosen = request.send_to_character!.Distinct().ToArray();
        Character[] friends = [.. chosen.Where(own.Friends.Contains).Select(Server.Characters.Find).OfType<Character>()];
        var readers = Array.FindAll(friends, friend => !IsFull(friend));
        if (friends.Length > 0 && readers.Length == 0)
            return GAMEAPIRESULT_TOO_MANY_AMOUNT;
        var result = PostToAll(own, readers, MailGroup.Friend, request.title!, request.message!, TellOfLetter);
        // Tells the sender the names of the selected characters who did not get the letter. Characters who have been deleted in the
        // meantime are not mentioned.
        string[] leftOut = [.. chosen.Except(readers.Select(reader => reader.No)).Select(Server.Characters.NameOf).OfType<string>()];
        if (leftOut.Length > 0)
            Server.Presence.Notify(own.No, "notify_mail_left_out", leftOut);
        return result;
    }

    void TellOfLetter(Character reader)
    {
        Server.Presence.Notify(reader.No, "notify_mail_recieve");
        TellIfFull(reader);
    }

    /// <summary>Tells a player that their letter box is full, because otherwise only the senders of refused letters would know.</summary>
    void TellIfFull(Character reader)
    {
        if (IsFull(reader))
            Server.Presence.Notify(reader.No, "notify_mail_box_full");
    }

    bool IsFull(Character reader) => _store.CountTo(reader, MailGroup.Friend) >= MostInBox;

    // All characters of an account count as one sender.
    int UnreadOf(Character writer, Character reader) => _store.To(reader, MailGroup.Friend).Count(letter =>
        !letter.IsRead && Server.Characters.Find(letter.From) is { } from && from.Account == writer.Account);

    ServerApiResult PostToGuild(Character own, GuildAllMailRequestPacket request)
    {
        if (Server.Get<Guilds>().Of(own) is not { } guild)
            return GAMEAPIRESULT_NOT_IN_PARTY_OR_GUILD;
        Character[] readers = [.. Server.Get<Guilds>().MembersOf(guild).Select(entry => entry.character).Where(reader => reader != own)];
        return readers.Length == 0 ? GAMEAPIRESULT_TOO_LOW_AMOUNT
            : PostToAll(own, readers, MailGroup.Guild, request.title!, request.message!, reader => Server.Presence.Notify(reader.No, "notify_guild_mail_recieve"));
    }

    ServerApiResult PostToAlliance(Character own, AllianceAllMailRequestPacket request)
    {
        if (Server.Get<Guilds>().Of(own) is not { } guild)
            return GAMEAPIRESULT_NOT_IN_PARTY_OR_GUILD;
        if (Server.Get<Alliances>().Of(guild) is not { } alliance)
            return GAMEAPIRESULT_NOT_IN_ALLIANCE;
        if (alliance.Guilds.Count < 2)
            return GAMEAPIRESULT_ONLY_ONE_ALLIANCE;
        Character[] readers = [.. Server.Get<Alliances>().MembersOf(alliance).Where(reader => reader != own)];
        return PostToAll(own, readers, MailGroup.Alliance, request.title!, request.message!,
            reader => Server.Presence.Send(reader.No, new AllianceMailNotifyResponsePacket()));
    }

    ServerApiResult PostToAll(Character own, Character[] readers, MailGroup group, string title, string text, Action<Character> tell)
    {
        var isForAll = group is MailGroup.Guild or MailGroup.Alliance;
        if (readers.Length == 0 || !IsFit(title, text))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        // A player who has blocked the sender does not get the letter. The sender is not told.
        var hearers = Array.FindAll(readers, reader => !reader.BlackList.Contains(own.No));
        Server.Database.Transact(() =>
        {
            foreach (var reader in readers)
            {
                // A letter to the whole guild appears only once among the sender's letters.
                var isSent = !isForAll || reader == readers[0];
                var isReceived = hearers.Contains(reader);
                if (!isSent && !isReceived)
                    continue;
                var letter = Write(own, reader, title, text);
                letter.Group = group;
                letter.IsForSeveral = readers.Length > 1;
                // If a letter box is full, a letter to the guild replaces an old one. Otherwise a member who never reads letters would
                // prevent others from writing to the whole guild.
                if (isForAll && isReceived && _store.CountTo(reader, group) >= MostInBox)
                    _store.MakeRoom(reader, group);
                _store.Add(letter, isSent, isReceived);
            }
        });
        Array.ForEach(hearers, tell);
        return GAMEAPIRESULT_OK;
    }

    static bool IsFit(string title, string text) => title.Length <= LongestTitle && text.Length <= LongestText;

    Letter Write(Character own, Character reader, string title, string text) => new()
    {
        Group = MailGroup.Friend, From = own.No, Writer = own.Name, To = reader.No, Reader = reader.Name, Title = title, Text = text, WrittenAt = Server.Now,
    };

    ServerApiResult WhyNot(Player player, long uid, int count, out Item? item)
    {
        item = player.Bag.Find(uid);
        if (item is null || Server.Tables.itemData.Find(item.No) is not { } kind)
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        if (item.IsLocked)
            return GAMEAPIRESULT_ITEM_LOCKED;
        if (player.Bag.IsInUse(item))
            return GAMEAPIRESULT_MOVE_EQUIP_ITEM;
        if (kind is not { isTradeMaster: true, enable_mail_attach: true } || item is not { Arousals: 0, Race: 0, BoundTo: 0 })
            return GAMEAPIRESULT_ITEMMAS_PERMISSION;
        if (count < 1 || count > item.Count)
            return GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW;
        return (long)kind.weight * count > Server.Tables.constData.mailAttachWeightMax
            ? GAMEAPIRESULT_INVENTRY_WEIGHT_OVER
            : GAMEAPIRESULT_OK;
    }
}
