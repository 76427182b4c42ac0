using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>
/// A letter from one character to another, or from the town. Sender and receiver share it, and each deletes it only for themselves.
/// </summary>
public sealed class Letter
{
    [JsonIgnore] public int No, From, To;

    /// <summary>The receiver's list in which the letter appears.</summary>
    [JsonIgnore] public MailGroup Group;

    public string Title = "", Text = "", Writer = "", Reader = "";
    public DateTimeOffset WrittenAt;

    /// <summary>Number and remaining count of the item in the letter. The item itself is stored with all others.</summary>
    public int ItemNo, ItemCount;

    public bool IsRead, IsProtected;

    /// <summary>Whether the letter was sent to several receivers.</summary>
    public bool IsForSeveral;
}
