using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>A letter from one character to another, or from the town. Both sides see the same one, and each deletes it for itself.</summary>
public sealed class Letter
{
    [JsonIgnore] public int No, From, To;

    /// <summary>The list of the receiver in which it stands.</summary>
    [JsonIgnore] public MailGroup Group;

    public string Title = "", Text = "", Writer = "", Reader = "";
    public DateTimeOffset WrittenAt;

    /// <summary>What lay in it at first, and how many of that still do. The thing itself is kept with all others.</summary>
    public int ItemNo, ItemCount;

    public bool IsRead, IsProtected;

    /// <summary>Others got the same one.</summary>
    public bool IsForSeveral;
}
