using System.Text.Json.Serialization;

namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Friends of the character, the oldest friendship first. Each friend has it in their own list as well.</summary>
    public List<int> Friends = [];

    /// <summary>Unanswered friend requests to the character.</summary>
    public List<FriendQuestion> FriendQuestions = [];

    /// <summary>
    /// Answers to the character's friend requests that came while it was away: the other character, and whether it accepted.
    /// </summary>
    public Dictionary<int, bool> FriendAnswers = [];

    /// <summary>Messages from friends that came while the character was away.</summary>
    public List<FriendNote> FriendNotes = [];
}

public sealed class FriendQuestion
{
    public int From;
    public string Message = "";

    /// <summary>Whether the client has been told of the request.</summary>
    [JsonIgnore] public bool IsTold;
}

public sealed class FriendNote
{
    public int From;
    public string Message = "";
}
