using static ServerApiResult;

namespace LocalServer;

// Friend requests, answers and messages that are kept until a character is online again.
public partial class Friends
{
    const int MostNotes = 100;

    void Greet(Player player)
    {
        var character = player.Character;
        if (player.IsBeginning)
            character.FriendQuestions.ForEach(question => question.IsTold = false);
        Prompt(character);
        if (character is { FriendAnswers.Count: 0, FriendNotes.Count: 0 })
            return;
        foreach (var (other, isYes) in character.FriendAnswers)
        {
            // Does not report that a friend request was accepted if the friendship has already ended again.
            if (Server.Characters.Find(other) is not null && (!isYes || character.Friends.Contains(other)))
                Tell(character, other, GAMEAPIRESULT_OK, isYes);
        }
        foreach (var note in character.FriendNotes)
            Deliver(note, character);
        character.FriendAnswers.Clear();
        character.FriendNotes.Clear();
        Server.Characters.Save(character);
    }

    /// <summary>Sends friend requests that the client has not received yet. It cannot receive them while changing maps.</summary>
    void Prompt(Character character)
    {
        if (Listening(character) is not { } player)
            return;
        foreach (var question in character.FriendQuestions.Where(question => !question.IsTold))
        {
            if (Server.Characters.Find(question.From) is not { } asker)
                continue;
            question.IsTold = true;
            player.Session.Send(new FriendPromptRespons { charactor_no = asker.No, charactor_name = asker.Name, message = question.Message });
        }
    }

    /// <summary>Delivers the answer to a friend request, now or when the player who asked is online again.</summary>
    void Report(Character asker, int asked, bool isYes, ServerApiResult result = GAMEAPIRESULT_OK)
    {
        if (Listening(asker) is not null)
        {
            Tell(asker, asked, result, isYes);
            return;
        }
        asker.FriendAnswers[asked] = isYes;
        Server.Characters.Save(asker);
    }

    /// <summary>
    /// Player of a character, if the client can receive notifications now; otherwise null. A notification sent during a change of maps
    /// would be lost if the player does not arrive.
    /// </summary>
    Player? Listening(Character character) => Server.World.Find(character.No) is { IsReady: true } player ? player : null;

    /// <summary>Delivers a message now, or when the player is online again. Messages from blocked characters are dropped.</summary>
    public void Write(Character from, Character to, string message)
    {
        var note = new FriendNote { From = from.No, Message = message };
        if (to.BlackList.Contains(from.No) || Deliver(note, to))
            return;
        // Removes the oldest message of the player who has written most, so that nobody can push out what others have written.
        if (to.FriendNotes.Count >= MostNotes)
            to.FriendNotes.Remove(to.FriendNotes.GroupBy(old => old.From).MaxBy(own => own.Count())!.First());
        to.FriendNotes.Add(note);
        Server.Characters.Save(to);
    }

    bool Deliver(FriendNote note, Character to) =>
        Server.Characters.Find(note.From) is not { } from || Listening(to) is not null && Server.Presence.Notify(to.No, "notify_friend_message", from.No, from.Name, note.Message);
}
