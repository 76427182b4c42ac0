using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>
/// A letter from one character to another, or from the game itself ("the town"). Sender and receiver share one record. If one of them
/// deletes the letter, the other still sees it.
/// </summary>
public sealed class Letter
{
    [JsonIgnore] public int No, From, To;

    /// <summary>Category in the receiver's letter box, such as letters from friends.</summary>
    [JsonIgnore] public MailGroup Group;

    public string Title = "", Text = "", Writer = "", Reader = "";
    public DateTimeOffset WrittenAt;

    /// <summary>ID and remaining count of the attached item. The item itself is stored with all other items.</summary>
    public int ItemNo, ItemCount;

    public bool IsRead, IsProtected;

    /// <summary>Whether the letter was sent to several receivers.</summary>
    public bool IsForSeveral;
}
