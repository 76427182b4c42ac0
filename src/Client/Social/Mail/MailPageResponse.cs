/// <summary>Base class of the responses with a page of letters. The page is null if the server refuses the request.</summary>
public abstract class MailPageResponse : ResponsePacket
{
    public ServerApiResult result;
    public MailInfo[]? mailInfos;

    protected abstract MailGroup group { get; }

    public override void Body(Codec c)
    {
        c.I32(ref result);
        // After a refusal nothing more is read, so mailInfos keeps its initial null.
        if (result != ServerApiResult.GAMEAPIRESULT_OK)
            return;
        c.List16(ref mailInfos, Letter);
        // The packet does not contain the group, so each letter gets it from the subclass. The
        // loop goes by reference to write into the array itself. This happens after all letters
        // are read, so Letter must test the property and not mail.group.
        foreach (ref var mail in mailInfos.AsSpan())
            mail.group = group;
    }

    protected static void Begin(Codec c, ref MailInfo mail)
    {
        c.I32(ref mail.mail_no);
        c.I32(ref mail.player_no);
        c.Str8(ref mail.player_name);
        c.Str16(ref mail.messsage);
    }

    /// <summary>
    /// Reads one letter. The order of the calls is the packet's layout, so an override must read
    /// exactly its own fields, or the next letter starts at the wrong place.
    /// </summary>
    protected virtual void Letter(Codec c, ref MailInfo mail)
    {
        Begin(c, ref mail);
        c.Bool(ref mail.protected_flg);
        c.I32(ref mail.src_append_item_no);
        c.I16(ref mail.appended_item_count);
        mail.appended_item_no = mail.src_append_item_no;
        c.Str8(ref mail.title);
        c.Bool(ref mail.is_already_read);
        // This flag is only present for SelfSend. Reading it for Friend would shift create_time
        // and all letters after it.
        if (group == MailGroup.SelfSend)
            c.Bool(ref mail.multi_post_flg);
        c.LocalUnixMs(ref mail.create_time);
    }
}

/// <summary>Letters that the player's own character has sent to many receivers. They do not say who has read them.</summary>
public abstract class SentToAllMailResponse : MailPageResponse
{
    /// <summary>
    /// Does not call the base method, because these letters have no attachment, protection or read
    /// state in the packet.
    /// </summary>
    protected override void Letter(Codec c, ref MailInfo mail)
    {
        Begin(c, ref mail);
        c.Str8(ref mail.title);
        c.LocalUnixMs(ref mail.create_time);
        mail.multi_post_flg = true;
    }
}

public sealed class FriendMailResponsePacket : MailPageResponse
{
    protected override MailGroup group => MailGroup.Friend;
}

public sealed class FriendSendMailResponsePacket : MailPageResponse
{
    protected override MailGroup group => MailGroup.SelfSend;
}

public sealed class GuildMailResponsePacket : MailPageResponse
{
    protected override MailGroup group => MailGroup.Guild;
}

public sealed class GuildSendMailResponsePacket : SentToAllMailResponse
{
    protected override MailGroup group => MailGroup.SelfSendGuild;
}

public sealed class AllianceMailResponsePacket : MailPageResponse
{
    protected override MailGroup group => MailGroup.Alliance;
}

public sealed class AllianceSendMailResponsePacket : SentToAllMailResponse
{
    protected override MailGroup group => MailGroup.SelfSendAlliance;
}
