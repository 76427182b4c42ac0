/// <summary>Requests all letters of a group.</summary>
public sealed class MailLoadRequest(MailGroup group) : RequestPacket
{
    public MailGroup group = group;

    public override void Body(Codec c) => c.U8(ref group);
}

public sealed class MailLoadResponse : ResponsePacket
{
    public MailGroup group;
    public MailInfo[]? infoS = [];

    /// <summary>Whether there are more letters than the response contains.</summary>
    public bool isRestExist;

    public override void Body(Codec c)
    {
        c.U8(ref group);
        c.List16(ref infoS, Letter);
        if (c.More())
            c.Each(infoS, (c, ref mail) =>
            {
                c.Str8(ref mail.title);
                c.Bool(ref mail.is_already_read);
            });
        if (c.More())
            c.Each(infoS, (c, ref mail) =>
            {
                c.LocalUnixMs(ref mail.create_time);
                c.I32(ref mail.src_append_item_no);
            });
        if (c.More())
            c.Each(infoS, (c, ref mail) => c.Bool(ref mail.multi_post_flg));
        if (c.More())
            c.Bool(ref isRestExist);
    }

    public override void Received()
    {
        foreach (ref var mail in infoS.AsSpan())
        {
            mail.group = group;
            if (mail.isOfTown)
            {
                mail.player_name = UIUtil.GetModifiedMessage(mail.player_name);
                mail.messsage = UIUtil.GetModifiedMessage(mail.messsage);
            }
        }
    }

    static void Letter(Codec c, ref MailInfo mail)
    {
        c.I64(ref mail.mail_no);
        c.I32(ref mail.player_no);
        c.Str8(ref mail.player_name);
        c.Str16(ref mail.messsage);
        c.Bool(ref mail.protected_flg);
        var hasItem = mail.appended_item_no != 0;
        c.Bool(ref hasItem);
        if (!hasItem)
            return;
        c.I32(ref mail.appended_item_no);
        c.U16(ref mail.appended_item_count);
    }
}
