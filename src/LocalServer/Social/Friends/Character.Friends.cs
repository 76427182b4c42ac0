using System.Text.Json.Serialization;

namespace LocalServer;

public sealed partial class Character
{
    /// <summary>
    /// IDs of the character's friends, the oldest friendship first. Each friend also has this character in their own list.
    /// </summary>
    public List<int> Friends = [];

    /// <summary>Unanswered friend requests to the character.</summary>
    public List<FriendQuestion> FriendQuestions = [];

    /// <summary>
    /// Answers to the character's friend requests that arrived while it was offline: ID of the other character, and whether it accepted.
    /// </summary>
    public Dictionary<int, bool> FriendAnswers = [];

    /// <summary>Messages from friends that arrived while the character was offline.</summary>
    public List<FriendNote> FriendNotes = [];
}

public sealed class FriendQuestion
{
    public int From;
    public string Message = "";

    /// <summary>Whether the client of the player who has to answer was told of the friend request.</summary>
    [JsonIgnore] public bool IsTold;
}

public sealed class FriendNote
{
    public int From;
    public string Message = "";
}
