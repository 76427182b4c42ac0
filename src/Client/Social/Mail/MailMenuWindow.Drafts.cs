// Stores letters that were not sent. They are kept on this device, separately for each character.
public static partial class MailMenuWindow
{
    public enum ConserveType { Conserve, Failed }

    const int MostDrafts = 5;
    const string Subject = "MailSubject", Message = "MailMessage", Address = "MailAddress", Attachment = "ConserveSendAttachmentMail";

    /// <summary>
    /// Stores a letter that was not sent. The player can save five drafts; letters that failed to be sent are stored without a limit.
    /// </summary>
    public static bool SetConserveMail(ConserveType type, string subject, string message, MailGroup group, bool isAttachmentMail)
    {
        var no = Math.Max(CountOf(type), 0) + 1;
        if (type == ConserveType.Conserve && no > MostDrafts)
            return false;
        Preferences.Set(Key(type, Subject, no), subject);
        Preferences.Set(Key(type, Message, no), message);
        Preferences.Set(Key(type, Address, no), (int)group);
        if (type == ConserveType.Conserve)
            Preferences.Set(Own(Attachment) + no, isAttachmentMail ? 1 : 0);
        SetCount(type, no);
        return true;
    }

    /// <summary>Deletes a stored letter. The indices of the letters after it decrease by one.</summary>
    public static void DeleteConserveMail(ConserveType type, int conserve_no)
    {
        var count = CountOf(type);
        if (count < 1 || conserve_no < 1 || conserve_no > count)
            return;
        for (var no = conserve_no; no < count; no++)
        {
            Preferences.Set(Key(type, Subject, no), Preferences.GetText(Key(type, Subject, no + 1)));
            Preferences.Set(Key(type, Message, no), Preferences.GetText(Key(type, Message, no + 1)));
            Preferences.Set(Key(type, Address, no), Preferences.GetInt(Key(type, Address, no + 1), (int)MailGroup.SelfSend));
            if (type == ConserveType.Conserve)
                Preferences.Set(Own(Attachment) + no, Preferences.GetInt(Own(Attachment) + (no + 1)));
        }
        Preferences.Delete(Key(type, Subject, count));
        Preferences.Delete(Key(type, Message, count));
        Preferences.Delete(Key(type, Address, count));
        if (type == ConserveType.Conserve)
            Preferences.Delete(Own(Attachment) + count);
        SetCount(type, count - 1);
    }

    /// <summary>Returns the stored letters of a kind that are addressed to a group of receivers.</summary>
    public static IEnumerable<MailInfo> GetConserveMail(ConserveType type, MailGroup group)
    {
        for (var no = 1; no <= CountOf(type); no++)
        {
            var address = (MailGroup)Preferences.GetInt(Key(type, Address, no), 0);
            if ((address == 0 ? MailGroup.SelfSend : address) == group)
                yield return new()
                {
                    group = group, mail_no = no, title = Preferences.GetText(Key(type, Subject, no)), messsage = Preferences.GetText(Key(type, Message, no)),
                    is_conserve = true, is_failed = type == ConserveType.Failed,
                    isConverseAttachmentMail = type == ConserveType.Conserve && Preferences.GetInt(Own(Attachment) + no) == 1,
                };
        }
    }

    static int CountOf(ConserveType type) => Preferences.GetInt(Own($"{type}MailCount"));

    // Writes the settings to the disk at once, so that no letter is lost if the game crashes.
    static void SetCount(ConserveType type, int count)
    {
        Preferences.Set(Own($"{type}MailCount"), count);
        Preferences.Save();
    }

    static string Key(ConserveType type, string part, int no) => Own($"{type}{part}{no}");

    static string Own(string key) => $"{CharacterKey.Own}{key}";
}
