public enum MailGroup : byte
{
    None = 0, Friend = 1, GmPerson = 2, GmNotice = 3, SelfSend = 4, Shop = 5, Guild = 6, SelfSendGuild = 7, Alliance = 8, SelfSendAlliance = 9,
}

/// <summary>A letter, as one of its two sides sees it.</summary>
public struct MailInfo()
{
    public MailGroup group;
    public long mail_no;
    public string? title = "";

    /// <summary>The other side: who wrote it, or for letters of the own character whom it went to.</summary>
    public string? player_name = "";
    public int player_no;
    public string? messsage = "";

    /// <summary>It cannot be deleted.</summary>
    public bool protected_flg;

    /// <summary>What still lies in it, and how many of that.</summary>
    public int appended_item_no, appended_item_count;
    public bool is_already_read;
    public DateTime create_time;

    /// <summary>What lay in it at first, also when it was taken out.</summary>
    public int src_append_item_no;
    public bool multi_post_flg;

    /// <summary>It was never sent: the player keeps it on this device.</summary>
    public bool is_conserve;

    /// <summary>It was meant to be sent, but could not be.</summary>
    public bool is_failed;
    public bool isConverseAttachmentMail;

    public readonly bool isItemUnreceived => appended_item_no >= 1 && appended_item_count > 0;

    /// <summary>Whether the town wrote it; players may not write in colours.</summary>
    public readonly bool isOfTown => group is MailGroup.GmPerson or MailGroup.GmNotice;

    /// <summary>Some text of it, as it is shown.</summary>
    public readonly string Shown(string? text) => isOfTown ? text ?? "" : Markup.Escape(text ?? "");

    /// <summary>Whether it is one that the own character wrote.</summary>
    public readonly bool isSent => group is MailGroup.SelfSend or MailGroup.SelfSendGuild or MailGroup.SelfSendAlliance;
}
