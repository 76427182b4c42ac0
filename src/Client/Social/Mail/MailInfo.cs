public enum MailGroup : byte
{
    None = 0, Friend = 1, GmPerson = 2, GmNotice = 3, SelfSend = 4, Shop = 5, Guild = 6, SelfSendGuild = 7, Alliance = 8, SelfSendAlliance = 9,
}

/// <summary>A letter, with the data that its sender or its receiver sees.</summary>
public struct MailInfo()
{
    public MailGroup group;
    public long mail_no;
    public string? title = "";

    /// <summary>Name of the sender, or of the receiver if the player has sent the letter.</summary>
    public string? player_name = "";
    public int player_no;
    public string? messsage = "";

    /// <summary>Whether the letter is protected from being deleted.</summary>
    public bool protected_flg;

    /// <summary>ID of the attached item, and the number of pieces that have not been taken yet.</summary>
    public int appended_item_no, appended_item_count;
    public bool is_already_read;
    public DateTime create_time;

    /// <summary>ID of the item that was attached originally. It stays set after the item has been taken.</summary>
    public int src_append_item_no;
    public bool multi_post_flg;

    /// <summary>Whether the letter is a draft, which is stored on this device only.</summary>
    public bool is_conserve;

    /// <summary>Whether the letter could not be sent.</summary>
    public bool is_failed;
    public bool isConverseAttachmentMail;

    public readonly bool isItemUnreceived => appended_item_no >= 1 && appended_item_count > 0;

    /// <summary>Whether the letter is from the game's operators. Only their letters may use colours.</summary>
    public readonly bool isOfTown => group is MailGroup.GmPerson or MailGroup.GmNotice;

    /// <summary>Returns the letter's title or text for display. Markup in players' letters is escaped.</summary>
    public readonly string Shown(string? text) => isOfTown ? text ?? "" : Markup.Escape(text ?? "");

    /// <summary>Whether the letter was sent by the player's own character.</summary>
    public readonly bool isSent => group is MailGroup.SelfSend or MailGroup.SelfSendGuild or MailGroup.SelfSendAlliance;
}
