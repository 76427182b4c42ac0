public enum MailGroup : byte
{
    None = 0, Friend = 1, GmPerson = 2, GmNotice = 3, SelfSend = 4, Shop = 5, Guild = 6, SelfSendGuild = 7, Alliance = 8, SelfSendAlliance = 9,
}

/// <summary>A letter as its sender or its receiver sees it.</summary>
public struct MailInfo()
{
    public MailGroup group;
    public long mail_no;
    public string? title = "";

    /// <summary>Name of the other side: the sender, or the receiver for letters that the player has sent.</summary>
    public string? player_name = "";
    public int player_no;
    public string? messsage = "";

    /// <summary>Whether the letter is protected from being deleted.</summary>
    public bool protected_flg;

    /// <summary>Number of the attached item, and how many of it have not been taken yet.</summary>
    public int appended_item_no, appended_item_count;
    public bool is_already_read;
    public DateTime create_time;

    /// <summary>Number of the item that was attached originally, even if it has been taken.</summary>
    public int src_append_item_no;
    public bool multi_post_flg;

    /// <summary>Whether the letter is a draft that is stored on this device only.</summary>
    public bool is_conserve;

    /// <summary>Whether the letter could not be sent.</summary>
    public bool is_failed;
    public bool isConverseAttachmentMail;

    public readonly bool isItemUnreceived => appended_item_no >= 1 && appended_item_count > 0;

    /// <summary>Whether the letter is from the game's operators, who may use colours. Players may not.</summary>
    public readonly bool isOfTown => group is MailGroup.GmPerson or MailGroup.GmNotice;

    /// <summary>Title or text of the letter, with the markup of players escaped.</summary>
    public readonly string Shown(string? text) => isOfTown ? text ?? "" : Markup.Escape(text ?? "");

    /// <summary>Whether the player's own character has sent the letter.</summary>
    public readonly bool isSent => group is MailGroup.SelfSend or MailGroup.SelfSendGuild or MailGroup.SelfSendAlliance;
}
