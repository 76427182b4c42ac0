using System.Text.Json.Serialization;

namespace LocalServer;

public sealed partial class Character
{
    /// <summary>The characters with whom it is friends, the oldest friend first. Each of them has it in its own list.</summary>
    public List<int> Friends = [];

    /// <summary>Who wants to be its friend and waits for an answer.</summary>
    public List<FriendQuestion> FriendQuestions = [];

    /// <summary>What those whom it had asked have answered while it was away: who, and whether it was yes.</summary>
    public Dictionary<int, bool> FriendAnswers = [];

    /// <summary>What friends have written to it while it was away.</summary>
    public List<FriendNote> FriendNotes = [];
}

public sealed class FriendQuestion
{
    public int From;
    public string Message = "";

    /// <summary>Whether the client knows it already.</summary>
    [JsonIgnore] public bool IsTold;
}

public sealed class FriendNote
{
    public int From;
    public string Message = "";
}
